/*
 * Generates an innings of up to twenty overs from a seed, as lines that name the people on each
 * ball and what happened. Lines is the driver: WithRuns fills the run columns, WithWickets adds
 * who leaves, and once the line has been handed out MoveOn brings in newcomers and changes ends.
 * The generator keeps its own account of who stands where, apart from the score card that EnterOn
 * writes to. Its state lives in fields and is used up as the lines are read, so an instance is
 * good for one pass.
 */
using Framework;
using Game.Match;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Tests.Match;

/// <summary>The record of an innings in which everything awkward happens, line by line as a scorer has it.</summary>
internal sealed class InventedRecord(ulong seed)
{
    private readonly RandomSource chance = new(seed);
    /// <summary>
    /// Nine batters wait behind the opening pair, and the extra "Replacement" makes ten.
    /// </summary>
    private readonly List<string> waiting = [.. Enumerable.Range(3, 9).Select(number => $"Batter {number}"), "Replacement"];
    /// <summary>
    /// Position 0 is the striker and position 1 his partner, so a change of ends is a reversal of
    /// the array.
    /// </summary>
    private readonly string[] crease = ["Batter 1", "Batter 2"];

    public static string[] BattingSide { get; } = [.. Enumerable.Range(1, 11).Select(number => $"Batter {number}")];

    public static string[] FieldingSide { get; } = [.. Enumerable.Range(1, 11).Select(number => $"Fielder {number}")];

    public IEnumerable<Line> Lines()
    {
        var wickets = 0;
        for (var over = 0; over < 20; over++)
        {
            // Even overs go to Fielder 1, 3 or 5 and odd ones to 2, 4 or 6, so nobody bowls two
            // overs running.
            var bowler = FieldingSide[(over % 2) + (2 * chance.Range(0, 3))];
            var isQuiet = OneIn(4);
            // The loop has no step of its own: wides and no-balls leave the count alone and
            // lengthen the over.
            for (var ball = 0; ball < 6;)
            {
                // Now and then the bowler is replaced after the first legal ball. Fielder 9 serves
                // the even overs and Fielder 10 the odd ones, which keeps consecutive overs apart
                // here too.
                if (ball > 0 && OneIn(40))
                    bowler = FieldingSide[8 + (over % 2)];
                var line = WithWickets(WithRuns(new Line(over, crease[0], crease[1], bowler), isQuiet), wickets);
                yield return line;
                wickets += line.Left.Count(left => left.How != Kind.RETIRED_HURT);
                // Stops before MoveOn, as nobody is to come in after the tenth wicket.
                if (wickets == 10)
                    yield break;
                ball += line.Counts ? 1 : 0;
                MoveOn(line);
            }
            Array.Reverse(crease);
        }
    }

    private bool OneIn(int times) => chance.Range(0, times) == 0;

    /// <summary>
    /// A quiet over draws only from 0 to 9, where nothing is charged to the bowler, so it can be a
    /// maiden even with byes or a penalty in it. No case sets both bat runs and byes, which
    /// FromScorebook refuses.
    /// </summary>
    private Line WithRuns(Line line, bool isQuiet) => chance.Range(0, isQuiet ? 10 : 22) switch
    {
        < 7 => line,
        7 => line with { Byes = chance.Range(1, 5) },
        8 => line with { LegByes = chance.Range(1, 5) },
        9 => line with { Penalty = OneIn(3) ? chance.Pick([5, 18]) : 0 },
        10 or 11 => line with { Wides = chance.Range(1, 6) },
        12 => line with { NoBalls = 1, Bat = chance.Range(0, 7) },
        13 => line with { NoBalls = 1, Byes = chance.Range(0, 5) },
        14 => line with { Bat = chance.Pick([4, 6]), IsBoundary = true },
        _ => line with { Bat = chance.Range(1, 8) },
    };

    private Line WithWickets(Line line, int wickets)
    {
        if (!OneIn(11) || line.IsBoundary)
            return line;
        var fielder = OneIn(6) ? "sub (Runner)" : chance.Pick(FieldingSide);
        // The order of the cases matters. A ball without runs mostly gives a wicket against the
        // striker, a single wide gives a stumping, and the rest, including one runless ball in
        // four, can take either batsman.
        var wicket = line switch
        {
            { Total: 0 } when !OneIn(4) => new Dismissal(line.Striker, chance.Pick([Kind.BOWLED, Kind.CATCH, Kind.LBW, Kind.HIT_WICKET]), fielder),
            { Wides: 1 } => new Dismissal(line.Striker, Kind.STUMPING, fielder),
            _ => new Dismissal(chance.Pick(crease), chance.Pick([Kind.RUNOUT, Kind.RUNOUT, Kind.OBSTRUCTING_FIELD, Kind.RETIRED_HURT]), fielder),
        };
        // Two men may leave on one ball only up to seven wickets. Such a pair brings the count to
        // nine at most, so it cannot jump past the exact test for ten in Lines.
        if (wickets > 7 || !OneIn(5))
            return line with { Left = [wicket] };
        var other = new Dismissal(crease.Single(name => name != wicket.Batsman), chance.Pick([Kind.RETIRED_HURT, Kind.RETIRED_OUT]));
        // The two departures come in either order, so a reader of the record cannot rely on the
        // wicket standing first.
        return line with { Left = OneIn(2) ? [wicket, other] : [other, wicket] };
    }

    private void MoveOn(Line line)
    {
        foreach (var left in line.Left)
        {
            var next = chance.Range(0, waiting.Count);
            // The newcomer takes the very place of the man who left, which keeps the partner at
            // his own end.
            crease[Array.IndexOf(crease, left.Batsman)] = waiting[next];
            waiting.RemoveAt(next);
        }
        // Hurt batsmen join the queue only after all places are filled; earlier, one could be
        // drawn to replace himself.
        waiting.AddRange(line.Left.Where(left => left.How == Kind.RETIRED_HURT).Select(left => left.Batsman));
        // When somebody left, the ends are drawn by lot. Otherwise an odd number of runs actually
        // run swaps them: of two wides the first is the penalty, so one run was taken and the
        // batsmen change.
        if (line.Left.Length > 0 ? OneIn(2) : int.IsOddInteger(line.Bat + line.Byes + line.LegByes + Math.Max(0, line.Wides - 1)))
            Array.Reverse(crease);
    }

    internal sealed record Line(int Over, string Striker, string Partner, string Bowler)
    {
        public int Bat { get; init; }

        public int Wides { get; init; }

        public int NoBalls { get; init; }

        public int Byes { get; init; }

        public int LegByes { get; init; }

        public int Penalty { get; init; }

        public bool IsBoundary { get; init; }

        public Dismissal[] Left { get; init; } = [];

        public bool Counts => Wides + NoBalls == 0;

        /// <summary>
        /// What goes against the bowler: byes, leg-byes and penalties are left out and appear only
        /// in Total.
        /// </summary>
        public int Conceded => Bat + Wides + NoBalls;

        public int Total => Conceded + Byes + LegByes + Penalty;

        /// <summary>
        /// The card is given names, not places in the order, so it has to work out for itself who
        /// is new and who has changed ends.
        /// </summary>
        public void EnterOn(ScoreCard card) => card.Enter(
            Striker, Partner, Bowler, BallResultParameterStruct.FromScorebook(Bat, Wides, NoBalls, Byes, LegByes, Penalty, IsBoundary), Left);
    }
}
