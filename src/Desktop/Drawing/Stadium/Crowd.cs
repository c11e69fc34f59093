using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>Everybody in the stands, as flat pictures that turn to the camera, sit, clap and jump.</summary>
internal sealed class Crowd : IDisposable
{
    private static readonly Rgba[] Shirts =
    [
        .. new[] { "#F1EFEA", "#E6E0D2", "#D8D6D0", "#F1EFEA", "#23406E", "#1B2F52", "#3C6FA8", "#7FA3C4", "#E39A2D", "#C9782B", "#A8322E", "#7C2A33", "#3C6B4A", "#2A2C33", "#565E69", "#8C8378", "#C7B9A0", "#E2C86A" }
            .Select(Rgba.Parse),
    ];

    private readonly SceneShader shader = new("crowd.vert", "crowd.frag");
    private readonly Painting people = CrowdPicture.Paint();
    private readonly List<GpuMesh> parts = [];

    public Crowd(IReadOnlyCollection<Seat> seats, LightBaker baker)
    {
        foreach (var side in seats.GroupBy(static seat => Structure.SectorOf(seat.Place)))
            Add([.. side.OrderByDescending(static seat => seat.Place.Y)], baker);
    }

    /// <param name="view">Who looks.</param>
    /// <param name="seconds">Time on the screen clock: it keeps people from being statues.</param>
    /// <param name="excitement">0 watches, 1 jumps.</param>
    /// <param name="rows">Which rows of the picture the two halves of the crowd show now.</param>
    public void Draw(View view, float seconds, float excitement, Vector2 rows)
    {
        if (parts.Count == 0)
            return;
        shader.Begin(view);
        shader.Set("seconds", seconds);
        shader.Set("excitement", excitement);
        shader.Set("rows", rows);
        shader.SetTexture("people", 0, people.Texture);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        foreach (var mesh in parts)
            if (view.Sees(mesh.Centre, mesh.Radius))
                mesh.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        people.Dispose();
        foreach (var mesh in parts)
            mesh.Dispose();
    }

    private void Add(Seat[] seats, LightBaker baker)
    {
        var vertices = new Spectator[seats.Length * 4];
        Parallel.For(0, seats.Length, index =>
        {
            var chance = new Random(index * 7919 + seats.Length);
            var place = seats[index].Place;
            var facing = Vector3.Normalize(new Vector3(-place.X, 60, -place.Z));
            var light = Vector3.SquareRoot(baker.Arriving(place + new Vector3(0, 1.4f, 0), facing) / 4);
            var shirt = Shirts[chance.Next(Shirts.Length)];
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
        parts.Add(mesh);
    }

    /// <summary>Where the feet are; the shirt's colour and a number of their own; the light on them and another number.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Spectator(Vector3 Place, uint Shirt, uint Light);
}
