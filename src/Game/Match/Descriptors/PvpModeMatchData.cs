namespace Game.Match;

/// <summary>A match of the season against others: the rival's innings is known by its totals only.</summary>
public sealed class PvpModeMatchData : VersusMatchData
{
    protected override GameMode Mode => GameMode.PVP;

    /// <summary>An eleven for a rival who has none.</summary>
    public static int[] GetRandomLineUp(TeamDataContainer team) => Elevens.MakeUp(team, StaticGameData.Instance.mPvpModeGlobalData);
}
