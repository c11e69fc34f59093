namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>The side's runs and overs when a wicket fell.</summary>
    public readonly record struct FallOfWicket(int _Run, string _Over);
}
