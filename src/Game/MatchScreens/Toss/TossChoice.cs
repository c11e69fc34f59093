using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.MatchScreens;

/// <summary>A question at the toss. Two buttons slide in from the sides, and out again after the one answer that it takes.</summary>
public abstract class TossChoice : MatchChildScreen
{
    private const float timeDelay = 0.2f;
    private const float Away = 900;

    /// <summary>The left one and the right one.</summary>
    public Button[] _Choices = [];

    protected override bool GoesOnWithBack => false;

    protected override bool DriftsCamera => false;

    public void OnContinue(int index)
    {
        if (!IsReady)
            return;
        SetReady(false);
        Choose(index);
        Slide(from: 0, to: Away, Ease.InQuad).Then(GoOn);
    }

    protected abstract void Choose(int index);

    protected void MoveButton() => Slide(from: Away, to: 0, Ease.OutBack);

    private Tween Slide(float from, float to, Func<float, float> ease) => Tween.Start(Object, timeDelay, t =>
    {
        var aside = new Vector2(from + (to - from) * t, 0);
        (_Choices[0].Offset, _Choices[1].Offset) = (-aside, aside);
    }, Clocks.Screen).Ease(ease).Replacing("slide");
}
