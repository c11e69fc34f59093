/*
 * Holds what a challenge between friends pays, with both point counts starting at 0.
 */
namespace Game.Career;

public sealed class SocialChallange_Rewards
{
    /// <summary>Social points.</summary>
    public int SP;
    public PlayoffChallengeRewards playoffChallangeRewards = new();
}

public sealed class PlayoffChallengeRewards
{
    public int ChallengePoints;
}
