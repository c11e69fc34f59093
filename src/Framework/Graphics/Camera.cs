using System.Numerics;

namespace Framework.Graphics;

/// <summary>
/// An eye in the scene: it looks along its object's +z. Several may draw into one window, in their order,
/// each into its own rectangle.
/// </summary>
public sealed class Camera : Drawable<Camera>
{
    private const float DegreesToRadians = MathF.PI / 180;

    private float fieldOfView = 60;

    /// <summary>The vertical angle in degrees, 1 to 90.</summary>
    public float FieldOfView
    {
        get => fieldOfView;
        set => fieldOfView = Math.Clamp(value, 1, 90);
    }

    /// <summary>Cameras with a higher order draw later, over the others.</summary>
    public int Order { get; set; }

    public ViewRectangle Viewport { get; set; } = ViewRectangle.WholeScreen;

    /// <summary>Draws into this picture in place of the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>What shows where nothing is; clear lets the sky of the scenery through.</summary>
    public Rgba Background { get; set; } = Rgba.Clear;

    /// <summary>Shows also what is far as sharp as it is; else a long lens puts it out of focus, as for a portrait.</summary>
    public bool HasDeepFocus { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1500;

    /// <summary>Width through height of what it draws.</summary>
    public float Aspect
    {
        get
        {
            if (Target != null)
                return Target.Width / (float)Target.Height;
            var screen = World.Current.Drawn.ScreenSize;
            return screen.X * Viewport.Width / (screen.Y * Viewport.Height);
        }
    }

    private float HalfHeightAtOne => MathF.Tan(fieldOfView * DegreesToRadians / 2);

    /// <summary>
    /// Where in its picture the camera sees a point: x and y from 0 (left, bottom) to 1, z its distance along the
    /// view, negative when it is behind the camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var away = Vector3.Transform(point - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var depth = MathF.Abs(away.Z) < 1e-5f ? 1e-5f : MathF.Abs(away.Z);
        var half = depth * HalfHeightAtOne;
        return new Vector3(0.5f + away.X / (2 * half * Aspect), 0.5f + away.Y / (2 * half), away.Z);
    }

    /// <summary>Where in the window a point is seen, in pixels from the top left corner; z as in the viewport.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = WorldToViewport(point);
        var screen = World.Current.Drawn.ScreenSize;
        return new Vector3(
            (Viewport.X + seen.X * Viewport.Width) * screen.X,
            (1 - Viewport.Y - seen.Y * Viewport.Height) * screen.Y,
            seen.Z);
    }

    /// <summary>The line of sight through a point of the picture, x and y from 0 (left, bottom) to 1.</summary>
    public Ray ViewportToRay(Vector2 seen)
    {
        var half = HalfHeightAtOne;
        var direction = new Vector3((seen.X * 2 - 1) * half * Aspect, (seen.Y * 2 - 1) * half, 1);
        return new Ray(Transform.Position, Vector3.Normalize(Vector3.Transform(direction, Transform.Rotation)));
    }

    /// <summary>The line of sight through a pixel of the window, counted from the top left corner.</summary>
    public Ray ScreenToRay(Vector2 pixel)
    {
        var screen = World.Current.Drawn.ScreenSize;
        return ViewportToRay(new Vector2(
            (pixel.X / screen.X - Viewport.X) / Viewport.Width,
            (1 - pixel.Y / screen.Y - Viewport.Y) / Viewport.Height));
    }
}
