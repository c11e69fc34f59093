using static Game.App.Utilities.GenericFunctionHolder;

namespace Game.Home;

/// <summary>The player's totals in each mode: the key of a figure's name, and the figure.</summary>
internal static class PlayerFigures
{
    public static (string Key, string Value)[] Legend() =>
    [
        ("KEY_MATCHWON", Score("KEY_LEGEND_TOTAL_MATCH_WON")),
        ("KEY_TOTAL_RUN_SCORED", Score("KEY_LEGEND_TOTAL_SCORE")),
        ("KEY_4SHIT_TITLE", Score("KEY_LEGEND_TOTAL_4S")),
        ("KEY_6SHIT_TITLE", Score("KEY_LEGEND_TOTAL_6S")),
        ("KEY_PROFILE_FIFTIES", Score("KEY_TOTAL_50S")),
        ("KEY_PROFILE_HUNDREDS", Score("KEY_TOTAL_100S")),
        ("KEY_TOTAL_RP_EARNED", $"{ProfileManager.Instance.GetCurrUserRP()}"),
        ("KEY_CRICKETER_OWNED", $"{ProfileManager.Instance.pList_AllCard.Count(static card => card.pProduct?.IsAlReadyAdded() == true)}/{ProfileManager.Instance.pEventModeCricketerCardDict.Count}"),
    ];

    public static (string Key, string Value)[] Career()
    {
        var record = StaticGameData.Instance.GetPlayOffModeData() is { } season ? season.GetSeasonModeGwData(season.SeasonId) : null;
        record ??= new SeasonModeGWData();
        return
        [
            ("KEY_SEASON_WON", $"{record._TotalTourWinCount} / {record._TotalTourParticipationCount}"),
            ("KEY_MATCHWON", $"{record._TotalTourMacthWinCount} / {record._TotalMatchPlayCount}"),
            ("KEY_4SHIT_TITLE", $"{record._TotalFours}"),
            ("KEY_6SHIT_TITLE", $"{record._TotalSixes}"),
            ("KEY_TOTAL_RUN_SCORED", $"{record._TotalRuns}"),
            ("KEY_TOTAL_XP_EARNED", NumberFormatter(record._TotalEarnedXP)),
            ("KEY_TOTAL_COIN_EARNED", NumberFormatter(record._TotalEarnedGrindCurrency)),
            ("KEY_TOTAL_GEMS_EARNED", NumberFormatter(record._TotalEarnedPremiumCurrency)),
        ];
    }

    private static string Score(string name) => $"{(long)(ProfileManager.Instance.mUserProfile?._ProfilData.GetScore(name) ?? 0)}";
}
