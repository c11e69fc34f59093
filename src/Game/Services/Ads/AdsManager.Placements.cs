/*
 * Lists what a video can be watched for, and the names themselves are data. RewardedAd.Watch turns
 * a member into its text, which is the placement the mediation is asked for and part of the keys
 * DailyCaps counts a limited one under, so a new name changes both.
 */
namespace Game.Services;

public sealed partial class AdsManager
{
    /// <summary>What a video is watched for.</summary>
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
}
