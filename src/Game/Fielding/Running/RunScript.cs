using Framework.Animation;
using Framework.Tweens;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>The running between the wickets: takes the calls, offers the buttons and counts what was run.</summary>
public sealed class RunScript : Component
{
    /// <summary>However early the call, the striker finishes his swing. Seconds.</summary>
    private const float SwingEnds = 0.2f;
    private const float PartnerLooksUp = 0.7f;

    // Seconds until the commentator speaks of it.
    private const float RunIsTold = 1.5f;
    private const float DiveIsTold = 1.5f;

    private static readonly CEI_RUNSTATE[] RunStates =
        [CEI_RUNSTATE.NORUN, CEI_RUNSTATE.ONERUN, CEI_RUNSTATE.TWORUNS, CEI_RUNSTATE.THREERUNS, CEI_RUNSTATE.FOURRUNSRUNNING, CEI_RUNSTATE.FIVERUNS];

    /// <summary>A run, cancel or dive button is offered or withdrawn.</summary>
    public static readonly Signal<RunButtonType, bool> OnRunButtonEvent = new();

    /// <summary>True when the batsmen dive, false when that is forgotten for the next ball.</summary>
    public static readonly Signal<bool> OnDiveButtonEvent = new();

    /// <summary>Runs of the current ball.</summary>
    public int totalRuns;
    public bool runStarted;

    /// <summary>The figure of the batsman who is run out; -1 while nobody is.</summary>
    public int runOutPlayerId = -1;

    private readonly RunningPair pair = new();
    private readonly RunButtons buttons = new();

    /// <summary>The calls of the last live ball, for its replay.</summary>
    private readonly List<(float Seconds, RunButtonType Button)> calls = new(16);
    private int callsReplayed;
    private CEI_GAMESTATE currentGameState = CEI_GAMESTATE.USER_CONTROL_ON;
    private bool isBallInField;
    private bool isCountClosed;
    private bool hasBackedUp;
    private bool hasMadeRoom;
    private float sinceHit;

    public enum RunButtonType
    {
        RUN_BUTTON,
        CANCEL_RUN_BUTTON,
        DIVE_BUTTON,
    }

    /// <summary>How far along the pitch the batsman has come whose wicket the throw goes to: his body, or his bat on the ground.</summary>
    public float GroundMadeAtThrowEnd => RunnerAtThrowEnd.ReachTowards(ThrowEnd) * ThrowEnd;

    /// <summary>Breaking the wicket at the throw's end might get somebody out.</summary>
    public bool IsRunOutOn => runStarted && !RunnerAtThrowEnd.IsHome;

    /// <summary>How far from the middle of the pitch the batsman had come when his wicket was broken.</summary>
    public float AppealedAgainst { get; private set; }

    /// <summary>He had dived by then.</summary>
    public bool diveActive { get; private set; }

    /// <summary>They never set off, or both are home and the throw is in the gloves with the wicket standing.</summary>
    public bool IsOver => !runStarted || (Engine.ballPhysicsScriptRef.attachedToWKHand && pair.AreHome && !Engine.stumpsDisplacement);

    private Runner RunnerAtThrowEnd => pair.NearestTo(ThrowEnd);

    private int ThrowEnd => Engine.mWicketKeeperScript.atBowlerEnd ? 1 : -1;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private CoreBattingScript Batting => Engine.mCoreBattingScript;

    private CoreFieldingScript Fielding => Engine.coreFieldingScriptRef;

    /// <summary>Once they are run the match is over, and no further run counts.</summary>
    private int RunsToWin => Engine.CEI_GetGamePlayBase() is { pCurrMatchData: { HasTarget: true } match, mScoreCard.mScore: var score } && match.WinningTotal > score.mRun
        ? match.WinningTotal - score.mRun - (Engine.isNoBall ? 1 : 0)
        : int.MaxValue;

    private bool TakesCalls => isBallInField && !Engine.isReplayOn && !Engine.isPaused;

    /// <summary>A call that was on its way when the fielder gathered the ball still counts: that is how batsmen are run out.</summary>
    public void RunBtnCallBack()
    {
        if (TakesCalls && pair.MayRun)
            Call(RunButtonType.RUN_BUTTON);
    }

