namespace Game.Data;

/// <summary>The challenge points of one season, in three lists side by side.</summary>
public sealed class SeasonMilestoneChallengePoints
{
    public List<int> milestoneId = [];

    /// <summary>Banked when the milestone was last reached, and earned since.</summary>
    public List<int> previouslyEarnedPoints = [];
    public List<int> currentEarnedPoints = [];

    public (int Banked, int Current) Of(int milestone) => milestoneId.IndexOf(milestone) is >= 0 and var place
        ? (previouslyEarnedPoints.ElementAtOrDefault(place), currentEarnedPoints.ElementAtOrDefault(place))
        : (0, 0);

    /// <summary>A copy in which one milestone stands differently.</summary>
    public SeasonMilestoneChallengePoints With(int milestone, int banked, int current)
    {
        var milestones = milestoneId.Union([milestone]).ToList();
        return new()
        {
            milestoneId = milestones,
            previouslyEarnedPoints = milestones.ConvertAll(id => id == milestone ? banked : Of(id).Banked),
            currentEarnedPoints = milestones.ConvertAll(id => id == milestone ? current : Of(id).Current),
        };
    }
}
