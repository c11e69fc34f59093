using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>What is drawn into the scene for the player's eye: marks on the ground, lines, the ball's trail, words.</summary>
internal sealed class MarkLayer : ISceneLayer
{
    /// <summary>A tube fades out over these distances from the camera, or it would hide all else.</summary>
    private const float TubeIsGoneAt = 2;
    private const float TubeIsWholeAt = 9;

    /// <summary>How much wider a ball is than what it draws behind itself.</summary>
    private const float BallToTrail = 1.7f;

    private readonly MarkPictures pictures = new();
    private readonly List<(Vector3 Place, float Width, Rgba Colour)> ribbon = [];
    private World? world;
    private View? view;
    private float blend;

    public void Prepare(World world, float blend, ShadowAtlas shadows) => (this.world, this.blend) = (world, blend);

    public void DrawSeeThrough(View view)
    {
        this.view = view;
        var (projection, modelView) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(view.EyeToScreen));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(view.WorldToEye));
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();

        // What lies on the ground is lifted towards the eye, or the ground would show through.
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(-1, -60);
        foreach (var decal in world!.Drawn.Of<Decal>())
            Draw(decal);
        Rlgl.DrawRenderBatchActive();
        Gl.Disable(Gl.PolygonOffsetFill);

        foreach (var line in world.Drawn.Of<Polyline>())
            Draw(line);
        foreach (var trail in world.Drawn.Of<Trail>())
            Draw(trail);
        foreach (var sprite in world.Drawn.Of<Sprite>())
            Draw(sprite);
        foreach (var label in world.Drawn.Of<Label3D>())
            Draw(label);
        Rlgl.SetBlendMode(BlendMode.Alpha);

        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.SetMatrixProjection(projection);
        Rlgl.SetMatrixModelView(modelView);
    }

    public void Dispose() => pictures.Dispose();

    private void Draw(Decal decal)
    {
        var pose = decal.Transform.WorldBetweenTicks(blend);
        var (aside, along) = (Axis(pose, Vector3.UnitX) * decal.Size.X / 2, Axis(pose, Vector3.UnitZ) * decal.Size.Y / 2);
        Quad(pictures.Mark(decal.Material.Texture), pose.Translation, aside, along, decal.Material.Tint);
    }

    private void Draw(Sprite sprite)
    {
        var pose = sprite.Transform.WorldBetweenTicks(blend);
        var (aside, up) = sprite.FacesCamera ? FacingAxes() : (Axis(pose, Vector3.UnitX), Axis(pose, Vector3.UnitY));
        Quad(pictures.Mark(sprite.Material.Texture), pose.Translation, aside * sprite.Size.X / 2, up * sprite.Size.Y / 2, sprite.Material.Tint);
    }

    private void Draw(Label3D label)
    {
        if (label.Text.Length == 0)
            return;
        var (texture, width) = pictures.Words(label.Text);
        var (aside, up) = FacingAxes();
        Quad(texture, label.Transform.WorldBetweenTicks(blend).Translation, aside * (label.Size * width / 2), up * (label.Size / 2), label.Colour);
    }

    private void Draw(Polyline line)
    {
        ribbon.Clear();
        for (var index = line.Points.Count - 1; index >= 0; index--)
        {
            var (place, colour) = (line.Points[index], Rgba.Lerp(line.StartColour, line.EndColour, index / (line.Points.Count - 1f)));
            if (line.IsTube)
                colour = colour.WithAlpha(colour.A * Math.Clamp((Vector3.Distance(place, view!.Position) - TubeIsGoneAt) / (TubeIsWholeAt - TubeIsGoneAt), 0, 1));
            ribbon.Add((place, line.Width, colour));
        }
        DrawRibbon(line.IsTube ? "tube" : "", line.IsTube ? line.Width * BallToTrail / 2 : 0);
    }

    /// <summary>From where the thing is seen now, back along where it was.</summary>
    private void Draw(Trail trail)
    {
        ribbon.Clear();
        var head = trail.Transform.WorldBetweenTicks(blend).Translation;
        var width = MathF.Max(trail.Width, trail.LeastPixels * view!.PixelsHigh / 720 / view.PixelsPerUnit(head));
        ribbon.Add((head, width, trail.Colours.At(0)));
        for (var index = trail.Marks.Count - 2; index >= 0; index--)
        {
            var mark = trail.Marks[index];
            var age = Math.Clamp((float)(Clocks.Match.Now - mark.Time) / trail.Seconds, 0, 1);
            ribbon.Add((mark.Place, width * (1 - age), trail.Colours.At(age)));
        }
        DrawRibbon("streak", width * BallToTrail / 2);
    }

    /// <summary>A flat band through the collected points, from its head on, that turns its broad side to the camera.</summary>
    /// <param name="picture">What it looks like across.</param>
    /// <param name="ball">Radius of the ball at its head, which hides it.</param>
    private void DrawRibbon(string picture, float ball)
    {
        if (ribbon.Count < 2)
            return;
        var (head, isAtBall) = (ribbon[0].Place, ball > 0);
        var behindBall = Vector3.Distance(head, view!.Position) + ball;
        Rlgl.SetTexture(pictures.Mark(picture));
        Rlgl.Begin(DrawMode.Quads);
        var before = EdgesAt(0, isAtBall ? behindBall : 0);
        for (var index = 1; index < ribbon.Count; index++)
        {
            isAtBall = isAtBall && AreSeenTogether(ribbon[index].Place, head, 2 * ball);
            var edges = EdgesAt(index, isAtBall ? behindBall : 0);
            var (from, to) = (ribbon[index - 1].Colour, ribbon[index].Colour);
            Corner(before.Left, from, 0, 0.5f);
            Corner(before.Right, from, 1, 0.5f);
            Corner(edges.Right, to, 1, 0.5f);
            Corner(edges.Left, to, 0, 0.5f);
            before = edges;
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    /// <param name="index">Which of the ribbon's points.</param>
    /// <param name="leastDepth">How far from the eye they lie at least. They are seen in the same spot.</param>
    private (Vector3 Left, Vector3 Right) EdgesAt(int index, float leastDepth)
    {
        var (place, width, _) = ribbon[index];
        var along = ribbon[Math.Min(index + 1, ribbon.Count - 1)].Place - ribbon[Math.Max(index - 1, 0)].Place;
        var toEye = view!.Position - place;
        var aside = Vector3.Cross(along, toEye);
        aside = aside.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(aside) * (width / 2);
        var further = MathF.Max(1, leastDepth / toEye.Length());
        return (view.Position + (place - aside - view.Position) * further, view.Position + (place + aside - view.Position) * further);
    }

    /// <summary>Whether the eye sees them no further from each other than so much at the second.</summary>
    private bool AreSeenTogether(Vector3 one, Vector3 other, float reach)
    {
        var (toOne, toOther) = (one - view!.Position, other - view.Position);
        return Vector3.Distance(toOne * (toOther.Length() / toOne.Length()), toOther) < reach;
    }

    private static void Quad(uint texture, Vector3 middle, Vector3 aside, Vector3 up, Rgba tint)
    {
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        Corner(middle - aside - up, tint, 0, 1);
        Corner(middle + aside - up, tint, 1, 1);
        Corner(middle + aside + up, tint, 1, 0);
        Corner(middle - aside + up, tint, 0, 0);
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    private static void Corner(Vector3 place, Rgba colour, float u, float v)
    {
        // As in the pictures, the colours are already weighed by how much they cover.
        Rlgl.Color4f(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex3f(place.X, place.Y, place.Z);
    }

    private (Vector3 Aside, Vector3 Up) FacingAxes()
    {
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, view!.Forward));
        return (aside, Vector3.Cross(view.Forward, aside));
    }

    private static Vector3 Axis(in Matrix4x4 pose, Vector3 axis) => Vector3.TransformNormal(axis, pose);
}
