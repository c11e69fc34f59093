using Raylib_cs;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>The layer on which screens are drawn as vector graphics, on the GPU context that the 3D scene uses.</summary>
public sealed class ScreenSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;

    private readonly GRContext context;
    private SKSurface? surface;
    private int width;
    private int height;

    public ScreenSurface()
    {
        var functions = GRGlInterface.Create() ?? throw new WindowUnavailableException("The game needs OpenGL 3.3 and this display's is older.");
        context = GRContext.CreateGl(functions);
    }

    public void Draw()
    {
        Resize();
        Rlgl.DrawRenderBatchActive();
        context.ResetContext();
        var canvas = surface!.Canvas;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans_Condensed-ExtraBold.ttf")), height / 8f);
        canvas.DrawText("RAVLO CRICKET", width / 2f, height / 2f, SKTextAlign.Center, font, paint);
        canvas.Flush();
        context.Flush();
        GlState.GiveBackToRaylib();
    }

    public void Dispose()
    {
        surface?.Dispose();
        context.Dispose();
    }

    private void Resize()
    {
        if (surface != null && width == Raylib.GetRenderWidth() && height == Raylib.GetRenderHeight())
            return;
        surface?.Dispose();
        (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
