/*
 * Paints a cricket ground at dusk in code, from back to front on one shared canvas, and saves it
 * as WebP to the path in the first argument. Each function paints over what is already there, so
 * the order of the calls decides what hides what. Bend gives the stands, boards and grass a common
 * curve, and Colour, Down and Glow supply their colours and paints. The crowd, stars and sparks
 * draw from one seeded random sequence.
 */
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Paints the evening ground behind the home screen: dotnet run tools/art/home.cs content/pictures/home.webp
using SkiaSharp;

const int Width = 2580;
const int Height = 1080;
const float Horizon = 560;
const float MiddleX = 1560;

// The fixed seed repeats the same picture on each run. Since all scattering shares this sequence,
// one more draw in an early function shifts everything random after it.
var chance = new Random(11);
using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
var canvas = surface.Canvas;

// The towers come in two passes: their poles go behind the stands, which hide the feet, and their
// lamps and beams go over the finished ground so that the light falls on it.
Sky();
Towers(front: false);
Stand(rim: 250, foot: 470, bow: 70, rows: 19, "#0C1A36", seats: 0.78f);
Stand(rim: 432, foot: 590, bow: 46, rows: 16, "#102448", seats: 0.92f);
Boards();
Ground();
Towers(front: true);
Haze();
Sparks();

using var image = surface.Snapshot();
using var data = image.Encode(SKEncodedImageFormat.Webp, 88);
File.WriteAllBytes(args[0], data.ToArray());

// Alpha runs from 0 to 1 and is cut to a whole byte, so 0.5 becomes 127.
static SKColor Colour(string hex, float alpha = 1) => SKColor.Parse(hex).WithAlpha((byte)(alpha * 255));

// A paint that runs from top to bottom. Stops are fractions of that stretch, and beyond its ends
// the first and last colours go on.
static SKPaint Down(float top, float bottom, params (float At, SKColor Colour)[] stops) => new()
{
    IsAntialias = true,
    Shader = SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), [.. stops.Select(stop => stop.Colour)], [.. stops.Select(stop => stop.At)], SKShaderTileMode.Clamp),
};

// Adds light to what is below instead of covering it. It falls to 28 percent of its alpha at about
// a third of the radius and to nothing at the rim, so the shape drawn with it shows no hard edge
// if it reaches that far.
static SKPaint Glow(float x, float y, float radius, SKColor colour) => new()
{
    IsAntialias = true,
    BlendMode = SKBlendMode.Plus,
    Shader = SKShader.CreateRadialGradient(
        new SKPoint(x, y), radius, [colour, colour.WithAlpha((byte)(colour.Alpha * 0.28f)), colour.WithAlpha(0)], [0, 0.32f, 1], SKShaderTileMode.Clamp),
};

// The far side of the ground bends towards us at both ends.
static float Bend(float x, float bow)
{
    // Zero at MiddleX and growing with the square of the distance. With a bow of 70, x = 0 gives
    // about -167, which lifts a rim at 250 to about 83. The right end is nearer to MiddleX and
    // rises less, by about 71.
    var away = (x - MiddleX) / 1500;
    return -bow * away * away * 2.2f;
}

