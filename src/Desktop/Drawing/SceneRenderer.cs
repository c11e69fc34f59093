using System.Numerics;
using Desktop.Drawing.Figures;
using Desktop.Drawing.Stadium;
using Framework;
using Framework.Graphics;
using Game.App.Scenes;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Draws what the scene's cameras see, each into its part of the window or into a picture of its own.</summary>
public sealed class SceneRenderer : IDisposable
{
    private readonly World world;
    private readonly StadiumLayer stadium = new();
    private readonly Wardrobe wardrobe = new();
    private readonly FigureLayer figures;
    private readonly ISceneLayer[] layers;
    private readonly ViewPainter painter;
    private readonly List<Camera> cameras = [];
    private readonly Dictionary<RenderTexture, PlainSurface> targets = [];
    private readonly View view = new();
    private BoothPainter? booths;
    private int camerasBefore;
    private bool isReadingAhead;

    public SceneRenderer(World world)
    {
        this.world = world;
        figures = new FigureLayer(wardrobe);
        layers = [figures, new ModelLayer(), stadium, new NettingLayer(), new MarkLayer()];
        painter = new ViewPainter(layers, stadium);
        world.Drawn.HasViewer = true;
        world.Drawn.GraphicsName = Gl.RendererName;
    }

    /// <summary>In place of a scene that stands still.</summary>
    public StillPicture Still { get; } = new();

    /// <summary>There is something new to see.</summary>
    public bool IsStale => world.Drawn.Of<Booth>().Count > 0 || (world.Drawn.Of<Camera>().Count > 0 && !Still.IsGood(world));

    /// <summary>Where on the graphics card a picture lies; 0 while nothing has drawn it.</summary>
    public uint TextureOf(RenderTexture target) => targets.GetValueOrDefault(target)?.Texture ?? 0;

    /// <summary>Prepares what the scene will show. Call it in every frame, also in those that draw nothing.</summary>
    /// <param name="atOnce">Waits until all is ready, as for a picture of one moment.</param>
    public void GetReady(bool atOnce = false)
    {
        stadium.GetReady(world, atOnce);
        isReadingAhead = isReadingAhead && !figures.ReadAhead();
    }

    /// <summary>In the frames to come, gets ready what every match shows.</summary>
    public void ReadAhead() => isReadingAhead = true;

    /// <summary>Frees the kits, faces and names of figures that are gone.</summary>
    public void ForgetUnworn() => wardrobe.Pictures.ForgetUnworn();

    /// <summary>The match is over, and everybody has left with all that he wore.</summary>
    public void ForgetFigures()
    {
        figures.Forget();
        booths?.Forget();
        wardrobe.Pictures.ForgetPainted();
    }

    /// <param name="blend">How far drawing is from the last tick (0) to this one (1).</param>
    public void Draw(float blend)
    {
        PaintBooths(blend);
        Raylib.ClearBackground(Color.Black);
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        world.Drawn.ScreenSize = new Vector2(width, height);
        world.Drawn.FrameCount++;
        CollectCameras();
        if (cameras.Count == 0)
        {
            Still.Release();
        }
        else if (!stadium.IsShown && world.Scenes.Find(SceneNames.Loading) != null)
        {
            // Nothing of it is seen yet, and drawing would wait for the painters and take their time.
            Prepare(blend);
        }
        else if (!world.MatchClock.IsPaused)
        {
            Paint(blend, 0, width, height);
            RehearseStill(width, height);
            Still.Release();
        }
        else if (!Still.IsGood(world))
        {
            // The popup that pauses a match comes in with this picture: what a single camera saw last is at hand for it.
            var isAtHand = !Still.IsHeld && camerasBefore == 1;
            Still.Hold(world);
            if (isAtHand && cameras is [{ Target: null } only])
                painter.ShowAgain(Still.Framebuffer, PlaceOf(only, width, height));
            else
                Paint(blend, Still.Framebuffer, width, height);
        }
        camerasBefore = cameras.Count;
    }

