using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Tasks;
using Framework.Tweens;

namespace Game.Engine;

// The computer's batsman steps into the line of the ball before it comes; in a replay so does the player's.
public sealed partial class BallPathController
{
    private const float longStepSize = 0.6f;
    private const float shortStepSize = 0.2f;

    /// <summary>From the start of the run-up to the step.</summary>
    private const float referenceWaitTime = 3;
    private const float StepsPerSecond = 1.5f;

    private static readonly string[] MoveSwitches =
    [
        "LongMoveOffSide", "MoveOffSide", "LongMoveOnSide", "MoveOnSide",
        "LongMoveOffSideLefty", "MoveOffSideLefty", "LongMoveOnSideLefty", "MoveOnSideLefty",
    ];

    private float mBatsManMoveValueX;
    private Vector3 mFinalBatsmanPosAfterMove;
    private RunningTask? batsmanMove;

    /// <summary>1 while he steps towards +x, −1 towards −x.</summary>
    private int batsmanSteps;

    private SceneObject? Striker => Engine.mCoreBattingScript.GetStrikerBatsman();

    /// <summary>The ball script calls this when a run-up begins.</summary>
    internal void BowlerRunsIn()
    {
        if (!UserBats || Engine.isReplayOn)
        {
            batsmanMove?.Stop();
            batsmanMove = StartTask(MoveBatsman(UserBats));
        }
        AdjustPitchPointerToActualPos();
    }

    /// <summary>Bends the path to the bat when the ball is to be hit, and says how far the batsman has to step for it.</summary>
    private void AdjustTargetPoint()
    {
        var contact = mCurrentBattingAIDataHolder.GetPerfectShotPos();
        minDistanceIndexObj = GetNearBallPathPointIndex(contact);
        var away = dataHolder[minDistanceIndexObj].X - contact.X;
        mBatsManMoveValueX = mCurrentBallResult switch
        {
            BallResult.eMiss when mCurrentOutThroughResult == OutThroughResult.eOutThroughLBW => 0.3f,
            BallResult.eMiss => away - (away > 0 ? 0.2f : -0.2f),
            BallResult.eHit => away,
            _ => 0,
        };
        if (mCurrentBallResult == BallResult.eHit)
            dataHolder[minDistanceIndexObj] = contact with { X = dataHolder[minDistanceIndexObj].X };
    }

    private IEnumerator<Wait> MoveBatsman(bool isReplay)
    {
        ResetMovementAnimation();
        if (Striker is not { } batsman)
            yield break;
        var ballTakes = BallTimeHolder.LastOrDefault();
        if (isReplay)
        {
            ballTakes = dataHolderForManualBattingNew._DemoBallTargetReachTime;
            mBatsManMoveValueX = mBatsmanPosForReplay.X - batsman.Transform.Position.X;
        }
        mFinalBatsmanPosAfterMove = isReplay ? mBatsmanPosForReplay : batsman.Transform.Position + new Vector3(mBatsManMoveValueX, 0, 0);

        yield return Wait.Seconds(ballTakes / 2 + referenceWaitTime - SecondsOfSteps(MathF.Abs(mBatsManMoveValueX)), Clocks.Match);
        if (mBatsManMoveValueX != 0 && (!isReplay || Engine.isReplayOn))
            StartStep(batsman);
    }

    /// <summary>Long steps as far as they go, the rest in short ones.</summary>
    private static float SecondsOfSteps(float way)
    {
        var longWay = longStepSize * (int)(way / longStepSize);
        var shortWay = shortStepSize * (int)((way - longWay) / shortStepSize);
        return (longWay + shortWay) / StepsPerSecond;
    }

    private void StartStep(SceneObject batsman)
    {
        batsmanSteps = MathF.Sign(mBatsManMoveValueX);
        var reach = mBatsManMoveValueX + MathF.Abs(batsman.Transform.Position.X);
        var isLong = batsmanSteps > 0 ? reach > longStepSize : reach < longStepSize;
        var side = batsmanSteps > 0 == !Engine.isBatsmanLefty ? "OffSide" : "OnSide";
        batsman.Transform.MoveTo(mFinalBatsmanPosAfterMove, MathF.Max(SecondsOfSteps(MathF.Abs(mBatsManMoveValueX)), 0.1f), Clocks.Match);
        batsman.GetComponent<Animator>()?.SetBool($"{(isLong ? "Long" : "")}Move{side}{(Engine.isBatsmanLefty ? "Lefty" : "")}", true);
    }

    /// <summary>Stops him where the ball will come.</summary>
    private void WatchBatsmanMove()
    {
        if (batsmanSteps != 0 && Striker is { } batsman && (mFinalBatsmanPosAfterMove.X - batsman.Transform.Position.X) * batsmanSteps <= 0)
            FinishBatsmanMove();
    }

    private void FinishBatsmanMove()
    {
        // After a short run-up the shot is due before he has set off.
        var isPutOff = batsmanMove is { IsDone: false };
        if (batsmanSteps == 0 && !isPutOff)
            return;
        batsmanMove?.Stop();
        ResetMovementAnimation();
        BatsmanMovementFinished();
    }

    public void BatsmanMovementFinished()
    {
        if (Striker is not { } batsman)
            return;
        Tween.Stop(batsman, "position");
        batsman.Transform.Position = mFinalBatsmanPosAfterMove;
    }

    public void ResetMovementAnimation()
    {
        batsmanSteps = 0;
        if (Striker?.GetComponent<Animator>() is not { } batsman)
            return;
        foreach (var name in MoveSwitches)
            batsman.SetBool(name, false);
    }
}
