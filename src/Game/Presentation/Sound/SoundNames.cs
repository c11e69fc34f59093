/*
 * Holds the names by which callers ask for sounds, together with the mixer groups and fade kinds.
 * For the sound enums the spelling ties a member to its entry in the sound table, odd spellings
 * included, while its number serves as the container's id at run time. A member without an entry
 * is simply not heard.
 */
namespace Game.Presentation.Sound;

public sealed partial class SoundManager
{
    /// <summary>
    /// The type's own name counts too: SoundBook compares it with the Kind of each entry.
    /// </summary>
    public enum SFX
    {
        STUMP_HIT,
        STUMPING,
        BOWLED_FAST,
        BOWLED_SPIN,
        CROWD_CHEER,
        CROWD_OUT,
        LBW_APPEAL,
        BAT_HIT_PITCH,
        BAT_HIT_PAD,
        BODY_HIT,
        CROWD_CHEER_FOUR,
        CROWD_CHEER_SIX,
        CROWD_DISSAPOINT,
        RAVLO_CHANT,
        CROWD_AMBIENT,
        HIT_SMASH,
        HIT_EDGE,
        HIT_NORMAL,
        CROWD_CHEER_DURING_REPLAY,
        NETS_AMBIENT,
        NETS_PRAISE,
    }

    public enum MUSIC
    {
        MENU_BG,
        INGAME_BG,
        INGAME_CUTSCENE,
        INGAME_LEGEND_FTUE,
    }

    public enum VOICE_OVER
    {
        WK_CATCH,
        WK_BOWLING_MATE,
        WK_RANDOM,
        WK_HEREWEGO,
        UMPIRE_WIDE,
        UMPIRE_NO,
        RUN_SIGNAL_YES,
        RUN_SIGNAL_NO,
    }

    public enum UISOUND
    {
        BUTTON_CLICK,
        CARD_SELECT,
        CARD_COLLECT,
        COINS_COLLECT,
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

    /// <summary>
    /// The order is fixed: the numbers index the groups, the keys and the full levels in the volume
    /// code.
    /// </summary>
    public enum AudioMixerGroupType
    {
        MIXER_MUSIC,
        MIXER_SOUND,
        MIXER_COMMENTARY,
    }

    /// <summary>
    /// Only FADE_IN is tested for; PlaySFXSound treats the other two alike.
    /// </summary>
    public enum AUDIOFADETYPE
    {
        NONE,
        FADE_IN,
        FADE_OUT,
    }
}
