namespace Game.Events;

/// <summary>
/// Doubles the milestone points of an event for a while, and then rests. All follows from one stored moment, the end of its
/// last run, so nothing has to be awake when it changes.
/// </summary>
public sealed class EventBooster(string eventId, BoosterData times)
{
    private string Key => eventId + "StartBooster";

    public BoosterState EBoosterState =>
        TimeSincePowerEnded < TimeSpan.Zero ? BoosterState.ACTIVATED
        : TimeSincePowerEnded < Rest ? BoosterState.COOLDOWNTIME
        : BoosterState.NOT_ACTIVATED;

    /// <summary>Until the next change; zero when none is due.</summary>
    public TimeSpan TimeLeft => EBoosterState switch
    {
        BoosterState.ACTIVATED => -TimeSincePowerEnded!.Value,
        BoosterState.COOLDOWNTIME => Rest - TimeSincePowerEnded!.Value,
        _ => TimeSpan.Zero,
    };

    /// <summary>The event has none without a duration.</summary>
    public bool AllowBoosterActivation => times.activatedTime > 0 && EBoosterState == BoosterState.NOT_ACTIVATED;

    private TimeSpan Rest => TimeSpan.FromSeconds(times.cooldownTime);

    private TimeSpan? TimeSincePowerEnded => UtcText.Read(PlayerPrefsPlus.GetString(Key)) is { } end ? GlobalTimer.Instance.GetCurrentDateTime() - end : null;

    public void ActivateBooster()
    {
        if (AllowBoosterActivation)
            PlayerPrefsPlus.SetString(Key, UtcText.Write(GlobalTimer.Instance.GetCurrentDateTime().AddSeconds(times.activatedTime)));
    }
}
