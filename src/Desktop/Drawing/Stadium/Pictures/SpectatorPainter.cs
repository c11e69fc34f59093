/*
 * Builds a person from lines, ovals and boxes, laid over each other from back to front. Remainders
 * of kind by different small numbers choose the features, so the same kind gives the same person,
 * sitting or cheering; it must not be negative, as it also picks from arrays. CrowdPicture asks
 * for kinds 0 to 15. The drawing helpers share one paint and set its style and colour before each
 * use. The canvas stays the caller's: Dispose lets go of the paint alone.
 */
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// Paints one person who watches, from the feet at the origin up to 100. Red is light and shade, green what is shirt
/// and blue what is skin; both together are white, and neither is as dark as hair. The shader dresses them.
/// </summary>
/// <param name="canvas">With y upwards.</param>
/// <param name="kind">Tells people apart: how they hold their arms, their hair, their trousers.</param>
/// <param name="cheers">On their feet, else sitting.</param>
internal sealed class SpectatorPainter(SKCanvas canvas, int kind, bool cheers) : IDisposable
{
    private static readonly SKColor Shirt = new(235, 255, 0);
    private static readonly SKColor ShirtInShade = new(165, 255, 0);
    private static readonly SKColor Skin = new(240, 0, 255);
    private static readonly SKColor SkinInShade = new(175, 0, 255);
    private static readonly SKColor Lips = new(105, 0, 255);
    private static readonly SKColor Dark = new(190, 0, 0);
    private static readonly SKColor Grey = new(255, 70, 70);
    private static readonly SKColor White = new(235, 215, 215);

    /// <summary>Black, denim, sand and grey.</summary>
    private static readonly SKColor[] Trousers = [new(230, 14, 0), new(140, 95, 0), new(150, 90, 190), new(120, 80, 80)];

    /// <summary>Where the hands of those who cheer are, left and right.</summary>
    private static readonly (SKPoint Left, SKPoint Right)[] Raised =
        [(new(-18, 97), new(17, 99)), (new(-4, 92), new(4, 93)), (new(-20, 90), new(14, 42)), (new(-21, 86), new(21, 93)), (new(-13, 46), new(19, 98)), (new(-3, 59), new(4, 60))];

    /// <summary>The hands of those who sit: in the lap, clapping, on the knees.</summary>
    private static readonly (SKPoint Left, SKPoint Right)[] Resting = [(new(-4, 34), new(5, 34)), (new(-3, 49), new(3, 50)), (new(-10, 32), new(10, 32))];

    /// <summary>
    /// Round caps carry a line half its width past both ends, which closes the joints at knees and
    /// elbows.
    /// </summary>
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    private readonly float shoulder = cheers ? 68 : 66;
    /// <summary>
    /// Sideways shift of shoulders and head, from -1.8 for kind 0 to 1.8 for kind 4; hem and feet
    /// stay where they are.
    /// </summary>
    private readonly float lean = (kind % 5 - 2) * 0.9f;

    private bool HasLongHair => kind % 4 == 1;

    public void Paint()
    {
        // Long hair falls behind the shoulders, so it goes first and body and head cover most of
        // it. Hair has to choose the same grey for kinds 5 and 13.
        if (HasLongHair)
            Box(lean - 8, shoulder - 5, 16, 22, 6, kind % 8 == 5 ? Grey : Dark);
        Legs();
        Body();
        canvas.Save();
        // Puts the middle of the head at 82 for those who stand and at 80 for those who sit.
        canvas.Translate(lean, shoulder + 14);
        Head();
        Face();
        Hair();
        canvas.Restore();
        // Arms need the origin back at the feet, since hands are given from there. They come last
        // because raised or clapping hands pass in front of head and body.
        Arms();
    }

    public void Dispose() => paint.Dispose();

    private void Legs()
    {
        var cloth = Trousers[kind % Trousers.Length];
        var wearsShorts = kind % 5 == 2;
        // Sitting, the knee is as high as the hip, so the thigh seen from the front is a short,
        // thick stump.
        var (hip, knee) = cheers ? (41, 22) : (30, 31);
        for (var side = -1; side <= 1; side += 2)
        {
            var (high, middle, low) = (new SKPoint(side * 4.6f, hip), new SKPoint(side * (cheers ? 5.6f : 7.5f), knee), new SKPoint(side * 6.4f, 4));
            // The shin goes under the thigh, so that shorts end in a clean edge over the bare leg;
            // the shoe then covers the shin's lower end.
            Line(middle, low, wearsShorts ? 5.5f : 7, wearsShorts ? SkinInShade : cloth);
            Line(high, middle, cheers ? 8.8f : 11, cloth);
            Oval(side * 7.2f, 2.4f, 4.2f, 2.4f, kind % 3 == 0 ? Dark : White);
        }
    }

    private void Body()
    {
        var hem = cheers ? 38 : 28;
        using var outline = new SKPathBuilder();
        outline.MoveTo(-9.5f, hem);
        outline.LineTo(-12 + lean, shoulder - 4);
        outline.QuadTo(-11 + lean, shoulder + 1, -4 + lean, shoulder + 3);
        outline.LineTo(4 + lean, shoulder + 3);
        outline.QuadTo(11 + lean, shoulder + 1, 12 + lean, shoulder - 4);
        outline.LineTo(9.5f, hem);
        outline.Close();
        using var body = outline.Detach();
        Fill(body, Shirt);
        canvas.Save();
        // Shade and stripes are drawn larger than the shirt and cut to its outline here, so they
        // needn't follow its slope or the lean.
        canvas.ClipPath(body, SKClipOperation.Intersect, true);
        Box(-16, hem, 9.5f, 60, 3, ShirtInShade);
        // What a few of them wear over or on it.
        if (kind % 4 == 2)
            Box(-20, hem + 14, 40, 6, 0, ShirtInShade);
        if (kind % 8 == 7)
            Box(lean - 2.5f, hem, 5, 60, 0, Grey);
        canvas.Restore();
    }

