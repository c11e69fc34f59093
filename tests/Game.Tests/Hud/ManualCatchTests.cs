/*
 * Sets off the phases of the HUD's catch icon by hand and checks which press holds the catch and
 * what becomes of the match clock. xUnit makes a new instance for each case, so every flight
 * starts in its own match with no press spent.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Game.Match;

namespace Game.Tests.Hud;

public sealed class ManualCatchTests : IDisposable
{
    private readonly AtTheControls player = new(TossDecision.BOWL);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("rising key", false)]
    [InlineData("rising falling key", true)]
    [InlineData("rising falling click", true)]
    [InlineData("falling key", true)]
    [InlineData("rising key falling key", false)]
    [InlineData("rising falling wait falling key", false)]
    [InlineData("rising falling wait", false)]
    public void Only_the_first_press_counts_and_only_in_the_slow_moment_it_holds_the_catch(string flight, bool isHeld)
    {
        foreach (var moment in flight.Split(' '))
            if (moment == "rising")
                player.Hud.SetCatchIconEarlyState(0.5f, 0.6f, 1, 2);
            else if (moment == "falling")
                player.Hud.SetCatchIconPerfactState(0.5f, 0.6f);
            else if (moment == "key")
                player.Press(Key.Space);
            else if (moment == "click")
                player.Drag(new Vector2(600, 600), new Vector2(600, 600));
            else
                player.Game.World.Tick(World.TicksPerSecond);
        // The clock must be back at full speed whatever happened, by a press or by the wait of a
        // second. In "rising key falling key" the early press has used up the only chance.
        Assert.Equal((isHeld, 1), (player.Game.Engine.coreFieldingScriptRef.UserCatchDecision, Clocks.Match.Scale));
    }

    [Fact]
    public void Slow_motion_ends_with_the_HUD()
    {
        player.Hud.SetCatchIconPerfactState(0.5f, 0.6f);
        Assert.Equal(0.3f, Clocks.Match.Scale);
        // Switching the HUD off in mid-catch must give the clock back, for it is shared beyond the
        // HUD.
        player.Hud.Object.IsActive = false;
        Assert.Equal(1, Clocks.Match.Scale);
    }
}
