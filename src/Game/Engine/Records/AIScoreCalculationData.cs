namespace Game.Engine;

/// <summary>The run rates between which the computer's score lies after so many wins in a row.</summary>
public sealed class AIScoreCalculationData
{
    public int _WinStreakCnt;
    public float _MinRR;
    public float _MaxRR;
}
