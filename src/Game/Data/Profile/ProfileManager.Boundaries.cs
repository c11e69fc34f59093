/*
 * Unlocks achievements in tiers from a count of fours or sixes, going through all tiers reached on
 * each call.
 */
namespace Game.Data;

public sealed partial class ProfileManager
{
    public void CheckForFourAchievement(int fours) => UnlockTiersReached(fours, [5, 25, 100], static tier => $"fours_{tier}");

    public void CheckForSixAchievement(int sixes) => UnlockTiersReached(sixes, [3, 10, 50], static tier => $"sixes_{tier}");

    private static void UnlockTiersReached(int count, ReadOnlySpan<int> least, Func<int, string> idOfTier)
    {
        // 30 fours pass 5 and 25, unlocking fours_1 and fours_2; thresholds must ascend.
        for (var tier = 0; tier < least.Length && count >= least[tier] && GameSocialAdapter.Instance.Authenicated; tier++)
            GameSocialAdapter.Instance.UnlockAchievement(idOfTier(tier + 1));
    }
}
