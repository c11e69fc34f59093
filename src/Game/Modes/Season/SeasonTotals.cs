/*
 * Adds up runs and wickets per cricketer for the player's side: its batsmen when it bats, its
 * bowlers otherwise. KeepFirstInnings does this on a clone and puts the outcome among the
 * preferences, while AddLastInnings does it on the season's own record. ForgetFirstInnings drops
 * what was waiting.
 */
using Game.Match;
using static Game.Data.SeasonModeData;

namespace Game.Modes;

/// <summary>
/// What the player's side adds to the figures of a series. Those of a first innings wait among the preferences until
/// the match is booked.
/// </summary>
internal static class SeasonTotals
{
    private static StaticGameData Tables => StaticGameData.Instance;

    public static void KeepFirstInnings(SeasonModeData season, ScoreCard card, bool playerBats)
    {
        var stats = new MatchStats(card);
        // Add changes rows in place, so it gets a clone here and the season's own figures stay as
        // they were.
        var best = ObjectCopier.Clone(BestOf(season))!;
        Add(best, card, playerBats);
        if (playerBats)
        {
            // Fours, sixes and runs are of this innings alone, whereas the batsmen saved after
            // them carry the series so far plus this innings.
            PlayerPrefsPlus.SetInt(GetPrefIdFor4s(), stats.GetMatchStat(MatchStats.EStatType.FOURRUNS));
            PlayerPrefsPlus.SetInt(GetPrefIdFor6s(), stats.GetMatchStat(MatchStats.EStatType.SIXRUNS));
            PlayerPrefsPlus.SetInt(GetPrefIdForRuns(), card.mScore.mRun);
            Tables.SetSeasonBestBatsmanDataLocally(JsonHelper.ToJson(best.mBatsmanData.ToArray()));
        }
        else
        {
            PlayerPrefsPlus.SetInt(GetPrefIdForWickets(), card.mScore.mWicket);
            Tables.SetSeasonBestBowlerDataLocally(JsonHelper.ToJson(best.mBowlerData.ToArray()));
        }
    }

    public static void ForgetFirstInnings()
    {
        // KeepFirstInnings writes either the batting or the bowling keys; both groups are deleted,
        // so nobody has to know which side batted.
        string[] keys = [GetPrefIdFor4s(), GetPrefIdFor6s(), GetPrefIdForRuns(), GetPrefIdForWickets(), Tables.GetPrefIdForBestBatsman(), Tables.GetPrefIdForBestBowler()];
        Array.ForEach(keys, PlayerPrefsPlus.DeleteKey);
    }

    public static void AddLastInnings(SeasonModeData season, ScoreCard card, bool playerBats) => Add(BestOf(season), card, playerBats);

    private static SeriesCompleteUserGWData BestOf(SeasonModeData season) => season.GetSeasonModeGwData()._SeriesCompleteUserData;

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

    /// <summary>
    /// Hands back the row that is in the list itself, so the caller's += changes the list. T has to
    /// be a class: Find then gives null when no id matches, and the blank is added instead.
    /// </summary>
    private static T RowOf<T>(List<T> rows, T blank, Func<T, int> id)
    {
        if (rows.Find(row => id(row) == id(blank)) is { } known)
            return known;
        rows.Add(blank);
        return blank;
    }
}
