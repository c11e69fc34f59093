namespace Game.Engine;

// The player's shot: which one it is, by his presets, and when it begins.
public sealed partial class BallPathController
{
    private const int StarId = 1;

    private readonly PresetShelf presets = new();

    /// <summary>The shots of the batsman on strike.</summary>
    public BattingAIDataHolder mCurrentBattingAIDataHolder { get; } = BattingTuning.NewShotTable();

    /// <summary>The region of the field that the player's shot is meant for.</summary>
    public int pShotSelectedRegionID { get; private set; }

    private bool PlaysShot => mCurrentBattingAIDataHolder.mCurrentShotIndex != BattingAIDataHolder.NoShot;

    private bool IsStarOnStrike => Rules.StarAlwaysBats || OnStrike?.mAssignedCricketer._CricketerId == StarId;

    private bool UsesStarsPresets => Rules.StarHasOwnPresets && IsStarOnStrike;

    public int GetCurrentPresetIndex() => presets.Place(UsesStarsPresets);

    public int GetCurrentPreset() => presets.Current(UsesStarsPresets);

    public int GetPresetsCount() => presets.Count(UsesStarsPresets);

    /// <summary>Steps through the list and tells the new place in it; past either end nothing changes.</summary>
    public void SetPreset(int value, Action<int> callback)
    {
        if (presets.Step(value, UsesStarsPresets))
            callback(GetCurrentPresetIndex());
    }

    public void SetShotData() => presets.ReadAgain();

    /// <summary>The preset's shots; none where a match has no presets.</summary>
    public BattingPresets.ShotsData? GetShotData() => Rules.HasPresets ? presets.Shots(UsesStarsPresets) : null;

    /// <summary>The batsman has left his crease for the shot.</summary>
    public bool GetChargeStatusForBatting() => mCurrentBattingAIDataHolder.GetPerfectShotName().Contains("charge", StringComparison.OrdinalIgnoreCase);

    /// <summary>Plays a shot into a region of the field; what every accepted input comes to.</summary>
    public void TakeShot(ShotType action, int region, FootType foot = FootType.NONE)
    {
        (mInputTackenSuccess, pShotSelectedRegionID, mLoftStatusForBatting) = (true, region, action == ShotType.LOFT);
        mCurrentBattingAIDataHolder.SetFinalBattingShotData(Tuning._TargetTimeingStatus == TimingStatus.eNone
            ? RowFor(new ShotWish(action, region, foot, mChargeStatusForBatting))
            : Tuning._TargetShotIndex);
        mChargeStatusForBatting = GetChargeStatusForBatting();
        SetProperPosNew();
        CheckAndUpdateCollider(action);
        SetTimingStaus();
    }

    private int RowFor(ShotWish wish)
    {
        var choice = new ShotChoice(mCurrentBattingAIDataHolder, Delivery, mPitchLengthPercentage);
        return GetShotData() is { } preset ? choice.FromPreset(wish, preset) : choice.FromTuning(wish, Tuning, IsStarOnStrike);
    }

    /// <summary>The shot begins when the ball is as far away as the bat still needs time.</summary>
    private void SetProperPosNew()
    {
        contactAt = Flight.ArrivalAtZ(mCurrentBattingAIDataHolder.GetPerfectShotPos().Z);
        AnimStartZPosForBatsman = Flight.PlaceAt(MathF.Max(contactAt - mCurrentBattingAIDataHolder.GetPerfectShotTime(), 0)).Z;
    }

    /// <summary>Starts the chosen shot as soon as the ball is near enough; until then nothing shows.</summary>
    private void StartShotWhenDue()
    {
        if (BallZ > AnimStartZPosForBatsman)
            return;
        (mReadyToReplay, shotBeganAt) = (true, mActualBallTravelTime);
        StartShot();
    }

    /// <summary>The ball is there and no shot was asked for.</summary>
    private void PlayNoShot()
    {
        mCurrentBattingAIDataHolder.SetFinalBattingShotData(BattingAIDataHolder.NoShot);
        SetTimingStaus();
        StartShot();
        JudgeMiss();
    }

    /// <summary>It is a miss until the bat touches the ball.</summary>
    private void StartShot()
    {
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        UpdateWideBallResult();
        playerStoodAt = StrikerX;
        mCurrentBattingStats = BattingStats.eInputTacken;
        mCurrentBallResult = BallResult.eMiss;
    }
}
