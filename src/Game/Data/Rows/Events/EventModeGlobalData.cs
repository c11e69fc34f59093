namespace Game.Data;

/// <summary>Settings of the event mode.</summary>
public sealed class EventModeGlobalData
{
    /// <summary>How many events to ask for; 0 counts as 1.</summary>
    public int _EventDashBoard_MaxFutureEvents;
    public int _EventDashBoard_MaxPastEvents;
    public int _HomeScreen_MaxEventTiles;

    /// <summary>The star's card.</summary>
    public int _RavloCardId;

    /// <summary>Seconds between two event tiles on the home screen.</summary>
    public int _HomeScreen_EventTileScreenScrollTiming;
    public int _EventModeUnlockLevenNo;

    /// <summary>Products of the cards that everyone owns.</summary>
    public int[] _FTUE_CricketerCardReward = [];

    /// <summary>Percent by which the computer's score may be below or above the even one.</summary>
    public int _AIScoreMinAdvantage;
    public int _AIScoreMaxAdvantage;

    public int _TrophyCntOnRunFour;
    public int _TrophyCntOnRunSix;
    public int _TrophyDiductionOnWicketLost;

    /// <summary>A regular expression on names of events; empty shows all.</summary>
    public string _HomeScreen_EventTilesFilter = "";
}
