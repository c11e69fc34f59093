/*
 * Adds one match to the running totals of a season record. Add takes the side of the last innings
 * from the score card and, when the match had both innings, the other side from the preferences,
 * where Take deletes each entry as it reads it, so that it counts once. The record is only changed
 * in memory here; saving it is left to the caller.
 */
using Game.Match;
using static Game.Match.MatchStats.EStatType;

namespace Game.Data;

/// <summary>The runs, boundaries and wickets of the player's side over a season.</summary>
internal static class SeasonFigures
{
    /// <param name="card">Of the last innings. Where there was one before, its figures have waited among the preferences.</param>
    public static void Add(SeasonModeGWData record, MatchDataBase match, ScoreCard card)
    {
        var stats = new MatchStats(card);
        var hasBothInnings = match._gamePlayMode == GamePlayMode.BOTH;
        var (tables, best) = (StaticGameData.Instance, record._SeriesCompleteUserData);
        // BOTH names no side, so the side of the last innings then comes from
        // _currentGamePlayMode.
        if ((hasBothInnings ? match._currentGamePlayMode : match._gamePlayMode) == GamePlayMode.BOWLING)
        {
            // The card gives the wickets saved; those taken are what remains of a full innings.
            record._TotalWickets += Matchscore.WicketsOfAnInnings - stats.GetMatchStat(WICKETS_SAVED);
            if (!hasBothInnings)
                return;
            AddBatting(record, Take(SeasonModeData.GetPrefIdForRuns()), Take(SeasonModeData.GetPrefIdFor4s()), Take(SeasonModeData.GetPrefIdFor6s()));
            // When no list was stored, the record keeps the one it has.
            best.mBatsmanData = Take<BestBatsmanData>(tables.GetPrefIdForBestBatsman()) ?? best.mBatsmanData;
        }
        else
        {
            AddBatting(record, stats.GetMatchStat(TOTAL_RUNS), stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS));
            if (!hasBothInnings)
                return;
            record._TotalWickets += Take(SeasonModeData.GetPrefIdForWickets());
            best.mBowlerData = Take<BestBowlerData>(tables.GetPrefIdForBestBowler()) ?? best.mBowlerData;
        }
    }

    private static void AddBatting(SeasonModeGWData record, int runs, int fours, int sixes)
    {
        record._TotalRuns += runs;
        record._TotalFours += fours;
        record._TotalSixes += sixes;
    }

    private static int Take(string key)
    {
        var figure = PlayerPrefsPlus.GetInt(key);
        PlayerPrefsPlus.DeleteKey(key);
        return figure;
    }

    private static List<T>? Take<T>(string key)
    {
        var rows = PlayerPrefsPlus.GetJson<JsonHelper.Wrapper<T>>(key)?.Items;
        PlayerPrefsPlus.DeleteKey(key);
        return rows?.ToList();
    }
}
