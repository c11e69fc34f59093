namespace Game.Match;

/// <summary>Entering balls that were bowled elsewhere.</summary>
public partial record struct BallResultParameterStruct
{
    /// <summary>An entry that is no delivery. Add a penalty or a dismissal to it.</summary>
    public static BallResultParameterStruct BetweenBalls => new() { _FielderId = -1, _SecondFielderId = -1 };

    /// <summary>
    /// A ball by its columns in the scorebook, each with everything that stands in it: four runs off the bat of a
    /// no-ball are <c>bat: 4, noBalls: 1</c>, a wide that runs to the rope is <c>wides: 5</c>.
    /// </summary>
    /// <param name="bat">Runs off the bat.</param>
    /// <param name="wides">Wides, the one for the ball itself included.</param>
    /// <param name="noBalls">No-balls, the one for the ball itself included.</param>
    /// <param name="byes">Byes.</param>
    /// <param name="legByes">Leg-byes.</param>
    /// <param name="penalty">Penalty runs to the batting side.</param>
    /// <param name="boundary">False when four or six runs off the bat were run, or came by overthrows.</param>
    /// <param name="ran">
    /// Runs that were run, boundary allowances included. Left out, it is all but the one for a wide or no-ball; say it
    /// when a run was short, or when a no-ball itself costs two.
    /// </param>
    public static BallResultParameterStruct FromScorebook(
        int bat = 0, int wides = 0, int noBalls = 0, int byes = 0, int legByes = 0, int penalty = 0, bool boundary = true, int? ran = null)
    {
        // Whatever is run or reaches the rope off a wide is wides too.
        if (wides > 0)
            (wides, byes, legByes) = (wides + byes + legByes, 0, 0);
        if (Math.Sign(bat) + Math.Sign(byes) + Math.Sign(legByes) + Math.Sign(wides) > 1 || (wides > 0 && noBalls > 0))
            throw new ArgumentException("The runs of one ball go into one column, beside those for a no-ball");
        var run = bat + byes + legByes + Math.Max(0, wides - 1);
        var furtherNoBalls = Math.Max(0, noBalls - 1);
        return BetweenBalls with
        {
            _IsValidBall = wides == 0 && noBalls == 0,
            _Run = run,
            _ThisBallRun = ran ?? run + furtherNoBalls,
            _IsWide = wides > 0,
            _IsNoBall = noBalls > 0,
            _NoBallRun = furtherNoBalls,
            _IsByesRun = byes > 0,
            _IsLegByeRun = legByes > 0,
            _IsFour = boundary && bat == 4,
            _IsSix = boundary && bat == 6,
            _PenaltyRun = penalty,
        };
    }

    /// <summary>The same ball with a wicket.</summary>
    /// <param name="how">The kind of dismissal.</param>
    /// <param name="who">Who is out; say it for a run-out.</param>
    /// <param name="fielder">Place in his team of the catcher, thrower or keeper; -1 for nobody or a substitute.</param>
    /// <param name="second">Place in his team of whoever broke the wicket with the first one's throw.</param>
    /// <param name="atBowlerEnd">A run-out or obstruction at the bowler's end: the new batsman goes there.</param>
    /// <param name="crossed">The batsmen had crossed, so that the new one does not take strike after a catch.</param>
    public readonly BallResultParameterStruct Out(
        BatsMan.OutResult how,
        DismissedBatsman who = DismissedBatsman.AsTheyRan,
        int fielder = -1,
        int second = -1,
        bool atBowlerEnd = false,
        bool crossed = false) => this with
        {
            _Isout = true,

            // Over the rope the ball is dead: whoever is run out did run.
            _IsFour = _IsFour && how != BatsMan.OutResult.RUNOUT,
            _IsSix = _IsSix && how != BatsMan.OutResult.RUNOUT,
            _Outresult = how,
            _Dismissed = who,
            _FielderId = fielder,
            _SecondFielderId = second,
            _IsOutAtBowlerEnd = atBowlerEnd,
            _IsBatsmanCrossed = crossed,
        };
}
