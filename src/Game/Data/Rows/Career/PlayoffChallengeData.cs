namespace Game.Data;

/// <summary>A challenge of a season fixture as its file gives it: conditions and their counts, each list separated by commas.</summary>
public sealed class PlayoffChallengeData
{
    public string Metrics = "";
    public string Count = "";
    public string TextID = "";
    public int ChallengePoints;

    /// <summary>The condition whose progress is shown.</summary>
    public int ProgressionMatrix;
}
