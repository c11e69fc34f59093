/*
 * Plays friendlies through ModelMatch, which drives the game's own world while a ModelPlayer gives
 * the input. Each test opens a match of its own, steers it with PlayBall, PlayInnings, PlayMatch
 * or Until, and then reads the card, the engine and the result. Checks that must hold during play
 * hang on the Watch callback. Where a test needs an exact moment, it runs up to it, disables the
 * player so that nobody answers, interferes by hand, and enables the player again to let the match
 * go on.
 */
using Framework;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Tests.Account;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Modes;

public sealed class QuickMatchTests
{
    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    [InlineData(TossDecision.NONE)]
    public void BothSidesBatAndTheHigherScoreWins(TossDecision first)
    {
        using var match = new ModelMatch(new Friendly { First = first, Overs = 2 });
        match.Watch = new BoundaryScorer(match).Look;
        // Both are read before the first ball, because the sides swap between the innings and the
        // final result depends on who opened.
        var (opener, playerOpens) = (match.Match.mBattingTeam, match.Match.pCurrMatchData._currentGamePlayMode == GamePlayMode.BATTING);

        // Kept as a number here, since match.Score belongs to the second innings once PlayMatch
        // has returned.
        var set = match.PlayInnings().mScore.mRun;
        var result = match.PlayMatch();

        Assert.Same(opener, match.Match.mBowlingTeam);
        Assert.Equal(set + 1, match.Match.pCurrMatchData._TargetScore);
        Assert.Equal(set, match.Card.mMatchSummaryFirstInning[0].teamRuns);
        // The comparison binds before the equality. With 20 set and 14 made, "less" is true, so a
        // player who opened has WON and one who chased has LOST. With 21 made it is false, and the
        // two swap.
        Assert.Equal(match.Score.mRun == set ? GameResult.TIE : match.Score.mRun < set == playerOpens ? GameResult.WON : GameResult.LOST, result);
    }

    [Theory]
    [InlineData(TossDecision.BAT, 1)]
    [InlineData(TossDecision.BOWL, 2)]
    [InlineData(TossDecision.NONE, 3)]
    [InlineData(TossDecision.BAT, 4)]
    public void WithCarelessInputEveryBallEndsAndIsScoredAsItWasPlayed(TossDecision first, ulong seed)
    {
        using var match = new ModelMatch(new Friendly { First = first }, seed);
        var (scorer, hands) = (new BoundaryScorer(match), new CarelessHands(match, seed));
        // The scorer looks first, so it sees the match before this call's careless input touches
        // it.
        match.Watch = () =>
        {
            scorer.Look();
            hands.Slip();
        };

        var balls = match.PlayInnings().mSavedBallList.Count;
        match.PlayMatch();

        // The cards give only a lower limit: with 12 balls on each card, 24 seen or more will do
        // and 23 will not.
        Assert.InRange(scorer.BallsSeen, balls + match.Card.mSavedBallList.Count, int.MaxValue);
        // The first set is the required part. Without it the test could pass on a run whose pauses
        // never fell into these two states.
        Assert.Superset(new HashSet<string> { "WAITFORSTARTBOWLING", "BOWLERRUN" }, hands.PausedIn);
    }

    [Fact]
    public void APauseInTheTickInWhichAReplayEndsComesBeforeTheChoiceOfTheNextBatsman()
    {
        using var match = new ModelMatch(new Friendly { Overs = 20 }, seed: 1, new ModelPlayer { LoftShare = 1 });
        while (match.Score.mWicket == 0)
            match.PlayBall();
        // Waiting for the replay's run-up first makes sure that the waiting state found next is
        // the one at the replay's end, not one from before it.
        match.Until(() => match.Engine is { isReplayOn: true, currGameState: CEI_GAMESTATE.BOWLERRUN });
        match.Until(() => match.Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING);
        match.Player.IsEnabled = false;
        match.World.Scenes.FindFirst<MatchHud>()!.OnPause(isButtonTapped: true);
        // A whole second passes under the pause, and in that time no selection screen may be asked
        // for.
        match.World.Tick(World.TicksPerSecond);
        Assert.Null(match.Match.AwaitedScreen);

        // Nothing here lifts the pause directly; the enabled player has to find his way out of it,
        // and only then may the selection come.
        match.Player.IsEnabled = true;
        match.Until(() => match.Match.AwaitedScreen == MatchScreen.BatsmanSelection);
        Assert.False(match.Engine.isPaused);
    }

