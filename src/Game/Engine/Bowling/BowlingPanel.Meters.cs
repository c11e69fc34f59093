/*
 * Turns the percentages that a BowlingUIController gives for its meters into shapes on the panel.
 * Show calls LayOutDial and LayOutSpeedBar at each step once a delivery is chosen, while AfterTick
 * calls MoveNeedles on every pass. The dial converts percent to degrees, the bar converts percent
 * to points, and zones and needle share each factor so that they line up.
 */
using System.Numerics;
using Framework.Ui;

namespace Game.Engine;

// The dial for swing or spin, and the speed bar with the no-ball zone on top.
public sealed partial class BowlingPanel
{
    /// <summary>
    /// 100 percent comes to 90 degrees, a quarter turn.
    /// </summary>
    private const float DegreesPerPercent = 0.9f;

    public Panel SwingSpinPanel = null!;

    /// <summary>Drawn for the right half, and mirrored for the left.</summary>
    public Panel _Dial = null!;
    public Picture _PoorArc = null!;
    public Picture _GoodArc = null!;
    public Picture _PerfectArc = null!;
    public Panel SpinSwingNeedle = null!;

    public Panel SpeedPanel = null!;
    public Panel SpeedNeedleParent = null!;
    public Panel GoodSpeedAreaPanel = null!;
    public Panel PerfectSpeedAreaPanel = null!;
    public Panel NoBallPanel = null!;
    public Panel SpeedNeedle = null!;
    public Label _BowlerMinSpeedTxt = null!;
    public Label _BowlerMaxSpeedTxt = null!;

    private float PointsPerPercent => SpeedNeedleParent.Height.Value / 100;

    private void LayOutDial(BowlingUIController from)
    {
        _Dial.Scale = new Vector2(-from.DialSide, 1);
        Lay(_PoorArc, from.DialMeter.Whole);
        Lay(_GoodArc, from.DialMeter.Good);
        Lay(_PerfectArc, from.DialMeter.Perfect);

        // Amount is a share of the full circle: a band from 20 to 60 gives an angle of -18 and an
        // amount of 36 / 360 = 0.1.
        static void Lay(Picture arc, Band band) =>
            (arc.Angle, arc.Amount) = (-band.From * DegreesPerPercent, (band.To - band.From) * DegreesPerPercent / 360);
    }

    private void LayOutSpeedBar(BowlingUIController from)
    {
        NoBallPanel.Height = BowlingUIController.NoBallZone * SpeedNeedleParent.Height.Value;
        Lay(GoodSpeedAreaPanel, from.SpeedMeter.Good);
        Lay(PerfectSpeedAreaPanel, from.SpeedMeter.Perfect);
        _BowlerMinSpeedTxt.Text = I2Utility.Format("KEY_HUD_KMPH", MathF.Round(from.SpeedRangeKmph.From));
        _BowlerMaxSpeedTxt.Text = I2Utility.Format("KEY_HUD_KMPH", MathF.Round(from.SpeedRangeKmph.To));

        // The margins cut away what lies outside the band: on a bar of 200 points, 40 to 70 leaves
        // 60 above and 80 below.
        void Lay(Panel area, Band band) => area.Margin = new Edges(0, (100 - band.To) * PointsPerPercent, 0, band.From * PointsPerPercent);
    }

    private void MoveNeedles(BowlingUIController from)
    {
        if (SwingSpinPanel.IsActive)
            SpinSwingNeedle.Angle = -from.DialNeedle * DegreesPerPercent;
        // Counted from the middle of the bar, so 50 gives no offset, and a value over 100 carries
        // the needle into the no-ball zone.
        if (SpeedPanel.IsActive)
            SpeedNeedle.Offset = new Vector2(0, (from.SpeedNeedle - 50) * PointsPerPercent);
    }
}
