/*
 * Recovers a figure's transparency by comparing two pictures pixel by pixel, then writes a lit,
 * trimmed WebP. The cover map must be complete before the second pass, whose edge light reads a
 * blurred copy of it. Both pictures must show the figure at the same place and size.
 */
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Cuts a figure out of two pictures of him, one on black and one on white, lights his edges as the towers of an
// evening match would, and trims the rest away: dotnet run tools/art/cutout.cs black.png white.png ravlo.webp
using SkiaSharp;

using var onBlack = SKBitmap.Decode(args[0]);
using var onWhite = SKBitmap.Decode(args[1]);
var (width, height) = (onBlack.Width, onBlack.Height);
// One pixel near the corner stands for the whole ground, so the figure must not reach it.
var ground = onWhite.GetPixel(2, 2);

// What differs between the two pictures is the ground that shines through.
var cover = new float[width * height];
for (var y = 0; y < height; y++)
    for (var x = 0; x < width; x++)
    {
        var (dark, light) = (onBlack.GetPixel(x, y), onWhite.GetPixel(x, y));
        // Green 190 on white and 62 on black, over a ground of 255, gives 1 - 128 / 255, about
        // half covered.
        cover[y * width + x] = Math.Clamp(1 - (light.Green - dark.Green) / (float)ground.Green, 0, 1);
    }

var soft = Blur(cover, 7);
var (left, top, right, bottom) = (width, height, 0, 0);
using var cut = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
for (var y = 0; y < height; y++)
    for (var x = 0; x < width; x++)
    {
        var alpha = cover[y * width + x];
        if (alpha < 0.02f)
        {
            cut.SetPixel(x, y, SKColors.Transparent);
            continue;
        }
        (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
        // Emptiness to the upper right means an edge that faces the warm light; the cool light
        // looks to the upper left.
        var warm = MathF.Pow(1 - Soft(x + 9, y - 8), 2) * 1.15f;
        var cool = MathF.Pow(1 - Soft(x - 8, y - 5), 2) * 0.5f;
        var dusk = 0.86f - 0.2f * Math.Clamp((y - height * 0.55f) / (height * 0.4f), 0, 1);
        var colour = onBlack.GetPixel(x, y);
        // On black a pixel holds its colour times its cover, so dividing by alpha restores the
        // full colour.
        cut.SetPixel(x, y, new SKColor(
            Mix(colour.Red / alpha * dusk + warm * 255 + cool * 120),
            Mix(colour.Green / alpha * dusk + warm * 214 + cool * 170),
            Mix(colour.Blue / alpha * dusk * 1.03f + warm * 150 + cool * 255),
            (byte)(alpha * 255)));
    }

using var trimmed = new SKBitmap();
// The rectangle's right and bottom are exclusive, hence the added ones.
cut.ExtractSubset(trimmed, new SKRectI(left, top, right + 1, bottom + 1));
using var image = SKImage.FromBitmap(trimmed);
using var data = image.Encode(SKEncodedImageFormat.Webp, 90);
File.WriteAllBytes(args[2], data.ToArray());
Console.WriteLine($"{trimmed.Width} x {trimmed.Height}");

float Soft(int x, int y) => soft[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];

static byte Mix(float value) => (byte)Math.Clamp(value, 0, 255);

// Averages rows, then columns: a reach of 7 spreads over 15 by 15 pixels. Past the border the edge
// pixel counts again.
float[] Blur(float[] from, int reach)
{
    var across = new float[from.Length];
    var down = new float[from.Length];
    for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
            for (var step = -reach; step <= reach; step++)
                across[y * width + x] += from[y * width + Math.Clamp(x + step, 0, width - 1)] / (2 * reach + 1);
    for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
            for (var step = -reach; step <= reach; step++)
                down[y * width + x] += across[Math.Clamp(y + step, 0, height - 1) * width + x] / (2 * reach + 1);
    return down;
}