    [Fact]
    public void APauseInTheTickInWhichABallEndsComesBeforeItIsScored()
    {
        using var match = new ModelMatch(new Friendly(), seed: 1, new ModelPlayer { IsInAHurry = false });
        match.Until(() => match.Engine.currGameState == CEI_GAMESTATE.BALLRELEASE);
        match.Player.IsEnabled = false;
        match.World.Scenes.FindFirst<MatchHud>()!.OnPause(isButtonTapped: true);
        // The pause and the end of the ball are set with no tick between them, so the game meets
        // both in the next one. The card must stay empty until the pause is over.
        match.Engine.ballPhysicsScriptRef.resetBallToWait();
        match.World.Tick(World.TicksPerSecond);
        Assert.Empty(match.Card.mSavedBallList);

        match.Player.IsEnabled = true;
        match.PlayBall();
        Assert.False(match.Engine.isPaused);
    }

    [Fact]
    public void TheSameSeedAndInputGiveTheSameMatch()
    {
        Assert.Equal(Play(seed: 8), Play(seed: 8));
        // Only the cards are compared here: a different tick count alone would not show that the
        // seed changes the play.
        Assert.NotEqual(Play(seed: 8).Cards, Play(seed: 9).Cards);

        static (string Cards, long Ticks) Play(ulong seed)
        {
            using var match = new ModelMatch(new Friendly { First = TossDecision.NONE, Overs = 2 }, seed, new ModelPlayer());
            var first = WholeCard.Of(match.PlayInnings());
            match.PlayMatch();
            return (first + WholeCard.Of(match.Card), match.World.TickCount);
        }
    }

    [Fact]
    public void TheFirstBallComesWhateverTheEngineDoesWhenTheElevensAreClosed()
    {
        var world = Startup.CreateWorld(seed: 1);
        GameScenes.Open(new Friendly { First = TossDecision.NONE });
        var player = new ModelPlayer().TakeControls();
        Visitor.Until(static () => Visitor.Find<GamePlayFullMatch>() is { AwaitedScreen: MatchScreen.Elevens });
        // The first player is removed while the elevens are still shown. ModelMatch then takes
        // over the running world and has to get from that screen to the first ball.
        player.Object.Destroy();
        Visitor.Find<GamePlayFullMatch>()!.pGameManagerRef.mCoreEngineRef.currGameState = CEI_GAMESTATE.WAITFORSTARTBOWLING;

        using var match = new ModelMatch(world);
        match.PlayBall();

        Assert.Single(match.Card.mSavedBallList);
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void FromOneDotBallToTheNextTakesNineSecondsAtMost(TossDecision first)
    {
        using var match = new ModelMatch(new Friendly { First = first, Overs = 20 }, seed: 3, new ModelPlayer { LoftShare = 0, FindsGaps = false });
        var seconds = new List<float>();
        var (wasDot, endedAt) = (false, 0L);
        while (match.Match.pResult == GameResult.IN_PROGRESS)
        {
            var isDot = match.PlayBall() is { Total: 0, _Isout: false };
            // Measured from the end of one dot ball to the end of the next.
            if (wasDot && isDot)
                seconds.Add((match.World.TickCount - endedAt) * World.TickSeconds);
            (wasDot, endedAt) = (isDot && !match.Score.GetCurrentOver().IsComplete, match.World.TickCount);
        }

        // Assert.All passes on an empty list, so there must be at least one gap to judge.
        Assert.NotEmpty(seconds);
        Assert.All(seconds, static time => Assert.InRange(time, 3, 9));
    }
}
