using Game.App.Screens;
using Game.Backend;
using Game.Home;

namespace Game.Career;

/// <summary>The energy that a set has brought is kept until the player has none left. Then he gets it, wherever he is, before any is sold.</summary>
public static class KeptEnergy
{
    private static ProfileManager Player => ProfileManager.Instance;

    /// <returns>Whether there was any.</returns>
    public static bool Offer()
    {
        if (!InternetReachabilityVerifier.IsVerified || FindSet() is not { } set)
            return false;
        Dialogs.Tell("KEY_REWARD_ENERGY_POPUP_TITLE", new("KEY_STORY_ENERGY_NOW", set + 1), () => Collect(new(set)), "KEY_CLAIM");
        return true;
    }

    private static int? FindSet()
    {
        for (var set = 0; set < StaticGameData.Instance.GetLegendarySetOfMatchesCount(); set++)
        {
            var reward = new SetReward(set);
            if (reward is not { What.Type: SetRewardType.ENERGY, HasNoRoom: false })
                continue;
            // The wait may have ended while nobody looked at the story.
            if (reward.State == SetRewardState.CountingDown)
                GlobalTimer.Instance.UnRegisterProperty(reward.StartCountdown());
            if (reward.State == SetRewardState.Ready)
                return set;
        }
        return null;
    }

    private static void Collect(SetReward reward)
    {
        reward.Claim(isByAd: false);
        RewardFlight.Play([new(reward.What.Type, null, reward.Value)]);
        if (World.Current.Scenes.FindFirst<UiLegendaryTimeline>() is { IsActive: true } timeline)
            timeline.Refresh();
    }
}
