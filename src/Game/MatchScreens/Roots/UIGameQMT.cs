using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a quick match or a match of a tournament.</summary>
public sealed class UIGameQMT : MatchScreenRoot
{
    protected override int HudScreen => UiScreenID.SCREEN_QMT_MODE_HUD;

    private GamePlayFullMatch Match => (GamePlayFullMatch)_RefGamePlayAdapter!;

    public override void ShowChildScreen(int SCREEN_ID)
    {
        if (mChildScreens?.Exists(child => child.pID == SCREEN_ID) == true)
            base.ShowChildScreen(SCREEN_ID);
        else if (_RefGamePlayAdapter != null && Match.AwaitedScreen is { } screen && Match.IdOf(screen) == SCREEN_ID)
            StartTask(MissingScreens.Answer(screen, Match));
    }

    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_QMT_MODE_GAME;
    }

    protected override void Enabled() => GamePlayBase.RegisterRevivePopupTriggerCallback(OnReviveTriggered);

    protected override void Disabled()
    {
        base.Disabled();
        GamePlayBase.UnRegisterRevivePopupTriggerCallback(OnReviveTriggered);
    }

    protected override bool IsFor(GameMode mode) => mode.IsQuickMatch();

    protected override IGameHUD MakeScreens() => Make<UIQMTModeHud>("InGameUI/QuickMatchHud");

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        if (Match.pResult is not (GameResult.WON or GameResult.LOST or GameResult.TIE))
            return;
        SoundManager.Instance?.PlayUISound(Match.pResult == GameResult.WON ? SoundManager.UISOUND.WIN : SoundManager.UISOUND.LOSE);
        ShowChildScreen(UiScreenID.SCREEN_QMT_MODE_SCORE_BOARD);
    }

    private void OnReviveTriggered()
    {
        Unbuilt.Here();
        Match.CancelRevive();
    }
}
