using System.Numerics;
using Framework;
using Framework.Input;
using Game.App;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.MatchScreens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Modes;

/// <summary>The nets as a player meets them: every ball comes from the real scene and is met through the real controls.</summary>
public sealed class NetsTests : IDisposable
{
    private const int LongestBallInTicks = 30 * World.TicksPerSecond;

    private readonly World world = Startup.CreateWorld(seed: 7);

    public NetsTests()
    {
        world.Report = static (where, fault) => throw new InvalidOperationException(where, fault);
        GameScenes.Open("nets");
    }

    public void Dispose() => Startup.End(world);

    [Fact]
    public void An_over_in_the_nets_ends_with_a_verdict_and_can_be_batted_again()
    {
        var setUp = Until(() => world.Scenes.FindFirst<UIPracticeModeConfiguration>());
        world.Tick(2);
        setUp.OnContinue();
        BatAnOver();
        var verdict = Until(() => UiScreenManager.pInstance!.GetDialog() ? UiScreenManager.pInstance.pCurrentScreen as UiDialog : null);

        verdict.ButtonClick(2);
        world.Tick(60);
        Assert.False(verdict.IsAlive);
        BatAnOver();
    }

    private void BatAnOver()
    {
        var engine = Until(() => world.Scenes.FindFirst<CoreEngineInterfaceScript>());
        var match = engine.CEI_GetGamePlayBase()!;
        for (var ball = 0; ball < 6; ball++)
        {
            Until(() => match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT);
            world.Tick(2);
            world.Input.Press(Key.Space);
            world.Input.Release(Key.Space);
            Until(() => engine.currGameState == CEI_GAMESTATE.BALLRELEASE);
            Swipe(new Vector2(-200, -200));
            Until(() => match.mCurrGamePlayState != GamePlayState.STATE_IN_CORE_LOOP);
        }
        Assert.Equal(6, match.pScoreCardData.mSavedBallList.Count);
    }

    private void Swipe(Vector2 along)
    {
        world.Input.MovePointer(new Vector2(900, 600));
        world.Input.Press(Key.MouseLeft);
        world.Tick();
        world.Input.MovePointer(new Vector2(900, 600) + along);
        world.Input.Release(Key.MouseLeft);
        world.Tick();
    }

    private void Until(Func<bool> condition) => Until(() => condition() ? this : null);

    private T Until<T>(Func<T?> find)
        where T : class
    {
        for (var tick = 0; tick < LongestBallInTicks; tick++)
        {
            if (find() is { } found)
                return found;
            world.Tick();
        }
        throw new TimeoutException($"Nothing happened; the ball is {world.Scenes.FindFirst<CoreEngineInterfaceScript>()?.currGameState}");
    }
}
