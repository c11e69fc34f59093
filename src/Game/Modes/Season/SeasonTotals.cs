using Game.Match;

namespace Game.Modes;

/// <summary>
/// What the player's side adds to the figures of a series. Those of a first innings wait among the preferences until
/// the match is booked.
/// </summary>
internal static class SeasonTotals
{
    private const string Fours = "KEY_SEASON_TOTAL_4S";
    private const string Sixes = "KEY_SEASON_TOTAL_6S";
    private const string Runs = "KEY_SEASON_TOTAL_SCORE";
    private const string Wickets = "KEY_SEASON_TOTAL_WICKETS";

    private static StaticGameData Tables => StaticGameData.Instance;

    public static void KeepFirstInnings(SeasonModeData season, ScoreCard card, bool playerBats)
    {
        var (key, stats) = (Tables.GetSeasonIdBasedOnType(), new MatchStats(card));
        var best = ObjectCopier.Clone(BestOf(season))!;
        Add(best, card, playerBats);
        if (playerBats)
        {
            PlayerPrefsPlus.SetInt(key + Fours, stats.GetMatchStat(MatchStats.EStatType.FOURRUNS));
            PlayerPrefsPlus.SetInt(key + Sixes, stats.GetMatchStat(MatchStats.EStatType.SIXRUNS));
            PlayerPrefsPlus.SetInt(key + Runs, card.mScore.mRun);
            Tables.SetSeasonBestBatsmanDataLocally(JsonHelper.ToJson(best.mBatsmanData.ToArray()));
        }
        else
        {
            PlayerPrefsPlus.SetInt(key + Wickets, card.mScore.mWicket);
            Tables.SetSeasonBestBowlerDataLocally(JsonHelper.ToJson(best.mBowlerData.ToArray()));
        }
    }

    public static void ForgetFirstInnings()
    {
        foreach (var total in (string[])[Fours, Sixes, Runs, Wickets])
            PlayerPrefsPlus.DeleteKey(Tables.GetSeasonIdBasedOnType() + total);
        PlayerPrefsPlus.DeleteKey(Tables.GetPrefIdForBestBatsman());
        PlayerPrefsPlus.DeleteKey(Tables.GetPrefIdForBestBowler());
    }

    public static void AddLastInnings(SeasonModeData season, ScoreCard card, bool playerBats) => Add(BestOf(season), card, playerBats);

    private static SeriesCompleteUserGWData BestOf(SeasonModeData season) => season.GetSeasonModeGwData(season.SeasonId)._SeriesCompleteUserData;

    private static void Add(SeriesCompleteUserGWData best, ScoreCard card, bool playerBats)
    {
        if (playerBats)
        {
            foreach (var batsman in card.mBattingLineup._ListBatsMan)
                RowOf(best.mBatsmanData, new() { mCricketerID = batsman.mAssignedCricketer._CricketerId }, static row => row.mCricketerID).Runs += batsman.mRun;
        }
        else
        {
            foreach (var bowler in card.mBowlingLineup._ListBowler)
                RowOf(best.mBowlerData, new() { mCricketerID = bowler.mAssignedCricketer._CricketerId }, static row => row.mCricketerID).Wickets += bowler.mWicket;
        }
    }

    private static T RowOf<T>(List<T> rows, T blank, Func<T, int> id)
    {
        if (rows.Find(row => id(row) == id(blank)) is { } known)
            return known;
        rows.Add(blank);
        return blank;
    }
}
