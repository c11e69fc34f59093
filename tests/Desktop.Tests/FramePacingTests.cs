/*
 * Plays practice balls with a scripted player and compares the ball's position tick by tick.
 * PlayUnseen ticks a bare world, PlayDrawn lets a GameWindow advance it at a given frame rate, and
 * both use the same seed. The Player component sits in the world, presses keys by counting ticks
 * rather than by time, and fills the Track that the tests compare.
 */
using System.Numerics;
using Desktop.Start;
using Desktop.Window;
using Framework;
using Framework.Input;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Desktop.Tests;

/// <summary>What is seen never changes what happens: a ball is the same however often it is drawn, and when nobody looks.</summary>
public class FramePacingTests
{
    private const ulong Seed = 7;

    [Fact]
    public void The_same_seed_and_keys_give_the_same_ball_at_any_number_of_frames()
    {
        var unseen = PlayUnseen(balls: 1);
        // Without this, two empty tracks would pass as equal.
        Assert.True(unseen.Count > World.TicksPerSecond, "No ball was bowled");
        Assert.Equal(unseen, PlayDrawn(framesPerSecond: 30));
        Assert.Equal(unseen, PlayDrawn(framesPerSecond: 144));
    }

    [Fact]
    public void An_over_is_the_same_to_the_last_bit_when_it_is_played_again()
    {
        var once = PlayUnseen(balls: 6);
        Assert.Equal(once, PlayUnseen(balls: 6));
        // A ball that lay still would repeat perfectly too, so over half of the positions must
        // differ from one another.
        Assert.True(once.Distinct().Count() > once.Count / 2, "The ball hardly moved");
    }

    private static List<Vector3> PlayUnseen(int balls)
    {
        var world = Startup.CreateWorld(Seed);
        GameScenes.Open("nets");
        var player = AddPlayer();
        while (player.Balls < balls)
            world.Tick();
        Startup.End(world);
        return player.Track;
    }

    private static List<Vector3> PlayDrawn(double framesPerSecond)
    {
        using var window = new GameWindow(new Options { Screen = "nets", Seed = Seed, Size = (320, 200) });
        var player = AddPlayer();
        while (player.Balls < 1)
        {
            World.Current.Drawn.Quality = 0;
            // The window is told how much time has passed instead of measuring it: about 33 ms a
            // picture at 30 frames, about 7 ms at 144.
            window.GoOn(1 / framesPerSecond);
        }
        return player.Track;
    }

    private static Player AddPlayer() => new SceneObject("player", scene: World.Current.Scenes.Persistent).AddComponent<Player>();

    /// <summary>Calls for each ball, swings at it with the keys and writes down where it is in every tick.</summary>
    private sealed class Player : Component
    {
        private const int SwingsAfterTicks = 33;

        private static readonly Key[] Directions = [Key.Left, Key.Down, Key.Right];

        /// <summary>
        /// Counts the ticks in which the present ball was followed; zero means that none is under
        /// way.
        /// </summary>
        private int ticksOfFlight;

        public int Balls { get; private set; }

        public List<Vector3> Track { get; } = [];

        protected override void Tick()
        {
            World.Current.Scenes.FindFirst<UIPracticeModeConfiguration>()?.OnContinue();
            if (World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>() is not { } engine || engine.CEI_GetGamePlayBase() is not { } match)
                return;
            // The count of ticks must be above zero in either state. Setting it back to zero makes
            // a ball count once, however many ticks the waiting lasts.
            if (match.mCurrGamePlayState is GamePlayState.STATE_WAIT_FOR_USER_INPUT or GamePlayState.STATE_GAME_OVER && ticksOfFlight > 0)
            {
                ticksOfFlight = 0;
                Balls++;
            }
            if (engine.currGameState is CEI_GAMESTATE.BALLRELEASE or CEI_GAMESTATE.INFIELDING)
                Swing(engine);
            else if (match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
                Tap(Key.Space);
        }

        /// <summary>
        /// The direction goes down in the first tick of flight, the swing comes in the 33rd and the
        /// direction is let go in the 38th. Ball 0 is played left, 1 down, 2 right, and 3 left
        /// again.
        /// </summary>
        private void Swing(CoreEngineInterfaceScript engine)
        {
            Track.Add(engine.GetBallPos().Position);
            var towards = Directions[Balls % Directions.Length];
            if (++ticksOfFlight == 1)
                World.Current.Input.Press(towards);
            else if (ticksOfFlight == SwingsAfterTicks)
                Tap(Key.Space);
            else if (ticksOfFlight == SwingsAfterTicks + 5)
                World.Current.Input.Release(towards);
        }

        /// <summary>
        /// Both happen within one tick, so the world's input has to notice a key that is already up
        /// again.
        /// </summary>
        private static void Tap(Key key)
        {
            World.Current.Input.Press(key);
            World.Current.Input.Release(key);
        }
    }
}
