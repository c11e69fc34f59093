using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Hud;

/// <summary>One ball of the tutorial. No rules run behind it: it is set up, bowled, held in the air and taken back from here.</summary>
internal sealed class TutorialBall(MatchHud hud, int index)
{
    /// <summary>At a high quality of the picture the ball is held so many seconds earlier.</summary>
    private const float mQualityThrashholdVal = 0.14f;
    private const int HighestPlainQuality = 2;

    /// <summary>Whatever its timing says, it is held before it is this near to the bat.</summary>
    private const float HeldAtLatest = Pitch.StrikerZ + 2;

    /// <summary>Seconds after which a ball that nobody fetches is taken back.</summary>
    private const float LongestBall = 12;

    private readonly FtueParams.Data data = StaticGameData.Instance._FTUEParam._List_FTUE_Delivery[index];

    public FtueParams.ForceShotParam Shot => data._ForceShotParam;

    private CoreEngineInterfaceScript Engine => hud.Engine;

    private float HeldAfter => Shot._Timing - (World.Current.Drawn.Quality > HighestPlainQuality ? mQualityThrashholdVal : 0);

    /// <summary>Has it worked out, and ends when it hangs in the air in front of the batsman.</summary>
    public IEnumerator<Wait> CallAndHold()
    {
        hud._bowlingUIController.SetFtueBallData(index, aIsForcedShot: true);
        hud._bowlingUIController.BowlingTypeLogic();
        yield return Wait.For(() => hud.Path.mIsActualBallStart
            && (hud.Path.mActualBallTravelTime >= HeldAfter || Engine.GetBallPos().Position.Z <= HeldAtLatest));
        Hold(true);
    }

    /// <summary>It is worked out: the bowler runs in.</summary>
    public void Bowl()
    {
        Engine.ResetBatting(assignDefaultPosToBatsman: true);
        Engine.CEI_throwBall(data._BallDeliveryType);
        Engine.CEI_setStartBowlingStatus(true);
    }

    /// <summary>The shot is chosen: the ball flies on.</summary>
    public void LetGo()
    {
        hud.EnableBattingTimingMeter(true);
        hud.Path.ResetTimingMeter();
        Hold(false);
    }

    /// <summary>Ends when the ball is dead.</summary>
    public IEnumerator<Wait> SeeOut()
    {
        var latest = Clocks.Match.Now + LongestBall;
        yield return Wait.For(() => Engine.currGameState is CEI_GAMESTATE.FIELDERPICKUPBALL or CEI_GAMESTATE.UMPIRE_STATE || IsDead(latest));
        hud.EnableBattingTimingMeter(false);
        yield return Wait.For(() => IsDead(latest));
    }

    /// <summary>Gives the bowler the ball, without a replay of the last one, and puts everybody in his place.</summary>
    public IEnumerator<Wait> Ready()
    {
        Engine.ResetGame(aIsReplay: false);
        yield return Wait.For(() => Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING);
        PlacePlayers();
    }

    private void PlacePlayers()
    {
        hud._RefGameManager!.mGamePlayEventBroadCasting.Reset();
        hud.GamePlay.SetBowlingBattingParamForEachDelivery(setField: false);
        GamePlayData.Instance._GamePlayParams._FieldPresets.LoadPositionForFtue(data._FieldSetting, 0);
        (Engine.bowlerIdType, Engine.bowlerLefty) = (data._BowlerType, false);
        Engine.CEI_SetField();
        Engine.ResetBatting(assignDefaultPosToBatsman: true);
        Engine.wicketsObj.DisableWicketColliders();
        Engine.mCoreBowlingScript.setBowlingSideInTrigger();
        Engine.coreCameraScriptRef.SetCamCounter();
    }

    private bool IsDead(double latest) => Engine.currGameState is CEI_GAMESTATE.USER_CONTROL_ON or CEI_GAMESTATE.WAITFORSTARTBOWLING || Clocks.Match.Now > latest;

    private void Hold(bool isHeld)
    {
        Engine.mCoreBattingScript._IsFTUE = isHeld;
        Engine.CEI_setPauseStatus(isHeld);
    }
}
