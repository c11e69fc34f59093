using System.Numerics;
using Desktop.Drawing.Figures;
using Desktop.Drawing.Stadium;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Draws what the scene's cameras see, layer by layer.</summary>
public sealed class SceneRenderer : IDisposable
{
    private readonly World world;
    private readonly List<ISceneLayer> layers;
    private readonly StadiumLayer stadium = new();
    private readonly ShadowAtlas shadows = new();
    private readonly GroundShadows groundShadows = new();
    private readonly FarPicture far = new();
    private readonly FrameTarget frame = new();
    private readonly List<Camera> cameras = [];
    private readonly View view = new();

    public SceneRenderer(World world)
    {
        this.world = world;
        layers = [new FigureLayer(), new ModelLayer(), stadium, new NettingLayer(), new MarkLayer()];
    }

    public void Add(ISceneLayer layer) => layers.Add(layer);

    /// <param name="blend">How far drawing is from the last tick (0) to this one (1).</param>
    public void Draw(float blend)
    {
        Raylib.ClearBackground(Color.Black);
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        world.Drawn.ScreenSize = new Vector2(width, height);
        world.Drawn.FrameCount++;
        CollectCameras();
        if (cameras.Count == 0)
            return;

        shadows.Clear();
        foreach (var layer in layers)
            layer.Prepare(world, blend, shadows);
        foreach (var camera in cameras)
            Draw(camera, blend, width, height);
    }

    public void Dispose()
    {
        foreach (var layer in layers)
            layer.Dispose();
        groundShadows.Dispose();
        shadows.Dispose();
        far.Dispose();
        frame.Dispose();
    }

    private void CollectCameras()
    {
        cameras.Clear();
        cameras.AddRange(world.Drawn.Of<Camera>());
        cameras.Sort(static (one, other) => one.Order - other.Order);
    }

    private void Draw(Camera camera, float blend, int width, int height)
    {
        var place = camera.Viewport;
        var (left, bottom) = ((int)(place.X * width), (int)(place.Y * height));
        var (across, up) = ((int)(place.Width * width), (int)(place.Height * height));
        if (across <= 0 || up <= 0)
            return;

        var projection = Matrix4x4.CreatePerspectiveFieldOfView(camera.FieldOfView * MathF.PI / 180, camera.Aspect, camera.Near, camera.Far);
        view.Set(camera.Transform.WorldBetweenTicks(blend), projection, up);
        view.Blend = blend;
        view.Light = stadium.Light;
        view.LightMap = stadium.LightMap;
        var quality = PictureQuality.Of(world.Drawn.Quality);
        if (quality.HasShadows)
            shadows.Draw(view);

        var (drawnAcross, drawnUp) = ((int)(across * quality.Scale), (int)(up * quality.Scale));
        var seesSurroundings = stadium.SeesSurroundings(view);
        var isLongLens = seesSurroundings && FarPicture.Suits(camera.FieldOfView) && stadium.IsSeenFromField(view);
        if (isLongLens)
        {
            far.Begin(drawnAcross, drawnUp, quality.Samples);
            stadium.DrawSurroundings(view, quality.Crowd);
            far.End(view, camera.FieldOfView);
        }

        frame.Begin(drawnAcross, drawnUp, quality.Samples);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        var background = camera.Background;
        Rlgl.ClearColor((byte)(background.R * 255), (byte)(background.G * 255), (byte)(background.B * 255), 255);
        Rlgl.ClearScreenBuffers();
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
        frame.Show(0, left, bottom, across, up);
    }
}
