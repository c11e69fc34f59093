/*
 * Loads the league events from the server and lists them as tiles. Fill hides the list and hands
 * RestartScreen to the display-name gate, by way of a welcome dialog when the tutorial team is due
 * and the player has not been welcomed. RestartScreen runs Load once connected, and
 * HandleEventResponse then either shows the tiles or opens a dialog.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Events;

/// <summary>All events: those that run, those to come, and the last few that are over.</summary>
public sealed class UiEvents : ModeScreen
{
    public Rows _Events = null!;
    public Widget _List = null!;

    protected override int Id => UiScreenID.SCREEN_EVENTS;

    private static EventFrameworkManager Events => EventFrameworkManager.Instance;

    public override void OnBack() => mUiHome.OnClickHome();

    /// <summary>Asks for the list again: an event has begun or ended.</summary>
    public void RestartScreen() => Dialogs.WhenConnected(Load, mUiHome.OnClickHome);

    protected override void Fill()
    {
        AnalyticsEvent.MainMenuNavigationEvent("Events");
        AnalyticsEvent.FBScreenEvents("LiveEvent_HomeScreen", "EVENTMODE");
        ProfileManager.Instance.InitEventModeSpecific();
        // Only Fill hides the list; a reload through RestartScreen leaves the present tiles up
        // while the answer is awaited.
        _List.Object.IsActive = false;
        if (EventTutorial.IsTeamDue && !ProfileManager.Instance.mUserData.pIsWelComeEvent)
            Dialogs.Tell("KEY_WELCOME_POPUP_TITLE", "KEY_WELCOME_POPUP_INFO", Welcome, "KEY_CONTINUE", BackKey.IsRefused);
        else
            UIDisplayNamepopup.Gate(RestartScreen);
    }

    protected override IEnumerator<Wait> LoadOwnTables() => Need(this, FileDownloadCheckPoint.eEventModeCheckPoint).GetEnumerator();

    private void Welcome()
    {
        ProfileManager.Instance.WelocmeEventCompleted();
        UIDisplayNamepopup.Gate(RestartScreen);
    }

    private void Load()
    {
        _LoadingBar.IsActive = true;
        Events.RequestForEvent(RequestTypeEnum.eEventLandingPage, this, HandleEventResponse);
    }

    private void HandleEventResponse(ResponseTypeEnum outcome, List<EventData> events)
    {
        // The answer can arrive after the player has left; dropping it keeps its dialogs from
        // opening over another screen.
        if (!Object.IsActive)
            return;
        _LoadingBar.IsActive = false;
        var shown = events.FindAll(static each => each.Config.eventCatagory == EventCatagory.LEAGUES_EVENT);
        // Being offline matters only when there is nothing to list: with eNoInternet and three
        // league events, those three are still shown.
        if (outcome == ResponseTypeEnum.eNoInternet && shown.Count == 0)
            Dialogs.AskToRetry(RestartScreen, mUiHome.OnClickHome);
        else if (shown.Count == 0)
            Dialogs.Tell("KEY_NO_EVENTS_TITLE", "KEY_NO_EVENT_RUNNING", mUiHome.OnClickHome, "KEY_HOME");
        else
            Show(shown);
    }

    private void Show(List<EventData> events)
    {
        _List.Object.IsActive = true;
        _Events.Show(events, (UiEventLandingTile tile, EventData shown) => tile.SetEventTileInfo(mUiHome, shown, this));
        // Has to follow _Events.Show, because the spotlight looks for its tile among the rows
        // filled there.
        if (EventTutorial.IsFarewellDue)
            Spotlight.Show(_Events.Object.GetComponentInChildren<UiEventLandingTile>()?.GetComponent<Widget>(), I2Utility.GetTermValue("KEY_FTUE_LEADERBOARD_SCREEN"), EventTutorial.Finish);
    }
}
