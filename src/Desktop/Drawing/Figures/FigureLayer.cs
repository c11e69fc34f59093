using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;

namespace Desktop.Drawing.Figures;

/// <summary>Draws everyone who stands and moves on the ground, or those in the booths of screens.</summary>
internal sealed class FigureLayer(bool inBooths = false) : ISceneLayer
{
    // Whoever isn't needed waits this far above or below the ground.
    private const float OutOfView = 900;

    /// <summary>A figure taller than this on the screen shows the steps of a plain shadow.</summary>
    private const float NearPixels = 450;
    private const string HairRelief = "hair";

    private static readonly Vector4 Everywhere = new(0, 0, 1, 1);

    private readonly SceneShader shader = new("figure.vert", "figure.frag");
    private readonly SceneShader shape = new("figure.vert", "shape.frag");
    private readonly FigureMeshes meshes = new();
    private readonly FigurePictures pictures = new();
    private readonly Dictionary<Animator, DrawnFigure> figures = [];
    private readonly List<DrawnFigure> present = [];
    private ShadowAtlas? shadows;
    private int frame;

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        frame++;
        this.shadows = shadows;
        present.Clear();
        foreach (var part in world.Drawn.Of<SkinnedModel>())
        {
            if (part.Animator is not { } animator || MathF.Abs(animator.Transform.Position.Y) > OutOfView || Booth.Holds(animator.Transform.Position) != inBooths)
                continue;
            if (!figures.TryGetValue(animator, out var figure))
                figures[animator] = figure = new DrawnFigure(animator, meshes, shape);
            if (figure.Frame != frame)
            {
                figure.Begin(frame, blend);
                present.Add(figure);
                shadows.Add(figure);
            }
            figure.Outfit.Add(part.Mesh, part.Material);
        }
        foreach (var figure in present)
        {
            figure.Outfit.Finish();
            // Painted when he takes the field, and not in the frame in which a camera first turns to him.
            foreach (var (mesh, material) in figure.Outfit.Pieces)
                pictures.Order(material.Texture, mesh.Relief);
        }
        if (figures.Count > present.Count * 2 + 16)
            ForgetTheGone();
    }

    public void DrawSolid(View view)
    {
        shader.Begin(view);
        foreach (var figure in present)
            if (view.Sees(figure.Centre, figure.Radius))
                Draw(figure, view);
    }

    public void Dispose()
    {
        shader.Dispose();
        shape.Dispose();
        meshes.Dispose();
        pictures.Dispose();
    }

    private void Draw(DrawnFigure figure, View view)
    {
        shader.Set("boneRows", figure.Palette.Rows);
        shader.SetShadow(1, view, shadows!, figure);
        var pixelsHigh = view.PixelsPerUnit(figure.Centre) * 2.4f;
        shader.Set("isNear", pixelsHigh > NearPixels ? 1f : 0f);
        foreach (var (mesh, material) in figure.Outfit.Pieces)
        {
            if (mesh.For(pixelsHigh) is not { } detail)
                continue;
            var tint = material.Tint;
            // Found before either is bound: bringing a new one onto the card unbinds what is there.
            var (picture, relief) = (pictures.Find(material.Texture), pictures.FindRelief(mesh.Relief));
            shader.SetTexture("picture", 0, picture);
            shader.SetTexture("relief", 2, relief);
            shader.Set("printed", mesh.IsCutOut ? FigureMap.Lettering : Everywhere);
            shader.Set("tint", new Vector4(tint.R, tint.G, tint.B, tint.A));
            var isHair = mesh.Relief == HairRelief;
            shader.Set("isHair", isHair ? 1f : 0f);
            if (mesh.IsCutOut || isHair)
                CutOut(isOn: true);
            detail.Draw();
            if (mesh.IsCutOut || isHair)
                CutOut(isOn: false);
        }
    }

    // Letters are cut out of their patch and hair thins out. Edges made of whole samples need no order of drawing.
    private static void CutOut(bool isOn)
    {
        Action<uint> turn = isOn ? Gl.Enable : Gl.Disable;
        turn(Gl.SampleAlphaToCoverage);
        turn(Gl.SampleAlphaToOne);
    }

    private void ForgetTheGone()
    {
        foreach (var animator in figures.Keys.Where(animator => !animator.IsAlive).ToArray())
            figures.Remove(animator);
    }
}
