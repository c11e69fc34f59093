/*
 * Builds meshes from profiles written in code and hands them out by name. Find first looks among
 * those already made, then runs the name's maker on a fresh MeshBuilder and uploads the result.
 * The library owns the meshes: callers only borrow them, until Dispose.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>The meshes that scenes ask for by name, made when they are first needed.</summary>
internal sealed class MeshLibrary : IDisposable
{
    /// <summary>
    /// Profile points are a distance from the axis and a height, so the stump is 0.026 in radius
    /// and 0.965 high.
    /// </summary>
    private static readonly Dictionary<string, Action<MeshBuilder>> Makers = new()
    {
        ["ball"] = static mesh => Ball(mesh, 0.12f),
        ["ball seam"] = static mesh => mesh.Lathe([new(0.116f, -0.02f), new(0.122f, -0.014f), new(0.125f, 0), new(0.122f, 0.014f), new(0.116f, 0.02f)], 32, Rgba.White),
        ["coin"] = static mesh => mesh.Lathe([new(0, -0.005f), new(0.05f, -0.005f), new(0.05f, 0.007f), new(0.043f, 0.007f), new(0.041f, 0.004f), new(0, 0.005f)], 24, Rgba.White),
        ["stump"] = static mesh => mesh.Lathe([new(0.026f, 0), new(0.026f, 0.94f), new(0.02f, 0.96f), new(0, 0.965f)], 12, Rgba.White),
        // A photographer's paper: the floor curves up into the wall, so that there is no edge behind the figure.
        ["studio"] = static mesh => mesh.Lathe([new(12.8f, 12), new(12.8f, 4), new(12.4f, 2.1f), new(11.6f, 0.9f), new(10.4f, 0.2f), new(9, 0), new(0, 0)], 48, Rgba.White),
    };

    private readonly Dictionary<string, GpuMesh?> made = [];

    public GpuMesh? Find(string name)
    {
        if (made.TryGetValue(name, out var mesh))
            return mesh;
        if (Makers.TryGetValue(name, out var make))
        {
            var builder = new MeshBuilder();
            make(builder);
            mesh = builder.Upload();
        }
        else
        {
            Log.Warning($"No mesh is named {name}");
        }
        // A null is kept as well, so an unknown name is warned of once and then answered from the
        // dictionary.
        return made[name] = mesh;
    }

    public void Dispose()
    {
        foreach (var mesh in made.Values)
            mesh?.Dispose();
    }

    private static void Ball(MeshBuilder mesh, float radius)
    {
        Span<Vector2> profile = stackalloc Vector2[17];
        for (var ring = 0; ring < profile.Length; ring++)
        {
            // Goes from the lowest point to the highest in 16 steps of 11.25 degrees: ring 0 is
            // (0, -radius), ring 8 (radius, 0) and ring 16 (0, radius).
            var (sin, cos) = MathF.SinCos(ring * MathF.PI / (profile.Length - 1));
            profile[ring] = new Vector2(sin, -cos) * radius;
        }
        mesh.Lathe(profile, 24, Rgba.White);
    }
}
