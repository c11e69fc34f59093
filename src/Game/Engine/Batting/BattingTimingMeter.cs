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

    /// <summary>What the meter says when its marker has stopped; often nothing.</summary>
    public string mBattingTimeStatusText = "";

    private CoustomVector perfect = new(0.1f, -0.09f);
    private float loftedPart = LoftedPart;

    /// <summary>Takes the windows of a new delivery, in percent of half the meter.</summary>
    public void ResetTimingMeter(float max, CoustomVector perfectPart, CoustomVector early, CoustomVector late, bool loftIsHarder)
    {
        mMaxTimeDiff = max;
        perfect = new CoustomVector(perfectPart.x * max / 100, perfectPart.y * max / 100);
        loftedPart = loftIsHarder ? LoftedPart : 1;
        (EarlyTimeRegionX, EarlyTimeRegionY) = (early.x * max / 100, early.y * max / 100);
        (LateTimeRegionX, LateTimeRegionY) = (late.x * max / 100, late.y * max / 100);
        UpdateTimingMeterInCaseOfLoft(false);
        mBattingTimeDiff = 0;
        mBattingTimeStatusText = "";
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
            TimingStatus.ePerfact => "PERFECT",
            TimingStatus.eTooEarly => "EARLY",
            TimingStatus.eTooLate => "LATE",
            _ => "",
        };
        return status;
    }
}
