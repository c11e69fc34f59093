/*
 * Turns the challenge rows of a season fixture into challenge objects, each with its conditions
 * and reward points.
 */
using System.Globalization;
using Game.Career;

namespace Game.Data;

public sealed partial class StaticGameData
{
    /// <summary>The challenges of a season fixture, ready to be played.</summary>
    public List<SocialChallange_ChallangesFetch> ParsePlayOffChallengesData(List<PlayoffChallengeData> rows) =>
        [.. rows.Select(Challenge)];

    /// <summary>
    /// Select supplies id, the position of the row counted from 0.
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
        // Metrics and counts pair up by position: "3,5" gives the first metric 3 and the second 5.
        // Zip drops whatever has no partner.
        foreach (var (metric, count) in row.Metrics.Split(',').Zip(row.Count.Split(',')))
            challenge.AddCondition(Enum.Parse<ConditionsEnum>(metric), int.Parse(count, CultureInfo.InvariantCulture));
        return challenge;
    }
}