void Sky()
{
    canvas.DrawRect(0, 0, Width, Height, Down(0, Horizon,
        (0, Colour("#050B1C")), (0.3f, Colour("#0C1E45")), (0.62f, Colour("#274B86")), (0.8f, Colour("#8C6A8E")), (0.92f, Colour("#F0914A")), (1, Colour("#FFC27A"))));
    // The afterglow sits right of the middle and low in the sky, where the stands will cover its
    // lower half.
    canvas.DrawRect(0, 0, Width, Height, Glow(MiddleX + 420, 470, 900, Colour("#FF8A3A", 0.5f)));

    // Thin evening clouds: noise stretched along the horizon, lit from below.
    using var noise = SKShader.CreatePerlinNoiseFractalNoise(0.0011f, 0.0085f, 5, 7);
    // The matrix paints one fixed warm colour and turns the noise's red into alpha: 3.4 * red -
    // 1.75. Noise below about 0.51 leaves clear sky, and above about 0.81 the cloud is solid.
    using var cloud = new SKPaint
    {
        Shader = noise,
        BlendMode = SKBlendMode.Screen,
        ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, 0.95f,
            0, 0, 0, 0, 0.55f,
            0, 0, 0, 0, 0.42f,
            3.4f, 0, 0, 0, -1.75f,
        ]),
    };
    // The clouds get a layer of their own so that the fade below thins only them and not the sky.
    // Restore then lays them on the sky at 120 / 255 strength.
    canvas.SaveLayer(new SKRect(0, 0, Width, 470), new SKPaint { BlendMode = SKBlendMode.Screen, Color = SKColors.White.WithAlpha(120) });
    canvas.DrawRect(0, 40, Width, 430, cloud);
    using var fade = Down(0, 470, (0, SKColors.Transparent), (0.45f, Colour("#FFFFFF", 0.5f)), (1, SKColors.White));
    // DstIn keeps the layer only as far as the fade is opaque: nothing at the top, half at about
    // 211, all of it at 470.
    fade.BlendMode = SKBlendMode.DstIn;
    canvas.DrawRect(0, 0, Width, 470, fade);
    canvas.Restore();

    for (var star = 0; star < 160; star++)
        canvas.DrawCircle(chance.Next(Width), chance.Next(230), 0.6f + chance.NextSingle(), new SKPaint { IsAntialias = true, Color = Colour("#DCE8FF", 0.12f + chance.NextSingle() * 0.5f) });
}

// Rim and foot are the heights of the top edge and the front row at MiddleX, bow is how far the
// ends lift, and seats is the share of places filled.
void Stand(float rim, float foot, float bow, int rows, string dark, float seats)
{
    using var builder = new SKPathBuilder();
    builder.MoveTo(0, rim + Bend(0, bow));
    for (var x = 20f; x <= Width + 20; x += 20)
        builder.LineTo(x, rim + Bend(x, bow));
    // The shape runs down to the bottom of the picture; what is painted later covers the surplus.
    builder.LineTo(Width + 20, Height);
    builder.LineTo(0, Height);
    builder.Close();
    using var shape = builder.Detach();
    canvas.DrawPath(shape, Down(rim - bow, foot, (0, Colour("#060D1F")), (0.25f, Colour(dark)), (1, Colour("#1A3866"))));

    // People, row by row: shirts in two team colours and everything between.
    string[] shirts = ["#2F6FD0", "#3C82E6", "#F4A32C", "#E98A1E", "#E8EDF5", "#B7C3D6", "#C23B3F", "#43536E", "#2B3A55", "#D8B48A"];
    for (var row = 0; row < rows; row++)
    {
        // Runs from just above 0 in the back row to just below 1 in the front one, and makes the
        // people nearer to us larger, lower and brighter.
        var depth = (row + 0.5f) / rows;
        var size = 2.3f + depth * 1.9f;
        for (var x = -4f; x < Width; x += size * 2.25f)
        {
            // Leaves a seat empty by chance, or for an aisle every 236 pixels: at x = 228 the
            // divisions give 0 and 1, so nobody sits there.
            if (chance.NextSingle() > seats || (int)(x / 236) != (int)((x + 12) / 236))
                continue;
            // Rows start 20 below the rim. The front ones follow only about two thirds of the
            // bend, so the tier flattens towards the ground.
            var y = rim + 20 + depth * (foot - rim - 20) + Bend(x, bow) * (1 - depth * 0.35f);
            // Used as alpha, so the dark stand shows through the back rows. The front row varies
            // between about 0.57 and 0.84.
            var light = 0.25f + 0.6f * depth * (0.55f + 0.45f * chance.NextSingle());
            using var shirt = new SKPaint { IsAntialias = true, Color = Colour(shirts[chance.Next(shirts.Length)], light) };
            using var head = new SKPaint { IsAntialias = true, Color = Colour(chance.Next(3) == 0 ? "#C98F68" : "#8A5A3C", light) };
            canvas.DrawRoundRect(x, y, size * 1.5f, size * 1.8f, size * 0.6f, size * 0.6f, shirt);
            canvas.DrawCircle(x + size * 0.75f, y - size * 0.5f, size * 0.52f, head);
        }
    }
    // Scattered white flashes among the crowd. The radius varies in the paint, while the circle
    // only bounds where it can show.
    for (var flash = 0; flash < 26; flash++)
    {
        var x = chance.Next(Width);
        var y = rim + 30 + chance.NextSingle() * (foot - rim - 40) + Bend(x, bow);
        canvas.DrawCircle(x, y, 15, Glow(x, y, 9 + chance.Next(9), Colour("#FFFFFF", 0.85f)));
    }

    // A lit edge under the roof of the upper tier, or along the balcony of the lower one.
    using var edge = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3, Color = Colour("#FFE2B0", 0.85f) };
    using var halo = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 16, BlendMode = SKBlendMode.Plus, Color = Colour("#FFB45A", 0.28f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) };
    // Takes the same steps of 20 as the outline above, so the lit edge lies exactly on the rim.
    // The halo goes first to stay under the sharp line.
    using var line = new SKPathBuilder();
    line.MoveTo(0, rim + Bend(0, bow));
    for (var x = 20f; x <= Width + 20; x += 20)
        line.LineTo(x, rim + Bend(x, bow));
    using var brink = line.Detach();
    canvas.DrawPath(brink, halo);
    canvas.DrawPath(brink, edge);
}

