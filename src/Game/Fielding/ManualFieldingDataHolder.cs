using System.Numerics;

namespace Game.Fielding;

/// <summary>The player's own ten fields: five for any over, five for the power play.</summary>
public sealed class ManualFieldingDataHolder
{
    public const int Fields = 10;
    private const int FieldsForAnyOver = 5;

    public ManualFieldingDataForSingleBtn[] _ManualFieldingDataForBtn = [];

    public void InitWithDefaultValue(FieldingPresetDataHolder map) =>
        _ManualFieldingDataForBtn = [.. Enumerable.Range(0, Fields).Select(setting => Default(setting, map))];

    public bool Fits(FieldingPresetDataHolder map) =>
        _ManualFieldingDataForBtn.Length == Fields && Array.TrueForAll(_ManualFieldingDataForBtn, setting => setting.Fits(map));

    /// <summary>Each saved field that can still be played with comes back, to the same place among those for any over or for the power play.</summary>
    public void TakeOver(ManualFieldingDataHolder saved, FieldingPresetDataHolder map)
    {
        foreach (var kind in saved._ManualFieldingDataForBtn.OfType<ManualFieldingDataForSingleBtn>().ToLookup(static setting => setting._FieldRestrictionType))
        {
            var places = Enumerable.Range(0, Fields).Where(place => _ManualFieldingDataForBtn[place]._FieldRestrictionType == kind.Key).ToArray();
            foreach (var (place, setting) in places.Zip(kind))
                if (setting.Fits(map))
                    _ManualFieldingDataForBtn[place] = setting;
        }
    }

    private static ManualFieldingDataForSingleBtn Default(int number, FieldingPresetDataHolder map)
    {
        var setting = new ManualFieldingDataForSingleBtn
        {
            _Name = ManualFieldingDataForSingleBtn.NameOfOwn + (number + 1),
            _FieldRestrictionType = number < FieldsForAnyOver ? eFieldRestrictionType.Non_PowerPlay : eFieldRestrictionType.PowerPlay,
        };
        setting.Place(map.GetPlayerDefaultPosIndex(number), map);
        return setting;
    }
}

/// <summary>One field of the player's own.</summary>
public sealed class ManualFieldingDataForSingleBtn
{
    public const int Fielders = 9;

    internal const string NameOfOwn = "Fielding";

    /// <summary>What the player has called it, or "Fielding" and its number.</summary>
    public string _Name = "";

    /// <summary>Where the nine fielders stand on the map.</summary>
    public MapPoint[] _RectTransformPosForPlayers = [];

    /// <summary>The gaps that they leave, in the deep and in the ring.</summary>
    public List<MapPoint> _EmptyRectTransformPosForCircleOuter = [];
    public List<MapPoint> _EmptyRectTransformPosForCircleInner = [];
    public eFieldRestrictionType _FieldRestrictionType;

    /// <summary>The number of each fielder's place.</summary>
    public int[] _PlayerPosIndex = [];
    public List<string> _InnerName = [];
    public List<string> _OuterName = [];

    /// <summary>A field that he hasn't named yet goes by what it is good for.</summary>
    public string ShownName => _Name.StartsWith(NameOfOwn, StringComparison.Ordinal) && Terms.Find($"KEY_{_Name.ToUpperInvariant()}") is { } use ? use : _Name;

    /// <summary>Puts the nine at the places with those numbers, and finds the gaps between them.</summary>
    public void Place(int[] places, FieldingPresetDataHolder map)
    {
        _PlayerPosIndex = [.. places];
        _RectTransformPosForPlayers = [.. places.Select(place => map.GetIgnoreList(place)._MyRectTransformPos)];
        (_EmptyRectTransformPosForCircleOuter, _OuterName) = Gaps(map._List_Outer);
        (_EmptyRectTransformPosForCircleInner, _InnerName) = Gaps(map._List_Inner_Mid);

        (List<MapPoint>, List<string>) Gaps(IReadOnlyList<FieldingPresetDataHolder.RingPoint> ring)
        {
            var empty = map.EmptyPoints(ring, places);
            return (empty.ConvertAll(static point => point.Position), empty.ConvertAll(static point => point.Name));
        }
    }

    internal bool Fits(FieldingPresetDataHolder map) =>
        _RectTransformPosForPlayers.Length == Fielders && _PlayerPosIndex.Length == Fielders
        && Array.TrueForAll(_PlayerPosIndex, place => place >= 0 && place < map._List_IgnorList.Count);
}

/// <summary>A place on the map of the field, which shows the striker at the top and a right-hander's leg side on the right.</summary>
public record struct MapPoint(float x, float y)
{
    /// <summary>Where that is when a right-hander bats.</summary>
    public readonly Vector3 OnGround => new(x / FieldPresetData.MapUnits, 0, y / FieldPresetData.MapUnits);

    public static MapPoint Of(Vector3 onGround) => new(onGround.X * FieldPresetData.MapUnits, onGround.Z * FieldPresetData.MapUnits);
}

public enum eFieldRestrictionType
{
    None,
    PowerPlay,
    Non_PowerPlay,
}
