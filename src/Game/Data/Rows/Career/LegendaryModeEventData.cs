using System.Globalization;

namespace Game.Data;

/// <summary>A note of history between the matches of the legendary timeline.</summary>
public sealed class LegendaryModeEventData
{
    public int mEventId;

    /// <summary>Month first.</summary>
    public string mEventdate = "";

    /// <summary>Keys of the title and of the text.</summary>
    public string mEventName = "";
    public string mEventDesc = "";

    public DateTime pEventdate => DateTime.Parse(mEventdate.Trim(), CultureInfo.InvariantCulture);
}
