/*
 * Gathers a match's figures into a plain list of conditions and values, apart from the match
 * object. FriendlyPvpChallenges.MatchEnds feeds that list into its statistics and adds the result,
 * which isn't kept here.
 */
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Data.ConditionsEnum;

namespace Game.Lobby;

/// <summary>What his challenges ask of a match with a friend, but for its end.</summary>
[StoredRecord]
public sealed class FriendlyInnings
{
    public int Team;
    public bool IsHost;
    public List<SocialChallange_ConditionsV> Figures = [];

    internal static FriendlyInnings Of(GamePlayVersusMode match)
    {
        // Team and role are copied from the live session now, so a later change there doesn't
        // alter what is counted.
        var (innings, stats, boosters) = (new FriendlyInnings { Team = RealtimeData.PLAYER_TEAM_ID, IsHost = RealtimeLauncher.instance.HOST }, new MatchStats(match.mScoreCard), match.Boosters);
        innings.Add(ONES, stats.GetMatchStat(MatchStats.EStatType.ONERUN));
        innings.Add(TWOS, stats.GetMatchStat(MatchStats.EStatType.TWORUNS));
        innings.Add(FOUR, stats.GetMatchStat(MatchStats.EStatType.FOURRUNS));
        innings.Add(SIX, stats.GetMatchStat(MatchStats.EStatType.SIXRUNS));
        innings.Add(RUNS_SCORED, stats.GetMatchStat(MatchStats.EStatType.TOTAL_RUNS));
        innings.Add(WICKETS_SAVED, match.HasLeftInnings ? 0 : stats.GetMatchStat(MatchStats.EStatType.WICKETS_SAVED));
        innings.Add(BOOSTER_FREE_HIT, boosters.TakenOf(eBoosterType.FREE_HIT));
        innings.Add(BOOSTER_BONUS_BALL, boosters.TakenOf(eBoosterType.BONUS_BALL));
        innings.Add(BOOSTER_DOUBLE_SCORE, boosters.TakenOf(eBoosterType.DOUBLE_SCORE));
        // Boosters used are those given for a match less those left: 3 given and 1 left make 2.
        innings.Add(ANY_BOOSTERS, match.Race._BoosterPerMatch - boosters.Left);
        innings.Add(MATCH, 1);
        return innings;
    }

    private void Add(ConditionsEnum condition, int value) => Figures.Add(new() { condition = condition, Value = value });
}
