/*
 * Keeps the bowler's part of the score bar, which switches between two panels. UpdateBowlerData
 * writes the name, figures and bowling type from the match; ShowBowler brings up the idle panel;
 * ShowDelivery reads the speed and kind of the current ball from the bowling controls, writes them
 * and then brings up the other panel. Show does the switch for both.
 */
using Framework.Ui;
using Game.Engine;
using Game.Match;
using static System.FormattableString;

namespace Game.Hud;

/// <summary>Who bowls and what it has cost him; once the ball has left his hand, what kind of ball it is.</summary>
public sealed class BowlerLine : HudPart
{
    private const int FastestKmph = 200;

    // Made beforehand, because they are shown while the ball is in play.
    private static readonly string[] Speeds = [.. Enumerable.Range(0, FastestKmph + 1).Select(static speed => I2Utility.Format("KEY_HUD_KMPH", speed))];
    /// <summary>
    /// Indexed by the enum's numeric value, so the members must be numbered from 0 without gaps;
    /// value 0 has the empty text.
    /// </summary>
    private static readonly string[] Verdicts = ["", .. Enum.GetNames<eBowlingSelectionType>().Skip(1).Select(static name => I2Utility.GetTermValue($"KEY_HUD_BOWLED_{name}"))];

    public Panel _BowlerBallIdlePanel = null!;
    public Label _TextBowlerName = null!;
    public Label _TextBowlerSpeed = null!;
    public Label _BowlerFiguresTxt = null!;

    public Panel _BowlerBallReleasePanel = null!;
    public Label _BowlerSpeedTxt = null!;
    public Panel _MovementPanel = null!;
    public Label _BowlerSpinSwingTypeTxt = null!;
    public Label _BowlerSwingTypeTxt = null!;
    public Label _BowlerReleaseTypeTxt = null!;

    internal void UpdateBowlerData(Bowler bowler)
    {
        _TextBowlerName.Text = bowler.mAssignedCricketer._Name;
        _TextBowlerSpeed.Term = bowler.mAssignedCricketer._BowlingType.ToString();
        _BowlerFiguresTxt.Object.IsActive = Hud.Mode.Has(HudFeatures.BowlersFigures);
        _BowlerFiguresTxt.Text = Invariant($"{bowler.mWicket}-{bowler.mRun} ({bowler.Overs})");
        // Depends on the man and not on the ball, so it is written here and not in ShowDelivery.
        _BowlerSpinSwingTypeTxt.Term = NextBall.Spins(bowler.mAssignedCricketer) ? "KEY_HUD_SPIN" : "KEY_HUD_SWING";
    }

    internal void ShowBowler() => Show(isReleased: false);

    internal void ShowDelivery()
    {
        var controls = Hud._bowlingUIController;
        // A speed of 143.6 rounds to entry 144; one above 200 shows the last entry, since the
        // array ends there.
        _BowlerSpeedTxt.Text = Speeds[Math.Clamp((int)MathF.Round(controls.currBallSpeed), 0, FastestKmph)];
        _MovementPanel.Object.IsActive = controls.currSpinSwingSelectionType != eBowlingSelectionType.None;
        _BowlerSwingTypeTxt.Text = Verdicts[(int)controls.currSpinSwingSelectionType];
        _BowlerReleaseTypeTxt.Text = Verdicts[(int)controls.currSpeedSelectionType];
        Show(isReleased: true);
    }

    private void Show(bool isReleased)
    {
        _BowlerBallReleasePanel.Object.IsActive = isReleased;
        _BowlerBallIdlePanel.Object.IsActive = !isReleased;
    }
}
