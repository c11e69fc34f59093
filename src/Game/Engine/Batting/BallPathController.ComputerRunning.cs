using Framework;
using Framework.Tasks;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// While the player bowls, the computer's batsmen answer the buttons that he would have.
public sealed partial class BallPathController
{
    private const float NobodyNear = 99;

    /// <summary>Runs that the computer has set out for on this ball.</summary>
    private int mSingleBallRunningCount;

    /// <summary>Presses run, or run once more, when the ball leaves time for it.</summary>
    public void RunButtonState(RunScript.RunButtonType type, bool shown)
    {
        if (UserBats || !shown || ballPhysics.totalTimeOfBallInField > NobodyNear)
            return;
        switch (type)
        {
            case RunScript.RunButtonType.RUN_BUTTON:
                OfferRun();
                break;
            case RunScript.RunButtonType.DIVE_BUTTON when Engine.currGameState is CEI_GAMESTATE.FIELDERTHROWBALL or CEI_GAMESTATE.FIDLERTHROWINPROGRESS:
                StartTask(DiveRunningBtWicket(Tuning._AIDiveDelay));
                break;
        }
    }

    private void OfferRun()
    {
        if (mSingleBallRunningCount == 0)
            mFinalRunOutput = RunsInTime();
        if (mSingleBallRunningCount >= Math.Clamp(mFinalRunOutput, 0, 2))
            return;
        StartTask(StartRunningBtWicket(mSingleBallRunningCount == 0 ? Tuning._AIFirstRunDelay : Tuning._AISecondRunDelay));
        mSingleBallRunningCount++;
    }

    /// <summary>As many runs as there is time for before the ball comes in.</summary>
    private int RunsInTime()
    {
        const float enoughForTwo = 5.9f;
        const float enoughForOne = 2.9f;
        const float tooLongToTell = 10;
        const float deep = 45;

        ballPhysics.totalTimeOfBallInField -= Tuning._AIFirstRunDelay + Tuning._AISecondRunDelay;
        var time = ballPhysics.totalTimeOfBallInField;
        var runs = mFinalRunOutput;
        if (time is > enoughForTwo and < tooLongToTell && Engine.coreFieldingScriptRef.ballEndPos.Length() > deep)
            runs = 2;
        else if (time is > enoughForOne and < tooLongToTell)
            runs = 1;
        else if (time < enoughForOne)
            runs = 0;
        if (Engine.isSix || Engine.isFour || (loftSingleTriggered && runs != 2))
            runs = 1;
        loftSingleTriggered = false;
        return runs;
    }

    private IEnumerator<Wait> StartRunningBtWicket(float aWaitTime)
    {
        yield return Wait.Seconds(aWaitTime, Clocks.Match);
        Engine.runButtonCallback();
    }

    private IEnumerator<Wait> DiveRunningBtWicket(float aWaitTime)
    {
        yield return Wait.Seconds(aWaitTime, Clocks.Match);
        Engine.diveButtonCallback();
    }
}
