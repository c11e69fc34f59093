using System.Numerics;
using Framework;
using Framework.Tweens;
using Framework.Ui;
using Game.Engine;

namespace Game.Hud;

// A strip from too early, on the left, to too late. After the shot a marker runs to where the bat met the ball.
public abstract partial class MatchHud
{
    private const float MarkerRuns = 0.3f;
    private const float MarkerRunsToLateEnd = 0.5f;
    private const float LabelPops = 0.1f;

    public Panel _BattingTimingMeterObj = null!;
    public Panel _BattingTimingEarly = null!;
    public Panel _BattingTimingLate = null!;
    public Panel _BattingTimingPerfact = null!;
    public Widget _BattingTimingMarker = null!;
    public Label _BattingTimingText = null!;

    private BattingTimingMeter Meter => Path.TimingMeter;

    private float MeterWidth => _BattingTimingMeterObj.Size.X;

    public void EnableBattingTimingMeter(bool aIsShow)
    {
        _BattingTimingMeterObj.Object.IsActive = aIsShow;
        if (aIsShow)
            ResetTimingMeter();
    }

    /// <summary>Lays out the windows of the delivery that comes. A hidden meter has no width, so it waits until it is shown.</summary>
    public void ResetTimingMeter()
    {
        if (!_BattingTimingMeterObj.IsActive)
            return;
        Place(_BattingTimingEarly, Meter.EarlyTimeRegionX, 0);
        Place(_BattingTimingLate, 0, Meter.LateTimeRegionY);
        Place(_BattingTimingPerfact, Meter.PerfactTimeRegionX, Meter.PerfactTimeRegionY);
        MoveMarker(0);
    }

    public void UpdateBattingTimingMeter()
    {
        _BattingTimingMarker.Object.IsActive = true;
        var target = Math.Clamp(PlaceOf(Meter.mBattingTimeDiff), 0, 1);
        var seconds = Meter.mBattingTimeDiff < -Meter.mMaxTimeDiff ? MarkerRunsToLateEnd : MarkerRuns;
        Tween.Start(_BattingTimingMarker.Object, seconds, t => MoveMarker(target * t), Clocks.Match)
            .Replacing("run").Then(DisplayTimingMeterText);
    }

    /// <summary>Says how the shot was, if there is something to say.</summary>
    public void DisplayTimingMeterText()
    {
        var text = Meter.mBattingTimeStatusText;
        _BattingTimingText.Object.IsActive = text.Length > 0;
        _BattingTimingText.Text = text;
        Tween.Start(_BattingTimingText.Object, 2 * LabelPops, t => _BattingTimingText.Scale = new Vector2(1 + MathF.Sin(t * MathF.PI)), Clocks.Match)
            .Ease(Ease.Linear).Replacing("pop");
    }

    private void RestTimingMeter()
    {
        Tween.Stop(_BattingTimingMarker.Object);
        _BattingTimingMarker.Object.IsActive = false;
        _BattingTimingText.Object.IsActive = false;
        EnableBattingTimingMeter(false);
    }

    /// <summary>0 at the early end of the meter, 1 at the late one.</summary>
    private float PlaceOf(float difference) => (1 - difference / Meter.mMaxTimeDiff) / 2;

    private void MoveMarker(float place) => _BattingTimingMarker.Offset = new Vector2((place - 0.5f) * MeterWidth, 0);

    private void Place(Widget band, float earlyEnd, float lateEnd) =>
        band.Margin = new Edges(PlaceOf(earlyEnd) * MeterWidth, 0, (1 - PlaceOf(lateEnd)) * MeterWidth, 0);
}
