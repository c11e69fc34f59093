using Game.Match;

namespace Game.Modes;

/// <summary>A decided match of two innings, as a table of standings needs it.</summary>
public sealed record PlayedMatch(PlayedMatch.Side BattedFirst, PlayedMatch.Side BattedSecond)
{
    public bool IsTie => BattedFirst.Runs == BattedSecond.Runs;

    /// <summary>In a tie, the side that batted first.</summary>
    public Side Winner => BattedSecond.Runs > BattedFirst.Runs ? BattedSecond : BattedFirst;

    public Side Loser => BattedSecond.Runs > BattedFirst.Runs ? BattedFirst : BattedSecond;

    /// <summary>A first innings whose summary was lost counts as played to its last ball.</summary>
    public static PlayedMatch Of(MatchDataBase match, ScoreCard card)
    {
        var first = card.mMatchSummaryFirstInning.FirstOrDefault();
        return new(
            new Side(match._OpponentTeamId, match._TargetScore - 1, first?.teamBallsFaced ?? match._BallsToPlay, first?.teamWickets ?? 0),
            new Side(match._PlayerTeamId, card.mScore.mRun, card.mScore.mBall, card.mScore.mWicket));
    }

    public sealed record Side(int TeamId, int Runs, int Balls, int Wickets);
}
