namespace Game.Pvp;

/// <summary>Makes a computer opponent's innings to match how well the player scores.</summary>
public static class BotCreationUtility
{
    private static readonly PerWorld<(int Runs, int Wickets)> Total = new();

    public static int BotTotalRuns => Total.Value.Runs;

    public static int BotTotalWickets => Total.Value.Wickets;

    /// <param name="bestRunRate">The player's best, in runs an over.</param>
    /// <param name="winStreak">His wins in a row, to pick the row of the table.</param>
    /// <param name="overs">The length of the match.</param>
    /// <param name="oversAboveBottomLeague">How much longer matches are in his league than in the lowest.</param>
    public static void CreateBotData(float bestRunRate, int winStreak, int overs, int oversAboveBottomLeague = 0)
    {
        var rows = StaticGameData.Instance.mPvpModeBotDataList;
        var row = rows.Find(slab => slab._PvpModeSlabRangeMin <= bestRunRate && bestRunRate <= slab._PvpModeSlabRangeMax) ?? rows[^1];
        Total.Value.Wickets = RandomSource.Play.Range(row._PvpModeWicketsRangeMin[winStreak], row._PvpModeWicketsRangeMax[winStreak]);
        var rate = bestRunRate + RandomSource.Play.Range(row._PvpModeRunRateRangeMin[winStreak], row._PvpModeRunRateRangeMax[winStreak]);
        rate *= 1 + (StaticGameData.Instance.mPvpModeGlobalData._PvpModeRunRateChangeFactorWithOvers * oversAboveBottomLeague);
        Total.Value.Runs = (int)MathF.Round(rate * overs);
    }
}
