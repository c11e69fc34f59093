using Framework;

namespace Game.Engine;

// How the ball leaves the computer's bat: decided before it is bowled.
public sealed partial class BallPathController
{
    private const int LoftedFourChance = 20;

    /// <summary>How the computer times this ball; a ball that it edges says so here.</summary>
    public string mTimingStatsStr = "";

    /// <summary>The runs that the computer goes for.</summary>
    public int mFinalRunOutput;

    public void SetAfterHitBallDirection()
    {
        mFinalForceValue = default;
        if (mCurrentBallResult != BallResult.eHit)
            return;
        switch (mCurrentOutThroughResult)
        {
            case OutThroughResult.eOutThroughCatch:
                HitForComputer(isLofted: true);
                Engine.setCompulsaryCatch(true);
                break;
            case OutThroughResult.eNone:
                HitForComputer(mFinalRunOutput == 6 || (mFinalRunOutput == 4 && RandomSource.Play.Range(0, 100) < LoftedFourChance));
                break;
        }
    }

    private void HitForComputer(bool isLofted)
    {
        var row = Tuning._ListBattingForceDataHolder[mCurrentBattingAIDataHolder.mCurrentShotIndex];
        IsEdge = mTimingStatsStr switch
        {
            "eOutsideEdge" => Edge.OutSide,
            "eInsideEdge" => Edge.InSide,
            _ => Edge.None,
        };
        Send(IsEdge switch
        {
            Edge.OutSide => row._OutSideEdge,
            Edge.InSide => row._InSideEdge,
            _ => ForTiming(row, Enum.TryParse<TimingStatus>(mTimingStatsStr, out var timing) ? timing : TimingStatus.eTooLate),
        }, isLofted);
        loftSingleTriggered = mFinalForceValue.Y >= HighLoft;
    }
}
