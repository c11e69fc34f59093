namespace Game.Engine;

/// <summary>What the computer goes for at a required run rate, and how well it then times the ball.</summary>
public sealed class BatForceDataForAIBatting
{
    public int _Score;
    public float _TooEarlyPercentage;
    public float _EarlyPercentage;
    public float _PerfectPercentage;
    public float _LatePercentage;
    public float _TooLatePercentage;
    public float _InSideEdgePercentage;
    public float _OutSideEdgePercentage;

    /// <summary>The band of the run rate, its upper end excluded.</summary>
    public int _MinRunRate;
    public int _MaxRunRate;
}

public sealed class AIBatFirstInningTargetScore
{
    public List<AITargetScoresAsPerOvers> _AITargetScores = [];
}

public sealed class AIBatScecondInningTargetScore
{
    public List<AITargetScoresAsPerOvers> _AITargetScores = [];
}

public sealed class AITargetScoresAsPerOvers
{
    public int _difficultyAI;
    public AITargetScore[] _targetScore = [];
    public int _scorePercentage;
}

public sealed class AITargetScore
{
    public int _overCount;
    public int[] _targetScores = [];
}

/// <summary>How many wickets the computer may have lost by the end of each quarter of its innings.</summary>
public sealed class AIWicketLostDistribution
{
    public int _NumOfAIWicketsInFirstQuarter = 1;
    public int _NumOfAIWicketsInSecondQuarter = 1;
    public int _NumOfAIWicketsInThirdQuarter = 1;
    public int _NumOfAIWicketsInFourthQuarter = 1;
}
