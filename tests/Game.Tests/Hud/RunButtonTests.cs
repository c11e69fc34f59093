/*
 * Hits a ball, sets off for a run and checks that the dive and cancel buttons leave the screen
 * once they no longer apply. Each test starts from HitAndRun and then ends the run its own way, by
 * going back or by a catch.
 */
using Framework.Input;
using Game.Engine;
using Game.Hud;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Hud;

/// <summary>No call stays on the screen that can't be made any more.</summary>
public sealed class RunButtonTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no match is shared between them.
    /// </summary>
    private readonly AtTheControls player = new(TossDecision.BAT);

    private RunButtons Calls => player.Hud._RunButtons;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Who_goes_back_at_once_is_left_with_no_dive()
    {
        HitAndRun();
        player.Game.Until(() => Calls._ButtonCancel.AcceptsInput);

        player.Press(Key.S);

        Assert.Equal((false, false), (Calls._ButtonCancel.IsActive, Calls._ButtonDive.IsActive));
    }

    [Fact]
    public void A_catch_takes_the_dive_away_for_good()
    {
        HitAndRun();
        player.Game.Until(() => Calls._ButtonDive.AcceptsInput);

        // Fielding is switched off first, so that its script can't change the state that is set by
        // hand below.
        player.Game.Engine.coreFieldingScriptRef.IsEnabled = false;
        player.Game.Engine.setCEIGameState(CEI_GAMESTATE.BALLCATCHOUT);
        player.Game.Engine.catchOut = true;
        player.Game.World.Tick(2);

        Assert.False(Calls._ButtonDive.IsActive);
    }

    /// <summary>
    /// Leaves the batsmen running with the dive on offer. The first Space calls for the ball, the
    /// second plays it at the best moment, and W calls the run once its button is there.
    /// </summary>
    private void HitAndRun()
    {
        var path = player.Hud._RefBallPathController!;
        player.Press(Key.Space);
        player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput && path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0);
        player.Press(Key.Space);
        player.Game.Until(() => Calls._ButtonRun.IsActive);
        player.Press(Key.W);
        Assert.True(Calls._ButtonDive.IsActive);
    }
}