void Boards()
{
    string[] colours = ["#0E4FB8", "#FF9E1B", "#0B2A5E", "#1F9D63", "#0E4FB8", "#C8323A"];
    string[] words = ["TARNWICK", "HARVANE TEA", "RAVLO CRICKET", "GREENLOW", "NORTH PIER", "QUILL & CO"];
    // The path is relative, so the tool has to run from the top folder after a Release build has
    // put the font there.
    using var letters = new SKFont(SKTypeface.FromFile("src/Desktop/bin/Release/net10.0/fonts/OpenSans_Condensed-ExtraBold.ttf"), 25) { Subpixel = true };
    using var white = new SKPaint { IsAntialias = true, Color = Colour("#FFFFFF", 0.92f) };
    var board = 0;
    // Boards are 207 wide with a gap of 8. The first starts off the left edge, and colours and
    // words repeat by remainder.
    for (var x = -30f; x < Width; x += 215, board++)
    {
        using var builder = new SKPathBuilder();
        // The top bends more than the bottom, so boards grow towards the ends as if nearer: 32
        // high at MiddleX, about 41 at x = 0.
        builder.MoveTo(x, 584 + Bend(x, 34));
        builder.LineTo(x + 207, 584 + Bend(x + 207, 34));
        builder.LineTo(x + 207, 616 + Bend(x + 207, 30));
        builder.LineTo(x, 616 + Bend(x, 30));
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, Down(580, 620, (0, Colour(colours[board % colours.Length])), (1, Colour("#071530"))));
        using var light = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus, Color = Colour(colours[board % colours.Length], 0.35f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14) };
        canvas.DrawPath(path, light);
        canvas.Save();
        // Tilts the words to the slope of their board about its centre, with a bow midway between
        // those of its two edges. The first board falls about 19 over 207, which is some 5 degrees
        // clockwise. Restore undoes the turn before the next board.
        canvas.RotateDegrees(MathF.Atan2(Bend(x + 207, 32) - Bend(x, 32), 207) * 180 / MathF.PI, x + 103, 600 + Bend(x + 103, 32));
        canvas.DrawText(words[board % words.Length], x + 103, 609 + Bend(x + 103, 32), SKTextAlign.Center, letters, white);
        canvas.Restore();
    }
}

