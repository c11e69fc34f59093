/*
 * Draws every Netting in two passes: poles, rail and padding with the solid things, then the net
 * itself with the see-through ones. Prepare must run first, as it collects the nets and their
 * poses for both passes. The meshes are built once and shared by all nets. Poles are stretched to
 * a net's size by their matrix, while the sheet keeps its unit size and the netting shader is
 * given the measurements.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>Nets in their frames, with a skirt of canvas: they catch the light and give way to a ball.</summary>
internal sealed class NettingLayer : ISceneLayer
{
    public const float SkirtHeight = 0.8f;

    /// <summary>
    /// Cells of the sheet, not points: 14 by 6 cells need 15 by 7 points.
    /// </summary>
    private const int Across = 14;
    private const int Up = 6;

    /// <summary>Meshes of the net in its picture, and how wide one is.</summary>
    private const int MeshesInPicture = 8;
    private const float MeshWidth = 0.19f;

    private static readonly Rgba Steel = Rgba.Parse("#7F8890");
    private static readonly Rgba Canvas = Rgba.Parse("#183056");
    private static readonly Rgba Trim = Rgba.Parse("#D0700C");

    private readonly SceneShader shader = new("netting.vert", "netting.frag");
    private readonly SceneShader solid = new("solid.vert", "solid.frag");
    private readonly Painting cord = PaintCord();
    private readonly GpuMesh sheet = Sheet();
    private readonly GpuMesh pole = Pole();
    private readonly GpuMesh padding = Padding();
    private readonly List<(Netting Net, Matrix4x4 World)> nets = [];

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        nets.Clear();
        foreach (var net in world.Drawn.Of<Netting>())
            nets.Add((net, net.Transform.WorldBetweenTicks(blend)));
    }

    public void DrawSolid(View view)
    {
        if (nets.Count == 0)
            return;
        // Begin, tint and gloss serve all the poles and padding; only the model matrix changes
        // from one to the next.
        solid.Begin(view);
        solid.Set("tint", Vector4.One);
        solid.Set("gloss", 0.3f);
        foreach (var (net, world) in nets)
        {
            if (!IsSeen(net, world, view))
                continue;
            // The pole mesh stands from 0 to 1 on Y. It is stretched to the net's width, then a
            // quarter turn lays it along negative X, so moving it by half the width centres it.
            // The order of the factors matters: scale, turn, move, then the net's own pose.
            var rail = Matrix4x4.CreateScale(0.8f, net.Width, 0.8f) * Matrix4x4.CreateRotationZ(MathF.PI / 2);
            Draw(pole, rail * Matrix4x4.CreateTranslation(net.Width / 2, net.Height, 0) * world);
            // Takes just the values -1 and 1, one for each end of the net.
            for (var end = -1; end <= 1; end += 2)
            {
                var foot = Matrix4x4.CreateTranslation(end * net.Width / 2, 0, 0) * world;
                // Ends 0.06 above the net's top, and so just clears the rail, whose radius is 0.05
                // * 0.8 = 0.04.
                Draw(pole, Matrix4x4.CreateScale(1, net.Height + 0.06f, 1) * foot);
                // Not stretched: the padding is 1.9 high whatever the height of the net.
                Draw(padding, foot);
            }
        }
    }

    public void DrawSeeThrough(View view)
    {
        if (nets.Count == 0)
            return;
        // Farthest first, since the nets are blended and write no depth: a near one has to be laid
        // over those behind it.
        nets.Sort((one, other) => Distance(other, view).CompareTo(Distance(one, view)));
        // The sheet is a single layer that is seen from both sides.
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        DrawNets(view);
        // Both settings outlast this method, so they are put back for whatever is drawn next.
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        solid.Dispose();
        cord.Dispose();
        sheet.Dispose();
        pole.Dispose();
        padding.Dispose();
    }

    private void Draw(GpuMesh mesh, Matrix4x4 place)
    {
        solid.Set("model", place);
        mesh.Draw();
    }

    private void DrawNets(View view)
    {
        shader.Begin(view);
        shader.SetTexture("cord", 0, cord.Texture);
        shader.Set("skirtHeight", SkirtHeight);
        shader.Set("canvasColour", Canvas);
        shader.Set("trimColour", Trim);
        foreach (var (net, world) in nets)
        {
            if (!IsSeen(net, world, view))
                continue;
            shader.Set("model", world);
            shader.Set("size", new Vector2(net.Width, net.Height));
            // One picture covers 8 * 0.19 = 1.52 units, so a net 7.6 wide repeats it 5 times and
            // the meshes keep their size on any net.
            shader.Set("repeat", new Vector2(net.Width, net.Height) / (MeshWidth * MeshesInPicture));
            // Packed into one value: X and Y say where the net is pushed, Z how far.
            shader.Set("push", new Vector3(net.PushedAt, net.Push));
            sheet.Draw();
        }
    }

    /// <summary>
    /// Tests a ball round the net's middle with half its diagonal as radius: 5 for a net of 8 by 6.
    /// The middle is found straight above the pose's origin, so nets have to stand upright with
    /// their foot there.
    /// </summary>
    private static bool IsSeen(Netting net, Matrix4x4 world, View view) =>
        view.Sees(world.Translation + new Vector3(0, net.Height / 2, 0), new Vector2(net.Width, net.Height).Length() / 2);

    /// <summary>
    /// Squared, which is enough for sorting and spares a root.
    /// </summary>
    private static float Distance((Netting Net, Matrix4x4 World) net, View view) => Vector3.DistanceSquared(net.World.Translation, view.Position);

    private static GpuMesh Sheet()
    {
        var mesh = new MeshBuilder();
        // Spans -0.5 to 0.5 across and 0 to 1 up. Points are added row by row, Across + 1 to a
        // row, which is how Grid is told to join them.
        for (var row = 0; row <= Up; row++)
            for (var column = 0; column <= Across; column++)
                mesh.Add(new Vector3(column / (float)Across - 0.5f, row / (float)Up, 0), Vector3.UnitZ, Vector2.Zero, Rgba.White);
        mesh.Grid(0, Across + 1, Up + 1);
        return mesh.Upload();
    }

    private static GpuMesh Pole()
    {
        // One unit high, so that a scale on Y is the length in world units.
        var mesh = new MeshBuilder();
        mesh.Lathe([new(0.05f, 0), new(0.05f, 1), new(0, 1.005f)], 6, Steel);
        return mesh.Upload();
    }

    private static GpuMesh Padding()
    {
        var mesh = new MeshBuilder();
        mesh.Lathe([new(0.11f, 0), new(0.11f, 1.7f)], 8, Canvas);
        mesh.Lathe([new(0.11f, 1.7f), new(0.11f, 1.86f), new(0.05f, 1.9f)], 8, Trim);
        return mesh.Upload();
    }

    /// <summary>Knotted cords; in the smaller copies they melt into an even veil.</summary>
    private static Painting PaintCord()
    {
        const int side = 256;
        // 256 / 8 = 32 pixels from cord to cord.
        const float step = side / (float)MeshesInPicture;
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeWidth = 2.7f, IsStroke = true })
        {
            canvas.Clear(SKColors.Transparent);
            // The first and last cords lie on the picture's edges and lose half their thickness
            // there. The halves meet when the picture is repeated, so both have to be drawn; the
            // same goes for the knots.
            for (var line = 0; line <= MeshesInPicture; line++)
            {
                canvas.DrawLine(0, line * step, side, line * step, paint);
                canvas.DrawLine(line * step, 0, line * step, side, paint);
            }
            paint.IsStroke = false;
            for (var row = 0; row <= MeshesInPicture; row++)
                for (var column = 0; column <= MeshesInPicture; column++)
                    canvas.DrawCircle(column * step, row * step, 3.2f, paint);
        }
        return Painting.Load(bitmap);
    }
}
