/*
 * Drives the practice scene tick by tick for tests. The constructor opens it and waits for the
 * set-up screen, TakeGuard leaves that for the crease, CallForBall starts the run-up and Hit
 * swings once the ball is released, so they are called in that order. Time passes only when the
 * world is ticked, mostly inside Until, which both Await overloads wrap.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.Engine;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Tests;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Modes;

/// <summary>Plays in the nets through the real scene and the real controls.</summary>
internal sealed class NetsPlayer : IDisposable
{
    private const int LongestWaitInTicks = 30 * World.TicksPerSecond;

    public NetsPlayer()
    {
        World = Startup.CreateWorld(seed: 7);
        // A fault that the world reports is thrown on, so it ends the test instead of going by
        // unseen.
        World.Report = static (where, fault) => throw new InvalidOperationException(where, fault);
        GameScenes.Open("nets");
        SetUp = Until(() => World.Scenes.FindFirst<UIPracticeModeConfiguration>());
        World.Tick(2);
    }

    public World World { get; }

    public UIPracticeModeConfiguration SetUp { get; }

    public UIPracticeModeHud Hud => World.Scenes.FindFirst<UIPracticeModeHud>()!;

    public CoreEngineInterfaceScript Engine => World.Scenes.FindFirst<CoreEngineInterfaceScript>()!;

    public GamePlayBase Match => Engine.CEI_GetGamePlayBase()!;

    public float StrikerX => Engine.mCoreBattingScript.GetStrikerBatsman().Transform.Position.X;

    public void Dispose() => Startup.End(World);

    /// <summary>Chooses what bears one of these names in the set-up, and goes to the crease.</summary>
    public void TakeGuard(params string[] choices)
    {
        foreach (var toggle in SetUp.Object.GetComponentsInChildren<Toggle>())
            if (choices.Contains(toggle.Object.Name))
                toggle.IsOn = true;
        SetUp.OnContinue();
        Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
    }

    public void CallForBall()
    {
        Press(Key.Space);
        Await(CEI_GAMESTATE.BOWLERRUN);
    }

    /// <summary>Swings so that the bat meets the ball.</summary>
    public void Hit(Vector2 towards)
    {
        Await(CEI_GAMESTATE.BALLRELEASE);
        // Thirty ticks after the release the button goes down, and a tick later it comes up with
        // the pointer moved by the given offset, so the drag carries the direction.
        World.Tick(30);
        World.Input.MovePointer(new Vector2(900, 600));
        World.Input.Press(Key.MouseLeft);
        World.Tick();
        World.Input.MovePointer(new Vector2(900, 600) + towards);
        World.Input.Release(Key.MouseLeft);
        World.Tick();
    }

    public void Press(Key key, int ticks = 1) => World.Strike(key, held: ticks);

    /// <summary>
    /// Until waits for something that isn't null, so a state that has been reached answers with
    /// this object and any other with null.
    /// </summary>
    public void Await(GamePlayState state) => Until(() => Match.mCurrGamePlayState == state ? this : null);

    public void Await(CEI_GAMESTATE phase) => Until(() => Engine.currGameState == phase ? this : null);

    public T Until<T>(Func<T?> find)
        where T : class
    {
        // The condition is asked before each tick, so one that already holds returns without
        // letting time pass.
        for (var tick = 0; tick < LongestWaitInTicks; tick++)
        {
            if (find() is { } found)
                return found;
            World.Tick();
        }
        throw new TimeoutException($"Nothing happened; the ball is {World.Scenes.FindFirst<CoreEngineInterfaceScript>()?.currGameState}");
    }
}
