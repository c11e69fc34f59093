namespace Game.Career;

/// <summary>The three moments of the story at which the player is asked to rate the game, where there is a page to do so.</summary>
internal static class RatingPrompt
{
    private static ProfileManager Player => ProfileManager.Instance;

    private static GlobalData Settings => StaticGameData.Instance.pGlobalDataInstance;

    public static void AfterMatch() => Ask(1, Player.CheckReplayMatch(Settings._RateUSMatchId));

    public static void AfterReward(int set)
    {
        if (!Ask(2, set + 1 >= Settings._RateUSSetId1))
            Ask(3, set + 1 >= Settings._RateUSSetId2);
    }

    private static bool Ask(int time, bool isDue)
    {
        if (!isDue || Player.pUserData.pRateUS != time - 1 || Settings._URLForUpdate.Length == 0)
            return false;
        Player.SetRateUSCount(time);
        return true;
    }
}