    public void CancelRunCallBack()
    {
        if (TakesCalls && pair.MayCancel && buttons.Offers(RunButtonType.CANCEL_RUN_BUTTON))
            Call(RunButtonType.CANCEL_RUN_BUTTON);
    }

    public void diveButtonCallBack()
    {
        if (TakesCalls && runStarted && !pair.HasCalledDive && !pair.Striker.IsHome)
            Call(RunButtonType.DIVE_BUTTON);
    }

    /// <summary>The throw is about to be taken: whoever is in his ground stays there.</summary>
    public void StopNextRun()
    {
        if (isBallInField)
            pair.Stop();
        Engine.coreCameraScriptRef.HideRunningCam();
    }

    /// <summary>The throw goes to the end that the striker runs to.</summary>
    public void CheckAndSetThrowEnd()
    {
        var keeper = Engine.mWicketKeeperScript;
        keeper.atBowlerEnd = runStarted && pair.Striker.End > 0;
        keeper.atKeepersEnd = !keeper.atBowlerEnd;
    }

    /// <summary>The wicket is down at the throw's end. If he is short of his ground, the run that they are on doesn't count.</summary>
    public void setOutPlayerID(bool isOut)
    {
        runOutPlayerId = RunnerAtThrowEnd == pair.Striker ? Batting.strikerId : Batting.nonStrikerId;
        (isCountClosed, AppealedAgainst, diveActive) = (isOut, MathF.Abs(GroundMadeAtThrowEnd), RunnerAtThrowEnd.HasDived);
    }

    /// <summary>The non-striker backs up while the bowler runs in.</summary>
    public void anticipateRunAnim()
    {
        if (!hasBackedUp)
            BackUp(true);
    }

    /// <summary>Nobody has run yet on the next ball.</summary>
    public void ResetWaitForStartBowling()
    {
        isBallInField = isCountClosed = runStarted = hasMadeRoom = false;
        Tween.Stop(Object);
        buttons.WithdrawAll();
        OnDiveButtonEvent.Raise(false);
        if (Batting.battingTeam.Count == 0)
            return;
        pair.TakeGuard(Batting.GetStrikerBatsman(), Batting.GetNonStrikerBatsman());
        BackUp(false);
    }

    protected override void Tick()
    {
        if (Engine.initialWait || Engine.isPaused || Batting.battingTeam.Count == 0)
            return;
        if (currentGameState != Engine.currGameState)
            Enter(currentGameState = Engine.currGameState);
        if (!isBallInField || Clocks.Match.Delta <= 0)
            return;
        sinceHit += Clocks.Match.Delta;
        if (Engine.isReplayOn)
            ReplayCalls();
        Move();
        if (Engine.isReplayOn)
            return;
        Count();
        OfferButtons();
    }

    private void Enter(CEI_GAMESTATE phase)
    {
        switch (phase)
        {
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                ResetWaitForStartBowling();
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                ResetWaitForStartBowling();
                if (!Engine.isReplayOn)
                    ForgetLastBall();
                break;
            case CEI_GAMESTATE.BALLRELEASE:
                BackUp(false);
                break;
            case CEI_GAMESTATE.INFIELDING when !isBallInField:
                pair.TakeGuard(Batting.GetStrikerBatsman(), Batting.GetNonStrikerBatsman());
                pair.ChooseLanes(Fielding.ballEndPos, Engine.bowlerSideChange ? -1 : 1);
                (isBallInField, sinceHit, callsReplayed) = (true, 0, 0);
                break;
            case CEI_GAMESTATE.BALLCATCHOUT when isBallInField:
                pair.PullUp();
                Engine.coreCameraScriptRef.HideRunningCam();
                buttons.WithdrawAll();
                break;
            case CEI_GAMESTATE.UMPIRE_STATE or CEI_GAMESTATE.USER_CONTROL_ON when isBallInField:
                isBallInField = false;
                buttons.WithdrawAll();
                break;
        }
    }

    private void ForgetLastBall()
    {
        (totalRuns, Engine.currRunState, Engine.currOutState) = (0, CEI_RUNSTATE.NORUN, CEI_OUTSTATE.NOTOUT);
        calls.Clear();
    }

