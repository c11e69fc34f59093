/*
 * Checks how a timing difference is sorted into too early, early, perfect, late or too late.
 * ResetTimingMeter lays out the windows and has to run before UpdateBattingTimingStatus is asked.
 * xUnit makes a new instance of the class for every case, so no layout or loft setting carries
 * over in the shared meter.
 */
using Game.Engine;
using static Game.Engine.TimingDataHolder;

namespace Game.Tests.Engine;

public class BattingTimingMeterTests
{
    private readonly BattingTimingMeter meter = new();

    [Theory]
    [InlineData(0.1f, TimingStatus.ePerfact, "KEY_METER_PERFECT")]
    [InlineData(-0.1f, TimingStatus.ePerfact, "KEY_METER_PERFECT")]
    [InlineData(0.101f, TimingStatus.eEarly, "")]
    [InlineData(0.4f, TimingStatus.eEarly, "")]
    [InlineData(0.401f, TimingStatus.eTooEarly, "KEY_METER_EARLY")]
    [InlineData(-0.3f, TimingStatus.eLate, "")]
    [InlineData(-0.301f, TimingStatus.eTooLate, "KEY_METER_LATE")]
    public void Each_difference_has_its_window_and_the_better_one_counts_where_two_meet(float early, TimingStatus expected, string label)
    {
        // With a maximum of 1, percentages turn straight into differences: perfect runs from 0.1
        // to -0.1, early up to 0.4, late down to -0.3. The ends belong to their window, so 0.4 is
        // early and 0.401 too early. 0.1 lies in both the early and the perfect window, and
        // perfect wins.
        LayOut();
        Assert.Equal(expected, meter.UpdateBattingTimingStatus(early, 0));
        Assert.Equal(label, meter.mBattingTimeStatusText);
        Assert.Equal(early, meter.mBattingTimeDiff);
    }

    [Fact]
    public void A_lofted_shot_must_be_timed_better_until_loft_is_off_again()
    {
        LayOut();
        meter.UpdateTimingMeterInCaseOfLoft(true);
        // 0.095 is just inside the usual perfect window, which ends at 0.1. Loft narrows that
        // window, so the same difference is merely early until loft is switched off.
        Assert.Equal(TimingStatus.eEarly, meter.UpdateBattingTimingStatus(0.095f, 0));
        meter.UpdateTimingMeterInCaseOfLoft(false);
        Assert.Equal(TimingStatus.ePerfact, meter.UpdateBattingTimingStatus(0.095f, 0));
    }

    [Fact]
    public void A_batsman_for_whom_the_table_has_no_row_gets_the_usual_windows()
    {
        // Without windows the meter falls back on its own, so all five outcomes must still be
        // reachable.
        meter.ResetTimingMeter(UsualMaxTime, windows: null, loftIsHarder: true);

        Assert.Equal(
            [TimingStatus.eTooEarly, TimingStatus.eEarly, TimingStatus.ePerfact, TimingStatus.eLate, TimingStatus.eTooLate],
            new[] { 0.5f, 0.3f, 0.05f, -0.2f, -0.4f }.Select(early => meter.UpdateBattingTimingStatus(early, 0)));
    }

    private void LayOut() => meter.ResetTimingMeter(
        max: 1,
        [Window(TimingStatus.ePerfact, 10, -10), Window(TimingStatus.eEarly, 40, 0), Window(TimingStatus.eLate, 0, -30)],
        loftIsHarder: true);

    /// <summary>
    /// The early end comes first and is the larger number, as differences fall from early to late.
    /// </summary>
    private static BattingTimingDataPerTimeStatus Window(TimingStatus status, float early, float late) =>
        new() { _TargetTimeStatus = status, _PercentageTime = new(early, late) };
}
