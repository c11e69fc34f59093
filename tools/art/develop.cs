#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Gives a picture of the game what a lens would, a glow round its lights and darker corners, and makes it small:
// dotnet run tools/art/develop.cs shot.png home.webp
using SkiaSharp;

const int Width = 2580;
const int Height = 1080;

using var shot = SKImage.FromEncodedData(args[0]);
using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
var whole = new SKRect(0, 0, Width, Height);
var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
surface.Canvas.DrawImage(shot, whole, smooth);
Glow(reach: 10, strength: 0.14f);
Glow(reach: 70, strength: 0.4f);
DarkenCorners();

using var picture = surface.Snapshot();
using var data = picture.Encode(SKEncodedImageFormat.Webp, 86);
File.WriteAllBytes(args[1], data.ToArray());

void Glow(float reach, float strength)
{
    const float dimmest = 0.6f;
    byte[] brightOnly = [.. Enumerable.Range(0, 256).Select(level => (byte)(255 * strength * Math.Max(0, level / 255f - dimmest) / (1 - dimmest)))];
    byte[] unchanged = [.. Enumerable.Range(0, 256).Select(level => (byte)level)];
    using var lights = SKImageFilter.CreateColorFilter(SKColorFilter.CreateTable(unchanged, brightOnly, brightOnly, brightOnly));
    using var paint = new SKPaint { BlendMode = SKBlendMode.Screen, ImageFilter = SKImageFilter.CreateBlur(reach, reach, lights) };
    surface.Canvas.DrawImage(shot, whole, smooth, paint);
}

// The star stands right of the middle: the words of a screen are on the left.
void DarkenCorners()
{
    var night = SKColor.Parse("#0B1B33");
    using var paint = new SKPaint();
    paint.Shader = SKShader.CreateRadialGradient(new SKPoint(0.63f * Width, 0.42f * Height), 0.55f * Width, [night.WithAlpha(0), night.WithAlpha(150)], [0.3f, 1], SKShaderTileMode.Clamp);
    surface.Canvas.DrawRect(whole, paint);
}
