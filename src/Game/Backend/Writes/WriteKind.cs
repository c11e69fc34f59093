/*
 * Ties each kind of write to the endpoint it is sent to when booked alone, the step that takes the
 * reply into the user, and the signal raised on failure. WriteQueue calls Take for each write of a
 * confirmed booking, removes the booking, and only then runs the returned actions, so Take leaves
 * its announcement to the action. The kinds are static fields, set in textual order: one that is
 * built from another, and the table that Named searches, must stand below what they use.
 */
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A kind of write: where it goes, and who hears of it.</summary>
/// <param name="Name">As the server and the stored queue know it.</param>
/// <param name="Take">Takes the reply into the user, and returns what announces it.</param>
/// <param name="UnitSign">Whether it adds units of its item or takes them away.</param>
public sealed record WriteKind(
    string Name, Endpoint Endpoint, Func<GWUser, Write, JsonNode?, Action> Take, Signal<GWException, string?>? Failed, int UnitSign = 0)
{
    /// <summary>
    /// Two wallet writes with the same target in one booking are both given the last reply of this
    /// kind, so TakeUpdate can meet the same reply twice.
    /// </summary>
    public static readonly WriteKind Wallet =
        new("wallet", Endpoints.UpdateWallet, static (user, write, data) => user.wallet.TakeUpdate(write, data), Events.Wallet.OnWalletCreditFailed);

    /// <summary>Its amounts are above 0, and are taken away.</summary>
    public static readonly WriteKind WalletDebit =
        new("wallet debit", Endpoints.DebitWallet, static (user, write, data) => user.wallet.TakeDebit(write, data), Events.Wallet.OnWalletDebitFailed);

    /// <summary>
    /// Also the base that ScoresFor copies, so it must be set before SeasonScores and
    /// TournamentScores.
    /// </summary>
    public static readonly WriteKind Scores =
        new("scores", Endpoints.UpdateScores, static (user, write, data) => user.profile_scores.TakeUpdate(write, data), Events.Scores.OnProfileScoreUpdateFailed);

    /// <summary>
    /// Keeps the name and endpoint of Scores and isn't in All: a lookup of "scores" yields Scores,
    /// without the season's own Take and Failed.
    /// </summary>
    public static readonly WriteKind SeasonScores = ScoresFor(Events.PvpSeason.OnSeasonScoresUpdated, Events.PvpSeason.OnSeasonScoreUpdateFailed);

    public static readonly WriteKind TournamentScores =
        ScoresFor(Events.PvpEsportsTournament.OnTournamentScoresUpdated, Events.PvpEsportsTournament.OnTournamentScoreUpdateFailed);

    /// <summary>
    /// Nothing is taken into the user: the reply is ignored, and only the tag is announced.
    /// </summary>
    public static readonly WriteKind TournamentEnergy = new(
        "tournament energy",
        GWManager.SpendTournamentEnergy,
        static (_, write, _) => () => Events.PvpEsportsTournament.OnTournamentUserEnergyUpdated.Raise(write.Tag),
        Events.PvpEsportsTournament.OnTournamentUserEnergyUpdateFailed);

    /// <summary>Of a match without a result.</summary>
    public static readonly WriteKind ReturnedEnergy = TournamentEnergy with { Name = "returned energy", Endpoint = GWManager.ReturnTournamentEnergy };

    /// <summary>
    /// When the server refuses a booking of whatever kind, the queue drops it and has the user
    /// recount these.
    /// </summary>
    public static readonly WriteKind Attributes =
        new("attributes", Endpoints.UpdateProfile, static (user, write, data) => user.TakeAttributes(write, data), Events.UserProfile.OnProfileUpdateFailed);

    /// <summary>
    /// The queue compares with this kind to rebuild the body from storage just before sending, so
    /// what is sent can differ from what was stored. Records compare by value, so a copy with
    /// another signal or name would miss that step.
    /// </summary>
    public static readonly WriteKind State =
        new("state", Endpoints.UpdateState, static (user, write, data) => user.storage.TakeUpdate(write, data), Events.Storage.OnStateUpdateFailed);

    /// <summary>
    /// Shares TakeItem with Debit. Replies are matched by kind first, so a credit and a debit of
    /// the same item in one booking each get their own.
    /// </summary>
    public static readonly WriteKind Credit =
        new("credit", Endpoints.CreditItem, static (user, write, data) => user.inventory.TakeItem(write, data), Events.Inventory.OnUserInventoryItemCreditFailed, UnitSign: 1);

    public static readonly WriteKind Debit =
        new("debit", Endpoints.DebitItem, static (user, write, data) => user.inventory.TakeItem(write, data), Events.Inventory.OnUserInventoryItemDebitFailed, UnitSign: -1);

    /// <summary>
    /// Raises the same failure signal as Credit, so a listener has only the error and the tag to go
    /// by.
    /// </summary>
    public static readonly WriteKind Bundle =
        new("bundle", Endpoints.CreditBundle, static (user, write, data) => user.inventory.TakeBundle(write, data), Events.Inventory.OnUserInventoryItemCreditFailed, UnitSign: 1);

    public static readonly WriteKind Acquire =
        new("acquire", Endpoints.AcquireItem, static (user, write, data) => user.inventory.TakeOne(write, data), Events.Inventory.OnUserInventoryItemAcquisitionFailed, UnitSign: 1);

    public static readonly WriteKind Release =
        new("release", Endpoints.ReleaseItem, static (user, write, data) => user.inventory.TakeOne(write, data), Events.Inventory.OnUserInventoryItemReleaseFailed, UnitSign: -1);

    /// <summary>
    /// Negative like Release, as the units leave this player.
    /// </summary>
    public static readonly WriteKind Transfer =
        new("transfer", Endpoints.TransferItem, static (user, write, data) => user.inventory.TakeOne(write, data), Events.Inventory.OnUserInventoryItemTransferFailed, UnitSign: -1);

    /// <summary>
    /// The sign stays 0, so a count by signed units doesn't see it; TakeClearing works from the
    /// write alone.
    /// </summary>
    public static readonly WriteKind Clear =
        new("clear", Endpoints.ClearInventory, static (user, write, _) => user.inventory.TakeClearing(write), Events.Inventory.OnUserInventoryClearFailed);

    /// <summary>
    /// Without a signal a refusal is told to no listener, but on ERR_ALREADY_PAID the queue passes
    /// the error's extra data to PaidMarks.Know.
    /// </summary>
    public static readonly WriteKind Paid =
        new("paid", Endpoints.MarkPaid, static (user, write, _) => user.PaidMarks.Take(write), Failed: null);

    public static readonly WriteKind LivePoints = new(
        "live points", GWManager.SubmitLivePoints, static (_, write, _) => () => Events.Leaderboards.OnScoreSubmissionSucess.Raise(write.Tag), Events.Leaderboards.OnScoreSubmissionFail);

    /// <summary>
    /// A kind with a new name must be entered here, or Named throws for it.
    /// </summary>
    private static readonly WriteKind[] All = [Wallet, WalletDebit, Scores, Attributes, State, Credit, Debit, Bundle, Acquire, Release, Transfer, Clear, Paid, LivePoints, TournamentEnergy, ReturnedEnergy];

    /// <summary>
    /// The match is exact, case included, and an unknown name throws instead of giving null.
    /// </summary>
    internal static WriteKind Named(string name) =>
        Array.Find(All, kind => kind.Name == name) ?? throw new FormatException($"There is no write of the kind \"{name}\".");

    /// <summary>Writes of scores of which a mode hears: the player, the new total, the name of the score, and the tag.</summary>
    private static WriteKind ScoresFor(Signal<GWUser, long, string, string?> updated, Signal<GWException, string?> failed) => Scores with
    {
        Take = (user, write, data) =>
        {
            // The action that this returns isn't run, so the mode's own signal is the one that
            // announces the score.
            user.profile_scores.TakeUpdate(write, data);
            // The reply holds totals under the names of the scores; 0 stands for a missing reply
            // or a score that isn't in it.
            var total = data?[write.Target]?.Whole() ?? 0;
            return () => updated.Raise(user, total, write.Target, write.Tag);
        },
        Failed = failed,
    };
}
