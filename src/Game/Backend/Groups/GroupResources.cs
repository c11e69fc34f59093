/*
 * Sends the requests about a group's wallet, scores, stored texts and lock. Each method picks an
 * endpoint, puts the group's kind and id into its path, and in the reply handler updates the local
 * object, if there is one, before raising the event. Scores and locks demand a logged-in user
 * first. The wallet tells the two kinds of clan apart by KindOf, while scores, storage and locks
 * use PlainKindOf.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using static Game.Backend.Endpoint;
using static Game.Backend.ModuleRequest;
using Locks = Game.Backend.Events.Groups.Lock;
using Scoring = Game.Backend.Events.Groups.Scores;
using Stores = Game.Backend.Events.Groups.Storage;
using Wallets = Game.Backend.Events.Groups.Wallet;

namespace Game.Backend.Groups;

/// <summary>What a group owns and keeps, all of it at the server. A change is sent once, and never repeated by itself.</summary>
internal static class GroupResources
{
    private static readonly Endpoint Wallet = Get("wallet/groups/{0}/{1}", Wallets.OnGroupWalletRetrievalFailed);
    private static readonly Endpoint Debit = Post("wallet/groups/{0}/{1}/debit", Wallets.OnGroupWalletDebitFailed);
    private static readonly Endpoint Credit = Post("wallet/groups/{0}/{1}/credit", Wallets.OnGroupWalletCreditFailed);
    /// <summary>
    /// The user fills the third and fourth places, so the three arguments after the tag make four
    /// parts.
    /// </summary>
    private static readonly Endpoint SetScores = Post("scores/groups/{0}/{1}/user/{2}/{3}/set", Scoring.OnGroupScoreUpdateFailed);
    private static readonly Endpoint Scores = Get("scores/groups/{0}/{1}/user/{2}/{3}", Scoring.OnGroupScoreRefreshFailed);
    private static readonly Endpoint Keys = Get("storage/groups/{0}/{1}/{2}/keys", Stores.OnGroupStateKeyRetrievalFailed);
    private static readonly Endpoint State = Get("storage/groups/{0}/{1}/{2}", Stores.OnGroupStateRetrievalFailed);
    private static readonly Endpoint SetState = Post("storage/groups/{0}/{1}/{2}", Stores.OnGroupStateUpdateFailed);
    private static readonly Endpoint TakeLock = Get("groups/{0}/{1}/user/{2}/{3}/lock", Locks.OnGroupLockFailed);
    private static readonly Endpoint ReleaseLock = Get("groups/{0}/{1}/user/{2}/{3}/unlock", Locks.OnGroupUnlockFailed);

    /// <summary>As the wallet and the inventory call the kinds. The other modules know only one kind of clan.</summary>
    public static string KindOf(GWUserGroup group) => group is GWClanZ ? "clanz" : PlainKindOf(group);

    /// <summary>
    /// The balances come wrapped in "wallet"; after a debit or credit the same data stands under
    /// "updated_wallet".
    /// </summary>
    public static void Refresh(GWGroupWallet wallet, string? TAG) => Wallet.Ask(TAG, KindOf(wallet.parent), wallet.parent).Execute(data =>
    {
        wallet.set(data.Need("wallet"));
        Wallets.OnGroupWalletRetrieved.Raise(wallet, TAG);
    });

    /// <summary>
    /// Going through decimal turns a float's "1E+10" into "10000000000" and "1E-05" into "0.00001".
    /// An amount beyond decimal's range, about 7.9E28, throws OverflowException, and NaN or
    /// infinity FormatException.
    /// </summary>
    public static void Change(GWGroupWallet wallet, IReadOnlyDictionary<string, float> amounts, bool isCredit, string? TAG)
    {
        // An amount keeps all its digits, and never gets an exponent.
        var fields = amounts.Select(static amount => KeyValuePair.Create(
            amount.Key, decimal.Parse(amount.Value.ToString(CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture)));
        (isCredit ? Credit : Debit).Ask(TAG, KindOf(wallet.parent), wallet.parent).AddEach("", fields).Execute(data =>
        {
            // The balances are taken from the reply, not reckoned from the amounts, so changes
            // made by others show up as well.
            wallet.set(data.Need("updated_wallet"));
            (isCredit ? Wallets.OnGroupWalletCredited : Wallets.OnGroupWalletDebited).Raise(wallet, TAG);
        });
    }

    /// <summary>
    /// Changes are sent as given, signs included, since a sign decides between adding and
    /// replacing. A league_id that is null or empty is not sent.
    /// </summary>
    public static void Update(GWGroupProfileScores scores, GWUser caller, IReadOnlyDictionary<string, string> changes, string? league_id, string? TAG)
    {
        NeedLogin(caller, "caller");
        SetScores.Ask(TAG, PlainKindOf(scores.parent), scores.parent, caller).AddIfFilled("league_id", league_id).AddEach("", changes).Execute(data =>
        {
            // Scores told by the server go before the local sum, which starts from values that may
            // be out of date.
            if (data?["profile_scores"] is { } told)
                scores.set(told);
            else
                scores.Apply(changes);
            Scoring.OnGroupScoreUpdated.Raise(scores.parent, scores, TAG);
        });
    }

    public static void Refresh(GWGroupProfileScores scores, GWUser caller, string? TAG)
    {
        NeedLogin(caller, "caller");
        Scores.Ask(TAG, PlainKindOf(scores.parent), scores.parent, caller).Execute(data =>
        {
            scores.set(data.Need("profile_scores"));
            Scoring.OnGroupScoresRefreshed.Raise(scores, TAG);
        });
    }

    /// <summary>
    /// The version in the reply wins over the one asked for. The event gets null for keys when the
    /// reply has no such field, and an empty list when the field is there but empty.
    /// </summary>
    public static void ListKeys(GWUserGroup group, string version, string? TAG) => Keys.Ask(TAG, PlainKindOf(group), group, version).Execute(data =>
        Stores.OnGroupStateKeysRetrieved.Raise(group, data?["version"]?.Text() ?? version, data?["keys"]?.Elements().Select(Json.Text).ToList(), TAG));

    /// <summary>
    /// With keys null the request names none; an empty sequence is passed on as an empty array. The
    /// texts go to the event and are not kept in the group.
    /// </summary>
    public static void Fetch(GWUserGroup group, GWUser? user, string version, IEnumerable<string>? keys, string? TAG) =>
        AddActor(State.Ask(TAG, PlainKindOf(group), group, version), user)
            .AddIfGiven("keys", keys == null ? null : new JsonArray([.. keys.Select(static key => (JsonNode)key)]))
            .Execute(data => Stores.OnGroupStateRetrieved.Raise(group, version, GWGroupState.Read(group, data, "states"), TAG));

    /// <summary>
    /// Sends the texts as a JSON array of key and value pairs with a checksum. What the event
    /// brings is read from "updated_states" in the reply, not from the texts passed in.
    /// </summary>
    public static void Store(GWUserGroup group, GWUser? user, IReadOnlyDictionary<string, string> states, string version, string? TAG)
    {
        // Made into a string once, because the checksum covers these exact characters in UTF-8.
        // Serialising anew for either field could let the two differ.
        var entries = new JsonArray([.. states.Select(static state => new JsonObject { ["key"] = state.Key, ["value"] = state.Value })]).ToJsonString();
        AddActor(SetState.Ask(TAG, PlainKindOf(group), group, version), user).AddField("version", version)
            .AddField("checksum_method", "sha1").AddField("states", entries).AddField("checksum", Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(entries))))
            .Execute(data => Stores.OnGroupStateUpdated.Raise(group, version, GWGroupState.Read(group, data, "updated_states"), TAG));
    }

    /// <summary>
    /// A timeout below 1, such as 0 or -5, is left out, so the request then names no duration. The
    /// event hands on the whole numbers under "lock_time" by their names.
    /// </summary>
    public static void Lock(GWUserGroup group, GWUser user, long timeout, string? TAG)
    {
        NeedLogin(user, "user");
        TakeLock.Ask(TAG, PlainKindOf(group), group, user).AddIfGiven("timeout", timeout >= 1 ? timeout : null).Execute(data => Locks.OnGroupLockSuccess.Raise(
            group, user, data.Need("lock_time").Members().ToDictionary(static time => time.Key, static time => time.Value.Whole()), TAG));
    }

    public static void Unlock(GWUserGroup group, GWUser user, string? TAG)
    {
        NeedLogin(user, "user");
        ReleaseLock.Ask(TAG, PlainKindOf(group), group, user).Execute(_ => Locks.OnGroupUnlockSuccess.Raise(group, user, TAG));
    }

    /// <summary>
    /// A GWClanZ is also a GWClan and so comes out as "clan" here; KindOf has to test for it first.
    /// Null and other kinds throw ArgumentException before anything is sent.
    /// </summary>
    private static string PlainKindOf(GWUserGroup? group) => group switch
    {
        GWClan => "clan",
        GWFaction => "faction",
        _ => throw new ArgumentException("Don't know how to handle given group"),
    };

    /// <summary>
    /// The user is optional for stored texts. One lacking a mode or an id is left out, and the
    /// request goes without any user.
    /// </summary>
    private static BaseRequest AddActor(BaseRequest request, GWUser? user) => user is { mode.Length: > 0, id.Length: > 0 } ? request.AddUser(user) : request;
}
