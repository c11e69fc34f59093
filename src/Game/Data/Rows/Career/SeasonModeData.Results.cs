using Game.Match;

namespace Game.Data;

public sealed partial class SeasonModeData
{
    /// <summary>Enters a match of the season that has been decided.</summary>
    public void UpdateAfterMatchResult(bool hasWon, ScoreCard card) => Unbuilt.Here();

    public SeasonModeGWData? GetSeasonModeGwData(string seasonId)
    {
        Unbuilt.Here();
        return null;
    }
}
