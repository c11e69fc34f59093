using System.Numerics;
using Framework;
using Game.Match;
using static Game.Engine.BattingShotOutputHolder;

namespace Game.Engine;

// The ball meets the bat: how large the bat is, where on it the ball came, and how it leaves.
public sealed partial class BallPathController
{
    private const float HighLoft = 14;

    /// <summary>Shots that take a longer bat than usual: they are hard enough.</summary>
    private static readonly int[] ShotsWithOwnBat = [37, 64, 70, 95, 96];

    /// <summary>The chance that a ball on the edge of the bat really is edged.</summary>
    public float mEdgeChancePercentage;

    /// <summary>The velocity with which the ball leaves the bat.</summary>
    public Vector3 mFinalForceValue;

    /// <summary>The computer's lofted hit went high enough for a single.</summary>
    public bool loftSingleTriggered;

    private string _ShotName = "";

    /// <summary>The way the ball went, in degrees on the ground.</summary>
    public float HitProjectionAngle => MathF.Atan2(mFinalForceValue.Z, mFinalForceValue.X) * 180 / MathF.PI;

    public Edge IsEdge { get; set; }

    public void SetShotName_Replay() => _ShotName = Tuning._ListBattingForceDataHolder[mCurrentBattingAIDataHolder.mCurrentShotIndex]._ShotName;

    public string GetShotName_Replay() => _ShotName;

    public void SetAfterHitBallForce(float x, float y, float z) => mFinalForceValue = new Vector3(x, y, z);

    /// <summary>Weakens a hit so that a fielder can reach it.</summary>
    public void ReduceAfterHitForce(float percentage)
    {
        var patch = Tuning._CatchRelatedPatchDetails;
        var along = 1 - percentage / 100;
        var up = 1 - (mLoftStatusForBatting ? patch._YReducePercentageForLoft : patch._YReducePercentage) / 100;
        mFinalForceValue *= new Vector3(along, up, along);
    }

    /// <summary>The ball touched the bat.</summary>
    /// <param name="aBallInvercePosY">Across the bat, from −0.5 to 0.5.</param>
    /// <param name="aIsForReplay">The contact is shown again: nothing is decided anew.</param>
    public void CollideWithBat(float aBallInvercePosY, bool aIsForReplay)
    {
        if (!aIsForReplay && (mFinalDataIndexForBatting < 0 || mCurrentBattingStats != BattingStats.eInputTacken || Engine.isReplayOn))
            return;
        mCurrentBallResult = BallResult.eHit;
        if (!aIsForReplay)
        {
            SetCurrentOutStatusForBatting();
            SetAfterHitBallDirectionForBattingForTesting(EdgeAt(aBallInvercePosY));
        }
        mCurrentBattingStats = BattingStats.eNone;
        ballPhysics.batCollidedStatus = true;
        DoAfterBallCrossedLastPoint();
        Hud.UpdateBattingTimingMeter();
        mIsMakeWkActive = false;
    }

    private void CheckAndUpdateCollider(float crr, ShotType action)
    {
        if (mGameMode == GameMode.LEGEND)
        {
            var row = LegendRow();
            SizeBat(row.ColliderLength, row.ColliderWidth, row.ColliderDepth, row.EdgeProbabilityPercentage);
            return;
        }
        var sizes = Tuning._BatColliderSizeDetails;
        var size = mGameMode == GameMode.PRACTICE ? sizes.ColliderSizeForMedium[0]
            : action == ShotType.PUSH ? sizes.ColliderSizeForEasy[0]
            : SizeFor(sizes, crr);
        SizeBat(size.ColliderLength, size.ColliderWidth, size.ColliderDepth, size.EdgeProbabilityPercentage);
    }

    private ColliderSizeDetails SizeFor(BatColliderSizeDetails sizes, float runRate)
    {
        var rows = Difficulty switch
        {
            GameDifficulty.HARD => sizes.ColliderSizeForHard,
            GameDifficulty.MEDIUM => sizes.ColliderSizeForMedium,
            _ => sizes.ColliderSizeForEasy,
        };
        return rows.Find(runRate, static (row, rate) => rate <= row.CurrentRunRate) ?? rows[^1];
    }

