using System.Numerics;

namespace Game.Fielding;

/// <summary>The player's own ten fields: five for any over, five for the power play.</summary>
public sealed class ManualFieldingDataHolder
{
    private const int Fields = 10;
    private const int FieldsForAnyOver = 5;

    public ManualFieldingDataForSingleBtn[] _ManualFieldingDataForBtn = [];

    /// <summary>Starts from the authored fields.</summary>
    public void InitWithDefaultValue(FieldPresetData authored) =>
        _ManualFieldingDataForBtn = [.. Enumerable.Range(0, Fields).Select(field => Default(field, authored))];

    private static ManualFieldingDataForSingleBtn Default(int field, FieldPresetData authored)
    {
        var isPowerPlay = field >= FieldsForAnyOver;
        var fields = authored._PresetList.Where(preset => preset._BowlerType == FieldPresetData.BowlerType.POWERPLAY == isPowerPlay).SelectMany(preset => preset._PositionValues).ToArray();
        return new ManualFieldingDataForSingleBtn
        {
            _Name = $"Fielding{field + 1}",
            _RectTransformPosForPlayers = [.. fields[field % fields.Length].Select(OnMap)],
            _FieldRestrictionType = isPowerPlay ? eFieldRestrictionType.PowerPlay : eFieldRestrictionType.Non_PowerPlay,
        };
    }

    private static MapPoint OnMap(Vector3 place) => new(place.X * FieldPresetData.MapUnits, place.Z * FieldPresetData.MapUnits);
}

/// <summary>One field of the player's own.</summary>
public sealed class ManualFieldingDataForSingleBtn
{
    public string _Name = "";

    /// <summary>Where the nine fielders stand on the map.</summary>
    public MapPoint[] _RectTransformPosForPlayers = [];
    public eFieldRestrictionType _FieldRestrictionType;
}

public record struct MapPoint(float x, float y);

public enum eFieldRestrictionType
{
    None,
    PowerPlay,
    Non_PowerPlay,
}
