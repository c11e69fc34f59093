using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

public class AutoPlayTests
{
    /// <summary>Of so few innings the averages say no more; `./bench season_auto` says it of many.</summary>
    private const double MostDrift = 0.25;

    [Theory]
    [InlineData(5, 10)]
    [InlineData(20, 3)]
    public void An_innings_left_to_auto_play_is_worth_about_as_much_as_one_that_is_played(int overs, int innings)
    {
        var played = Average(innings, static match => match.PlayInnings());
        var autoPlayed = Average(8, static match => match.AutoPlayInnings());

        Assert.InRange(autoPlayed / played, 1 - MostDrift, 1 + MostDrift);

        double Average(int count, Func<ModelMatch, ScoreCard> bat) => Enumerable.Range(1, count).Average(seed =>
        {
            using var match = new ModelMatch(new Friendly { First = TossDecision.BOWL, Overs = overs, Difficulty = GameDifficulty.MEDIUM }, (ulong)seed);
            return bat(match).mScore.mRun;
        });
    }

    /// <summary>An even chase is one after the average total of played innings.</summary>
    [Theory]
    [InlineData(1, 4, 90, 100)]
    [InlineData(1, 36, 0, 0.1)]
    [InlineData(5, 30, 90, 100)]
    [InlineData(5, 58, 50, 60)]
    [InlineData(5, 100, 0, 5)]
    [InlineData(20, 130, 90, 100)]
    [InlineData(20, 187, 50, 60)]
    [InlineData(20, 250, 0, 5)]
    [InlineData(50, 200, 95, 100)]
    [InlineData(50, 318, 50, 60)]
    [InlineData(50, 450, 0, 5)]
    public void An_even_chase_is_open_and_one_at_either_end_is_not(int overs, int target, double least, double most) =>
        Assert.InRange(AutoPlayOdds.Of(overs, target), least, most);

    /// <summary>Short chases hang on single balls, so there a run more may cost more.</summary>
    [Theory]
    [InlineData(1, 2, 36, 20)]
    [InlineData(5, 25, 110, 10)]
    [InlineData(20, 170, 210, 10)]
    public void Each_run_more_makes_a_chase_a_little_harder(int overs, int first, int last, double most)
    {
        foreach (var difficulty in new[] { GameDifficulty.EASY, GameDifficulty.MEDIUM, GameDifficulty.HARD })
        {
            var odds = Enumerable.Range(first, last - first + 1).Select(target => AutoPlayOdds.Of(overs, target, difficulty)).ToArray();
            Assert.All(odds.Zip(odds.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, 0, most));
        }
    }

    [Theory]
    [InlineData(1, 36, 0, 0)]
    [InlineData(5, 56, 0.3, 0.85)]
    public void It_wins_about_half_of_the_even_chases_and_none_that_nobody_can_win(int overs, int target, double least, double most)
    {
        var won = Enumerable.Range(1, 20).Count(seed =>
        {
            using var match = new ModelMatch(new Friendly { First = TossDecision.BOWL, Overs = overs, Difficulty = GameDifficulty.MEDIUM }, (ulong)seed);
            match.AutoPlayInnings();
            return match.AutoPlayInnings(target).mScore.mRun >= target;
        });
        Assert.InRange(won / 20.0, least, most);
    }

    [Fact]
    public void Nobody_is_out_on_a_free_hit()
    {
        for (var seed = 1; seed <= 4; seed++)
        {
            using var match = new ModelMatch(new Friendly { Overs = 50 }, (ulong)seed);
            while (match.Playing.pResult == GameResult.IN_PROGRESS)
            {
                match.AwaitBall();
                match.Card.UpdateScore(BallResultParameterStruct.FromScorebook(noBalls: 1));
                SimulatorUtility.SimulateMatch(callback: null, SimulatorUtility.eSimulationType.ONE_OVER, match.Playing);
                Assert.NotEqual(CurrentOver.BallResultType.WICKET, match.Score.GetCurrentOver()._ListBall[1]);
            }
        }
    }

    [Fact]
    public void For_the_player_it_too_bats_the_better_the_easier_the_match_is()
    {
        Assert.True(Total(GameDifficulty.EASY) > 1.2 * Total(GameDifficulty.HARD));

        static int Total(GameDifficulty difficulty) => Enumerable.Range(1, 20).Sum(seed =>
        {
            using var match = new ModelMatch(new Friendly { Overs = 5, Difficulty = difficulty }, (ulong)seed);
            return match.AutoPlayInnings().mScore.mRun;
        });
    }
}
