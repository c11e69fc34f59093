/*
 * Drives the out status of a ball in a bowling net and checks what the engine makes of it: the out
 * state, the commentary and the umpire's state. Bowled is judged within the call itself, while a
 * run out needs world ticks before the umpire's answer is read. The tests share a helper that
 * stages the run out, and the constructor prepares the engine for them.
 */
using Framework;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;

namespace Game.Tests.Engine;

public class VerdictTests
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so neither the net nor the list of spoken
    /// lines carries over.
    /// </summary>
    private readonly BowlingNet net = new();
    private readonly List<TriggerCommentaryType> said = [];

    public VerdictTests()
    {
        Engine.myCommentaryDelegate.Add((what, _) => said.Add(what));
        Engine.mCoreBallModule.checkForOutOnce = true;
    }

    private CoreEngineInterfaceScript Engine => net.Engine;

    [Fact]
    public void A_batsman_is_bowled_once()
    {
        Engine.currGameState = CEI_GAMESTATE.BALLRELEASE;
        Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTBOWLED);
        // The state is put back so that the second report starts where the first did; a second
        // commentary line or a changed game state would show that it had counted again.
        Engine.currGameState = CEI_GAMESTATE.BALLRELEASE;
        Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTBOWLED);

        Assert.True(Engine.bowled);
        Assert.Equal(CEI_OUTSTATE.OUTBOWLED, Engine.currOutState);
        Assert.Equal([TriggerCommentaryType.OUT_BOWLED], said);
        Assert.Equal(CEI_GAMESTATE.BALLRELEASE, Engine.currGameState);
    }

    /// <summary>Where the running striker is when the stumps go down, and what the umpire then says.</summary>
    [Theory]
    [InlineData(-13, false, UMPIRE_DEFAULT)]
    [InlineData(-6, false, UMPIRE_OUT)]
    [InlineData(-12.3f, true, UMPIRE_THIRD_UMPIRE)]
    [InlineData(-11.8f, true, UMPIRE_THIRD_UMPIRE)]
    [InlineData(-6, true, UMPIRE_OUT)]
    public void A_runner_is_out_when_he_is_not_home_whoever_broke_the_stumps(float striker, bool isInGloves, CEI_UMPIRE_GAMESTATES expected)
    {
        RunOut(striker, isInGloves);
        // The verdict is read after two seconds of world time, not straight after the call.
        net.World.Tick(2 * World.TicksPerSecond);
        Assert.Equal(expected, Engine.umpireInternalState);
    }

    [Fact]
    public void A_verdict_that_comes_after_the_ball_is_over_does_not_hit_the_next_one()
    {
        RunOut(striker: -6, isInGloves: true);
        // The reset comes between the report and the ticks, while the verdict is still pending; a
        // verdict that survived it would change the states read below.
        Engine.mCoreBallModule.resetOutStatus();
        net.World.Tick(2 * World.TicksPerSecond);
        Assert.Equal(CEI_OUTSTATE.NOTOUT, Engine.currOutState);
        Assert.Equal(UMPIRE_DEFAULT, Engine.umpireInternalState);
    }

    /// <summary>
    /// The report must come last, once the game state, the run, the striker's place along z and the
    /// ball in or out of the gloves are set.
    /// </summary>
    private void RunOut(float striker, bool isInGloves)
    {
        Engine.currGameState = CEI_GAMESTATE.FIELDERTHROWBALL;
        Engine.mRunScript.runStarted = true;
        Engine.mCoreBattingScript.GetStrikerBatsman().Transform.Position = new(0, 0, striker);
        net.Ball.attachedToWKHand = isInGloves;
        Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTRUNOUT);
    }
}
