/*
 * Turns a fixture's challenge rows into objects that a match can play, pairing each row's
 * comma-separated metrics with its counts; KeepSeason also runs it while a season loads, so a
 * malformed row throws there.
 */
using System.Globalization;

namespace Game.Data;

public sealed partial class StaticGameData
{
    /// <summary>The challenges of a season fixture, ready to be played.</summary>
    public List<SocialChallange_ChallangesFetch> ParsePlayOffChallengesData(List<PlayoffChallengeData> rows) =>
        [.. rows.Select(Challenge)];

    /// <summary>
    /// Select passes the row's position as id, so ids start at 0 and follow the order of the rows.
    /// </summary>
    private static SocialChallange_ChallangesFetch Challenge(PlayoffChallengeData row, int id)
    {
        var challenge = new SocialChallange_ChallangesFetch
        {
            Challange_ID = id,
            TextID = row.TextID,
            progressionMatrixId = row.ProgressionMatrix,
        };
        challenge.reward.playoffChallangeRewards.ChallengePoints = row.ChallengePoints;
        var (metrics, counts) = (row.Metrics.Split(','), row.Count.Split(','));
        // Zip stops at the shorter list, so without this check the last metrics would vanish
        // silently. Surplus counts are ignored.
        if (counts.Length < metrics.Length)
            throw new FormatException($"the challenge {row.TextID} asks for {row.Metrics}, but only {row.Count} of them");
        foreach (var (metric, count) in metrics.Zip(counts))
            challenge.AddCondition(Enum.Parse<ConditionsEnum>(metric), int.Parse(count, CultureInfo.InvariantCulture));
        return challenge;
    }
}
