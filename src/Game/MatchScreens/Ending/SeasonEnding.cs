/*
 * Supplies the season's advert and, won or lost, sets the profile's match-finished flag before
 * switching to the home scene.
 */
using static Game.Services.ShowInterstitialScript;

namespace Game.MatchScreens;

/// <summary>The season goes on at home.</summary>
internal sealed class SeasonEnding : FullMatchEnding
{
    protected override AdPlacementNames Advert => AdPlacementNames.PlayOff_MatchEnd;

    protected override void GoOn(bool hasWon, MatchScreenRoot root)
    {
        ProfileManager.Instance.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
