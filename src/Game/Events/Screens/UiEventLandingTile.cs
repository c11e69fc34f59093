using Framework.Ui;
using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Services;
using static Game.Data.EligibilityTypeEnum;

namespace Game.Events;

/// <summary>An event in the list, and the door into it.</summary>
public sealed class UiEventLandingTile : Component
{
    private const string Participations = "KEY_EVENT_PARTICIPATED";

    public Button _Button = null!;
    public Picture _ImageBg = null!;
    public Label _TextEventName = null!;
    public Label _Info = null!;
    public Countdown _Timer = null!;
    public SceneObject _EnterPanel = null!;
    public Label _TextEnter = null!;
    public Rows _Conditions = null!;

    /// <summary>Covers what a newcomer can't enter yet.</summary>
    public SceneObject _DisableObj = null!;

    private EventData mEventData = null!;
    private UiHome mUiHome = null!;
    private UiEvents? mUiEvents;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <param name="landingPage">Is loaded anew when the event begins or ends.</param>
    public void SetEventTileInfo(UiHome home, EventData shown, UiEvents? landingPage)
    {
        (mUiHome, mEventData, mUiEvents) = (home, shown, landingPage);
        var isOpen = shown.mEventType == EventTypeEnum.eCurrent;
        _ImageBg.Source = shown.Picture;
        _TextEventName.Text = shown.mEventName;
        _Info.Text = shown.mGWLeague?.description ?? I2Utility.Format("KEY_EVENT_OVERS", shown.Config.mEventDetailData._OverLimits[0]);
        _EnterPanel.IsActive = isOpen;
        _TextEnter.Term = shown.mIsParticipated ? "KEY_CONTINUE" : "KEY_ENTER";
        _Conditions.Show(isOpen && !shown.mIsParticipated ? shown.Config.mEligibilityDataList : [], static (EventConditionView view, EligibilityData condition) => view.Show(condition));
        _DisableObj.IsActive = EventTutorial.IsMatchDue && !shown.mIsFTUEEvent;
        _Button.IsInteractable = !_DisableObj.IsActive && shown.mEventType != EventTypeEnum.eFuture;
        EventTimes.Show(_Timer, shown, () => mUiEvents?.RestartScreen());
    }

    public void OnEventTileClick()
    {
        if (mEventData.mEventType == EventTypeEnum.ePast)
            OnEventRewardClick();
        else if (mEventData.mIsParticipated)
            Open();
        else if (mEventData.UnmetConditions() is { Count: > 0 } unmet)
            SayWhatIsMissing(unmet);
        else if (Fee() is { Count: > 0 } fee)
            PurchaseConfirmationPopup.Ask("KEY_EVENTENTRY_CONFIRMATION_POPUP_TITLE", "KEY_EVENTENTRY_CONFIRMATION_POPUP_INFO", fee, () => Pay(fee));
        else
            Enter();
    }

    /// <summary>What the event pays, or has paid.</summary>
    public void OnEventRewardClick() => EventRewardsBlockPopup.Open(mEventData);

    private static Cost? PriceOf(EligibilityData condition) => condition._Type switch
    {
        eEventTickets => new(RewardTypeEnum.eTickets, condition._Value),
        ePremium => new(RewardTypeEnum.ePremium, condition._Value),
        eGrind => new(RewardTypeEnum.eGrind, condition._Value),
        _ => null,
    };

    private List<Cost> Fee() => [.. mEventData.Config.mEligibilityDataList.Select(PriceOf).OfType<Cost>()];

    // The list may be old by now: all is there, or nothing is taken.
    private void Pay(List<Cost> fee)
    {
        if (fee.Find(static part => !part.IsCovered) is { Amount: > 0 } missing)
        {
            missing.SayMissing();
            return;
        }
        Player.Together(() =>
        {
            fee.ForEach(static part => part.TryPay());
            Enter();
        });
        int Paid(RewardTypeEnum kind) => fee.Find(part => part.Kind == kind).Amount;
        AnalyticsEvent.EventModeMatchEnter(mEventData.mEventId, Player.GetUserName(), $"{Player.GetUserLevel()}", Paid(RewardTypeEnum.ePremium), Paid(RewardTypeEnum.eGrind), Paid(RewardTypeEnum.eTickets));
    }

    private void Enter()
    {
        Player.mUserProfile?._ProfilData.UpdateScore(Participations, "+1", saveToServer: true, TAG: "Participated");
        Open();
    }

    private void Open()
    {
        EventFrameworkManager.Instance.SetAsPlayingEvent(mEventData);
        if (EventTutorial.IsTeamDue)
            mUiHome.OnClickEventCricketerSelection();
        else
            mUiHome.OnClickEventLeaderBoard();
    }

    // The button leads to where the first condition can be met.
    private void SayWhatIsMissing(List<EligibilityData> unmet)
    {
        var first = eNone;
        NotCurrencyPopup? popup = null;
        popup = (NotCurrencyPopup?)UiScreenManager.pInstance?.ShowPopup("PfNotCurrencyPopup", Answered, aCanDissmissFromOutSide: true);
        first = popup?.SetIcon(unmet) ?? eNone;

        void Answered(int button)
        {
            popup?.Hide();
            if (button == UiDialog.BTN_OK)
                LeadTo(first);
        }
    }

    private void LeadTo(EligibilityTypeEnum condition)
    {
        if (condition is eLevel or eRP)
            mUiHome.OnClickLegendary();
        else if (PriceOf(new EligibilityData { _Type = condition }) is { } price)
            mUiHome.OnClickStore(price.StorePage);
        else
            mUiHome.OnClickPlayerCards();
    }
}
