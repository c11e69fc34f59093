using Game.App.Screens;
using Game.Backend;
using Game.Home;

namespace Game.Career;

/// <summary>The energy that a set has brought is kept until the player has none left. Then he gets it, wherever he is, before any is sold.</summary>
public static class KeptEnergy
{
    /// <returns>Whether there was any.</returns>
    public static bool Offer()
    {
        if (!InternetReachabilityVerifier.IsVerified || StoryRewards.Instance.FindEnergy() is not { } set)
            return false;
        Dialogs.Tell("KEY_REWARD_ENERGY_POPUP_TITLE", new("KEY_STORY_ENERGY_NOW", set + 1), () => Collect(new(set)), "KEY_CLAIM");
        return true;
    }

    private static void Collect(SetReward reward)
    {
        reward.Claim(isByAd: false);
        RewardFlight.Play([new(reward.What.Type, null, reward.Value)]);
        if (World.Current.Scenes.FindFirst<UiLegendaryTimeline>() is { IsActive: true } timeline)
            timeline.Refresh();
    }
}
