using System.Globalization;
using System.Numerics;

namespace Game.Fielding;

/// <summary>
/// A set of fields: where the nine who neither bowl nor keep stand. The last of the list serves anybody, the one
/// before it the power play. Whoever loads a field then has the engine set it (<c>CEI_SetField</c>).
/// </summary>
public sealed class FieldPresetData(FieldPresetData.Preset[] presets)
{
    public const int Fielders = 9;

    /// <summary>Units of the field-setting map for one on the ground; the map shows the leg side on the right and the keeper's end above.</summary>
    public const float MapUnits = -5.432f;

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

    public enum PresetType
    {
        NORMAL,
        ATTACK,
        DEFEND,
    }

    public enum Hand
    {
        LEFT,
        RIGHT,
    }

    public static FieldPresetData Read()
    {
        var fields = new FieldPresetData(JsonHelper.FromJson<Preset>(File.ReadAllText(ContentFolder.PathOf("tuning/fields.json")))!);
        fields.Init();
        return fields;
    }

    /// <summary>Reads every field of the set. Until another is loaded, the first of those for anybody stands.</summary>
    /// <exception cref="FormatException">A field has fewer than nine places, or something that is no number.</exception>
    public void Init()
    {
        foreach (var preset in _PresetList)
            preset._PositionValues = [.. preset._Values.Select(text => Parse(text, preset._Name))];
        Load(_PresetList[^1]._PositionValues[0], isMirrored: false);
    }

    /// <summary>Loads a field by chance: as often one for anybody as one made for the bowler.</summary>
    public void LoadPosition(BowlerType aBowlerType, Hand aBatsmanhand)
    {
        var preset = RandomSource.Play.Range(0, 2) == 1 ? null : MadeFor(aBowlerType, aBatsmanhand);
        preset ??= _PresetList[^(aBowlerType == BowlerType.POWERPLAY ? 2 : 1)];
        Load(RandomSource.Play.Pick(preset._PositionValues), preset._BatsmanHand != aBatsmanhand);
    }

    /// <summary>Loads one given field as it stands.</summary>
    public void LoadPositionForFtue(int aPresetIndex, int aVariation) => Load(_PresetList[aPresetIndex]._PositionValues[aVariation], isMirrored: false);

    /// <summary>Loads the field of the player's own that he has chosen.</summary>
    public void LoadManualPosition(Hand aBatsmanhand)
    {
        var profile = ProfileManager.Instance;
        var onMap = profile.GetManualFieldingData()._ManualFieldingDataForBtn[profile.GetCurrentManualFieldingIndex()]._RectTransformPosForPlayers;
        var towardsOff = aBatsmanhand == Hand.RIGHT ? 1 : -1;
        for (var fielder = 0; fielder < Fielders; fielder++)
            _FielderPositions[fielder] = new Vector3(towardsOff * onMap[fielder].x, 0, onMap[fielder].y) / MapUnits;
    }

    /// <summary>A field for the other hand serves as its mirror image when this hand has none of its own.</summary>
    private Preset? MadeFor(BowlerType bowler, Hand hand) =>
        _PresetList.Find((bowler, hand), static (preset, wanted) => (preset._BowlerType, preset._BatsmanHand) == wanted)
        ?? _PresetList.Find(bowler, static (preset, wanted) => preset._BowlerType == wanted);

    private void Load(Vector3[] places, bool isMirrored)
    {
        for (var fielder = 0; fielder < Fielders; fielder++)
            _FielderPositions[fielder] = isMirrored ? places[fielder] with { X = -places[fielder].X } : places[fielder];
    }

    private static Vector3[] Parse(string text, string name)
    {
        var numbers = text.Split(',').Take(2 * Fielders)
            .Select(static part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Length < 2 * Fielders || !numbers.All(float.IsFinite))
            throw new FormatException($"A field of \"{name}\" is not nine pairs of numbers: {text}");
        return [.. numbers.Chunk(2).Select(static pair => new Vector3(pair[0], 0, pair[1]))];
    }

    /// <summary>One kind of field, in several variations.</summary>
    public sealed class Preset
    {
        public string _Name = "";
        public BowlerType _BowlerType;
        public PresetType _PresetType;
        public Hand _BatsmanHand = Hand.RIGHT;

        /// <summary>Nine pairs of x and z, with the striker at the far end of z; a right-hander's off side is where x rises.</summary>
        public string[] _Values = [];

        internal Vector3[][] _PositionValues = [];
    }
}