    private void SizeBat(float length, float width, float depth, float edgeChance)
    {
        mEdgeChancePercentage = edgeChance;
        var shot = mCurrentBattingAIDataHolder.mCurrentShotIndex;
        if (ShotsWithOwnBat.Contains(shot))
            Engine.mCoreBattingScript.UpdateColliderSizeForSepecificShot(shot);
        else
            Engine.mCoreBattingScript.UpdateColliderSize(length, width, depth);
    }

    /// <summary>The row of the historical matches' table for the run rate that is still needed.</summary>
    private LegendTimingMeterDB LegendRow() =>
        Tuning._LegendTimingMeterDB.Find(GetRequireRunRate(), static (row, rate) => rate <= row._requiredRunRate) ?? Tuning._LegendTimingMeterDB[^1];

    /// <summary>What the star still has to score in an over, rounded up.</summary>
    public float GetRequireRunRate()
    {
        if (aMatchDataBase is not { } match || Score is not { } score || OnStrike is not { } star)
            return 0;
        var balls = match._BallsToPlay + ((match as LegendaryModeMatchData)?._BallsPlayed ?? 0) - score.mBall;
        return balls <= 0 ? 0 : MathF.Ceiling(MathF.Round((match._TargetScore - star.mRun - score.mExtra) * 6f / balls, 2));
    }

    /// <summary>Which edge the ball came onto, if it really becomes one.</summary>
    private Edge EdgeAt(float across)
    {
        var sizes = Tuning._BatColliderSizeDetails;
        var edges = Difficulty switch
        {
            GameDifficulty.HARD => sizes.EdgeSizePercentageForHard,
            GameDifficulty.MEDIUM => sizes.EdgeSizePercentageForMedium,
            _ => sizes.EdgeSizePercentageForEasy,
        };
        var isOnSide = MathF.Abs(across) > 0.5f - edges / 200 && GamePlayData.Instance._GamePlayParams._EnableEdge;
        if (!isOnSide || RandomSource.Play.Range(0, 100) >= mEdgeChancePercentage)
            return Edge.None;
        return across > 0 != Engine.isBatsmanLefty ? Edge.OutSide : Edge.InSide;
    }

    private void SetAfterHitBallDirectionForBattingForTesting(Edge edge)
    {
        IsEdge = edge;
        var row = Tuning._ListBattingForceDataHolder[mCurrentBattingAIDataHolder.mCurrentShotIndex];
        if (edge != Edge.None)
            SetDiffTextOnTimingMeter(edge == Edge.OutSide ? "OUTSIDE EDGE" : "INSIDE EDGE");
        Send(edge switch
        {
            Edge.OutSide => row._OutSideEdge,
            Edge.InSide => row._InSideEdge,
            _ => ForTiming(row, mCurrentTimingStatus),
        }, mLoftStatusForBatting);
        if (mCurrentOutThroughResult == OutThroughResult.eOutThroughCatch)
            Engine.setCompulsaryCatch(true);
    }

    private static BattingForceData ForTiming(BattingForceDataHolder row, TimingStatus timing) => timing switch
    {
        TimingStatus.ePerfact => row._Perfact,
        TimingStatus.eEarly => row._Early,
        TimingStatus.eLate => row._Late,
        TimingStatus.eTooEarly => row._TooEarly,
        _ => row._TooLate,
    };

    /// <summary>Draws direction, height and speed, in this order.</summary>
    private void Send(BattingForceData hit, bool isLofted)
    {
        var angles = Engine.isBatsmanLefty ? hit._DirectionAngleRangeForLefty : hit._DirectionAngleRangeForRighty;
        var direction = BattingAIDataHolder.GetDirectionWithoutGapForTesting(angles.x, angles.y);
        var up = Draw(isLofted ? hit._ForceYValueRangeWithLoft : hit._ForceYValueRange);
        var along = Draw(isLofted ? hit._BatForceValueRangeWithLoft : hit._BatForceValueRange);
        mFinalForceValue = direction * along + Vector3.UnitY * up;

        static float Draw(CoustomVector range) => RandomSource.Play.Range(range.x, range.y + 1);
    }
}
