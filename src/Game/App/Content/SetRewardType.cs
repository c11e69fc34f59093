/*
 * Kinds to display, numbered apart from RewardTypeEnum: a cast between the two gives a wrong kind,
 * since 0 is CARD here and eTickets there. LOADING and NOTINTERNET are no rewards at all.
 */
namespace Game.App.Content;

/// <summary>What a popup pictures or a fly-in carries.</summary>
public enum SetRewardType
{
    CARD,
    GRINDCURRENCY,
    PREMIUMCURRENCY,

    /// <summary>Event tickets.</summary>
    INVENTORY_ITEM,
    LEAGUE_TICKET,
    CHAMPIONS_PVP_TICKET,
    BOOSTER_EXTRA_BALL,
    BOOSTER_FREE_HIT,
    BOOSTER_DOUBLE_RUN,
    FRIENDS_TICKET,
    SOCIALCURRENCY,
    ENERGY,
    RP,
    LEVEL,
    XP,
    RXP,
    NOTINTERNET,
    LOADING,
    INTERRUPT_LOBBY,
    REFUND_FPVP_CURRENCY,
    PLAYOFF_TOKEN,
    TOURNAMENT_XP,
    TOURNAMENT_LEVEL,
    TOURNAMENT_TICKETS,
    NONE,
}
