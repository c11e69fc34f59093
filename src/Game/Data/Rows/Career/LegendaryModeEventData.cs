namespace Game.Data;

/// <summary>A note of history between the matches of the legendary timeline.</summary>
public sealed class LegendaryModeEventData
{
    public int mEventId;

    /// <summary>Month first.</summary>
    public string mEventdate = "";
    public string mEventDesc = "";
    public string mEventText = "";
}
