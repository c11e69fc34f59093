namespace Game.Pvp;

/// <summary>Something that can be had again after a while. The time goes on while the game is closed, and begins anew with a season.</summary>
/// <param name="name">Tells it from the others of the season.</param>
/// <param name="seconds">How long the wait is.</param>
public sealed class PvpModeTimerUtility(string name, Func<long> seconds)
{
    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    private string Key => PvpSeasonFrameworkManager.Instance.mPlayingSeason?.mSeasonId + name + "_Timer";

    public TimeSpan TimeLeft => UtcText.Until(PlayerPrefsPlus.GetString(Key), Now, TimeSpan.FromSeconds(seconds()));

    public bool IsActive => TimeLeft > TimeSpan.Zero;

    public void StartTimer() => PlayerPrefsPlus.SetString(Key, UtcText.Write(Now.AddSeconds(seconds())));
}
