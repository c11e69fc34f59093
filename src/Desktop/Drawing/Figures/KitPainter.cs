/*
 * Turns a kit id into one square picture holding the cloth and gear of a team. For settles design,
 * size and cache path at once and returns a function for the slow work. That function reads the
 * kept file or calls Paint, which goes through the places of FigureMap; On clips each one and
 * gives its painter coordinates from 0 to 1.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Presentation.Characters;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints the cloth and gear of a team, each piece at its place in one picture.</summary>
internal sealed class KitPainter
{
    private const int Size = 2048;

    private readonly Lazy<IReadOnlyDictionary<string, KitDesign>> designs = new(KitDesign.Load);

    /// <summary>A kit of the table is painted once on a machine; one of the player's own colours every time.</summary>
    /// <returns>The painting itself, which any thread can do.</returns>
    public Func<SKBitmap> For(string id)
    {
        // The shirt takes half the picture's width, the gear the rest.
        var side = 2 * CostumeLoader.rt_Width;
        if (CostumeLoader.IsCustom(id))
        {
            // Colours are looked up here, before the function is returned, so the painting works
            // on a fixed design.
            var own = designs.Value[KitDesign.Fallback].WithColours(CostumeLoader.ColoursOf(id));
            return () => Paint(own, side);
        }
        if (!designs.Value.TryGetValue(id, out var kit))
        {
            Log.Warning($"There is no kit {id}: {KitDesign.Fallback} stands in");
            // The fallback must be in the table, or this throws. Its path is then its own, so
            // unknown ids share one kept file.
            kit = designs.Value[KitDesign.Fallback];
        }
        var path = KitCache.PathOf(kit, side);
        // Find gives null for a missing, damaged or differently sized file; only then is the kit
        // painted, and Keep hands the same picture back.
        return () => KitCache.Find(path, side) ?? KitCache.Keep(path, Paint(kit, side));
    }

    private static SKBitmap Paint(KitDesign kit, int side)
    {
        var picture = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        // Places are laid out in units of Size, whatever the side: with a side of 1024, a place
        // starting at 0.5 goes to unit 1024 and lands on pixel 512.
        canvas.Scale(side / (float)Size);
        // Whatever no piece covers keeps the shirt's colour.
        canvas.Clear(SKColor.Parse(kit.Shirt));
        On(canvas, FigureMap.Shirt, brush => ShirtPainter.Paint(brush, kit));
        On(canvas, FigureMap.Sleeve, brush => PaintSleeve(brush, kit));
        On(canvas, FigureMap.Collar, brush => brush.Fill(kit.Second).Fill(0, 0.76f, 1, 0.06f, kit.Trim));
        On(canvas, FigureMap.RightLeg, brush => PaintLeg(brush, kit));
        On(canvas, FigureMap.LeftLeg, brush => PaintLeg(brush, kit));
        On(canvas, FigureMap.Cap, brush => PaintHeadGear(brush, kit, rim: 0.50f));
        On(canvas, FigureMap.Helmet, brush => PaintHeadGear(brush, kit, rim: 0.52f));
        On(canvas, FigureMap.Hat, brush => PaintHeadGear(brush, kit, rim: 0.42f));
        On(canvas, FigureMap.Shoe, GearPainter.PaintShoe);
        On(canvas, FigureMap.Pad, brush => GearPainter.PaintPad(brush, kit));
        On(canvas, FigureMap.KeeperPad, brush => GearPainter.PaintPad(brush, kit));
        On(canvas, FigureMap.Glove, brush => GearPainter.PaintGlove(brush, kit));
        On(canvas, FigureMap.KeeperGlove, brush => GearPainter.PaintGlove(brush, kit));
        On(canvas, FigureMap.Bat, GearPainter.PaintBat);
        On(canvas, FigureMap.Metal, brush => brush.Fill("#2B3038"));
        return picture;
    }

    private static void On(SKCanvas canvas, Vector4 place, Action<Brush> paint)
    {
        canvas.Save();
        var area = SKRect.Create(place.X * Size, place.Y * Size, place.Z * Size, place.W * Size);
        // Clipped before the move and the scaling, because the area is still in units of the whole
        // picture; paint can't spill onto a neighbouring piece.
        canvas.ClipRect(area);
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width, area.Height);
        using var brush = new Brush(canvas);
        paint(brush);
        canvas.Restore();
    }

    private static void PaintSleeve(Brush brush, KitDesign kit)
    {
        // The band starts at 0.90 and the thin line ends at 0.887, so a little cloth shows between
        // them.
        brush.Fill(kit.Pattern is "shoulders" or "sides" ? kit.Second : kit.Shirt)
            .Fill(0, 0.90f, 1, 0.10f, kit.Trim).Fill(0, 0.865f, 1, 0.022f, kit.Trim);
    }

    // Across: inner seam, back, outer seam, front.
    private static void PaintLeg(Brush brush, KitDesign kit)
    {
        // The stripe runs from 0.455 to 0.545 and each trim overlaps it by 0.002, which leaves no
        // gap of trouser colour.
        brush.Fill(kit.Trousers).Fill(0.455f, 0, 0.09f, 1, kit.Second).Fill(0.445f, 0, 0.012f, 1, kit.Trim).Fill(0.543f, 0, 0.012f, 1, kit.Trim);
    }

    private static void PaintHeadGear(Brush brush, KitDesign kit, float rim)
    {
        brush.Fill(kit.Shirt).Fill(0, rim, 1, 0.02f, kit.Trim);
        // The smaller disc covers the middle of the larger, leaving a ring of trim.
        brush.Disc(kit.Trim, 0.5f, 0.34f, 0.045f, 0.115f).Disc(kit.Second, 0.5f, 0.34f, 0.032f, 0.085f);
    }
}
