/*
 * Turns counts and newly gained cards into calls on GameSocialAdapter. Tiered achievements compare
 * a count given by the caller with ascending thresholds, the patriot one counts the owned cards
 * afresh, and the legends club keeps a running count in the user data.
 */
using Game.Services;

namespace Game.Data;

/// <summary>The achievements that hang on a count: boundaries, events, cards.</summary>
public sealed partial class ProfileManager
{
    private const int CardsOfAPatriot = 11;

    public static void CheckForFourAchievement(int aFour) => UnlockTiers(Achievement.Fours, aFour, [5, 25, 100]);

    public static void CheckForSixAchievement(int aSix) => UnlockTiers(Achievement.Sixes, aSix, [3, 10, 50]);

    public static void CheckForEventMatchWinAchievenment(int wins) => UnlockTiers(Achievement.EventWins, wins, [1, 15, 45]);

    public static void CheckForSingleEventTrophyAchievement(int trophies) => UnlockTiers(Achievement.EventTrophies, trophies, [300, 500, 1000]);

    public static void ShowAcquireRavloAchievement() => GameSocialAdapter.Instance.UnlockAchievement(Achievement.StarCard);

    public void CheckForPatriotAchievement(string nation)
    {
        // The card just gained counts only if it is already owned by now.
        if (nation is "India" or "Australia" && pList_AllCard.Count(card => card.pCricketer!._Nationality == nation && card.IsOwnedByUser()) >= CardsOfAPatriot)
            GameSocialAdapter.Instance.UnlockAchievement(Achievement.Patriot);
    }

    public void CheckForLegendsClubAchievement()
    {
        if (!GameSocialAdapter.Instance.Authenicated)
            return;
        // Each call counts one more card, so call it once per card. The first reports nothing, the
        // second and third 20, the eleventh and later 100.
        var steps = ++mUserData.pAchievementLegendaryCardCount switch { < 2 => 0, < 4 => 20, < 6 => 40, < 8 => 60, < 11 => 80, _ => 100 };
        if (steps > 0)
            GameSocialAdapter.Instance.IncrementalAchievement(Achievement.LegendsClub, steps);
    }

    private static void UnlockTiers(Func<int, string> idOfTier, int count, ReadOnlySpan<int> needed)
    {
        // Thresholds must ascend, as the loop stops at the first one not reached. A count of 30
        // against 5, 25 and 100 unlocks tiers 1 and 2; unlocking a tier again just stores true
        // once more.
        for (var tier = 0; tier < needed.Length && count >= needed[tier]; tier++)
            GameSocialAdapter.Instance.UnlockAchievement(idOfTier(tier + 1));
    }

    private void CheckForCardRelatedAchievements(Cricketer cricketer)
    {
        if (cricketer._Rarity == Cricketer.Rarity.LEGENDARY)
            CheckForLegendsClubAchievement();
        if (cricketer._CricketerId == StaticGameData.Instance.pEventModeGlobalData._RavloCardId)
            ShowAcquireRavloAchievement();
        CheckForPatriotAchievement(cricketer._Nationality);
    }
}