    public void Dispose()
    {
        foreach (var layer in layers)
            layer.Dispose();
        foreach (var target in targets.Values)
            target.Dispose();
        painter.Dispose();
        booths?.Dispose();
        wardrobe.Dispose();
        Still.Dispose();
    }

    /// <summary>
    /// The driver builds a program for each kind of copy when it first meets it, which takes longer than a frame. That
    /// is done with the first picture of a match, while the loading scene hides it, and not under the first popup.
    /// </summary>
    private void RehearseStill(int width, int height)
    {
        if (Still.Suits(world))
            return;
        Still.Hold(world);
        painter.ShowAgain(Still.Framebuffer, (0, 0, width, height));
    }

    private void PaintBooths(float blend)
    {
        var open = world.Drawn.Of<Booth>();
        foreach (var (target, surface) in targets)
            if (target.IsReleased && targets.Remove(target))
                surface.Dispose();
        if (open.Count == 0)
            return;
        booths ??= new BoothPainter(wardrobe);
        booths.Prepare(world, blend);
        foreach (var booth in open)
            booths.Paint(booth, SurfaceOf(booth.Target).Framebuffer);
    }

    private void Prepare(float blend)
    {
        painter.Shadows.Clear();
        foreach (var layer in layers)
            layer.Prepare(world, blend, painter.Shadows);
    }

    private void Paint(float blend, uint framebuffer, int width, int height)
    {
        Prepare(blend);
        var quality = PictureQuality.Of(world.Drawn.Quality);
        if (!world.Drawn.HasShadows)
            quality = quality with { HasShadows = false };
        foreach (var camera in cameras)
        {
            Aim(camera, blend, height);
            if (camera.Target is { } target)
                painter.Paint(view, camera, quality, SurfaceOf(target).Framebuffer, (0, 0, target.Width, target.Height));
            else if (PlaceOf(camera, width, height) is { Width: > 0, Height: > 0 } place)
                painter.Paint(view, camera, quality, framebuffer, place);
        }
        if (cameras.TrueForAll(static camera => camera.Target != null))
            ShowTarget(cameras[^1].Target!, framebuffer, width, height);
    }

    private static (int X, int Y, int Width, int Height) PlaceOf(Camera camera, int width, int height)
    {
        var part = camera.Viewport;
        return ((int)(part.X * width), (int)(part.Y * height), (int)(part.Width * width), (int)(part.Height * height));
    }

    private void CollectCameras()
    {
        cameras.Clear();
        cameras.AddRange(world.Drawn.Of<Camera>());
        cameras.Sort(static (one, other) => one.Order - other.Order);
    }

    private void Aim(Camera camera, float blend, int height)
    {
        var projection = Matrix4x4.CreatePerspectiveFieldOfView(camera.FieldOfView * MathF.PI / 180, camera.Aspect, camera.Near, camera.Far);
        view.Set(camera.Transform.WorldBetweenTicks(blend), projection, camera.Target?.Height ?? (int)(height * camera.Viewport.Height));
        view.Light = stadium.Light;
        view.LightMap = stadium.LightMap;
    }

    private PlainSurface SurfaceOf(RenderTexture target)
    {
        if (!targets.TryGetValue(target, out var surface))
            targets[target] = surface = new PlainSurface();
        surface.Fit(target.Width, target.Height);
        target.Drawn.Raise();
        return surface;
    }

    /// <summary>When every camera draws for somebody else, as for the third umpire, the viewer sees what he sees.</summary>
    private void ShowTarget(RenderTexture target, uint framebuffer, int width, int height)
    {
        var side = Math.Min(width * target.Height / target.Width, height);
        var across = side * target.Width / target.Height;
        Gl.Copy(SurfaceOf(target).Framebuffer, (target.Width, target.Height), framebuffer, ((width - across) / 2, (height - side) / 2, across, side), Gl.Linear);
    }
}
