using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>Ends the phases that only time ends, and sees to it that none lasts for ever.</summary>
internal sealed class PhaseWatch(ballphysicsScript ball, BallEnding ending)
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

    public CEI_GAMESTATE? TimedOut { get; private set; }

    private CoreEngineInterfaceScript Engine => ball.Engine;

    /// <summary>The time for a ball that sticks in the field runs from when it should have been picked up.</summary>
    private bool IsBeingFetched => ball.Fielding is { fielderId: >= 0 } fielding && fielding.fieldingTimeCounter < fielding.timeRequiredToField;

    /// <summary>A review takes as long as it takes: a player thinks about it, then it is shown.</summary>
    private bool IsReviewed => ball.IsIn(CEI_GAMESTATE.UMPIRE_STATE)
        && Engine.umpireInternalState is >= CEI_UMPIRE_GAMESTATES.UMPIRE_DECISION_CHALLENGE_PHASE and <= CEI_UMPIRE_GAMESTATES.UMPIRE_DRS_REVIEW_CHANGE;

    public void Rearm() => doonceresetballtowait = false;

    public void ReadyForDelivery() => deadFor = 0;

    public void Drop() => blowledOutTimer = 0;

    public void Watch(float seconds)
    {
        if (watchedPhase != Engine.currGameState)
            (watchedPhase, inPhase) = (Engine.currGameState, 0);
        if (!IsReviewed && !IsBeingFetched)
            inPhase += seconds;
        if (ending.IsUnderWay || inPhase <= LongestPhases.GetValueOrDefault(watchedPhase, float.PositiveInfinity))
            return;
        TimedOut = watchedPhase;
        Engine.isReplayOn = false;
        ball.resetBallToWait();
    }

    /// <summary>A catch or broken stumps are celebrated for a while before the umpire is asked.</summary>
    public void SettleDismissal(float seconds)
    {
        blowledOutTimer += seconds;
        ball.ballRigidBody.Velocity *= 0.95f;
        if (blowledOutTimer <= DismissalShownFor || doonceresetballtowait)
            return;
        (doonceresetballtowait, blowledOutTimer, ball._fieldingOn) = (true, 0, false);
        if (Engine.isReplayOn)
        {
            ball.EndWithReplay();
            return;
        }
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        if (Engine.isNoBall)
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL;
        else if (!Engine.freeHitOn)
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_OUT;
    }

    public void EndDeadBall(float seconds)
    {
        if (ball._fieldingOn || !Engine.isDeadBall || ball.IsIn(CEI_GAMESTATE.UMPIRE_STATE))
            return;
        deadFor += seconds;
        if (deadFor <= DeadBallShownFor)
            return;
        deadFor = 0;
        ball.CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_DEAD_BALL);
    }
}
