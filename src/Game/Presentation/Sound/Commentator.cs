using Framework;
using Game.Match;

namespace Game.Presentation.Sound;

/// <summary>Speaks about the match.</summary>
public sealed partial class Commentator : Component
{
    private ScoreCard? scoreCard;
    private int totalOvers;
    private int targetScore;

    /// <summary>Tells it which match it is.</summary>
    public void Init(int aTotalOvers, int aTargetScore, ScoreCard aScorecard) =>
        (totalOvers, targetScore, scoreCard) = (aTotalOvers, aTargetScore, aScorecard);
}
