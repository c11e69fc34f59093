namespace Game.Events;

/// <summary>
/// Doubles the milestone points of an event for a while, and then rests. All follows from one stored moment, the end of its
/// last run, so nothing has to be awake when it changes.
/// </summary>
public sealed class EventBooster(string eventId, BoosterData times)
{
    private string Key => eventId + "StartBooster";

    public BoosterState EBoosterState =>
        PowerLeft > TimeSpan.Zero ? BoosterState.ACTIVATED
        : RestLeft > TimeSpan.Zero ? BoosterState.COOLDOWNTIME
        : BoosterState.NOT_ACTIVATED;

    /// <summary>Until the next change; zero when none is due.</summary>
    public TimeSpan TimeLeft => PowerLeft > TimeSpan.Zero ? PowerLeft : RestLeft;

    /// <summary>The event has none without a duration.</summary>
    public bool AllowBoosterActivation => times.activatedTime > 0 && EBoosterState == BoosterState.NOT_ACTIVATED;

    private DateTime? PowerEnd => UtcText.Read(PlayerPrefsPlus.GetString(Key));

    private TimeSpan PowerLeft => UtcText.Until(PowerEnd, Now, Power);

    private TimeSpan RestLeft => UtcText.Until(PowerEnd + Rest, Now, Power + Rest);

    private TimeSpan Power => TimeSpan.FromSeconds(times.activatedTime);

    private TimeSpan Rest => TimeSpan.FromSeconds(times.cooldownTime);

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    public void ActivateBooster()
    {
        if (AllowBoosterActivation)
            PlayerPrefsPlus.SetString(Key, UtcText.Write(Now + Power));
    }
}
