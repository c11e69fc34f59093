using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;

namespace Game.Tests.Modes;

/// <summary>
/// Bats over after over in the real nets, with keys and mouse: every kind of shot, well timed, badly timed, or none.
/// He keeps count of the garbage that the game makes meanwhile.
/// </summary>
internal sealed class NetsRegular : IDisposable
{
    private const int SameAgain = 2;
    private const int LooksEvery = World.TicksPerSecond / 2;

    private static readonly Key[] Shots = [Key.Digit1, Key.Digit2, Key.Digit3];

    /// <summary>What he holds down to say where the ball shall go.</summary>
    private static readonly Key[] Ways = [Key.Down, Key.Left, Key.Right, Key.MouseLeft, Key.Up];

    /// <summary>Seconds by which he is early; so late as the last he lets the ball go.</summary>
    private static readonly float[] Timings = [0, 0.25f, 0, -0.15f, 0, 0.6f, -9];

    private readonly World world;
    private readonly GamePlayBase match;
    private readonly BallPathController path;
    private bool facesBall;
    private bool isBetweenOvers;

    public NetsRegular()
    {
        world = Startup.CreateWorld(seed: 1);
        world.Report = static (where, fault) => throw new InvalidOperationException(where, fault);
        Log.WriteToFile(DataFolder.PathOf("log.txt"));
        GameScenes.Open("nets");
        UIPracticeModeConfiguration? setUp;
        while ((setUp = world.Scenes.FindFirst<UIPracticeModeConfiguration>()) == null)
            world.Tick();
        world.Tick(2);
        setUp.OnContinue();
        match = world.Scenes.FindFirst<CoreEngineInterfaceScript>()!.CEI_GetGamePlayBase()!;
        path = world.Scenes.FindFirst<BallPathController>()!;
    }

    public int Balls { get; private set; }

    public int Hits { get; private set; }

    public int Overs { get; private set; }

    /// <summary>From the prompt for the first ball of an over to the end of its last.</summary>
    public long TicksInPlay { get; private set; }

    public long BytesInPlay { get; private set; }

    /// <summary>For the verdict on the screen, and the new match that follows it.</summary>
    public long BytesBetweenOvers { get; private set; }

    private Key Held => Ways[Balls % Ways.Length];

    public void Dispose() => Startup.End(world);

    public void ForgetCounts() => (Hits, Overs, TicksInPlay, BytesInPlay, BytesBetweenOvers) = (0, 0, 0, 0, 0);

    public void Bat(int ticks)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Act();
            world.Tick();
            Count(GC.GetAllocatedBytesForCurrentThread() - before);
        }
    }

    private void Act()
    {
        if (path.mCurrentBattingStats == BattingStats.eWaitingForInput && !path.mInputTackenSuccess)
            FaceBall();
        else if (world.TickCount % LooksEvery != 0)
            return;
        else if (match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            Tap(Key.Space);
        else if (match.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER && UiScreenManager.pInstance!.pCurrentScreen is UiDialog verdict)
            verdict.ButtonClick(SameAgain);
    }

    private void FaceBall()
    {
        var shot = Balls % Shots.Length;
        if (!facesBall)
        {
            facesBall = true;
            Tap(Shots[shot]);
            if (Balls % 4 == 0)
                Tap(Balls % 8 == 0 ? Key.A : Key.D);
            world.Input.MovePointer(new Vector2(900, 600));
            world.Input.Press(Held);
        }
        else if (path.SecondsToBestMoment((ShotType)shot, region: 6) > Timings[Balls % Timings.Length])
        {
            world.Input.MovePointer(new Vector2(1100, 500));
        }
        else if (Held == Key.MouseLeft)
        {
            world.Input.Release(Held);
        }
        else
        {
            Tap(Key.Space);
        }
    }

    private void Tap(Key key)
    {
        world.Input.Press(key);
        world.Input.Release(key);
    }

    private void Count(long bytes)
    {
        if (facesBall && !path.mIsActualBallStart)
        {
            facesBall = false;
            world.Input.Release(Held);
            Hits += path.mCurrentBallResult == BallResult.eHit ? 1 : 0;
            Balls++;
        }

        if (!isBetweenOvers && match.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER)
            (isBetweenOvers, Overs) = (true, Overs + 1);
        if (isBetweenOvers)
            BytesBetweenOvers += bytes;
        else
            (TicksInPlay, BytesInPlay) = (TicksInPlay + 1, BytesInPlay + bytes);
        if (match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            isBetweenOvers = false;
    }
}
