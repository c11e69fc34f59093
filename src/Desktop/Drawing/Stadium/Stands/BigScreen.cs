/*
 * Adds a picture quad, a frame behind it and three posts to the structure, all turned to one yaw.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The screen above the stands.</summary>
internal static class BigScreen
{
    private const float Distance = 124;
    private const float Foot = 15;
    private const float Width = 27;
    private const float Height = 14;

    private static readonly Rgba Frame = Rgba.Parse("#2B3138");

    public static void Build(Structure structure, float yaw)
    {
        var middle = Structure.At(yaw, Distance, 0);
        var aside = Structure.At(yaw + 90, Width / 2, 0);
        // The frame is 1.2 deep round a middle 0.7 further out, so its front stays 0.1 behind the
        // picture and does not cover it.
        structure.Box("plain", middle + new Vector3(0, Foot - 0.6f, 0) + Structure.At(yaw, 0.7f, 0), new Vector3(Width + 1.2f, Height + 1.2f, 1.2f), yaw, Frame);
        var (low, high) = (new Vector3(0, Foot, 0), new Vector3(0, Foot + Height, 0));
        structure.Quad("screen", middle - aside + low, middle + aside + low, middle + aside + high, middle - aside + high, Rgba.White, Vector2.One);
        // The outer posts stand 9.45 to either side, 0.7 of the half width.
        for (var post = -1; post <= 1; post++)
            structure.Bar("plain", middle + aside * post * 0.7f + Structure.At(yaw, 1, 0), middle + aside * post * 0.7f + Structure.At(yaw, 1, 0) + low, 0.9f, Frame);
    }
}
