using Framework;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>The layer on which screens are drawn as vector graphics, on the GPU context that the 3D scene uses.</summary>
public sealed class ScreenSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;
    private const int StencilBits = 8;

    private readonly World world;
    private readonly GRContext context;
    private readonly TextShaper shaper = new();
    private readonly PictureStore pictures = new();
    private readonly ScreenPainter painter;
    private SKSurface? surface;
    private int width;
    private int height;
    private long drawnRevision = -1;

    public ScreenSurface(World world)
    {
        this.world = world;
        var functions = GRGlInterface.Create() ?? throw new WindowUnavailableException("The game needs OpenGL 3.3, and this display offers less.");
        context = GRContext.CreateGl(functions) ?? throw new WindowUnavailableException("The game needs OpenGL 3.3, and this display offers less.");
        painter = new ScreenPainter(shaper, pictures);
        world.Ui.TextMeasurer = shaper;
        world.Ui.Pictures = pictures;
    }

    /// <summary>Something on the screens looks different since they were last drawn.</summary>
    public bool IsStale
    {
        get
        {
            world.Ui.UpdateLayout();
            return drawnRevision != world.Ui.Revision;
        }
    }

    public void Draw()
    {
        Resize();
        Rlgl.DrawRenderBatchActive();
        context.ResetContext();
        world.Ui.UpdateLayout();
        drawnRevision = world.Ui.Revision;
        var canvas = surface!.Canvas;
        canvas.Save();
        canvas.Scale(world.Ui.PixelsPerPoint);
        for (var index = 0; index < world.Ui.Roots.Count; index++)
            painter.Draw(canvas, world.Ui.Roots[index], alpha: 1);
        canvas.Restore();
        canvas.Flush();
        context.Flush();
        GlState.GiveBackToRaylib();
    }

    public void Dispose()
    {
        painter.Dispose();
        pictures.Dispose();
        shaper.Dispose();
        surface?.Dispose();
        context.Dispose();
    }

    private void Resize()
    {
        if (surface != null && width == Raylib.GetRenderWidth() && height == Raylib.GetRenderHeight())
            return;
        surface?.Dispose();
        (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        using var target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
