using Game.Match;
using static Game.Match.MatchStats.EStatType;

namespace Game.Events;

/// <summary>How the trophies of a won match add up.</summary>
/// <param name="Streak">What the streak adds, with the balls that were left over.</param>
public readonly record struct TrophyCount(int Base, int Streak, int Sixes, int Fours, int Wickets)
{
    public int Total => Base + Streak + Sixes + Fours + Wickets;

    public static TrophyCount Of(ScoreCard card, MatchDataBase match, int atLeast, MatchStats stats, float streakShare)
    {
        var worth = StaticGameData.Instance.pEventModeGlobalData;
        var fours = worth._TrophyCntOnRunFour * stats.GetMatchStat(FOURRUNS);
        var sixes = worth._TrophyCntOnRunSix * stats.GetMatchStat(SIXRUNS);
        var wickets = -worth._TrophyDiductionOnWicketLost * card.mScore.mWicket;
        var earned = atLeast + fours + sixes + wickets + (match._BallsToPlay - card.mScore.mBall);
        var total = (int)MathF.Round(earned + earned * streakShare);
        return new(atLeast, total - atLeast - fours - sixes - wickets, sixes, fours, wickets);
    }
}
