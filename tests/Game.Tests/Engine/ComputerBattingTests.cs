/*
 * Checks how the computer bats, from the score it goes for to the shot it plays. Chase holds the
 * state of an innings and answers what is aimed at, which rate is needed and whether a wicket may
 * fall. ComputerBatsman.Decide turns that into an Intent, and ComputerShotChoice picks the row of
 * the shot. Most tests use a small tuning with round numbers, so results can be worked out by
 * hand; two play whole balls to see that the decision comes true on the field.
 */
using Game.Engine;
using Game.Fielding;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

public class ComputerBattingTests
{
    private static readonly BallAtStumps Straight = new(Hits: true, PitchedAt: 0, PassesAt: 0);

    private readonly BattingShotOutputHolder tuning = new()
    {
        _ListAIBattingForceDataHolder = [new() { _Score = 0, _MaxRunRate = 4 }, new() { _Score = 6, _MinRunRate = 4, _MaxRunRate = 8 }],
        _AIBatFirstInningTargetScore = { _AITargetScores = [Scores(40)] },
        _AIBatSecondInningTargetScore = { _AITargetScores = [Scores(60)] },
        _AIWicketRelatedPatch = { WicketPatchDetails = [new(2, 100)] },
        _AIWicketLostDistribution = { _NumOfAIWicketsInSecondQuarter = 2, _NumOfAIWicketsInThirdQuarter = 3, _NumOfAIWicketsInFourthQuarter = 4 },
    };

    /// <summary>
    /// Runs before every test, as xUnit makes a new instance each time; the fixed seed makes random
    /// draws repeat.
    /// </summary>
    public ComputerBattingTests() => Startup.CreateWorld(1);

    /// <summary>
    /// A new value at each use, and "with" copies it, so no test changes the innings of another.
    /// </summary>
    private Chase FiveOvers => new(tuning, GameDifficulty.EASY, BallsToPlay: 30);

    [Theory]
    [InlineData(Inning.FIRST, 30, 0, 40)]
    [InlineData(Inning.FIRST, 42, 0, 100)]
    [InlineData(Inning.SECOND, 30, 12, 30)]
    [InlineData(Inning.SECOND, 30, 45, 45)]
    [InlineData(Inning.SECOND, 30, 90, 60)]
    [InlineData(Inning.THIRD, 30, 45, 100)]
    public void It_goes_for_its_own_score_or_the_target_but_never_less_than_a_run_a_ball(Inning innings, int balls, int target, int aim) =>
        Assert.Equal(aim, (FiveOvers with { Innings = innings, BallsToPlay = balls, Target = target }).DrawAim());

    /// <summary>
    /// The lower end of a band belongs to it and the upper doesn't: 4 falls into the band from 4 to
    /// 8, and 8 finds none.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 6)]
    [InlineData(8, null)]
    public void The_rate_that_is_needed_picks_the_runs(float rate, int? runs) => Assert.Equal(runs, FiveOvers.RunsAt(rate));

    [Theory]
    [InlineData(6, 0, true)]
    [InlineData(6, 1, false)]
    [InlineData(7, 1, true)]
    [InlineData(27, 4, false)]
    [InlineData(28, 9, true)]
    public void Each_quarter_has_its_most_wickets(int balls, int wickets, bool mayLoseOne)
    {
        // With 6 of 30 balls gone one wicket is the most, with 7 it is already the 2 of the second
        // quarter. 27 balls fall under the limit of 4, but at 28 no limit holds, even nine down. A
        // careless batsman who may not get out plays for no runs instead.
        var chase = FiveOvers with { Balls = balls, Wickets = wickets };
        var decided = ComputerBatsman.Decide(chase, new ComputerHabits(), runs: 4, isCareless: true, Straight, chase.MayLoseWicket);
        Assert.Equal(mayLoseOne ? new Intent(BallResult.eMiss, Intent.Dismissed, OutThroughResult.eOutThroughBowled) : new Intent(BallResult.eHit, 0), decided);
    }

    [Fact]
    public void Ahead_of_the_rate_it_gives_a_catch_off_a_ball_that_cannot_bowl_it()
    {
        var chase = FiveOvers with { Balls = 6, Runs = 16 };
        // 24 runs are missing with 24 balls left, which are four overs, so 6 an over.
        Assert.Equal(6, chase.RateNeededFor(40));
        // 16 runs off one over lead a rate of 14 by 2, which is just enough; against 14.1 the lead
        // is too small.
        Assert.Equal((true, false), (chase.IsAheadOf(14), chase.IsAheadOf(14.1f)));
        Assert.Equal(new Intent(BallResult.eHit, 2, OffersCatch: true), ComputerBatsman.Decide(chase, new ComputerHabits(), 2, isCareless: true, default, mayLoseWicket: true));
    }

