using System.Runtime.InteropServices;
using Game.Economy;

namespace Game.Match;

/// <summary>Every ball is kept, and the innings can be played again from them.</summary>
public partial class ScoreCard
{
    public void ClearSavedBallList() => mSavedBallList.Clear();

    /// <summary>Notes with the last ball who came in after it.</summary>
    public void NewBatsmanLoaded(Cricketer cricketer)
    {
        if (mSavedBallList.Count > 0)
            CollectionsMarshal.AsSpan(mSavedBallList)[^1]._NextLoadedBatsmanCricketerID = cricketer._CricketerId;
    }

    /// <summary>Plays an innings again from its saved balls, in silence, and then shows the score.</summary>
    public void ResumeSavedMatch(List<BallResultData>? aSavedData)
    {
        BallResultData[] balls = [.. aSavedData ?? mSavedBallList];
        ClearSavedBallList();

        // The openers keep the figures that stand at the crease already.
        gamePlay?.pCurrMatchData._IsRevive = true;
        foreach (var ball in balls)
            PlayAgain(ball);
        gamePlay?.pCurrMatchData._IsRevive = false;
        if (gamePlay != null)
            UpdateHud();
    }

    private void Keep(in BallResultParameterStruct ball) =>
        mSavedBallList.Add(BallResultData.Of(ball) with
        {
            _BatsmanId = mBattingLineup._BatsManOnStrike.Id,
            _NonStrikerId = mBattingLineup._BatsManNonStrike.Id,
            _BowlerId = mBowlingLineup.GetAssignedCricketerForCurrBowler()._CricketerId,
        });

    private void PlayAgain(in BallResultData saved)
    {
        mBowlingLineup.SetBowler(saved._BowlerId);
        mBattingLineup.SetAtCrease(saved._BatsmanId, saved._NonStrikerId);
        mSavedBallList.Add(saved);
        var ball = saved.ToBall();
        Score(ball, isHeard: false);
        if (gamePlay != null && ball.CountsInOver && mScore.GetCurrentOver().IsComplete)
            mBowlingLineup.GetNextBowler();
        if (ball._Isout)
            mBattingLineup.GetNextBatsman(saved._NextLoadedBatsmanCricketerID);
    }
}
