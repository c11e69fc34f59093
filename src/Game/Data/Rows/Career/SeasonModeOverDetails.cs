namespace Game.Data;

/// <summary>How a match of so many overs is played: who bowls when, power plays, reviews and what is shown between overs.</summary>
public sealed class SeasonModeOverDetails
{
    public int OverLimit;

    /// <summary>One bowler per over, as his place among the side's bowlers, the best first.</summary>
    public int[] BowerIndexArray = [];
    public int[] PowerPlayOvers = [];
    public int[] Partnership_occurrence = [];
    public int[] Manhattan_occurrence = [];
    public int DRScount;
}
