using Game.App.Screens;
using Game.Match;
using Game.Modes;

namespace Game.Tournaments;

/// <summary>Turns the settings of a quick match, or of a live tournament's, into the match that the match scene will play.</summary>
public static class QuickMatchEntry
{
    /// <summary>By <see cref="GameOvers"/>.</summary>
    public static readonly IReadOnlyList<int> kOvers = [2, 5, 10, 20, 50];

    /// <summary>Stores the settings, and forgets the match that was played before.</summary>
    public static void SetUp(QuickMatchPrefs prefs, GameMode mode)
    {
        prefs.Save(mode);
        GameEntryConfig.DeleteDataFile(SlotOf(mode));
        Configure(prefs, mode, isNew: true);
    }

    public static void Resume(QuickMatchPrefs prefs, GameMode mode)
    {
        Configure(prefs, mode, isNew: false);
        Enter();
    }

    /// <summary>Leaves for the match that has been set up.</summary>
    public static void Enter()
    {
        StaticGameData.Instance.OfPlayer.pIsRedirectFormFixture = true;
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    /// <summary>Three grounds have floodlights. The clubs always play under them, the countries every other time.</summary>
    public static StadiumMode TimeOfDay(StadiumName stadium, TeamType pool) =>
        stadium is StadiumName.Tarnwick or StadiumName.Riverside or StadiumName.Dunes && (pool == TeamType.PremierLeague || RandomSource.Play.Range(0, 2) == 1)
            ? StadiumMode.Night
            : StadiumMode.Day;

    /// <summary>The screen on which the sides are chosen.</summary>
    public static int TeamSelectionOf(GameMode mode) =>
        mode == GameMode.LIVETOURNAMENT_EVENT ? UiScreenID.SCREEN_LIVE_TOURNAMENT_EVENT_DETAIL_SCREEN : UiScreenID.SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN;

    private static string SlotOf(GameMode mode) => mode == GameMode.LIVETOURNAMENT_EVENT ? "LiveQM" : GameEntryConfig.QuickMatchSlot;

    private static void Configure(QuickMatchPrefs prefs, GameMode mode, bool isNew) => GameEntryConfig.SetGameEntryConfig(
        isNew, mode, GamePlayMode.BOTH, OfflineModeProfileData.ProfileDataFor.eForQuickMatch, SlotOf(mode),
        prefs.UserTeamId, prefs.OpponentTeamId, prefs.Overs, GameEntryConfig.QuickMatchIndex, (StadiumName)prefs.StadiumId, (StadiumMode)prefs.StadiumMode,
        isNew ? null : [.. prefs.UserPlayingXIIndices], isNew ? null : [.. prefs.OpponentPlayingXIIndices]);
}
