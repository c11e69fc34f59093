using System.Numerics;
using Framework.Input;
using Game.Engine;
using Game.Match;
using static Game.Engine.BowlingUIController;

namespace Game.Modes;

/// <summary>The model player's bowling: a delivery, the marker, the dial and the speed bar.</summary>
internal sealed class ModelBowling(ModelPlayer player, GamePlayBase match, RandomSource chance)
{
    /// <summary>The marker is where he wants it when it is this near, across and along.</summary>
    private static readonly Vector2 NearEnough = new(0.03f, 0.1f);

    /// <summary>A marker that isn't there after so many ticks is at the edge of where it may go.</summary>
    private const int TicksToAim = 90;

    /// <summary>How much of the best area around its middle he really hits.</summary>
    private const float Scatter = 1.2f;

    private UserControlState step;
    private int ticksInStep;
    private Vector2 spot;
    private float error;
    private float wanted;
    private float needleBefore;
    private bool isDone;

    private BallPathController Path => match.pGameManagerRef._RefBallPathController!;

    public void Tick()
    {
        if (Path.mBowlingUIController is not { } controls)
            return;
        if (step != controls.Step)
            Begin(controls);
        ticksInStep++;
        switch (step)
        {
            case UserControlState.eDeliverySelection when controls.IsChoosingDelivery && ticksInStep % 10 == 0:
                Hands.Tap(Key.Digit1 + chance.Range(0, controls.currentAssignedCricketer!.bOWLING_DELIVERY_TYPEs.Count));
                break;
            case UserControlState.ePitchMarker:
                Aim();
                break;
            case UserControlState.eSpinOrSwing:
                Stop(controls.DialNeedle);
                break;
            case UserControlState.eSpeed:
                Stop(controls.SpeedNeedle);
                break;
        }
    }

    private void Begin(BowlingUIController controls)
    {
        (step, ticksInStep, isDone, error) = (controls.Step, 0, false, chance.Normal(player.TimingError));
        if (step == UserControlState.ePitchMarker)
            spot = SpotFor(controls.mBowlerDeliveryData!);
        var meter = step == UserControlState.eSpeed ? controls.SpeedMeter : controls.DialMeter;
        wanted = player.Sprays ? float.Lerp(meter.Whole.From, meter.Whole.To, chance.Range(0.05f, 0.95f)) : (meter.Perfect.From + meter.Perfect.To) / 2;
    }

    private Vector2 SpotFor(BowlerDeliveryData ball)
    {
        var (across, along) = player.Sprays
            ? (chance.Range((float)ball._x1_PitchBoundary_TOTAL, ball._x2_PitchBoundary_TOTAL), chance.Range((float)ball._y1_PitchBoundary_TOTAL, ball._y2_PitchBoundary_TOTAL))
            : (Around(ball._x1_PitchBoundary_Perfect, ball._x2_PitchBoundary_Perfect), Around(ball._y1_PitchBoundary_Perfect, ball._y2_PitchBoundary_Perfect));
        var offSide = match.pGameManagerRef.mCoreEngineRef.isBatsmanLefty ? -1 : 1;
        return new Vector2((50 - across) * BallPathController.mFullPitchLengthX / 100 * offSide, PitchLength.ZOf(100 - along));
    }

    private float Around(float from, float to) => ((from + to) / 2) + ((to - from) / 2 * Scatter * chance.Range(-1f, 1));

    private void Aim()
    {
        var way = ticksInStep > TicksToAim ? default : spot - new Vector2(Path.P3.Position.X, Path.P3.Position.Z);
        Hands.Hold(Key.Left, way.X > NearEnough.X);
        Hands.Hold(Key.Right, way.X < -NearEnough.X);
        Hands.Hold(Key.Down, way.Y > NearEnough.Y);
        Hands.Hold(Key.Up, way.Y < -NearEnough.Y);
        if (MathF.Abs(way.X) <= NearEnough.X && MathF.Abs(way.Y) <= NearEnough.Y)
            Press();
    }

    // He presses as the needle first comes up to where he wants it, as early or late as he is this time.
    private void Stop(float needle)
    {
        var speed = (needle - needleBefore) / World.TickSeconds;
        needleBefore = needle;
        if (ticksInStep > 1 && (speed < 0 || needle + (speed * (error + World.TickSeconds)) >= wanted))
            Press();
    }

    // A press can get lost, in a pause for one: then he presses again.
    private void Press()
    {
        if (!isDone || ticksInStep % 30 == 0)
            Hands.Tap(Key.Space);
        isDone = true;
    }
}
