namespace Game.Match;

/// <summary>The partnerships, one for each wicket; both innings of a match that the player plays through have theirs.</summary>
public partial class ScoreCard
{
    public List<PartnerShipData> mSavedPartnerShipListFirstInning = [];
    public List<PartnerShipData> mSavedPartnerShipListSecondInning = [];

    /// <summary>The partnerships of the innings being played.</summary>
    public List<PartnerShipData> Partnerships => IsSecondInnings ? mSavedPartnerShipListSecondInning : mSavedPartnerShipListFirstInning;

    // A match of one innings keeps its records with those of the second.
    private bool IsSecondInnings =>
        gamePlay != null && gamePlay.pCurrMatchData is not { _gamePlayMode: GamePlayMode.BOTH, _matchInning: Inning.FIRST };

    private int StrikersId => mBattingLineup._BatsManOnStrike.mAssignedCricketer._CricketerId;

    public void ResumePartnerShipDataFirstInning(List<PartnerShipData>? list) => mSavedPartnerShipListFirstInning = list ?? mSavedPartnerShipListFirstInning;

    public void ResumePartnerShipDataSecondInning(List<PartnerShipData>? list) => mSavedPartnerShipListSecondInning = list ?? mSavedPartnerShipListSecondInning;

    public void ClearFirstInningPartnerShipList() => StartOver(mSavedPartnerShipListFirstInning);

    public void ClearSecondInningPartnerShipList() => StartOver(mSavedPartnerShipListSecondInning);

    /// <summary>Writes the side's score beside a partnership; -1 means the current one.</summary>
    public void SetScoreFirstInning(int aIndex) => WriteScore(mSavedPartnerShipListFirstInning, aIndex);

    public void SetScoreSecondInning(int aIndex) => WriteScore(mSavedPartnerShipListSecondInning, aIndex);

    /// <summary>After a revive: takes back the ball that had ended the innings. Answers which partnership goes on.</summary>
    public int UpdatePartnershipReviveFirstInning() => TakeBackLastBall(mSavedPartnerShipListFirstInning);

    public int UpdatePartnershipReviveSecondInning() => TakeBackLastBall(mSavedPartnerShipListSecondInning);

    private static void StartOver(List<PartnerShipData> list)
    {
        list.Clear();
        for (var wicket = 0; wicket < WicketsOfAnInnings; wicket++)
            list.Add(new PartnerShipData(0, 0));
    }

    private void AddToPartnership(in BallResultParameterStruct ball)
    {
        var list = Partnerships;
        if (list.Count == 0)
            StartOver(list);
        var wicket = Math.Min(mScore.mWicket, WicketsOfAnInnings - 1);
        var current = list[wicket];
        current.Pair(
            StrikersId,
            mBattingLineup._BatsManNonStrike.mAssignedCricketer._CricketerId,
            before: current.isSet || wicket == 0 ? current : list[wicket - 1]);
        current.Add(ball, StrikersId);
    }

    private void WriteScore(List<PartnerShipData> list, int index)
    {
        if (index == -1)
            index = mCurrBallResultParameter.IsWicket ? mScore.mWicket - 1 : mScore.mWicket;
        var partnership = list[Math.Min(index, WicketsOfAnInnings - 1)];
        partnership.over = mScore.Overs;
        partnership.run = $"{mScore.mRun} - {mScore.mWicket}";
    }

    private int TakeBackLastBall(List<PartnerShipData> list)
    {
        list[mScore.mWicket].Add(BallOfEngine(), StrikersId, times: -1);
        return mScore.mWicket;
    }
}
