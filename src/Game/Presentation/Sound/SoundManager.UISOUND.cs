/*
 * Names the sounds of the interface. SoundBook matches each name against the entries of kind
 * UISOUND in the sound table, and PlayUISound finds the container by the member's number. Renaming
 * a member therefore means renaming its entry too.
 */
namespace Game.Presentation.Sound;

public sealed partial class SoundManager
{
    /// <summary>Sounds of the interface.</summary>
    public enum UISOUND
    {
        BUTTON_CLICK,
        CARD_SELECT,
        CARD_COLLECT,
        COINS_COLLECT,
        /// <summary>
        /// PlayResult plays this for each result other than LOST.
        /// </summary>
        WIN,
        LOSE,
        COINS_SELECT,
        GEM_COLLECT,
        GEM_SELECT,
        ENERGY_COLLECT,
        INFO_APPEAR,
        INFO_DISAPPEAR,
        BUTTON_LOCK,
        LEGENDARY_SWIPE,
        RP_COLLECT,
        XP_COLLECT,
        REWARD_UNLOCKED,
        LEVEL_UP,
        CARDPACK_BUY,
        EVENTTICKET_COLLECT,
        FORFEIT_MATCH,
        INTERNET_ERROR,
        TEAMSTAMINA_FULL,
        OPPONENT_LOADED,
        FIND_NEW_OPPONENT,
        COUNT_DOWN_TIMER,
        SERIES_COMPLETED,
        SERIES_TOUR_FINISHED,
        SERIES_WON,
        FAN_POINTS_COLLECTION,
        ADD_FAN_POINTS_TO_GOLD_PASS,
        GOLD_PASS_OPEN,
        GOLD_PASS_COLLECTED,
        CHALLENGES_COMPLETED,
        CHALLENGE_POINTS_ADDED_TO_MILESTONE,
        PREMIUM_ACTION,
    }
}
