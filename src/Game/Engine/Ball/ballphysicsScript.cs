/*
 * Drives the match ball through a delivery by reading the engine's game state each frame and
 * acting on the phase it finds. PhysicsTick moves a fielded ball and steps its body, Tick runs the
 * timed and umpiring phases, and AfterTick handles the run-up and the release. The helpers built
 * in the constructor each get this ball and share its body, trail and transform. Carry, LetGo,
 * PutInto and Park switch the ball between being placed by code and flying freely.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>The match ball: in the bowler's hand, on its way, off the bat, in the field, and back for the next delivery.</summary>
public sealed partial class ballphysicsScript : Component
{
    /// <summary>Where things wait out of sight.</summary>
    private static readonly Vector3 Parked = new(0, 1000, 0);

    public BallBody ballRigidBody = null!;
    public Trail trail = null!;

    private readonly BatMeeting bat;
    private readonly HitBall hit;
    private readonly BoundaryWatch boundary;
    private readonly CaughtBall caught;
    private readonly ThrownBall thrown;
    private readonly LbwAppeal appeal;
    private readonly BallEnding ending;
    private readonly PhaseWatch phases;

    /// <summary>
    /// The order matters: one arc serves both caught and thrown balls, hit needs thrown, and phases
    /// needs ending, so each must exist before it is passed on.
    /// </summary>
    public ballphysicsScript()
    {
        var arc = new BallArc(this);
        bat = new BatMeeting(this);
        caught = new CaughtBall(this, arc);
        thrown = new ThrownBall(this, arc);
        hit = new HitBall(this, thrown);
        boundary = new BoundaryWatch(this);
        appeal = new LbwAppeal(this);
        ending = new BallEnding(this);
        phases = new PhaseWatch(this, ending);
    }

    /// <summary>
    /// Looked up on first use and then kept, so constructing the ball does not need the engine to
    /// be in the scene yet.
    /// </summary>
    public CoreEngineInterfaceScript coreEngineInterfaceScriptRef => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    public BallPathController mBallPathController => field ??= World.Current.Scenes.Need<BallPathController>();

    /// <summary>How far the ball is from the middle of the pitch.</summary>
    public float ballDistFromOrigin => (Transform.Position with { Y = 0 }).Length();

    internal CoreEngineInterfaceScript Engine => coreEngineInterfaceScriptRef;

    internal CoreFieldingScript Fielding => Engine.coreFieldingScriptRef;

    internal bool IsIn(CEI_GAMESTATE phase) => Engine.currGameState == phase;

    /// <summary>Carries the ball along with a hand or a path.</summary>
    internal void Carry(Vector3 position, Vector3 velocity = default)
    {
        ballRigidBody.IsKinematic = true;
        ballRigidBody.Velocity = velocity;
        Transform.Position = position;
    }

    /// <summary>Lets the ball go with a velocity.</summary>
    internal void LetGo(Vector3 velocity)
    {
        // Detached first, or the freed ball would still be carried along by the hand that held it.
        Transform.SetParent(null);
        ballRigidBody.IsKinematic = false;
        ballRigidBody.Velocity = velocity;
    }

    internal void PutInto(SceneObject? hand)
    {
        // Held before the check, so without a hand the ball stops where it is and keeps its
        // present parent.
        Hold();
        if (hand == null)
            return;
        Transform.SetParent(hand.Transform);
        Transform.LocalPosition = default;
    }

    internal void HideTrail()
    {
        trail.Clear();
        trail.IsEmitting = false;
    }

    protected override void Created()
    {
        ballRigidBody = new BallBody(Transform);
        trail = Object.GetComponent<Trail>() ?? Object.AddComponent<Trail>();
    }

    protected override void Started() => resetBall();

    protected override void PhysicsTick()
    {
        if (Engine.isPaused)
            return;
        if (_fieldingOn)
            MoveFieldedBall();
        BallSounds.Net(ballRigidBody.Step(Clocks.Match.Delta));
    }

    protected override void Tick()
    {
        // Runs ahead of the pause check, as does the parking below, so a due reset is not held up
        // by a pause.
        ResetWhenDue();
        if (IsIn(CEI_GAMESTATE.USER_CONTROL_ON))
            Park();
        if (Engine.isPaused || IsIn(CEI_GAMESTATE.USER_CONTROL_ON))
            return;
        var seconds = Clocks.Match.Delta;
        // Watched before the switch, which reads the state afresh: if the watch changes the phase,
        // the new one is handled in this same tick.
        phases.Watch(seconds);
        switch (Engine.currGameState)
        {
            case CEI_GAMESTATE.UMPIRE_STATE:
                Park();
                break;
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                WaitForNextBall();
                break;
            case CEI_GAMESTATE.BALLCATCHOUT or CEI_GAMESTATE.BOWLEDOUT:
                phases.SettleDismissal(seconds);
                break;
        }
        phases.EndDeadBall(seconds);
        // SendOff precedes Notice, so anything Notice leaves for it waits until the next tick.
        bat.SendOff();
        boundary.Follow(seconds);
        appeal.Decide(seconds);
        bat.Notice();
    }

    protected override void AfterTick()
    {
        if (Engine.isPaused)
            return;
        switch (Engine.currGameState)
        {
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                HideTrail();
                doOnceBallRelease = true;
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                RunIn();
                break;
            case CEI_GAMESTATE.BALLRELEASE:
                Release();
                MeetBatsman();
                break;
        }
    }

    private void Hold() => (ballRigidBody.IsKinematic, ballRigidBody.Velocity) = (true, default);

    private void Park()
    {
        // Unparented first so that no hand drags the ball along. The parking place is 1000 up but
        // at X 0 and Z 0, so ballDistFromOrigin, which ignores height, reads 0 there.
        Transform.SetParent(null);
        Hold();
        Transform.Place(Parked, Quaternion.Identity);
    }
}
