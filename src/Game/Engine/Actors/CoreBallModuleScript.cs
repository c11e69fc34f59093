using Framework;
using Framework.Animation;
using Framework.Tasks;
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
    private const float StumpingAppeal = 0.7f;
    private const float RunOutAppeal = 1;

    /// <summary>A batsman who is home by less than this is still appealed against.</summary>
    private const float NearlyOut = 1.5f;

    public bool outStatus;

    /// <summary>The current delivery may still be given out here.</summary>
    public bool checkForOutOnce = true;

    /// <summary>Counted up when a ball ends, so that a late verdict doesn't hit the next one.</summary>
    private int ballNumber;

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
        outStatus = false;
        ballNumber++;
    }

    /// <summary>Somebody saw a batsman out, perhaps.</summary>
    public void setOutStatus(bool status, CEI_OUTSTATE outType)
    {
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
        if (checkForOutOnce && Engine.currGameState != CEI_GAMESTATE.BOWLERRUN && Engine.mRunScript.runStarted)
            JudgeRunOut();
    }

    private void GiveBowled()
    {
        if (!checkForOutOnce)
            return;
        checkForOutOnce = false;
        Engine.mCoreBowlingScript.GetBowlerObj()?.GetComponent<Animator>()?.SetBool("celebration_bowling", true);
        Engine.coreFieldingScriptRef.PlayCelebrateAnimAllFielders(Engine.bowlerId);
        Engine.mRunScript.doOnceCheckBowled = false;
        Engine.setCEIGameState(CEI_GAMESTATE.BOWLEDOUT);
        Engine.bowled = true;
        Engine.currOutState = CEI_OUTSTATE.OUTBOWLED;
        Comment(TriggerCommentaryType.OUT_BOWLED);
    }

    private void JudgeStumping()
    {
        var isOut = Engine.mWicketKeeperScript.makeBatsmanOut;
        if (isOut)
            Engine.AskForCommentary(TriggerCommentaryType.OUT_STUMPING);
        After(StumpingAppeal, () =>
        {
            Engine.coreFieldingScriptRef.PlayRunOutAppealAnim();
            if (isOut)
                Engine.currOutState = CEI_OUTSTATE.STUMPINGOUT;
            if (!Engine.isReplayOn)
                AskUmpire(isOut ? UMPIRE_OUT : UMPIRE_NOT_OUT);
        });
    }

    /// <summary>The wicket is down while the batsmen run: was the striker home?</summary>
    private void JudgeRunOut()
    {
        var place = Engine.mRunScript.strikerRootBone?.Transform.Position.Z ?? 0;
        var ground = GamePlayData.Instance._GamePlayParams;
        var isHome = place < ground._WicketKeeperEndSafeZ || place > ground._NonStrikerEndSafeZ;
        if (Ball.directHitWicket)
        {
            Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.coreFieldingScriptRef.fielderId)?.GetComponent<Animator>()?.SetBool("directhitappeal", true);
            if (isHome)
                (Ball.notOut, Ball.runOut) = (true, false);
            else
                GiveRunOut();
        }
        else if (Ball.attachedToWKHand && IsClose(place, ground))
        {
            Refer(isHome);
        }
        else if (!isHome)
        {
            GiveRunOut();
        }
        else
        {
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
        AppealForRunOut();
        Comment(TriggerCommentaryType.OUT_RUNOUT);
        After(RunOutAppeal, () =>
        {
            Ball.runOut = true;
            Ball.attachedToWKHand = false;
            Decide(isOut: true);
        });
    }

    /// <summary>Too close to see with the bare eye. Against another player the decision stands at once.</summary>
    private void Refer(bool isHome)
    {
        AppealForRunOut();
        (Ball.runOut, Ball.notOut) = (!isHome, isHome);
        if (Ball.mBallPathController.mGameMode is GameMode.PVP or GameMode.LOBBY or GameMode.PVP_ESPORTS)
        {
            After(RunOutAppeal, () =>
            {
                Decide(isOut: !isHome);
                if (!isHome)
                    Comment(TriggerCommentaryType.OUT_RUNOUT);
            });
            return;
        }
        After(RunOutAppeal, () =>
        {
            Engine.mCoreBattingScript.SetMirror(assignDefaultPosToBatsman: true);
            Engine.thirdUmpireOn = true;
            AskUmpire(UMPIRE_THIRD_UMPIRE);
        });
    }

    private void AppealForRunOut()
    {
        checkForOutOnce = false;
        Engine.playerOutBowlerEnd = Engine.mWicketKeeperScript.atBowlerEnd;
        Engine.coreFieldingScriptRef.PlayRunOutAppealAnim();
        Engine.mRunScript.setOutPlayerID();
        Ball.oneSecDelayOn = true;
    }

    private void Decide(bool isOut)
    {
        Engine.currOutState = isOut ? CEI_OUTSTATE.OUTRUNOUT : CEI_OUTSTATE.NOTOUT;
        Engine.mWicketKeeperScript.dontShowReplay = true;
        AskUmpire(isOut ? UMPIRE_OUT : UMPIRE_NOT_OUT);
    }

    private void AskUmpire(CEI_UMPIRE_GAMESTATES verdict)
    {
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        Engine.umpireInternalState = verdict;
    }

    private void Comment(TriggerCommentaryType what)
    {
        if (!Engine.isReplayOn)
            Engine.AskForCommentary(what);
    }

    private void After(float seconds, Action verdict)
    {
        StartTask(Wait());

        IEnumerator<Wait> Wait()
        {
            var ball = ballNumber;
            yield return Framework.Tasks.Wait.Seconds(seconds, Clocks.Match);
            if (ball == ballNumber)
                verdict();
        }
    }
}
