using System.Numerics;
using Framework;
using Game.Data;
using Game.Match;

namespace Game.Engine;

// The player's input becomes a shot: its direction a region of the field, the region and the kind of stroke a row
// of the shot table.
public sealed partial class BallPathController
{
    /// <summary>Shorter balls are played off the back foot unless the player says otherwise.</summary>
    private const float BackFootBelow = 40;

    private const int StarId = 1;

    /// <summary>A charge down the pitch for each region.</summary>
    private static readonly int[] ChargeShots = [2, 2, 30, 30, 30, 23, 2, 10, 24, 24, 24];

    /// <summary>The rows that could be played to this ball.</summary>
    public readonly List<int> totalPossibleShotsIndex = [];

    /// <summary>0 and 1 behind the wicket, 6 back past the bowler; 2 to 5 a right-hander's leg side, 7 to 10 his off side.</summary>
    public int mShotSelectedRegionID;

    public DataHolderForManualBatting dataHolderForManualBattingNew;

    /// <summary>Which of the candidate shots is played; −1 when none is.</summary>
    public int mFinalDataIndexForBatting = -1;

    private readonly BattingAIDataHolder _BattingAIDataHolderForRavlo = BattingTuning.NewShotTable();
    private readonly BattingAIDataHolder _BattingAIDataHolderForOther = BattingTuning.NewShotTable();

    /// <summary>The shots of the batsman on strike.</summary>
    public BattingAIDataHolder mCurrentBattingAIDataHolder => IsStarOnStrike ? _BattingAIDataHolderForRavlo : _BattingAIDataHolderForOther;

    public int pShotSelectedRegionID => mShotSelectedRegionID;

    public UserInputControlType pUserControlType => (UserInputControlType)ProfileManager.Instance.GetInputType();

    private bool IsStarOnStrike =>
        mGameMode is GameMode.LEGEND or GameMode.FTUE_LEGEND || OnStrike?.mAssignedCricketer._CricketerId == StarId;

    private bool AwaitsInput =>
        mCurrentBattingStats == BattingStats.eWaitingForInput && !mInputTackenSuccess && !Engine.isReplayOn && ballPhysics.Transform.Position.Z > Pitch.StrikerZ;

    /// <summary>A swipe across the screen, y up. Counts once a ball, while the ball is still on its way.</summary>
    public bool TakeSwipe(Vector2 swipe)
    {
        if (!AwaitsInput || !IsSwipeAskedFor(swipe))
            return false;
        SelectFinalShotForBatsmanUsingNewSwipe(swipe);
        return true;
    }

    private void SelectFinalShotForBatsmanUsingNewSwipe(Vector2 dirVector) => TakeShot(
        mLoftStatusForBatting ? ShotType.LOFT : mStrokeStatusForBatting ? ShotType.STROKE : ShotType.PUSH,
        RegionOf(dirVector, Engine.isBatsmanLefty));

    /// <summary>The defend button: a straight bat, whatever else is lit.</summary>
    public void TakeDefence()
    {
        if (!AwaitsInput)
            return;
        mChargeStatusForBatting = false;
        TakeShot(ShotType.PUSH, RegionOf(-Vector2.UnitY, Engine.isBatsmanLefty));
    }

    /// <summary>A stick scheme's button: the stick gives the direction. After the ball has passed it is a miss.</summary>
    public void OnJoystickActionButtonPressed(int actionId, int footType)
    {
        if (mCurrentBattingStats != BattingStats.eWaitingForInput || Engine.isReplayOn)
            return;
        if (ballPhysics.Transform.Position.Z <= Pitch.StrikerZ)
        {
            PlayNoShot();
            return;
        }
        if (mInputTackenSuccess)
            return;
        var stick = Hud.StickDirection;
        TakeShot((ShotType)actionId, RegionOf(stick == default ? -Vector2.UnitY : stick, Engine.isBatsmanLefty), (FootType)footType);
        StartShotWhenDue();
    }

    /// <summary>Plays a shot into a region of the field; what every accepted input comes to.</summary>
    public void TakeShot(ShotType action, int region, FootType foot = FootType.NONE)
    {
        mShotSelectedRegionID = region;
        SelectTotalPossibleShotsForBatting(action, foot);
        mInputTackenSuccess = true;
        mCurrentBattingAIDataHolder.mIsLeftyBatsman = Engine.isBatsmanLefty;
        AdjustTargetPointForBattingNew();
        SetFinalBattingShot();
        CheckAndUpdateCollider(GetCurrentRunRate(), action);
        SetTimingStaus();
        SetProperPosNew();
    }

    /// <summary>Counted from straight up on a screen that looks down the pitch from the bowler.</summary>
    internal static int RegionOf(Vector2 direction, bool isLefty)
    {
        const float half = 18;
        const float whole = 36;
        var fromUp = MathF.Atan2(MathF.Abs(direction.X), direction.Y) * 180 / MathF.PI;
        if (fromUp < half)
            return fromUp == 0 ? 0 : 1;
        if (fromUp >= 180 - half)
            return 6;
        var step = (int)((fromUp - half) / whole);
        var isOffSide = direction.X < 0 != isLefty;
        return isOffSide ? 10 - step : 2 + step;
    }

    private void SelectTotalPossibleShotsForBatting(ShotType action, FootType foot)
    {
        mLoftStatusForBatting = action == ShotType.LOFT;
        if (mChargeStatusForBatting && !IsBackFoot(foot))
            totalPossibleShotsIndex.Add(ChargeShots[mShotSelectedRegionID]);
        else if (GetShotData() is { } preset)
            totalPossibleShotsIndex.Add(RowOf(preset, action, mShotSelectedRegionID, foot));
        else
            GetJoysticShot((int)action);
    }