void Ground()
{
    using var builder = new SKPathBuilder();
    // The same height and bow as the foot of the boards, so no gap opens between them and the
    // grass.
    builder.MoveTo(0, 616 + Bend(0, 30));
    for (var x = 20f; x <= Width + 20; x += 20)
        builder.LineTo(x, 616 + Bend(x, 30));
    builder.LineTo(Width + 20, Height);
    builder.LineTo(0, Height);
    builder.Close();
    using var grass = builder.Detach();
    canvas.Save();
    // Stripes, strip and light all reach beyond the grass; the clip keeps them off the stands
    // until the last Restore.
    canvas.ClipPath(grass, SKClipOperation.Intersect, true);
    canvas.DrawRect(0, 500, Width, Height, Down(600, Height, (0, Colour("#4E9A45")), (0.3f, Colour("#2F7A38")), (1, Colour("#0F3A24"))));

    // Mown stripes run away from us and meet far behind the stands.
    const float meet = 300;
    // Steps of two leave every other stripe as bare grass. Each band widens from 3 at the meeting
    // height to 170 at the bottom edge.
    for (var stripe = -40; stripe < 40; stripe += 2)
    {
        using var band = new SKPathBuilder();
        band.MoveTo(MiddleX + stripe * 3, meet);
        band.LineTo(MiddleX + stripe * 170, Height);
        band.LineTo(MiddleX + (stripe + 1) * 170, Height);
        band.LineTo(MiddleX + (stripe + 1) * 3, meet);
        band.Close();
        using var path = band.Detach();
        canvas.DrawPath(path, Down(600, Height, (0, Colour("#A6E07A", 0.22f)), (1, Colour("#5FBF62", 0.13f))));
    }

    // The strip, worn where bowlers land, with its creases.
    float Edge(float side, float y) => MiddleX + side * 27 + side * (y - 640) * 0.62f;
    // Edge gives the strip's left or right side at a height: 27 from the middle at 640 and about
    // 300 at the bottom, which makes the perspective.
    using var strip = new SKPathBuilder();
    strip.MoveTo(Edge(-1, 640), 640);
    strip.LineTo(Edge(1, 640), 640);
    strip.LineTo(Edge(1, Height), Height);
    strip.LineTo(Edge(-1, Height), Height);
    strip.Close();
    using var pitch = strip.Detach();
    canvas.DrawPath(pitch, Down(640, Height, (0, Colour("#D9B27C")), (0.35f, Colour("#C79A62")), (1, Colour("#7C5B3C"))));
    using var crease = new SKPaint { IsAntialias = true, Color = Colour("#F6F2E8", 0.9f) };
    // The last number is the width relative to the strip. At 905 the strip's half width is about
    // 191, so 1.12 draws a crease about 429 wide. Nearer creases are thicker.
    foreach (var (y, thick, wide) in new[] { (652f, 2f, 1f), (661f, 2.5f, 1.35f), (905f, 8f, 1.12f), (985f, 11f, 0.95f) })
        canvas.DrawRect(MiddleX - (Edge(1, y) - MiddleX) * wide, y, (Edge(1, y) - MiddleX) * wide * 2, thick, crease);
    // Three stumps 6.5 apart, ending at 653, on the far crease.
    for (var stump = -1; stump <= 1; stump++)
        canvas.DrawRoundRect(MiddleX - 1.6f + stump * 6.5f, 622, 3.2f, 31, 1.5f, 1.5f, new SKPaint { IsAntialias = true, Color = Colour("#F7DFA8") });

    // Light from the towers lies on the grass, and the corners fall away.
    foreach (var (x, strength) in new[] { (MiddleX - 480, 0.2f), (MiddleX + 560, 0.26f), (MiddleX, 0.2f) })
    {
        // Squeezing the height to 0.24 turns the round glow into a flat pool 800 by 192 in radius.
        // The circle is drawn at 0, 0 because the canvas itself has been moved.
        canvas.Save();
        canvas.Translate(x, 700);
        canvas.Scale(1, 0.24f);
        canvas.DrawCircle(0, 0, 800, Glow(0, 0, 800, Colour("#FFE9B0", strength)));
        canvas.Restore();
    }
    canvas.Restore();
}

