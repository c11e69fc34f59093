/*
 * Draws decals, lines, trails, sprites and labels as blended quads in raylib's batch. Prepare
 * stores the world and the blend, and DrawSeeThrough adds the view; the Draw overloads read all
 * three from fields, so Prepare has to come first. Decals, sprites and labels go straight to Quad,
 * while lines and trails fill the shared ribbon for DrawRibbon. Every corner ends up in Corner,
 * which weighs colours by alpha to suit the premultiplied blending.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>What is drawn into the scene for the player's eye: marks on the ground, lines, the ball's trail, words.</summary>
internal sealed class MarkLayer : ISceneLayer
{
    private readonly MarkPictures pictures = new();
    /// <summary>
    /// Scratch space shared by lines and trails: each clears it, fills it and draws it before the
    /// next one starts.
    /// </summary>
    private readonly List<(Vector3 Place, float Width, Rgba Colour)> ribbon = [];
    private World? world;
    private View? view;
    private float blend;

    public void Prepare(World world, float blend, ShadowAtlas shadows) => (this.world, this.blend) = (world, blend);

    public void DrawSeeThrough(View view)
    {
        this.view = view;
        var (projection, modelView) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        // A change of blending makes raylib draw what it has collected, so this has to come before
        // the matrices change, or earlier shapes would be drawn with the new ones.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        // System.Numerics keeps the translation in the last row and raylib in the last column,
        // hence the transposing.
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
        // Quads are only collected until the batch is drawn. That has to happen while the offset
        // is on, or the decals would be drawn without it.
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
        // Also draws the quads still waiting, which need the matrices and depth settings that are
        // put back below.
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
        // Halved because Quad goes this far both ways from the middle. The axes keep the pose's
        // scale, so a scaled decal grows with it.
        var (aside, along) = (Axis(pose, Vector3.UnitX) * decal.Size.X / 2, Axis(pose, Vector3.UnitZ) * decal.Size.Y / 2);
        Quad(pictures.Mark(decal.Material.Texture), pose.Translation, aside, along, decal.Material.Tint);
    }

    private void Draw(Sprite sprite)
    {
        var pose = sprite.Transform.WorldBetweenTicks(blend);
        // Facing axes have length 1, so the pose's scale counts only for sprites that don't face
        // the camera.
        var (aside, up) = sprite.FacesCamera ? FacingAxes() : (Axis(pose, Vector3.UnitX), Axis(pose, Vector3.UnitY));
        Quad(pictures.Mark(sprite.Material.Texture), pose.Translation, aside * sprite.Size.X / 2, up * sprite.Size.Y / 2, sprite.Material.Tint);
    }

    private void Draw(Label3D label)
    {
        if (label.Text.Length == 0)
            return;
        var (texture, width) = pictures.Words(label.Text);
        var (aside, up) = FacingAxes();
        // Words gives the width for a height of 1: with Size 0.5 and width 3 the label is 1.5 wide
        // and 0.5 high, again passed on as halves.
        Quad(texture, label.Transform.WorldBetweenTicks(blend).Translation, aside * (label.Size * width / 2), up * (label.Size / 2), label.Colour);
    }

    private void Draw(Polyline line)
    {
        ribbon.Clear();
        // Colour goes by index and not by distance: the third of five points is at 2 / 4, halfway.
        // With a single point this is 0 / 0, but DrawRibbon draws nothing from fewer than two.
        for (var index = 0; index < line.Points.Count; index++)
            ribbon.Add((line.Points[index], line.Width, Rgba.Lerp(line.StartColour, line.EndColour, index / (line.Points.Count - 1f))));
        DrawRibbon();
    }

    /// <summary>From where the thing is seen now, back along where it was.</summary>
    private void Draw(Trail trail)
    {
        ribbon.Clear();
        var head = trail.Transform.WorldBetweenTicks(blend).Translation;
        // LeastPixels is meant for a picture 720 high. At 1440, 3 becomes 6 pixels, and with 60
        // pixels to the unit that makes a width of at least 0.1.
        var width = MathF.Max(trail.Width, trail.LeastPixels * view!.PixelsHigh / 720 / view.PixelsPerUnit(head));
        ribbon.Add((head, width, trail.Colours.At(0)));
        // Goes from the last marks to the first but skips the very last, whose place the head
        // takes. With fewer than two marks only the head remains, and nothing is drawn.
        for (var index = trail.Marks.Count - 2; index >= 0; index--)
        {
            var mark = trail.Marks[index];
            // 0 is now and 1 is trail.Seconds ago or more. With Seconds 0.5, a mark 0.2 old has
            // age 0.4 and 60% of the width.
            var age = Math.Clamp((float)(Clocks.Match.Now - mark.Time) / trail.Seconds, 0, 1);
            ribbon.Add((mark.Place, width * (1 - age), trail.Colours.At(age)));
        }
        DrawRibbon();
    }

    /// <summary>A flat band through the collected points that turns its broad side to the camera.</summary>
    private void DrawRibbon()
    {
        if (ribbon.Count < 2)
            return;
        Rlgl.SetTexture(Rlgl.GetTextureIdDefault());
        Rlgl.Begin(DrawMode.Quads);
        // Each point's offset is used by the quads on both sides of it, so they share an edge and
        // leave no gap at a bend.
        var before = AsideAt(0);
        for (var index = 1; index < ribbon.Count; index++)
        {
            var (from, to, aside) = (ribbon[index - 1], ribbon[index], AsideAt(index));
            Corner(from.Place - before, from.Colour, 0, 0);
            Corner(from.Place + before, from.Colour, 0, 0);
            Corner(to.Place + aside, to.Colour, 0, 0);
            Corner(to.Place - aside, to.Colour, 0, 0);
            before = aside;
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    private Vector3 AsideAt(int index)
    {
        var (place, width, _) = ribbon[index];
        // Direction from the point before to the point after; at either end the point itself
        // stands in for the missing neighbour.
        var along = ribbon[Math.Min(index + 1, ribbon.Count - 1)].Place - ribbon[Math.Max(index - 1, 0)].Place;
        var aside = Vector3.Cross(along, view!.Position - place);
        // The cross product vanishes where points coincide or the band runs straight at the eye.
        // Normalizing it would give NaN, so the band has no width there.
        return aside.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(aside) * (width / 2);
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
        // Has to come last: a vertex takes the colour and texture coordinate set before it.
        Rlgl.Vertex3f(place.X, place.Y, place.Z);
    }

    private (Vector3 Aside, Vector3 Up) FacingAxes()
    {
        // The view must not point straight up or down, where this product has no length.
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, view!.Forward));
        return (aside, Vector3.Cross(view.Forward, aside));
    }

    /// <summary>
    /// Leaves out the pose's translation but keeps its turn and scale.
    /// </summary>
    private static Vector3 Axis(in Matrix4x4 pose, Vector3 axis) => Vector3.TransformNormal(axis, pose);
}
