using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// Paints the people of the stands: eight across; sitting, cheering, sitting, cheering upwards. Red is light and
/// shade, green what is shirt and blue what is skin; the shader dresses them.
/// </summary>
internal static class CrowdPicture
{
    public const int Across = 8;
    public const int Rows = 4;

    private const int CellWidth = 64;
    private const int CellHeight = 128;

    private static readonly SKColor Shirt = new(235, 255, 0);
    private static readonly SKColor ShirtInShade = new(165, 255, 0);
    private static readonly SKColor Skin = new(235, 0, 255);
    private static readonly SKColor SkinInShade = new(170, 0, 255);
    private static readonly SKColor Dark = new(150, 0, 0);
    private static readonly SKColor Pale = new(255, 60, 60);

    public static Painting Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(CellWidth * Across, CellHeight * Rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            for (var row = 0; row < Rows; row++)
            {
                for (var column = 0; column < Across; column++)
                {
                    canvas.Save();
                    canvas.Translate(column * CellWidth + CellWidth / 2f, (row + 1) * CellHeight);
                    // In a cell, y runs up from the feet and 100 is a person's height.
                    canvas.Scale(1.2f, -1.2f);
                    Person(canvas, column + row / 2 * Across, cheers: row % 2 == 1);
                    canvas.Restore();
                }
            }
        }
        return Painting.Load(bitmap);
    }

    private static void Person(SKCanvas canvas, int kind, bool cheers)
    {
        var (shoulder, head) = cheers ? (62f, 76f) : (66f, 83f);
        var lean = (kind % 5 - 2) * 1.1f;
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };

        // Legs: knees forward while sitting.
        paint.Color = Dark;
        if (cheers)
            canvas.DrawRect(-9, 0, 18, 36, paint);
        else
            canvas.DrawRoundRect(-13, 0, 26, 34, 6, 6, paint);

        paint.Color = Shirt;
        canvas.DrawRoundRect(-13 + lean / 2, cheers ? 30 : 26, 26, shoulder - (cheers ? 30 : 26) + 4, 9, 9, paint);
        paint.Color = ShirtInShade;
        canvas.DrawRoundRect(-13 + lean / 2, cheers ? 30 : 26, 9, shoulder - (cheers ? 34 : 30), 5, 5, paint);
        Arms(canvas, paint, kind, cheers, shoulder, lean);

        paint.Color = SkinInShade;
        canvas.DrawRect(lean - 3, shoulder, 6, 8, paint);
        paint.Color = Skin;
        canvas.DrawOval(lean, head, 7.6f, 9.4f, paint);
        Hair(canvas, paint, kind, lean, head);
    }

    private static void Arms(SKCanvas canvas, SKPaint paint, int kind, bool cheers, float shoulder, float lean)
    {
        var lively = cheers ? (kind % 4) switch { 0 => (-18f, 97f, 17f, 99f), 1 => (-5f, 92f, 5f, 92f), 2 => (-21f, 88f, 13f, 40f), _ => (-22f, 84f, 22f, 90f) }
            : (kind % 3) switch { 0 => (-6f, 34f, 7f, 34f), 1 => (-4f, 48f, 4f, 48f), _ => (-14f, 30f, 14f, 30f) };
        var (leftX, leftY, rightX, rightY) = lively;
        Arm(-12 + lean / 2, leftX, leftY);
        Arm(12 + lean / 2, rightX, rightY);

        void Arm(float from, float x, float y)
        {
            var (elbowX, elbowY) = ((from + x) / 2 + MathF.Sign(from) * 5, (shoulder + y) / 2 - 3);
            paint.StrokeWidth = 7.5f;
            paint.Color = Shirt;
            canvas.DrawLine(from, shoulder - 1, elbowX, elbowY, paint);
            paint.StrokeWidth = 5;
            paint.Color = Skin;
            canvas.DrawLine(elbowX, elbowY, x, y, paint);
        }
    }

    private static void Hair(SKCanvas canvas, SKPaint paint, int kind, float lean, float head)
    {
        paint.Color = (kind % 7) is 3 ? Pale : Dark;
        canvas.Save();
        canvas.ClipRect(new SKRect(lean - 12, head + 1.5f, lean + 12, head + 16));
        canvas.DrawOval(lean, head + 1, 8.4f, 10.2f, paint);
        canvas.Restore();
        if (kind % 4 == 1)
            canvas.DrawRect(lean - 8.4f, head - 10, 3.6f, 14, paint);
        if (kind % 4 == 1)
            canvas.DrawRect(lean + 4.8f, head - 10, 3.6f, 14, paint);
        if (kind % 3 != 2)
            return;
        paint.Color = Shirt;
        canvas.DrawRoundRect(lean - 8.6f, head + 3, 17.2f, 7.5f, 5, 5, paint);
        canvas.DrawRect(lean - 9.5f, head + 2, 19, 2.6f, paint);
    }
}
