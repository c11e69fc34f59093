/*
 * Reports a player's activity to the server and passes on the rewards it answers with. One
 * GetRewards packs its arguments into a GWRewardActivity; the other checks it, signs the fields
 * with Sign and sends them. The reply is read into GWRewardEntry records, which go out through the
 * reward events.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Hub = Game.Backend.Events.Rewards;

namespace Game.Backend;

/// <content>Rewards that the server pays for what a player reports.</content>
public sealed partial class GWManager
{
    public static void GetRewards(
        GWUser user, string reward_activity_name, string reward_activity_field, string reward_activity_value, IReadOnlyDictionary<string, string>? extra_data = null,
        string? TAG = null) =>
        GetRewards(new GWRewardActivity(user, reward_activity_name, reward_activity_field, reward_activity_value, extra_data), TAG);

    public static void GetRewards(GWRewardActivity activity, string? TAG = null)
    {
        NeedLoginAnd(activity);
        // Taken once, because the same text is sent as a field and is part of the key in Sign.
        var nonce = Timer.ConvertToUnixTime(DateTime.UtcNow).ToString(CultureInfo.InvariantCulture);
        // This one list is both sent and signed, so a new field belongs here. The two signature
        // fields are added later and aren't covered by the signature.
        List<KeyValuePair<string, string>> fields =
        [
            new("activity", activity.activity_name), new("field", activity.activity_field), new("value", activity.activity_field_value),
            .. activity.activity_extra_data is { } extra ? [new("extra_data", Json.From(extra).ToJsonString())] : Array.Empty<KeyValuePair<string, string>>(),
            new("nonce", nonce),
        ];
        RewardRows.Fetch.Ask(TAG, activity.user).AddEach("", fields).AddField("signature", Sign(fields, nonce)).AddField("signature_algo", "sha256")
            .ExecuteBehindWrites(activity.user, data =>
            {
                var rewards = (data?["rewards"]).Elements().Select(GWRewardEntry.Read).ToList();

                // Listeners add them to the signed-in player's holdings, so another's rewards aren't for them.
                if (activity.user.Equals(User))
                    rewards.ForEach(static reward => Hub.OnProcessRewards.Raise(reward.reward_items));
                // Raised for another user's activity too, and after the items have been handed
                // out.
                Hub.OnRewardsFetched.Raise(activity, rewards, TAG);
            });

        static void NeedLoginAnd(GWRewardActivity activity)
        {
            ModuleRequest.NeedLogin(activity.user, "Activity user");
            ModuleRequest.Need(activity.activity_name, "Activity name cannot be empty");
            ModuleRequest.Need(activity.activity_field, "Activity name cannot be empty");
        }
    }

    /// <summary>Over all fields by name, with the key among them.</summary>
    private static string Sign(IEnumerable<KeyValuePair<string, string>> fields, string nonce)
    {
        // Ordinal order makes the message independent of the order of the list and of the culture.
        var signed = fields.Append(new("secret_key", NimboAppSecretKey)).OrderBy(static field => field.Key, StringComparer.Ordinal);
        // Fields b=2 and a=1 give "a=1&b=2&" before the key's field joins them; the last "&"
        // stays.
        var message = string.Concat(signed.Select(static field => $"{field.Key}={field.Value}&"));
        var digest = HMACSHA256.HashData(Encoding.UTF8.GetBytes($"{app_id}:{NimboAppSecretKey}:{nonce}"), Encoding.UTF8.GetBytes(message));
        // Base64 is taken of the hex text, not of the raw digest: 32 bytes become 64 digits, then
        // 88 characters.
        return Convert.ToBase64String(Encoding.ASCII.GetBytes(Convert.ToHexStringLower(digest)));
    }

    private static class RewardRows
    {
        public static readonly Endpoint Fetch = Endpoint.Post("rewards/user/{0}/{1}/activity", Hub.OnRewardsFetchFailed);
    }
}
