/*
 * Checks a scorecard fed from a record that names the striker, his partner and the bowler on each
 * line. One innings is compared with a printed card; invented ones are compared with figures that
 * Batting, Bowling and Falls count from the record alone, without the card's own arithmetic.
 * Another test saves and resumes after each line and compares the text from Printed. Lines must be
 * entered in order of play, because overs, partnerships and falls of wicket build on the lines
 * before.
 */
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;
using Line = Game.Tests.Match.InventedRecord.Line;

namespace Game.Tests.Match;

/// <summary>An innings as records of real matches have it, and the card that was printed of it.</summary>
public class RecordTests
{
    private static readonly string[] BattingSide = ["Ash", "Birch", "Cedar", "Elm", "Fir", "Hazel", "Ivy", "Larch", "Maple", "Oak", "Pine"];
    private static readonly string[] FieldingSide = ["Adder", "Boa", "Cobra", "Gecko", "Iguana", "Krait", "Mamba", "Python", "Skink", "Viper", "Worm"];

    private readonly ScoreCard card = ScoreCard.Of(BattingSide, FieldingSide);

    [Fact]
    public void A_record_gives_the_card_that_was_printed()
    {
        // These five runs precede the first ball and still go to the first partnership: 5 + 2
        // leg-byes + 1 wide are its 8 extras.
        card.UpdateScore(BetweenBalls with { _PenaltyRun = 5 });

        // The umpire calls over after five balls: still a maiden, leg-byes and all.
        for (var ball = 0; ball < 5; ball++)
            card.Enter("Oak", "Cedar", "Worm", FromScorebook(legByes: ball == 2 ? 2 : 0) with { _BallsInOver = 5 });

        card.Enter("Cedar", "Oak", "Viper", FromScorebook(bat: 4));
        card.Enter("Cedar", "Oak", "Viper", FromScorebook(bat: 4, boundary: false));
        // Stumped off a wide: a wicket and a run for the total, but no ball faced and none in the
        // over, so Cedar has 8 (2) and falls at 1.2.
        card.Enter("Cedar", "Oak", "Viper", FromScorebook(wides: 1), new Dismissal("Cedar", Kind.STUMPING, "Boa"));
        // A no-ball is faced though it doesn't count in the over; with the single and the catch it
        // makes Ash's 3 balls.
        card.Enter("Ash", "Oak", "Viper", FromScorebook(noBalls: 1, byes: 1));
        // Retiring hurt is no wicket but closes the partnership. Oak's 1 (6) is taken up again
        // when he returns and ends as 6 (7).
        card.Enter("Oak", "Ash", "Viper", FromScorebook(bat: 1), new Dismissal("Oak", Kind.RETIRED_HURT));
        card.Enter("Ash", "Pine", "Viper", FromScorebook(bat: 1), new Dismissal("Pine", Kind.RUNOUT, "Gecko", "Boa"));

        // The next man is late; then the bowler has to leave.
        card.Enter("Elm", "Ash", "Viper", FromScorebook(), new Dismissal("Birch", Kind.TIMED_OUT));
        card.Enter("Elm", "Ash", "Krait", FromScorebook(bat: 6));

        // Two gone with one ball; in come the one who was hurt and a replacement whom no list names.
        card.Enter("Ash", "Elm", "Worm", FromScorebook(), new Dismissal("Ash", Kind.CATCH, "Worm"), new Dismissal("Elm", Kind.RETIRED_OUT));
        card.Enter("Oak", "Newcomer", "Worm", FromScorebook(bat: 5));
        card.Enter("Newcomer", "Oak", "Worm", FromScorebook(), new Dismissal("Newcomer", Kind.CATCH, "sub (Toad)"));

        // Worm's short over counts as a full one in his economy: 5 runs in 1.3 overs, taken as 9
        // balls, give 3.33.
        Assert.Equal(
            """
            Oak not out 6 (7) 0x4 0x6 85.71
            Cedar st Boa b Viper 8 (2) 1x4 0x6 400.00
            Ash c & b Worm 1 (3) 0x4 0x6 33.33
            Pine run out (Gecko/Boa) 0 (0) 0x4 0x6 0.00
            Birch timed out 0 (0) 0x4 0x6 0.00
            Elm retired out 6 (2) 0x4 1x6 300.00
            Newcomer c sub (Toad) b Worm 0 (1) 0x4 0x6 0.00
            b 1, lb 2, w 1, nb 1, pen 5: 10
            31-6 (2.3)
            1-16 Cedar 1.2, 2-20 Pine 1.4, 3-20 Birch 1.4, 4-26 Ash 2.1, 5-26 Elm 2.1, 6-31 Newcomer 2.3
            Worm 1.3-1-5-2 3.33
            Viper 0.5-0-12-1 14.40
            Krait 0.1-0-6-0 36.00
            Oak 0, Cedar 8, extras 8
            Oak 1, Ash 0, extras 2
            Pine 0, Ash 1, extras 0
            Elm 6, Ash 0, extras 0
            Oak 5, Newcomer 0, extras 0
            """,
            Printed(card),
            ignoreLineEndingDifferences: true);
    }

