namespace Game.Match;

/// <summary>What a room of the lobby keeps of an innings.</summary>
public sealed class MatchData(int runs, int balls, int wickets, GameResult result = GameResult.IN_PROGRESS, string mom = "")
{
    public int GetRuns() => runs;

    public int GetBalls() => balls;

    public int GetWickets() => wickets;

    public GameResult GetResult() => result;

    /// <summary>The man of the match.</summary>
    public string GetMom() => mom;
}
