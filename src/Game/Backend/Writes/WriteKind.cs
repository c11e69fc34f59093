using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A kind of write: where it goes, and who hears of it.</summary>
/// <param name="Name">As the server and the stored queue know it.</param>
/// <param name="Take">Takes the reply into the user, and returns what announces it.</param>
public sealed record WriteKind(string Name, Endpoint Endpoint, Func<GWUser, Write, JsonNode?, Action> Take, Signal<GWException, string?>? Failed)
{
    public static readonly WriteKind Wallet =
        new("wallet", Endpoints.UpdateWallet, static (user, write, data) => user.wallet.TakeUpdate(write, data), Events.Wallet.OnWalletCreditFailed);

    public static readonly WriteKind Scores =
        new("scores", Endpoints.UpdateScores, static (user, write, data) => user.profile_scores.TakeUpdate(write, data), Events.Scores.OnProfileScoreUpdateFailed);

    /// <summary>Also scores, but the season hears of them.</summary>
    public static readonly WriteKind SeasonScores = Scores with { Take = GWPvpSeason.TakeScores, Failed = Events.PvpSeason.OnSeasonScoreUpdateFailed };

    public static readonly WriteKind Attributes =
        new("attributes", Endpoints.UpdateProfile, static (user, write, _) => user.TakeAttributes(write), Events.UserProfile.OnProfileUpdateFailed);

    public static readonly WriteKind State =
        new("state", Endpoints.UpdateState, static (user, write, data) => user.storage.TakeUpdate(write, data), Events.Storage.OnStateUpdateFailed);

    public static readonly WriteKind Credit =
        new("credit", Endpoints.CreditItem, static (user, write, data) => user.inventory.TakeItem(write, data), Events.Inventory.OnUserInventoryItemCreditFailed);

    public static readonly WriteKind Debit =
        new("debit", Endpoints.DebitItem, static (user, write, data) => user.inventory.TakeItem(write, data), Events.Inventory.OnUserInventoryItemDebitFailed);

    public static readonly WriteKind Bundle =
        new("bundle", Endpoints.CreditBundle, static (user, write, data) => user.inventory.TakeBundle(write, data), Events.Inventory.OnUserInventoryItemCreditFailed);

    public static readonly WriteKind Paid =
        new("paid", Endpoints.MarkPaid, static (user, write, _) => user.PaidMarks.Take(write), Failed: null);

    public static readonly WriteKind LivePoints = new(
        "live points", GWManager.SubmitLivePoints, static (_, write, _) => () => Events.Leaderboards.OnScoreSubmissionSucess.Raise(write.Tag), Events.Leaderboards.OnScoreSubmissionFail);

    private static readonly WriteKind[] All = [Wallet, Scores, Attributes, State, Credit, Debit, Bundle, Paid, LivePoints];

    internal static WriteKind Named(string name) =>
        Array.Find(All, kind => kind.Name == name) ?? throw new FormatException($"There is no write of the kind \"{name}\".");
}
