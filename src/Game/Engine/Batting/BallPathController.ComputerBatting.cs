namespace Game.Engine;

// What the computer's batsman means to do with the ball, decided before it is bowled.
public sealed partial class BallPathController
{
    private void UpdateCurrentBallResult()
    {
        mCurrentBallResult = BallResult.eLeave;
        mIsMakeWkActive = true;
    }

    private void SelectIdealShot() => Unbuilt.Here();
}
