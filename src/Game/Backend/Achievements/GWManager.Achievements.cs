/*
 * Asks the server for the achievements it knows, or for one user's progress in them, and raises
 * the parsed list through Hub. A row in AchievementRows pairs the path with the signal for
 * failure, while the lambda raises success with the caller's TAG.
 */
using Game.Backend.Achievements;
using static Game.Backend.Endpoint;
using Achievement = Game.Backend.Achievements.Achievement;
using Hub = Game.Backend.Events.Achievements;

namespace Game.Backend;

/// <content>The achievements that the server counts by itself.</content>
public sealed partial class GWManager
{
    public static void FetchAllAchievements(string? TAG = null) => AchievementRows.All.Ask(TAG).Execute(data =>
        Hub.OnAllAchievementsRetrieved.Raise([.. data.Need("achievements").Elements().Select(Achievement.Read)], TAG));

    /// <summary>
    /// The given user becomes the owner of the entries, as the reply isn't asked who owns them.
    /// </summary>
    public static void FetchUserAchievements(GWUser user, string? TAG = null) => AchievementRows.OfUser.Ask(TAG, user).Execute(data =>
        Hub.OnUserAchievementsRetrieved.Raise([.. data.Need("achievements").Elements().Select(entry => UserAchievement.Read(entry, user))], TAG));

    private static class AchievementRows
    {
        public static readonly Endpoint All = Get("achievements", Hub.OnAllAchievementsFailed);
        public static readonly Endpoint OfUser = Get("achievements/user/{0}/{1}", Hub.OnUserAchievementsFailed);
    }
}
