using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Hud;

/// <summary>
/// A ring follows a ball that can be caught, and fills. When it is full and green the match slows down: a press then
/// takes the catch, a press before or after it puts it down, and so does none at all.
/// </summary>
public sealed class ManualCatch : HudPart
{
    private const float SlowMotion = 0.3f;

    /// <summary>Seconds of the match, which are longer ones for the player.</summary>
    private const float PerfectLasts = 0.2f;
    private const float Pops = 0.24f;

    public Widget _ManualCatchIconRed = null!;
    public Picture _ManualCatchIconGreen = null!;

    /// <summary>Says what to press, while it is the moment for it.</summary>
    public Widget _CatchNow = null!;

    /// <summary>Until then it keeps him from pressing: the first press is the only one.</summary>
    public Widget _CatchWait = null!;
    public Rgba _EarlyColour;
    public Rgba _PerfectColour;

    private bool mIsManualCatchInputTacken;

    public enum ManualCatchState
    {
        eNone,
        ePerfact,
        eEarly,
        eLate,
    }

    public ManualCatchState mCurrentManualCatchState { get; private set; }

    /// <param name="seen">Where the ball is in the picture, from 0 to 1.</param>
    /// <param name="share">How much of the wait is over.</param>
    internal void Approach(Vector2 seen, float share)
    {
        if (mIsManualCatchInputTacken)
            return;
        Enter(ManualCatchState.eEarly, share);
        Follow(seen);
    }

    internal void Arrive(Vector2 seen)
    {
        if (mIsManualCatchInputTacken)
            return;
        if (mCurrentManualCatchState is ManualCatchState.eNone or ManualCatchState.eEarly)
        {
            Enter(ManualCatchState.ePerfact, fill: 1);
            if (Hud.TeachesBowling)
                Hud._BowlingLesson!.ExplainCatch();
            else
                Tween.Call(Object, PerfectLasts, this, static icon => icon.Enter(ManualCatchState.eLate, fill: 0), Clocks.Match).Replacing("late");
        }
        Follow(seen);
    }

    internal void Read(FieldPress press)
    {
        if (press.HasBegun && mCurrentManualCatchState != ManualCatchState.eNone && !mIsManualCatchInputTacken && !Engine.isReplayOn && !Hud.TeachesBowling)
            Decide(isTaken: mCurrentManualCatchState == ManualCatchState.ePerfact);
    }

    internal void Decide(bool isTaken)
    {
        mIsManualCatchInputTacken = true;
        Engine.coreFieldingScriptRef.UserCatchDecision = isTaken;
        if (!isTaken)
            ProfileManager.Instance.SetPrevBallCatchDropStatus(true);
        EndSlowMotion();
        _ManualCatchIconGreen.Amount = isTaken ? 1 : 0;
        Tween.Start(_ManualCatchIconRed.Object, Pops, _ManualCatchIconRed, static (icon, t) => icon.Scale = new Vector2(1 + MathF.Sin(t * MathF.PI)), Clocks.Screen)
            .Then(static icon => icon.Object.IsActive = false).Ease(Ease.Linear);
    }

    internal void Reset()
    {
        if (mCurrentManualCatchState == ManualCatchState.eNone)
            return;
        (mCurrentManualCatchState, mIsManualCatchInputTacken) = (ManualCatchState.eNone, false);
        EndSlowMotion();
        Tween.Stop(_ManualCatchIconRed.Object);
        _ManualCatchIconRed.Scale = Vector2.One;
        _ManualCatchIconRed.Object.IsActive = false;
    }

    protected override void Disabled() => Reset();

    private void Enter(ManualCatchState state, float fill)
    {
        var isPerfect = state == ManualCatchState.ePerfact;
        mCurrentManualCatchState = state;
        Clocks.Match.Scale = isPerfect ? SlowMotion : 1;
        _ManualCatchIconRed.Object.IsActive = true;
        _CatchNow.Object.IsActive = isPerfect;
        _CatchWait.Object.IsActive = state == ManualCatchState.eEarly;
        _ManualCatchIconGreen.Amount = fill;
        _ManualCatchIconGreen.Tint = isPerfect ? _PerfectColour : _EarlyColour;
    }

    private void EndSlowMotion()
    {
        Tween.Stop(Object, "late");
        Clocks.Match.Scale = 1;
        _CatchNow.Object.IsActive = _CatchWait.Object.IsActive = false;
    }

    // A skier leaves the picture at the top: the ring waits for it at the edge.
    private void Follow(Vector2 seen)
    {
        var (screen, rim) = (World.Current.Ui.Size, new Vector2(_ManualCatchIconRed.Width.Value));
        _ManualCatchIconRed.Offset = Vector2.Clamp(seen * screen, rim, screen - rim) - screen / 2;
    }
}
