/*
 * Carries a fielded ball from the fielder's hand to the stumps or the gloves and then ends it. The
 * ball's field step runs Follow while the fielders have stopped the ball and no catch is on.
 * PickUp and Start answer one-shot flags on Fielding and clear them; Fly moves the ball along the
 * arc that Start laid, and Finish counts the wait once the throw is over. The ball script clears
 * the flags and the timer between deliveries, so nothing carries over into the next one.
 */
using System.Numerics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>A ball is picked up and thrown: at the stumps when nobody is there to take it, else into the gloves. Soon after it is dead.</summary>
internal sealed class ThrownBall(ballphysicsScript ball, BallArc arc)
{
    private const float ShortThrow = 0.8f;
    private const float DeadAfterThrow = 2;
    private const float DeadAfterRunOut = 3;

    /// <summary>How long a throw takes, by how far it goes.</summary>
    private static readonly (float Below, float Seconds)[] Throws = [(15, 1.2f), (30, 1.4f), (45, 1.8f), (float.PositiveInfinity, 2.2f)];

    /// <summary>
    /// Foresee writes an estimate here before the throw, measured from the middle of the pitch;
    /// Start overwrites it with the distance from the ball to its target.
    /// </summary>
    private float throwTime = 1;
    private bool doOnceKeeperCam = true;

    /// <summary>Seconds since the throw arrived.</summary>
    private float gameResetTimer;

    public bool IsOnItsWay { get; private set; }

    /// <summary>It is aimed at the stumps.</summary>
    public bool IsShy { get; private set; }

    public bool HasHitStumps { get; private set; }

    public bool IsInGloves { get; set; }

    public float ArrivesIn => throwTime - arc.Flown;

    private CoreEngineInterfaceScript Engine => ball.Engine;

    private CoreFieldingScript Fielding => ball.Fielding;

    private WicketKeeperScript Keeper => Engine.mWicketKeeperScript;

    private bool IsFromCloseBy => Fielding.fielderIsBowler || Fielding.fielderIsWicketKeeper;

    /// <summary>
    /// Called when the bowler starts his run. IsOnItsWay is left alone here; Drop clears that at
    /// the release.
    /// </summary>
    public void Forget() => IsInGloves = HasHitStumps = IsShy = false;

    public void ReadyForDelivery() => (doOnceKeeperCam, gameResetTimer) = (true, 0);

    public void Drop() => IsOnItsWay = false;

    public void StopCounting() => gameResetTimer = 0;

    /// <summary>The seconds that the throw will take from where the ball is going to be fielded.</summary>
    public float Foresee() => throwTime = IsFromCloseBy ? ShortThrow : SecondsOfThrow(Fielding.ballEndPos.Length());

    public void Follow()
    {
        if (Fielding.attachBall)
            PickUp();
        if (IsOnItsWay)
            Fly();
        // Runs right after Fly, so the tick in which a throw arrives already counts towards the
        // wait. Start comes last, so a new throw first moves in the next tick.
        Finish();
        if (Fielding.triggerThrow)
            Start();
    }

    /// <summary>
    /// The limits are exclusive: 14.9 takes 1.2 seconds, 15 takes 1.4. The infinite last row
    /// catches all longer throws.
    /// </summary>
    private static float SecondsOfThrow(float distance) => Throws.Find(distance, static (row, way) => way < row.Below).Seconds;

    private void PickUp()
    {
        Engine.setCEIGameState(CEI_GAMESTATE.FIELDERPICKUPBALL);
        ball.HideTrail();
        Fielding.attachBall = false;
        ball.PutInto(Fielding.attachObj);
    }

    private void Start()
    {
        Engine.setCEIGameState(CEI_GAMESTATE.FIELDERTHROWBALL);
        Fielding.triggerThrow = false;
        IsShy = !Keeper.IsThrowEndManned;
        var target = IsShy ? StumpsAt(Keeper.atBowlerEnd ? Pitch.StumpsZ : -Pitch.StumpsZ) : Keeper.ThrowIsTakenAt;
        throwTime = IsShy && IsFromCloseBy ? ShortThrow : SecondsOfThrow(Vector3.Distance(ball.Transform.Position, target));
        ball.GetComponent<BallTrailColor>()?.OnFielderThrow(throwTime);
        arc.SetUpPos1ToPos2(target, BallMotion.Gravity.Y, throwTime);
        IsOnItsWay = true;
    }

    /// <summary>
    /// Scatter.X of −1 or 1 gives an outer edge of the wicket, 0 its middle, at half the stumps'
    /// height.
    /// </summary>
    private Vector3 StumpsAt(float end) => new(ball.Scatter.X * Pitch.StumpsHalfWidth, Pitch.StumpsHeight / 2, end);

    private void Fly()
    {
        arc.TrajectoryUpdate();
        // Switches to the keeper camera once per delivery, when 35 or less remains; a shorter
        // throw does so on its first tick.
        if (doOnceKeeperCam && Vector3.Distance(ball.Transform.Position, arc.To) <= 35)
        {
            doOnceKeeperCam = false;
            Fielding.FieldersReactionWhenThrowOn();
            Engine.coreCameraScriptRef.SetKeeperCameraOn();
        }
        if (!arc.HasArrived)
            return;
        (IsOnItsWay, gameResetTimer) = (false, 0);
        if (IsShy)
        {
            HasHitStumps = true;
            // The ball is set exactly on the target, then keeps its direction but leaves at speed
            // 8, however fast it came.
            ball.Transform.Position = arc.To;
            ball.LetGo(Vector3.Normalize(ball.ballRigidBody.Velocity) * 8);
            return;
        }
        IsInGloves = true;
        ball.HideTrail();
        ball.PutInto(Keeper.getCurrentFielderObj()?.FindChild("RightHandBallPos"));
        Engine.setCEIGameState(CEI_GAMESTATE.BALLWITHWK);
    }

    private void Finish()
    {
        if (!IsInGloves && !ball.resetAfterMiss && !HasHitStumps)
            return;
        gameResetTimer += Clocks.Match.Delta;
        if (gameResetTimer <= (ball.oneSecDelayOn ? DeadAfterRunOut : DeadAfterThrow))
            return;
        gameResetTimer = 0;
        // Cleared before the checks below, so the ball is ended once even when the umpire already
        // has it.
        IsInGloves = ball.resetAfterMiss = HasHitStumps = false;
        if (ball.IsIn(CEI_GAMESTATE.THIRD_UMPIRE_STATE) || ball.IsIn(CEI_GAMESTATE.UMPIRE_STATE))
            return;
        if (Engine.isNoBall && !Engine.isReplayOn)
        {
            ball.CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL);
            return;
        }
        ball.resetBallToWait();
        if (!Engine.freeHitOn)
            ball.runOut = false;
    }
}
