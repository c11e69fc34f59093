namespace Game.Engine;

/// <summary>How good a batsman's timing is: each has windows of his own on the meter.</summary>
public static class BattingPowers
{
    public static readonly string[] All = ["Legend", "Rare", "Uncommon", "Common", "Bowler"];
}
