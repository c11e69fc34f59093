namespace Framework.Tweens;

/// <summary>How a motion speeds up and slows down: each maps 0..1 to 0..1.</summary>
public static class Ease
{
    /// <summary>What every motion uses that doesn't say otherwise.</summary>
    public static readonly Func<float, float> Default = OutQuad;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;

    public static float OutQuad(float t) => t * (2 - t);

    /// <summary>At rest at both ends.</summary>
    public static float Smooth(float t) => t * t * (3 - 2 * t);

    public static float InOutQuad(float t) => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);

    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    public static float OutExpo(float t) => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t);

    /// <summary>Overshoots a little and settles.</summary>
    public static float OutBack(float t)
    {
        const float overshoot = 1.70158f;
        var rest = t - 1;
        return 1 + (overshoot + 1) * rest * rest * rest + overshoot * rest * rest;
    }
}
