/*
 * Turns a match into the plain figures that the MatchEvents classes send. Nearly everything is
 * worked out from the match on each read, so a report kept while play goes on gives newer figures
 * later. Only the stats object is built once, from the score card the match had when the report
 * was made.
 */
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>The figures of an innings, as the analytics ask for them at the end of a match.</summary>
public sealed record MatchReport(GamePlayBase Match, bool IsForfeited)
{
    private readonly MatchStats stats = new(Match.mScoreCard);

    public MatchDataBase Data => Match.pCurrMatchData;

    public Matchscore Score => Match.mScoreCard.mScore;

    /// <summary>
    /// Offline fixtures are stored from 0 and told from 1, so index 0 becomes 1; other modes pass
    /// their index unchanged. Match data that is of neither type fails at the cast.
    /// </summary>
    public int Id => Data is OfflineMatchData offline ? offline._MatchIndexInFixture + 1 : ((TwoInningsMatchData)Data)._MatchIndexInFixture;

    public GamePlayMode Side => Data._currentGamePlayMode;

    public int Target => Data._TargetScore;

    /// <summary>
    /// Whole-number division: a rest of balls that fills no over is dropped.
    /// </summary>
    public int Overs => Data._BallsToPlay / CurrentOver.BallsInOver;

    public string Team => Words.NameOf(Match.mBattingTeam);

    public string Opponent => Words.NameOf(Match.mBowlingTeam);

    /// <summary>
    /// A tie counts as lost, and a match without a result yet gives an empty text.
    /// </summary>
    public string Result => Match.mGameResult switch
    {
        GameResult.WON => "Win",
        GameResult.LOST or GameResult.TIE => "Lose",
        _ => "",
    };

    public string Answer => IsForfeited ? "Forfeit" : "Continue";

    public string LossReason => IsForfeited ? "Forfeit" : Result;

    public int Missed => Batsmen.Sum(static batsman => batsman.mMissedBall);

    public int PowerShots => Batsmen.Sum(static batsman => batsman.mPowerShots);

    public int Fours => Batsmen.Sum(static batsman => batsman.m4s);

    public int Sixes => Batsmen.Sum(static batsman => batsman.m6s);

    /// <summary>
    /// The ranges don't overlap: 99 is a half-century, while 100 counts only as a century.
    /// </summary>
    public int HalfCenturies => Batsmen.Count(static batsman => batsman.mRun is >= 50 and < 100);

    public int Centuries => Batsmen.Count(static batsman => batsman.mRun >= 100);

    public int Catches => Match.mBowlingLineup._ListBowler.Sum(static bowler => bowler.mCatchOuts);

    public int Dropped => Match.mBowlingLineup._ListBowler.Sum(static bowler => bowler.mCatchesMissed);

    public int Wides => stats.GetMatchStat(MatchStats.EStatType.WIDE_BALLS);

    public int NoBalls => stats.GetMatchStat(MatchStats.EStatType.NO_BALLS);

    public int WicketsSaved => stats.GetMatchStat(MatchStats.EStatType.WICKETS_SAVED);

    /// <summary>Those of the player's side that it no longer has.</summary>
    public int Reviews => (Match, Side) switch
    {
        (GamePlayFullMatch full, GamePlayMode.BOWLING) => StaticGameData.Instance.GetSeasonModeFieldingDrsCountDetail(Overs) - full.mDrs_Count_FieldingTeam,
        (GamePlayFullMatch full, GamePlayMode.BATTING) => StaticGameData.Instance.GetSeasonModeBattingDrsCountDetail(Overs) - full.mDrs_Count_BattingTeam,
        _ => 0,
    };

    /// <summary>
    /// Whichever side is batting, so missed balls, boundaries and centuries are the player's own
    /// only while his team bats.
    /// </summary>
    private BatsMan[] Batsmen => Match.mBattingLineup._ListBatsMan;
}
