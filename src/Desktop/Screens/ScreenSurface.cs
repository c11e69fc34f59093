using Desktop.Drawing;
using Desktop.Start;
using Framework;
using Framework.Graphics;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>The layer on which screens are drawn as vector graphics, on the GPU context that the 3D scene uses.</summary>
public sealed class ScreenSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;
    private const int StencilBits = 8;

    private readonly GRContext context;
    private readonly TextShaper shaper = new();
    private readonly PictureStore pictures;
    private readonly ScreenPainter painter;
    private readonly SettledLayer settled;
    private readonly Overlay overlay;
    private World world = World.Current;
    private SKSurface? surface;
    private int width;
    private int height;
    private long drawnRevision = -1;
    private long drawnTick = -1;
    private SKImage? ground;
    private int groundNumber;

    internal ScreenSurface(PictureStore pictures)
    {
        this.pictures = pictures;
        var functions = GRGlInterface.Create() ?? throw new CannotStartException("The game needs OpenGL 3.3, and this display offers less.");
        context = GRContext.CreateGl(functions) ?? throw new CannotStartException("The game needs OpenGL 3.3, and this display offers less.");
        painter = new ScreenPainter(shaper, pictures, ImageOf);
        settled = new SettledLayer(KeepOnCard, painter);
        overlay = new Overlay(KeepOnCard, painter);
        GlState.GiveBackToRaylib();
    }

    /// <summary>
    /// Something on the screens looks different since they were last drawn, or the picture of what stands still is
    /// not complete: a calm moment is the time for that.
    /// </summary>
    public bool IsStale
    {
        get
        {
            world.Ui.UpdateLayout();
            return drawnRevision != world.Ui.Revision || (!settled.IsComplete && drawnTick != world.TickCount);
        }
    }

    /// <summary>Finds on the graphics card what a camera or a booth has drawn.</summary>
    public Func<RenderTexture, uint> TextureOf { get; set; } = static _ => 0;

    /// <summary>Draws the screens of a game from now on.</summary>
    public void Follow(World shown)
    {
        world = shown;
        drawnRevision = -1;
        world.Ui.TextMeasurer = shaper;
        world.Ui.Pictures = pictures;
    }

    /// <param name="behind">What the match looks like while it is paused.</param>
    public void Draw(StillPicture? behind)
    {
        Resize();
        Rlgl.DrawRenderBatchActive();
        context.ResetContext();
        world.Ui.UpdateLayout();
        drawnRevision = world.Ui.Revision;
        LookBehind(behind);
        if (ground == null && world.Drawn.Of<Camera>().Count > 0)
            overlay.Draw(surface!.Canvas, world.Ui);
        else
            settled.Draw(surface!.Canvas, world.Ui, ground, isNextTick: drawnTick != world.TickCount);
        drawnTick = world.TickCount;
        context.Flush();
        GlState.GiveBackToRaylib();
    }

    /// <summary>Lets go of all that earlier screens have left on the graphics card, and of their unpacked pictures.</summary>
    public void ForgetEarlierScreens()
    {
        pictures.PackUp();
        context.ResetContext();
        context.PurgeResources();
        GlState.GiveBackToRaylib();
    }

    public void Dispose()
    {
        ground?.Dispose();
        settled.Dispose();
        overlay.Dispose();
        painter.Dispose();
        pictures.Dispose();
        shaper.Dispose();
        surface?.Dispose();
        context.Dispose();
    }

    private SKSurface KeepOnCard(int wide, int high) =>
        SKSurface.Create(context, budgeted: true, new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Premul));

    private SKImage? ImageOf(RenderTexture view)
    {
        var number = TextureOf(view);
        if (number == 0)
            return null;
        using var texture = new GRBackendTexture(view.Width, view.Height, mipmapped: false, new GRGlTextureInfo(Gl.Texture2D, number, Rgba8));
        return SKImage.FromTexture(context, texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    private void LookBehind(StillPicture? behind)
    {
        var number = behind is { IsHeld: true } ? behind.Number : 0;
        if (number == groundNumber)
            return;
        groundNumber = number;
        ground?.Dispose();
        ground = null;
        if (number == 0)
            return;
        using var texture = new GRBackendTexture(width, height, mipmapped: false, new GRGlTextureInfo(Gl.Texture2D, behind!.Texture, Rgba8));
        ground = SKImage.FromTexture(context, texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Opaque);
    }

    private void Resize()
    {
        if (surface != null && width == Raylib.GetRenderWidth() && height == Raylib.GetRenderHeight())
            return;
        surface?.Dispose();
        (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        using var target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        settled.Resize(new SKSizeI(width, height));

        // What was drawn on in the old size fits nothing any more.
        context.PurgeUnlockedResources(scratchResourcesOnly: true);
    }
}
