using Framework.Input;
using Framework.Ui;
using Game.Engine;

namespace Game.Hud;

/// <summary>What lies over the ball tracking: the key to its colours, and the way to skip it. A press anywhere skips too.</summary>
public sealed class TrackingControls : Component
{
    public Widget _Legend = null!;
    public Widget _ButtonSkip = null!;

    private BallPathController? path;

    public void OnSkip()
    {
        if (path is { mIsHowkEyeReadyToSkip: true })
            path.SkipHawkEye();
        else if (path is { mIsDrsReadyToSkip: true })
            path.SkipDrs();
    }

    protected override void Created() => path = World.Current.Scenes.FindFirst<BallPathController>(includeInactive: true);

    // Last in the tick, so that the screen which comes next doesn't get the same press.
    protected override void AfterTick()
    {
        if (path == null)
            return;
        var input = World.Current.Input;
        if (input.WentDown(Key.Space) || input.WentDown(Key.Enter) || input.PointerWentUp)
            OnSkip();
        _Legend.Object.IsActive = path.currHawkEyeState == eHawkEyeState.InHawkEyeState;
        _ButtonSkip.Object.IsActive = path.mIsHowkEyeReadyToSkip || path.mIsDrsReadyToSkip;
    }
}