    private bool IsBackFoot(FootType foot) => foot == FootType.BACK || (foot == FootType.NONE && mPitchLengthPercentage < BackFootBelow);

    private int RowOf(BattingPresets.ShotsData preset, ShotType action, int region, FootType foot) =>
        (IsBackFoot(foot) ? preset.backFootShotsData : preset.frontFootShotsData)[(int)action]._ShotIndexes[region];

    /// <summary>Without presets both feet are tried, and the one that is nearer the ball is played.</summary>
    private void GetJoysticShot(int aIndex)
    {
        var tuning = Tuning;
        var (full, brief) = IsStarOnStrike
            ? (tuning._JoystickShotsAboveGoodLengthRavlo, tuning._JoystickShotsBelowGoodLengthRavlo)
            : (tuning._JoystickShotsAboveGoodLength, tuning._JoystickShotsBelowGoodLength);
        totalPossibleShotsIndex.Add(full[aIndex]._ShotIndexes[mShotSelectedRegionID]);
        totalPossibleShotsIndex.Add(brief[aIndex]._ShotIndexes[mShotSelectedRegionID]);
    }

    /// <summary>Of two candidates plays the one whose bat is nearer the ball's way.</summary>
    private void AdjustTargetPointForBattingNew()
    {
        mFinalDataIndexForBatting = totalPossibleShotsIndex.Count - 1;
        if (totalPossibleShotsIndex.Count > 1 && DistanceToPath(0) < DistanceToPath(1))
            mFinalDataIndexForBatting = 0;
        if (mFinalDataIndexForBatting < 0)
            return;
        var contact = mCurrentBattingAIDataHolder.GetPerfectShotPos(totalPossibleShotsIndex[mFinalDataIndexForBatting]);
        var reachedAt = Flight.ArrivalAtZ(contact.Z);
        var ball = Flight.PlaceAt(reachedAt);
        dataHolderForManualBattingNew = new DataHolderForManualBatting
        {
            _TargetPointIndex = GetNearBallPathPointIndex(contact),
            _UpdatedPosForTargetPoint = contact with { X = ball.X },
            _BatsmanXMoveToReachTarget = ball.X - contact.X,
            _DemoBallTargetReachTime = reachedAt,
        };
    }

    private float DistanceToPath(int candidate)
    {
        var contact = mCurrentBattingAIDataHolder.GetPerfectShotPos(totalPossibleShotsIndex[candidate]);
        return Vector3.Distance(contact, dataHolder[GetNearBallPathPointIndex(contact)]);
    }

    private void SetFinalBattingShot()
    {
        var shots = mCurrentBattingAIDataHolder;
        if (Tuning._TargetTimeingStatus != TimingStatus.eNone)
        {
            totalPossibleShotsIndex.Clear();
            totalPossibleShotsIndex.Add(Tuning._TargetShotIndex);
            mFinalDataIndexForBatting = 0;
        }
        shots.SetFinalBattingShotData(mFinalDataIndexForBatting < 0 ? BattingAIDataHolder.NoShot : totalPossibleShotsIndex[mFinalDataIndexForBatting]);
        mChargeStatusForBatting = GetChargeStatusForBatting();
    }

    /// <summary>The shot begins when the ball is as far away as the bat still needs time.</summary>
    private void SetProperPosNew()
    {
        var start = dataHolderForManualBattingNew._DemoBallTargetReachTime - mCurrentBattingAIDataHolder.GetPerfectShotTime();
        AnimStartZPosForBatsman = Flight.PlaceAt(MathF.Max(start, 0)).Z;
    }

    /// <summary>Starts the chosen shot as soon as the ball is near enough; until then nothing shows.</summary>
    private void StartShotWhenDue()
    {
        if (ballPhysics.Transform.Position.Z > AnimStartZPosForBatsman)
            return;
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        if (mIsBallCanbeWideForBatting)
            UpdateWideBallResult();
        mBallZposForReplay = AnimStartZPosForBatsman;
        mBatsmanPosForReplay = GetCurrentBatsmanObj().Transform.Position;
        mReadyToReplay = true;
        mCurrentBattingStats = BattingStats.eInputTacken;
        mCurrentBallResult = BallResult.eMiss;
    }

    /// <summary>The ball is there and no shot was asked for.</summary>
    private void PlayNoShot()
    {
        mFinalDataIndexForBatting = -1;
        mCurrentBattingAIDataHolder.SetFinalBattingShotData(BattingAIDataHolder.NoShot);
        mBatsmanPosForReplay = GetCurrentBatsmanObj().Transform.Position;
        SetTimingStaus();
        mCurrentBallResult = BallResult.eMiss;
        SetCurrentOutStatusForBatting();
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        if (mIsBallCanbeWideForBatting)
            UpdateWideBallResult();
        mCurrentBattingStats = BattingStats.eInputTacken;
    }
}

/// <summary>Where and when the player's shot meets the ball.</summary>
public struct DataHolderForManualBatting
{
    public int _TargetPointIndex;
    public Vector3 _UpdatedPosForTargetPoint;
    public float _BatsmanXMoveToReachTarget;

    /// <summary>Seconds after the release.</summary>
    public float _DemoBallTargetReachTime;
}

public enum FootType
{
    NONE = -1,
    FRONT,
    BACK,
}
