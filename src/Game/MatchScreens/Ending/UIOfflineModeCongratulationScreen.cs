/*
 * Fills the result stage with a win for the user's team and the shield trophy, which needs the
 * match adapter to be set before Show; OK and back both lead to the home scene.
 */
using Game.App.Screens;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The offline league is won.</summary>
public sealed class UIOfflineModeCongratulationScreen : UiOverlayScreen
{
    private const string Trophy = "pictures/trophies/shield_gold";

    public ResultStageView _Stage = null!;

    protected override int Id => UiScreenID.SCREEN_OFFLINE_CONGRATULATION_SCREEN;

    public override void Show()
    {
        base.Show();
        _Stage.Show(GameResult.WON, _RefGamePlayAdapter!.pCurrMatchData.GetUserTeamInfo(), null, Trophy);
    }

    public void OnClickOkButton() => MainContoller.pInstance.SwitchScene(SceneNames.Home);

    public override void OnBack() => OnClickOkButton();
}
