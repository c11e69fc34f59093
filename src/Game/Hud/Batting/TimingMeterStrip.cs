using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;
using Game.Engine;

namespace Game.Hud;

/// <summary>A strip from too early, on the left, to too late. After the shot a marker runs to where the bat met the ball.</summary>
public sealed class TimingMeterStrip : HudPart
{
    private const float MarkerRuns = 0.3f;
    private const float MarkerStaysAtEarlyEnd = 0.2f;
    private const float MarkerRunsToLateEnd = 0.5f;
    private const float LabelPops = 0.2f;
    private const float RewardShines = 0.5f;

    /// <summary>Seconds after the hit from which the flying ball has the picture to itself.</summary>
    private const float LeavesToBallAfter = 0.8f;

    public Panel _BattingTimingMeterObj = null!;
    public Panel _BattingTimingEarly = null!;
    public Panel _BattingTimingLate = null!;
    public Panel _BattingTimingPerfact = null!;
    public Widget _BattingTimingMarker = null!;
    public Label _BattingTimingText = null!;

    /// <summary>Bursts behind the label of a perfect shot.</summary>
    public Widget _PerfectShine = null!;

    /// <summary>What the label says of a perfect shot, and of any other.</summary>
    public Rgba _PerfectColour;
    public Rgba _MistimedColour;

    private BattingTimingMeter Meter => Path.TimingMeter;

    private float MeterWidth => _BattingTimingMeterObj.Width.Value;

    private bool IsPerfect => Path.mCurrentTimingStatus == TimingStatus.ePerfact && Path.mCurrentBallResult == BallResult.eHit && Path.IsEdge == Edge.None;

    public void Show(bool shown)
    {
        RestMarker();
        _BattingTimingMeterObj.Object.IsActive = shown;
    }

    /// <summary>Lays out the windows of the delivery that comes.</summary>
    public void LayOut()
    {
        Place(_BattingTimingEarly, Meter.EarlyTimeRegionX, 0);
        Place(_BattingTimingLate, 0, Meter.LateTimeRegionY);
        Place(_BattingTimingPerfact, Meter.PerfactTimeRegionX, Meter.PerfactTimeRegionY);
    }

    public void RunMarker()
    {
        if (!_BattingTimingMeterObj.IsActive)
            return;
        var difference = Meter.mBattingTimeDiff / Meter.mMaxTimeDiff;
        var target = Math.Clamp(PlaceOf(Meter.mBattingTimeDiff), 0, 1);
        var seconds = difference > 1 ? MarkerStaysAtEarlyEnd : difference < -1 ? MarkerRunsToLateEnd : MarkerRuns;
        _BattingTimingMarker.Object.IsActive = true;
        Tween.Start(_BattingTimingMarker.Object, seconds, (strip: this, target), static (run, t) => run.strip.MoveMarker(run.target * t), Clocks.Match)
            .Then(static run => run.strip.DisplayTimingMeterText()).Replacing("run");
        Tween.Call(Object, LeavesToBallAfter, this, static strip => strip.LeaveToBall(), Clocks.Match).Replacing("leave");
    }

    /// <summary>The strip lies where a camera that follows the ball shows it. At the pitch it can stay.</summary>
    private void LeaveToBall()
    {
        if (Engine.coreCameraScriptRef.followCamStatus)
            Show(false);
    }

    /// <summary>Says how the shot was, if there is something to say.</summary>
    private void DisplayTimingMeterText()
    {
        var text = Meter.mBattingTimeStatusText;
        _BattingTimingText.Object.IsActive = text.Length > 0;
        _BattingTimingText.Term = text;
        _BattingTimingText.Colour = IsPerfect ? _PerfectColour : _MistimedColour;
        Tween.Start(_BattingTimingText.Object, LabelPops, _BattingTimingText, static (label, t) => label.Scale = new Vector2(1 + MathF.Sin(t * MathF.PI)), Clocks.Match)
            .Ease(Ease.Linear).Replacing("pop");
        if (IsPerfect)
            RewardPerfectShot();
    }

    private void RewardPerfectShot()
    {
        Hud.RewardPerfectShot();
        _PerfectShine.Object.IsActive = true;
        Tween.Start(_PerfectShine.Object, RewardShines, _PerfectShine, static (shine, t) =>
        {
            shine.Scale = new Vector2(0.4f + t);
            shine.Tint = Rgba.White.WithAlpha(1 - t);
        }, Clocks.Match).Replacing("shine");
    }

    private void RestMarker()
    {
        Tween.Stop(_BattingTimingMarker.Object);
        _BattingTimingMarker.Object.IsActive = _BattingTimingText.Object.IsActive = _PerfectShine.Object.IsActive = false;
        MoveMarker(0);
    }

    /// <summary>0 at the early end of the meter, 1 at the late one.</summary>
    private float PlaceOf(float difference) => (1 - difference / Meter.mMaxTimeDiff) / 2;

    private void MoveMarker(float place) => _BattingTimingMarker.Offset = new Vector2((place - 0.5f) * MeterWidth, 0);

    private void Place(Widget band, float earlyEnd, float lateEnd) =>
        band.Margin = new Edges(PlaceOf(earlyEnd) * MeterWidth, 0, (1 - PlaceOf(lateEnd)) * MeterWidth, 0);
}
