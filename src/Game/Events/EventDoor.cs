using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Services;
using static Game.Data.EligibilityTypeEnum;

namespace Game.Events;

/// <summary>Lets a player into an event: whoever isn't in it meets its conditions and pays its fee once.</summary>
internal static class EventDoor
{
    private const string Participations = "KEY_EVENT_PARTICIPATED";
    private const string FirstVisitKey = "KEY_EVENT_FIRST_TIME_ENTRY_STATUS";

    private static ProfileManager Player => ProfileManager.Instance;

    /// <param name="entered">Is called when the event is the one that he plays.</param>
    public static void Open(EventData to, UiHome home, Action entered)
    {
        if (IsOver(to))
            return;
        if (to.mIsParticipated)
            Enter();
        else if (to.UnmetConditions() is { Count: > 0 } unmet)
            Dialogs.SayUnmet(unmet, first => LeadTo(first, home));
        else if (FeeOf(to) is { Count: > 0 } fee)
            PurchaseConfirmationPopup.Ask("KEY_EVENTENTRY_CONFIRMATION_POPUP_TITLE", "KEY_EVENTENTRY_CONFIRMATION_POPUP_INFO", fee, () => Pay(to, fee, EnterFirst));
        else
            EnterFirst();

        void EnterFirst()
        {
            // The matches of a live tournament don't stand among those of the events either.
            if (to.Config.eventCatagory != EventCatagory.TOURNAMENT_EVENT)
                Player.mUserProfile?._ProfilData.UpdateScore(Participations, "+1", saveToServer: true, TAG: "Participated");
            if (!to.Milestones.IsEmpty)
                PlayerPrefsPlus.SetBool(FirstVisitKey + to.mEventId, true);
            Enter();
        }

        void Enter()
        {
            EventFrameworkManager.Instance.SetAsPlayingEvent(to);
            entered();
        }
    }

    /// <summary>True once, when he has just entered it.</summary>
    public static bool IsFirstVisit(EventData to)
    {
        var isFirst = PlayerPrefsPlus.GetBool(FirstVisitKey + to.mEventId);
        if (isFirst)
            PlayerPrefsPlus.DeleteKey(FirstVisitKey + to.mEventId);
        return isFirst;
    }

    /// <summary>None for a condition that isn't paid.</summary>
    public static Cost? PriceOf(EligibilityData condition) => condition._Type switch
    {
        eEventTickets => new(RewardTypeEnum.eTickets, condition._Value),
        ePremium => new(RewardTypeEnum.ePremium, condition._Value),
        eGrind => new(RewardTypeEnum.eGrind, condition._Value),
        _ => null,
    };

    private static List<Cost> FeeOf(EventData entered) => [.. entered.Config.mEligibilityDataList.Select(PriceOf).OfType<Cost>()];

    // It may have ended under the question that is just answered.
    private static bool IsOver(EventData to)
    {
        if (to.HasEnded)
            Dialogs.Tell("KEY_EVENT_OVER_POPUP_TITLE", "KEY_EVENT_OVER_POPUP_INFO");
        return to.HasEnded;
    }

    // The list may be old by now: all is there, or nothing is taken.
    private static void Pay(EventData to, List<Cost> fee, Action enter)
    {
        if (IsOver(to))
            return;
        if (fee.Find(static part => !part.IsCovered) is { Amount: > 0 } missing)
        {
            missing.SayMissing();
            return;
        }
        Player.Together(() =>
        {
            fee.ForEach(static part => part.TryPay());
            enter();
        });
        int Paid(RewardTypeEnum kind) => fee.Find(part => part.Kind == kind).Amount;
        AnalyticsEvent.EventModeMatchEnter(to.mEventId, Player.GetUserName(), $"{Player.GetUserLevel()}", Paid(RewardTypeEnum.ePremium), Paid(RewardTypeEnum.eGrind), Paid(RewardTypeEnum.eTickets));
    }

    // To where the first condition can be met.
    private static void LeadTo(EligibilityTypeEnum condition, UiHome home)
    {
        if (condition is eLevel or eRP)
            home.OnClickLegendary();
        else if (PriceOf(new EligibilityData { _Type = condition }) is { } price)
            home.OnClickStore(price.StorePage);
        else
            home.OnClickPlayerCards();
    }
}
