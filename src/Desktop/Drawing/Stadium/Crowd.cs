using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>Everybody in the stands, as flat pictures that turn to the camera, sit, clap and jump.</summary>
internal sealed class Crowd : IDisposable
{
    private static readonly Rgba[] Neutral = Colours("#E9E5DB", "#D2CCBF", "#B9B2A4", "#8F959C", "#5B636E", "#3A4048", "#2A2C33", "#7B6A58", "#A8957C", "#C9BFA9", "#6C7B6A", "#8A4A44");
    private static readonly Rgba[] Blues = Colours("#2E5C9C", "#4674A8", "#22416F", "#6F93B8", "#34619E", "#C98A3A");
    private static readonly Rgba[] Golds = Colours("#B98A3C", "#A9713A", "#C7A566", "#8C5236", "#9B7A45", "#6E3530");

    private readonly SceneShader shader = new("crowd.vert", "crowd.frag");
    private readonly Painting people = CrowdPicture.Paint();
    private readonly List<(GpuMesh Mesh, bool IsFree)> parts = [];

    public Crowd(IReadOnlyCollection<Seat> seats, LightBaker baker)
    {
        foreach (var side in seats.GroupBy(static seat => (Structure.SectorOf(seat.Place), seat.IsFree)))
            Add([.. side.OrderByDescending(static seat => seat.Place.Y)], side.Key.IsFree, baker);
    }

    /// <param name="view">Who looks.</param>
    /// <param name="seconds">Time on the screen clock: it keeps people from being statues.</param>
    /// <param name="excitement">0 watches, 1 jumps.</param>
    /// <param name="rows">Which rows of the picture the two halves of the crowd show now.</param>
    /// <param name="share">How many of them are drawn, 0 to 1.</param>
    public void Draw(View view, float seconds, float excitement, Vector2 rows, float share)
    {
        if (parts.Count == 0)
            return;
        shader.Begin(view);
        shader.Set("seconds", seconds);
        shader.Set("excitement", excitement);
        shader.Set("rows", rows);
        shader.Set("share", share);
        shader.SetTexture("people", 0, people.Texture);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        foreach (var (mesh, isFree) in parts)
        {
            if (!view.Sees(mesh.Centre, mesh.Radius))
                continue;
            // Knees and feet are hidden by the row in front.
            shader.Set("cut", isFree ? 0 : 0.36f);
            mesh.Draw();
        }
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        people.Dispose();
        foreach (var (mesh, _) in parts)
            mesh.Dispose();
    }

    private void Add(Seat[] seats, bool isFree, LightBaker baker)
    {
        var vertices = new Spectator[seats.Length * 4];
        Parallel.For(0, seats.Length, index =>
        {
            var chance = new Random(index * 7919 + seats.Length);
            var place = seats[index].Place;
            var facing = Vector3.Normalize(new Vector3(-place.X, 60, -place.Z));
            var light = Vector3.SquareRoot(baker.Arriving(place + new Vector3(0, 1.4f, 0), facing) / 4);
            var shirt = ShirtAt(place, chance);
            var spectator = new Spectator(
                place + new Vector3(0, chance.NextSingle() * 0.12f - 0.1f, 0),
                MeshBuilder.Pack(shirt.WithAlpha(chance.NextSingle())),
                MeshBuilder.Pack(new Rgba(light.X, light.Y, light.Z, chance.NextSingle())));
            vertices.AsSpan(index * 4, 4).Fill(spectator);
        });

        var corners = new uint[seats.Length * 6];
        for (var seat = 0u; seat < seats.Length; seat++)
            MeshBuilder.Square(seat * 4).CopyTo(corners.AsSpan((int)seat * 6));

        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var seat in seats)
            (low, high) = (Vector3.Min(low, seat.Place), Vector3.Max(high, seat.Place));
        var mesh = GpuMesh.Upload<Spectator>(vertices, corners, new(3), new(4, IsBytes: true), new(4, IsBytes: true));
        (mesh.Centre, mesh.Radius) = ((low + high) / 2, (high - low).Length() / 2 + 3);
        parts.Add((mesh, isFree));
    }

    /// <summary>Supporters of one side like to sit together.</summary>
    private static Rgba ShirtAt(Vector3 place, Random chance)
    {
        var mood = MathF.Sin(place.X * 0.11f + place.Y * 0.2f) + MathF.Sin(place.Z * 0.09f - place.Y * 0.15f + 1) + chance.NextSingle() * 1.6f - 0.8f;
        var palette = chance.NextSingle() < 0.58f ? Neutral : mood > -0.35f ? Blues : Golds;
        return palette[chance.Next(palette.Length)];
    }

    private static Rgba[] Colours(params string[] names) => [.. names.Select(Rgba.Parse)];

    /// <summary>Where the feet are; the shirt's colour and a number of their own; the light on them and another number.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Spectator(Vector3 Place, uint Shirt, uint Light);
}
