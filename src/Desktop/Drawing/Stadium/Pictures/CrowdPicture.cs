using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>Paints the people of the stands: eight across; sitting, cheering, sitting, cheering upwards.</summary>
internal static class CrowdPicture
{
    public const int Across = 8;
    public const int Rows = 4;

    private const int CellWidth = 128;
    private const int CellHeight = 256;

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
                    canvas.Scale(2.4f, -2.4f);
                    using var person = new SpectatorPainter(canvas, column + row / 2 * Across, cheers: row % 2 == 1);
                    person.Paint();
                    canvas.Restore();
                }
            }
        }
        return Painting.Load(bitmap);
    }
}
