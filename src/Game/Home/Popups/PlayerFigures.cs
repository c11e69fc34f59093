/*
 * Turns the player's records into pairs of name and text, one function for each tab of the
 * profile. Pages ties each function to its mode; null marks the page that belongs to no mode. The
 * figures are worked out anew at each call, so a page asked for again after more data has loaded
 * shows the newer numbers. Score reads totals kept by name in the profile, Total adds a figure
 * over the series, and Rivals reads a single record. In Career a series with 0 entries, 2 wins and
 * 5 matches counts max(0, max(2, 1)) = 2 entries.
 */
using Game.Services;

namespace Game.Home;

/// <summary>The player's totals in each mode: each figure with its name.</summary>
internal static class PlayerFigures
{
    /// <summary>In the order of the profile's tabs. A page of a mode is shown only where the home screen shows that mode.</summary>
    public static readonly (HomeEntry? Mode, Func<(LocalizationKey Name, string Value)[]> Figures)[] Pages =
        [(null, Overall), (HomeEntries.Legendary, Legend), (HomeEntries.Career, Career), (HomeEntries.Events, Events), (HomeEntries.Pvp, Rivals)];

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// Overall and Legend both show this pair, so a change here is seen on two tabs.
    /// </summary>
    private static (LocalizationKey Name, string Value) Reputation => ("KEY_TOTAL_RP_EARNED", Player.GetCurrUserRP().InFigures());

    /// <summary>
    /// Owned over all, as in 12/80. A card without a product counts as not owned. The first number
    /// is counted in pList_AllCard, the second is the size of pEventModeCricketerCardDict.
    /// </summary>
    private static (LocalizationKey Name, string Value) Cricketers =>
        ("KEY_CRICKETER_OWNED", $"{Player.pList_AllCard.Count(static card => card.pProduct?.IsAlReadyAdded() == true)}/{Player.pEventModeCricketerCardDict.Count}");

    /// <summary>The tutorial, the shots, and bowling with its field.</summary>
    private static bool[] Lessons => [Player.IsLegendaryFtueCompleted(), Player.IsNewBattingFtueCompleted() != 0, Player.IsSeasonFTUECompeleted()];

    /// <summary>
    /// The lessons are an array of flags whose length is the total, so with two of them done the
    /// line reads 2 / 3, and another flag raises the total by itself.
    /// </summary>
    private static (LocalizationKey Name, string Value)[] Overall() =>
    [
        ("KEY_TOTAL_XP_EARNED", Player.GetCurrUserXP().InShort()),
        Reputation,
        ("KEY_PROFILE_FAN_POINTS", Player.GetCurrUserFanPoints().InShort()),
        Cricketers,
        ("KEY_RANK", $"{Player.GetTournamentCurrRank()}"),
        ("KEY_PROFILE_WINS_IN_A_ROW", $"{GameSocialAdapter.WinsInARow}"),
        ("KEY_PROFILE_CUPS_WON", $"{GameSocialAdapter.TournamentsWon}"),
        ("KEY_PROFILE_LESSONS", $"{Lessons.Count(static isDone => isDone)} / {Lessons.Length}"),
    ];

    /// <summary>
    /// The story counts only the marks that are exactly 1, set against the number of legendary
    /// matches. Except for that and the reputation, the lines are scores from the profile.
    /// </summary>
    private static (LocalizationKey Name, string Value)[] Legend() =>
    [
        ("KEY_MATCHWON", Score("KEY_LEGEND_TOTAL_MATCH_WON")),
        ("KEY_TOTAL_RUN_SCORED", Score("KEY_LEGEND_TOTAL_SCORE")),
        ("KEY_4SHIT_TITLE", Score("KEY_LEGEND_TOTAL_4S")),
        ("KEY_6SHIT_TITLE", Score("KEY_LEGEND_TOTAL_6S")),
        ("KEY_PROFILE_FIFTIES", Score("KEY_TOTAL_50S")),
        ("KEY_PROFILE_HUNDREDS", Score("KEY_TOTAL_100S")),
        Reputation,
        ("KEY_PROFILE_STORY", $"{Player.pUserData.pLegendaryModeProgressionDataWin.Count(static mark => mark == 1)} / {StaticGameData.Instance.GetLegendaryMatchCount()}"),
    ];

