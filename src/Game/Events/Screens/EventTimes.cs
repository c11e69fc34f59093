using Framework.Ui;
using Game.App.Screens;

namespace Game.Events;

/// <summary>How long an event still runs, or until it begins.</summary>
internal static class EventTimes
{
    /// <param name="changed">Is called once when it begins or ends.</param>
    public static void Show(Countdown label, EventData shown, Action? changed = null)
    {
        label.Object.IsActive = !shown.mIsFTUEEvent;
        if (shown.mIsFTUEEvent)
            return;
        if (shown.HasEnded)
        {
            label.Stop();
            label.Object.GetComponentInChildren<Label>()!.Term = "KEY_EVENTOVER";
            return;
        }
        label._Term = shown.mEventType == EventTypeEnum.eFuture ? "KEY_EVENT_STARTS_IN" : "KEY_EVENT_ENDS_IN";
        label.Follow(() => shown.TimeLeft, () =>
        {
            if (shown.HasEnded)
                Show(label, shown);
            changed?.Invoke();
        });
    }
}
