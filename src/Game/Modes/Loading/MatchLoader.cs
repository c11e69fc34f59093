using Game.Engine;
using Game.Match;
using Game.Presentation.Characters;

namespace Game.Modes;

/// <summary>The one way from an empty ground to a match that can begin: tables, the mode's own set-up, figures, the engine.</summary>
internal sealed class MatchLoader(LoadedMatch match)
{
    private const float LongestWaitForTables = 30;

    /// <summary>Sides in these kits bowl with the red ball.</summary>
    private static readonly string[] Whites = ["team_white", "wc1975", "wc1979", "wc1983", "wc1987"];

    private static bool HasTables => StaticGameData.Instance is var data
        && data.FetchInitiaLaunchDataSuccess() && data.FetchBeforeAnyModeClickRelatedDataSuccess() && data.FetchBallphysicsDataSuccess();

    private CharacterLoader Figures => match.mCharacterLoader!;

    private CoreEngineInterfaceScript Engine => match.pGameManagerRef.mCoreEngineRef;

    /// <summary>When the tables don't come the player is told, and taken home.</summary>
    public IEnumerator<Wait> Load()
    {
        yield return Wait.For(match.StartTask(LoadTables()));
        if (!HasTables)
        {
            BrokenScene.Leave(match.Object.Scene, new TimeoutException("The tables of a match did not come"));
            yield break;
        }
        yield return Wait.For(match.StartTask(match.SetUp(this)));
        match.GetComponent<CheckStatus>()?.SetDoneStatus();
        match.pGameManagerRef.BroadCastGameLoadSuccssEvent();
        if (match.StartsWhenLoaded)
            match.pGameManagerRef.StartMatch();
    }

    /// <summary>The two captains and the umpires.</summary>
    public IEnumerator<Wait> LoadToss()
    {
        yield return Wait.For(match.StartTask(Figures.LoadTossTeam(match.mBowlingTeam, match.mBattingTeam)));
        match.SetAllCharcterPosOutofFrustum();
        PrepareCutScenes(isToss: true);
        Engine.setUmpireModels(Figures.mUmpireGO!, Figures.mLegUmpireGO!);
        Engine.setMultiplayerMode(false);
    }

    /// <summary>Everybody who plays this innings, with the pair that the card has at the crease.</summary>
    public IEnumerator<Wait> LoadSides() => LoadSides(match.mBattingLineup.GetBatsmanUsingCricketerID(Cricketer.StarId), RavloModelType.Senior);

    /// <summary>The same, with the star at that age.</summary>
    public IEnumerator<Wait> LoadSides(BatsMan? star, RavloModelType age)
    {
        Figures.DestroyTossRelatedModels();
        PrepareCutScenes(isToss: false);
        Engine.wicketKeeperId = match.mBowlingLineup.GetCurrWicketKeeperAbsoluteIndex();
        Figures.SwapWKAfterChooseBowling(Engine.wicketKeeperId);
        yield return Wait.For(match.StartTask(Figures.LoadBowlingTeam(match.mBowlingTeam)));

        var batsmen = match.mBattingLineup;
        if (star != null)
        {
            yield return Wait.For(match.StartTask(Figures.LoadBattingHero(star, match.mBattingTeam, age)));
            Figures.mList_BatsmanGO[^1].GetComponent<HeroCricketerCharacter>()?.ActivateHelmet();
        }
        yield return Wait.For(match.StartTask(Figures.LoadBattingTeam(batsmen._BatsManOnStrike, batsmen._BatsManNonStrike, match.mBattingTeam)));
        yield return Wait.For(match.StartTask(Figures.LoadBattingTeam(batsmen._BatsManNonStrike, batsmen._BatsManOnStrike, match.mBattingTeam)));
        SetUpEngine();
    }

    private void PrepareCutScenes(bool isToss)
    {
        Engine._TimeLineManager.InitTimelineManager(match, match.pCurrMatchData._StadiumSceneName);
        Engine._TimeLineManager.SetAnimBeforeLoadGame(isToss);
    }

    private void SetUpEngine()
    {
        if (!Array.Exists(Whites, match.mBowlingTeam._JersyId.Contains))
            match.pGameManagerRef.SetWhiteball();
        var target = match.pCurrMatchData.HasTarget ? match.pCurrMatchData._TargetScore : 0;
        match.pGameManagerRef.InitCommentator(match.mTotalOvers, target, match.mScoreCard);
        StaticGameData.Instance._MaxOver = BowlerChoice.QuotaOf(match.mTotalOvers);
        Engine.initialWait = false;
        match.SetAllCharcterPosOnGround();
        match.LoadNextBowlerByPlayer(BowlerWhoGoesOn());
        match.SetBowlingBattingParamForEachDelivery(setField: false);
        Engine.CEI_setStartBowlingStatus(false);
        match.mGameLoading = false;
    }

    // A match that was left between two overs has named the next bowler by its fixed order, which knows nothing of simulated ones.
    private int BowlerWhoGoesOn()
    {
        var (side, balls) = (match.mBowlingLineup, match.mScoreCard.mSavedBallList);
        var isBetweenOvers = match is GamePlayFullMatch && balls.Count > 0 && match.mScoreCard.mScore.GetCurrentOver().IsComplete;
        var last = isBetweenOvers ? Array.FindIndex(side._ListBowler, bowler => bowler.mAssignedCricketer._CricketerId == balls[^1]._BowlerId) : -1;
        return last < 0 || BowlerChoice.MayBowl(side, side._CurrBowlerIndex, last) ? side._CurrBowlerIndex : BowlerChoice.Best(side, last);
    }

    /// <summary>Ends when the tables are there, or when it is no use to wait any longer.</summary>
    private static IEnumerator<Wait> LoadTables()
    {
        var data = StaticGameData.Instance;
        data.LoadTimelineDB();
        data.FetchCharacterVariationRelatedData();
        if (HasTables)
            yield break;
        data.FetchInitiaLaunchData();
        data.FetchBeforeAnyModeClickRelatedData();
        data.FetchBallphysicsRelatedData();
        var givesUp = Clocks.Screen.Now + LongestWaitForTables;
        yield return Wait.For(() => HasTables || Clocks.Screen.Now > givesUp);
    }
}
