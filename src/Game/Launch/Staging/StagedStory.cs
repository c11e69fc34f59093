namespace Game.Launch;

/// <summary>Takes the player some way into the star's story, for looking at the timeline and for tests.</summary>
public static class StagedStory
{
    /// <summary>Counts the first matches as won, without paying for them. His XP still decides which sets open.</summary>
    public static void Win(int matches)
    {
        var (player, tables) = (ProfileManager.Instance, StaticGameData.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchLegendaryRelatedData();
        player.InitLegendaryProgressionData();
        foreach (var place in LegendaryPlace.All.Where(static place => place.IsMatch).Take(matches))
        {
            player.SetIndex(place.Set, place.Item);
            player.UpdateLegendaryModeWinString(place.Index);
            player.SaveLinearProgression(place.Set, forceUpdate: false);
        }
        player.SaveLegendaryProgressionData(true);
    }

    /// <summary>Ten matches won, the rewards of two sets waiting and the third about to be unlocked.</summary>
    internal static void Show(Home.UiHome home)
    {
        Win(10);
        for (var set = 0; set < 2; set++)
        {
            ProfileManager.Instance.UpdateTimerLegendaryModeSetReward(set);
            ProfileManager.Instance.UpdateLegendaryModeSetReward(set);
        }
        home.OnClickLegendary();
    }
}
