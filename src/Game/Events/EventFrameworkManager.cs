using Game.Backend;
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Events.EventTypeEnum;
using Hub = Game.Backend.Events.Leagues;

namespace Game.Events;

/// <summary>What a screen shows of the events: the first list that has any, or all of them.</summary>
public enum RequestTypeEnum
{
    eHomePage,
    eEventLandingPage,
}

/// <summary>
/// The player's events. It fetches the three lists of the server, running, coming and past, keeps them until one of them has begun
/// or ended, and books every match at its decision.
/// </summary>
public sealed class EventFrameworkManager : PlayerSingleton<EventFrameworkManager>
{
    /// <summary>Names the event whose match has begun. A match that was never decided ends the streak there.</summary>
    public const string UnfinishedMatchKey = "RESET_WINSTREAK";

    private static readonly EventTypeEnum[] Order = [eCurrent, eFuture, ePast];

    /// <summary>All three, or none.</summary>
    private Dictionary<EventTypeEnum, List<EventData>> lists = [];

    private readonly SharedQuestion<ResponseTypeEnum> question = new();
    private bool isMatchOn;

    /// <summary>The one that he has opened last.</summary>
    public EventData? mPlayingEvent { get; private set; }

    /// <summary>What the last match has brought; the result screens show it.</summary>
    public EventMatchResult? LastResult { get; private set; }

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Answers once, perhaps before it returns; not when the asker is gone by then.</summary>
    public void RequestForEvent(RequestTypeEnum view, Component asker, Action<ResponseTypeEnum, List<EventData>> answered)
    {
        if (!InternetReachabilityVerifier.IsVerified || Player.mUserProfile is not { pUser: var user })
        {
            Answer(ResponseTypeEnum.eNoInternet);
            return;
        }
        if (lists.Values.Any(static list => list.Exists(static known => known.IsOutdated)))
        {
            UnloadEvent();

            // One that has just ended may have paid him, and the game learns of that only from its news.
            GWHelper.Instance.mAutomaticRewardHandler.LookForRewards();
        }
        if (lists.Count == Order.Length)
            Answer(ResponseTypeEnum.eSuccess);
        else if (question.IsFirst(asker, Answer))
            Fetch(user);

        void Answer(ResponseTypeEnum outcome)
        {
            var shown = Show(view, outcome);
            answered(outcome == ResponseTypeEnum.eSuccess && shown.Count == 0 ? ResponseTypeEnum.eNoEvents : outcome, shown);
        }
    }

    /// <summary>Opens an event, and enters it if he isn't in it.</summary>
    public void SetAsPlayingEvent(EventData opened)
    {
        mPlayingEvent = opened;
        if (!opened.mIsParticipated && Player.mUserProfile is { pUser: var user })
        {
            opened.mGWLeague?.JoinLeague(user, opened.mEventId);
            Player.EnterToEvent(opened.mEventId);
        }
    }

    /// <summary>From here on a match of that event counts: one that is never decided has broken its streak.</summary>
    public void MatchBegins(EventData played)
    {
        isMatchOn = true;
        PlayerPrefsPlus.SetString(UnfinishedMatchKey, played.mEventId);
        played.Board.MatchBegins();
        // The first match, which explains the events, waits for him.
        if (played.mIsFTUEEvent)
            return;
        var streak = played.Progress._WinStreakCnt;
        LocalizationKey[] cost = streak > 0 ? [new("KEY_STREAK_LOST", streak, 0)] : [];
        MatchUnderWay.Begin([new("KEY_EVENT_LEFT_BODY", played.mEventName), .. cost]);
    }

    /// <summary>The newest state of the running event with that id, if it still runs.</summary>
    public EventData? GetEventDataFromId(string id) => lists.GetValueOrDefault(eCurrent)?.Find(running => running.mEventId == id);

    /// <summary>A server's message tells of an event: the lists are fetched anew when it is unknown.</summary>
    public void OnReceiveNewEventMsg(string id)
    {
        if (!lists.Values.Any(list => list.Exists(known => known.mEventId == id)))
            UnloadEvent();
    }

