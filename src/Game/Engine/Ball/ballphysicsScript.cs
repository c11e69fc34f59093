using System.Numerics;
using Framework.Graphics;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>The match ball: in the bowler's hand, on its way, off the bat, in the field, and back for the next delivery.</summary>
public sealed partial class ballphysicsScript : Component
{
    /// <summary>Where things wait out of sight.</summary>
    private static readonly Vector3 Parked = new(0, 1000, 0);

    public BallBody ballRigidBody = null!;
    public Trail trail = null!;

    public CoreEngineInterfaceScript coreEngineInterfaceScriptRef => field ??=
        World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true)
        ?? throw new InvalidOperationException("The match scene has no engine");

    public BallPathController mBallPathController => field ??=
        World.Current.Scenes.FindFirst<BallPathController>(includeInactive: true)
        ?? throw new InvalidOperationException("The match scene has no path controller");

    private wicketScript? Stumps => field ??= World.Current.Scenes.FindFirst<wicketScript>(includeInactive: true);

    private CoreEngineInterfaceScript Engine => coreEngineInterfaceScriptRef;

    private bool IsIn(CEI_GAMESTATE phase) => Engine.currGameState == phase;

    protected override void Created()
    {
        ballRigidBody = new BallBody(Transform);
        trail = Object.GetComponent<Trail>() ?? Object.AddComponent<Trail>();
        onHalfWay = TransitionHalfComplete;
    }

    protected override void Started() => resetBall();

    protected override void PhysicsTick()
    {
        if (Engine.isPaused)
            return;
        if (_fieldingOn)
            MoveFieldedBall();
        HearNet(ballRigidBody.Step(Clocks.Match.Delta));
    }

    protected override void Tick()
    {
        ResetWhenDue();
        if (IsIn(CEI_GAMESTATE.USER_CONTROL_ON))
            Park();
        if (Engine.isPaused || IsIn(CEI_GAMESTATE.USER_CONTROL_ON))
            return;
        var seconds = Clocks.Match.Delta;
        WatchPhase(seconds);
        switch (Engine.currGameState)
        {
            case CEI_GAMESTATE.UMPIRE_STATE:
                Park();
                break;
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                WaitForNextBall();
                break;
            case CEI_GAMESTATE.BALLCATCHOUT or CEI_GAMESTATE.BOWLEDOUT:
                SettleDismissal(seconds);
                break;
        }
        EndDeadBall(seconds);
        ReactToBat();
        FollowToBoundary(seconds);
        DecideLbw(seconds);
        NoticeBat();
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
        Transform.SetParent(null);
        ballRigidBody.IsKinematic = false;
        ballRigidBody.Velocity = velocity;
    }

    private void Park()
    {
        Transform.SetParent(null);
        ballRigidBody.IsKinematic = true;
        ballRigidBody.Velocity = default;
        Transform.Place(Parked, Quaternion.Identity);
    }

    private void HideTrail()
    {
        trail.Clear();
        trail.IsEmitting = false;
    }
}
