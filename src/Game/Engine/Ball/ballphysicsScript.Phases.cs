using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// What happens while a phase lasts, and that none lasts for ever.
public sealed partial class ballphysicsScript
{
    private const float DismissalShownFor = 3;
    private const float DeadBallShownFor = 4;

    /// <summary>The seconds after which a ball that nobody ended is ended here.</summary>
    private static readonly Dictionary<CEI_GAMESTATE, float> LongestPhases = new()
    {
        [CEI_GAMESTATE.BOWLERRUN] = 15,
        [CEI_GAMESTATE.BALLRELEASE] = 8,
        [CEI_GAMESTATE.INFIELDING] = 10,
        [CEI_GAMESTATE.FIELDERPICKUPBALL] = 15,
        [CEI_GAMESTATE.FIELDERTHROWBALL] = 15,
        [CEI_GAMESTATE.BALLWITHWK] = 15,
        [CEI_GAMESTATE.BALLCATCHOUT] = 15,
        [CEI_GAMESTATE.BOWLEDOUT] = 15,
        [CEI_GAMESTATE.LBWSTATE] = 15,
        [CEI_GAMESTATE.UMPIRE_STATE] = 30,
        [CEI_GAMESTATE.THIRD_UMPIRE_STATE] = 60,
    };

    private CEI_GAMESTATE watchedPhase;
    private float inPhase;
    private float deadFor;
    private bool doonceresetballtowait;
    private float blowledOutTimer;

    /// <summary>Where a ball of this innings stayed until it had to be ended here. That is always a fault.</summary>
    public CEI_GAMESTATE? PhaseThatTimedOut { get; private set; }

    /// <summary>The time for a ball that sticks in the field runs from when it should have been picked up.</summary>
    private bool IsBeingFetched => Fielding.fielderId >= 0 && Fielding.fieldingTimeCounter < Fielding.timeRequiredToField;

    private void WatchPhase(float seconds)
    {
        if (watchedPhase != Engine.currGameState)
        {
            watchedPhase = Engine.currGameState;
            inPhase = 0;
        }
        if (!IsReviewed && !IsBeingFetched)
            inPhase += seconds;
        if (!DoResetOnce || inPhase <= LongestPhases.GetValueOrDefault(watchedPhase, float.PositiveInfinity))
            return;
        PhaseThatTimedOut = watchedPhase;
        Engine.isReplayOn = false;
        resetBallToWait();
    }

    private void WaitForNextBall()
    {
        if (!Timelines._IsInGameCinematic)
            Park();
        doOnceBounceOnRope = batCollidedStatusDoOnce = true;
        _fieldingOn = false;
    }

    /// <summary>A catch or broken stumps are celebrated for a while before the umpire is asked.</summary>
    private void SettleDismissal(float seconds)
    {
        blowledOutTimer += seconds;
        ballRigidBody.Velocity *= 0.95f;
        if (blowledOutTimer <= DismissalShownFor || doonceresetballtowait)
            return;
        doonceresetballtowait = true;
        blowledOutTimer = 0;
        _fieldingOn = false;
        if (Engine.isReplayOn)
        {
            EndReplay();
            return;
        }
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        if (Engine.isNoBall)
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL;
        else if (!Engine.freeHitOn)
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_OUT;
    }

    private void EndDeadBall(float seconds)
    {
        if (_fieldingOn || !Engine.isDeadBall || IsIn(CEI_GAMESTATE.UMPIRE_STATE))
            return;
        deadFor += seconds;
        if (deadFor <= DeadBallShownFor)
            return;
        deadFor = 0;
        CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_DEAD_BALL);
    }
}
