using System.Numerics;

namespace Game.App.Utilities;

/// <summary>Geometry of points on and above the field.</summary>
public static class MathUtils
{
    /// <summary>As seen from above: heights don't count.</summary>
    public static float GetDistanceExcludingYAxis(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    /// <summary>The point between two others, both included, that is nearest to a third.</summary>
    public static Vector3 ProjectPointOnLineSegment(Vector3 linePoint1, Vector3 linePoint2, Vector3 point)
    {
        var along = linePoint2 - linePoint1;
        var length = along.LengthSquared();
        return length == 0 ? linePoint1 : linePoint1 + along * Math.Clamp(Vector3.Dot(point - linePoint1, along) / length, 0, 1);
    }
}
