using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.VersusUi;

/// <summary>The HUD of a race: beside what every match has, the rival, who is ahead, boosters, the power play to call, and a ball that doesn't wait.</summary>
public abstract class VersusHud(HudMode mode) : MatchHud(mode)
{
    public RivalPanel _Rival = null!;
    public LeadLine _Lead = null!;
    public BoosterStrip _Boosters = null!;
    public BallTimer _BallTimer = null!;

    private readonly ServerWait server = new("KEY_PVP_IN_GAME_NO_INTERNET_LOSE_REASON");

    private UiDialog? mPowerPlayPopup;

    /// <summary>Whether he really gives the match away.</summary>
    private UiDialog? question;

    internal GamePlayVersusMode Match => (GamePlayVersusMode)GamePlay;

    internal VersusMatchData Race => Match.Race;

    internal override bool HoldsBall => base.HoldsBall || AsksForPowerPlay || Lesson.HoldsBall || server.IsOn;

    private RaceLesson Lesson => field ??= new RaceLesson(this);

    private bool AsksForPowerPlay => mPowerPlayPopup is { IsAlive: true, IsClosing: false };

    private Action ShowLead => field ??= () => _Lead.Show(Race);

    /// <summary>Nothing stops a race, but whoever must go can.</summary>
    public override void OnBack()
    {
        if (!Match.IsDecided)
            question = Dialogs.Confirm("KEY_FORFEIT_POPUP_TITLE", "KEY_PVP_FORFEITING_BODY", Match.GiveUp);
    }

    public override void HideUI(bool hide)
    {
        base.HideUI(hide);
        _Boosters.Show(!hide && WaitsForPlayer && (!Lesson.IsOn || Lesson.AwaitsBooster));
    }

    public override void ScoreUpdateReceiver(ScoreCard scoreCard)
    {
        base.ScoreUpdateReceiver(scoreCard);
        ShowLead();
    }

    public override void GamePlayEventReceiver(Event happened)
    {
        base.GamePlayEventReceiver(happened);
        if (happened == Event.BOWLER_RELEASE_BALL)
            _Boosters.Show(false);
    }

    protected override void SetInfo()
    {
        base.SetInfo();
        ShowLead();
    }

    // A room looks after its own line.
    protected override void BallIsOffered()
    {
        if (Lesson.IsOn || Race._IsRivalLive)
            OfferNextBall();
        else
            server.Await(GoOn);
    }

    protected override void BallIsCalled() => _BallTimer.Stop();

    protected override void Tick()
    {
        base.Tick();
        if (!IsCovered)
            _Boosters.ReadKeys();
        if (Lesson.HasJustChosen())
            _BallTimer.Run();

        // Only a room stops a race, and says why. The time for the ball begins anew when it goes on.
        if (!WaitsForPlayer || Match.IsDecided)
            _BallTimer.Stop();
        else if (Engine.isPaused)
            _BallTimer.Run();
        else if (_BallTimer.IsUp())
            BowlUnasked();
        else if (AsksForPowerPlay)
            mPowerPlayPopup!.SetButtonText(0, $"{I2Utility.GetTermValue("KEY_YES")} ({_BallTimer.SecondsLeft})");
    }

    protected override void Enabled()
    {
        base.Enabled();
        Race.Rival.Changed.Add(ShowLead);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Race.Rival.Changed.Remove(ShowLead);
        _BallTimer.Stop();
        Lesson.Close();
        if (AsksForPowerPlay)
            mPowerPlayPopup!.HideImmediately();
        question?.HideImmediately();
    }

    private void GoOn(double secondsLost)
    {
        if (secondsLost > 0)
            Match.GetComponent<RivalPlayback>()?.FastForward(secondsLost);
        if (IsActive && !Match.IsDecided)
            OfferNextBall();
    }

    private void OfferNextBall()
    {
        _Boosters.Show(!Lesson.IsOn);
        if (Lesson.BallIsOffered(_BallTimer.Run))
            return;
        if (!Lesson.IsOn && Match.MayCallPowerPlay())
            AskForPowerPlay();
        _Boosters.Show(true);
        _BallTimer.Run();
    }

    // Whatever is open then lies in the way of the ball. Only who wants to go has time to say so.
    private void BowlUnasked()
    {
        if (AsksForPowerPlay)
        {
            mPowerPlayPopup!.HideImmediately();
            Match.CallPowerPlay();
        }
        if (question is not { IsAlive: true, IsClosing: false })
            mUIManager?.CloseDialogs();
        OnContinue();
    }

    // The back key takes it too, as the time that runs out does.
    private void AskForPowerPlay()
    {
        mPowerPlayPopup = Dialogs.Ask(
            "KEY_PVP_POWERPLAY_TITLE", "KEY_PVP_POWERPLAY_TEXT", ("KEY_YES", Match.CallPowerPlay), ("KEY_NO", null), backKey: BackKey.PressesFirst);
        mPowerPlayPopup?.ComeUnasked();
    }
}

/// <summary>Against a recorded player, in the season.</summary>
public sealed class UIPvpModeHud() : VersusHud(HudMode.Pvp);

/// <summary>Against a friend, or for the e-sports boards.</summary>
public sealed class UILobbyModeHud() : VersusHud(HudMode.Lobby);
