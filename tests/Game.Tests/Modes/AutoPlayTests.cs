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
