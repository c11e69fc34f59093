namespace Game.Match;

/// <summary>One ball of an innings that the other side plays, and how it stands after it.</summary>
/// <param name="ballAction">As it stands in the cell of the over: "WD", "NB", "W" or the runs.</param>
public sealed record RealtimeScoreData(
    string ballAction, eBoosterType boosterUse, BatsMan.OutResult outType, int totalRun, int totalBall, int totalWicket, bool overStart, bool overEnd);
