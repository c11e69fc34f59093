namespace Game.Data;

/// <summary>Phrases about a ground, for summaries of a match.</summary>
public sealed class DynamicMatchSummary
{
    public string _Stadium = "";
    public string _Location = "";
    public string _Adjective = "";
    public string _Weather = "";
}
