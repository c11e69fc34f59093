namespace Game.Data;

/// <summary>The word that summaries use for a run rate.</summary>
public sealed class RunRateMatchSummary
{
    public int RunRate;
    public string Adjective = "";
}
