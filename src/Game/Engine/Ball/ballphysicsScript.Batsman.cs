using System.Numerics;
using Game.Presentation.Sound;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// What the ball can run into at the batsman's end: bat, body, pad, stumps.
public sealed partial class ballphysicsScript
{
    /// <summary>Past here nobody plays the ball any more.</summary>
    private const float RegretZ = -14.5f;

    private static readonly Vector3 OffPad = new(3, 2, -2);

    /// <summary>The bat is in the stretch of its swing that has the most power.</summary>
    public bool _InPowerFrame;

    /// <summary>The shot was played with power.</summary>
    public bool batPowerStatus;

    /// <summary>The ball hit the batsman's body, so it no longer comes off the bat.</summary>
    public bool bodyCollided = true;

    /// <summary>The ball is at the pad and would have hit the stumps.</summary>
    public bool mIsLbwOutForAI;

    /// <summary>The ball is at the batsman's body and would have missed them.</summary>
    public bool mIsLbwNotOutForAI;

    /// <summary>What the umpire thinks the delivery would have done: right seven times in ten.</summary>
    public bool willhitStumps;

    /// <summary>The keeper has withdrawn the appeal.</summary>
    public bool noLbwAppeal;

    /// <summary>The umpire has turned an appeal down.</summary>
    public bool lbwTest;

    private bool isRegretted;

    public enum eUmpireDecisionBeforeReview
    {
        None,
        Out,
        NotOut,
    }

    /// <summary>The bat met the ball.</summary>
    public bool batCollidedStatus { get => bat.Touches; set => bat.Touches = value; }

    public bool ballHitBatBeforeLBW => bat.HasMet;

    /// <summary>The umpire's call before any review.</summary>
    public eUmpireDecisionBeforeReview umpireDecionFirst => appeal.FirstCall;

    /// <summary>Reviews left to the player's side while it fields, and while it bats.</summary>
    public int FieldingDrsCount { get; private set; }

    public int BattingDrsCount { get; private set; }

    /// <summary>A shot is played: from now on the bat can meet the ball.</summary>
    public void triggerBatHit() => bat.ShotBegins();

    public void setBatCollision(bool met) => batCollidedStatus = met;

    public bool getBatCollision() => batCollidedStatus;

    public void SetPowerStatus(bool power) => batPowerStatus = power;

    public bool GetPowerStatus() => batPowerStatus;

    /// <summary>Sends the ball off the bat, or off again with less force when the fielding side asks for it.</summary>
    /// <param name="aIsForRecalculate">The ball has gone already, but it shall go slower.</param>
    /// <param name="velocityReducePercentage">By so much.</param>
    public void BallReactionFromBat(bool aIsForRecalculate, float velocityReducePercentage)
    {
        if (appeal.lbwTriggered || bodyCollided)
            return;
        if (aIsForRecalculate)
            mBallPathController.ReduceAfterHitForce(velocityReducePercentage);
        hit.Send();
    }

    /// <summary>Deflects the ball off the batsman's body. A fuller ball keeps lower.</summary>
    public void MoveBallAfterHitBody(float aPitchPercentage)
    {
        bodyCollided = true;
        LetGo(Mirrored(aPitchPercentage > 55 ? OffPad : new Vector3(4, 2.3f, -2)));
    }

    public void MoveBallAfterHitPad() => LetGo(Mirrored(OffPad));

    public void MoveBallAfterHitStumps() => LetGo(Engine.bowlerIdType.Pace() switch
    {
        BowlerPace.Spin => new Vector3(2, 2, -4),
        BowlerPace.Medium => new Vector3(2, 2, -5),
        _ => new Vector3(3, 2.5f, -6),
    });

    public void RegisterDrsReviewState(Action callback) => appeal.OnDrsReviewStateTrigger.Add(callback);

    public void UnRegisterDrsReviewState(Action callback) => appeal.OnDrsReviewStateTrigger.Remove(callback);

    public void CalculateDrsCount()
    {
        if (Engine.CEI_GetGamePlayBase() is IHasReviews match)
            (FieldingDrsCount, BattingDrsCount) = (match.mDrs_Count_FieldingTeam, match.mDrs_Count_BattingTeam);
    }

    private Vector3 Mirrored(Vector3 velocity) => Engine.isBatsmanLefty ? velocity with { X = -velocity.X } : velocity;

    private void MeetBatsman()
    {
        if (mBallPathController.UserBats && !Engine.isReplayOn)
            bat.Sweep();
        TakePadHit();
        if (!isRegretted && Transform.Position.Z < RegretZ && Engine.currOutState != CEI_OUTSTATE.OUTBOWLED)
        {
            isRegretted = true;
            Engine.mCoreBowlingScript.setRegretBool();
        }
        bat.NotePlace();
    }

    private void TakePadHit()
    {
        if (!(mIsLbwOutForAI || mIsLbwNotOutForAI) || Engine.freeHitOn || bat.HasMet)
            return;
        BallSounds.Play(mIsLbwOutForAI ? SoundManager.SFX.BAT_HIT_PAD : SoundManager.SFX.BODY_HIT);
        if (mIsLbwOutForAI)
            appeal.Make();
        mIsLbwOutForAI = mIsLbwNotOutForAI = false;
    }
}
