/*
 * Checks that an innings turned into a list of numbers and back goes on with the same figures, and
 * that a list cut short is recognised. Resume takes the saved balls through
 * GetDataForBinaryWritter and CreateList into a new Scorer. Figures turns a card into JSON text,
 * so that two cards can be compared as strings.
 */
using System.Text.Json;
using Framework;
using Game.Match;
using static Game.Match.ScoreCard;

namespace Game.Tests.Match;

public class SavedBallTests
{
    private const int Balls = 130;

    /// <summary>
    /// System.Text.Json writes only properties by default. The tuple items in Figures are fields;
    /// without this option they would be left out and differences in them would go unseen.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    [Fact]
    public void An_innings_resumed_after_any_ball_goes_on_as_if_nothing_had_happened()
    {
        for (ulong seed = 1; seed <= 15; seed++)
        {
            var played = new Scorer();
            var chance = new RandomSource(seed);
            // Before the first ball there is nothing to resume, so both names hold one Scorer, and
            // the check in the loop keeps that ball from being entered twice.
            var resumed = played;
            for (var ball = 0; ball < Balls && !played.Card.GetGameRuleStruct()._IsLastWicket; ball++)
            {
                var next = RandomInnings.Ball(chance);
                var bowler = Scorer.FirstBowler + (played.Card.GetCurrentOverCount() % 7);
                played.Play(next, bowler, chance.Range(1, 12));
                // The resumed innings gets the man who came in on the first one; drawing again
                // could choose another and would shift the later balls of the seed.
                if (resumed != played)
                    resumed.Play(next, bowler, played.CameInLast);
                var figures = Figures(played.Card);
                Assert.Equal(figures, Figures(resumed.Card));
                resumed = Resume(played.Card);
                Assert.Equal(figures, Figures(resumed.Card));
            }
        }
    }

    [Fact]
    public void Numbers_are_kept_without_a_player()
    {
        Launch.Startup.CreateWorld(seed: 1);
        GamePlayBase.SaveDataInBinary("innings", [4, 0, 6]);
        Assert.Equal([4, 0, 6], GamePlayBase.ReadDataFromBinary("innings")!);
    }

    [Fact]
    public void Plain_balls_keep_their_place_in_the_file()
    {
        var innings = new Scorer();
        innings.Play(BallResultParameterStruct.FromScorebook(bat: 1), Scorer.FirstBowler, cameIn: 0);
        innings.Play(BallResultParameterStruct.FromScorebook().Out(BatsMan.OutResult.CATCH, fielder: 4), Scorer.FirstBowler, cameIn: 7);
        innings.Play(BallResultParameterStruct.FromScorebook(noBalls: 1), Scorer.FirstBowler, cameIn: 0);

        // The numbers are compared by position: eleven for each of the first two balls, twelve for
        // the no-ball, then two that close the list. The ninth of a ball is 4 where a fielder 4
        // was given, otherwise -1.
        Assert.Equal(
            [
                1, 1, 0, 0, 0, 1, 21, 2, -1, 0, 0,
                0, 0, 1, 0, 0, 2, 21, 1, 4, 0, 0,
                0, 0, 0, 0, 0, 7, 21, 1, -1, 0, 1, -1,
                0, 8,
            ],
            BallResultData.GetDataForBinaryWritter(innings.Card.mSavedBallList));
        Assert.Empty(BallResultData.CreateList(new int[11]));
    }

    [Fact]
    public void A_file_that_is_cut_off_anywhere_is_not_taken_for_a_shorter_innings()
    {
        for (var dots = 0; dots < 10; dots++)
        {
            var dot = BallResultParameterStruct.FromScorebook();
            // The wicket moves from the first to the tenth place, so the cuts are tried with the
            // odd ball at different distances from the start.
            var innings = new Scorer().Enter([.. Enumerable.Repeat(dot, dots), dot.Out(BatsMan.OutResult.BOWLED), .. Enumerable.Repeat(dot, 9)]);
            var numbers = BallResultData.GetDataForBinaryWritter(innings.Card.mSavedBallList);
            Assert.True(SavedInnings.IsWhole(numbers));
            // The range runs from 0 to Length - 1, so the empty list is tried and the whole one is
            // not.
            Assert.DoesNotContain(Enumerable.Range(0, numbers.Length), length => SavedInnings.IsWhole(numbers[..length]));
        }
    }

    private static Scorer Resume(ScoreCard card)
    {
        var numbers = BallResultData.GetDataForBinaryWritter(card.mSavedBallList);
        var resumed = new Scorer();
        resumed.Card.ResumeSavedMatch(BallResultData.CreateList(numbers));
        return resumed;
    }

    /// <summary>Everything that a scorecard can show, as text.</summary>
    private static string Figures(ScoreCard card) =>
        JsonSerializer.Serialize(
            new
            {
                card.mScore,
                card.mScore.Overs,
                card.Partnerships,
                Rule = card.GetGameRuleStruct(),
                Batsmen = card.mBattingLineup._ListBatsMan,
                Striker = card.mBattingLineup._BatsManOnStrike.mAssignedCricketer._Name,
                NonStriker = card.mBattingLineup._BatsManNonStrike.mAssignedCricketer._Name,
                Bowlers = card.mBowlingLineup._ListBowler.Select(bowler => (bowler, bowler.GetTotalOver(out var balls), balls)),
                card.mSavedBallList,
            },
            WithFields);
}
