using Game.App.Screens;
using Game.Hud;

namespace Game.MatchScreens;

/// <summary>The bare controls, until the quick match has its HUD.</summary>
public sealed class StandInHud : MatchHud
{
    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_QMT_MODE_HUD;
    }

    protected override UiDialog? OpenPausePopup()
    {
        Unbuilt.Here();
        ResumeGame();
        return null;
    }
}
