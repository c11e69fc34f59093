/*
 * Paints the pictures for the surfaces of the ground in code and keeps them until it is disposed.
 * Find looks a surface up by name, paints it at the first request and returns the same Painting
 * from then on; FindAdvert does so for adverts, by path. A painter draws one tile in a square of 1
 * by 1 whose y grows upwards, in tones that the colour of the wall tints. What is drawn at one
 * edge therefore has to fit the opposite edge, as the tile repeats.
 */
using Desktop.Screens;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>The pictures that stands and walls are covered with. They repeat; the paint of the wall shines through.</summary>
internal sealed class Surfaces(string title) : IDisposable
{
    /// <summary>
    /// Has to divide Side evenly, as Ribbon works out the height of a row in whole numbers: 256 / 8
    /// is 32, but 256 / 7 would give 36, and an eighth row would begin at 252 and be cut off.
    /// </summary>
    public const int RibbonRows = 8;

    /// <summary>
    /// Pixels along an edge of a picture. Painters that set text go back to this scale.
    /// </summary>
    private const int Side = 256;

    /// <summary>
    /// Maps the name of a surface to what draws it. An empty painter leaves the white ground, so
    /// that only the paint of the wall shows. "screen" needs a lambda because its painter takes the
    /// title as well.
    /// </summary>
    private readonly Dictionary<string, Action<SKCanvas>> painters = new()
    {
        ["plain"] = static _ => { },
        ["seats"] = Seats,
        ["boxes"] = Boxes,
        ["facade"] = Facade,
        ["roof"] = Roof,
        ["ribbon"] = Ribbon,
        ["louvres"] = Louvres,
        ["slats"] = Slats,
        ["shopfront"] = Shopfront,
        ["tiles"] = Tiles,
        ["clock"] = Clock,
        ["land"] = Land,
        ["lawn"] = Lawn,
        ["house"] = static _ => { },
        ["rope"] = Rope,
        ["lamps"] = Lamps,
        ["lamp frame"] = static _ => { },
        ["lamplight"] = static _ => { },
        ["screen"] = canvas => Screen(canvas, title),
        ["hedge"] = GardenPictures.Hedge,
        ["roses"] = GardenPictures.Roses,
        ["hydrangeas"] = GardenPictures.Hydrangeas,
    };

    /// <summary>
    /// Holds surfaces by name and adverts by path in one dictionary, so a path must not equal the
    /// name of a surface. The paintings belong to this class; callers must not dispose them.
    /// </summary>
    private readonly Dictionary<string, Painting> painted = [];

