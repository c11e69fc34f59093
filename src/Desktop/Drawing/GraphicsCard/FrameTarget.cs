using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>What the scene is drawn on before it reaches the window: a surface with smoothed edges, in a size of its own.</summary>
internal sealed class FrameTarget : IDisposable
{
    private readonly PlainSurface resolved = new();
    private uint framebuffer;
    private uint colour;
    private int samples;

    // What is there, and how much of it the present picture takes: cameras of several sizes share one surface.
    private (int Width, int Height) room;
    private (int Width, int Height) size;

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="samples">How many places of each pixel see their own edge: 0, 2, 4 or 8.</param>
    public void Begin(int width, int height, int samples)
    {
        if (width > room.Width || height > room.Height || this.samples != samples)
            Remake(Math.Max(width, room.Width), Math.Max(height, room.Height), samples);
        size = (width, height);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <summary>Copies the picture to a rectangle of the window or of another surface.</summary>
    public void Show(uint target, int x, int y, int width, int height)
    {
        var source = framebuffer;
        var isScaled = (width, height) != size;
        if (isScaled && samples > 0)
        {
            // A surface with smoothed edges can't be smoothed and scaled in one go.
            resolved.Fit(size.Width, size.Height);
            Gl.Copy(framebuffer, size, resolved.Framebuffer, (0, 0, size.Width, size.Height), Gl.Nearest);
            source = resolved.Framebuffer;
        }
        Gl.Copy(source, size, target, (x, y, width, height), isScaled ? Gl.Linear : Gl.Nearest);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public void Dispose()
    {
        resolved.Dispose();
        if (framebuffer == 0)
            return;
        Rlgl.UnloadFramebuffer(framebuffer);
        Gl.DeleteRenderbuffer(colour);
        framebuffer = 0;
    }

    private void Remake(int width, int height, int count)
    {
        Dispose();
        (room, samples) = ((width, height), count);
        framebuffer = Rlgl.LoadFramebuffer();
        colour = Gl.AttachMultisampled(framebuffer, depth: false, count, width, height);
        // Goes together with the framebuffer.
        Gl.AttachMultisampled(framebuffer, depth: true, count, width, height);
    }
}
