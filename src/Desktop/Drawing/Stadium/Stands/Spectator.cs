using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Somebody in the stands, dressed and lit.</summary>
/// <param name="Place">Where the feet are.</param>
/// <param name="Shirt">The colour of the shirt, and a number of their own.</param>
/// <param name="Light">The light on them, and another number.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly record struct Spectator(Vector3 Place, uint Shirt, uint Light)
{
    /// <summary>Share of the light that gets past the neighbours.</summary>
    private const float AmongOthers = 0.55f;

    // Eyes get used to the shade: people in it are seen brighter than a lens would show them, those in the sun darker.
    private const float Usual = 0.9f;
    private const float GetsUsed = 0.4f;

    /// <summary>Grey of all shirts together, which haze and distance draw them towards.</summary>
    private static readonly Rgba Mixed = Rgba.Parse("#7F7A74");

    private static readonly Rgba[] Neutral = Colours("#E9E5DB", "#D2CCBF", "#B9B2A4", "#8F959C", "#5B636E", "#3A4048", "#2A2C33", "#7B6A58", "#A8957C", "#C9BFA9", "#6C7B6A", "#8A4A44");
    private static readonly Rgba[] Blues = Colours("#2E5C9C", "#4674A8", "#22416F", "#6F93B8", "#34619E", "#C98A3A");
    private static readonly Rgba[] Golds = Colours("#B98A3C", "#A9713A", "#C7A566", "#8C5236", "#9B7A45", "#6E3530");

    /// <summary>Everybody on one side of the ground, the upper rows first, so that the lower ones cover them.</summary>
    public static CardMesh<Spectator> Seat(IEnumerable<Seat> seats, LightBaker baker)
    {
        var places = seats.Select(static seat => seat.Place).OrderByDescending(static place => place.Y).ToArray();
        var people = new Spectator[places.Length];
        Parallel.For(0, places.Length, index => people[index] = Dress(places[index], new Random(index * 7919 + places.Length), baker));
        var (low, high) = places.Aggregate((Low: places[0], High: places[0]), static (box, place) => (Vector3.Min(box.Low, place), Vector3.Max(box.High, place)));
        return new CardMesh<Spectator>(people, (low + high) / 2, (high - low).Length() / 2 + 3);
    }

    private static Spectator Dress(Vector3 place, Random chance, LightBaker baker)
    {
        var facing = Vector3.Normalize(new Vector3(-place.X, 60, -place.Z));
        var arriving = baker.Arriving(place + new Vector3(0, 1.4f, 0), facing) * AmongOthers;
        arriving *= MathF.Pow(Usual / MathF.Max(0.01f, Vector3.Dot(arriving, new(0.3f, 0.6f, 0.1f))), GetsUsed);
        var light = Vector3.SquareRoot(arriving / 4);
        return new Spectator(
            place + new Vector3(0, chance.NextSingle() * 0.12f - 0.1f, 0),
            MeshBuilder.Pack(ShirtAt(place, chance).WithAlpha(chance.NextSingle())),
            MeshBuilder.Pack(new Rgba(light.X, light.Y, light.Z, chance.NextSingle())));
    }

    /// <summary>Supporters of one side like to sit together.</summary>
    private static Rgba ShirtAt(Vector3 place, Random chance)
    {
        var mood = MathF.Sin(place.X * 0.11f + place.Y * 0.2f) + MathF.Sin(place.Z * 0.09f - place.Y * 0.15f + 1) + chance.NextSingle() * 0.8f - 0.4f;
        var neutral = MathF.Abs(mood + 0.35f) > 0.7f ? 0.3f : 0.8f;
        var palette = chance.NextSingle() < neutral ? Neutral : mood > -0.35f ? Blues : Golds;
        return Rgba.Lerp(palette[chance.Next(palette.Length)], Mixed, 0.2f);
    }

    private static Rgba[] Colours(params string[] names) => [.. names.Select(Rgba.Parse)];
}
