/*
 * Checks how bowler, striker and fielders respond while a ball is bowled. Two tests set up a
 * BowlingNet and advance its world tick by tick; the third lets a Batsman play whole balls and
 * reads the engine afterwards.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Input;
using Game.Data;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

public class ActorTests
{
    [Fact]
    public void A_bowler_whose_figure_is_stuck_lets_go_all_the_same()
    {
        var net = new BowlingNet();
        var bowler = net.Engine.mCoreBowlingScript;
        bowler.bowlerObj = new SceneObject("bowler");
        var figure = bowler.bowlerObj.AddComponent<Animator>();
        net.Engine.CEI_setStartBowlingStatus(true);
        // A stopped animation never reaches the moment of release, so only elapsed time can free
        // the ball: not after one second, but by the second.
        figure.Speed = 0;

        net.World.Tick(World.TicksPerSecond);
        Assert.False(bowler.throwActionStatus);
        net.World.Tick(World.TicksPerSecond);
        Assert.True(bowler.throwActionStatus);
    }

    [Theory]
    [InlineData(true, false, 200, -0.7f)]
    [InlineData(true, false, -200, 0.5f)]
    [InlineData(true, true, -200, 0.7f)]
    [InlineData(false, false, 200, -0.3f)]
    public void Where_it_is_allowed_a_drag_in_the_run_up_takes_the_striker_as_far_as_he_may_go(bool isAllowed, bool isLefty, float drag, float across)
    {
        var net = new BowlingNet();
        net.Engine.CEI_SetBatsmanMovement(isAllowed);
        net.Engine.isBatsmanLefty = isLefty;
        net.Engine.currGameState = CEI_GAMESTATE.BOWLERRUN;
        net.World.Input.MovePointer(new Vector2(900, 500));
        net.World.Input.Press(Key.MouseLeft);
        // The press needs a tick of its own before the pointer moves, so that the drag has a
        // starting point.
        net.World.Tick();
        net.World.Input.MovePointer(new Vector2(900 + drag, 500));
        net.World.Tick(10);
        // A right-hander's reach ends at -0.7 and 0.5, and a left-hander's is mirrored. Where
        // moving is not allowed he stays at -0.3.
        Assert.Equal(across, net.Engine.mCoreBattingScript.GetStrikerBatsman().Transform.Position.X, precision: 3);
    }

    [Theory]
    [InlineData(8, 1)]
    [InlineData(4, -1)]
    public void The_fielders_learn_to_which_side_the_ball_was_hit(int region, int side)
    {
        var batsman = new Batsman(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT, Cricketer.BOWLING_TYPE.FAST);
        // Play leaves out missed balls, so this takes the last one hit and throws if there was
        // none.
        var hit = batsman.Play(5, ShotType.STROKE, region, early: 0)[^1];
        Assert.Equal(side, Math.Sign(hit.Direction));
        Assert.Equal(hit.Direction, batsman.Engine.coreFieldingScriptRef.SwipeAngle, tolerance: 1);
    }
}
