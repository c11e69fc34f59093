/*
 * Sets the terms of a revive in a season match and reports the player's answer to analytics.
 * TermsOf combines the season's count of revives already taken with the fixture's price lists, and
 * Report later reads those terms back from the offer. Both cast the match to GamePlaySeasonMode,
 * so only a season match may be passed.
 */
using Game.Match;
using Game.Modes;
using static Game.Services.AnalyticsEvent;

namespace Game.MatchScreens;

/// <summary>The fixture names a price for each revive: in gems, and in tokens for a subscriber.</summary>
internal sealed class SeasonRevives() : ReviveMode("PfSeasonRevivePopup", ESubscriptionRewards.PLAY_OFF_REVIVE, "SeasonMode Revive")
{
    public override ReviveTerms TermsOf(GamePlayBase match)
    {
        var (season, fixture) = (((GamePlaySeasonMode)match).Season, ((GamePlaySeasonMode)match).Fixture);
        // The count taken doubles as the index of the next price: with 1 revive taken, the offer
        // is number 2 and costs prices[1]. It must stay below prices.Length, while a shorter token
        // list merely yields 0.
        var (taken, prices) = (season.GetSeasonModeReviveData()._TotaoReviveCount, fixture.GetReviveRequiredCurrencyCount());
        FBScreenEvents("SeasonModeReviveScreen", "SEASONMODE");
        return new(taken + 1, I2Utility.Format("KEY_SEASON_REVIVEPOPUP_BODY", taken + 1, prices.Length, season.MaxReviveForSingleCricketer))
        {
            Gems = prices[taken],
            Tokens = fixture.GetReviveRequiredTokenCountAfterSubscription().ElementAtOrDefault(taken),
        };
    }

    public override void Report(ReviveOffer offer, ReviveAnswer answer)
    {
        var (match, terms) = ((GamePlaySeasonMode)offer.Match, offer.Terms);
        var (paidWith, gems, tokens) = answer switch
        {
            ReviveAnswer.Gems => ("Gems", terms.Gems, 0),
            ReviveAnswer.Subscription => (StaticGameData.Instance.GetStoreProductName(RewardTypeEnum.ePlayoffToken), 0, terms.Tokens),
            _ => ("", 0, 0),
        };
        TournamentRevivePopUpEvent(
            match.FixtureIndex, offer.RunsLeft, offer.BallsLeft, terms.Number, answer == ReviveAnswer.Declined ? "Dont Revive" : "Revive", paidWith, offer.Batsman, gems, tokens);
        // At most one of the two amounts is above zero, so the sum is the price paid; a declined
        // offer adds no spending event.
        if (gems + tokens > 0)
            FBSpendIngameCurrencyEvent("revive", gems > 0 ? "gems" : paidWith, gems + tokens);
    }
}
