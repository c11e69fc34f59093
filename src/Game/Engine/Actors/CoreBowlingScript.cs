using System.Numerics;
using Framework.Animation;
using Game.App.Developer;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>Plays the bowler: his mark, his run-up and the moment in which the ball leaves his hand.</summary>
public sealed class CoreBowlingScript : Component
{
    private const float ReleaseHeight = 2.5f;
    private const float ReleaseZ = 12.4f;

    /// <summary>The figure still moves on in this tick, and the tick that is nearest to the release counts.</summary>
    private const float TicksAhead = 1.5f;

    /// <summary>Seconds beyond his run-up's own after which the ball goes, whatever his figure does.</summary>
    private const float Grace = 1;

    private const string OnHisToes = "spinner_waits";
    private const float GetsOnHisToesIn = 0.5f;

    /// <summary>What he makes of a ball; it is over when the next one comes.</summary>
    private static readonly string[] Reactions = ["regrettrigger", "celebration_bowling", "BowlingLeave"];

    public SceneObject? bowlerObj;
    public string currBallType = "";

    /// <summary>The ball has left the hand in this delivery; the ball itself acts on it.</summary>
    public bool throwActionStatus;

    /// <summary>Where the ball is let go, by the bowler's action and side.</summary>
    public Vector3 handPos = new(1, ReleaseHeight, ReleaseZ);

    private RunUp runUp = RunUp.Of(default, isRoundTheWicket: false);
    private bool isRunningIn;
    private long setOffIn;
    private float progressBefore;
    private double letsGoBy;

    /// <summary>How much of his run-up he has behind him, from 0 to 1 as he lets go.</summary>
    public float RunUpDone => Figure is { } figure && figure.IsIn(runUp.Clip)
        ? Math.Clamp((figure.NormalizedTime - runUp.Start) / (runUp.Release - runUp.Start), 0, 1)
        : 0;

    public float SecondsToRelease => (float)Math.Max(0, letsGoBy - Grace - Clocks.Match.Now);

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private Animator? Figure => bowlerObj?.GetComponent<Animator>();

    public SceneObject? GetBowlerObj() => bowlerObj;

    /// <param name="id">His place among the fielding side's figures.</param>
    public void SetBowler(int id)
    {
        CalmDown();
        bowlerObj = Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(id);
        Figure?.Play("bowlerIdle");
    }

    /// <summary>The run-up begins.</summary>
    public void triggerStartBowling()
    {
        GameDebugLog.Log("play bowling anim", GameDebugLog.CORE_ENGINE);
        throwActionStatus = false;
        CalmDown();
        setBowlingSideInTrigger();
        isRunningIn = true;
        setOffIn = World.Current.TickCount;
        progressBefore = 1;
        if (Figure is not { } figure)
            return;
        figure.HasRootMotion = true;
        figure.Play(runUp.Clip, runUp.Start);
        figure.Stride = RunUp.StrideOf(Engine.bowlerIdType, runUp);
        letsGoBy = Clocks.Match.Now + ((runUp.Release - runUp.Start) * figure.Seconds) + Grace;
    }

    /// <summary>Puts the bowler on his mark.</summary>
    public void setBowlingSideInTrigger()
    {
        var isRound = Engine.bowlerSideChange;
        runUp = RunUp.Of(Engine.bowlerIdType, isRound);
        handPos = runUp.Hand ?? new Vector3(isRound ? -1 : 1, ReleaseHeight, ReleaseZ);
        if (bowlerObj == null)
            return;
        var overstep = Engine.isReplayOn && Engine.isNoBall ? runUp.Overstep : 0;
        bowlerObj.Transform.Place(new Vector3(runUp.X, Engine.fielderY, runUp.Z - overstep), Transform.Turn(0, 180, 0));
        Figure!.Speed = 1;
        var (speed, distance) = Engine.bowlerIdType.Pace() == BowlerPace.Spin ? (3.5f, 49) : (3, 55);
        Engine.coreCameraScriptRef.setCamVals(speed, 0, 0, distance, holdCamVal: 1);
    }

    /// <summary>The bowling hand, which carries the ball until it is let go.</summary>
    public Transform? BowlingHand => Figure?.Marker(Engine.bowlerLefty ? "LHand_J" : "RHand_J");

    public Vector3 getHandPos() => BowlingHand?.Position ?? handPos;

    /// <summary>He is sorry that the ball got past the bat and nothing came of it.</summary>
    public void setRegretBool()
    {
        GameDebugLog.Log("Set regret", GameDebugLog.CORE_ENGINE);
        Figure?.SetBool("regrettrigger", true);
    }

    /// <summary>He breaks off.</summary>
    public void setLeaveBowlingBool() => Figure?.SetBool("BowlingLeave", true);

    protected override void Tick()
    {
        if (Engine.initialWait || Engine.isPaused)
            return;
        if (Engine.currGameState != CEI_GAMESTATE.BOWLERRUN)
            FollowThrough();
        else if (isRunningIn && !Engine.isDeadBall && World.Current.TickCount > setOffIn + 1)
            RunIn();
    }

    /// <summary>A spinner's action is over while his ball is still in the air, and he stays ready for it to come back.</summary>
    private void FollowThrough()
    {
        isRunningIn = false;
        // His reactions wait for the end of whatever he plays, so he enters the loop with one round behind him.
        if (Engine.bowlerIdType.Pace() == BowlerPace.Spin && Figure is { NormalizedTime: >= 1 } figure && figure.IsIn(runUp.Clip))
            figure.CrossFade(OnHisToes, GetsOnHisToesIn, startTime: 1);
    }

    private void CalmDown()
    {
        foreach (var reaction in Reactions)
            Figure?.SetBool(reaction, false);
    }

    private void RunIn()
    {
        // A figure that does something else by now, or is stuck, has bowled or never will: the ball must go.
        var progress = Figure is { } figure && figure.IsIn(runUp.Clip) && Clocks.Match.Now < letsGoBy ? figure.NormalizedTime : 1;
        var step = progress - progressBefore;
        progressBefore = progress;
        if (progress + TicksAhead * step >= runUp.Release)
        {
            isRunningIn = false;
            throwActionStatus = true;
            GameDebugLog.Log("Core Bowling throwActionStatus", GameDebugLog.CORE_ENGINE);
            Engine.setCEIGameState(CEI_GAMESTATE.BALLRELEASE);
        }
        else if (progress >= runUp.BackUp)
        {
            Engine.mRunScript.anticipateRunAnim();
        }
    }
}
