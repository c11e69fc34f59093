using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;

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
        card.UpdateScore(BetweenBalls with { _PenaltyRun = 5 });

        // The umpire calls over after five balls: still a maiden, leg-byes and all.
        for (var ball = 0; ball < 5; ball++)
            card.Enter("Oak", "Cedar", "Worm", FromScorebook(legByes: ball == 2 ? 2 : 0) with { _BallsInOver = 5 });

        card.Enter("Cedar", "Oak", "Viper", FromScorebook(bat: 4));
        card.Enter("Cedar", "Oak", "Viper", FromScorebook(bat: 4, boundary: false));
        card.Enter("Cedar", "Oak", "Viper", FromScorebook(wides: 1), new Dismissal("Cedar", Kind.STUMPING, "Boa"));
        card.Enter("Ash", "Oak", "Viper", FromScorebook(noBalls: 1, byes: 1));
        card.Enter("Oak", "Ash", "Viper", FromScorebook(bat: 1), new Dismissal("Oak", Kind.RETIRED_HURT));
        card.Enter("Ash", "Pine", "Viper", FromScorebook(bat: 1), new Dismissal("Pine", Kind.RUNOUT, "Gecko", "Boa"));

        // The next man is late; then the bowler has to leave.
        card.Enter("Elm", "Ash", "Viper", FromScorebook(), new Dismissal("Birch", Kind.TIMED_OUT));
        card.Enter("Elm", "Ash", "Krait", FromScorebook(bat: 6));

        // Two gone with one ball; in come the one who was hurt and a replacement whom no list names.
        card.Enter("Ash", "Elm", "Worm", FromScorebook(), new Dismissal("Ash", Kind.CATCH, "Worm"), new Dismissal("Elm", Kind.RETIRED_OUT));
        card.Enter("Oak", "Newcomer", "Worm", FromScorebook(bat: 5));
        card.Enter("Newcomer", "Oak", "Worm", FromScorebook(), new Dismissal("Newcomer", Kind.CATCH, "sub (Toad)"));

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
            Printed(),
            ignoreLineEndingDifferences: true);
    }

    private string Printed()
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
    }

    private string NameOf(int id) => card.mBattingLineup.GetBatsmanUsingCricketerID(id)!.mAssignedCricketer._Name;
}
