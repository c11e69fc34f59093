namespace Game.Engine;

/// <summary>What a delivery is worth to a bowler, by how well it was bowled.</summary>
public sealed class BowlerScoreForAIData
{
    public int _DeliveryId;
    public int _BaseBowlerScore;
    public int _ScoreLineLengthGood;
    public int _ScoreLineLengthPerfect;
    public int _ScoreSwingCutSpinePoor;
    public int _ScoreSwingCutSpineGood;
    public int _ScoreSwingCutSpinePerfect;
    public int _ScoreSpeedPoor;
    public int _ScoreSpeedGood;
    public int _ScoreSpeedPerfect;
}
