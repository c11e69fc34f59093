/*
 * Paints the sky into a picture once, in the constructor, and afterwards only draws that picture
 * on a dome. The plan's colours and amounts go to the painting shader alone, so a changed plan
 * needs a new Sky. Draw binds the finished texture, and Dispose frees shader, mesh and painting,
 * which this object owns.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The sky all round, painted once.</summary>
internal sealed class Sky : IDisposable
{
    private const int Sides = 48;
    private const int Rings = 12;

    private readonly SceneShader shader = new("sky.vert", "picture.frag");
    private readonly GpuMesh dome = Dome();
    private readonly Painting painting;

    public Sky(SkyPlan plan, View light) => painting = Painting.Paint("sky_paint.frag", 2048, 512, light, shader =>
    {
        shader.Set("zenithColour", Rgba.Parse(plan.Zenith));
        shader.Set("horizonColour", Rgba.Parse(plan.Horizon));
        shader.Set("glowColour", Rgba.Parse(plan.Glow));
        shader.Set("cloudColour", Rgba.Parse(plan.Clouds));
        shader.Set("cloudiness", plan.Cloudiness);
        shader.Set("stars", plan.Stars);
    });

    /// <summary>Fills what nothing else covers, so it comes last of the solid things.</summary>
    public void Draw(View view)
    {
        shader.Begin(view);
        shader.SetTexture("picture", 0, painting.Texture);
        dome.Draw();
    }

    public void Dispose()
    {
        shader.Dispose();
        dome.Dispose();
        painting.Dispose();
    }

    private static GpuMesh Dome()
    {
        var mesh = new MeshBuilder();
        // Ring −1 is a skirt 0.3 radians below the horizon that repeats the picture's lowest row.
        for (var ring = -1; ring <= Rings; ring++)
        {
            // The picture has more room near the horizon, where people look.
            var up = Math.Max(ring, 0) / (float)Rings;
            // Squaring crowds the rings low down: ring 6 of 12 has up = 0.5 but stands at 22.5
            // degrees, so half the picture covers the lowest quarter of the arc.
            var height = ring < 0 ? -0.3f : up * up * MathF.PI / 2;
            // One column more than sides: the seam needs the same place twice, with 0 and with 1
            // across the picture.
            for (var side = 0; side <= Sides; side++)
            {
                var yaw = side * MathF.Tau / Sides;
                var (sin, cos) = MathF.SinCos(height);
                mesh.Add(new Vector3(MathF.Sin(yaw) * cos, sin, MathF.Cos(yaw) * cos) * 100, Vector3.UnitY, new Vector2(side / (float)Sides, up), Rgba.White);
            }
        }
        mesh.Grid(0, Sides + 1, Rings + 2);
        return mesh.Upload();
    }
}
