/*
 * Turns the statistics of a match into milestone points, one line per criterion of the event. Of
 * asks Caption which criteria are known, counts each and multiplies by its points; the sums are
 * derived from the lines on demand. The booster doesn't touch the lines and enters only in Total.
 */
using Game.Match;
using static Game.Match.MatchStats.EStatType;

namespace Game.Events;

/// <summary>What a match has earned towards the milestones, line by line.</summary>
public sealed record MilestonePoints(IReadOnlyList<MilestonePoints.Line> Lines, bool IsDoubled)
{
    public static readonly MilestonePoints None = new([], IsDoubled: false);

    /// <summary>Before the booster.</summary>
    public int Earned => Lines.Sum(static line => line.Points);

    /// <summary>
    /// With 3 fours at 4 points and a win at 10, Earned is 22 and Total 44 under a booster.
    /// </summary>
    public int Total => IsDoubled ? 2 * Earned : Earned;

    /// <summary>The key or the text by which a criterion is shown; none for one that the game doesn't count.</summary>
    public static string? Caption(string criterion) => criterion switch
    {
        "MILESTONE_CRITERIA_SINGLE" => I2Utility.GetTermValue("KEY_EVENT_SINGLES"),
        "MILESTONE_CRITERIA_TWO" => I2Utility.GetTermValue("KEY_EVENT_TWOS"),
        "MILESTONE_CRITERIA_FOUR" => I2Utility.GetTermValue("KEY_EVENT_FOURS"),
        "MILESTONE_CRITERIA_SIX" => I2Utility.GetTermValue("KEY_EVENT_SIXES"),
        "MILESTONE_CRITERIA_WICKETSSAVED" => I2Utility.GetTermValue("KEY_WICKET_SAVED"),
        "MILESTONE_CRITERIA_WINS" => I2Utility.GetTermValue("KEY_WIN"),
        _ => null,
    };

    public static MilestonePoints Of(MatchStats match, GameResult result, MileStoneRewardsData milestones, bool isDoubled)
    {
        var lines = new List<Line>();
        foreach (var (criterion, points) in milestones.MilestoneRewardsCriterias)
            if (Caption(criterion) is { } caption)
            {
                var count = Count(criterion);
                // Saved wickets bring nothing in a lost match, but their line stays, with its
                // count and 0 points.
                lines.Add(new(caption, count, criterion == "MILESTONE_CRITERIA_WICKETSSAVED" && result == GameResult.LOST ? 0 : count * points));
            }
        return new(lines, isDoubled);

        // The last case stands for wins. A criterion that gets a caption but no case here would
        // therefore count as a win, so Caption and this switch must be extended together.
        int Count(string criterion) => criterion switch
        {
            "MILESTONE_CRITERIA_SINGLE" => match.GetMatchStat(ONERUN),
            "MILESTONE_CRITERIA_TWO" => match.GetMatchStat(TWORUNS),
            "MILESTONE_CRITERIA_FOUR" => match.GetMatchStat(FOURRUNS),
            "MILESTONE_CRITERIA_SIX" => match.GetMatchStat(SIXRUNS),
            "MILESTONE_CRITERIA_WICKETSSAVED" => match.GetMatchStat(WICKETS_SAVED),
            _ => result == GameResult.WON ? 1 : 0,
        };
    }

    /// <summary>
    /// Points are already multiplied by the count, but not doubled.
    /// </summary>
    public readonly record struct Line(string Caption, int Count, int Points);
}
