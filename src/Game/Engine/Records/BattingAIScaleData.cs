namespace Game.Engine;

/// <summary>How likely a batsman of some power makes which runs, by the rate he needs and by the bowler's score.</summary>
public sealed class BattingAIScaleData
{
    public string _ZonePowerForBatsman = "";
    public int _MinRequireRRRange;
    public int _MaxRequireRRRange;
    public List<BowlerScoreScaleData> _BowlerScoreScaleData = [];
}

public sealed class BowlerScoreScaleData
{
    public int _MinScoreRange;
    public int _MaxScoreRange;
    public FinalRunProbability _FinalRunProbability = new();
}

/// <summary>Chances in percent.</summary>
public sealed class FinalRunProbability
{
    public int _RunProbabilityFor6;
    public int _RunProbabilityFor4;
    public int _RunProbabilityFor1Or2;
    public int _RunProbabilityFor0;
    public int _RunProbabilityForW;
}
