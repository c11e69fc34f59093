using Game.Engine;
using Game.Match;
using Game.Presentation.Characters;
using static Game.Data.Cricketer.BOWLING_TYPE;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Hud;

/// <summary>Readies the field for a ball that is due, once for each ball, and knows how far that ball has got.</summary>
internal sealed class NextBall(MatchHud hud)
{
    private readonly NoBallWatch noBalls = new(hud);

    private enum Stage
    {
        NotOffered,
        Offered,
        Called,
    }

    private Stage stage;

    /// <summary>The match waits for a ball.</summary>
    public bool IsAwaited => hud.GamePlay.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT;

    /// <summary>Everybody is in place and the player hasn't been asked yet: the HUD was away when that was told.</summary>
    public bool IsOverdue => stage == Stage.NotOffered && IsAwaited && Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING;

    /// <summary>The player has been asked, and has neither called for the ball nor picked a delivery.</summary>
    public bool IsOffered => stage == Stage.Offered;

    /// <summary>A ball is being set up or played.</summary>
    public bool IsUnderWay => (stage == Stage.Called && IsAwaited) || hud.GamePlay.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP;

    private CoreEngineInterfaceScript Engine => hud.Engine;

    public static bool Spins(Cricketer bowler) => bowler._BowlingType is LEG_SPIN or OFF_SPIN or LEG_SPIN_WENDROW or OFF_SPIN_SCARPO;

    public void Offer()
    {
        stage = Stage.Offered;
        Engine.mCoreBowlingScript.setBowlingSideInTrigger();
        Engine.coreCameraScriptRef.SetCamCounter();
        Engine.CEI_setNoBallStatus(false);
        hud.Path.OnHandleNoBallControlStateChange(StateForNoBallControl.eNone);
        if (hud.Mode.Has(HudFeatures.BowlersFigures))
            DressKeeper();
        if (hud.Path.Rules.GivesFreeHits)
            noBalls.CheckFreeHitStatus();
        if (hud.Mode.Has(HudFeatures.CountsNoBalls) && !hud.UserBats)
            noBalls.CheckForNoBallPopUp();
    }

    public void Call() => stage = Stage.Called;

    public void Release() => noBalls.BallIsReleased();

    /// <summary>The match has moved on: whatever ball comes has to be offered anew.</summary>
    public void Forget() => stage = Stage.NotOffered;

    /// <summary>He stands up to the stumps for a spinner, and wears a helmet there.</summary>
    private void DressKeeper()
    {
        var spins = Spins(hud.GamePlay.mBowlingLineup.GetAssignedCricketerForCurrBowler());
        hud.GamePlay.mCharacterLoader?.mList_FielderGO[Engine.wicketKeeperId].GetComponent<CricketCharacter>()?.EnableProps(isCap: !spins, isHelmet: spins);
    }
}
