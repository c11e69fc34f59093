using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Tweens;

namespace Game.Engine;

// The keeper moves across in time and takes the ball where his gloves can be.
public sealed partial class BallPathController
{
    /// <summary>From here on he walks; anything less he slides.</summary>
    private const float WalksFrom = 1;

    public WKDataHolder _WKDataHolder = BattingTuning.NewKeeperTable();

    /// <summary>The keeper takes part in this delivery.</summary>
    public bool mIsMakeWkActive;
    public SceneObject? currentWK;

    /// <summary>The path point at which he takes the ball.</summary>
    public int minDistanceIndexObjForWk;

    /// <summary>Where the ball is when he starts his take.</summary>
    public float AnimStartZPosForWk;
    public WKMoveState mCurrentWkMoveState;

    private bool mIsBallTargetReachedCheckForWk;
    private float mWkMoveValueX;
    private Vector3 mFinalWkPosAfterMove;

    // With no keeper behind the stumps the ball goes as if one stood there.
    private Vector3 KeeperPosition => currentWK?.Transform.Position ?? new Vector3(0, 0, PaceOf(Engine.bowlerIdType) switch
    {
        BowlerPace.Spin => -16.5f,
        BowlerPace.Medium => -19.1f,
        _ => -22.3f,
    });

    private SceneObject? FindKeeper() =>
        Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.wicketKeeperId) is { IsActiveInScene: true } keeper ? keeper : null;

    /// <summary>Of the takes for such a length picks the one that moves him least; of equals the first.</summary>
    private void SelectIdealWkAnimation()
    {
        _WKDataHolder.SetPossibleWKCatchList(mPitchLengthPercentage);
        var least = float.MaxValue;
        foreach (var row in _WKDataHolder.mPossibleWKCatchIndexList)
        {
            var move = MathF.Abs(GetWicketKiperMoveValueX(_WKDataHolder.GetPerfectBallAttachPos(row)));
            if (move >= least)
                continue;
            least = move;
            _WKDataHolder.SetFinalWKAnimData(row);
        }
    }

    /// <summary>Bends the path into his gloves.</summary>
    private void AdjustWkTargetPoint()
    {
        var gloves = _WKDataHolder.GetPerfectBallAttachPos();
        mWkMoveValueX = GetWicketKiperMoveValueX(gloves);
        dataHolder[minDistanceIndexObjForWk] = (KeeperPosition + gloves) with { X = dataHolder[minDistanceIndexObjForWk].X };
    }

    /// <summary>How far he has to go sideways for a take; notes the path point at which he makes it.</summary>
    private float GetWicketKiperMoveValueX(Vector3 gloves)
    {
        var reach = KeeperPosition + gloves;
        minDistanceIndexObjForWk = GetNearBallPathPointIndex(reach);
        return dataHolder[minDistanceIndexObjForWk].X - reach.X;
    }

    private void MoveWk()
    {
        mFinalWkPosAfterMove = KeeperPosition + new Vector3(mWkMoveValueX, 0, 0);
        mCurrentWkMoveState = WKMoveState.eNone;
        if (currentWK?.GetComponent<Animator>() is not { } keeper)
            return;
        currentWK.Transform.MoveTo(mFinalWkPosAfterMove, 0.5f * MathF.Max(1, MathF.Abs(mWkMoveValueX)), Clocks.Match);
        keeper.SetBool("WkMoveDone", false);
        if (MathF.Abs(mWkMoveValueX) < WalksFrom)
            return;
        mCurrentWkMoveState = WKMoveState.eCheckForMoveCompleat;
        keeper.Play(mWkMoveValueX > 0 ? "MoveWKLeft" : "MoveWKRight");
    }

    private void WatchKeeper()
    {
        if (!mIsActualBallStart || !mIsMakeWkActive || currentWK == null)
            return;
        if (mIsBallTargetReachedCheckForWk && BallZ <= AnimStartZPosForWk)
        {
            mIsBallTargetReachedCheckForWk = false;
            DoAfterBallCrossedWkAnimPos(currentWK);
        }
        else
        {
            UpdateWkMoveState(currentWK);
        }
    }

    private void UpdateWkMoveState(SceneObject keeper)
    {
        const float there = 0.1f;
        if (mCurrentWkMoveState != WKMoveState.eCheckForMoveCompleat || MathF.Abs(mFinalWkPosAfterMove.X - keeper.Transform.Position.X) > there)
            return;
        mCurrentWkMoveState = WKMoveState.eNone;
        keeper.GetComponent<Animator>()?.SetBool("WkMoveDone", true);
    }

    private void DoAfterBallCrossedWkAnimPos(SceneObject keeper)
    {
        mCurrentWkMoveState = WKMoveState.eNone;
        Tween.Stop(keeper, "position");
        keeper.Transform.Position = mFinalWkPosAfterMove;
        keeper.GetComponent<Animator>()?.Play(_WKDataHolder.GetPerfectWKAnimName());
    }

    /// <summary>The ball is his.</summary>
    private void GiveToKeeper()
    {
        if (currentWK != null)
            ballPhysics.PutInto(currentWK.FindChild("RightHandBallPos") ?? currentWK);
    }
}
