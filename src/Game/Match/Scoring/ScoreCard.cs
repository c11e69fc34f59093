/*
 * Gathers the score, both lineups and the kept balls of an innings, together with the lists per
 * innings that the card screens read directly. UpdateHud hands the whole card to the registered
 * listeners, who pull what they need from it. The listeners are static and so belong to no single
 * card: they stay registered when a new card is made, until they unregister. A card built from
 * lineups alone has no match, and a replay of its balls then leaves the revive flag and the HUD
 * alone.
 */
using Framework;

namespace Game.Match;

/// <summary>The live score of an innings. Every finished ball is entered here once.</summary>
public partial class ScoreCard
{
    private static ScoreUpdateDelegate? mScoreUpdateCallBack;
    private static ScoreEventDelegate? mScoreEventCallBack;

    public Matchscore mScore = new();
    public BattingLineup mBattingLineup;
    public BowlingLineup mBowlingLineup;
    public BallResultParameterStruct mCurrBallResultParameter;
    /// <summary>
    /// Entry 0 also carries the totals of the whole innings: the end screen takes its score from
    /// it, the Manhattan chart its runs, wickets and balls faced.
    /// </summary>
    public List<InningData> mMatchSummaryFirstInning = [];
    public List<InningData> mMatchSummarySecondInning = [];
    public List<PartnerShipData> mSavedPartnerShipListFirstInning = [];
    public List<PartnerShipData> mSavedPartnerShipListSecondInning = [];
    public List<ManhattanData> mFirstInningManhattanList = [];
    public List<ManhattanData> mSecondInningManhattanList = [];
    /// <summary>
    /// Kept in the order bowled, because ResumeSavedMatch replays it from front to back. The replay
    /// copies the list before clearing it, as each replayed ball is added here again.
    /// </summary>
    public List<BallResultData> mSavedBallList = [];

    private readonly GameMode mode;
    /// <summary>
    /// Null for a card without a match, so each use has to check it first.
    /// </summary>
    private readonly IGamePlay? gamePlay;

    /// <summary>A scorecard of its own, without a match around it.</summary>
    public ScoreCard(BattingLineup aBattingLineup, BowlingLineup aBowlingLineup, GameMode aGameMode)
    {
        mBattingLineup = aBattingLineup;
        mBowlingLineup = aBowlingLineup;
        mode = aGameMode;
    }

    public ScoreCard(IGamePlay aGamePlay)
        : this(aGamePlay.pBattingLineup, aGamePlay.pBowlingLineup, aGamePlay.pGameMode)
    {
        gamePlay = aGamePlay;
        // Listeners run before the constructor has returned, so they must work with the card they
        // are handed and not look for it in the match.
        UpdateHud();
    }

    public delegate void ScoreUpdateDelegate(ScoreCard aScoreCard);

    public delegate void ScoreEventDelegate(ScoreEvent aScoreEvent, int aValue, int aBallEventValue);

    public enum ScoreEvent
    {
        NONE,
        BATSMAN_SCORE,
        BATSMAN_MISS,
        BOWLER_WICKET,
        BOWLER_HATTRICK,
        BOWLER_WIDE,
        BOWLER_NO_BALL,
        TEAM_SCORE,
        PARTNERSHIP_SCORE,
        NOSTRIKER_SCORE,
        BOUNDARY_FOUR,
        BOUNDARY_SIX,
        DOT_BALL,
        RUN_ONE,
        RUN_TWO,
        RUN_THREE,
    }

    /// <summary>
    /// Registering the same listener twice has it called twice, and each unregistering takes away
    /// one of the two.
    /// </summary>
    public static void RegisterScoreUpdateCallBack(ScoreUpdateDelegate d) => mScoreUpdateCallBack += d;

    public static void UnRegisterScoreUpdateCallBack(ScoreUpdateDelegate d) => mScoreUpdateCallBack -= d;

    public static void RegisterScoreEventCallBack(ScoreEventDelegate d) => mScoreEventCallBack += d;

    public static void UnRegisterScoreEventCallBack(ScoreEventDelegate d) => mScoreEventCallBack -= d;

    /// <summary>Tells every score display.</summary>
    public void UpdateHud() => mScoreUpdateCallBack.Raise(this, static (listener, card) => listener(card));

    public GameRuleStruct GetGameRuleStruct() => default;

    /// <summary>Enters the ball that has just ended.</summary>
    public void UpdateScore()
    {
    }

    /// <summary>
    /// -1 means that no over exists yet, which keeps it apart from an over that stands at 0 valid
    /// balls.
    /// </summary>
    public int GetCurrentOverBall() => mScore.mOverDataList.Count == 0 ? -1 : mScore.GetCurrentOver()._ValidBallCount;

    public int GetCurrentOverNo() => mScore.GetCurrentOverNo();

    public int GetCurrentOverCount() => mScore.mOverDataList.Count;
}
