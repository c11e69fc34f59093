namespace Game.Match;

/// <summary>An innings entered and read by the names of its players, as records of matches have them.</summary>
public partial class ScoreCard
{
    private const int PlayersOfASide = 11;

    /// <summary>Those who have batted, in their order. Before the first ball the openers only stand ready.</summary>
    public IEnumerable<BatsMan> Batted => mSavedBallList.Count == 0
        ? []
        : mBattingLineup._ListBatsMan.Where(static batsman => batsman.HasBatted);

    /// <summary>Those who have bowled, in the order in which they came on.</summary>
    public IEnumerable<Bowler> Bowled => mSavedBallList
        .Where(static ball => ball.ToBall().IsDelivery)
        .Select(static ball => ball._BowlerId)
        .Distinct()
        .Select(id => mBowlingLineup._ListBowler[mBowlingLineup.GetBowlingOrderIndex(id)]);

    /// <summary>Everybody of the two sides, those who joined too. A card made of them can resume this one's balls.</summary>
    public IEnumerable<string> BattingSide => NamesOf(mBattingLineup.Team);

    public IEnumerable<string> FieldingSide => NamesOf(mBowlingLineup.Team);

    /// <summary>
    /// A card without a match around it. Who stands in neither list, a substitute say, joins when he is first named; a
    /// list that nobody has may be left out.
    /// </summary>
    public static ScoreCard Of(IEnumerable<string>? battingSide = null, IEnumerable<string>? fieldingSide = null) =>
        new(new BattingLineup(aTeam: Side(battingSide)), new BowlingLineup(GameMode.NONE, Side(fieldingSide)), GameMode.NONE);

    /// <summary>Enters a ball, who was there, and who was out with it or left after it.</summary>
    public void Enter(string striker, string partner, string bowler, BallResultParameterStruct ball, params ReadOnlySpan<Dismissal> dismissals)
    {
        // Who is neither of the two had gone before the ball.
        while (dismissals is [var gone, ..] && gone.Batsman != striker && gone.Batsman != partner)
        {
            Leave(gone);
            dismissals = dismissals[1..];
        }
        mBowlingLineup.SetBowler(mBowlingLineup.Team.Named(bowler)._CricketerId);
        mBattingLineup.SetAtCrease(Batsman(striker).Id, Batsman(partner).Id);

        // The ball's own wicket need not be named first.
        var wicket = 0;
        while (wicket < dismissals.Length && dismissals[wicket].IsBetweenBalls)
            wicket++;
        UpdateScore(wicket < dismissals.Length ? With(ball, dismissals[wicket]) : ball);
        for (var other = 0; other < dismissals.Length; other++)
            if (other != wicket)
                Leave(dismissals[other]);
    }

    private static IEnumerable<string> NamesOf(TeamDataContainer side) => side.GetCricketerList().Select(static cricketer => cricketer._Name);

    private static TeamDataContainer Side(IEnumerable<string>? names) => TeamDataContainer.Of(
        "",
        [.. (names ?? Enumerable.Repeat("", PlayersOfASide)).Select(static (name, place) => new Cricketer { _CricketerId = place + 1, _Name = name })]);

    private BatsMan Batsman(string name) => mBattingLineup.LineOf(mBattingLineup.Team.Named(name));

    private void Leave(in Dismissal dismissal)
    {
        // Whoever was late to come in, or left without a word before, stands on the card as if he had been there.
        var leaving = Batsman(dismissal.Batsman);
        if (!leaving.mIsOnField)
            mBattingLineup.SetAtCrease(leaving.Id, mBattingLineup.Staying.Id);
        UpdateScore(With(BallResultParameterStruct.BetweenBalls, dismissal));
    }

    private BallResultParameterStruct With(in BallResultParameterStruct ball, in Dismissal dismissal) => ball.Out(
        dismissal.How,
        Batsman(dismissal.Batsman) == mBattingLineup._BatsManNonStrike ? DismissedBatsman.NonStriker : DismissedBatsman.Striker,
        fielder: dismissal.Fielders is [var first, ..] ? PlaceOf(first) : -1,
        second: dismissal.Fielders is [_, var second, ..] ? PlaceOf(second) : -1);

    private int PlaceOf(string fielder)
    {
        var cricketer = mBowlingLineup.Team.Named(fielder);
        return Array.IndexOf(mBowlingLineup.Team.GetCricketerList(), cricketer);
    }
}
