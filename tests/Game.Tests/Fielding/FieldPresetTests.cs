/*
 * Checks how FieldPresetData picks a field for a bowler and batting hand, rejects malformed text,
 * and turns the player's own map into ground positions. The first two tests build small sets
 * through Init, which parses the text, while the last fills a profile and uses the set from Read.
 * Results are read from _FielderPositions, which each load overwrites.
 */
using System.Numerics;
using Framework;
using Game.Data;
using Game.Fielding;
using Game.Launch;
using static Game.Fielding.FieldPresetData;

namespace Game.Tests.Fielding;

public class FieldPresetTests
{
    /// <summary>
    /// A left-hander without a field of his own gets the right-hander's with X negated, so
    /// OFFSPIN's 3 becomes -3. MEDIUM has none at all and always falls back to the general 9.
    /// </summary>
    [Theory]
    [InlineData(BowlerType.FAST, Hand.RIGHT, 1, 9)]
    [InlineData(BowlerType.FAST, Hand.LEFT, 2, -9)]
    [InlineData(BowlerType.OFFSPIN, Hand.LEFT, -3, -9)]
    [InlineData(BowlerType.MEDIUM, Hand.RIGHT, 9, 9)]
    [InlineData(BowlerType.POWERPLAY, Hand.LEFT, -8, -8)]
    public void Half_of_the_fields_are_made_for_the_bowler_and_half_for_anybody(BowlerType bowler, Hand hand, float own, float general)
    {
        _ = new World();
        var set = new FieldPresetData(
        [
            Field(BowlerType.FAST, Hand.RIGHT, 1), Field(BowlerType.FAST, Hand.LEFT, 2), Field(BowlerType.OFFSPIN, Hand.RIGHT, 3),
            Field(BowlerType.POWERPLAY, Hand.RIGHT, 8), Field(BowlerType.NONE, Hand.RIGHT, 9),
        ]);
        set.Init();
        // ToArray fixes the 200 draws; left lazy, each assertion below would load new random ones.
        var drawn = Enumerable.Range(0, 200).Select(_ =>
        {
            set.LoadPosition(bowler, hand);
            return set._FielderPositions[8].X;
        }).ToArray();

        Assert.All(drawn, x => Assert.True(x == own || x == general, $"{x}"));
        Assert.InRange(drawn.Count(x => x == own), 70, own == general ? 200 : 130);
    }

    [Theory]
    [InlineData("1,2,3,4")]
    [InlineData("1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,cover")]
    public void A_field_that_is_not_nine_places_is_refused_when_it_is_read(string text) =>
        Assert.Throws<FormatException>(new FieldPresetData([new Preset { _Values = [text] }]).Init);

    [Theory]
    [InlineData(Hand.RIGHT, -10)]
    [InlineData(Hand.LEFT, 10)]
    public void The_players_own_field_goes_from_the_map_to_the_ground(Hand hand, float x)
    {
        Startup.CreateWorld(seed: 1);
        new SceneObject("data").AddComponent<StaticGameData>();
        var profile = new SceneObject("profile").AddComponent<ProfileManager>();
        // Both map axes are divided by -5.432, giving (-10, 5); a left-hander's X is then mirrored
        // to 10.
        profile.GetManualFieldingData()._ManualFieldingDataForBtn[2]._RectTransformPosForPlayers[4] = new(54.32f, -27.16f);
        profile.SetCurrentManualFieldingIndex(2);
        var set = Read();
        set.LoadManualPosition(hand);

        Assert.InRange(Vector3.Distance(new Vector3(x, 0, 5), set._FielderPositions[4]), 0, 0.001f);
    }

    private static Preset Field(BowlerType bowler, Hand hand, int x) =>
        new() { _BowlerType = bowler, _BatsmanHand = hand, _Values = [string.Join(',', Enumerable.Repeat($"{x},5", Fielders + 1))] };
}
