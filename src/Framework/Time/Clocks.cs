namespace Framework;

/// <summary>The clocks of the running game. Whatever waits or moves says which of them it follows.</summary>
public static class Clocks
{
    /// <summary>Stops while the match is paused and slows in slow motion.</summary>
    public static Clock Match => World.Current.MatchClock;

    /// <summary>Never stops: screens, popups and their motion.</summary>
    public static Clock Screen => World.Current.ScreenClock;

    /// <summary>Monotonic real time in seconds, for countdowns that must be right after a pause or a stall.</summary>
    public static double Real => World.Current.RealTime.GetTimestamp() / (double)World.Current.RealTime.TimestampFrequency;
}
