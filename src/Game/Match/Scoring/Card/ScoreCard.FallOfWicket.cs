namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>The side's runs and overs when a wicket fell, and whose it was.</summary>
    public record struct FallOfWicket(int _Run, OverCount Overs)
    {
        public readonly string _Over => Overs.ToString();

        public BatsMan? Batsman { get; internal set; }
    }
}
