using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Modes;

/// <summary>
/// What commentary and crowd make of the star's score. A fifty or a hundred is told with a later ball, once its
/// celebration is over; from his first fifty on, a boundary may bring praise.
/// </summary>
internal sealed class StarMilestones
{
    private const int Fifty = 50;
    private const int Hundred = 100;
    private const int RunsWorthPraise = 4;
    private const int PraisePercent = 39;

    private bool isFiftyDue;
    private bool isHundredDue;
    private bool isPraised;

    /// <summary>What is told after a ball that took him from the one score to the other.</summary>
    public Event? After(int before, int after)
    {
        if (before < after - (after % Fifty))
        {
            isPraised = true;
            (after >= Hundred ? ref isHundredDue : ref isFiftyDue) = true;
        }
        if (isFiftyDue)
            return Tell(ref isFiftyDue, Fifty, Event.RUN_FIFTY);
        if (isHundredDue)
            return Tell(ref isHundredDue, Hundred, Event.RUN_CENTURY);
        return isPraised && after - before >= RunsWorthPraise && World.Current.ShowRandom.Range(0, 100) < PraisePercent ? Event.BATSMAN_PRAISE : null;

        Event? Tell(ref bool isDue, int milestone, Event news)
        {
            isDue = before < milestone || after <= milestone;
            return isDue ? null : news;
        }
    }
}
