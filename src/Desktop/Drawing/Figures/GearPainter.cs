namespace Desktop.Drawing.Figures;

/// <summary>Paints shoes, pads, gloves and bats.</summary>
internal static class GearPainter
{
    private const string Willow = "#E3C690";
    private const string White = "#F3F2EC";

    // Across: heel to toe. The outside is on the upper half and the inside on the lower one, sole to sole.
    public static void PaintShoe(Brush brush)
    {
        brush.Fill(White);
        foreach (var (sole, way) in new[] { (0f, 1f), (1f, -1f) })
        {
            float Up(float share) => sole + way * share / 2;
            brush.Shape("#2C6FD1", (0.28f, Up(0.62f)), (0.40f, Up(0.62f)), (0.56f, Up(0.20f)), (0.44f, Up(0.20f)))
                .Shape("#2C6FD1", (0.48f, Up(0.56f)), (0.56f, Up(0.54f)), (0.68f, Up(0.20f)), (0.60f, Up(0.20f)))
                .Fill(0, Math.Min(sole, Up(0.17f)), 1, 0.085f, "#C9CCD2").Fill(0, Math.Min(sole, Up(0.06f)), 1, 0.03f, "#4A4F58");
        }
    }

    public static void PaintPad(Brush brush, KitDesign kit)
    {
        brush.Fill(White);
        for (var rib = -2; rib <= 2; rib++)
            brush.Fill(0.5f + rib * 0.154f - 0.004f, 0.40f, 0.008f, 0.52f, "#C8C8C4");
        brush.Fill(0, 0.085f, 1, 0.030f, kit.Second).Fill(0, 0.37f, 1, 0.012f, "#BDBDB8").Fill(0, 0.93f, 1, 0.02f, kit.Second);
        brush.Fill(0, 0.72f, 0.16f, 0.03f, "#D8D8D4").Fill(0.84f, 0.72f, 0.16f, 0.03f, "#D8D8D4");
    }

    // Across: cuff to fingertips. The back of the hand is on the upper half, the palm on the lower one.
    public static void PaintGlove(Brush brush, KitDesign kit)
    {
        brush.Fill(White).Fill(0, 0, 0.20f, 1, kit.Second).Fill(0.20f, 0, 0.02f, 1, kit.Trim).Fill(0.24f, 0.5f, 0.76f, 0.5f, "#D9CDB4");
    }

    // The face is the left half, the back the right one; the handle comes first.
    public static void PaintBat(Brush brush)
    {
        brush.Fill(Willow);
        for (var grain = 0; grain < 9; grain++)
            brush.Fill(0.04f + grain * 0.055f, 0.33f, 0.006f, 0.67f, "#C9A468").Fill(0.54f + grain * 0.055f, 0.33f, 0.006f, 0.67f, "#C9A468");
        brush.Fill(0, 0, 1, 0.355f, "#C8352E");
        for (var ring = 0; ring < 16; ring++)
            brush.Fill(0, 0.015f + ring * 0.021f, 1, 0.005f, "#9C231E");
        Sticker(brush, 0.02f);
        Sticker(brush, 0.52f);
        brush.Fill(0, 0.965f, 1, 0.035f, "#3A3A3A");
    }

    private static void Sticker(Brush brush, float left)
    {
        brush.Shape("#1D2F6F", (left, 0.43f), (left + 0.46f, 0.41f), (left + 0.46f, 0.60f), (left, 0.64f))
            .Shape("#FF9E1B", (left, 0.655f), (left + 0.46f, 0.615f), (left + 0.46f, 0.635f), (left, 0.675f))
            .Shape("#FFFFFF", (left + 0.12f, 0.48f), (left + 0.23f, 0.46f), (left + 0.34f, 0.48f), (left + 0.23f, 0.58f));
    }
}
