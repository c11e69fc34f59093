using Game.Match;

namespace Game.Engine;

// How well the player's shot is timed: when the ball will be where the bat meets it, and when the bat will be there.
public sealed partial class BallPathController
{
    /// <summary>The timing of the tutorial, which no download changes.</summary>
    public TimingDataHolder _TimingDataHolder = BattingTuning.TimingTable;

    /// <summary>Where the ball is when the shot has to begin.</summary>
    private float AnimStartZPosForBatsman;

    /// <summary>Seconds after the release at which the shot meets the ball.</summary>
    private float contactAt;

    /// <summary>What the HUD shows of the timing. The engine judges, the HUD only draws.</summary>
    public BattingTimingMeter TimingMeter { get; } = new();

    /// <summary>The HUD of the match, if anybody watches.</summary>
    public IEngineHud Hud { get; set; } = IEngineHud.Nobody;

    /// <summary>Seconds until the ball is where the shot meets it.</summary>
    public float SecondsToContact => contactAt - mActualBallTravelTime;

    private static BattingShotOutputHolder Tuning => StaticGameData.Instance.GetBattingShotOutputHolderObj();

    private TimingDataHolder TimingTable => Rules.IsTutorial ? _TimingDataHolder : StaticGameData.Instance.mTimingDataHolder;

    private BatsMan? OnStrike => Engine.CEI_GetGamePlayBase()?.mBattingLineup?._BatsManOnStrike;

    private Matchscore? Score => Engine.CEI_GetGamePlayBase()?.mScoreCard?.mScore;

    private string ZonePower => OnStrike?.mAssignedCricketer._ZonePower ?? "";

    private GameDifficulty Difficulty => ProfileManager.Instance.GetGameDifficulty(mGameMode);

    /// <summary>Runs an over of the side that bats.</summary>
    public float GetCurrentRunRate() => Score is { mBall: > 0 } score ? score.mRun * 6f / score.mBall : 0;

    /// <summary>What the star still has to score in an over, rounded up.</summary>
    public float GetRequireRunRate()
    {
        if (aMatchDataBase is not { } match || Score is not { } score || OnStrike is not { } star)
            return 0;
        var balls = match._BallsToPlay + ((match as LegendaryModeMatchData)?._BallsPlayed ?? 0) - score.mBall;
        return balls <= 0 ? 0 : MathF.Ceiling(MathF.Round((match._TargetScore - star.mRun - score.mExtra) * 6f / balls, 2));
    }

    /// <summary>Seconds until a shot would be timed best; below 0 it is late by as much.</summary>
    public float SecondsToBestMoment(ShotType action, int region)
    {
        var shot = mCurrentBattingAIDataHolder._List_Batting_AI_Shot_Data[RowFor(new ShotWish(action, region))];
        return Flight.ArrivalAtZ(shot.PerfectShotPos.Z) - mActualBallTravelTime - shot.PerfectShotTime;
    }

    /// <summary>Where that shot goes when it is timed well, in degrees: 0 back past the bowler, 90 square on the off side.</summary>
    public float DirectionOf(ShotType action, int region)
    {
        var angles = Tuning._ListBattingForceDataHolder[RowFor(new ShotWish(action, region))]._Perfact._DirectionAngleRangeForRighty;
        var way = HitDirection.Of((angles.x + angles.y) / 2);
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }

    /// <summary>Lays out the timing meter for the next delivery.</summary>
    public void ResetTimingMeter()
    {
        switch (Rules.Timing)
        {
            case ModeRules.TimingBy.Batsman:
                var difficulty = ProfileManager.Instance.GetGameDifficulty(GameMode.LEGEND);
                LayOutMeter(TimingTable.GetMaxTimeValue(difficulty), TimingTable.GetTimePercentValue(difficulty, ZonePower));
                break;
            case ModeRules.TimingBy.RequiredRate:
                var max = TimingTable.GetMaxTimeValue(ProfileManager.Instance.GetGameDifficultyForLegendaryMode());
                LayOutMeter(max, LegendRow()._battingTimingDataPerTimeStatus);
                break;
            default:
                LayOutMeter(TimingDataHolder.UsualMaxTime, Tuning.GetTimingMeterValues(Difficulty, ZonePower, (int)GetCurrentRunRate()));
                break;
        }
        UpdateTimingMeterInCaseOfLoft(mLoftStatusForBatting);
    }

    /// <summary>A lofted shot has to be timed better.</summary>
    public void UpdateTimingMeterInCaseOfLoft(bool aLoftStatus)
    {
        TimingMeter.UpdateTimingMeterInCaseOfLoft(aLoftStatus);
        Hud.ResetTimingMeter();
    }

    public void SetDiffTextOnTimingMeter(string aEdgeTxt) => TimingMeter.mBattingTimeStatusText = aEdgeTxt;

    /// <summary>Judges the input that has just been taken. A shot that comes after the ball has passed is too late.</summary>
    private void SetTimingStaus()
    {
        mCurrentTimingStatus = PlaysShot
            ? TimingMeter.UpdateBattingTimingStatus(SecondsToContact, mCurrentBattingAIDataHolder.GetPerfectShotTime())
            : TimingMeter.UpdateBattingTimingStatus(aReachTime: 10, aAnimTime: 20);
        if (Tuning._TargetTimeingStatus != TimingStatus.eNone)
            mCurrentTimingStatus = Tuning._TargetTimeingStatus;
    }

    /// <summary>The row of the historical matches' table for the run rate that is still needed.</summary>
    private LegendTimingMeterDB LegendRow() =>
        Tuning._LegendTimingMeterDB.Find(GetRequireRunRate(), static (row, rate) => rate <= row._requiredRunRate) ?? Tuning._LegendTimingMeterDB[^1];

    private void LayOutMeter(float max, List<TimingDataHolder.BattingTimingDataPerTimeStatus>? windows) =>
        TimingMeter.ResetTimingMeter(max, windows, Rules.LoftIsHarder);
}
