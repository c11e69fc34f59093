using System.Numerics;
using Framework;
using Framework.Animation;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints the cloth and gear of a team, each piece at its place in one picture.</summary>
internal sealed class KitPainter
{
    private const int Size = 1024;

    private readonly Lazy<IReadOnlyDictionary<string, KitDesign>> designs = new(KitDesign.Load);

    public SKBitmap Paint(string id)
    {
        if (!designs.Value.TryGetValue(id, out var kit))
        {
            Log.Warning($"There is no kit {id}: {KitDesign.Fallback} stands in");
            kit = designs.Value[KitDesign.Fallback];
        }
        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColor.Parse(kit.Shirt));
        On(canvas, FigureMap.Shirt, brush => PaintShirt(brush, kit));
        On(canvas, FigureMap.Sleeve, brush => PaintSleeve(brush, kit));
        On(canvas, FigureMap.Collar, brush => brush.Fill(kit.Second).Fill(0, 0.30f, 1, 0.05f, kit.Trim));
        On(canvas, FigureMap.Trousers, brush => PaintTrousers(brush, kit));
        On(canvas, FigureMap.HeadGear, brush => PaintHeadGear(brush, kit));
        On(canvas, FigureMap.Shoe, GearPainter.PaintShoe);
        On(canvas, FigureMap.Pad, brush => GearPainter.PaintPad(brush, kit));
        On(canvas, FigureMap.Glove, brush => GearPainter.PaintGlove(brush, kit));
        On(canvas, FigureMap.Bat, GearPainter.PaintBat);
        PaintBadge(canvas, kit);
        On(canvas, FigureMap.Metal, brush => brush.Fill("#2B3038"));
        return picture;
    }

    private static void On(SKCanvas canvas, Vector4 place, Action<Brush> paint)
    {
        canvas.Save();
        var area = SKRect.Create(place.X * Size, place.Y * Size, place.Z * Size, place.W * Size);
        canvas.ClipRect(area);
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width, area.Height);
        using var brush = new Brush(canvas);
        paint(brush);
        canvas.Restore();
    }

    private static void PaintBadge(SKCanvas canvas, KitDesign kit)
    {
        var around = FigureMap.Badge + new Vector4(-FigureMap.Badge.Z / 2, -FigureMap.Badge.W, FigureMap.Badge.Z, FigureMap.Badge.W * 2);
        On(canvas, around, static brush => brush.Canvas.Clear(SKColors.Transparent));
        On(canvas, FigureMap.Badge, brush => brush
            .Shape(kit.Trim, (0.08f, 0.06f), (0.5f, 0), (0.92f, 0.06f), (0.90f, 0.60f), (0.5f, 1), (0.10f, 0.60f))
            .Shape(kit.Second, (0.18f, 0.15f), (0.5f, 0.10f), (0.82f, 0.15f), (0.80f, 0.56f), (0.5f, 0.86f), (0.20f, 0.56f))
            .Disc(kit.Trim, 0.5f, 0.42f, 0.16f, 0.15f));
    }

    // Across: 0 is the middle of the front, 0.5 the flank, 1 the middle of the back.
    private static void PaintShirt(Brush brush, KitDesign kit)
    {
        brush.Fill(kit.Shirt);
        switch (kit.Pattern)
        {
            case "sides":
                brush.Shape(kit.Second, (0.38f, 0.16f), (0.62f, 0.16f), (0.60f, 0.60f), (0.70f, 1), (0.30f, 1), (0.40f, 0.60f));
                brush.Line(kit.Trim, 0.012f, (0.38f, 0.16f), (0.40f, 0.60f), (0.30f, 1));
                brush.Line(kit.Trim, 0.012f, (0.62f, 0.16f), (0.60f, 0.60f), (0.70f, 1));
                break;
            case "chest":
                brush.Fill(0, 0.34f, 1, 0.13f, kit.Second).Fill(0, 0.33f, 1, 0.012f, kit.Trim).Fill(0, 0.47f, 1, 0.012f, kit.Trim);
                break;
            case "shoulders":
                brush.Shape(kit.Second, (0, 0), (1, 0), (1, 0.20f), (0.5f, 0.30f), (0, 0.20f));
                brush.Line(kit.Trim, 0.014f, (0, 0.20f), (0.5f, 0.30f), (1, 0.20f));
                break;
            case "hoops":
                for (var hoop = 0; hoop < 4; hoop++)
                    brush.Fill(0, 0.28f + hoop * 0.17f, 1, 0.075f, kit.Second);
                break;
            case "sash":
                brush.Shape(kit.Second, (0, 0.62f), (0.5f, 0.26f), (0.5f, 0.42f), (0, 0.80f));
                brush.Line(kit.Trim, 0.012f, (0, 0.62f), (0.5f, 0.26f)).Line(kit.Trim, 0.012f, (0, 0.80f), (0.5f, 0.42f));
                break;
            case "fade":
                brush.Fade(kit.Second, 0.35f, 1);
                break;
        }
        brush.Fill(0, 0.955f, 1, 0.02f, kit.Trim);
    }

    private static void PaintSleeve(Brush brush, KitDesign kit)
    {
        brush.Fill(kit.Pattern is "shoulders" or "sides" ? kit.Second : kit.Shirt)
            .Fill(0, 0.88f, 1, 0.12f, kit.Trim).Fill(0, 0.85f, 1, 0.03f, kit.Shirt);
    }

    private static void PaintTrousers(Brush brush, KitDesign kit)
    {
        brush.Fill(kit.Trousers).Fill(0, 0, 0.075f, 1, kit.Second).Fill(0.075f, 0, 0.018f, 1, kit.Trim);
    }

    private static void PaintHeadGear(Brush brush, KitDesign kit)
    {
        brush.Fill(kit.Shirt).Fill(0, 0.52f, 1, 0.05f, kit.Trim);
        brush.Disc(kit.Trim, 0, 0.34f, 0.075f, 0.105f).Disc(kit.Second, 0, 0.34f, 0.05f, 0.075f);
    }
}