    /// <summary>
    /// A name that is neither painted yet, nor "boards" or "banner", nor among the painters throws
    /// a KeyNotFoundException.
    /// </summary>
    public Painting Find(string name)
    {
        if (painted.TryGetValue(name, out var painting))
            return painting;
        // Boards and banner come from classes of their own and skip the square canvas below.
        if (name == "boards")
            return painted[name] = BoardsPicture.Paint();
        if (name == "banner")
            return painted[name] = BannerPicture.Paint();
        using var bitmap = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // The canvas is closed before the bitmap is loaded, so that all drawing has ended by then.
        // The bitmap itself goes when the method returns, so Load has to take what it needs while
        // it runs.
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.White);
            // Painters have a square of 1 by 1 that begins at the bottom, as walls do.
            canvas.Scale(Side);
            painters[name](canvas);
        }
        return painted[name] = Painting.Load(bitmap);
    }

    public Painting FindAdvert(string path) => painted.TryGetValue(path, out var painting) ? painting : painted[path] = AdvertPicture.Paint(path);

    public void Dispose()
    {
        // The paintings stay in the dictionary after this, so nothing may be looked up once the
        // object is disposed.
        foreach (var painting in painted.Values)
            painting.Dispose();
    }

    /// <summary>
    /// One seat for each repeat: a rounded back from 0.28 to 0.98 and the darker edge of the seat
    /// under it. The margin of 0.07 on either side makes a gap of 0.14 between neighbours.
    /// </summary>
    private static void Seats(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(70, 68, 70));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(250, 250, 250) };
        canvas.DrawRoundRect(0.07f, 0.28f, 0.86f, 0.7f, 0.16f, 0.2f, paint);
        paint.Color = new SKColor(190, 190, 195);
        canvas.DrawRect(0.07f, 0.12f, 0.86f, 0.16f, paint);
    }

    private static void Boxes(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(214, 210, 200));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(40, 52, 66) };
        // The dark pane goes first and stays visible as a frame round the lit strip and the brown
        // one, and as a bar between them from 0.52 to 0.56. The post in the middle goes last, over
        // all three.
        canvas.DrawRect(0.04f, 0.2f, 0.92f, 0.62f, paint);
        paint.Color = new SKColor(255, 214, 150);
        canvas.DrawRect(0.06f, 0.56f, 0.88f, 0.2f, paint);
        paint.Color = new SKColor(96, 84, 74);
        canvas.DrawRect(0.06f, 0.22f, 0.88f, 0.3f, paint);
        paint.Color = new SKColor(225, 222, 214);
        canvas.DrawRect(0.49f, 0.2f, 0.02f, 0.62f, paint);
    }

    private static void Facade(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(205, 190, 176));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(120, 130, 140) };
        canvas.DrawRect(0.1f, 0.3f, 0.8f, 0.4f, paint);
    }

    private static void Roof(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(246, 246, 248));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(196, 199, 206) };
        // Seams start at 0, 1/6 and so on to 5/6. None is drawn at 1, since the next repeat brings
        // its own at 0.
        for (var sheet = 0; sheet < 6; sheet++)
            canvas.DrawRect(sheet / 6f, 0, 0.012f, 1, paint);
        paint.Color = new SKColor(150, 155, 164);
        for (var purlin = 0; purlin < 5; purlin++)
            canvas.DrawRect(0, purlin / 5f, 1, 0.022f, paint);
    }

    /// <summary>The band of lights along the upper tier. It shows one of these rows.</summary>
    private static void Ribbon(SKCanvas canvas)
    {
        const float high = Side / RibbonRows;
        canvas.Clear(new SKColor(16, 38, 82));
        // Turns the square into pixels with y downwards, because letters would otherwise stand on
        // their heads on the wall. From here on 0 is the top edge and 256 the bottom.
        canvas.Translate(0, 1);
        canvas.Scale(1f / Side, -1f / Side);
        using var font = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), 0.8f * high);
        using var letters = new SKPaint { IsAntialias = true, Color = new SKColor(214, 224, 240) };
        using var stripes = new SKPaint { IsAntialias = true, Color = new SKColor(240, 148, 27), StrokeWidth = 6 };
        for (var top = 0f; top < Side; top += high)
        {
            canvas.DrawText("RAVLO CRICKET", Side / 2, top + 0.8f * high, SKTextAlign.Center, font, letters);
            // The stripes lean 8 to the right. The left pair spans 14 to 36 and the right pair 220
            // to 242, which leaves 14 free at both ends.
            foreach (var x in new[] { 14, 28, Side - 36, Side - 22 })
                canvas.DrawLine(x, top + high, x + 8, top, stripes);
        }
    }

    private static void Louvres(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(120, 124, 134));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(226, 222, 214) };
        // A blade fills 0.11 of each step of 0.2; the dark ground shows in the rest as the gap.
        for (var blade = 0; blade < 5; blade++)
            canvas.DrawRect(0, blade / 5f, 1, 0.11f, paint);
        canvas.DrawRect(0, 0, 0.05f, 1, paint);
    }

    /// <summary>Boards that overlap like those of a boat.</summary>
    private static void Slats(SKCanvas canvas)
    {
        // Nothing is cleared here: the slats are the white that Find has laid down, and only the
        // lines between them are drawn.
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(215, 216, 220) };
        for (var slat = 0; slat < 12; slat++)
            canvas.DrawRect(0, slat / 12f, 1, 0.016f, paint);
    }

    /// <summary>Between two posts of a veranda: a window with panes, or doors that stand open to a lit room.</summary>
    private static void Shopfront(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(244, 240, 230));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(214, 208, 196) };
        for (var board = 0; board < 14; board++)
            canvas.DrawRect(0, board / 14f, 1, 0.008f, paint);
        paint.Color = new SKColor(52, 74, 66);
        // Painted from back to front: frame, lit room, the darker lower part of the room, then the
        // bars in the colour of the wall. Another order would hide the smaller pieces.
        canvas.DrawRect(0.2f, 0.2f, 0.6f, 0.58f, paint);
        paint.Color = new SKColor(255, 220, 160);
        canvas.DrawRect(0.24f, 0.24f, 0.52f, 0.5f, paint);
        paint.Color = new SKColor(120, 92, 66);
        canvas.DrawRect(0.24f, 0.24f, 0.52f, 0.17f, paint);
        paint.Color = new SKColor(244, 240, 230);
        canvas.DrawRect(0.485f, 0.24f, 0.03f, 0.5f, paint);
        canvas.DrawRect(0.24f, 0.5f, 0.52f, 0.025f, paint);
    }

    private static void Tiles(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(240, 240, 240));
        using var paint = new SKPaint { IsAntialias = true };
        for (var row = 0; row < 10; row++)
        {
            for (var tile = 0; tile < 10; tile++)
            {
                // Mixes the shades without chance, so the wall looks the same each time. The
                // result lies between 205 and 254 and fits a byte: row 1, tile 2 gives 205 + 143 %
                // 50 = 248.
                var shade = (byte)(205 + (row * 37 + tile * 53) % 50);
                paint.Color = new SKColor(shade, shade, shade);
                // Odd rows are shifted by half a tile, so tile 0 of row 1 begins at 0.05. The
                // width of 0.096 leaves 0.004 for the joint.
                canvas.DrawRect((tile + row % 2 * 0.5f) / 10f, row / 10f, 0.096f, 0.1f, paint);
            }
            paint.Color = new SKColor(130, 130, 130);
            canvas.DrawRect(0, row / 10f, 1, 0.014f, paint);
        }
    }

    private static void Clock(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(243, 238, 226));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(40, 44, 50) };
        canvas.DrawCircle(0.5f, 0.5f, 0.47f, paint);
        paint.Color = new SKColor(252, 250, 242);
        canvas.DrawCircle(0.5f, 0.5f, 0.42f, paint);
        paint.Color = new SKColor(40, 44, 50);
        paint.StrokeCap = SKStrokeCap.Round;
        for (var hour = 0; hour < 12; hour++)
        {
            // Sine goes to x and cosine to y, and y points up, so hour 0 is at the top and hour 3
            // on the right.
            var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
            paint.StrokeWidth = 0.03f;
            canvas.DrawLine(0.5f + sin * 0.34f, 0.5f + cos * 0.34f, 0.5f + sin * 0.38f, 0.5f + cos * 0.38f, paint);
        }
        // Twenty to seven: the light is at its best.
        paint.StrokeWidth = 0.045f;
        // The short hand points 200 degrees clockwise from the top, two thirds of the way from 6
        // to 7; the long one below points to 240, which is minute 40.
        canvas.DrawLine(0.5f, 0.5f, 0.5f - 0.07f, 0.5f - 0.19f, paint);
        canvas.DrawLine(0.5f, 0.5f, 0.5f - 0.28f, 0.5f - 0.16f, paint);
    }

    private static void Rope(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(247, 245, 240));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(176, 178, 184) };
        canvas.DrawRect(0, 0, 0.04f, 1, paint);
    }

    private static void Lamps(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(92, 98, 104));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(250, 252, 255) };
        // One lamp for each repeat; a tower repeats it 8 by 5 times and so shows 40.
        canvas.DrawCircle(0.5f, 0.5f, 0.4f, paint);
    }

    private static void Screen(SKCanvas canvas, string title)
    {
        canvas.Clear(new SKColor(11, 27, 51));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(255, 158, 27) };
        // Drawn before the flip below, so 0.1 is measured from the bottom edge.
        canvas.DrawRect(0, 0.1f, 1, 0.03f, paint);
        canvas.Translate(0, 1);
        canvas.Scale(1f / Side, -1f / Side);
        using var large = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), 0.3f * Side);
        using var small = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), 0.15f * Side);
        // The wall is wider than high, and the picture is stretched to it.
        canvas.Scale(0.62f, 1, Side / 2, 0);
        paint.Color = SKColors.White;
        // Squeezes a long title and leaves a short one alone. The limit is 1.45 * 256 = 371 before
        // the narrowing, about 230 of 256 pixels after it; a title 500 wide gets a scale of 0.74.
        large.ScaleX = Math.Min(1, 1.45f * Side / large.MeasureText(title));
        canvas.DrawText(title, Side / 2, 0.44f * Side, SKTextAlign.Center, large, paint);
        paint.Color = new SKColor(159, 179, 204);
        canvas.DrawText("CRICKET GROUND", Side / 2, 0.68f * Side, SKTextAlign.Center, small, paint);
    }

    /// <summary>Bushes, dips and bare spots, so that no slope is one plain colour.</summary>
    private static void Land(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(240, 240, 236));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.006f);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur };
        // The fixed seed gives the same spots on every run. An added or reordered draw from it
        // changes all that follow.
        var chance = new Random(8);
        for (var spot = 0; spot < 260; spot++)
        {
            // Multiplying two random numbers favours small spots; sizes run from 0.01 to just
            // under 0.05.
            var (x, y, size) = (chance.NextSingle(), chance.NextSingle(), 0.01f + 0.04f * chance.NextSingle() * chance.NextSingle());
            var shade = (byte)(150 + chance.Next(95));
            paint.Color = new SKColor(shade, shade, (byte)(shade * 0.92f), 190);
            // Whatever sticks out on one side comes in again on the other.
            for (var across = -1; across <= 1; across++)
                for (var up = -1; up <= 1; up++)
                    canvas.DrawOval(x + across, y + up, size, size * 0.7f, paint);
        }
    }

    /// <summary>Blades and tufts, seen from near by.</summary>
    private static void Lawn(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(205, 205, 200));
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        var chance = new Random(5);
        for (var blade = 0; blade < 5200; blade++)
        {
            var (x, y, lean, length) = (chance.NextSingle(), chance.NextSingle(), 0.016f * (chance.NextSingle() - 0.5f), 0.01f + 0.022f * chance.NextSingle());
            // Reaches at most 138 + 117 = 255, the limit of a byte.
            var shade = (byte)(138 + chance.Next(118));
            paint.Color = new SKColor(shade, shade, (byte)(shade * 0.9f), 170);
            paint.StrokeWidth = 0.0035f;
            // Nine copies, as in Land, let a blade that crosses an edge go on at the opposite one.
            for (var across = -1; across <= 1; across++)
                for (var up = -1; up <= 1; up++)
                    canvas.DrawLine(x + across, y + up, x + across + lean, y + up + length, paint);
        }
    }
}
