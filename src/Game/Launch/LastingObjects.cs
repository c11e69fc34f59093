using Game.App.Developer;
using Game.App.Screens;
using Game.Backend;
using Game.Career;
using Game.Economy;
using Game.Events;
using Game.Lobby;
using Game.Presentation.Cameras;
using Game.Presentation.Sound;
using Game.Pvp;
using Game.Services;
using Game.Tournaments;

namespace Game.Launch;

/// <summary>What works by itself for the whole run, whichever scene is open. Everything else comes with its first use.</summary>
public static class LastingObjects
{
    /// <param name="waitForSignIn">False when a splash follows, behind which the player signs in.</param>
    public static void Create(bool waitForSignIn = true)
    {
        var place = new SceneObject("Lasting", scene: World.Current.Scenes.Persistent);
        place.AddComponent<SoundManager>();
        place.AddComponent<UiScreenManager>();
        place.AddComponent<QualitySettingHandler>();
        RemoteConfigHandler.FetchDataAsync();
        CreatePlayer();
        EnergyOffer.Kept.Value = KeptEnergy.Offer;
        _ = AnalyticsCheck.Instance;
        _ = AppServicesAnalytics.Instance;
        _ = GlobalTimer.Instance;
        _ = MainContoller.Instance;
        _ = MainThreadDispatcher.Instance;
        _ = DebugUtilityManager.Instance;
        if (waitForSignIn)
            GWManager.instance.WaitForReplies();
    }

    /// <summary>Signs the player in anew, in place of whoever played before.</summary>
    public static void CreatePlayer()
    {
        var place = new SceneObject("Player");
        place.DontDestroyOnLoad();
        place.AddComponent<ProfileManager>();
        _ = InGameStoreManager.Instance;
        _ = GameSocialAdapter.Instance;
        _ = CupNews.Instance;
        _ = EventNews.Instance;
        _ = SeasonNews.Instance;
        _ = EsportsNews.Instance;
        _ = AwaitedResults.Instance;
    }
}
