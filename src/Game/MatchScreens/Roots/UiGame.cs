using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;
using static Game.App.Screens.UiScreenID;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a legendary match. Until the tutorial is done it only makes that, and leaves the match to it.</summary>
public sealed class UiGame : MatchScreenRoot
{
    private const string Tutorial = "InGameUI/Tutorial";

    private UiScreen? mFTUE;

    protected override int HudScreen => SCREEN_LEGEND_HUD;

    protected override bool FollowsMatch => mFTUE == null;

    private GamePlayLegendaryMode Match => (GamePlayLegendaryMode)_RefGamePlayAdapter!;

    protected override void Created()
    {
        base.Created();
        mID = SCREEN_LEGEND_GAME;
    }

    // It is given its match manager only after it has been created.
    protected override void Started()
    {
        if (!ProfileManager.Instance.IsLegendaryFtueCompleted() && World.Current.Ui.Templates.Find(Tutorial) != null)
            mFTUE = Make<UiScreen>(Tutorial);
        base.Started();
    }

    protected override bool IsFor(GameMode mode) => mode is GameMode.LEGEND or GameMode.FTUE_LEGEND;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UILegendaryModeHUD>("InGameUI/LegendaryHud");
        StartTask(Start());
        return hud;

        IEnumerator<Wait> Start()
        {
            yield return Wait.NextTick;
            Match.pGameManagerRef.StartMatch();
        }
    }

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        Unbuilt.Here();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
