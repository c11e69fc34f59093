using System.Numerics;
using Game.Presentation.Stadiums;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>A ball that the bat didn't touch goes on to pad, stumps, body or keeper, whichever comes first.</summary>
internal sealed class UntouchedBall(MatchSituation match, BowledBall bowled, BallCarrier carrier, BallFate fate, PlayedShot shot, KeeperTake keeper, ShotTiming timing)
{
    /// <summary>A ball pitched shorter than this bounces over the batsman.</summary>
    private const float BodyFromLength = 20;

    /// <summary>The pad stands this far in front of the body.</summary>
    public const float PadBefore = 0.3f;

    /// <summary>The batsman's body, or what stands for it.</summary>
    private Transform? mBodyPointTransform;

    /// <summary>Kept for the replay: slow motion would judge a near thing at another moment.</summary>
    private bool struckBody;

    /// <summary>Where the ball ends its way: in the gloves, or just before it drops into the net.</summary>
    private float KeeperZ => match.Rules.IsInNets ? PracticeNets.Back + 1 : keeper.TakesAtZ;

    private Vector3 BodyPoint => mBodyPointTransform?.Position ?? new Vector3(match.GuardX, 1, Pitch.StrikerZ);

    /// <summary>Finds the body of him who is on strike now.</summary>
    public void Reset()
    {
        var bones = match.Striker.GetComponent<GetBatsmanBoneObj>();
        var frontPad = match.Engine.isBatsmanLefty ? bones?.RightLegPad : bones?.LeftLegPad;
        mBodyPointTransform = (match.Rules.IsInNets ? bones?._RhandBoneObj : frontPad)?.Transform;
    }

    public void Follow()
    {
        switch (fate.Out)
        {
            case OutThroughResult.eOutThroughLBW:
                if (match.BallZ <= BodyPoint.Z + PadBefore)
                    HitPad();
                break;
            case OutThroughResult.eOutThroughBowled:
            case OutThroughResult.eNone when match.Rules.IsInNets && bowled.HitsStumps:
                if (match.BallZ <= -Pitch.StumpsZ)
                    HitStumps();
                break;
            default:
                if (PassBody() && match.BallZ <= KeeperZ)
                    ReachKeeper();
                break;
        }
    }

    /// <summary>A straight ball that the computer misses without being out is one that he gets in the way of.</summary>
    /// <returns>True once the ball is past the body.</returns>
    private bool PassBody()
    {
        if (carrier.mIsBallAwayFromBody)
            return true;
        var (body, ball) = (BodyPoint, match.Ball.Transform.Position);
        var wouldBowlHim = bowled.HitsStumps && !match.UserBats;
        if (wouldBowlHim || bowled.mPitchLengthPercentage > BodyFromLength)
        {
            if (ball.Z > body.Z)
                return false;
            if (!match.Engine.isReplayOn)
                struckBody = wouldBowlHim || MathF.Abs(ball.X - body.X) < Dismissals.BodyHalfWidth;
            if (struckBody)
            {
                HitBody();
                return false;
            }
        }
        carrier.PassBody();
        fate.JudgeWide();
        return true;
    }

    private void HitBody()
    {
        match.Ball.mIsLbwNotOutForAI = true;
        LeavePath();
        match.Ball.MoveBallAfterHitBody(bowled.mPitchLengthPercentage);
    }

    private void HitPad()
    {
        match.Ball.mIsLbwOutForAI = true;
        LeavePath();
        match.Ball.MoveBallAfterHitPad();
    }

    private void HitStumps()
    {
        LeavePath();
        if (match.Rules.IsInNets)
            match.Engine.mWicketKeeperScript.PlayBowledOutWicketAnimForceFully();
        else
            TriggerBoldNew(match.Engine);
        match.Ball.MoveBallAfterHitStumps();
    }

    /// <summary>On a free hit or a no-ball the stumps only fall.</summary>
    private static void TriggerBoldNew(CoreEngineInterfaceScript engine)
    {
        if (!engine.freeHitOn && !engine.isNoBall)
            engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTBOWLED);
        engine.mWicketKeeperScript.playWicketAnim(0);
    }

    /// <summary>In the nets nobody stands there, and the ball goes on.</summary>
    private void ReachKeeper()
    {
        LeavePath();
        if (match.Rules.IsInNets)
            return;
        if (keeper.Gloves is { } gloves)
            match.Ball.PutInto(gloves);
        if (fate.Result == BallResult.eMiss && shot.IsCharge)
            match.Engine.mWicketKeeperScript.PlayStumpinAnimationNew();
    }

    /// <summary>The player's meter says that he missed, or that nobody could have hit it.</summary>
    private void LeavePath()
    {
        fate.Stage = BattingStats.eNone;
        carrier.LetGo();
        if (!match.UserBats)
            return;
        match.Hud.UpdateBattingTimingMeter();
        if (fate.Result is BallResult.eMiss or BallResult.eWide)
            timing.SetDiffTextOnTimingMeter(fate.Result == BallResult.eWide ? "KEY_METER_WIDE" : "KEY_METER_MISS");
    }
}
