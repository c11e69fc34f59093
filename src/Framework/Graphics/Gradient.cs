/*
 * Blends the two stops around a place; before the first stop the clamp holds its colour.
 */
namespace Framework.Graphics;

/// <summary>Colours along a way from 0 to 1, in rising order.</summary>
public sealed record Gradient(params (float At, Rgba Colour)[] Stops)
{
    public Rgba At(float t)
    {
        for (var next = 1; next < Stops.Length; next++)
        {
            var (from, to) = (Stops[next - 1], Stops[next]);
            if (t <= to.At)
                return Rgba.Lerp(from.Colour, to.Colour, Math.Clamp((t - from.At) / (to.At - from.At), 0, 1));
        }
        // Past the last stop, or with just one, its colour holds; without stops it's white.
        return Stops.Length == 0 ? Rgba.White : Stops[^1].Colour;
    }
}
