using Game.App.Screens;

namespace Game.MatchScreens;

/// <summary>The offline league is won.</summary>
public sealed class UIOfflineModeCongratulationScreen : UiOverlayScreen
{
    public void OnClickOkButton() => MainContoller.pInstance.SwitchScene(SceneNames.Home);

    public override void OnBack() => OnClickOkButton();

    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_OFFLINE_CONGRATULATION_SCREEN;
    }
}
