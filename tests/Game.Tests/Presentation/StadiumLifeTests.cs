/*
 * Runs the moving parts of the ground, namely boards, fireworks, crowd and scenery, for set
 * stretches of time and checks what state they are in. Each test adds its component to a scene
 * object, lets the shared world tick and reads texture offsets, sparks or excitement. The moments
 * are chosen to fall within a rest, since a reading taken during a move would give a value in
 * between.
 */
using Framework;
using Framework.Graphics;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Presentation.Stadiums;

namespace Game.Tests.Presentation;

public class StadiumLifeTests
{
    private const int Second = World.TicksPerSecond;

    /// <summary>
    /// The test framework makes a new instance for each test, so each one starts with a world of
    /// its own.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 1);

    [Fact]
    public void Boards_show_each_advert_for_five_seconds_and_begin_again_after_the_eighth()
    {
        new SceneObject("data").AddComponent<StaticGameData>().mGlobalDataInstance._BoundaryAdAnimation = 1;
        var boards = new SceneObject("boards").AddComponent<GGMaterialRenderer>().Boards;
        // Always in the middle of a rest.
        world.Tick(5 * Second / 2);
        // A step of five and a half seconds leads from one rest to the next. The readings are 0,
        // 1/8 and so on up to 1, and the tenth is 1/8 again, not 0.
        for (var advert = 0; advert <= 9; advert++)
        {
            Assert.Equal(advert <= 8 ? advert / 8f : 1 / 8f, boards.TextureOffset.Y, 0.001f);
            world.Tick(11 * Second / 2);
        }
    }

    [Fact]
    public void Boards_stand_still_when_the_game_s_data_say_so()
    {
        new SceneObject("data").AddComponent<StaticGameData>();
        var boards = new SceneObject("boards").AddComponent<GGMaterialRenderer>().Boards;
        // Twelve seconds are enough for boards that do move to have gone on to another advert.
        world.Tick(12 * Second);
        Assert.Equal((0, 0.5f), (boards.TextureOffset.Y, boards.TextureScale.Y));
    }

    [Fact]
    public void A_stand_board_rests_at_each_third_and_begins_again()
    {
        var board = new SceneObject("board").AddComponent<AdTextureLoader>();
        board.IsEnabled = false;
        board.Object.AddComponent<AdBanerAnimationScript>();
        world.Tick(Second / 2);
        foreach (var third in (int[])[0, 1, 2, 3])
        {
            Assert.Equal(third / 3f, board.Boards.TextureOffset.Y, 0.001f);
            // After the last third only one second passes, and the offset must be back at exactly
            // 0.
            world.Tick(third < 3 ? Second * 8 / 3 : Second);
        }
        Assert.Equal(0, board.Boards.TextureOffset.Y);
    }

    [Fact]
    public void Fireworks_go_off_one_after_the_other_and_are_out_when_the_bowler_is_ready()
    {
        // Each spark would burn for 30 seconds, far longer than the six that the test lasts, so
        // they can only be out at the end because of the bowler's event.
        Sparks[] sparks = [new() { Seconds = 30 }, new() { Seconds = 30 }, new() { Seconds = 30 }];
        var rig = new ParticleRig { _Events = [GamePlayEventBroadcasting.Event.BOWLED_OUT], _ParticleList = sparks };
        new SceneObject("rig").AddComponent(rig);
        rig.GamePlayEventReceiver(GamePlayEventBroadcasting.Event.BOWLED_OUT);
        world.Tick(3 * Second);
        // Three seconds after the wicket two are lit and the third still waits, which shows that
        // they follow one another.
        Assert.Equal([true, true, false], sparks.Select(static one => one.Burnt != null));
        rig.GamePlayEventReceiver(GamePlayEventBroadcasting.Event.BOWLER_READYTO_BOWL);
        world.Tick(3 * Second);
        Assert.All(sparks, static one => Assert.Null(one.Burnt));
    }

    [Fact]
    public void The_crowd_bobs_and_begins_anew_when_it_was_switched_off()
    {
        var crowd = new SceneObject("crowd").AddComponent<CrowdAnimationController>();
        // The second turn expects the same offsets at the same times, which holds only if
        // switching off and on starts the movement from the beginning. The two halves of the crowd
        // stay half a texture apart.
        for (var turn = 0; turn < 2; turn++)
        {
            world.Tick(Second / 2);
            Assert.Equal((0, 0.5f), (crowd.CrowdMat1.TextureOffset.Y, crowd.CrowdMat2.TextureOffset.Y));
            world.Tick(Second * 4 / 10);
            Assert.Equal((0.25f, 0.75f), (crowd.CrowdMat1.TextureOffset.Y, crowd.CrowdMat2.TextureOffset.Y));
            crowd.IsEnabled = false;
            world.Tick();
            crowd.IsEnabled = true;
        }
    }

    [Fact]
    public void People_jump_for_a_six_and_sit_down_when_the_bowler_is_ready()
    {
        var place = new SceneObject("scenery");
        place.AddComponent(new Scenery());
        place.AddComponent<CrowdAnimManager>();
        var scenery = place.GetComponent<Scenery>()!;
        // Read before the first event, as the value to which the excitement must return.
        var calm = scenery.Excitement;
        new GamePlayEventBroadcasting().BroadCastEvent(GamePlayEventBroadcasting.Event.RUN_SIX);
        world.Tick(Second);
        Assert.InRange(scenery.Excitement, 0.9f, 1);
        world.Tick(20 * Second);
        // After 21 seconds people are still up, so it is the bowler's event and not time alone
        // that brings the calm back.
        Assert.InRange(scenery.Excitement, 0.6f, 1);
        new GamePlayEventBroadcasting().BroadCastEvent(GamePlayEventBroadcasting.Event.BOWLER_READYTO_BOWL);
        world.Tick(5 * Second);
        Assert.Equal(calm, scenery.Excitement, 0.01f);
    }
}
