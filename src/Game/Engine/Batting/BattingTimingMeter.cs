namespace Game.Engine;

/// <summary>
/// How early or late a shot may be in this delivery, and how the last one was. Differences are seconds: above 0
/// the bat was early. Each region reaches from Y, its late end, to X, its early end. The HUD draws what is here.
/// </summary>
public sealed class BattingTimingMeter
{
    /// <summary>A lofted shot has to be met that much better.</summary>
    private const float LoftedPart = 0.9f;

    /// <summary>Seconds from the middle of the meter to either end.</summary>
    public float mMaxTimeDiff = 0.7f;

    public float PerfactTimeRegionX = 0.1f;
    public float PerfactTimeRegionY = -0.09f;
    public float EarlyTimeRegionX = 0.4f;
    public float EarlyTimeRegionY;
    public float LateTimeRegionX;
    public float LateTimeRegionY = -0.3f;

    public float mBattingTimeDiff;

    /// <summary>The key of what the meter says when its marker has stopped; often nothing.</summary>
    public string mBattingTimeStatusText = "";

    private CoustomVector perfect = new(0.1f, -0.09f);
    private float loftedPart = LoftedPart;

    /// <summary>Takes the windows of a new delivery, in percent of half the meter; without any it keeps those it has.</summary>
    public void ResetTimingMeter(float max, List<TimingDataHolder.BattingTimingDataPerTimeStatus>? windows, bool loftIsHarder)
    {
        mMaxTimeDiff = max;
        loftedPart = loftIsHarder ? LoftedPart : 1;
        perfect = Seconds(TimingStatus.ePerfact) ?? perfect;
        if (Seconds(TimingStatus.eEarly) is { } early)
            (EarlyTimeRegionX, EarlyTimeRegionY) = (early.x, early.y);
        if (Seconds(TimingStatus.eLate) is { } late)
            (LateTimeRegionX, LateTimeRegionY) = (late.x, late.y);
        UpdateTimingMeterInCaseOfLoft(false);
        mBattingTimeDiff = 0;
        mBattingTimeStatusText = "";

        CoustomVector? Seconds(TimingStatus status) => TimingDataHolder.GetPercentageValue(windows, status) is { } part
            ? new CoustomVector(part.x * max / 100, part.y * max / 100)
            : null;
    }

    public void UpdateTimingMeterInCaseOfLoft(bool aLoftStatus)
    {
        var part = aLoftStatus ? loftedPart : 1;
        PerfactTimeRegionX = perfect.x * part;
        PerfactTimeRegionY = perfect.y * part;
    }

    /// <param name="aReachTime">Seconds until the ball is where the shot meets it.</param>
    /// <param name="aAnimTime">Seconds until the bat is there.</param>
    public TimingStatus UpdateBattingTimingStatus(float aReachTime, float aAnimTime)
    {
        var difference = aReachTime - aAnimTime;
        mBattingTimeDiff = difference;
        var status =
            PerfactTimeRegionY <= difference && difference <= PerfactTimeRegionX ? TimingStatus.ePerfact
            : EarlyTimeRegionY <= difference && difference <= EarlyTimeRegionX ? TimingStatus.eEarly
            : LateTimeRegionY <= difference && difference <= LateTimeRegionX ? TimingStatus.eLate
            : difference > 0 ? TimingStatus.eTooEarly
            : difference < 0 ? TimingStatus.eTooLate
            : TimingStatus.ePerfact;
        mBattingTimeStatusText = status switch
        {
            TimingStatus.ePerfact => "KEY_METER_PERFECT",
            TimingStatus.eTooEarly => "KEY_METER_EARLY",
            TimingStatus.eTooLate => "KEY_METER_LATE",
            _ => "",
        };
        return status;
    }
}
