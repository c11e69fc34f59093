using Desktop.Drawing.Stadium;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Paints one look at the scene, from what is far to what is near and from what is solid to what is not.</summary>
internal sealed class ViewPainter(IReadOnlyList<ISceneLayer> layers, StadiumLayer stadium) : IDisposable
{
    private readonly ShadowAtlas shadows = new();
    private readonly GroundShadows groundShadows = new();
    private readonly FarPicture far = new();
    private readonly FrameTarget frame = new();
    private bool hasDrawnInFocus;

    /// <summary>Whatever moves adds itself here before a frame is drawn.</summary>
    public ShadowAtlas Shadows => shadows;

    /// <param name="view">Who looks.</param>
    /// <param name="camera">The camera that it looks through.</param>
    /// <param name="quality">How much care to take.</param>
    /// <param name="target">The framebuffer that shows it; 0 is the window.</param>
    /// <param name="place">Where on it, in pixels.</param>
    public void Paint(View view, Camera camera, PictureQuality quality, uint target, (int X, int Y, int Width, int Height) place)
    {
        var (width, height) = ((int)(place.Width * quality.Scale), (int)(place.Height * quality.Scale));
        var seesSurroundings = stadium.SeesSurroundings(view);
        // Small pictures over the large one are not worth a lens of their own.
        var isLongLens = seesSurroundings && camera.Viewport == ViewRectangle.WholeScreen
            && FarPicture.Suits(camera.FieldOfView) && stadium.IsSeenFromField(view);
        if (quality.HasShadows)
            shadows.Draw(view);
        else
            shadows.LeaveOut();
        // The driver builds its programs at the first drawing, which must not be under the first good hit.
        var isInFocus = isLongLens && camera.HasDeepFocus;
        if (isInFocus || (seesSurroundings && !hasDrawnInFocus))
        {
            far.BeginInFocus(width, height);
            stadium.DrawSurroundings(view, quality.Crowd);
            far.EndInFocus();
            hasDrawnInFocus = true;
        }
        if (isLongLens && !isInFocus)
        {
            far.Begin(width, height, quality.Samples);
            stadium.DrawSurroundings(view, quality.Crowd);
            far.End(view, camera.FieldOfView);
        }

        frame.Begin(width, height, quality.Samples);
        Clear(camera.Background);
        if (isLongLens)
            far.Show(view);
        foreach (var layer in layers)
            layer.DrawSolid(view);
        if (seesSurroundings && !isLongLens)
            stadium.DrawSurroundings(view, quality.Crowd);

        Rlgl.EnableColorBlend();
        if (quality.HasShadows)
            groundShadows.Draw(view, shadows);
        foreach (var layer in layers)
            layer.DrawSeeThrough(view);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        frame.Show(target, place.X, place.Y, place.Width, place.Height);
    }

    /// <summary>Shows the last look once more.</summary>
    public void ShowAgain(uint target, (int X, int Y, int Width, int Height) place) =>
        frame.Show(target, place.X, place.Y, place.Width, place.Height);

    public void Dispose()
    {
        shadows.Dispose();
        groundShadows.Dispose();
        far.Dispose();
        frame.Dispose();
    }

    private static void Clear(Rgba background)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Rlgl.ClearColor((byte)(background.R * 255), (byte)(background.G * 255), (byte)(background.B * 255), 255);
        Rlgl.ClearScreenBuffers();
    }
}
