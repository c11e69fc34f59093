using Framework.Ui;
using Game.App.Screens;
using Game.Home;

namespace Game.Events;

/// <summary>An event in the list, and the door into it.</summary>
public sealed class UiEventLandingTile : Component
{
    public Button _Button = null!;
    public Picture _ImageBg = null!;

    /// <summary>Dims the picture of an event that has not begun.</summary>
    public SceneObject _Coming = null!;
    public Label _TextEventName = null!;
    public Label _Info = null!;
    public Countdown _Timer = null!;
    public SceneObject _EnterPanel = null!;
    public Label _TextEnter = null!;
    public Rows _Conditions = null!;

    /// <summary>Covers what a newcomer can't enter yet.</summary>
    public SceneObject _DisableObj = null!;

    /// <summary>What opens it to him. Nothing does once it is over.</summary>
    public SceneObject _CupFirst = null!;

    private EventData mEventData = null!;
    private UiHome mUiHome = null!;
    private UiEvents? mUiEvents;

    /// <param name="landingPage">Is loaded anew when the event begins or ends.</param>
    public void SetEventTileInfo(UiHome home, EventData shown, UiEvents? landingPage)
    {
        (mUiHome, mEventData, mUiEvents) = (home, shown, landingPage);
        var isOpen = shown.mEventType == EventTypeEnum.eCurrent;
        _ImageBg.Source = shown.Picture;
        _Coming.IsActive = shown.mEventType == EventTypeEnum.eFuture;
        _TextEventName.Text = shown.mEventName;
        _Info.Text = shown.mGWLeague?.description ?? I2Utility.Format("KEY_EVENT_OVERS", shown.Config.mEventDetailData._OverLimits[0]);
        _EnterPanel.IsActive = isOpen;
        _TextEnter.Term = shown.mIsParticipated ? "KEY_CONTINUE" : "KEY_ENTER";
        _Conditions.Show(isOpen && !shown.mIsParticipated ? shown.Config.mEligibilityDataList : [], static (EventConditionView view, EligibilityData condition) => view.Show(condition));
        _DisableObj.IsActive = EventTutorial.IsMatchDue && !shown.mIsFTUEEvent;
        _CupFirst.IsActive = shown.mEventType != EventTypeEnum.ePast;
        _Button.IsInteractable = !_DisableObj.IsActive && shown.mEventType != EventTypeEnum.eFuture;
        EventTimes.Show(_Timer, shown, () => mUiEvents?.RestartScreen());
    }

    public void OnEventTileClick()
    {
        if (mEventData.mEventType == EventTypeEnum.ePast)
            OnEventRewardClick();
        else
            EventDoor.Open(mEventData, mUiHome, Lead);
    }

    /// <summary>What the event pays, or has paid.</summary>
    public void OnEventRewardClick() => EventRewardsBlockPopup.Open(mEventData);

    private void Lead()
    {
        if (EventTutorial.IsTeamDue)
            mUiHome.OnClickEventCricketerSelection();
        else
            mUiHome.OnClickEventLeaderBoard();
    }
}
