namespace Game.Home;

/// <content>What the player's XP has earned him.</content>
public sealed partial class UiHome
{
    private RunningTask? levels;

    public static bool IsLevelDue => !Player.isGameOffline && Player.EarnedLevel > Player.GetUserLevel();

    /// <summary>The screen of a mode has asked for what his match has earned, and he is still reading it.</summary>
    public bool pIsLevelUpInProgress => levels is { IsDone: false };

    /// <summary>The last legendary match is won, and he hasn't been told yet.</summary>
    internal bool IsCongratsDue => !Player.isGameOffline && !mIsDirectInSeasonMode && !Player.pUserData.pRavloCongrats
        && StaticGameData.Instance.GetLegendaryMatchCount() is > 0 and var matches
        && Player.pUserData.pLegendaryModeProgressionDataWin.ElementAtOrDefault(matches - 1) == 1;

    /// <summary>For the screen to which a match leads back, once it has shown what it had to show. At home it comes by itself.</summary>
    /// <returns>Whether a popup was opened.</returns>
    public bool ShowLevelUpPopup()
    {
        if (pIsLevelUpInProgress)
            return true;
        if (!IsLevelDue)
            UnlockSets();
        levels = StartTask(TellOfLevels());
        return pIsLevelUpInProgress;
    }

    internal void Celebrate() => LevelUpPopup.Celebrate(isSetNew: UnlockSets(), mUiHomeMiddleBar.Refresh);

    internal void CallCongratsPopup()
    {
        Player.SetRavloCongrats();
        mUIManager!.ShowPopup("PfCongratulationPopup", null, aCanDissmissFromOutSide: true);
    }

    /// <returns>Whether the story goes on with it: he may have won a level before the matches of the last set.</returns>
    private static bool UnlockSets()
    {
        var (sets, before) = (StaticGameData.Instance.mList_LegendarySetOfMatchesData, Player.pUserData.pSet);
        while (!Player.isGameOffline && Player.pUserData.pSet < sets.Count && Player.GetCurrUserXP() >= sets[Player.pUserData.pSet].mRequiredUserXPToUnlcokSet)
            Player.SetUnlock();
        return Player.pUserData.pSet > before && Player.IsSetCompleted(Player.pUserData.pSet - 2);
    }

    private IEnumerator<Wait> TellOfLevels()
    {
        while (Greetings.OfLevels.FirstOrDefault(greeting => greeting.IsDue(this)) is { } due)
        {
            due.Open(this);
            yield return Wait.For(() => HasNothingOpen);
        }
    }
}