    // A series doesn't count its entries, so one that was played or won has had at least as many.
    private static (LocalizationKey Name, string Value)[] Career() =>
    [
        ("KEY_SEASON_WON", $"{Total(static r => r._TotalTourWinCount)} / {Total(static r => Math.Max(r._TotalTourParticipationCount, Math.Max(r._TotalTourWinCount, Math.Sign(r._TotalMatchPlayCount))))}"),
        ("KEY_MATCHWON", $"{Total(static r => r._TotalTourMacthWinCount)} / {Total(static r => r._TotalMatchPlayCount)}"),
        ("KEY_4SHIT_TITLE", Total(static r => r.EarlierFours + r._TotalFours).InFigures()),
        ("KEY_6SHIT_TITLE", Total(static r => r.EarlierSixes + r._TotalSixes).InFigures()),
        ("KEY_TOTAL_RUN_SCORED", Total(static r => r.EarlierRuns + r._TotalRuns).InFigures()),
        ("KEY_TOTAL_XP_EARNED", Total(static r => r._TotalEarnedXP).InShort()),
        ("KEY_TOTAL_COIN_EARNED", Total(static r => r._TotalEarnedGrindCurrency).InShort()),
        ("KEY_TOTAL_GEMS_EARNED", Total(static r => r._TotalEarnedPremiumCurrency).InShort()),
    ];

    /// <summary>
    /// In each line the first key is the label on the screen and the one given to Score is the name
    /// under which the number is kept. They differ, so renaming a label must not touch the other.
    /// </summary>
    private static (LocalizationKey Name, string Value)[] Events() =>
    [
        ("KEY_MATCHWON", Score("KEY_EVENT_TOTAL_MATCH_WON")),
        ("KEY_EVENT_TROPHY", Score("KEY_EVENT_TOTAL_TROPHY_COUNT")),
        ("KEY_4SHIT_TITLE", Score("KEY_EVENT_TOTAL_4S")),
        ("KEY_6SHIT_TITLE", Score("KEY_EVENT_TOTAL_6S")),
        ("KEY_TOTAL_RUN_SCORED", Score("KEY_EVENT_TOTAL_SCORE")),
        ("KEY_EVENT_PARTICIPATED_SCORED", Score("KEY_EVENT_PARTICIPATED")),
        Cricketers,
        ("KEY_HIGHEST_RANK", Score("KEY_EVENT_HIGHEST_SCORE")),
    ];

    /// <summary>
    /// The record is fetched once for all four lines. The streak is what GetWinStreakModulus makes
    /// of it, set over mPVPWinstreakModulus.
    /// </summary>
    private static (LocalizationKey Name, string Value)[] Rivals()
    {
        var record = StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();
        return
        [
            ("KEY_PROFILE_LEAGUE", $"{record._CurrentLeague}"),
            ("KEY_PROFILE_LEAGUE_POINTS", record._CurrentTrophy.InFigures()),
            ("KEY_PROFILE_MATCHES", $"{record._CurrentMatchCount}"),
            ("KEY_WIN_STREAK", $"{record.GetWinStreakModulus(isUi: false)}/{StaticGameData.mPVPWinstreakModulus}"),
        ];
    }

    /// <summary>Over the live season and every series.</summary>
    private static int Total(Func<SeasonModeGWData, int> figure) => StaticGameData.Instance.mSeasonModeData.Sum(season => figure(season.GetSeasonModeGwData()));

    /// <summary>
    /// Without a user profile the score is 0 instead of an error. The cast to long drops any
    /// fraction before the number is written.
    /// </summary>
    private static string Score(string name) => ((long)(Player.mUserProfile?._ProfilData.GetScore(name) ?? 0)).InFigures();
}
