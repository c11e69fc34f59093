/*
 * Checks the numbers that batting is tuned with: the built-in set must pass BattingTuningCheck,
 * and a copy with one bad value must fail it. Further tests read the rule for catches off lofts,
 * the fallback clip and the table of shots by length. The last one flies balls with the softest
 * and hardest forces of a shot through BallMotion, to see that a loft, a stroke and a push get as
 * far as they should.
 */
using System.Numerics;
using Framework;
using Game.Data;
using Game.Engine;

namespace Game.Tests.Engine;

public class BattingTuningTests
{
    [Fact]
    public void The_tuning_that_comes_with_the_game_is_sound() => Assert.Null(BattingTuningCheck.Fault(BattingTuning.BuiltIn));

    /// <summary>
    /// Pairs a label with one change that makes sound tuning unsound. The label just names the case
    /// in the test results. A new rule in the check deserves a new entry here.
    /// </summary>
    public static TheoryData<string, Action<BattingShotOutputHolder>> Spoilt => new()
    {
        { "a shot that doesn't exist", tuning => tuning._JoystickShotsAboveGoodLength[1]._ShotIndexes[4] = 1000 },
        { "a direction without a shot", tuning => tuning._JoystickShotsBelowGoodLengthRavlo[0]._ShotIndexes.RemoveAt(10) },
        { "a ball as fast as a bullet", tuning => tuning._ListBattingForceDataHolder[77]._Late._BatForceValueRange = new(10, 900) },
        { "a speed that is no number", tuning => tuning._ListBattingForceDataHolder[3]._Perfact._ForceYValueRange = new(float.NaN, 2) },
        { "no perfect timing", tuning => tuning._TimingMeterPatchHard._Common[0]._ListTargetTimeStatus.RemoveAt(0) },
        { "a bat without width", tuning => tuning._BatColliderSizeDetails.ColliderSizeForEasy[0].ColliderWidth = 0 },
        { "an edge that is surer than sure", tuning => tuning._BatColliderSizeDetails.ColliderSizeForHard[1].EdgeProbabilityPercentage = 140 },
        { "a line beside the pitch", tuning => tuning._AIBowlingZoneData.X_ValuesOffSpinBowler[6] = new(90, 400) },
        { "no score to go for", tuning => tuning._AIBatFirstInningTargetScore._AITargetScores[1]._targetScore[0]._targetScores = [] },
        { "a gap in the run rates", tuning => tuning._ListAIBattingForceDataHolder.RemoveAt(5) },
    };

    [Theory]
    [MemberData(nameof(Spoilt))]
    public void One_bad_value_refuses_tuning_as_a_whole(string _, Action<BattingShotOutputHolder> spoil)
    {
        // The round trip through JSON makes a deep copy, so the damage never reaches the built-in
        // tuning that other tests share.
        var tuning = JsonHelper.RecordFromJson<BattingShotOutputHolder>(JsonHelper.RecordToJson(BattingTuning.BuiltIn))!;
        // The copy must be sound before it is spoilt; otherwise the fault found below might come
        // from the round trip.
        Assert.Null(BattingTuningCheck.Fault(tuning));
        spoil(tuning);
        Assert.NotNull(BattingTuningCheck.Fault(tuning));
    }

    /// <summary>
    /// Read answers null for a rule it refuses: a probability of 400, an empty entry, or text that
    /// isn't JSON at all.
    /// </summary>
    [Theory]
    [InlineData("""[{"Over": 5, "CurrentRunRate": 9.5, "Probability": 40}]""", true)]
    [InlineData("""[{"Over": 5, "Probability": 400}]""", false)]
    [InlineData("[null]", false)]
    [InlineData("NA", false)]
    public void Only_a_sound_rule_for_catches_off_lofts_counts(string json, bool counts) => Assert.Equal(counts, LoftShotManipulation.Read(json) != null);

    [Fact]
    public void A_shot_without_a_clip_is_played_as_a_defence() => Assert.Equal("front_defence", BattingTuning.ClipOf("helicopter").Name);

