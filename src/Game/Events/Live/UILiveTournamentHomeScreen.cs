/*
 * The entry screen of the live tournament, with the list of matches, the top of the club table and
 * a count of spectators. Fill hides what is old and calls RestartScreen, which runs Load once
 * there is a connection. HandleEventResponse then draws the tiles and picks the current match, and
 * Tick keeps the spectator count fresh from it. Tiles call RestartScreen again when a match begins
 * or ends.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Modes;
using Game.Services;

namespace Game.Events;

/// <summary>The live tournament: today's match, those to come, and how the clubs stand.</summary>
public sealed class UILiveTournamentHomeScreen : ModeScreen
{
    private const int MostClubs = 6;

    public Rows _Events = null!;
    public Widget _List = null!;
    public Label _NoEvent = null!;
    public LivePointsTable _Clubs = null!;
    public SceneObject _Crowd = null!;
    public Label LiveCountText = null!;

    /// <summary>
    /// The current match, or null if none is running. Tick does nothing without it.
    /// </summary>
    private EventData? live;
    /// <summary>
    /// The minute for which the count was last written. Minutes run from 0 to 59, so the -1 set
    /// with each new list makes the next Tick write it at once.
    /// </summary>
    private int shownMinute;

    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_HOME_SCREEN;

    public override void OnBack() => mUiHome.OnClickHome();

    /// <summary>Asks for the list again: a match has begun or ended.</summary>
    public void RestartScreen() => Dialogs.WhenConnected(Load, mUiHome.OnClickHome);

    public void OnGlobalLeaderboardClick() => mUiHome.OnGlobalLeaderboardClick();

    public void OnTeamLeaderboardClick() => mUiHome.OnTeamLeaderboardClick();

    public void OnRulesButtonClick() => LiveRulesPopup.Open();

    protected override void Fill()
    {
        AnalyticsEvent.MainMenuNavigationEvent("LIVE_TOURNAMENT");
        AnalyticsEvent.FBScreenEvents("LiveTournamentEvent_HomeScreen", "LIVE_TOURNAMENT");
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        (_Crowd.IsActive, _List.Object.IsActive, _NoEvent.Text) = (false, false, "");
        LiveStake.ReturnUnused();
        RestartScreen();
    }

    protected override void Tick()
    {
        base.Tick();
        // The count is worked out again only when the minutes part of the time left changes: from
        // 5:30:40 to 5:30:10 nothing happens, at 5:29:59 it is written anew.
        if (live is { HasEnded: false, TimeLeft: { Minutes: var minute } left } && minute != shownMinute)
            (LiveCountText.Text, shownMinute) = (LiveCrowd.Words(live.mGWLeague!.Value.start_time, left), minute);
    }

    private void Load()
    {
        _LoadingBar.IsActive = true;
        EventFrameworkManager.Instance.RequestForEvent(RequestTypeEnum.eEventLandingPage, this, HandleEventResponse);
        // The club table has its own request, loading sign and failure message, so the two replies
        // may come in any order.
        _Clubs.Load(MostClubs);
    }

    private void HandleEventResponse(ResponseTypeEnum outcome, List<EventData> events)
    {
        // The player may have left the screen before the reply came.
        if (!Object.IsActive)
            return;
        _LoadingBar.IsActive = false;
        // Only a missing connection stops here and offers another try. Any other outcome goes on
        // with the events that were handed over, and an empty list ends in the message below.
        if (outcome == ResponseTypeEnum.eNoInternet)
        {
            Dialogs.AskToRetry(RestartScreen, mUiHome.OnClickHome);
            return;
        }
        // Past matches are dropped, so the list holds the current match and those to come.
        var matches = events.FindAll(static each => each.Config.eventCatagory == EventCatagory.TOURNAMENT_EVENT && each.mEventType != EventTypeEnum.ePast);
        live = matches.Find(static match => match.mEventType == EventTypeEnum.eCurrent);
        (_Crowd.IsActive, shownMinute) = (live != null, -1);
        _List.Object.IsActive = matches.Count > 0;
        _Events.Show(matches, (UILiveTournamentEventTile tile, EventData match) => tile.SetEventTileInfo(mUiHome, match, this));
        if (matches.Count == 0)
            _NoEvent.Term = "KEY_LIVE_TOURNAMANT_NO_EVENT_TEXT";
        // The rules wait until the list has arrived, so they don't open over the question about a
        // lost connection.
        LiveRulesPopup.OpenOnce();
        AnalyticsEvent.LiveTournament_EventList(matches.Select(EventReports.FactsOf));
    }
}
