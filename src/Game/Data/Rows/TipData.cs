namespace Game.Data;

/// <summary>The tips for players from a level on, as text keys.</summary>
public sealed class TipData
{
    public int PlayerLevel;
    public string[] TipIdList = [];

    /// <summary>Before an innings in which he bowls.</summary>
    public string[] BowlingTipIdList = [];
}
