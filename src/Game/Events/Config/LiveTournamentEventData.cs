using Game.Match;

namespace Game.Events;

/// <summary>How a live tournament is entered, and what a match brings to the side that the player has chosen.</summary>
public sealed class LiveTournamentEventData
{
    public TeamType teamType;
    public GameDifficulty gameDifficulty;
    public List<WinLosePoint> winLosePointList = [];
    public int matchWinPoint;
    public int matchLosePoint;

    /// <summary>Points in the table for the side that wins the day.</summary>
    public int eventWinPoint;
    public int NoOFFreeEntry;
    public bool isRewardedAdsAllowedForEntry;
    public string userGlobalLB_ID = "";
    public EligibilityTypeEnum entryCostType;
    public int entryCostValue;

    /// <summary>The points of a match of that length; without a row of its own the general ones.</summary>
    public int GetMatchPoint(GameOvers overs, bool isMatchWin)
    {
        var points = winLosePointList.Find(row => row.overs == overs);
        return isMatchWin ? points?.winPoint ?? matchWinPoint : points?.losePoint ?? matchLosePoint;
    }
}

public sealed class WinLosePoint
{
    public GameOvers overs;
    public int winPoint;
    public int losePoint;
}
