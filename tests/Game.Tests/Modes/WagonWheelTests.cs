/*
 * Checks the record of scoring shots behind the wagon wheel: that a shot is stored once for its
 * batsman with the right end point, that unreadable saved text gives an empty record, and that the
 * wheel's screens open from the pause and close without leaving anything drawn. The first and last
 * tests play real balls through ModelMatch; the second works on WagonWheelDataHolder alone.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Framework.Input;
using Game.Data;
using Game.Data.Stores;
using Game.Engine;
using Game.Hud;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;

namespace Game.Tests.Modes;

public sealed class WagonWheelTests
{
    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void Every_scoring_shot_is_stored_once_for_its_batsman_and_ends_where_the_ball_went(TossDecision first)
    {
        using var game = new ModelMatch(new Friendly { Overs = 20, First = first }, seed: 3, new ModelPlayer { IsInAHurry = false, LoftShare = 0.3f });
        var wheel = WagonWheelController.Instance!;
        for (var ball = 0; ball < 24; ball++)
        {
            game.AwaitBall();
            // Read before the ball is played, because an odd number of runs changes the strike.
            var striker = game.Match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._CricketerId;
            var before = wheel.GetWagonDatOfCricketer(striker).Count;
            var runs = game.PlayBall()._Run;
            // Parsed from the saved text and not taken from the controller, so a shot that was
            // never written fails here.
            var shots = WagonWheelDataHolder.Read(PlayerPrefsPlus.GetString("KEY_SEASON_MODE_WAGON_WHEEL_DATA_FIRST_INNINGFriendly")).ShotsOf(striker);
            // Math.Sign gives 1 for any score and 0 for a dot ball, so only scoring shots may
            // lengthen the list.
            Assert.Equal(before + Math.Sign(runs), shots.Count);
            if (runs == 0)
                continue;
            var end = new Vector3(shots[^1]._EndPointX, 0, shots[^1]._EndPointZ);
            var hit = Vector3.Normalize(game.Engine.ballPhysicsScriptRef.prevVelocity with { Y = 0 });
            Assert.Equal(runs, shots[^1]._Run);
            // Both directions are flattened and of length 1, so the dot product is the cosine of
            // the angle between them: 0.95 allows about 18 degrees, and 1.01 leaves room for
            // rounding.
            Assert.InRange(Vector3.Dot(hit, Vector3.Normalize(end - game.Engine.coreFieldingScriptRef.ballInitialPos with { Y = 0 })), 0.95f, 1.01f);
            Assert.Equal(runs >= 4, end.Length() > Pitch.Rope);
            Assert.True(runs == 6 ? shots[^1]._YHighestPoint >= 30 : shots[^1]._YHighestPoint == (runs == 4 ? 2 : 0));
        }
        // The revive below takes back the last ball, so that ball must have scored or there would
        // be no shot to remove.
        while (game.PlayBall()._Run == 0)
        {
        }
        var shotsUntilNow = wheel.GetWagonDatOfCricketer(0).Count;
        game.Match.Replay();
        game.Match.InvokeReviveTrigger();
        Assert.Equal((true, shotsUntilNow - 1), (shotsUntilNow > 5, wheel.GetWagonDatOfCricketer(0).Count));
    }

    /// <summary>
    /// The cases are text cut short, a JSON null, two ids with only one list, and a list that is
    /// null. Adding a shot afterwards shows that the record is usable and kept nothing of the
    /// damage.
    /// </summary>
    [Theory]
    [InlineData("{\"_CricketerIds\":[4")]
    [InlineData("null")]
    [InlineData("{\"_CricketerIds\":[4,5],\"_WagonListHolders\":[{\"_WagonDataList\":[]}]}")]
    [InlineData("{\"_CricketerIds\":[4],\"_WagonListHolders\":[{\"_WagonDataList\":null}]}")]
    public void A_damaged_record_is_an_empty_one(string text)
    {
        var record = WagonWheelDataHolder.Read(text);
        record.Add(4, new WagonData { _Run = 2, _EndPointX = 1.5f });
        Assert.Equal(
            "{\"_CricketerIds\":[4],\"_WagonListHolders\":[{\"_WagonDataList\":[{\"_Run\":2,\"_EndPointX\":1.5,\"_EndPointZ\":0,\"_YHighestPoint\":0,\"_Ball\":0}]}]}",
            JsonHelper.RecordToJson(record));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(45)]
    [InlineData(240)]
    public void The_pause_leads_to_the_wheel_and_back_and_nothing_of_it_stays_whenever_it_is_closed(int ticksOpen)
    {
        using var game = new ModelMatch(new Friendly { Overs = 20 }, seed: 3);
        while (WagonWheelController.Instance!.GetWagonDatOfCricketer(0).Count < 2)
            game.PlayBall();
        game.AwaitBall();
        game.Player.IsEnabled = false;
        var (world, hud) = (game.World, game.World.Scenes.FindFirst<MatchHud>()!);
        world.Tick(60);
        var lines = world.Drawn.Of<Polyline>().Count;
        hud.OnPause(true);
        world.Tick(30);
        hud.Pause.Popup!.ButtonClick(10);
        world.Tick(120);
        world.Scenes.FindFirst<UIWagonWheelRow>()!.BtnView();
        world.Tick(ticksOpen);
        // Four more lines are expected once the wheel has been open for over 30 ticks; at 5 ticks
        // it is closed before any are drawn.
        Assert.Equal(lines + (ticksOpen > 30 ? 4 : 0), world.Drawn.Of<Polyline>().Count);

        Back(world);
        Assert.Equal(lines, world.Drawn.Of<Polyline>().Count);
        Assert.False(game.Engine.coreCameraScriptRef.userControlCamera!.IsActive);
        Assert.NotNull(world.Scenes.FindFirst<WagonWheelSelectionScreen>());
        Back(world);
        // The second step back must land on the pause popup with play still stopped.
        Assert.True(game.Engine.isPaused && hud.Pause.Popup is { IsAlive: true });
        game.Player.IsEnabled = true;
        game.PlayBall();
    }

    private static void Back(World world)
    {
        world.Input.Press(Key.Escape);
        world.Input.Release(Key.Escape);
        world.Tick(120);
    }
}
