using Framework.Ui;
using Game.Match;

namespace Game.Hud;

/// <summary>One mark for each ball of the over in the nets: to come, hit or missed.</summary>
public sealed class UIPracticeModeBallInfo : Component
{
    public string _Default = "";
    public string _BalBatHit = "";
    public string _BallMissed = "";

    private Picture[] marks = [];

    public void UpdateInfo(ScoreCard scoreCard)
    {
        if (marks.Length == 0)
            marks = [.. Object.GetComponentsInChildren<Picture>()];
        // After a no-ball there are more balls than marks: the last ones count.
        var balls = scoreCard.mSavedBallList;
        var first = Math.Max(0, balls.Count - marks.Length);
        for (var index = 0; index < marks.Length; index++)
            marks[index].Source = first + index >= balls.Count ? _Default : balls[first + index]._IsMissed ? _BallMissed : _BalBatHit;
    }
}
