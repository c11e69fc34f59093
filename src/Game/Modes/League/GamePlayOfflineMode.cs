/*
 * Holds together a league match: its screens, its fields and its saved balls. Created registers
 * the league's own states for opening and rules, and SetUp replays the stored balls if the match
 * was interrupted. Two things make up a save, the file of balls and the fixture number in the
 * league profile, and a match is resumed only when both fit. Screens go through Hooks, which keeps
 * the callback of whoever opened one until the matching Over method is called.
 */
using Game.Match;
using static Game.App.Screens.UiScreenID;
using static Game.Fielding.FieldPresetData;
using static Game.Match.ScoreCard;

namespace Game.Modes;

/// <summary>A match of the offline league: one chase, without reviews or revives, that can be left and resumed.</summary>
public sealed class GamePlayOfflineMode : LoadedMatch, IAwaitsScreens
{
    private const string BallsFile = "KEY_LAST_SAVED_OFFLINE_MATCH_DATA";
    private const int PowerPlayOvers = 6;

    public MatchScreen? AwaitedScreen => Hooks.Awaited;

    public int FixtureIndex => ((OfflineMatchData)pCurrMatchData)._MatchIndexInFixture;

    protected override bool IsWorthSaving => mGameResult == GameResult.IN_PROGRESS && !mGameLoading && !mGameOverFlag;

    private static OfflineModeProfileData League => OfflineModeProfileData.Instance;

    /// <summary>
    /// Made on first use. The UI is looked up at each opening; without one nothing is shown, but
    /// the callback still waits to be closed.
    /// </summary>
    private ScreenHooks Hooks => field ??= new ScreenHooks(screen =>
        mUIGame?.ShowChildScreen(screen == MatchScreen.ScoreBoard ? SCREEN_OFFLINE_SCORE_BOARD : SCREEN_OFFLINE_BATSMAN_SELECTION));

    public override void TriggerBatsmanSelection(Action aSelectionOverReceiver) => Hooks.Open(MatchScreen.BatsmanSelection, aSelectionOverReceiver);

    public override void TriggerScoreBoard(Action aScoreBoardViewOverReceiver) => Hooks.Open(MatchScreen.ScoreBoard, aScoreBoardViewOverReceiver);

    public void BatsmanSelectionOver() => Hooks.Close(MatchScreen.BatsmanSelection);

    public void ScoreBoardViewOver() => Hooks.Close(MatchScreen.ScoreBoard);

    public override BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        // With six balls to an over, the power play holds while 0 to 35 balls are on the score and
        // ends at 36.
        var isPowerPlay = mScoreCard.mScore.mBall < PowerPlayOvers * CurrentOver.BallsInOver;
        AnnouncePowerPlay(isPowerPlay);
        return SetField(GamePlayData.Instance._GamePlayParams._FieldPresets, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <summary>
    /// A match that is decided or flagged as over is not written, so a late call can't bring back a
    /// deleted save.
    /// </summary>
    public override void SaveMatch()
    {
        if (mScoreCard == null || mGameResult != GameResult.IN_PROGRESS || mGameOverFlag)
            return;
        SaveDataInBinary(BallsFile, BallResultData.GetDataForBinaryWritter(mScoreCard.mSavedBallList));
        // Noted after the balls are written, since this number is what makes SetUp read them.
        League.InterruptedLeagueMatch = FixtureIndex;
    }

    public override void DeleteSavedMatch()
    {
        // Set first, because it makes SaveMatch and IsWorthSaving refuse from here on.
        mGameOverFlag = true;
        League.InterruptedLeagueMatch = null;
        DeleteDataFromBinary(BallsFile);
    }

    /// <summary>
    /// Follows the saved fixture number, not the match being played, so it is -1 until the first
    /// save and after a deletion.
    /// </summary>
    public override string GetUniqueMatchID() => $"{League.InterruptedLeagueMatch ?? -1}";

    public override string GetDelivery() => "";

    public override void UpdateMyModel() => mCharacterLoader?.UpdateBatsmanModelDetails(mBattingLineup.mUpdatedBatsman, mBattingTeam);

    protected override void Created()
    {
        mGameMode = GameMode.OFFLINE;
        RegisterBallStates(new OMStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this), new OMStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }

    /// <summary>
    /// Not an iterator itself: the elevens and the replay are done during the call, and only the
    /// loading of the sides is spread over the returned steps. A missing or empty file leaves the
    /// card without balls, and the match opens as a new one.
    /// </summary>
    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        SetUpElevens();
        if (League.InterruptedLeagueMatch == FixtureIndex && ReadDataFromBinary(BallsFile) is { Length: > 0 } numbers)
            mScoreCard.ResumeSavedMatch(BallResultData.CreateList(numbers));
        return loader.LoadSides();
    }
}
