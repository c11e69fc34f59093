/*
 * Steers the game from whatever is on screen towards the next match, deciding afresh on each call
 * from Top and the components in the current world. GoOn clears away what interrupts, while
 * ToStory and ToSeries head for a goal and go back or through a home entry when they are
 * elsewhere. None of them waits for a result, so reaching a goal takes repeated calls. Between
 * calls only the last dialog turned down is remembered.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.App.Texts;
using Game.Career;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Services;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>Finds the way between matches with mouse and keys. Each call is one look at the screen and at most one press.</summary>
internal sealed class WayFinder(WatchedGame game)
{
    /// <summary>
    /// Keeps GoOn from pressing Escape twice on one dialog: if it is still on top at the next look,
    /// it falls through to the later cases.
    /// </summary>
    private UiDialog? turnedDown;

    /// <summary>He is on a screen of the home, and nothing there asks for him.</summary>
    public static bool IsFree => !IsBetweenScenes && !Spotlight.IsShown && !RewardFlight.IsPlaying && UiHome.Current is { IsReady: true, pIsLevelUpInProgress: false } && Top switch
    {
        UISeasonModeFixture fixtures => fixtures.IsIdle,
        UiLegendaryTimeline timeline => timeline.IsReady && !timeline._Blocker.IsActive,
        UiDialog or UISeasonModeTargetScreen => false,
        _ => true,
    };

    /// <summary>He only sees that on the timeline.</summary>
    public static bool HasRewardToClaim => Top is UiLegendaryTimeline && RewardToClaim != null;

    private static LegendaryDetails? RewardToClaim =>
        All<UiTimelineItem>().Find(static item => item.Card is SetRewardCard { _ClaimBadge.IsActive: true })?.Details;

    /// <summary>Takes what he is given and turns down what he is offered.</summary>
    public void GoOn()
    {
        if (IsBetweenScenes || RewardFlight.IsPlaying)
            return;
        // The first match wins, so a spotlight goes before any dialog, and the token question
        // before the general refusal.
        switch (Top)
        {
            case var _ when Spotlight.IsShown:
                game.Press(Key.Enter);
                break;
            // One call ticks the acceptance; a later one finds it on and clicks the button.
            case null when All<LoadStartupScenePermission>() is [var welcome]:
                Click(welcome._AcceptanceToggle.IsOn ? welcome._IAgreeBtn : welcome._AcceptanceToggle);
                break;
            case TillSheet:
                game.Find("He has been led to the till");
                game.Press(Key.Escape);
                break;
            case UiDialog entry when AsksForTokens(entry):
                Click(entry._TextButton[0].Object.GetComponentInParents<Button>());
                break;
            case UiDialog dialog when dialog != turnedDown && !IsGift(dialog):
                turnedDown = dialog;
                game.Press(Key.Escape);
                break;
            case UiLegendaryModeLose lose when Ambition.LacksEnergy:
                Click(lose._Buttons.Children.OfType<Button>().LastOrDefault());
                break;
            // Null matches this pattern too, so Enter is also pressed when nothing is on top.
            // Gifts that passed the Escape case are taken here.
            case not (UISeasonModeFixture or UiLegendaryTimeline or UiHome):
                game.Press(Key.Enter);
                break;
        }
    }

    public void ToStory()
    {
        if (Top is not UiLegendaryTimeline timeline)
        {
            GoBackOrInto(HomeEntries.Legendary);
            return;
        }
        var next = ProfileManager.Instance.LastUnlockedPlace;
        // A waiting reward goes before the last unlocked place. Index 7 seen from page 4 gives 3,
        // so Right three times; index 2 gives -2, so Left twice. The newly made details are found
        // only through equality by value.
        var pages = LegendaryDetails.All().IndexOf(RewardToClaim ?? new(next.Set, next.Item)) - timeline._Timeline.Page;
        if (pages == 0)
            game.Press(Key.Enter);
        for (var page = 0; page < Math.Abs(pages); page++)
            game.Press(pages < 0 ? Key.Left : Key.Right);
    }

    public void ToSeries(string id)
    {
        switch (Top)
        {
            case UiSeasonMainScreen door:
                Click(door._ClassicPlayOff);
                break;
            case UiSeasonAllSeasonList:
                Click(All<UISeriesTile>().Find(tile => tile.Season?.SeasonId == id)?.Button);
                break;
            // The condition covers both screens: while another series is current they reach the
            // default and are left with Escape.
            case UISeasonModeSeriesTeamSelection or UISeasonModeFixture when StaticGameData.Instance.OfPlayer.CurrentSeasonId == id:
                game.Press(Key.Enter);
                break;
            default:
                GoBackOrInto(HomeEntries.Career);
                break;
        }
    }

    private static bool IsGift(UiDialog dialog) => dialog is ClaimPopup or LevelUpPopup || dialog.Object.Name.Contains("DailyReward", StringComparison.Ordinal);

    /// <summary>For the series that he has just chosen.</summary>
    private static bool AsksForTokens(UiDialog dialog) =>
        StaticGameData.Instance.GetSeasonModeData() is { } series && dialog._TextTitle?.Text == I2Utility.Format("KEY_SERIES_ENTRY_TITLE", series.SeasonName);

    private static List<T> All<T>()
        where T : Component
    {
        var found = new List<T>();
        World.Current.Scenes.FindAll(found);
        return found;
    }

    private void GoBackOrInto(HomeEntry entry)
    {
        if (Top is UiHome home)
            Click(home.mUiHomeMiddleBar.ButtonOf(entry));
        else
            game.Press(Key.Escape);
    }

    /// <summary>
    /// Passes over null and controls that take no input, so a failed search can be handed in and
    /// tried again at the next look.
    /// </summary>
    private void Click(Control? control)
    {
        if (control is { AcceptsInput: true })
            game.Click(control);
    }
}
