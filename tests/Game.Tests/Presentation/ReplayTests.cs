/*
 * Plays whole matches with a model player and checks that a replay repeats the live ball, keeps a
 * usable camera and leaves score, clock and memory untouched. The live ball is noted tick by tick
 * in one Footage while no replay is on; Watch then runs the replay to its end, checks the camera
 * on the way and returns a second Footage. Compare holds the two against each other. Since
 * everything hangs on the engine's state at each tick, a Note has to follow every tick that is to
 * count.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Presentation.Cameras;
using Game.Presentation.CutScenes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Presentation.Cameras.CoreCameraScript;

namespace Game.Tests.Presentation;

public sealed class ReplayTests
{
    /// <summary>
    /// The limit for one seed, in ticks: 1500 seconds of play, after which the search goes on with
    /// the next seed.
    /// </summary>
    private const int LongestSearch = 1500 * World.TicksPerSecond;

    [Theory]
    [InlineData("four", TossDecision.BAT)]
    [InlineData("six", TossDecision.BAT)]
    [InlineData("bowled", TossDecision.BAT)]
    [InlineData("lbw", TossDecision.BAT)]
    [InlineData("caught", TossDecision.BAT)]
    [InlineData("stumped", TossDecision.BAT)]
    [InlineData("runout", TossDecision.BAT)]
    [InlineData("four", TossDecision.BOWL)]
    [InlineData("caught", TossDecision.BOWL)]
    public void A_replay_shows_the_same_ball_and_never_loses_it(string kind, TossDecision first)
    {
        var (staged, seen) = (StagedReplay.Kinds[kind], 0);
        // Not every seed brings the wanted ball, so up to twelve matches are searched, and the
        // search ends once six replays have been compared.
        for (ulong seed = 1; seed <= 12 && seen < 6; seed++)
        {
            // When the player bowls first, the staged timing error is replaced by 0.02; when he
            // bats first, it stays as staged.
            using var game = new ModelMatch(new Friendly { Overs = 20, First = first }, seed, staged.Player with { Seed = seed, TimingError = first == TossDecision.BAT ? staged.Player.TimingError : 0.02f });
            var (engine, live) = (game.Engine, new Footage(game.Engine));
            for (var tick = 0; tick < LongestSearch && seen < 6 && game.Match.pResult == GameResult.IN_PROGRESS; tick++)
            {
                game.World.Tick();
                if (staged.Stage(engine))
                {
                    // Watch runs first, as the argument, and plays the replay to its end. Live
                    // then still holds the ball as it was played, because ticks of a replay are
                    // never noted in it.
                    live.Compare(Watch(game));
                    seen++;
                }
                else if (!engine.isReplayOn)
                {
                    live.Note();
                }
            }
        }
        // Without this the test would also pass when no such ball came up and nothing was
        // compared.
        Assert.True(seen > 0, $"No {kind} was replayed");
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void The_card_is_the_same_whether_all_is_watched_or_all_skipped(TossDecision first)
    {
        // Both runs share seed, overs and bowling order and differ only in the player's hurry, so
        // any difference between the two lists comes from watching the replays.
        List<BallResultParameterStruct> Play(bool skips)
        {
            using var game = new ModelMatch(new Friendly { Overs = 10, First = first }, seed: 4, new ModelPlayer { IsInAHurry = skips, TimingError = 0.1f });
            var (balls, replayed) = (new List<BallResultParameterStruct>(), false);
            game.Watch = () => replayed |= game.Engine is { isReplayOn: true, currGameState: CEI_GAMESTATE.INFIELDING };
            while (game.Match.pResult == GameResult.IN_PROGRESS)
                balls.Add(game.PlayBall());
            // Guards the comparison itself: the watched match must have reached the fielding part
            // of some replay, and the skipped one must not have reached it at all.
            Assert.Equal(!skips, replayed);
            return balls;
        }

        Assert.Equal(Play(skips: true), Play(skips: false));
    }

    [Theory]
    [InlineData(CEI_OUTSTATE.LBWOUT, ReplayCameraType.MidPitch)]
    [InlineData(CEI_OUTSTATE.STUMPINGOUT, ReplayCameraType.ReplayDefaultCam)]
    public void A_dismissal_has_its_own_camera_though_the_ball_before_was_a_six(CEI_OUTSTATE how, ReplayCameraType camera) =>
        Assert.All([0.1f, 0.4f, 0.9f], draw => Assert.Equal(camera, ReplayCuts.First(new BallStory(how, CEI_RUNSTATE.SIXRUNS), draw)));

    [Fact]
    public void No_replay_camera_cuts_in_before_the_run_up_and_a_replay_that_is_broken_off_is_no_live_ball()
    {
        using var game = new ModelMatch(new Friendly { Overs = 20 }, seed: 2, StagedReplay.Kinds["four"].Player);
        var (engine, announced) = (game.Engine, 0);
        while (engine.currRunState != CEI_RUNSTATE.FOURRUNS)
            game.World.Tick();
        game.Until(() => engine.isReplayOn);
        // From the start of the replay up to the run-up, each tick must be a replay without a
        // replay camera. The count shows that there was at least one such tick, as the loop could
        // otherwise be passed over unnoticed.
        for (; engine.currGameState != CEI_GAMESTATE.BOWLERRUN; announced++, game.World.Tick())
            Assert.Equal((true, null), (engine.isReplayOn, engine.coreCameraScriptRef.CurrentReplayCamera));
        Assert.NotEqual(0, announced);

        game.Until(() => engine.currGameState == CEI_GAMESTATE.BALLRELEASE);
        game.Player.IsEnabled = false;
        // Taken in the middle of the replay, at the release of the ball. If the broken-off replay
        // went on as a live ball, the ball count or the list of saved balls would grow.
        var scored = (game.Score.mBall, game.Card.mSavedBallList.Count);
        // Another scene on the time line breaks the replay off, and one tick later the engine must
        // have left both the replay and the release.
        engine._TimeLineManager.Play(SceneLibrary.Scenes["ground_1"]);
        game.World.Tick();
        Assert.False(engine.isReplayOn);
        Assert.NotEqual(CEI_GAMESTATE.BALLRELEASE, engine.currGameState);
        game.Watch = () => Assert.Null(engine.coreCameraScriptRef.CurrentReplayCamera);
        game.Until(() => game.Match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        // The same ball count and saved balls as before, no replay, and the match clock back at
        // normal speed.
        Assert.Equal((scored, false, 1), ((game.Score.mBall, game.Card.mSavedBallList.Count), engine.isReplayOn, Clocks.Match.Scale));
        Assert.Equal(CEI_GAMESTATE.WAITFORSTARTBOWLING, engine.currGameState);
    }

    [Fact]
    public void Watching_a_replay_makes_no_garbage()
    {
        var staged = StagedReplay.Kinds["four"];
        using var game = new ModelMatch(new Friendly { Overs = 20 }, seed: 2, staged.Player);
        var garbage = new List<long>();
        // One replay that allocates nothing is enough, so the match is played until a zero has
        // been measured or the match is over.
        while (game.Match.pResult == GameResult.IN_PROGRESS && !garbage.Contains(0))
        {
            game.World.Tick();
            if (!staged.Stage(game.Engine))
                continue;
            // The reading is taken after Stage has returned, so what staging allocates isn't
            // counted, and only this thread's allocations are. The measured stretch ends when the
            // ball reaches the rope.
            var (engine, before) = (game.Engine, GC.GetAllocatedBytesForCurrentThread());
            while (engine.ballPhysicsScriptRef.ballDistFromOrigin < Pitch.Rope)
                game.World.Tick();
            garbage.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }

        // The first use of a clip, a sound or a camera may still cost something.
        Assert.Contains(0, garbage);
    }

    /// <summary>
    /// Plays a staged replay to its end and returns what it showed. Afterwards the ball must not
    /// have timed out in any phase, no replay camera may be left, the main camera must be on again
    /// and the clock must run at normal speed.
    /// </summary>
    private static Footage Watch(ModelMatch game)
    {
        var (engine, again) = (game.Engine, new Footage(game.Engine));
        game.World.Tick();
        while (engine is { isReplayOn: true, currGameState: not CEI_GAMESTATE.WAITFORSTARTBOWLING })
        {
            again.Note();
            // Cameras that draw into a target are left out; of the others there must be exactly
            // one at each tick.
            CheckCamera(engine, Assert.Single(game.World.Drawn.Of<Camera>(), camera => camera.Target == null));
            game.World.Tick();
        }
        Assert.Null(engine.ballPhysicsScriptRef.PhaseThatTimedOut);
        Assert.Null(engine.coreCameraScriptRef.CurrentReplayCamera);
        Assert.True(engine.coreCameraScriptRef.mainCamera!.IsActive);
        Assert.Equal(1, Clocks.Match.Scale);
        return again;
    }

    private static void CheckCamera(CoreEngineInterfaceScript engine, Camera camera)
    {
        var (place, name) = (camera.Transform.Position, camera.Object.Name);
        // The height is taken out before measuring, so the boards limit only the distance along
        // the ground.
        Assert.True(place.Y > 0.1f && (place with { Y = 0 }).Length() < Pitch.Boards, $"{name} is off the field, at {place}");
        SceneObject[] figures = [.. engine.coreFieldingScriptRef.fielders, .. engine.mCoreBattingScript.battingTeam, engine.umpireScriptRef.umpireObj!];
        // No figure's position may be within 0.8 units sideways and 2.8 units in height of the
        // camera. A camera 3 units straight above a fielder's feet passes, one 2 units above them
        // doesn't.
        Assert.DoesNotContain(figures, figure => figure.Transform.Position - place is var way && MathF.Abs(way.Y) < 2.8f && (way with { Y = 0 }).Length() < 0.8f);
        // The ball need only be in the picture once it is on its way or being fielded. In view
        // means between 0 and 1 both across and up, and in front of the camera.
        if (engine.ballPhysicsScriptRef.mBallPathController.mIsActualBallStart || engine.currGameState == CEI_GAMESTATE.INFIELDING)
            Assert.True(camera.WorldToViewport(engine.GetBallPos().Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{name} has lost the ball");
    }

    /// <summary>Where ball and figures are, tick by tick from the hit on; of a ball that isn't hit, where it ends its flight.</summary>
    private sealed class Footage(CoreEngineInterfaceScript engine)
    {
        private readonly List<Vector3[]> frames = [];
        /// <summary>
        /// Overwritten at each tick of the ball's flight, so what remains is the last tick of it.
        /// </summary>
        private (Vector3 Ball, string Stroke, float StrikerX) atBatsman;
        private bool brokeStumps;

        /// <summary>The player's own catch is slowed down for him, and from then on the ticks fall elsewhere.</summary>
        private bool wasSlowed;

        public void Note()
        {
            var striker = engine.mCoreBattingScript.GetStrikerBatsman();
            // Each run-up starts a new ball, so the footage holds only the latest one.
            if (engine.currGameState == CEI_GAMESTATE.BOWLERRUN)
            {
                frames.Clear();
                brokeStumps = wasSlowed = false;
            }
            brokeStumps |= engine.stumpsDisplacement;
            if (engine.ballPhysicsScriptRef.mBallPathController.mIsActualBallStart)
                atBatsman = (engine.GetBallPos().Position, striker.GetComponent<Animator>()!.State, striker.Transform.Position.X);
            // The states are compared by their order in the enum. Slow motion is remembered in the
            // condition itself: from the first slowed tick on, no more frames are added for this
            // ball. In a frame the ball comes first, then the striker, then the fielders.
            if (engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLCATCHOUT && !(wasSlowed |= Clocks.Match.Scale < 1))
                frames.Add([engine.GetBallPos().Position, striker.Transform.Position, .. engine.coreFieldingScriptRef.fielders.Select(man => man.Transform.Position)]);
        }

        public void Compare(Footage again)
        {
            Assert.Equal((atBatsman.Stroke, brokeStumps), (again.atBatsman.Stroke, again.brokeStumps));
            Assert.Equal(atBatsman.StrikerX, again.atBatsman.StrikerX, 0.05f);

            // A fast ball goes 0.8 units in a tick, and in slow motion the ticks fall elsewhere.
            Assert.InRange(Vector3.Distance(atBatsman.Ball, again.atBatsman.Ball), 0, 0.8f);
            Assert.Equal(frames.Count > 0, again.frames.Count > 0);
            // Zip ends with the shorter footage, so the two may differ in length. Index 0 is the
            // ball and may be off by less than 0.5 units, the figures by less than 1.
            foreach (var (tick, (live, shown)) in frames.Zip(again.frames).Index())
                foreach (var (who, (was, isNow)) in live.Zip(shown).Index())
                    Assert.True(Vector3.Distance(was, isNow) < (who == 0 ? 0.5f : 1), $"{tick} ticks after the hit, {who} was at {was} and is shown at {isNow}");
        }
    }
}
