using Game.App.Screens;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Pvp;

/// <summary>A screen after a match of the season. It shows what is booked, and leads back to the season.</summary>
public abstract class PvpResultView : UiOverlayScreen
{
    protected abstract override int Id { get; }

    protected static PvpMatchResult Earned => PvpSeasonFrameworkManager.Instance.LastResult!;

    public override void OnBack() => Notices.RefuseBackKey();

    protected static void LeadHome()
    {
        AdsManager.Instance.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.PvP_MatchEnd);
        SoundManager.Instance?.StopAllAudio();
        ProfileManager.Instance.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
