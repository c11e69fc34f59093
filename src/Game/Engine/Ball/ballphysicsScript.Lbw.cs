using Framework.Animation;
using Game.Presentation.Sound;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// A ball on the pad: the appeal, and two seconds later what the umpire makes of it.
public sealed partial class ballphysicsScript
{
    private const float UmpireThinksFor = 2;

    /// <summary>The ball is at the pad and would have hit the stumps.</summary>
    public bool mIsLbwOutForAI;

    /// <summary>The ball is at the batsman's body and would have missed them.</summary>
    public bool mIsLbwNotOutForAI;

    /// <summary>The ball hit the pad in this delivery: its verdict may be reviewed.</summary>
    public bool padCollided;
    public bool ballHitBatBeforeLBW;

    /// <summary>The keeper has withdrawn the appeal.</summary>
    public bool noLbwAppeal;
    public bool lbwTest;

    /// <summary>The umpire's call before any review.</summary>
    public eUmpireDecisionBeforeReview umpireDecionFirst;

    private bool lbwTriggered;
    private float umpireLbwTimer;

    public enum eUmpireDecisionBeforeReview
    {
        None,
        Out,
        NotOut,
    }

    private void TakePadHit()
    {
        if (!(mIsLbwOutForAI || mIsLbwNotOutForAI) || Engine.freeHitOn || ballHitBatBeforeLBW)
            return;
        SoundOf(mIsLbwOutForAI ? SoundManager.SFX.BAT_HIT_PAD : SoundManager.SFX.BODY_HIT);
        if (mIsLbwOutForAI)
            Appeal();
        mIsLbwOutForAI = mIsLbwNotOutForAI = false;
    }

    private void Appeal()
    {
        if (Engine.mCoreBowlingScript.bowlerObj is { } bowler)
        {
            bowler.Transform.Rotation = Framework.Transform.Turn(0, 180, 0);
            bowler.GetComponent<Animator>()?.Play("bowlerAppeal");
        }
        Engine.coreFieldingScriptRef.PlayLBWAppealAnim();
        if (Engine.isReplayOn)
            return;
        padCollided = lbwTriggered = true;
        Engine.AskForCommentary(TriggerCommentaryType.APPEAL_LBW_OUT);
        Engine.setCEIGameState(CEI_GAMESTATE.LBWSTATE);
    }

    private void DecideLbw(float seconds)
    {
        if (!lbwTriggered)
            return;
        umpireLbwTimer += seconds;
        if (umpireLbwTimer <= UmpireThinksFor)
            return;
        lbwTriggered = false;
        umpireLbwTimer = 0;
        if (noLbwAppeal || Engine.isReplayOn)
        {
            resetBallToWait();
            Engine.isReplayOn = false;
            return;
        }
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        CallLbw();
    }

    private void CallLbw()
    {
        Engine.currOutState = CEI_OUTSTATE.NOTOUT;
        if (Engine.isNoBall)
        {
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL;
        }
        else if (Engine.freeHitOn)
        {
            return;
        }
        else if (willhitStumps)
        {
            Engine.currOutState = CEI_OUTSTATE.LBWOUT;
            Engine.lbwOut = true;
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_OUT;
            umpireDecionFirst = eUmpireDecisionBeforeReview.Out;
            Engine.AskForCommentary(TriggerCommentaryType.UMPIRE_LBW_OUT);
        }
        else
        {
            lbwTest = true;
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_NOT_OUT;
            umpireDecionFirst = eUmpireDecisionBeforeReview.NotOut;
            Engine.AskForCommentary(TriggerCommentaryType.UMPIRE_LBW_NOTOUT);
        }
    }
}
