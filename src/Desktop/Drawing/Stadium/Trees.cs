using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>Trees made of tufts of leaves that turn to the camera, lit as if the crown were one soft body.</summary>
internal sealed class Trees : IDisposable
{
    private const int TuftSide = 128;

    private static readonly Rgba Bark = Rgba.Parse("#5B4938");
    private static readonly Rgba[] Greens = [Rgba.Parse("#53722F"), Rgba.Parse("#64813A"), Rgba.Parse("#45642E"), Rgba.Parse("#788A3C"), Rgba.Parse("#8C8A3A")];

    private readonly SceneShader shader = new("leaves.vert", "leaves.frag");
    private readonly Painting tuft = PaintTuft();
    private readonly List<GpuMesh> parts = [];

    /// <summary>Sets the trees up: trunks into the structure, and crowns as plain bodies that keep the light off others.</summary>
    public static List<Tree> Plant(IEnumerable<TreesPlan> plans, Structure structure, MeshBuilder shade)
    {
        var trees = new List<Tree>();
        foreach (var plan in plans)
        {
            var chance = new Random(plan.Seed);
            for (var number = 0; number < plan.Count; number++)
            {
                var yaw = float.Lerp(plan.From, plan.To, chance.NextSingle());
                var place = Structure.At(yaw, float.Lerp(plan.Near, plan.Far, chance.NextSingle()), 0);
                place.Y = Countryside.HeightAt(place);
                var height = plan.Height * (0.7f + 0.6f * chance.NextSingle());
                var tree = new Tree(place, height, height * (0.30f + 0.12f * chance.NextSingle()), plan.Tufts, Greens[chance.Next(Greens.Length)], chance.Next());
                trees.Add(tree);
                if (plan.Tufts > 12)
                    structure.Bar("plain", place, tree.Heart, height * 0.045f, Bark);
                shade.Crown(tree.Heart, tree.Width * 0.85f, tree.Crown * 0.85f);
            }
        }
        return trees;
    }

    public Trees(IEnumerable<Tree> trees, LightBaker baker)
    {
        foreach (var side in trees.GroupBy(static tree => Structure.SectorOf(tree.Foot)))
        {
            var tufts = new List<Tuft>();
            foreach (var tree in side)
                Grow(tree, tufts, baker);
            parts.Add(Upload(CollectionsMarshal.AsSpan(tufts)));
        }
    }

    public void Draw(View view)
    {
        if (parts.Count == 0)
            return;
        shader.Begin(view);
        shader.SetTexture("tuft", 0, tuft.Texture);
        Gl.Enable(Gl.SampleAlphaToCoverage);
        foreach (var part in parts)
            if (view.Sees(part.Centre, part.Radius))
                part.Draw();
        Gl.Disable(Gl.SampleAlphaToCoverage);
    }

    public void Dispose()
    {
        shader.Dispose();
        tuft.Dispose();
        foreach (var part in parts)
            part.Dispose();
    }

    private static void Grow(Tree tree, List<Tuft> tufts, LightBaker baker)
    {
        var chance = new Random(tree.Seed);
        for (var number = 0; number < tree.Tufts; number++)
        {
            // Spread evenly over the crown, most of them near its skin.
            var up = 1 - 1.7f * (number + 0.5f) / tree.Tufts;
            var flat = MathF.Sqrt(MathF.Max(0, 1 - up * up));
            var (sin, cos) = MathF.SinCos(number * 2.39996f + tree.Seed);
            var outwards = new Vector3(sin * flat, up, cos * flat);
            var depth = 0.62f + 0.34f * chance.NextSingle();
            var place = tree.Heart + outwards * new Vector3(tree.Width, tree.Crown, tree.Width) * depth;
            var light = baker.Arriving(place + outwards * (tree.Width * 0.35f), outwards) * (0.45f + 0.55f * depth) * (0.7f + 0.3f * up);
            var colour = Rgba.Lerp(tree.Green, Greens[chance.Next(Greens.Length)], 0.3f);
            var lit = Vector3.SquareRoot(light / 4) * new Vector3(colour.R, colour.G, colour.B);
            var size = tree.Width * (tree.Tufts > 12 ? 0.75f : 1.5f) * (0.8f + 0.4f * chance.NextSingle());
            tufts.Add(new Tuft(place, size, MeshBuilder.Pack(new Rgba(lit.X, lit.Y, lit.Z, chance.NextSingle()))));
        }
    }

    private static GpuMesh Upload(ReadOnlySpan<Tuft> tufts)
    {
        var vertices = new Tuft[tufts.Length * 4];
        var corners = new uint[tufts.Length * 6];
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var index = 0; index < tufts.Length; index++)
        {
            vertices.AsSpan(index * 4, 4).Fill(tufts[index]);
            MeshBuilder.Square((uint)index * 4).CopyTo(corners.AsSpan(index * 6));
            (low, high) = (Vector3.Min(low, tufts[index].Place), Vector3.Max(high, tufts[index].Place));
        }
        var mesh = GpuMesh.Upload<Tuft>(vertices, corners, new(3), new(1), new(4, IsBytes: true));
        (mesh.Centre, mesh.Radius) = ((low + high) / 2, (high - low).Length() / 2 + 5);
        return mesh;
    }

    private static Painting PaintTuft()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(TuftSide, TuftSide, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true })
        {
            // Leaves of one colour behind, so that the smaller copies don't fray to black.
            canvas.Clear(new SKColor(200, 200, 200, 0));
            var chance = new Random(5);
            for (var leaf = 0; leaf < 230; leaf++)
            {
                var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
                var away = MathF.Sqrt(chance.NextSingle()) * 0.40f * TuftSide;
                var shade = (byte)(150 + 105 * leaf / 230);
                paint.Color = new SKColor(shade, shade, (byte)(shade * 0.9f));
                canvas.Save();
                canvas.Translate(TuftSide / 2f + sin * away, TuftSide / 2f + cos * away);
                canvas.RotateDegrees(chance.NextSingle() * 360);
                canvas.DrawOval(0, 0, 7.5f, 3.6f, paint);
                canvas.Restore();
            }
        }
        return Painting.Load(bitmap.GetPixelSpan(), TuftSide, TuftSide);
    }

    /// <summary>A tuft's middle and size, its colour with the light on it, and a number of its own.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Tuft(Vector3 Place, float Size, uint Colour);
}
