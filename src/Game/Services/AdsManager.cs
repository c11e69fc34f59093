/*
 * Answers a request for a video with false and shows nothing. Instance is null, so code that goes
 * through it has to allow for null, while the static signal can be listened to without an
 * instance.
 */
namespace Game.Services;

/// <summary>Shows adverts.</summary>
public sealed class AdsManager
{
    /// <summary>Is told once for each request whether its video was watched to the end.</summary>
    public static readonly Signal<bool> _RewardRecived = new();
    public static readonly Signal _OnInterstitialClosed = new();

    public enum AdsPlacementName
    {
        revive,
        energy_legendary,
        stamina,
        free_gem,
        free_friend_ticket,
        reward_doubler,
        claim_reward,
        PrematchGems,
        PrematchGemsEvents,
        Milestone_Events,
        Free_PvP_Ticket,
        DoubleToken_PlayOff,
        AutoPlay_Custom,
        AutoPlay_5,
        AutoPlay_Inning,
        AutoPlay_1,
        AutoPlay_3,
        inbox,
        Home_Ads,
        QM_AutoPlay5,
        QM_AutoPlay_Full,
        QM_Reward_Double,
        TM_AutoPlay5,
        TM_AutoPlay_Full,
        TM_Reward_Double,
        Daily_Login,
        QM_Ravlo1,
        QM_Ravlo2,
        QM_Revive,
        TM_Revive,
        Pvp_Esports_Energy,
        Event_Reward_Double,
        Event_Match_Entry,
        Event_Revive,
        Event_Autoplay5,
        Event_Autoplay_Full,
        Dummy_RV,
    }

    /// <summary>None where the game has no adverts.</summary>
    public static AdsManager? Instance => null;

    /// <summary>
    /// An iterator: calling it does nothing until the result is run, and only then do listeners
    /// hear the answer. None of the three arguments affects it.
    /// </summary>
    public IEnumerator<Wait> GetRewardedAds(bool aIsWithInAdManager, string aPlacementName, int j)
    {
        Unbuilt.Here();
        // Raise, unlike RaiseAndClear, is not asked to empty the signal, so a listener that wants
        // one answer has to see to its own removal.
        _RewardRecived.Raise(false);
        yield break;
    }

    public void IncreaseMatchPlayedCounter() => Unbuilt.Here();

    public void ShowInterstitial(ShowInterstitialScript.AdPlacementNames placement) => Unbuilt.Here();
}
