namespace Game.Services;

/// <summary>Where the adverts come from: one card at a time, for the invented sponsors in turn. Nothing is loaded, so it is ready whenever none is shown.</summary>
public sealed class AdMediationManager : PlayerSingleton<AdMediationManager>
{
    private const string TurnKey = "KEY_NEXT_SPONSOR";

    private AdvertCard? card;

    private bool IsReady => card is not { IsAlive: true } && StaticGameData.Instance.Sponsors.Count > 0;

    public bool isInterstitialAvailable(string placement) => IsReady && !DailyCaps.IsReached(placement);

    public bool isRewardedVideoAvailable(string placement) => IsReady && !DailyCaps.IsReached(placement);

    public void ShowInterstitial(Action closed) => Show(isRewarded: false, _ => closed());

    /// <param name="closed">Is told whether the reward was earned.</param>
    public void ShowRewardedVideo(string placementName, Action<bool> closed) => Show(isRewarded: true, wasWatched =>
    {
        if (wasWatched)
            DailyCaps.Count(placementName);
        closed(wasWatched);
    });

    private void Show(bool isRewarded, Action<bool> closed)
    {
        var sponsors = StaticGameData.Instance.Sponsors;
        var turn = PlayerPrefsPlus.GetInt(TurnKey) % sponsors.Count;
        PlayerPrefsPlus.SetInt(TurnKey, turn + 1);
        card = World.Current.Ui.Templates.Get("AdvertCard").Create<AdvertCard>(Object);
        card.Show(sponsors[turn], isRewarded, closed);
    }
}
