using System.Numerics;
using Framework.Graphics;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>From the game's values to those of the drawing library.</summary>
internal static class Skia
{
    /// <summary>How soft a blur of so many points is to a Gaussian.</summary>
    private const float SigmaPerBlur = 0.5f;

    public static SKColorF ToSkia(this Rgba colour, float alpha = 1) => new(colour.R, colour.G, colour.B, colour.A * alpha);

    public static SKMatrix ToSkia(this in Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);

    public static SKMaskFilter? Blur(float blur) =>
        blur <= 0 ? null : SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * SigmaPerBlur);

    /// <summary>Runs through a rectangle, from its top down or turned to the right by an angle.</summary>
    public static SKShader Shader(this Gradient gradient, SKRect place, float angle = 0)
    {
        var turn = angle * MathF.PI / 180;
        var direction = new Vector2(MathF.Sin(turn), MathF.Cos(turn));
        var half = direction * (MathF.Abs(direction.X) * place.Width + MathF.Abs(direction.Y) * place.Height) / 2;
        return SKShader.CreateLinearGradient(
            new SKPoint(place.MidX - half.X, place.MidY - half.Y),
            new SKPoint(place.MidX + half.X, place.MidY + half.Y),
            [.. gradient.Stops.Select(static stop => stop.Colour.ToSkia())],
            null,
            [.. gradient.Stops.Select(static stop => stop.At)],
            SKShaderTileMode.Clamp);
    }
}
