using System.Numerics;
using Framework.Graphics;
using Game.Engine;

namespace Game.Hud;

/// <summary>Paints a sector of the screen onto the ground, as a wedge from the striker outwards.</summary>
public sealed class SelectedRegionOnGround : Component
{
    private const float Length = 30;

    private static readonly Vector3 mWorldPoint = new(0, 0, Pitch.StrikerZ);

    private readonly Decal wedge = new() { Material = { Texture = "marks/wedge" }, Size = default };
    private Sector sector;

    /// <summary>Whose picture the sector is meant in.</summary>
    public Camera? Camera { get; set; }

    /// <param name="onScreen">From straight up, towards the left.</param>
    public void Reset(Sector onScreen) => sector = onScreen;

    protected override void Created() => Object.AddComponent(wedge);

    /// <summary>The camera moves, and the sector with it. An edge that points at the sky leaves the wedge as it was.</summary>
    protected override void AfterTick()
    {
        if (YawOf(sector.Start) is not { } start || YawOf(sector.End) is not { } end)
            return;
        var onGround = new Sector(start, end);
        Transform.Rotation = Transform.Turn(0, onGround.Middle, 0);
        Transform.Position = mWorldPoint + Vector3.Transform(Vector3.UnitZ, Transform.Rotation) * Length / 2;
        wedge.Size = new Vector2(2 * MathF.Tan(float.DegreesToRadians(onGround.Span / 2)), 1) * Length;
    }

    private float? YawOf(float angle)
    {
        const float aside = 0.01f;
        if (Camera == null)
            return null;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var centre = Camera.WorldToViewport(mWorldPoint);
        var ray = Camera.ViewportToRay(new Vector2(centre.X - sin * aside / Camera.Aspect, centre.Y + cos * aside));
        if (ray.Direction.Y >= 0)
            return null;
        var way = ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y) - mWorldPoint;
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }
}
