/*
 * Turns reports of a broken wicket into a decision on a batsman. Reports enter through
 * setOutStatus: bowled takes effect at once, while stumpings and run outs start an appeal and call
 * the umpire, or a third umpire, after a delay. The verdict meanwhile rests in shared fields of
 * the ball, the wicketkeeper and the engine. setStartBowlingStatus must run for each delivery,
 * since it reopens checkForOutOnce, which bowled and run-out decisions close.
 */
using Framework.Animation;
using Framework.Tweens;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;

namespace Game.Engine;

/// <summary>
/// Judges what is reported while the ball is live: bowled, stumped, run out. One delivery yields one verdict, and
/// the umpire gives it after the players have appealed.
/// </summary>
public sealed class CoreBallModuleScript : Component
{
    /// <summary>
    /// Seconds on the match clock between the appeal and the umpire's call.
    /// </summary>
    private const float StumpingAppeal = 0.7f;
    private const float RunOutAppeal = 1;

    /// <summary>A batsman who is home by less than this is still appealed against.</summary>
    private const float NearlyOut = 1.5f;

    public bool outStatus;

    /// <summary>The current delivery may still be given out here.</summary>
    public bool checkForOutOnce = true;

    /// <summary>
    /// Looked up on first use and then kept: first on this object, then in the scenes, inactive
    /// objects included.
    /// </summary>
    private CoreEngineInterfaceScript Engine => field ??= GetComponent<CoreEngineInterfaceScript>()
        ?? World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true)!;

    private ballphysicsScript Ball => Engine.ballPhysicsScriptRef;

    public void setStartBowlingStatus(bool status)
    {
        checkForOutOnce = true;
        Ball.setStartBowlingStatus(status);
    }

    public void setBallThrowType(string ballType) => Ball.setBallThrowType(ballType);

    /// <summary>The ball is over: verdicts that are still to come fall away.</summary>
    public void resetOutStatus()
    {
        // Stops the delayed calls that After has tied to this object. It doesn't reopen
        // checkForOutOnce; that waits for setStartBowlingStatus.
        outStatus = false;
        Tween.Stop(Object);
    }

    /// <summary>Somebody saw a batsman out, perhaps.</summary>
    public void setOutStatus(bool status, CEI_OUTSTATE outType)
    {
        // Only stored here: the judging below goes by outType and the game state, not by status.
        outStatus = status;
        if (Engine.currGameState == CEI_GAMESTATE.BALLRELEASE)
        {
            if (outType == CEI_OUTSTATE.OUTBOWLED)
            {
                GiveBowled();
                return;
            }
            if (outType == CEI_OUTSTATE.STUMPINGOUT)
                JudgeStumping();
        }
        // The outType isn't asked here, so a report of another kind can also lead to a run out
        // once the batsmen have set off.
        if (checkForOutOnce && !Engine.isReplayOn && Engine.currGameState != CEI_GAMESTATE.BOWLERRUN && Engine.mRunScript.runStarted)
            JudgeRunOut();
    }

    private void GiveBowled()
    {
        if (!checkForOutOnce)
            return;
        checkForOutOnce = false;
        Engine.mCoreBowlingScript.GetBowlerObj()?.GetComponent<Animator>()?.SetBool("celebration_bowling", true);
        Engine.coreFieldingScriptRef.PlayCelebrateAnimAllFielders(Engine.bowlerId);
        // CoreBattingScript answers this state with the striker's bowled reaction. No umpire is
        // called on this path.
        Engine.setCEIGameState(CEI_GAMESTATE.BOWLEDOUT);
        Engine.bowled = true;
        Engine.currOutState = CEI_OUTSTATE.OUTBOWLED;
        Comment(TriggerCommentaryType.OUT_BOWLED);
    }

    private void JudgeStumping()
    {
        if (Engine.mWicketKeeperScript.makeBatsmanOut)
            Engine.AskForCommentary(TriggerCommentaryType.OUT_STUMPING);
        Engine.coreFieldingScriptRef.PlayRunOutAppealAnim();
        After(StumpingAppeal, static module => module.GiveStumping());
    }

    private void GiveStumping()
    {
        // Read afresh after the delay, so what the wicketkeeper's flag says now decides. When it
        // is not out, currOutState stays as it was.
        var isOut = Engine.mWicketKeeperScript.makeBatsmanOut;
        if (isOut)
            Engine.currOutState = CEI_OUTSTATE.STUMPINGOUT;
        if (!Engine.isReplayOn)
            Ball.CallUmpire(isOut ? UMPIRE_OUT : UMPIRE_NOT_OUT);
    }

    /// <summary>The wicket is down while the batsmen run: was the one at that end home?</summary>
    private void JudgeRunOut()
    {
        // Home is beyond either safe line, out is between them. With lines at -9 and 9, say, 9.5
        // is home and 8 is out; exactly 9 is out too.
        var place = Engine.mRunScript.GroundMadeAtThrowEnd;
        var ground = GamePlayData.Instance._GamePlayParams;
        var isHome = place < ground._WicketKeeperEndSafeZ || place > ground._NonStrikerEndSafeZ;
        if (Ball.directHitWicket)
        {
            // A direct hit is never referred, however close. If the batsman is home,
            // checkForOutOnce stays open, so a later report in this delivery is judged again.
            Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.coreFieldingScriptRef.fielderId)?.GetComponent<Animator>()?.SetBool("directhitappeal", true);
            if (isHome)
                (Ball.notOut, Ball.runOut) = (true, false);
            else
                GiveRunOut();
        }
        else if (Ball.attachedToWKHand && IsClose(place, ground))
        {
            // Close calls are tested before the plain ones, because the third umpire's ranges may
            // cover places on both sides of a safe line.
            Refer(isHome);
        }
        else if (!isHome)
        {
            GiveRunOut();
        }
        else
        {
            // Clearly home: the delivery is settled without an umpire. The fielders appeal only
            // within NearlyOut of the line: with a line at 9, at 10 but not at 11.
            checkForOutOnce = false;
            if (place > ground._WicketKeeperEndSafeZ - NearlyOut && place < ground._NonStrikerEndSafeZ + NearlyOut)
                Engine.coreFieldingScriptRef.PlayRunOutAppealAnim();
        }
    }

    private static bool IsClose(float place, GamePlayParams ground) =>
        (place > ground._WicketKeeperEndThridUmpireMinZ && place < ground._WicketKeeperEndThridUmpireMaxZ)
        || (place > ground._NonStrikerEndThridUmpireMinZ && place < ground._NonStrikerEndThridUmpireMaxZ);

    private void GiveRunOut()
    {
        // Stores the verdict in Ball.runOut, from which Decide reads it a second later.
        AppealForRunOut(isOut: true);
        Comment(TriggerCommentaryType.OUT_RUNOUT);
        After(RunOutAppeal, static module => module.Decide());
    }

    /// <summary>Too close to see with the bare eye. Against another player the decision stands at once.</summary>
    private void Refer(bool isHome)
    {
        // The provisional verdict is stored either way; commentary waits, as it would give away
        // the decision.
        AppealForRunOut(isOut: !isHome);
        if (!Ball.mBallPathController.Rules.HasThirdUmpire)
            After(RunOutAppeal, static module => module.DecideCloseCall());
        else
            After(RunOutAppeal, static module => module.AskThirdUmpire());
    }

    private void AppealForRunOut(bool isOut)
    {
        // Closed before the delay starts, so further reports during the appeal can't start a
        // second verdict.
        checkForOutOnce = false;
        (Ball.runOut, Ball.notOut, Ball.oneSecDelayOn) = (isOut, !isOut, true);
        Engine.playerOutBowlerEnd = Engine.mWicketKeeperScript.atBowlerEnd;
        Engine.coreFieldingScriptRef.PlayRunOutAppealAnim();
        Engine.mRunScript.setOutPlayerID(isOut);
    }

    private void AskThirdUmpire()
    {
        // Unlike Decide, this leaves currOutState alone, as nothing is decided yet.
        Engine.thirdUmpireOn = true;
        Ball.CallUmpire(UMPIRE_THIRD_UMPIRE);
    }

    private void DecideCloseCall()
    {
        Decide();
        if (Ball.runOut)
            Comment(TriggerCommentaryType.OUT_RUNOUT);
    }

    private void Decide()
    {
        // Set before the umpire is called, so that the outcome is in place when he signals.
        Engine.currOutState = Ball.runOut ? CEI_OUTSTATE.OUTRUNOUT : CEI_OUTSTATE.NOTOUT;
        Engine.mWicketKeeperScript.dontShowReplay = true;
        Ball.CallUmpire(Ball.runOut ? UMPIRE_OUT : UMPIRE_NOT_OUT);
    }

    private void Comment(TriggerCommentaryType what)
    {
        if (!Engine.isReplayOn)
            Engine.AskForCommentary(what);
    }

    /// <summary>
    /// The verdict receives the module as its argument, so static lambdas suffice. Tying the call
    /// to Object lets resetOutStatus cancel it.
    /// </summary>
    private void After(float seconds, Action<CoreBallModuleScript> verdict) => Tween.Call(Object, seconds, this, verdict, Clocks.Match);
}