    [Fact]
    public void Every_length_can_be_pushed_stroked_and_lofted()
    {
        // The shot table and the force table run in parallel: row n of one belongs to row n of the
        // other. The lengths come from the first and the shot type from the second, so reordering
        // just one of them would break the match.
        var shots = BattingTuning.NewShotTable()._List_Batting_AI_Shot_Data;
        var forces = BattingTuning.BuiltIn._ListBattingForceDataHolder;
        for (var length = 0; length <= 100; length++)
            foreach (var kind in Enum.GetValues<ShotType>())
                Assert.True(
                    shots.Index().Any(row => row.Item.MinSortPercentage <= length && length <= row.Item.MaxFullPercentage && forces[row.Index]._ShotType == kind),
                    $"{kind} at {length} %");
    }

    [Fact]
    public void Whatever_its_direction_the_players_perfect_loft_can_clear_the_rope_and_his_perfect_stroke_runs_over_it()
    {
        var tuning = BattingTuning.BuiltIn;
        var maps = new[] { tuning._JoystickShotsAboveGoodLength, tuning._JoystickShotsBelowGoodLength, tuning._JoystickShotsAboveGoodLengthRavlo, tuning._JoystickShotsBelowGoodLengthRavlo };
        // Follows the maps down to the row numbers they hold and looks these up in the force
        // table, so a shot is tested if a direction of the player's leads to it.
        foreach (var shot in maps.SelectMany(map => map).SelectMany(action => action._ShotIndexes).Select(row => tuning._ListBattingForceDataHolder[row]))
        {
            var (softest, hardest) = Ends(shot._Perfact, lofted: shot._ShotType == ShotType.LOFT);
            // The rope is the value tested, not the carry. The softest loft may land short of it,
            // but by no more than a factor of 1.4, and the hardest must carry a tenth beyond it.
            // Were the rope at 70, the softest would have to carry 50 to 70 and the hardest at
            // least 77.
            if (shot._ShotType == ShotType.LOFT)
                Assert.InRange(Pitch.Rope, Fly(softest).Carry, MathF.Min(1.4f * Fly(softest).Carry, Fly(hardest).Carry / 1.1f));
            if (shot._ShotType == ShotType.STROKE)
                Assert.True(Fly(softest).Reach > Pitch.Rope, $"{shot._ShotName} {shot._ShotIndex} stops at {Fly(softest).Reach}");
            if (shot._ShotType == ShotType.PUSH)
                Assert.True(Fly(Ends(shot._Late, lofted: false).Hardest).Reach < 30, $"a late {shot._ShotName} {shot._ShotIndex} runs away");
        }
    }

    /// <summary>
    /// Gives the weakest and the strongest force of a hit, both along the middle of its angles.
    /// Upper ends are taken one higher than written: angles from 10 to 19 have their middle at 15,
    /// and a range of 20 to 24 reaches 25.
    /// </summary>
    private static (Vector3 Softest, Vector3 Hardest) Ends(BattingShotOutputHolder.BattingForceData hit, bool lofted)
    {
        var along = lofted ? hit._BatForceValueRangeWithLoft : hit._BatForceValueRange;
        var up = lofted ? hit._ForceYValueRangeWithLoft : hit._ForceYValueRange;
        var angles = hit._DirectionAngleRangeForRighty;
        var middle = HitDirection.Of((angles.x + angles.y + 1) / 2);
        return (middle * along.x + Vector3.UnitY * up.x, middle * (along.y + 1) + Vector3.UnitY * (up.y + 1));
    }

    /// <summary>How far a ball carries, and how far it gets in all.</summary>
    private static (float Carry, float Reach) Fly(Vector3 force)
    {
        var ball = new BallMotion(new Vector3(0, 0.5f, -11), force, damping: 4);
        var carry = 0f;
        // The number of ticks is fixed, so the reach is simply where the ball has got to by then.
        for (var tick = 0; tick < 1500; tick++)
        {
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            // Zero stands for "not landed yet", so just the first bounce sets the carry. A ball
            // that never came down would report 0.
            if (carry == 0 && ball.TouchesGround)
                carry = Far(ball.Position);
        }
        return (carry, Far(ball.Position));

        // Distance over the ground from the world's origin, not from the bat at z = -11; height
        // doesn't count.
        static float Far(Vector3 place) => MathF.Sqrt(place.X * place.X + place.Z * place.Z);
    }
}