    private void Arms()
    {
        var (left, right) = cheers ? Raised[kind % Raised.Length] : Resting[kind % Resting.Length];
        Arm(-1, left);
        Arm(1, right);
    }

    private void Arm(int side, SKPoint hand)
    {
        var from = new SKPoint(side * 10.5f + lean, shoulder - 3);
        // Halfway from shoulder to hand, then 5 outwards and 3 down, so that the arm bends. For a
        // sitting kind 2 the right shoulder is at (10.5, 63) and the hand at (10, 32), which puts
        // the elbow at (15.25, 44.5).
        var elbow = new SKPoint((from.X + hand.X) / 2 + side * 5, (from.Y + hand.Y) / 2 - 3);
        Line(elbow, hand, 4.6f, side < 0 ? SkinInShade : Skin);
        Line(from, elbow, 6.8f, side < 0 ? ShirtInShade : Shirt);
        // Long sleeves: cloth a little wider than the forearm covers three quarters of it, and the
        // hand is drawn after it.
        if (kind % 3 == 0)
            Line(elbow, new(float.Lerp(elbow.X, hand.X, 0.75f), float.Lerp(elbow.Y, hand.Y, 0.75f)), 5.6f, side < 0 ? ShirtInShade : Shirt);
        Oval(hand.X, hand.Y, 3, 3.4f, Skin);
    }

    /// <summary>From here on the origin is the middle of the head.</summary>
    private void Head()
    {
        // The neck reaches from -13 to -3, into the head, whose oval hides its upper end.
        Box(-3, -13, 6, 10, 2, SkinInShade);
        Oval(-7, -0.5f, 1.6f, 2.4f, SkinInShade);
        Oval(7, -0.5f, 1.6f, 2.4f, Skin);
        Oval(0, 0, 7.2f, 9.2f, Skin);
    }

    private void Face()
    {
        for (var side = -1; side <= 1; side += 2)
        {
            Oval(side * 2.9f, 0.4f, 1.7f, 1.3f, White);
            Oval(side * 2.8f, 0.4f, 1, 1.3f, Dark);
            Line(new(side * 1.6f, 3), new(side * 4.4f, 3.1f), 1, Dark);
        }
        Line(new(0.3f, 0.4f), new(0.9f, -2), 0.9f, SkinInShade);
        if (cheers)
        {
            Oval(0, -4.9f, 2.9f, 2.2f, Lips);
            Oval(0, -5.1f, 2.3f, 1.6f, Dark);
            Box(-1.8f, -4.4f, 3.6f, 0.9f, 0.4f, White);
        }
        else
        {
            // With y upwards, a middle lower than the corners makes a slight smile.
            Line(new(-2.2f, -4.5f), new(0, -5.1f), 1, Lips);
            Line(new(0, -5.1f), new(2.2f, -4.5f), 1, Lips);
        }
    }

    private void Hair()
    {
        var colour = kind % 7 == 3 ? Grey : HasLongHair && kind % 8 == 5 ? Grey : Dark;
        canvas.Save();
        // Keeps the part of the oval above 4 as the hairline; the whole oval would cover the face.
        canvas.ClipRect(new SKRect(-12, 4, 12, 16));
        Oval(0, 1, 7.9f, 9.8f, colour);
        canvas.Restore();
        // Strips beside the face join the hair to the sides: short ones end at 0.5, long ones hang
        // down to -10.
        for (var side = -1; side <= 1; side += 2)
            Box(side * 7 - 1.1f, HasLongHair ? -10 : 0.5f, 2.2f, HasLongHair ? 17 : 6, 1, colour);
        // Kinds 2, 5, 8, 11 and 14 go on to a hat. Even ones get a cap in the shirt's colour with
        // a narrow brim, odd ones a white hat whose brim reaches 12 to each side.
        if (kind % 3 != 2)
            return;
        // A cap, or a hat against the sun.
        var (cap, brim) = kind % 2 == 0 ? (Shirt, 8.6f) : (White, 12);
        Box(-7.9f, 4, 15.8f, 7.5f, 5, cap);
        Box(-brim, 3.4f, 2 * brim, 2.2f, 1.1f, kind % 2 == 0 ? ShirtInShade : Grey);
    }

    private void Line(SKPoint from, SKPoint to, float width, SKColor colour)
    {
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, width, colour);
        canvas.DrawLine(from, to, paint);
    }

    private void Oval(float x, float y, float width, float height, SKColor colour)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        canvas.DrawOval(x, y, width, height, paint);
    }

    /// <summary>
    /// Here x and y are the corner with the smallest values, so with y upwards a box grows up from
    /// y. A corner of 0 leaves it square.
    /// </summary>
    private void Box(float x, float y, float width, float height, float corner, SKColor colour)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        canvas.DrawRoundRect(x, y, width, height, corner, corner, paint);
    }

    private void Fill(SKPath path, SKColor colour)
    {
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        canvas.DrawPath(path, paint);
    }
}
