/*
 * Reports one reward after its letter has been claimed: a cricketer card goes to ProfileManager, a
 * currency in the table to analytics, and any other kind is passed over in silence.
 */
using Game.Services;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Home;

/// <summary>Tells the rest of the game what the server has credited out of a letter.</summary>
internal static class InboxGains
{
    /// <summary>
    /// The names go out just as they stand, with their mixed case and spaces, so tidying one
    /// changes the name under which that gain is counted.
    /// </summary>
    private static readonly Dictionary<RewardTypeEnum, string> ReportedAs = new()
    {
        [eTickets] = "event_ticket",
        [ePremium] = "gems",
        [eGrind] = "coins",
        [eXp] = "xp",
        [eLeagueTicket] = "league_ticket",
        [eChampionTicket] = "champions_league_ticket",
        [eBoosterBonusBall] = "booster_bonus_ball",
        [eBoosterFreeHit] = "booster_free_hit",
        [eBoosterDoubleScore] = "booster_double_score",
        [eFriendsTicket] = "friends_ticket",
        [eSocialPoint] = "social_currency",
        [ePlayoffToken] = "playoff tokens",
        [eFanPoint] = "fan_points",
        [eTournamentTickets] = "tournament_Ticket",
        [eRP] = "reputation_points",
    };

    /// <summary>
    /// Called once for each reward block when a claim has succeeded, so a second call for the same
    /// block would report it twice.
    /// </summary>
    public static void Announce(RewardBlock reward)
    {
        if (reward._Type == eCricketerCard)
            ProfileManager.AnnounceItem(reward._Value);
        else if (ReportedAs.TryGetValue(reward._Type, out var name))
            AnalyticsEvent.FBEarnIngameCurrencyEvent(name, reward._Value, "Inbox");
    }
}