    public void UnloadEvent() => lists = [];

    protected override void Created()
    {
        base.Created();
        EMStateApplyGameRule.OnEventMatchDecided.Add(Book);
        ModeFacts.Now.PlayingEvent = () => mPlayingEvent is { Config.eventCatagory: EventCatagory.TOURNAMENT_EVENT } live ? EventReports.FactsOf(live) : null;
    }

    protected override void Destroyed() => EMStateApplyGameRule.OnEventMatchDecided.Remove(Book);

    // A match that was left unfinished has broken the streak of its event; the one that is on has not.
    private void CheckForResetWinStreak()
    {
        var unfinished = PlayerPrefsPlus.GetString(UnfinishedMatchKey);
        if (isMatchOn || unfinished.Length == 0)
            return;
        Player.Together(() =>
        {
            if (Player.GetParticipatedEventInfo(unfinished) is { } progress)
                Player.SaveEventProgression(progress with { _WinStreakCnt = 0 }, updateOnServer: true);
            PlayerPrefsPlus.DeleteKey(UnfinishedMatchKey);
        });
    }

    private void Fetch(GWUser user)
    {
        var (hasFailed, fetched) = (false, new Dictionary<EventTypeEnum, List<EventData>>());
        var (limits, tag) = (StaticGameData.Instance.pEventModeGlobalData, nameof(EventFrameworkManager));
        OneReply.Await(Hub.OnRunningLeaguesRetrieved, Hub.OnRunningLeaguesRequestFailed, tag, Take(eCurrent), Miss(eCurrent));
        OneReply.Await(Hub.OnFutureLeaguesRetrieved, Hub.OnFutureLeaguesRequestFailed, tag, Take(eFuture), Miss(eFuture));
        OneReply.Await(Hub.OnPastLeaguesRetrieved, Hub.OnPastLeaguesRequestFailed, tag, Take(ePast), Miss(ePast));
        GWManager.FetchRunningLeagues(user, tag);
        GWManager.FetchFutureLeagues(user, 0, (uint)Math.Max(1, limits._EventDashBoard_MaxFutureEvents), tag);
        GWManager.FetchPastLeagues(user, [new("end_time", SortOrder.SORT_DESC)], 0, (uint)Math.Max(1, limits._EventDashBoard_MaxPastEvents), tag);

        Action<List<GWLeague>> Take(EventTypeEnum kind) => leagues => Fetched(kind, leagues.ConvertAll(league => new EventData(league, kind)));

        // The server tells of an empty list as of a failure without a code.
        Action<GWException> Miss(EventTypeEnum kind) => error =>
        {
            hasFailed |= error.err_code != 0;
            Fetched(kind, []);
        };

        void Fetched(EventTypeEnum kind, List<EventData> events)
        {
            fetched[kind] = events;
            if (fetched.Count < Order.Length)
                return;
            lists = hasFailed ? [] : fetched;
            question.Answer(hasFailed ? ResponseTypeEnum.eNoInternet : ResponseTypeEnum.eSuccess);
        }
    }

    private List<EventData> Show(RequestTypeEnum view, ResponseTypeEnum outcome)
    {
        List<EventData> shown = EventTutorial.IsMatchDue ? [new(StaticGameData.Instance._EventSpecificFTUE)] : [];
        if (outcome != ResponseTypeEnum.eSuccess)
            return shown;
        CheckForResetWinStreak();
        var known = Order.Select(lists.GetValueOrDefault).OfType<List<EventData>>().Where(static list => list.Count > 0);
        return [.. shown, .. view == RequestTypeEnum.eHomePage ? known.FirstOrDefault() ?? [] : known.SelectMany(static list => list)];
    }

    private void Book(ScoreCard card, GameResult result)
    {
        isMatchOn = false;
        MatchUnderWay.End();
        if (mPlayingEvent is not { } played)
            return;
        LastResult = EventMatchResult.Of(played, card, Player.mCurrPlayingMatchData!, result);
        LastResult.Book();
    }
}