    [Fact]
    public void Every_figure_is_the_one_that_counting_the_record_by_hand_gives()
    {
        // Even seeds start from a card without sides, which has to take the players from the
        // lines; odd seeds name both sides first.
        for (ulong seed = 1; seed <= 300; seed++)
        {
            var record = new InventedRecord(seed).Lines().ToList();
            var card = seed % 2 == 0 ? ScoreCard.Of() : ScoreCard.Of(InventedRecord.BattingSide, InventedRecord.FieldingSide);
            record.ForEach(line => line.EnterOn(card));

            Assert.Equal((record.Sum(line => line.Total), OversOf(record)), (card.mScore.mRun, card.mScore.Overs));
            Assert.Equal(card.mScore.mRun, card.Partnerships.Sum(pair => pair.firstBatsmanRun + pair.secondBatsmanRun + pair.extra));
            // Distinct keeps the order of first appearance, the striker before his partner, so the
            // batting order is checked too.
            Assert.Equal(
                record.SelectMany(line => new[] { line.Striker, line.Partner }).Distinct().Select(name => Batting(record, name)),
                card.Batted.Select(line => (line.mAssignedCricketer._Name, line.mRun, line.mBall, line.m4s + line.m6s, line.mOutresult)));
            Assert.Equal(
                record.Select(line => line.Bowler).Distinct().Select(name => Bowling(record, name)),
                card.Bowled.Select(line => (line.mAssignedCricketer._Name, line.Overs, line.mMadenOver, line.mRun, line.mWicket)));
            // Both lists are sorted as text, so the order of two wickets on one ball doesn't
            // matter here.
            Assert.Equal(Falls(record), card.mScore.mFallOfWicketList.Select(fall => $"{fall._Run} {fall.Batsman!.mAssignedCricketer._Name} {fall._Over}").Order());
        }
    }

    [Fact]
    public void A_record_may_be_broken_off_after_any_line_and_taken_up_on_another_card()
    {
        for (ulong seed = 1; seed <= 20; seed++)
        {
            var whole = seed % 2 == 0 ? ScoreCard.Of() : ScoreCard.Of(InventedRecord.BattingSide, InventedRecord.FieldingSide);
            var resumed = Resumed(whole);
            foreach (var line in new InventedRecord(seed).Lines())
            {
                line.EnterOn(whole);
                line.EnterOn(resumed);
                Assert.Equal(Printed(whole), Printed(resumed));
                // The resumed card is resumed again from itself, not from whole, so anything lost
                // in one round trip is carried into the lines after it.
                resumed = Resumed(resumed);
                Assert.Equal(Printed(whole), Printed(resumed));
            }
        }

        static ScoreCard Resumed(ScoreCard left)
        {
            var card = ScoreCard.Of(left.BattingSide, left.FieldingSide);
            Assert.True(card.ResumeSavedMatch(ScoreCard.BallResultData.CreateList(ScoreCard.BallResultData.GetDataForBinaryWritter(left.mSavedBallList))));
            return card;
        }
    }

