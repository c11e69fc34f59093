/*
 * Makes repeatable noise without stored state: Along adds up samples of At on a line, and At
 * blends the chance values at the eight corners of a cell.
 */
using System.Numerics;

namespace Sculpt;

/// <summary>The streaks of hair: chance that is fine across the way it is combed, and drawn out along it.</summary>
public static class Grain
{
    private const float StreaksAUnit = 520;
    private const int Steps = 7;

    /// <returns>About −1 to 1.</returns>
    public static float Along(Vector3 point, Vector3 direction)
    {
        var sum = 0f;
        for (var step = 0; step < Steps; step++)
            sum += At(point * StreaksAUnit + direction * (step * 1.3f));
        // Unrelated chance values add up with the root of their count, so dividing by the count
        // itself would make the streaks fainter.
        return sum / MathF.Sqrt(Steps) * 1.6f;
    }

    private static float At(Vector3 place)
    {
        // Rounds down below zero too: −0.3 lies in cell −1 with a share of 0.7.
        var cell = Vector3.Round(place, MidpointRounding.ToNegativeInfinity);
        var share = place - cell;
        var sum = 0f;
        for (var corner = 0; corner < 8; corner++)
        {
            var to = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
            var weight = Vector3.One - Vector3.Abs(to - share);
            sum += weight.X * weight.Y * weight.Z * Chance(cell + to);
        }
        return sum;
    }

    private static float Chance(Vector3 corner)
    {
        var mixed = (uint)((int)corner.X * 73856093 ^ (int)corner.Y * 19349663 ^ (int)corner.Z * 83492791);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        // The upper 24 bits, 0 to 16777215, become −1 to just under 1.
        return (mixed >> 8) / (float)(1 << 23) - 1;
    }
}
