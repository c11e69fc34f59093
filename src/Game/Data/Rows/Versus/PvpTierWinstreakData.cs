namespace Game.Data;

/// <summary>One round of a win streak.</summary>
public sealed record PvpSingleGroupData(List<PvpSingleWinstreakReward> lstPvpWinstreakRewards);

/// <summary>What the wins of a streak pay in one tier, in rounds of seven.</summary>
public sealed record PvpTierWinstreakData(int tierId, List<PvpSingleGroupData> lstPvpWinstreakGroups)
{
    /// <summary>In the order of the table. A row with more ids than counts, or fewer, is left out.</summary>
    public static List<PvpTierWinstreakData> From(IEnumerable<PvPModeWinStreakData> rows) =>
    [
        .. from row in rows
           group row by row.TierId into tier
           let rounds = tier.Select(RewardOf).OfType<PvpSingleWinstreakReward>().Chunk(StaticGameData.mPVPWinstreakModulus)
           select new PvpTierWinstreakData(tier.Key, [.. rounds.Select(static round => new PvpSingleGroupData([.. round]))]),
    ];

    private static PvpSingleWinstreakReward? RewardOf(PvPModeWinStreakData row)
    {
        var reward = PvpSingleWinstreakReward.From(row.RewardIds, row.RewardCnt);
        if (reward == null)
            Log.Warning($":: StaticGameData :: FillPvpModeWinstreakData :: Invalid data from db for Tier = {row.TierId} and Index = {row.Index}.");
        reward?.winstreakSecureCost = row.WinStreakSecureCost;
        return reward;
    }
}
