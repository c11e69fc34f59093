using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Raylib_cs;
using Material = Framework.Graphics.Material;

namespace Desktop.Drawing.Figures;

/// <summary>Draws everyone who stands and moves on the ground, or those in the booths of screens.</summary>
internal sealed class FigureLayer(Wardrobe wardrobe, bool inBooths = false) : ISceneLayer
{
    // Whoever isn't needed waits this far above or below the ground.
    private const float OutOfView = 900;

    /// <summary>A figure taller than this on the screen shows the steps of a plain shadow, and the shape of its face.</summary>
    private const float NearPixels = 360;
    private const float FurthestGlance = 0.4f;
    private const string KitRelief = "kit";
    private const string HairRelief = "hair";
    private const string SkinRelief = "skin";

    private static readonly Vector4 Everywhere = new(0, 0, 1, 1);

    private readonly SceneShader shader = new("figure.vert", "figure.frag");
    private readonly SceneShader shape = new("figure.vert", "shape.frag");
    private readonly FigurePictures pictures = wardrobe.Pictures;
    private readonly Dictionary<Animator, DrawnFigure> figures = [];
    private readonly List<DrawnFigure> present = [];
    private readonly List<DrawnFigure> dressed = [];
    private ShadowAtlas? shadows;
    private int frame;

    /// <summary>The driver builds its programs when it first meets a figure: one is drawn at once, seen or not.</summary>
    private bool hasDrawn;

    /// <summary>Goes on bringing onto the card what every figure wears. True when all of it is there.</summary>
    public bool ReadAhead() => pictures.OrderRelief(KitRelief) & pictures.OrderRelief(SkinRelief) & pictures.OrderRelief(HairRelief);

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        frame++;
        this.shadows = shadows;
        present.Clear();
        dressed.Clear();
        foreach (var part in world.Drawn.Of<SkinnedModel>())
        {
            if (part.Animator is not { } animator || Booth.Holds(animator.Transform.Position) != inBooths)
                continue;
            if (!figures.TryGetValue(animator, out var figure))
                figures[animator] = figure = new DrawnFigure(animator, wardrobe.Meshes, shape);
            if (figure.Frame != frame)
            {
                figure.Frame = frame;
                dressed.Add(figure);
                if (MathF.Abs(animator.Transform.Position.Y) < OutOfView)
                    present.Add(figure);
            }
            figure.Outfit.Add(part.Mesh, part.Material);
            if (part.Face != null)
                figure.Face.Shape = part.Face;
        }
        foreach (var figure in present)
        {
            figure.Pose(blend, (world.TickCount + blend) * World.TickSeconds);
            shadows.Add(figure);
        }
        foreach (var figure in dressed)
        {
            figure.Outfit.Finish();
            if (!present.Contains(figure) && HasNoSide(figure))
                continue;
            // Painted while he still waits in the wings, and not in the frame in which a camera first turns to him.
            foreach (var (mesh, material) in figure.Outfit.Pieces)
                pictures.Order(material.Texture, mesh.Relief);
        }
        if (figures.Count > dressed.Count * 2 + 16)
            ForgetTheGone();
    }

    public void DrawSolid(View view)
    {
        // Before the shader begins: raylib lets go of it when the blending changes.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        shader.Begin(view);
        foreach (var figure in present)
            if (view.Sees(figure.Centre, figure.Radius) || (!hasDrawn && figure == present[^1]))
                Draw(figure, view);
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>Whoever is still there is met anew in the next frame. One that is gone would keep his whole match with him.</summary>
    public void Forget()
    {
        figures.Clear();
        present.Clear();
        dressed.Clear();
        shadows?.Clear();
    }

    public void Dispose()
    {
        shader.Dispose();
        shape.Dispose();
    }

    /// <summary>Before the toss he wears anybody's kit and face, and will be given his own before he is seen.</summary>
    private static bool HasNoSide(DrawnFigure figure)
    {
        foreach (var (_, material) in figure.Outfit.Pieces)
            if (material.Texture.EndsWith(KitDesign.Fallback, StringComparison.Ordinal))
                return true;
        return false;
    }

    private void Draw(DrawnFigure figure, View view)
    {
        hasDrawn = true;
        shader.Set("boneRows", figure.Palette.Rows);
        shader.SetShadow(1, view, shadows!, figure);
        var pixelsHigh = view.PixelsPerUnit(figure.Centre) * 2.4f;
        shader.Set("isNear", pixelsHigh > NearPixels ? 1f : 0f);
        // Who poses for a screen looks at the player.
        figure.Face.SetOn(shader, inBooths ? Math.Clamp(Vector3.Dot(figure.Palette.HeadRight, Vector3.Normalize(view.Position - figure.Centre)), -FurthestGlance, FurthestGlance) : 0);
        foreach (var (mesh, material) in figure.Outfit.Pieces)
            if (mesh.Relief != HairRelief && !mesh.IsCutOut)
                Draw(mesh, material, pixelsHigh);
        // Letters lie on the shirt, and hair thins out over the skin: both must be there before them.
        Rlgl.EnableColorBlend();
        foreach (var (mesh, material) in figure.Outfit.Pieces)
            if (mesh.IsCutOut)
                Draw(mesh, material, pixelsHigh);
        // Near by, its inside closes the gap that would show between it and the outline of the face.
        if (pixelsHigh > NearPixels)
            Rlgl.DisableBackfaceCulling();
        foreach (var (mesh, material) in figure.Outfit.Pieces)
            if (mesh.Relief == HairRelief)
                Draw(mesh, material, pixelsHigh);
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
    }

    private void Draw(FigureMeshes.Entry mesh, Material material, float pixelsHigh)
    {
        if (mesh.For(pixelsHigh) is not { } detail)
            return;
        var tint = material.Tint;
        // Found before either is bound: bringing a new one onto the card unbinds what is there.
        var (picture, relief) = (pictures.Find(material.Texture), pictures.FindRelief(mesh.Relief));
        shader.SetTexture("picture", 0, picture);
        shader.SetTexture("relief", 2, relief);
        shader.Set("printed", mesh.IsCutOut ? FigureMap.Lettering : Everywhere);
        shader.Set("tint", new Vector4(tint.R, tint.G, tint.B, tint.A));
        shader.Set("isHair", mesh.Relief == HairRelief ? 1f : 0f);
        shader.Set("isSkin", mesh.Relief == SkinRelief ? 1f : 0f);
        detail.Draw();
    }

    private void ForgetTheGone()
    {
        foreach (var animator in figures.Keys.Where(animator => !animator.IsAlive).ToArray())
            figures.Remove(animator);
    }
}
