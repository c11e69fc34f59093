namespace Game.Match;

/// <summary>What it costs to enter a quick match.</summary>
public sealed class MatchEntryFeeData
{
    public List<MatchEntryData> matchEntryData = [];

    /// <summary>The prices that the game comes with.</summary>
    public static MatchEntryFeeData Read() =>
        JsonHelper.RecordFromJson<MatchEntryFeeData>(File.ReadAllText(ContentFolder.PathOf("tuning/entry_fees.json")))!;

    /// <summary>The price of a quick match of that length; the other modes have none.</summary>
    public MatchEntryData? GetEntryData(GameMode gameMode, GameOvers overs) =>
        gameMode == GameMode.QUICK_MATCH ? matchEntryData.Find(entry => entry.overs == overs) : null;
}

public sealed class MatchEntryData
{
    public GameMode gameMode;
    public TournamentType tournamentType;
    public GameOvers overs;
    public MatchEntryType entryType;
    public int currencyCount;
}

public enum GameOvers
{
    Over2,
    Over5,
    Over10,
    Over20,
    Over50,
}

public enum MatchEntryType
{
    FREE,
    ADS,
    COINS,
    GEMS,
}
