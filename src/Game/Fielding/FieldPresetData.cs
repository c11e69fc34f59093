using System.Globalization;
using System.Numerics;
using Framework;
using Framework.Stores;
using Game.Data;

namespace Game.Fielding;

/// <summary>
/// A set of fields: where the nine who neither bowl nor keep stand. The last of the list serves anybody, the one
/// before it the power play.
/// </summary>
public sealed class FieldPresetData(FieldPresetData.Preset[] presets)
{
    private const int Fielders = 9;

    public Preset[] _PresetList = presets;

    /// <summary>The field that was loaded last, fielder by fielder.</summary>
    public Vector3[] _FielderPositions = new Vector3[Fielders];

    public enum BowlerType
    {
        OFFSPIN,
        LEFGSPIN,
        FAST,
        MEDIUM,
        POWERPLAY,
        FTUE,
        NONE,
    }

    public enum Hand
    {
        LEFT,
        RIGHT,
    }

    public static FieldPresetData Read() =>
        new(JsonHelper.FromJson<Preset>(File.ReadAllText(ContentFolder.PathOf("tuning/fields.json")))!);

    /// <summary>Loads a field by chance: as often one for anybody as one made for the bowler.</summary>
    public void LoadPosition(BowlerType aBowlerType, Hand aBatsmanhand)
    {
        var preset = RandomSource.Play.Range(0, 2) == 1 ? null : Array.Find(_PresetList, candidate => candidate._BowlerType == aBowlerType);
        preset ??= _PresetList[^(aBowlerType == BowlerType.POWERPLAY ? 2 : 1)];
        var towardsOff = preset._BatsmanHand == aBatsmanhand ? 1 : -1;
        var places = RandomSource.Play.Pick(preset.Places);
        for (var fielder = 0; fielder < Fielders; fielder++)
            _FielderPositions[fielder] = places[fielder] with { X = towardsOff * places[fielder].X };
    }

    /// <summary>One kind of field, in several variations.</summary>
    public sealed class Preset
    {
        public string _Name = "";
        public BowlerType _BowlerType;
        public Hand _BatsmanHand = Hand.RIGHT;

        /// <summary>Nine pairs of x and z, with the striker at the far end of z; a right-hander's off side is where x rises.</summary>
        public string[] _Values = [];

        internal Vector3[][] Places => field ??= [.. _Values.Select(Parse)];

        private static Vector3[] Parse(string text) =>
            [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).Chunk(2).Select(pair => new Vector3(pair[0], 0, pair[1]))];
    }
}
