/*
 * Describes one introductory event: its identity, its ground and team, and the base amounts and
 * multipliers of its match reward. Both nested records are created along with it, so they can be
 * read before they are filled.
 */
namespace Game.Data;

/// <summary>The event that new players learn with.</summary>
public sealed class EventSpecificFTUE
{
    public string _FTUE_EventName = "";
    public string _FTUE_EventId = "";
    public EventDetail _FTUE_Event_Detail_Data = new();
    public MatchReward _FTUE_Match_Reward_Data = new();

    public sealed class EventDetail
    {
        public string _StadiumName = "";
        public int _TeamId;
        public int _OverLimits;
        public string _DisplayUrl = "";
        public string _BadgeUrl = "";
    }

    public sealed class MatchReward
    {
        public int _BaseTrophy;
        public int _BasePremium;
        public int _BaseGrind;
        public int _BaseXP;
        /// <summary>
        /// Stays 0 until it is set, which would turn a multiplied amount into 0, not leave it as it
        /// was.
        /// </summary>
        public float _TrophyMultipler;
        public float _CurrencyMultipler;
    }
}
