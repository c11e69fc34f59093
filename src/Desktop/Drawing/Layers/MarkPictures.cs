/*
 * Turns names into textures painted from SVG files, and strings into textures of lettering. Both
 * are painted on a Skia bitmap, which PictureUpload turns into a texture. Each result is kept
 * under its name or text, so that later calls only look it up, and it stays loaded until Dispose.
 */
using Desktop.Screens;
using Framework;
using Framework.Stores;
using Raylib_cs;
using SkiaSharp;
using Svg.Skia;

namespace Desktop.Drawing;

/// <summary>The pictures of marks on the ground, from content/marks, and words as pictures.</summary>
internal sealed class MarkPictures : IDisposable
{
    private const int Side = 256;
    private const int LineHeight = 96;

    private readonly Dictionary<string, uint> marks = [];
    private readonly Dictionary<string, (uint Texture, float Width)> words = [];

    /// <summary>A plain white patch has no name.</summary>
    public uint Mark(string name)
    {
        // This texture is raylib's own. It stays out of the dictionary, so Dispose doesn't unload
        // it.
        if (name.Length == 0)
            return Rlgl.GetTextureIdDefault();
        if (!marks.TryGetValue(name, out var texture))
            marks[name] = texture = Paint(name);
        return texture;
    }

    /// <summary>A line of words, and how wide it is for a height of 1.</summary>
    public (uint Texture, float Width) Words(string text)
    {
        if (words.TryGetValue(text, out var known))
            return known;
        using var font = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), LineHeight * 0.8f);
        // The extra 38.4 pixels leave 19.2 at either end, room for the outline. Text that measures
        // 249.6 gives a picture 288 wide, and so a returned width of 288 / 96 = 3.
        var width = font.MeasureText(text) + LineHeight * 0.4f;
        using var picture = new SKBitmap((int)width, LineHeight);
        using (var canvas = new SKCanvas(picture))
        using (var paint = new SKPaint { IsAntialias = true, Color = new SKColor(11, 27, 51, 200), IsStroke = true, StrokeWidth = 10, StrokeJoin = SKStrokeJoin.Round })
        {
            // The dark stroke comes first: the white letters then cover its inner half and leave a
            // rim of 5 pixels.
            canvas.DrawText(text, width / 2, LineHeight * 0.78f, SKTextAlign.Center, font, paint);
            paint.IsStroke = false;
            paint.Color = SKColors.White;
            canvas.DrawText(text, width / 2, LineHeight * 0.78f, SKTextAlign.Center, font, paint);
        }
        return words[text] = (PictureUpload.Load(picture), width / LineHeight);
    }

    public void Dispose()
    {
        foreach (var texture in marks.Values.Concat(words.Values.Select(static word => word.Texture)))
            Rlgl.UnloadTexture(texture);
    }

    private static uint Paint(string name)
    {
        var path = ContentFolder.PathOf(name.Contains('/') ? $"{name}.svg" : $"marks/{name}.svg");
        using var picture = new SKBitmap(Side, Side);
        using var drawing = new SKSvg();
        // A name without a usable file still gets a texture, which Mark keeps, so the warning
        // comes once for each name.
        if (File.Exists(path) && drawing.Load(path) is { } found)
        {
            using var canvas = new SKCanvas(picture);
            // Each axis is stretched on its own to fill the square: a drawing of 512 by 128 is
            // scaled by 0.5 and 2. The quad it is shown on has to give the proportions back.
            canvas.Scale(Side / found.CullRect.Width, Side / found.CullRect.Height);
            canvas.DrawPicture(found);
        }
        else
        {
            Log.Warning($"No mark is named {name}");
        }
        return PictureUpload.Load(picture);
    }
}
