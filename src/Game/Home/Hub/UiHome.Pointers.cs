using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <content>The hand that shows a newcomer his way: into the story after the tutorial, and into the career when it opens.</content>
public sealed partial class UiHome
{
    private const string StoryIsNextKey = "KEY_STORY_IS_NEXT";

    private Spotlight? pointer;

    internal bool IsStoryNext => PlayerPrefsPlus.GetBool(StoryIsNextKey) && Player.LastUnlockedPlace == default && OpenTileOf(HomeEntries.Legendary) != null;

    /// <summary>The career is open to him, and he hasn't had its first lesson.</summary>
    internal bool IsCareerNext
    {
        get
        {
            if (!InternetReachabilityVerifier.IsVerified || OpenTileOf(HomeEntries.Career) == null)
                return false;
            Player.SynchPlayOffBowlingModeFtue();
            return Player.IsPlayOffBowlingModeFtueCompleted() == 0;
        }
    }

    /// <summary>The next time that the player sees the tiles, he is shown the story's.</summary>
    public static void RecommendStory() => PlayerPrefsPlus.SetBool(StoryIsNextKey, true);

    internal void PointToStory() => pointer = Spotlight.Show(OpenTileOf(HomeEntries.Legendary)!.Button, I2Utility.Format("KEY_HOME_STORY_OPEN", HomeEntries.Career.Level),
        static () => PlayerPrefsPlus.DeleteKey(StoryIsNextKey));

    internal void PointToCareer() => pointer = Spotlight.Show(null, I2Utility.GetTermValue("KEY_HOME_CAREER_OPEN"), () =>
        pointer = Spotlight.Show(OpenTileOf(HomeEntries.Career)!.Button, "", static () =>
        {
            PlayerPrefsPlus.SetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY", PlayerPrefsPlus.GetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY"));
            AnalyticsEvent.TournamentFTUEEvent("Click_Playoff_Home_Screen", "");
        }));

    private HomeTile? OpenTileOf(HomeEntry entry) => !entry.IsCutOff && !entry.IsLocked ? mUiHomeMiddleBar.TileOf(entry) : null;
}
