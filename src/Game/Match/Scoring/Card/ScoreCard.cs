namespace Game.Match;

/// <summary>
/// The live score of an innings. Every finished ball is entered here once: by the match, from what the delivery
/// engine says of it, or by anybody with <see cref="UpdateScore(BallResultParameterStruct)"/>.
/// </summary>
public partial class ScoreCard
{
    // With wides and no-balls. The card takes the room for its innings when it is made, so that a ball needs none.
    private const int MostBallsAnOver = 8;

    public Matchscore mScore;
    public BattingLineup mBattingLineup;
    public BowlingLineup mBowlingLineup;

    /// <summary>The last ball.</summary>
    public BallResultParameterStruct mCurrBallResultParameter;
    public List<BallResultData> mSavedBallList;

    private readonly GameMode mode;
    private readonly IGamePlay? gamePlay;

    /// <summary>A scorecard of its own, without a match around it.</summary>
    public ScoreCard(BattingLineup aBattingLineup, BowlingLineup aBowlingLineup, GameMode aGameMode, int overs = Matchscore.UsualOvers)
    {
        mScore = new Matchscore(overs);
        mSavedBallList = new(overs * MostBallsAnOver);
        mBattingLineup = aBattingLineup;
        mBowlingLineup = aBowlingLineup;
        mode = aGameMode;
        mBattingLineup.Card = this;
    }

    public ScoreCard(IGamePlay aGamePlay)
        : this(aGamePlay.pBattingLineup, aGamePlay.pBowlingLineup, aGamePlay.pGameMode, OversOf(aGamePlay.pCurrMatchData))
    {
        gamePlay = aGamePlay;
        UpdateHud();
    }

    /// <summary>Nothing has happened yet that fixes who opens. In a historical match that was settled long ago.</summary>
    internal bool AreOpenersFree => mode != GameMode.LEGEND && mScore.mOverDataList is [] or [{ _ListBall.Count: 0 }]
        && !Array.Exists(mBattingLineup._ListBatsMan, static batsman => batsman.HasLeft);

    /// <summary>Enters a ball and tells everybody who shows the score.</summary>
    public void UpdateScore(BallResultParameterStruct ball)
    {
        // More penalty runs than a saved ball can hold are kept as several awards.
        for (; ball._PenaltyRun > BallNotes.MostPenaltyRuns; ball._PenaltyRun -= BallNotes.MostPenaltyRuns)
            UpdateScore(BallResultParameterStruct.BetweenBalls with { _PenaltyRun = BallNotes.MostPenaltyRuns });
        Keep(ball);
        Score(ball, isHeard: true);
        UpdateHud();
    }

    /// <summary>How the innings stands: what the rules of a mode decide on.</summary>
    public GameRuleStruct GetGameRuleStruct()
    {
        var star = mode == GameMode.LEGEND ? mBattingLineup._BatsManOnStrike : null;
        return new GameRuleStruct
        {
            _IsOverFinished = mScore.GetCurrentOver().IsComplete,
            _ValidBallCnt = mScore.mBall,
            _IsWicket = mCurrBallResultParameter.IsWicket,
            _IsLastWicket = mScore.mWicket >= Matchscore.WicketsOfAnInnings || !mBattingLineup.HasPartnerLeft,
            _TotalRun = mScore.mRun,
            _IsSix = mCurrBallResultParameter._IsSix,
            _IsFour = mCurrBallResultParameter._IsFour,
            _RavloRun = star?.mRun ?? 0,
            _RavloBowlFaced = star?.mBall ?? 0,
            _IsRavloOut = star?.mIsOut ?? false,
        };
    }

    /// <summary>Brings in the batsman who follows a dismissal; an id that can't come in leaves it to the order.</summary>
    public void SetBatsmanOutLogic(int aNextLoadedBatsmanCricketerID) => mBattingLineup.GetNextBatsman(aNextLoadedBatsmanCricketerID);

    /// <summary>Balls of the innings that count.</summary>
    public int GetValidBallCount() => mScore.mBall;

    /// <summary>Balls of the current over that count; -1 before the first over.</summary>
    public int GetCurrentOverBall() => mScore.mOverDataList.Count == 0 ? -1 : mScore.GetCurrentOver()._ValidBallCount;

    public int GetCurrentOverNo() => mScore.GetCurrentOverNo();

    /// <summary>All balls bowled in an over; -1 asks for the current one, and is the answer when there is no such over.</summary>
    public int GetCurrentOverTotalBall(int cOver = -1)
    {
        var over = cOver == -1 ? mScore.mOverDataList.Count - 1 : cOver;
        return over >= 0 && over < mScore.mOverDataList.Count ? mScore.mOverDataList[over]._ListBall.Count : -1;
    }

    /// <summary>Overs begun in the innings.</summary>
    public int GetCurrentOverCount() => mScore.mOverDataList.Count;

    private static int OversOf(MatchDataBase match) => (match._BallsToPlay + CurrentOver.BallsInOver - 1) / CurrentOver.BallsInOver;

    // The order matters: a dismissal reads the totals after the ball, and strike changes after it.
    private void Score(in BallResultParameterStruct ball, bool isHeard)
    {
        mCurrBallResultParameter = ball;
        AddToPartnership(ball);
        var told = mScore.UpdateScore(ball, out var teamMilestone, out var value);
        mBattingLineup._BatsManOnStrike.UpdateBatsmanStats(ball, out var batsmansMilestone);
        if (isHeard)
            Tell(told, value, teamMilestone, batsmansMilestone);
        HandleBatsManOut();
        if (mode != GameMode.LEGEND)
            HandleStrikeChange();
        if (ball.IsDelivery)
            mBowlingLineup.GetCurrBowler().SetBowlerParameter(ball);
        WriteScore(SavedPartnerships, index: -1);
        UpdateManhattanData(IsSecondInnings ? 1 : FirstInnings);
    }
}