    private void BackUp(bool does)
    {
        hasBackedUp = does;
        var figure = Batting.GetNonStrikerBatsman().GetComponent<Animator>();
        figure?.SetBool("triggeranticipate", does && !Engine.bowlerSideChange);
        figure?.SetBool("triggeranticipateleft", does && Engine.bowlerSideChange);
    }

    private void Call(RunButtonType button)
    {
        calls.Add((sinceHit, button));
        Obey(button);
        OfferButtons();
        if (button == RunButtonType.RUN_BUTTON)
            Engine.coreCameraScriptRef.runningCam();
        if (button == RunButtonType.DIVE_BUTTON)
            Tween.Call(Object, DiveIsTold, Engine, static engine => engine.AskForCommentary(TriggerCommentaryType.RUN_OUT_CHANCE), Clocks.Match);
    }

    private void ReplayCalls()
    {
        while (callsReplayed < calls.Count && calls[callsReplayed].Seconds < sinceHit)
            Obey(calls[callsReplayed++].Button);
    }

    private void Obey(RunButtonType button)
    {
        switch (button)
        {
            case RunButtonType.RUN_BUTTON:
                runStarted = true;
                pair.Run();
                break;
            case RunButtonType.CANCEL_RUN_BUTTON:
                pair.Cancel();
                break;
            case RunButtonType.DIVE_BUTTON:
                pair.Dive(both: !Engine.legendaryMode);
                OnDiveButtonEvent.Raise(true);
                break;
        }
    }

    private void Move()
    {
        var ball = Engine.ballPhysicsScriptRef;
        if (ball.attachedToWKHand || ball.directHitWicket || ball.ballDistFromOrigin > Pitch.Rope)
            pair.Stop();
        if (sinceHit < SwingEnds)
            return;
        if (sinceHit > PartnerLooksUp && !hasMadeRoom && !runStarted && !Batting._IsPractice)
        {
            hasMadeRoom = true;
            pair.NonStriker.MakeRoom();
        }
        if (runStarted && Fielding.fielderId >= 0)
            pair.GoRound(Fielding.fielders[Fielding.fielderId].Transform.Position);
        pair.Tick(Clocks.Match.Delta);
    }

    private void Count()
    {
        if (Engine.currRunState is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS)
        {
            totalRuns = Engine.currRunState == CEI_RUNSTATE.FOURRUNS ? 4 : 6;
        }
        else if (Engine.catchOut)
        {
            (totalRuns, Engine.currRunState, Engine.currOutState) = (0, CEI_RUNSTATE.NORUN, CEI_OUTSTATE.OUTCATCH);
        }
        else if (!isCountClosed && Math.Min(pair.Completed, RunsToWin) is var runs && totalRuns < runs)
        {
            totalRuns = runs;
            if (runs == RunsToWin)
                pair.Stop();
            Engine.currRunState = RunStates[Math.Min(totalRuns, RunStates.Length - 1)];
            Tween.Call(Object, RunIsTold, this, static running => running.TellOfRuns(), Clocks.Match).Replacing("told");
        }
    }

    private void TellOfRuns()
    {
        var isThrownIn = Engine.currGameState is CEI_GAMESTATE.FIELDERTHROWBALL or CEI_GAMESTATE.BALLWITHWK;
        if (isThrownIn && pair.AreHome && !Engine.isNoBall && totalRuns is 1 or 2)
            Engine.AskForCommentary(totalRuns == 1 ? TriggerCommentaryType.RUN_SINGLE_TRIGGERED : TriggerCommentaryType.RUN_TWO_TRIGGERED);
    }

    private void OfferButtons()
    {
        var isGathered = Fielding.disappearRunCancelButton;
        if (Engine.catchOut || isCountClosed || (isGathered && pair.AreHome) || Engine.currRunState is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS)
        {
            buttons.WithdrawOnce();
            return;
        }
        var isBoundary = runStarted && (Fielding.isFourOn || Fielding.isSixOn);
        buttons.Offer(RunButtonType.RUN_BUTTON, pair.MayRun && !isGathered && !isBoundary);
        buttons.Offer(RunButtonType.CANCEL_RUN_BUTTON, pair.MayCancel && !isGathered);
        buttons.Offer(RunButtonType.DIVE_BUTTON, pair.MayDive);
    }
}
