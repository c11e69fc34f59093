/*
 * Draws an atlas of tree pictures, with one row per kind of tree and one column per side. Paint
 * first draws a single tuft of leaves with Skia, then grows a crown of tuft cards for each kind
 * and renders it from eight directions into its cells. Light is worked out per tuft while the
 * crown grows, so a change of SceneLight needs a new atlas. Fixed random seeds make the same trees
 * come out on each run.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// Grows a few kinds of trees from tufts of leaves and pictures each from all sides in the light of the place: a
/// wood of thousands is then one flat picture a tree.
/// </summary>
internal static class TreePicture
{
    public const int Kinds = 6;
    public const int Sides = 8;

    /// <summary>The crown has radius 1; leaves stick out a little.</summary>
    public const float Reach = 1.3f;

    private const int Cell = 192;
    private const int TuftSide = 128;
    private const int TuftsInLobe = 90;

    private static readonly Rgba[] Greens = [Rgba.Parse("#53722F"), Rgba.Parse("#64813A"), Rgba.Parse("#45642E"), Rgba.Parse("#788A3C")];

    public static Painting Paint(SceneLight light)
    {
        // The shader and the tuft are disposed when Paint returns, so the drawing callback has to
        // run inside Painting.Draw and not later.
        using var shader = new SceneShader("leaves.vert", "leaves.frag");
        using var tuft = PaintTuft();
        var view = new View { Light = light };
        return Painting.Draw(Sides * Cell, Kinds * Cell, () =>
        {
            Rlgl.EnableDepthTest();
            // Depth writing must be on before the clear, because OpenGL leaves the depth buffer
            // untouched while its mask is off. One clear serves the whole atlas, as the cells
            // don't overlap.
            Rlgl.EnableDepthMask();
            // Green where nothing is, so that the smaller copies don't fray to black.
            Rlgl.ClearColor(60, 70, 35, 0);
            Rlgl.ClearScreenBuffers();
            for (var kind = 0; kind < Kinds; kind++)
            {
                using var crown = Grow(new Random(kind * 31 + 5), light);
                for (var side = 0; side < Sides; side++)
                {
                    Rlgl.Viewport(side * Cell, kind * Cell, Cell, Cell);
                    view.Set(EyeAt(side), Matrix4x4.CreateOrthographic(2 * Reach, 2 * Reach, 0, 8), Cell);
                    shader.Begin(view);
                    shader.SetTexture("tuft", 0, tuft.Texture);
                    crown.Draw();
                }
            }
        });
    }

    /// <summary>Looks towards that side: side 0 is towards +z.</summary>
    private static Matrix4x4 EyeAt(int side)
    {
        // A side is an eighth of a turn about the y axis. Side 2 turns by 90 degrees, which puts
        // the eye at (-4, 0, 0), looking towards +x.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * MathF.Tau / Sides);
        var pose = Matrix4x4.CreateFromQuaternion(turn);
        pose.Translation = Vector3.Transform(new Vector3(0, 0, -4), turn);
        return pose;
    }

    private static GpuMesh Grow(Random chance, SceneLight light)
    {
        var tufts = new List<Tuft>();
        AddLobe(new Vector3(0, 0.05f, 0), 0.68f);
        for (var lobe = 0; lobe < 7; lobe++)
        {
            // Steps of 2.4 radians, close to the golden angle, keep the seven side lobes from
            // lining up.
            var (sin, cos) = MathF.SinCos(lobe * 2.4f + chance.NextSingle());
            AddLobe(new Vector3(sin * 0.5f, chance.NextSingle() * 0.9f - 0.45f, cos * 0.5f), 0.34f + 0.16f * chance.NextSingle());
        }
        // The three parts mirror the fields of Tuft in order: three floats, one float, four bytes.
        // Change them together.
        return new CardMesh<Tuft>([.. tufts], Vector3.Zero, Reach).Upload(new(3), new(1), new(4, IsBytes: true));

        void AddLobe(Vector3 middle, float radius)
        {
            for (var number = 0; number < TuftsInLobe; number++)
            {
                // Equal steps in height cover a sphere evenly. With 90 tufts, up runs from 0.989
                // to -0.989 and so misses the poles.
                var up = 1 - 2 * (number + 0.5f) / TuftsInLobe;
                var flat = MathF.Sqrt(1 - up * up);
                var (sin, cos) = MathF.SinCos(number * 2.39996f);
                var outwards = new Vector3(sin * flat, up, cos * flat);
                var place = middle + outwards * (radius * (0.82f + 0.2f * chance.NextSingle()));
                tufts.Add(new Tuft(place, 0.13f + 0.06f * chance.NextSingle(), Lit(place, outwards)));
            }
        }

        uint Lit(Vector3 place, Vector3 outwards)
        {
            // Leaves deep inside and below stand in the shade of the others.
            var normal = Vector3.Normalize(outwards + place);
            // A tuft at height 1 gets the full 1, one at height -1 gets 0.44. Lamps are dimmed by
            // the square of this, so the latter keeps about 0.19 of their light.
            var open = Math.Clamp(place.Length(), 0.25f, 1) * (0.72f + 0.28f * place.Y);
            var sum = (light.Sky.Linear * (0.5f + 0.5f * normal.Y) + light.Bounce.Linear * 0.3f) * open;
            foreach (var lamp in light.Lamps)
                sum += lamp.Light.Linear * MathF.Max(0, (Vector3.Dot(normal, lamp.Direction) + 0.2f) / 1.2f) * open * open;
            var green = Greens[chance.Next(Greens.Length)];
            var lit = light.OnScreen(sum * new Vector3(green.R * green.R, green.G * green.G, green.B * green.B));
            // The alpha byte carries a random number for the tuft, not its opacity.
            return MeshBuilder.Pack(new Rgba(lit.X, lit.Y, lit.Z, chance.NextSingle()));
        }
    }

    private static Painting PaintTuft()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(TuftSide, TuftSide, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true })
        {
            canvas.Clear(SKColors.Transparent);
            var chance = new Random(5);
            for (var leaf = 0; leaf < 120; leaf++)
            {
                var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
                // The square root spreads leaves evenly over the disc. The furthest lies 51.2
                // pixels out and is 10 long from its middle, so it stays within the 64 pixels to
                // the edge.
                var away = MathF.Sqrt(chance.NextSingle()) * 0.40f * TuftSide;
                // Later leaves lie on top and are lighter: from 165 up to 254, which still fits a
                // byte.
                var shade = (byte)(165 + 90 * leaf / 120);
                paint.Color = new SKColor(shade, shade, (byte)(shade * 0.9f));
                canvas.Save();
                canvas.Translate(TuftSide / 2f + sin * away, TuftSide / 2f + cos * away);
                canvas.RotateDegrees(chance.NextSingle() * 360);
                canvas.DrawOval(0, 0, 10, 5, paint);
                canvas.Restore();
            }
        }
        return Painting.Load(bitmap);
    }

    /// <summary>A tuft's middle and size, its colour with the light on it, and a number of its own.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Tuft(Vector3 Place, float Size, uint Colour);
}
