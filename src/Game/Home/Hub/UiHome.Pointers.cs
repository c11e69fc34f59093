using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <content>The hand that shows a newcomer his way: into the story after the tutorial, and into the career when it opens.</content>
public sealed partial class UiHome
{
    private const string StoryIsNextKey = "KEY_STORY_IS_NEXT";

    private Spotlight? pointer;

    /// <summary>The next time that the player sees the tiles, he is shown the story's.</summary>
    public static void RecommendStory() => PlayerPrefsPlus.SetBool(StoryIsNextKey, true);

    /// <returns>Whether the hand is there.</returns>
    private bool PointTheWay() => pointer is { IsAlive: true } || PointToCareer() || PointToStory();

    private HomeTile? OpenTileOf(HomeEntry entry) =>
        IsHomeMiddlebarActive() && !entry.IsCutOff && Player.GetUserLevel() >= entry.Level ? mUiHomeMiddleBar.TileOf(entry) : null;

    private bool PointToStory()
    {
        if (!PlayerPrefsPlus.GetBool(StoryIsNextKey) || Player.LastUnlockedPlace != default || OpenTileOf(HomeEntries.Legendary) is not { } tile)
            return false;
        pointer = Spotlight.Show(tile.Button, I2Utility.Format("KEY_HOME_STORY_OPEN", HomeEntries.Career.Level), static () => PlayerPrefsPlus.DeleteKey(StoryIsNextKey));
        return true;
    }

    /// <summary>Leads a player to whom the career has opened into it, until he has had its first lesson.</summary>
    private bool PointToCareer()
    {
        if (!InternetReachabilityVerifier.IsVerified || OpenTileOf(HomeEntries.Career) is not { } tile)
            return false;
        Player.SynchPlayOffBowlingModeFtue();
        if (Player.IsPlayOffBowlingModeFtueCompleted() != 0)
            return false;
        pointer = Spotlight.Show(null, I2Utility.GetTermValue("KEY_HOME_CAREER_OPEN"), () =>
            pointer = Spotlight.Show(tile.Button, "", static () =>
            {
                PlayerPrefsPlus.SetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY", PlayerPrefsPlus.GetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY"));
                AnalyticsEvent.TournamentFTUEEvent("Click_Playoff_Home_Screen", "");
            }));
        return true;
    }
}
