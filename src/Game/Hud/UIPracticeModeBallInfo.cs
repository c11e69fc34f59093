using Framework;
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
        var balls = scoreCard.mSavedBallList;
        for (var index = 0; index < marks.Length; index++)
            marks[index].Source = index >= balls.Count ? _Default : balls[index]._IsMissed ? _BallMissed : _BalBatHit;
    }
}
