/*
 * Answers false for whichever subscription feature is asked about.
 */
namespace Game.Data;

public sealed partial class ProfileManager
{
    public bool IsUserSubscribedForFeature(ESubscriptionRewards feature)
    {
        Unbuilt.Here();
        return false;
    }
}