void Towers(bool front)
{
    foreach (var (x, top, scale, near) in new[] { (330f, 84f, 0.9f, false), (1120f, 128f, 0.66f, false), (1790f, 118f, 0.7f, false) })
    {
        // The first pass leaves only dark shapes, a pole that widens downwards and the panel for
        // the lamps.
        if (!front)
        {
            using var pole = new SKPaint { IsAntialias = true, Color = Colour("#060C1C") };
            using var builder = new SKPathBuilder();
            builder.MoveTo(x - 5 * scale, top);
            builder.LineTo(x + 5 * scale, top);
            builder.LineTo(x + 15 * scale, 620);
            builder.LineTo(x - 15 * scale, 620);
            builder.Close();
            using var path = builder.Detach();
            canvas.DrawPath(path, pole);
            canvas.DrawRoundRect(x - 64 * scale, top - 46 * scale, 128 * scale, 74 * scale, 6, 6, pole);
            continue;
        }
        for (var row = 0; row < 4; row++)
            for (var lamp = 0; lamp < 7; lamp++)
            {
                // Centres seven lamps across and four rows within the panel. At scale 0.9 the
                // tower at 330 has lamps from about 284 to 376.
                var (lampX, lampY) = (x + (lamp - 3) * 17 * scale, top + (row * 17 - 35) * scale);
                canvas.DrawCircle(lampX, lampY, 22 * scale, Glow(lampX, lampY, 21 * scale, Colour("#FFF3D6", 0.9f)));
                canvas.DrawCircle(lampX, lampY, 5.4f * scale, new SKPaint { IsAntialias = true, Color = SKColors.White });
            }
        // Two glows over the whole picture, a tight warm one and a wide faint blue one, as lamps
        // light the air around them.
        canvas.DrawRect(0, 0, Width, Height, Glow(x, top - 8, 420 * scale, Colour("#FFE3B0", 0.5f)));
        canvas.DrawRect(0, 0, Width, Height, Glow(x, top - 8, 1050 * scale, Colour("#9DBBFF", 0.16f)));
        Beam(x, top, scale);
    }
}

void Beam(float x, float top, float scale)
{
    using var builder = new SKPathBuilder();
    builder.MoveTo(x - 50 * scale, top);
    builder.LineTo(x + 50 * scale, top);
    // Every beam ends on the same stretch about MiddleX, so the three overlap on the pitch and
    // their light adds up there.
    builder.LineTo(MiddleX + 620, 860);
    builder.LineTo(MiddleX - 620, 860);
    builder.Close();
    using var path = builder.Detach();
    // Most of the light is gone at 0.6 of the way and all of it at 860, so no lower edge shows on
    // the grass.
    using var paint = Down(top, 860, (0, Colour("#FFEBC4", 0.13f)), (0.6f, Colour("#FFEBC4", 0.035f)), (1, SKColors.Transparent));
    paint.BlendMode = SKBlendMode.Plus;
    paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 26);
    canvas.DrawPath(path, paint);
}

void Haze()
{
    // A warm band that is strongest at 570, near the horizon, and softens the line between stands
    // and ground.
    using var warm = Down(380, 760, (0, SKColors.Transparent), (0.5f, Colour("#FFB070", 0.2f)), (1, SKColors.Transparent));
    warm.BlendMode = SKBlendMode.Screen;
    canvas.DrawRect(0, 380, Width, 380, warm);
    // Darkens the foreground from 0.72 of the height, about 778, down to the bottom.
    canvas.DrawRect(0, 0, Width, Height, Down(0, Height, (0.72f, SKColors.Transparent), (1, Colour("#04101F", 0.66f))));
}

void Sparks()
{
    for (var spark = 0; spark < 90; spark++)
    {
        // The fourth power keeps most sparks small: a draw of 0.5 gives about 3.6, and only draws
        // near 1 approach 28.
        var (x, y, size) = (chance.Next(Width), 160 + chance.Next(860), 2f + MathF.Pow(chance.NextSingle(), 4) * 26);
        // Large sparks are fainter and more blurred, as if out of focus: size 2 has alpha 0.2,
        // size 28 about 0.06.
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus, Color = Colour("#FFD9A0", 0.05f + 0.3f / size), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.18f) };
        canvas.DrawCircle(x, y, size, paint);
    }
}
