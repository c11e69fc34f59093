/*
 * Links the events to the home screen for as long as the singleton lives. Created subscribes to
 * the home screen's questions and to the reward handler, and registers two greetings, one for
 * prizes and one for owed milestones. Tell answers a question with the ModeNews that Of builds
 * from each event. The greetings show one thing at a time, and each asks for the next when it is
 * done.
 */
using Game.App.Developer;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Events;

/// <summary>Tells the home screen of the events and of the live match, and says there what an event that is over has paid.</summary>
public sealed class EventNews : PlayerSingleton<EventNews>
{
    private const int LastOfPodium = 3;

    private readonly Subscriptions listening = new();
    private AutomaticRewardHandler prizes = null!;

    protected override void Created()
    {
        base.Created();
        // Set before the subscriptions, which take their events from it.
        prizes = GWHelper.Instance.mAutomaticRewardHandler;
        listening.To(HomeNews.Wanted, Tell);
        listening.To(prizes.OnNewEvent, Renew);
        listening.To(prizes.OnRewardReady, static () => UiHome.TellMore(Greetings.EventPrize));
        // The first function decides whether there is something to tell. ShowPrize relies on it
        // and takes the prize without a check of its own; the milestone below works alike.
        Greetings.EventPrize.ToldBy(() => prizes.GetReadyEventRewardHolderObj() != null, ShowPrize);
        Greetings.Milestone.ToldBy(static () => InternetReachabilityVerifier.IsVerified && OwedMilestones.Due != null, OfferMilestone);
        GeneralCommands.OfModes = EventCommands.All;
    }

    protected override void Destroyed() => listening.End();

    /// <summary>
    /// The order matters: the manager first drops its lists if the id is unknown, then the raised
    /// question comes back to Tell, which has them fetched again.
    /// </summary>
    private static void Renew(string eventId)
    {
        EventFrameworkManager.Instance.OnReceiveNewEventMsg(eventId);
        HomeNews.Wanted.Raise(HomeEntries.Events);
    }

    /// <summary>
    /// The event that teaches has no end, so it gets no countdown. The others hand over a function,
    /// so that the time is worked out whenever it is asked for.
    /// </summary>
    private static ModeNews Of(EventData shown) => new(shown.mEventName)
    {
        Picture = shown.Picture,
        When = shown.mEventType switch { EventTypeEnum.eCurrent => ModeNews.Stage.Running, EventTypeEnum.eFuture => ModeNews.Stage.ToCome, _ => ModeNews.Stage.Over },
        TimeLeft = shown.mIsFTUEEvent ? null : () => shown.TimeLeft,
        TopRewards = shown.Config.mEventRewardList.FirstOrDefault()?._RewardBlockList ?? [],
        FlagIds = shown.Config.eventCatagory == EventCatagory.TOURNAMENT_EVENT ? [.. new LiveMatch(shown).Sides.Select(static club => club._FlagId)] : [],
    };

    private void Tell(HomeEntry asked)
    {
        EventCatagory? kind = asked == HomeEntries.Events ? EventCatagory.LEAGUES_EVENT : asked == HomeEntries.LiveTournament ? EventCatagory.TOURNAMENT_EVENT : null;
        if (kind == EventCatagory.TOURNAMENT_EVENT)
            StaticGameData.Instance.FetchTournamentQMRelatedData();
        // The outcome is ignored: after a failure the list is empty or holds just the teaching
        // event, and the home screen is told that.
        if (kind != null)
            EventFrameworkManager.Instance.RequestForEvent(RequestTypeEnum.eHomePage, this, (_, events) =>
                HomeNews.Tell(asked, [.. events.Where(found => found.Config.eventCatagory == kind).Select(Of)]));
    }

    // The server has paid it. Whoever closes the game before he has seen it is told the next time.
    private void ShowPrize()
    {
        var prize = prizes.GetReadyEventRewardHolderObj()!;
        EventRewardsBlockPopup.Announce(prize, () =>
        {
            prizes.RemoveObj(prize);
            if (prize.GetRank() <= LastOfPodium)
                GameSocialAdapter.Instance.UnlockAchievement(Achievement.EventPodium);
            // The prize has been removed by now, so the greeting's condition looks at what is left
            // and doesn't bring the same one again.
            UiHome.TellMore(Greetings.EventPrize);
        });
    }

    private static void OfferMilestone() =>
        MilestoneClaims.Offer(OwedMilestones.Due!, static () => UiHome.TellMore(Greetings.Milestone));
}
