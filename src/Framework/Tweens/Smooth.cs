namespace Framework.Tweens;

/// <summary>Following a value that moves, like a spring that never swings past it.</summary>
public static class Smooth
{
    /// <param name="value">Where it is.</param>
    /// <param name="target">Where it should be.</param>
    /// <param name="speed">Kept from step to step by whoever calls.</param>
    /// <param name="seconds">About how long it takes to get there.</param>
    /// <param name="delta">Seconds since the last step.</param>
    public static float Towards(float value, float target, ref float speed, float seconds, float delta)
    {
        if (delta <= 0)
            return value;
        var pull = 2 / MathF.Max(0.0001f, seconds);
        var x = pull * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var away = value - target;
        var step = (speed + pull * away) * delta;
        speed = (speed - pull * step) * decay;
        var result = target + (away + step) * decay;
        if (away > 0 == result < target)
        {
            speed = 0;
            return target;
        }
        return result;
    }
}
