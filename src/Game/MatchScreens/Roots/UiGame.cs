using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Presentation.Sound;
using static Game.App.Screens.UiScreenID;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a legendary match. Until the tutorial is done it only makes that, and leaves the match to it.</summary>
public sealed class UiGame : MatchScreenRoot
{
    private const string Tutorial = "InGameUI/Tutorial";
    private const string Templates = "InGameUI/Legendary/";

    private UiScreen? mFTUE;

    protected override int Id => SCREEN_LEGEND_GAME;

    protected override int HudScreen => SCREEN_LEGEND_HUD;

    protected override bool FollowsMatch => mFTUE == null;

    /// <summary>The score is shown as television showed it in that year.</summary>
    public static string HudOf(int year) => year switch
    {
        <= 1991 => "LegendaryHud1",
        <= 2003 => "LegendaryHud2",
        _ => "LegendaryHud3",
    };

    // It is given its match manager only after it has been created.
    protected override void Started()
    {
        if (!ProfileManager.Instance.IsLegendaryFtueCompleted())
            mFTUE = Make<UiScreen>(Tutorial);
        base.Started();
    }

    protected override void Enabled() => GamePlayBase.RegisterRevivePopupTriggerCallback(OnReviveTriggered);

    protected override void Disabled()
    {
        base.Disabled();
        GamePlayBase.UnRegisterRevivePopupTriggerCallback(OnReviveTriggered);
    }

    protected override bool IsFor(GameMode mode) => mode is GameMode.LEGEND or GameMode.FTUE_LEGEND;

    protected override IGameHUD MakeScreens()
    {
        var match = (LegendaryModeMatchData)_RefGamePlayAdapter!.pCurrMatchData;
        var hud = Make<UILegendaryModeHUD>(Templates + HudOf(match.GetMatchDateTimeObject().Year));
        Make<UiOverlayScreen>(Templates + "LegendaryWin");
        Make<UiOverlayScreen>(Templates + "LegendaryLose");
        ShowChild(Make<UiOverlayScreen>(Templates + "PreMatchInfo"));
        return hud;
    }

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        CoverHud();
        ShowChildScreen(_RefGamePlayAdapter!.pResult == GameResult.WON ? SCREEN_LEGEND_WIN : SCREEN_LEGEND_LOSE);
    }

    private void OnReviveTriggered() => ReviveOffer.Make(this, new LegendaryRevives());
}
