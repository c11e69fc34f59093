/*
 * Checks how a button, a stick direction and the stored presets become a shot. The tests act on
 * the BallPathController of one Batsman, who either plays a whole ball with a given timing or lets
 * it go while Press pushes a button in mid-flight. Results are read from the path after the ball
 * is over, and they hold only until the next ball.
 */
using System.Numerics;
using Game.Data;
using Game.Data.Stores;
using Game.Engine;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Tests.Engine;

/// <summary>From what the player presses to the shot that is played.</summary>
public class BattingControlTests
{
    private readonly Batsman batsman = new(STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM);

    private BallPathController Path => batsman.Path;

    [Fact]
    public void An_edge_comes_off_the_side_on_which_the_ball_passes()
    {
        foreach (var isLefty in (bool[])[false, true])
        {
            batsman.IsLefty = isLefty;
            var edges = 0;
            // Not every early stroke finds the edge, so many balls are played. The count below
            // keeps the test from passing without a single edge.
            for (var ball = 0; ball < 200; ball++)
            {
                var edge = batsman.Play(ShotType.STROKE, region: 6, early: 0.25f).Edge;
                if (edge == Edge.None)
                    continue;
                edges++;
                var bat = batsman.Engine.mCoreBattingScript.BatCollider.Transform.Position;
                // The comparison is made before the !=. A greater X is the off side for a
                // right-hander, and isLefty turns the answer round.
                var isOffSide = Path.Flight.PlaceAt(Path.Flight.ArrivalAtZ(bat.Z)).X > bat.X != isLefty;
                Assert.Equal(isOffSide ? Edge.OutSide : Edge.InSide, edge);
            }
            Assert.NotEqual(0, edges);
        }
    }

    [Fact]
    public void A_stick_plays_where_it_points_off_the_foot_that_the_button_says()
    {
        var hud = new Stick();
        Path.Hud = hud;
        var played = new List<(int Region, int Shot)>();
        // The last two differ only in the foot. They must share region 8 and still give different
        // shots.
        foreach (var (direction, foot) in new[] { (Vector2.Zero, FootType.FRONT), (-Vector2.UnitX, FootType.FRONT), (-Vector2.UnitX, FootType.BACK) })
        {
            hud.StickDirection = direction;
            Press(when: z => z < -6, () => Path.OnJoystickActionButtonPressed((int)ShotType.STROKE, (int)foot));
            played.Add((Path.pShotSelectedRegionID, Path.mCurrentBattingAIDataHolder.mCurrentShotIndex));
        }
        Assert.Equal([6, 8, 8], played.Select(static shot => shot.Region));
        Assert.Equal(3, played.Select(static shot => shot.Shot).Distinct().Count());
    }

    [Fact]
    public void Who_has_charged_stays_in_his_crease_for_the_next_ball()
    {
        const int chargingShot = 38;
        var presets = BattingPresets.Load();
        // Only the straight shot is replaced by the charging one. The ball to region 8 follows it
        // and must report no charge, so the status may not linger.
        presets.GetShotData(0).frontFootShotsData[(int)ShotType.STROKE]._ShotIndexes[ShotChoice.Straight] = chargingShot;
        presets.Save();
        Assert.Equal([true, false], new[] { ShotChoice.Straight, 8 }.Select(region =>
        {
            batsman.Play(ShotType.STROKE, region, early: 0);
            return Path.GetChargeStatusForBatting();
        }));
    }

    [Fact]
    public void A_button_pressed_after_the_ball_has_passed_is_a_miss()
    {
        // The ball travels towards smaller Z, so this presses only once it is behind the striker.
        Press(when: z => z < Pitch.StrikerZ, () => Path.OnJoystickActionButtonPressed((int)ShotType.LOFT, (int)FootType.FRONT));
        Assert.Equal((BallResult.eMiss, TimingStatus.eTooLate), (Path.mCurrentBallResult, Path.mCurrentTimingStatus));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("""{"lstShotsInfo":[]}""")]
    [InlineData("""{"otherBatsManCurrPresetIndex":7}""")]
    public void Presets_that_make_no_sense_give_way_to_those_of_the_game(string stored)
    {
        PlayerPrefsPlus.SetString("BAT_PRESET_DATA", stored);
        Path.SetShotData();
        // A timing other than the default shows that a shot was really played with the presets
        // that took over.
        Assert.NotEqual(default, batsman.Play(ShotType.STROKE, region: 6, early: 0).Timing);
        Assert.Equal(BattingPresets.kTotalBattingPresets, BattingPresets.Load().lstShotsInfo.Count);
    }

    private void Press(Predicate<float> when, Action button)
    {
        var isPressed = false;
        batsman.LetGo(() =>
        {
            // Runs again and again during the flight, and the condition stays true once met. The
            // flag limits it to one press a ball.
            if (isPressed || !when(batsman.Engine.GetBallPos().Position.Z))
                return;
            isPressed = true;
            button();
        });
    }

    /// <summary>
    /// Supplies just the stick's direction; any other member of the interface falls back on its
    /// default body.
    /// </summary>
    private sealed class Stick : IEngineHud
    {
        public Vector2 StickDirection { get; set; }
    }
}
