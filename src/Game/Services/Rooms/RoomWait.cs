namespace Game.Services;

/// <summary>Counts the seconds for which a lost player is waited for.</summary>
public sealed class RoomWait
{
    private double? end;

    public bool IsRunning => end != null;

    /// <summary>One that is running runs on.</summary>
    public void Start(double seconds) => end ??= Clocks.Screen.Now + seconds;

    public void Stop() => end = null;

    /// <returns>The time is up; it is told once.</returns>
    public bool IsOver()
    {
        if (end == null || Clocks.Screen.Now < end)
            return false;
        end = null;
        return true;
    }
}
