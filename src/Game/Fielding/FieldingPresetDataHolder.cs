using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>
/// The map on which the player sets his fields: the places where a fielder may stand, and two rings of points by
/// which the computer's batsmen tell where the gaps are.
/// </summary>
public sealed class FieldingPresetDataHolder
{
    /// <summary>The places with lower numbers lie outside the circle.</summary>
    public const int FirstPlaceInside = 21;

    private static readonly Ring Outer = new("Outer", Points: 16, Middle: Vector3.Zero, Radius: 70, Covered: 14);
    private static readonly Ring Inner = new("Inner", Points: 12, Middle: new Vector3(0, 0, -9.52f), Radius: 26, Covered: 15);

    /// <summary>Every place by its number, with the points of its ring that a fielder there covers.</summary>
    public readonly IReadOnlyList<IgnoreRectTransformPosHolder> _List_IgnorList;

    public readonly IReadOnlyList<RingPoint> _List_Outer = Outer.Make();
    public readonly IReadOnlyList<RingPoint> _List_Inner_Mid = Inner.Make();

    private readonly int[][] _DefaultPlayerPosIndexHolder;

    private FieldingPresetDataHolder(Authored map)
    {
        _DefaultPlayerPosIndexHolder = map.Fields;
        _List_IgnorList = [.. map.Places.Select((place, number) =>
        {
            var ground = new Vector3(place.X, 0, place.Z);
            var covered = IsOutside(number) ? Outer.CoveredFrom(ground) : Inner.CoveredFrom(ground);
            return new IgnoreRectTransformPosHolder(place.Name, MapPoint.Of(ground), covered);
        })];
    }

    public static FieldingPresetDataHolder Read() => Parse(File.ReadAllText(ContentFolder.PathOf("tuning/field_map.json")));

    public static FieldingPresetDataHolder Parse(string json) => new(JsonHelper.RecordFromJson<Authored>(json)!);

    public static bool IsOutside(int place) => place < FirstPlaceInside;

    /// <summary>Behind the striker's crease, on his leg side.</summary>
    public bool IsBehindSquareLeg(int place) => GetIgnoreList(place)._MyRectTransformPos.OnGround is { X: < 0, Z: < Pitch.StrikerZ };

    public IgnoreRectTransformPosHolder GetIgnoreList(int place) => _List_IgnorList[place];

    public int[] GetPlayerDefaultPosIndex(int setting) => [.. _DefaultPlayerPosIndexHolder[setting]];

    /// <summary>The points of a ring that none of the fielders at those places covers.</summary>
    public List<RingPoint> EmptyPoints(IReadOnlyList<RingPoint> ring, int[] places) =>
        [.. ring.Where(point => !places.Any(place => GetIgnoreList(place)._IgnoreRectTransListName.Contains(point.Name)))];

    /// <param name="Term">What cricketers call the place.</param>
    public sealed record IgnoreRectTransformPosHolder(string Term, MapPoint _MyRectTransformPos, string[] _IgnoreRectTransListName);

    public readonly record struct RingPoint(string Name, MapPoint Position);

    /// <param name="Covered">Degrees to either side of a fielder, as seen from the middle of the ring.</param>
    private sealed record Ring(string Name, int Points, Vector3 Middle, float Radius, float Covered)
    {
        public RingPoint[] Make() => [.. Enumerable.Range(0, Points).Select(point => new RingPoint(NameOf(point), MapPoint.Of(Middle + Towards(point) * Radius)))];

        public string[] CoveredFrom(Vector3 place) =>
        [
            .. Enumerable.Range(0, Points)
                .Where(point => Vector3.Dot(Towards(point), Vector3.Normalize(place - Middle)) >= MathF.Cos(float.DegreesToRadians(Covered)))
                .Select(NameOf),
        ];

        private string NameOf(int point) => $"{Name}{point + 1}";

        // Half a step round, so that no gap is straight at the bowler or the keeper.
        private Vector3 Towards(int point)
        {
            var (sin, cos) = MathF.SinCos((point + 0.5f) * MathF.Tau / Points);
            return new Vector3(sin, 0, cos);
        }
    }

    private sealed record Authored(AuthoredPlace[] Places, int[][] Fields);

    private sealed record AuthoredPlace(string Name, float X, float Z);
}
