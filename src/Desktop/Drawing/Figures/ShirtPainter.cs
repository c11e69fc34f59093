namespace Desktop.Drawing.Figures;

/// <summary>Paints the trunk of a shirt, unrolled: the chest is at a quarter of its width and the back at three quarters.</summary>
internal static class ShirtPainter
{
    private const float Chest = 0.25f;

    /// <summary>A shirt is wider round than it is high, in the picture and on the man.</summary>
    private const float Narrow = 0.74f;

    public static void Paint(Brush brush, KitDesign kit)
    {
        brush.Fill(kit.Shirt);
        Weave(brush, kit);
        OnBothSides(brush, half => PaintHalf(half, kit));
        PaintPlacket(brush, kit);
        PaintBadge(brush, kit);
        if (kit.Sponsor.Length > 0)
            brush.Text(kit.Sponsor, kit.Lettering, Chest, 0.470f, 0.054f, Narrow, widest: 0.155f);
        brush.Fill(0, 0.955f, 1, 0.012f, kit.Trim);
    }

    // Bars woven into the cloth in nearly its own colour.
    private static void Weave(Brush brush, KitDesign kit)
    {
        for (var bar = -4; bar < 26; bar++)
            brush.Shape(Brush.Thin(kit.Second, bar % 2 == 0 ? 0.16f : 0.07f), (bar * 0.04f, 1), (bar * 0.04f + 0.02f, 1), (bar * 0.04f + 0.16f, 0.42f), (bar * 0.04f + 0.14f, 0.42f));
        brush.Fade(kit.Shirt, 0.95f, 0.45f);
    }

    /// <summary>Across: 0 is the middle of the chest, 0.5 the flank, 1 the middle of the back.</summary>
    private static void OnBothSides(Brush brush, Action<Brush> paint)
    {
        foreach (var (start, width) in new[] { (Chest, 0.5f), (Chest, -0.5f), (1 + Chest, -0.5f) })
        {
            brush.Canvas.Save();
            brush.Canvas.Translate(start, 0);
            brush.Canvas.Scale(width, 1);
            paint(brush);
            brush.Canvas.Restore();
        }
    }

    private static void PaintHalf(Brush half, KitDesign kit)
    {
        switch (kit.Pattern)
        {
            case "sides":
                half.Shape(kit.Second, (0.45f, 0.30f), (0.55f, 0.30f), (0.60f, 0.62f), (0.68f, 1), (0.32f, 1), (0.40f, 0.62f));
                half.Line(kit.Trim, 0.010f, (0.45f, 0.30f), (0.40f, 0.62f), (0.32f, 1)).Line(kit.Trim, 0.010f, (0.55f, 0.30f), (0.60f, 0.62f), (0.68f, 1));
                break;
            case "chest":
                half.Fill(0, 0.385f, 1, 0.125f, kit.Second).Fill(0, 0.372f, 1, 0.010f, kit.Trim).Fill(0, 0.510f, 1, 0.010f, kit.Trim);
                break;
            case "shoulders":
                half.Shape(kit.Second, (0, 0), (1, 0), (1, 0.22f), (0.5f, 0.36f), (0, 0.27f)).Line(kit.Trim, 0.011f, (0, 0.27f), (0.5f, 0.36f), (1, 0.22f));
                half.Shape(kit.Second, (0.46f, 0.3f), (0.54f, 0.3f), (0.60f, 1), (0.40f, 1));
                break;
            case "hoops":
                // Not over the back: a white number would be lost on light hoops.
                for (var hoop = 0; hoop < 4; hoop++)
                    half.Fill(0, 0.36f + hoop * 0.155f, 0.68f, 0.072f, kit.Second);
                break;
            case "sash":
                half.Shape(kit.Second, (0, 0.70f), (0.5f, 0.34f), (0.5f, 0.50f), (0, 0.88f)).Shape(kit.Second, (0.5f, 0.34f), (1, 0.70f), (1, 0.88f), (0.5f, 0.50f));
                half.Line(kit.Trim, 0.010f, (0, 0.70f), (0.5f, 0.34f), (1, 0.70f)).Line(kit.Trim, 0.010f, (0, 0.88f), (0.5f, 0.50f), (1, 0.88f));
                break;
            case "fade":
                half.Fade(kit.Second, 0.40f, 1);
                break;
        }
    }

    private static void PaintPlacket(Brush brush, KitDesign kit)
    {
        brush.Fill(Chest - 0.014f, 0.05f, 0.028f, 0.19f, kit.Second);
        for (var button = 0; button < 2; button++)
            brush.Disc(kit.Trim, Chest, 0.16f + button * 0.05f, 0.006f * Narrow, 0.006f);
    }

    // Over the heart: a shield with a ball on it.
    private static void PaintBadge(Brush brush, KitDesign kit)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(Chest + 0.058f, 0.272f);
        brush.Canvas.Scale(0.058f * Narrow, 0.078f);
        brush.Shape(kit.Trim, (0.08f, 0.06f), (0.5f, 0), (0.92f, 0.06f), (0.90f, 0.60f), (0.5f, 1), (0.10f, 0.60f))
            .Shape(kit.Second, (0.18f, 0.15f), (0.5f, 0.10f), (0.82f, 0.15f), (0.80f, 0.56f), (0.5f, 0.86f), (0.20f, 0.56f))
            .Disc(kit.Trim, 0.5f, 0.42f, 0.17f, 0.16f).Line(kit.Second, 0.05f, (0.40f, 0.30f), (0.46f, 0.42f), (0.40f, 0.55f));
        brush.Canvas.Restore();
        brush.Shape(kit.Trim, (Chest - 0.115f, 0.300f), (Chest - 0.085f, 0.285f), (Chest - 0.078f, 0.300f), (Chest - 0.105f, 0.318f));
    }
}
