using System.Numerics;

namespace Framework.Graphics;

/// <summary>A line of sight: where it begins and its direction, one unit long.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Where the line meets the level plane at that height, if it does so ahead.</summary>
    public Vector3? AtHeight(float height)
    {
        var along = (height - Origin.Y) / Direction.Y;
        return float.IsFinite(along) && along >= 0 ? Origin + Direction * along : null;
    }
}
