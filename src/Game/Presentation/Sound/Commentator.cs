using Framework;
using Game.Match;

namespace Game.Presentation.Sound;

/// <summary>Speaks about the match.</summary>
public sealed partial class Commentator : Component
{
    private static readonly PerWorld<bool> TakingRuns = new();

    private ScoreCard? scoreCard;
    private int totalOvers;
    private int targetScore;

    /// <summary>The player has called for a run, and hasn't sent his batsmen back.</summary>
    public static ref bool mIsTakingRuns => ref TakingRuns.Value;

    /// <summary>Tells it which match it is.</summary>
    public void Init(int aTotalOvers, int aTargetScore, ScoreCard aScorecard) =>
        (totalOvers, targetScore, scoreCard) = (aTotalOvers, aTargetScore, aScorecard);
}
