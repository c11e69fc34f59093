/*
 * Holds what a challenge gives; SocialChallange_Challanges.Open passes on the same instance, so a
 * change there reaches the set's row too.
 */
namespace Game.Data;

[StoredRecord]
public sealed class SocialChallange_Rewards
{
    /// <summary>Social points.</summary>
    public int SP;
    public PlayoffChallengeRewards playoffChallangeRewards = new();
}

[StoredRecord]
public sealed class PlayoffChallengeRewards
{
    public int ChallengePoints;
}
