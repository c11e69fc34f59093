/*
 * Holds the launch, menu and settings events and the helpers that the rest of the class shares.
 * Most methods build an EventLine through Line and pass it on with Send. Those that call Services
 * go straight to AppServicesAnalytics and skip the twenty positions. Level, Mode and Profile come
 * from PlayerFacts and are read at the moment of the call.
 */
using Game.Engine;
using Game.Match;
using Game.Presentation.Sound;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <summary>
/// The catalogue of analytics events, one operation each. They are written to a file on this machine and go nowhere else.
/// Here: the start of the game, its menus and settings.
/// </summary>
public static partial class AnalyticsEvent
{
    /// <summary>Stands where an event would name the person, his account or his machine.</summary>
    internal const string Masked = "***";

    private const string FreshInstallKey = "KEY_IS_FRESH_INSTALL";

    private static readonly PerWorld<bool> HasLaunched = new();

    private static AppServicesAnalytics Services => AppServicesAnalytics.Instance;

    /// <summary>
    /// Does nothing if there is no profile, no user data or the install flag is already true.
    /// </summary>
    public static void GameInstallEvent()
    {
        if (Profile is not { pUserData.pGameInstall: false } profile)
            return;
        profile.FirstInstall();
        Line("GAMEINSTALL").Send();
    }

    /// <summary>
    /// Sends at most one line per world, as the flag is set before the line is built. The stored
    /// mark is read for the event first and cleared afterwards; clearing it earlier would report
    /// False on a fresh install. A missing key is not created.
    /// </summary>
    public static void GameLaunchEvent()
    {
        if (HasLaunched.Value)
            return;
        HasLaunched.Value = true;
        Line("GAMELAUNCH", PlayerPrefsPlus.GetBool(FreshInstallKey)).Send();
        if (PlayerPrefsPlus.HasKey(FreshInstallKey))
            PlayerPrefsPlus.SetBool(FreshInstallKey, false);
    }

    public static void DeviceDetails() =>
        Line("device_type", "Desktop", Masked, Machine.Model, Machine.Megabytes, Machine.System, Machine.Family, Machine.Graphics, Machine.Network).Send();

    /// <summary>
    /// Null becomes an empty text, so a skip at index 0 ("0") can be told from no skip at all.
    /// </summary>
    public static void FtueEvent(string tutorial, bool isSkipped, int skipIndex, int attempts) =>
        Line("FTUE", tutorial, isSkipped ? skipIndex : null, attempts >= 1 ? attempts : null).Send();

    public static void MainMenuNavigationEvent(string screen) => Line("Main_Menu_Nav", screen).Level().Balances().Send();

    public static void SettingNavigationEvent(string screen) => Line("Setting_Nav_Screen", screen).Level().Balances().Send();

    public static void FBLoginEvent(string kind) => Line("FB_Login", kind, Masked, Masked).Level().Source().AllBalances().Send();

    /// <summary>
    /// In a mode with neither tier nor rank, level 12 stays "12" in position 9; otherwise each adds
    /// a dot and its value.
    /// </summary>
    public static void PlayerLevelUpEvent() =>
        Line("Player_Level_Up", Level, Mode).Standing(Level + TierIfAny + RankIfAny).Source().AllBalances().Send();

    /// <summary>
    /// The level is part of the event's name, so level 5 sends "Rank_5" with positions 1 to 8
    /// empty.
    /// </summary>
    public static void RankUpEvent(int level) => Line($"Rank_{level}").LevelAndRank().AllBalances().Send();

    public static void OnAppKillEvent(string screen) => Line("App_Kill", screen).Standing(Level + TierIfAny + RankIfAny).AllBalances().Send();

    public static void ControlChangedEvent(BallPathController.UserInputControlType control) =>
        Line("Controls", Mode, control).Level().AllBalances().Send();

    public static void CommentaryLanguageChangedEvent(CommentaryLanguage language, bool isFirstLogin) =>
        Line("Commentary", Mode, language, isFirstLogin ? "First_Login" : "").Level().AllBalances().Send();

    public static void GraphicsQualityChangedEvent(string quality) => Line("Graphics_Quality", quality).Level().AllBalances().Send();

    public static void Ravlo_CornerEvent(string videoId) => Line("Ravlo_Corner", videoId).Level().Balances().Send();

    /// <summary>
    /// Goes out even before the sign-in, unlike the calls to Services below, which are dropped
    /// until then.
    /// </summary>
    public static void FBUnlockSetEvent(string eventName) => Services.AnalyticsEvent(eventName);

    public static void FBUnlockAchievementEvent(string achievementId) => Services.UnlockAchivement(achievementId);

    public static void FBTutorialBeginEvent() => Services.FTUEBeginEvent();

    public static void FBTutorialEndEvent() => Services.FTUEEndEvent();

    public static void FBLevelUpEvent(int level) => Services.LevelUpEvent(level);

    public static void FBScreenEvents(string screen, string screenClass)
    {
        // Stricter than the sink's own check, which also lets events pass while the launch data
        // isn't there yet.
        if (Global._IsAppServicesEnabled == 1)
            Services.SetScreenName(screen, screenClass);
    }

    /// <summary>
    /// A string array given as the only value would be spread over the positions, one element in
    /// each.
    /// </summary>
    private static EventLine Line(string name, params object?[] first) => new(name, first);

    private static string YesNo(bool answer) => answer ? "Yes" : "No";

    private static string Teams(GamePlayMode side, string ownTeam, string opponent) => $"{side}.{ownTeam}.{opponent}";

    /// <summary>Eleven names in six positions.</summary>
    private static IEnumerable<string> InPairs(string[] players) => players.Chunk(2).Select(static pair => string.Join('.', pair));
}
