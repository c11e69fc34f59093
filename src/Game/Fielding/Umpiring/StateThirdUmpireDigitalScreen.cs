/*
 * Holds the match while the big screen plays out a referred run-out. Entry readies the display and
 * camera and listens to the display's two signals; Update then waits for mInitThirdUmpire, which
 * RunOutReplay.Begin sets, and starts the screen once. From there the display sets the pace: its
 * first signal brings the commentary, its second gives the umpire's decision and changes the
 * state. Exit takes the listeners off again and ends the replay view.
 */
using System.Numerics;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>A close run-out goes to the third umpire. The big screen is his signal: when it has shown the verdict, the ball is over.</summary>
public sealed class StateThirdUmpireDigitalScreen(int aStateId, GamePlayBase aGamePlay) : StateEmpty(aStateId)
{
    // The screen is seen against the stands.
    private const float FieldOfView = 24;
    private static readonly Vector3 SeenFrom = new(0, 2, 30);
    private static readonly Quaternion LooksUp = Transform.Turn(-9, 25, 0);

    private ThirdUmpireDisplay? mDisplay;
    private bool mRunOut;
    private bool mDone;

    private CoreEngineInterfaceScript Engine => aGamePlay.pGameManagerRef.mCoreEngineRef;

    public override void Entry()
    {
        // The display is kept from one referral to the next; the pattern fails for null as well as
        // for one that has been destroyed.
        if (mDisplay is not { IsAlive: true })
            mDisplay = World.Current.Ui.Templates.Get("InGameUI/ThirdUmpireDisplay").Create<ThirdUmpireDisplay>();
        mDisplay.Object.IsActive = true;
        if (Engine.coreCameraScriptRef.userControlCamera is { } camera)
        {
            camera.Object.IsActive = true;
            camera.Transform.Place(SeenFrom, LooksUp);
            camera.FieldOfView = FieldOfView;
        }
        // These signals are static and outlive the state, so each Add needs its Remove in Exit, or
        // a later referral would call the handlers twice.
        ThirdUmpireDisplay.OnDecisionDone.Add(TellVerdict);
        ThirdUmpireDisplay.OnDone.Add(GiveVerdict);
        mDone = false;
    }

    public override void Update()
    {
        if (mDone || !Engine.mInitThirdUmpire)
            return;
        // Set as the screen starts, not as it ends: it keeps later updates from starting the
        // animation again.
        mDone = true;
        // Copied once, so that the panel, the commentary and the umpire's call all tell the same
        // verdict.
        mRunOut = Engine.mThirdUmpireDecisionOut;
        aGamePlay.pGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(GamePlayEventBroadcasting.Event.THIRD_UMPIRE_STATE);
        mDisplay!.PlayAnim(mRunOut, Engine.coreCameraScriptRef.pReplayTexture);
    }

    public override void Exit()
    {
        ThirdUmpireDisplay.OnDecisionDone.Remove(TellVerdict);
        ThirdUmpireDisplay.OnDone.Remove(GiveVerdict);
        mDisplay!.Object.IsActive = Engine.mInitThirdUmpire = false;
        Engine.coreCameraScriptRef.resetThirdUmpireReplay();
        Engine.CEI_handleReplaySkip();
    }

    private void TellVerdict()
    {
        Engine.AskForCommentary(mRunOut ? TriggerCommentaryType.THIRD_UMPIRE_OUT : TriggerCommentaryType.THIRD_UMPIRE_NOT_OUT);
        Engine.mInitThirdUmpire = false;
    }

    private void GiveVerdict()
    {
        Engine.ballPhysicsScriptRef.CallUmpire(mRunOut ? CEI_UMPIRE_GAMESTATES.UMPIRE_OUT : CEI_UMPIRE_GAMESTATES.UMPIRE_NOT_OUT);
        if (mRunOut)
        {
            Engine.coreFieldingScriptRef.PlayCelebrateAnimAllFielders(Engine.bowlerId);
            Engine.currOutState = CEI_OUTSTATE.OUTRUNOUT;
        }
        aGamePlay.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
    }
}
