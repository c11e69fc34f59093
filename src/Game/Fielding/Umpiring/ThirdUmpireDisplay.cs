/*
 * Plays a referral as a chain of timed steps. PlayAnim keeps the verdict and fills the bar,
 * ShowVerdict swaps in the matching panel and raises OnDecisionDone, and Finish goes back to the
 * logo and raises OnDone. With the initial durations the verdict comes up at 4 and the logo
 * returns at 7 on the match clock.
 */
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Fielding;

/// <summary>The big screen during a referral: first what the third umpire looks at, then his verdict.</summary>
public sealed class ThirdUmpireDisplay : Component
{
    /// <summary>The verdict has come up.</summary>
    public static readonly Signal OnDecisionDone = new();

    /// <summary>The screen has no more to show.</summary>
    public static readonly Signal OnDone = new();

    public float _DecisionPendingStateDuration = 4;
    public float _DeicionStateDuration = 3;

    public SceneObject _Logo = null!;
    public SceneObject _Waiting = null!;
    public SceneObject _OutObj = null!;
    public SceneObject _NoOutObj = null!;
    public Picture _Replay = null!;

    /// <summary>Fills while the third umpire looks.</summary>
    public ProgressBar _Progress = null!;

    private bool isOut;

    public void PlayAnim(bool isRunOut, RenderTexture? replay)
    {
        isOut = isRunOut;
        _Replay.View = replay;
        Show(_Waiting);
        Tween.Start(Object, _DecisionPendingStateDuration, this, static (display, done) => display._Progress.Amount = done, Clocks.Match)
            .Then(static display => display.ShowVerdict());
    }

    /// <summary>
    /// A display that is used again starts from the logo and not from the last verdict.
    /// </summary>
    protected override void Enabled() => Show(_Logo);

    /// <summary>
    /// Switched off halfway, the chain ends here, and the signals still to come are not raised.
    /// </summary>
    protected override void Disabled() => Tween.Stop(Object);

    private void ShowVerdict()
    {
        Show(isOut ? _OutObj : _NoOutObj);
        OnDecisionDone.Raise();
        Tween.Call(Object, _DeicionStateDuration, this, static display => display.Finish(), Clocks.Match);
    }

    private void Finish()
    {
        Show(_Logo);
        OnDone.Raise();
    }

    /// <summary>
    /// One pass sets all four panels, so the one shown before goes off as the new one comes on.
    /// </summary>
    private void Show(SceneObject shown)
    {
        foreach (var panel in (ReadOnlySpan<SceneObject>)[_Logo, _Waiting, _OutObj, _NoOutObj])
            panel.IsActive = panel == shown;
    }
}
