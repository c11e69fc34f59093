/*
 * Sets the terms of a revive for quick matches and both kinds of tournament, and reports what
 * became of the offer. Tokens are left at 0, which makes the revive free for subscribers.
 */
using Game.Match;
using Game.Services;
using static Game.Services.AdsManager.AdsPlacementName;

namespace Game.MatchScreens;

/// <summary>Price and limits are remote values. A video does as well, and a subscriber pays nothing.</summary>
internal sealed class QuickMatchRevives() : ReviveMode("PfQMTRevivePopup", ESubscriptionRewards.QMT_FREE_REVIVE)
{
    public override ReviveTerms TermsOf(GamePlayBase match)
    {
        // Revives are counted per season id, and this offer is the next one: after 2 it is number
        // 3.
        var number = OfflineModeProfileData.Instance.GetQMTReviveCount(((QMTModeMatchData)match.pCurrMatchData)._SeasonID) + 1;
        // Both limits are used only in the popup's text.
        var (most, each) = (RemoteConfigHandler.GetInt("KEY_QMT_MAX_REVIVES_INMATCH"), RemoteConfigHandler.GetInt("KEY_QMT_MAX_REVIVES_PER_CRICKETER"));
        return new(number, I2Utility.Format("KEY_SEASON_REVIVEPOPUP_BODY", number, most, each).ToUpperInvariant())
        {
            Gems = RemoteConfigHandler.GetInt("KEY_QMT_REVIVE_WITH_PREMIUM") > 0 ? RemoteConfigHandler.GetInt("KEY_QMT_REVIVE_GEMS") : 0,
            Video = match.pGameMode switch
            {
                GameMode.TOURNAMENTS => (TM_Revive, "TM_Revival"),
                GameMode.LIVETOURNAMENT_EVENT => (Event_Revive, "Event_Revive"),
                _ => (QM_Revive, "QM_Revival"),
            },
        };
    }

    /// <summary>
    /// A video that was broken off is reported too, and the offer goes on, so one offer can send
    /// several events before its final answer.
    /// </summary>
    public override void Report(ReviveOffer offer, ReviveAnswer answer)
    {
        var (decision, source) = answer switch
        {
            ReviveAnswer.Gems => ("Revive", "GEMS"),
            ReviveAnswer.Subscription => ("Revive", "VIP"),
            ReviveAnswer.Video => ("Revive", "Ad"),
            ReviveAnswer.VideoBrokenOff => ("Don’t Revive", "Ad Watched Cancelled"),
            _ => ("Don’t Revive", "Revive Cancelled"),
        };
        var data = (QMTModeMatchData)offer.Match.pCurrMatchData;
        var (journey, series) = offer.Match.pGameMode == GameMode.TOURNAMENTS ? (QuickMatchEvents.Journey, QuickMatchEvents.Series) : ("", "");
        // Without a target there is nothing to chase, so 0 is sent for the runs left.
        AnalyticsEvent.QMTMatchReviveEvent(
            journey, "", series, data._MatchIndexInFixture, data._TargetScore == 0 ? 0 : offer.RunsLeft, offer.BallsLeft, offer.Terms.Number, decision, source, offer.Batsman);
    }
}
