using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>What lies about where people practise: bags, a basket of balls, cones, a bench with bottles, the bowlers' marks.</summary>
internal static class PracticeKit
{
    private static readonly Rgba Wood = Rgba.Parse("#B98F5C");
    private static readonly Rgba Leather = Rgba.Parse("#B3202C");
    private static readonly Rgba Wire = Rgba.Parse("#5C6670");
    private static readonly Rgba White = Rgba.Parse("#F3F1EA");
    private static readonly Rgba Orange = Rgba.Parse("#FF8A1F");

    private static readonly (float X, float Z, float Yaw, string Colour)[] Bags =
    [
        (4.1f, -20.7f, 80, "#17386E"), (3.0f, -20.9f, 95, "#A8252F"), (-4.2f, -20.6f, 70, "#1E6B4F"),
        (-6.1f, -20.4f, 100, "#17386E"), (7.0f, -20.5f, 60, "#3A3F49"), (13.8f, -20.6f, 85, "#D07A1E"),
    ];

    private static readonly Vector3[] Baskets = [new(3.1f, 0, 15.6f), new(-7.2f, 0, 15.2f)];
    private static readonly Vector3[] Cones = [new(-15, 0, 6.3f), new(-5, 0, 6.3f), new(5, 0, 6.3f), new(15, 0, 6.3f)];
    private static readonly Vector3 BenchPlace = new(-4.4f, 0, 9.5f);

    /// <summary>What throws a small shadow: x and z, how wide and how high it is.</summary>
    public static Vector4[] Shadows =>
    [
        .. Bags.Select(static bag => new Vector4(bag.X, bag.Z, 0.55f, 0.6f)),
        .. Baskets.Select(static place => new Vector4(place.X, place.Z, 0.36f, 0.6f)),
        .. Cones.Select(static place => new Vector4(place.X, place.Z, 0.2f, 0.5f)),
        new(BenchPlace.X, BenchPlace.Z, 0.8f, 0.6f),
    ];

    public static void Build(Structure structure)
    {
        foreach (var (x, z, yaw, colour) in Bags)
            Bag(structure, new Vector3(x, 0, z), yaw, Rgba.Parse(colour));
        foreach (var place in Baskets)
            Basket(structure, place);
        Bench(structure, BenchPlace, 20);
        foreach (var place in Cones)
            Cone(structure, place);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-1.3f, 29), (1.2f, 24), (9.2f, 27)])
            structure.Part("plain", new Vector3(x, 0, z)).Lathe([new(0.17f, 0), new(0.15f, 0.035f), new(0, 0.04f)], 14, White, new Vector3(x, 0, z));
    }

    private static void Bag(Structure structure, Vector3 place, float yaw, Rgba colour)
    {
        var half = Structure.At(yaw, 0.75f, 0);
        var middle = place + new Vector3(0, 0.3f, 0);
        structure.Tube("plain", middle - half, middle + half, 0.3f, 10, colour);
        structure.Tube("plain", middle - half * 0.62f, middle - half * 0.5f, 0.312f, 10, White);
        structure.Tube("plain", middle + half * 0.5f, middle + half * 0.62f, 0.312f, 10, White);
        // The handle of a bat sticks out.
        structure.Bar("plain", middle + half * 0.8f + new Vector3(0, 0.1f, 0), middle + half * 1.45f + new Vector3(0, 0.2f, 0), 0.07f, Leather);
    }

    private static void Basket(Structure structure, Vector3 place)
    {
        for (var side = 0; side < 12; side++)
            structure.Bar("plain", place + Structure.At(side * 30, 0.3f, 0), place + Structure.At(side * 30, 0.38f, 0.62f), 0.025f, Wire);
        for (var side = 0; side < 12; side++)
            structure.Bar("plain", place + Structure.At(side * 30, 0.38f, 0.62f), place + Structure.At(side * 30 + 30, 0.38f, 0.62f), 0.04f, Wire);
        var chance = new Random(4);
        for (var ball = 0; ball < 26; ball++)
        {
            var at = place + Structure.At(ball * 137.5f, 0.26f * MathF.Sqrt(chance.NextSingle()), 0.42f + 0.12f * chance.NextSingle());
            structure.Part("plain", at).Crown(at, 0.1f, 0.1f, Leather);
        }
    }

    private static void Bench(Structure structure, Vector3 place, float yaw)
    {
        structure.Box("plain", place + new Vector3(0, 0.56f, 0), new Vector3(2.6f, 0.09f, 0.5f), yaw, Wood);
        for (var end = -1; end <= 1; end += 2)
            structure.Box("plain", place + Structure.At(yaw + 90, end * 1.05f, 0), new Vector3(0.1f, 0.56f, 0.44f), yaw, Wire);
        for (var bottle = 0; bottle < 4; bottle++)
        {
            var foot = place + Structure.At(yaw + 90, bottle * 0.24f - 0.9f, 0.65f);
            structure.Part("plain", foot).Lathe([new(0.05f, 0), new(0.05f, 0.2f), new(0.025f, 0.25f), new(0, 0.28f)], 8, bottle % 2 == 0 ? White : Orange, foot);
        }
    }

    private static void Cone(Structure structure, Vector3 place) =>
        structure.Part("plain", place).Lathe([new(0.3f, 0), new(0.2f, 0.04f), new(0.03f, 0.55f), new(0, 0.56f)], 12, Orange, place);
}
