/*
 * Offers a video that starts the event's milestone booster, and shows the state the booster is in.
 * Show must come first, as it sets the event that ShowAds and Refresh work on. Refresh draws
 * everything from the booster's present state and is called again after a watched video and at the
 * end of a countdown.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Events;

/// <summary>A video for double milestone points. While the booster runs, and while it rests, the button tells how long.</summary>
public sealed class EventBoosterButton : Component
{
    private const string AdName = "MP_Booster";

    public Button _Button = null!;
    public Label _Text = null!;
    public Countdown _Time = null!;

    private EventData? shown;

    public void Show(EventData of)
    {
        shown = of;
        Refresh();
    }

    public void ShowAds()
    {
        AnalyticsEvent.ADClicksEvent(AdName);
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.Milestone_Events, wasWatched =>
        {
            if (!wasWatched)
                return;
            AnalyticsEvent.AdWatchedEvent(AdName, gems: 0, coins: 0);
            shown!.Booster.ActivateBooster();
            Refresh();
        });
    }

    private void Refresh()
    {
        var (booster, isResting) = (shown!.Booster, shown.Booster.EBoosterState == BoosterState.COOLDOWNTIME);
        Object.IsActive = shown.Config.boosterData.activatedTime > 0 && !shown.HasEnded;
        _Button.IsInteractable = booster.AllowBoosterActivation && RewardedAd.CanBeOffered;
        if (booster.EBoosterState == BoosterState.NOT_ACTIVATED)
        {
            _Time.Stop();
            _Text.Term = "KEY_WATCH_A_VIDEO_TO_EARN_2X_MILESTONE_POINTS";
            return;
        }
        _Time._Term = isResting ? "KEY_MILESTONE_BOOSTER_WILL_BE_READY_IN" : "KEY_EARN_2X_MILESTONE_POINTS_FOR";
        var state = booster.EBoosterState;
        // The state is remembered because the time left belongs to it: once the booster moves on,
        // the countdown reads zero instead of the next state's time, and Refresh chooses the new
        // text.
        _Time.Follow(() => booster.EBoosterState == state ? booster.TimeLeft : TimeSpan.Zero, Refresh);
    }
}