    [Fact]
    public void The_balls_of_other_players_are_not_resumed()
    {
        card.Enter("Ash", "Birch", "Worm", FromScorebook(bat: 4));
        card.Enter("Ash", "Birch", "Stranger", FromScorebook(bat: 4));
        var other = ScoreCard.Of(BattingSide, FieldingSide);
        // Stranger is on neither list. The first ball is Worm's, yet its 4 runs are not entered
        // either: a refusal leaves the card at 0.
        Assert.False(other.ResumeSavedMatch(card.mSavedBallList));
        Assert.Equal(0, other.mScore.mRun);
    }

    /// <summary>
    /// Counts in overs of six: 15 counted balls give "2.3".
    /// </summary>
    private static string OversOf(IEnumerable<Line> lines) => $"{lines.Count(line => line.Counts) / 6}.{lines.Count(line => line.Counts) % 6}";

    private static (string, int, int, int, Kind) Batting(List<Line> record, string name)
    {
        var faced = record.FindAll(line => line.Striker == name && line.Wides == 0);
        // The last line he appears on decides how he stands, so a man who retired hurt and came
        // back is no longer shown as hurt. Without a dismissal there, FirstOrDefault yields a
        // default whose How has to match a man not out.
        var last = record.Last(line => line.Striker == name || line.Partner == name);
        return (name, faced.Sum(line => line.Bat), faced.Count, faced.Count(line => line.IsBoundary), last.Left.FirstOrDefault(left => left.Batsman == name).How);
    }

    private static (string, string, int, int, int) Bowling(List<Line> record, string name)
    {
        var his = record.FindAll(line => line.Bowler == name);
        // Only his own lines are grouped, so an over shared with another bowler falls short of six
        // counted balls and is no maiden.
        var maidens = his.GroupBy(line => line.Over).Count(over => over.Count(line => line.Counts) == 6 && over.Sum(line => line.Conceded) == 0);
        var wickets = his.SelectMany(line => line.Left).Count(left => left.How is Kind.BOWLED or Kind.CATCH or Kind.LBW or Kind.STUMPING or Kind.HIT_WICKET);
        return (name, OversOf(his), maidens, his.Sum(line => line.Conceded), wickets);
    }

    /// <summary>
    /// Runs and overs are counted from the first line up to and including the one with the wicket.
    /// The text must keep the form that the test builds from the card: runs, name, overs.
    /// </summary>
    private static IEnumerable<string> Falls(List<Line> record) =>
        record.SelectMany((line, index) => line.Left
            .Where(left => left.How != Kind.RETIRED_HURT)
            .Select(left => $"{record.Take(index + 1).Sum(before => before.Total)} {left.Batsman} {OversOf(record.Take(index + 1))}")).Order();

    private static string Printed(ScoreCard card)
    {
        var score = card.mScore;
        return string.Join('\n', [
            .. card.Batted.Select(line =>
                $"{line.mAssignedCricketer._Name} {line.mOutStatus} {line.mRun} ({line.mBall}) {line.m4s}x4 {line.m6s}x6 {line.GetStrikeRate():0.00}"),
            $"b {score.mByeRun}, lb {score.mLegByeRun}, w {score.mWideRun}, nb {score.mNoBallRun}, pen {score.mPenaltyRun}: {score.mExtra}",
            $"{score.mRun}-{score.mWicket} ({score.Overs})",
            string.Join(", ", score.mFallOfWicketList.Select((fall, wicket) =>
                $"{wicket + 1}-{fall._Run} {fall.Batsman!.mAssignedCricketer._Name} {fall._Over}")),
            .. card.Bowled.Select(line =>
                $"{line.mAssignedCricketer._Name} {line.Overs}-{line.mMadenOver}-{line.mRun}-{line.mWicket} {line.GetEconomyRate():0.00}"),
            .. card.Partnerships.Select(pair =>
                $"{NameOf(pair.firstBatsmanId)} {pair.firstBatsmanRun}, {NameOf(pair.secondBatsmanId)} {pair.secondBatsmanRun}, extras {pair.extra}"),
        ]);

        string NameOf(int id) => card.mBattingLineup.GetBatsmanUsingCricketerID(id)!.mAssignedCricketer._Name;
    }
}
