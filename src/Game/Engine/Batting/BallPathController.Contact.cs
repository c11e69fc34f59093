using System.Numerics;
using Game.Match;

namespace Game.Engine;

// The ball meets the bat: how large the bat is, where on it the ball came, and how it leaves.
public sealed partial class BallPathController
{
    /// <summary>Shots that take a longer bat than usual: they are hard enough.</summary>
    private static readonly int[] ShotsWithOwnBat = [37, 64, 70, 95, 96];

    /// <summary>The chance that a ball on the edge of the bat really is edged.</summary>
    private float mEdgeChancePercentage;
    private string _ShotName = "";

    /// <summary>The velocity with which the ball leaves the bat.</summary>
    public Vector3 mFinalForceValue { get; private set; }

    /// <summary>The way the ball went, in degrees on the ground.</summary>
    public float HitProjectionAngle => MathF.Atan2(mFinalForceValue.Z, mFinalForceValue.X) * 180 / MathF.PI;

    public Edge IsEdge { get; set; }

    private BattingShotOutputHolder.BattingForceDataHolder Forces => Tuning._ListBattingForceDataHolder[mCurrentBattingAIDataHolder.mCurrentShotIndex];

    public void SetShotName_Replay() => _ShotName = Forces._ShotName;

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

    /// <summary>The ball touched the player's bat.</summary>
    /// <param name="aBallInvercePosY">Across the bat, from −0.5 to 0.5.</param>
    /// <param name="aIsForReplay">The contact is shown again: nothing is decided anew.</param>
    public void CollideWithBat(float aBallInvercePosY, bool aIsForReplay)
    {
        if (!aIsForReplay && (!PlaysShot || mCurrentBattingStats != BattingStats.eInputTacken || Engine.isReplayOn))
            return;
        mCurrentBallResult = BallResult.eHit;
        if (!aIsForReplay)
        {
            JudgeHit();
            Send(ContactAt(aBallInvercePosY), mLoftStatusForBatting);
            if (IsEdge != Edge.None)
                SetDiffTextOnTimingMeter(IsEdge == Edge.OutSide ? "OUTSIDE EDGE" : "INSIDE EDGE");
        }
        LeaveBat();
        if (!aIsForReplay)
            Hud.UpdateBattingTimingMeter();
    }

    /// <summary>The ball is at a bat that is known to hit it: the computer's, or the player's in a replay.</summary>
    private void MeetBat()
    {
        if (UserBats)
        {
            ballPhysics.Carry(liveContact.Place);
            CollideWithBat(0, aIsForReplay: true);
            return;
        }
        ballPhysics.Carry(Flight.PlaceAt(contactAt));
        LeaveBat();
    }

    private void LeaveBat()
    {
        mCurrentBattingStats = BattingStats.eNone;
        ballPhysics.batCollidedStatus = true;
        DoAfterBallCrossedLastPoint();
    }

    private void CheckAndUpdateCollider(ShotType action)
    {
        var sizes = Tuning._BatColliderSizeDetails;
        BatSize size = Rules.Bat switch
        {
            ModeRules.BatBy.RequiredRate => LegendRow(),
            ModeRules.BatBy.Nothing => sizes.ColliderSizeForMedium[0],
            _ => action == ShotType.PUSH ? sizes.ColliderSizeForEasy[0] : sizes.SizeAt(Difficulty, GetCurrentRunRate()),
        };
        mEdgeChancePercentage = size.EdgeProbabilityPercentage;
        var shot = mCurrentBattingAIDataHolder.mCurrentShotIndex;
        if (ShotsWithOwnBat.Contains(shot))
            Engine.mCoreBattingScript.UpdateColliderSizeForSepecificShot(shot);
        else
            Engine.mCoreBattingScript.UpdateColliderSize(size.ColliderLength, size.ColliderWidth, size.ColliderDepth);
    }

    private BatContact ContactAt(float across)
    {
        var isOnSide = Tuning._BatColliderSizeDetails.IsOnEdge(Difficulty, across) && GamePlayData.Instance._GamePlayParams._EnableEdge;
        if (isOnSide && RandomSource.Play.Range(0, 100) < mEdgeChancePercentage)
            return across > 0 != Engine.isBatsmanLefty ? BatContact.eOutsideEdge : BatContact.eInsideEdge;
        return mCurrentTimingStatus switch
        {
            TimingStatus.ePerfact => BatContact.ePerfact,
            TimingStatus.eEarly => BatContact.eEarly,
            TimingStatus.eLate => BatContact.eLate,
            TimingStatus.eTooEarly => BatContact.eTooEarly,
            _ => BatContact.eTooLate,
        };
    }

    private void Send(BatContact contact, bool isLofted)
    {
        IsEdge = contact switch
        {
            BatContact.eOutsideEdge => Edge.OutSide,
            BatContact.eInsideEdge => Edge.InSide,
            _ => Edge.None,
        };
        mFinalForceValue = Forces.For(contact).Draw(Engine.isBatsmanLefty, isLofted);
    }
}
