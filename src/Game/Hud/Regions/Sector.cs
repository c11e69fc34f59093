using System.Numerics;

namespace Game.Hud;

/// <summary>The smaller of the two stretches between two directions, in degrees.</summary>
public readonly record struct Sector(float Start, float End)
{
    public float Span => MathF.Abs(Turn);

    public float Middle => Start + Turn / 2;

    /// <summary>The region of the field that a stick means, from straight up towards the left.</summary>
    public static Sector OfAim(Vector2 stick)
    {
        const float region = 36;
        var middle = region * MathF.Round(float.RadiansToDegrees(MathF.Atan2(-stick.X, stick.Y)) / region);
        return new(middle - region / 2, middle + region / 2);
    }

    private float Turn => MathF.IEEERemainder(End - Start, 360);
}