    [Theory]
    [InlineData(GameDifficulty.EASY, BallResult.eHit)]
    [InlineData(GameDifficulty.MEDIUM, BallResult.eMiss)]
    [InlineData(GameDifficulty.HARD, BallResult.eHit)]
    public void Easy_and_hard_matches_have_a_share_of_misses_of_their_own(GameDifficulty difficulty, BallResult result) =>
        Assert.Equal(result, ComputerBatsman.Decide(
            FiveOvers with { Difficulty = difficulty }, new ComputerHabits { MissBallPercentage = 100 }, runs: 4, isCareless: false, Straight, mayLoseWicket: false).Result);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_the_nearest_shots_it_plays_one_into_a_gap(bool isLefty)
    {
        const int coverDrive = 36;
        var (choice, builtIn) = (new ComputerShotChoice(), BattingTuning.BuiltIn);
        // Rows 32 to 34 are nearest at 0.1, the cover drive follows at 0.3 and the rest are far
        // off at 0.6. Given the point at cover the drive is chosen all the same, and with an empty
        // list one of the nearest is.
        choice.Consider(ShotType.STROKE, length: 90, BattingTuning.NewShotTable(), builtIn, row => row == coverDrive ? 0.3f : row is 32 or 33 or 34 ? 0.1f : 0.6f);
        MapPoint[] cover = [new(-5.432f * 26, -5.432f * 5.5f)];
        Assert.Equal(coverDrive, choice.Choose(BatContact.ePerfact, cover, isLefty, builtIn));
        Assert.InRange(choice.Choose(BatContact.ePerfact, [], isLefty, builtIn), 32, 34);
    }

    [Fact]
    public void What_it_decides_is_what_happens_to_the_ball()
    {
        var net = new BowlingNet(playerDoes: GamePlayMode.BOWLING);
        var seen = new HashSet<BallResult>();
        for (var ball = 0; ball < 60; ball++)
        {
            float? batFromBall = null;
            net.BowlAsPlayer(dialTicks: 0, speedTicks: 30, () =>
            {
                if (net.Engine.currGameState == CEI_GAMESTATE.INFIELDING)
                    batFromBall ??= MathF.Abs(net.Path.GetCurrentBatsmanObj().Transform.Position.X - net.Path.GetBatsmanFixedPosX()
                        + net.Path.mCurrentBattingAIDataHolder.GetPerfectShotPos().X - net.Engine.coreFieldingScriptRef.ballInitialPos.X);
            });
            seen.Add(net.Path.mCurrentBallResult);
            // A ball gets into the field if, and only if, a hit was decided on.
            Assert.Equal(net.Path.mCurrentBallResult == BallResult.eHit, batFromBall != null);
            Assert.InRange(batFromBall ?? 0, 0, 0.1f);
        }
        Assert.Equal([BallResult.eMiss, BallResult.eHit], seen.Order());
    }

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(1, 6, true)]
    [InlineData(2, 4, true)]
    [InlineData(6, 6, false)]
    [InlineData(6, 12, true)]
    [InlineData(6, 30, true)]
    public void At_the_end_of_a_chase_it_hits_out_when_only_boundaries_will_do(int ballsLeft, int needed, bool hitsOut)
    {
        var chase = new Chase(BattingTuning.BuiltIn, GameDifficulty.EASY, BallsToPlay: 30) { Innings = Inning.SECOND, Target = 90, Runs = 90 - needed, Balls = 30 - ballsLeft };
        Assert.True(chase.IsInSightOfTarget);
        // The rate needed is six times the runs over the balls left. One run off one ball and 6
        // off 6 both need 6 and are run; 2 off one, 4 off two and 12 off 6 need 12, which calls
        // for a boundary.
        Assert.Equal(hitsOut, chase.RunsAt(chase.RateNeededFor(chase.Target)) >= 4);
    }

    [Theory]
    [InlineData(Inning.FIRST, 1, 0, 1)]
    [InlineData(Inning.FIRST, 2, 0, 0)]
    [InlineData(Inning.SECOND, 1, 1, 1)]
    [InlineData(Inning.SECOND, 1, 3, 2)]
    [InlineData(Inning.SECOND, 1, 4, 0)]
    [InlineData(Inning.SECOND, 2, 1, 0)]
    public void Only_off_the_last_ball_a_run_is_worth_a_wicket(Inning innings, int ballsLeft, int needed, int runs) =>
        Assert.Equal(runs, (FiveOvers with { Innings = innings, Balls = 30 - ballsLeft, Target = 50, Runs = 50 - needed }).RunsAtAnyRisk);

    [Fact]
    public void Off_the_last_ball_its_batsmen_never_stay_home()
    {
        using var game = new ModelMatch(new Friendly { First = TossDecision.BOWL });
        game.Match.pCurrMatchData._BallsToPlay += CurrentOver.BallsInOver - 1;
        var stayed = 0;
        // Counts the ticks in which the ball is in the field and the batsmen stay. No-balls are
        // left out, as one more ball follows them.
        game.Watch = () => stayed += game.Engine is { currGameState: CEI_GAMESTATE.INFIELDING, isNoBall: false } && game.Playing.pGameManagerRef._RefBallPathController!.ComputerStaysHome ? 1 : 0;
        for (var ball = 0; ball < 20; ball++)
        {
            // Set back before every ball, so that all 20 are played at the same point of the
            // innings.
            game.Score.mBall = 29;
            game.PlayBall();
        }
        Assert.Equal(0, stayed);
    }

    /// <summary>
    /// A table with one entry, for five overs, which is the 30 balls of FiveOvers.
    /// </summary>
    private static AITargetScoresAsPerOvers Scores(int score) => new() { _targetScore = [new() { _overCount = 5, _targetScores = [score] }] };
}
