namespace Game.Services;

/// <summary>Shows adverts.</summary>
public sealed class AdsManager
{
    /// <summary>None where the game has no adverts.</summary>
    public static AdsManager? Instance => null;

    public void ShowInterstitial(ShowInterstitialScript.AdPlacementNames placement) => Unbuilt.Here();
}
