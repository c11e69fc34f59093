using Game.Match;
using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>How well the player's shot is timed: lays the meter out for each ball, and reads it when he has played.</summary>
internal sealed class ShotTiming(MatchSituation match)
{
    /// <summary>The timing of the tutorial, which no download changes.</summary>
    private readonly TimingDataHolder _TimingDataHolder = BattingTuning.TimingTable;

    public BattingTimingMeter Meter { get; } = new();

    public TimingStatus Status { get; private set; }

    private TimingDataHolder Table => match.Rules.IsTutorial ? _TimingDataHolder : StaticGameData.Instance.mTimingDataHolder;

    private string ZonePower => match.OnStrike?.mAssignedCricketer._ZonePower ?? "";

    public void LayOutMeter()
    {
        switch (match.Rules.Timing)
        {
            case ModeRules.TimingBy.Batsman:
                var difficulty = ProfileManager.Instance.GetGameDifficulty(GameMode.LEGEND);
                LayOutMeter(Table.GetMaxTimeValue(difficulty), Table.GetTimePercentValue(difficulty, ZonePower));
                break;
            case ModeRules.TimingBy.RequiredRate:
                var max = Table.GetMaxTimeValue(ProfileManager.Instance.GetGameDifficultyForLegendaryMode());
                LayOutMeter(max, match.LegendRow._battingTimingDataPerTimeStatus);
                break;
            default:
                LayOutMeter(TimingDataHolder.UsualMaxTime, Tuning.GetTimingMeterValues(match.Difficulty, ZonePower, (int)match.GetCurrentRunRate()));
                break;
        }
    }

    /// <summary>A lofted shot has to be timed better.</summary>
    public void SetLoft(bool isLofted)
    {
        Meter.UpdateTimingMeterInCaseOfLoft(isLofted);
        match.Hud.ResetTimingMeter();
    }

    public void SetDiffTextOnTimingMeter(string aEdgeTxt) => Meter.mBattingTimeStatusText = aEdgeTxt;

    /// <summary>Judges the shot that has just been asked for. One that comes after the ball has passed is too late, unless he had played before the ball came.</summary>
    public void SetTimingStaus(PlayedShot shot, bool playedTooSoon = false)
    {
        Status = shot.IsOffered
            ? Meter.UpdateBattingTimingStatus(shot.SecondsToContact, shot.Table.GetPerfectShotTime())
            : Meter.UpdateBattingTimingStatus(aReachTime: playedTooSoon ? 30 : 10, aAnimTime: 20);
        if (Tuning._TargetTimeingStatus != TimingStatus.eNone)
            Status = Tuning._TargetTimeingStatus;
    }

    private void LayOutMeter(float max, List<TimingDataHolder.BattingTimingDataPerTimeStatus>? windows) =>
        Meter.ResetTimingMeter(max, windows, match.Rules.LoftIsHarder);
}
