using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Presentation.Cameras;
using Game.Presentation.Sound;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

/// <summary>The HUD of the nets: instead of a score it shows how each ball of the over was met.</summary>
public sealed class UIPracticeModeHud() : MatchHud(HudMode.Practice)
{
    private const int GoHome = 1;
    private const int Help = 2;
    private const int ChooseAgain = 3;
    private const int SameAgain = 4;

    public UIPracticeModeBallInfo _BallInfo = null!;

    /// <summary>Which shot it was, and how far the ball would have gone without the nets.</summary>
    public Panel _PracticeModeShotInfoGO = null!;
    public Label _ShotName = null!;
    public Label _ShotWorth = null!;

    private SelectedRegionOnGround Aim => field ??= new SceneObject("aim").AddComponent<SelectedRegionOnGround>();

    private GamePlayPracticeMode Practice => (GamePlayPracticeMode)GamePlay;

    public override void ScoreUpdateReceiver(ScoreCard scoreCard)
    {
        base.ScoreUpdateReceiver(scoreCard);
        _BallInfo.UpdateInfo(scoreCard);
    }

    public override void HideUI(bool hide)
    {
        base.HideUI(hide);
        _BallInfo.Object.IsActive = !hide;
        _PracticeModeShotInfoGO.Object.IsActive = false;
    }

    public override void GamePlayEventReceiver(Event happened)
    {
        base.GamePlayEventReceiver(happened);
        if (happened == Event.BAT_HIT_BALL)
            ShowShot();
        else if (happened == Event.BOWLER_READYTO_BOWL)
            _PracticeModeShotInfoGO.Object.IsActive = false;
    }

    /// <summary>Nobody has to wait until a ball that was played has rolled out.</summary>
    public override void OnContinue()
    {
        if (Practice.IsBallPlayed)
        {
            Practice.TakeBallBack();
            _Prompt.Show(true);
        }
        base.OnContinue();
    }

    protected override void Tick()
    {
        base.Tick();
        if (Practice.IsBallPlayed && !_Prompt.IsShown)
            _Prompt.Show(true);
        ShowAim();
    }

    protected override void SetInfo()
    {
        base.SetInfo();
        _BallInfo.UpdateInfo(GamePlay.pScoreCardData);
    }

    /// <summary>The others who wait for their turn have seen it.</summary>
    internal override void RewardPerfectShot()
    {
        if (!Path.mDefendStatusForBatting)
            SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.NETS_PRAISE);
    }

    internal override bool OnPauseChoice(int code)
    {
        if (code == Help)
        {
            UiDialog.Open<UiDialog>("PfHelpPopup", aCanDissmissFromOutSide: true);
            return true;
        }
        Pause.Resume();
        if (code == GoHome)
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
        else if (code is ChooseAgain or SameAgain)
        {
            Practice._SkipConfiguration = code == SameAgain;
            Practice.Replay();
        }
        return true;
    }

    /// <summary>On the ground, where the stick sends the ball.</summary>
    private void ShowAim()
    {
        var stick = _Batting._Shots._JoystickControls.IsActive ? StickDirection : default;
        (Aim.Object.IsActive, Aim.Camera) = (stick != default, CMainCamera.Cam);
        Aim.Reset(Sector.OfAim(stick));
    }

    private void ShowShot()
    {
        _PracticeModeShotInfoGO.Object.IsActive = true;
        _ShotName.Term = Path.mCurrentBattingAIDataHolder.mCurrentShotData.Term;
        _ShotWorth.Text = HitWorth.Of(Path.ballPhysics.Transform.Position, Path.mFinalForceValue, Engine.dampFactor);
    }
}
