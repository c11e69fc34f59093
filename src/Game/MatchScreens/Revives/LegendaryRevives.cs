/*
 * Sets the terms of a revive in the legendary mode, reports its outcome and picks the gem pack to
 * offer. ReviveOffer asks for the terms once, when it is made, and later calls back with the
 * answer. Gems and video exclude each other here.
 */
using Game.Backend;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.MatchScreens;

/// <summary>The match names a price for each revive, and those that a video pays for instead. It may also be begun again.</summary>
internal sealed class LegendaryRevives() : ReviveMode("PfReviveByGemPopup", ESubscriptionRewards.LEGENDARY_FREE_REVIVE, "Legend Revive")
{
    public override ReviveTerms TermsOf(GamePlayBase match)
    {
        // The count of revives already taken is also the index of the next price: after 1 revive,
        // the offer is number 2 and costs the entry at index 1.
        var (data, taken) = ((LegendaryModeMatchData)match.pCurrMatchData, ProfileManager.Instance.mUserData.pReviveCount);
        var placement = AdsManager.AdsPlacementName.revive;
        // An index past the end of the video list gives 0 and so means gems. The gem list has no
        // such fallback and must hold an entry for that index.
        var isByVideo = data._ReviveAdCount.ElementAtOrDefault(taken) == 1 && AdsManager.IsVideoAdAvailable($"{placement}") && InternetReachabilityVerifier.IsVerified;
        return new(taken + 1, I2Utility.Format("KEY_OUT_POPUP_INFO", taken + 1, data._ReviveGemsCount.Length))
        {
            Gems = isByVideo ? 0 : data._ReviveGemsCount[taken],
            Video = isByVideo ? (placement, "Revival") : null,
        };
    }

    public override void Report(ReviveOffer offer, ReviveAnswer answer)
    {
        // The offer still stands after a video that was broken off, so there is no decision to
        // report yet.
        if (answer == ReviveAnswer.VideoBrokenOff)
            return;
        var source = answer switch { ReviveAnswer.Subscription => "VIP", ReviveAnswer.Video => "Ad", _ => "Gems" };
        AnalyticsEvent.MatchReviveEvent(
            offer.RunsLeft, offer.BallsLeft, answer == ReviveAnswer.Declined ? "Give Up" : "Revive", source, answer == ReviveAnswer.Gems ? offer.Terms.Gems : 0);
    }

    public override LocalizationKey CostOfGivingUp => "KEY_LEGEND_GIVEUP_CONFIRM_BODY_TEXT";

    public override void Restart(ReviveOffer offer) => LegendaryRestart.Offer((GamePlayLegendaryMode)offer.Match, offer.Withdraw);

    /// <summary>
    /// The shortfall plays no part: the one pack named in the global data is offered, or none if
    /// the store lacks it.
    /// </summary>
    public override StoreProductData? PackFor(int missingGems) =>
        StaticGameData.Instance.TryGetStoreProductInfo(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForReviveGem, out var pack) ? pack : null;

    public override void ReportPack(ReviveOffer offer, StoreProductData pack, string status, int missingGems)
    {
    }
}
