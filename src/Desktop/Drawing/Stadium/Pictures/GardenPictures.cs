/*
 * Paints foliage that can be laid side by side without seams, on a canvas scaled so that the tile
 * is its unit square. Leaves clears the canvas, so it has to come before Blossom. Both scatter
 * their dabs with Within, tint them with Mix and draw them through Dab, which takes care of the
 * edges. The seeds are fixed, so a picture comes out the same each time.
 */
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>Leaves and blossom, each on a square of 1 by 1 that repeats.</summary>
internal static class GardenPictures
{
    public static void Hedge(SKCanvas canvas) => Leaves(canvas, new SKColor(16, 34, 18), new SKColor(104, 146, 58), 0.017f);

    public static void Roses(SKCanvas canvas)
    {
        Leaves(canvas, new SKColor(20, 44, 24), new SKColor(96, 146, 66), 0.024f);
        Blossom(canvas, count: 26, size: 0.034f, new SKColor(206, 58, 98), new SKColor(255, 176, 190));
    }

    public static void Hydrangeas(SKCanvas canvas)
    {
        Leaves(canvas, new SKColor(24, 50, 26), new SKColor(116, 160, 70), 0.03f);
        Blossom(canvas, count: 13, size: 0.066f, new SKColor(190, 176, 222), new SKColor(255, 252, 244));
    }

    /// <summary>From the dark inside to the lit tips, which gather in sprays.</summary>
    private static void Leaves(SKCanvas canvas, SKColor inside, SKColor tips, float size)
    {
        const int sprays = 260;
        canvas.Clear(inside);
        using var paint = new SKPaint { IsAntialias = true };
        var chance = new Random(5);
        for (var spray = 0; spray < sprays; spray++)
        {
            var middle = new SKPoint(chance.NextSingle(), chance.NextSingle());
            for (var leaf = 0; leaf < 12; leaf++)
            {
                var away = Within(chance, size * 3.2f);
                // Later sprays are lighter, from 0.1 up to nearly 0.75, so the dark ones end up
                // underneath. The place within the spray adds or takes up to 0.26, as away.Y
                // reaches 3.2 sizes.
                paint.Color = Mix(inside, tips, 0.1f + 0.65f * spray / sprays + away.Y / size * 0.08f);
                Dab(canvas, middle + away, size * (0.6f + 0.5f * chance.NextSingle()), size * 0.55f, paint);
            }
        }
    }

    private static void Blossom(SKCanvas canvas, int count, float size, SKColor shaded, SKColor lit)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var chance = new Random(count);
        for (var head = 0; head < count; head++)
        {
            // These steps spread the heads evenly and never in rows.
            var middle = new SKPoint(head * 0.7549f % 1, head * 0.5698f % 1) + Within(chance, size);
            for (var petal = 0; petal < 34; petal++)
            {
                var away = Within(chance, size);
                // Petals with a larger y are lighter, and chance roughens that. The sum runs from
                // -0.15 to 1.1 and relies on Mix to clamp it.
                paint.Color = Mix(shaded, lit, 0.3f + 0.45f * away.Y / size + 0.35f * chance.NextSingle());
                Dab(canvas, middle + away, size * 0.3f, size * 0.3f, paint);
            }
        }
    }

    private static SKPoint Within(Random chance, float radius)
    {
        var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
        // The root spreads points evenly over the disc; without it they would crowd the middle. A
        // draw of 0.25 gives half the radius, and that inner disc holds a quarter of the area.
        var far = radius * MathF.Sqrt(chance.NextSingle());
        return new SKPoint(cos * far, sin * far);
    }

    /// <summary>Whatever sticks out on one side comes in again on the other.</summary>
    private static void Dab(SKCanvas canvas, SKPoint place, float width, float height, SKPaint paint)
    {
        // Brings both coordinates to between -0.5 and 0.5, so that the copies one further on cover
        // the opposite edge. 0.95 becomes -0.05 and is drawn at -0.05 and 0.95. This holds for
        // dabs that reach less than half a tile from their middle.
        var (x, y) = (place.X - MathF.Round(place.X), place.Y - MathF.Round(place.Y));
        for (var across = 0; across <= 1; across++)
            for (var up = 0; up <= 1; up++)
                canvas.DrawOval(x + across, y + up, width, height, paint);
    }

    private static SKColor Mix(SKColor from, SKColor to, float share)
    {
        // Callers overshoot at both ends, and a channel outside 0 to 255 wouldn't survive the cast
        // to a byte.
        share = Math.Clamp(share, 0, 1);
        return new SKColor((byte)float.Lerp(from.Red, to.Red, share), (byte)float.Lerp(from.Green, to.Green, share), (byte)float.Lerp(from.Blue, to.Blue, share));
    }
}
