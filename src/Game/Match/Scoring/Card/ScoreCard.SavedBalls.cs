using System.Runtime.InteropServices;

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
    /// <returns>False when the balls are those of other players: the card stays blank, and a match offers a new start.</returns>
    public bool ResumeSavedMatch(List<BallResultData>? aSavedData)
    {
        BallResultData[] balls = [.. aSavedData ?? mSavedBallList];
        ClearSavedBallList();
        if (!Array.TrueForAll(balls, IsOfTheseSides))
        {
            Log.Warning("A saved innings is not resumed: it names players who are not in this match");
            if (gamePlay != null)
                NewStart.Offer();
            return false;
        }

        // The openers keep the figures that stand at the crease already.
        gamePlay?.pCurrMatchData._IsRevive = true;
        foreach (var ball in balls)
            PlayAgain(ball);
        gamePlay?.pCurrMatchData._IsRevive = false;
        if (gamePlay == null)
            return true;

        // Left right after a wicket, a match still needs two batsmen; but nobody follows the star of a legendary one.
        if (this is not ScorecardLegendaryMode)
            mBattingLineup.GetNextBatsman();
        UpdateHud();
        return true;
    }

    private bool IsOfTheseSides(BallResultData ball) =>
        mBattingLineup.GetBatsmanUsingCricketerID(ball._BatsmanId) != null
        && mBattingLineup.GetBatsmanUsingCricketerID(ball._NonStrikerId) != null
        && Array.Exists(mBowlingLineup.Team.GetCricketerList(), cricketer => cricketer._CricketerId == ball._BowlerId);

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

        // Where it isn't noted who came in, or two did, the next ball tells.
        if (saved._NextLoadedBatsmanCricketerID != BallResultData.NobodyCame && !mBattingLineup.Staying.HasLeft)
            mBattingLineup.GetNextBatsman(saved._NextLoadedBatsmanCricketerID);
    }
}
