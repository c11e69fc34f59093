namespace Game.Match;

/// <summary>The partnerships, one for each wicket; both innings of a match that the player plays through have theirs.</summary>
public partial class ScoreCard
{
    public List<PartnerShipData> mSavedPartnerShipListFirstInning = StartOver([]);
    public List<PartnerShipData> mSavedPartnerShipListSecondInning = StartOver([]);

    /// <summary>Every two who have batted together in this innings, in order. A wicket has several pairs when somebody retired.</summary>
    public List<PartnerShipData> Partnerships => [.. SavedPartnerships.Where(static pair => pair.isSet || pair.extra > 0).SelectMany(Pairs)];

    private List<PartnerShipData> SavedPartnerships => IsSecondInnings ? mSavedPartnerShipListSecondInning : mSavedPartnerShipListFirstInning;

    // A match of one innings keeps its records with those of the second.
    private bool IsSecondInnings =>
        gamePlay != null && gamePlay.pCurrMatchData is not { _gamePlayMode: GamePlayMode.BOTH, _matchInning: Inning.FIRST };

    private int StrikersId => mBattingLineup._BatsManOnStrike.Id;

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

    private static List<PartnerShipData> StartOver(List<PartnerShipData> list)
    {
        list.Clear();
        for (var wicket = 0; wicket < Matchscore.WicketsOfAnInnings; wicket++)
            list.Add(new PartnerShipData());
        return list;
    }

    private static IEnumerable<PartnerShipData> Pairs(PartnerShipData last) => last.before == null ? [last] : [.. Pairs(last.before), last];

    private void AddToPartnership(in BallResultParameterStruct ball)
    {
        var list = SavedPartnerships;
        if (list.Count == 0)
            StartOver(list);
        var wicket = Math.Min(mScore.mWicket, Matchscore.WicketsOfAnInnings - 1);
        var partner = mBattingLineup._BatsManNonStrike.Id;

        // Two bat together once a ball is bowled: who leaves between two balls may never have met the other.
        if (ball.IsDelivery && list[wicket].isSet && !list[wicket].IsOf(StrikersId, partner))
            list[wicket] = new PartnerShipData() { before = list[wicket] };
        if (!list[wicket].isSet)
            list[wicket].Pair(StrikersId, partner, previous: list[wicket].before ?? (wicket > 0 ? list[wicket - 1] : null));
        list[wicket].isSet |= ball.IsDelivery;
        list[wicket].Add(ball, StrikersId);
    }

    private void WriteScore(List<PartnerShipData> list, int index)
    {
        if (index == -1)
            index = mCurrBallResultParameter.IsWicket ? mScore.mWicket - 1 : mScore.mWicket;
        list[Math.Min(index, Matchscore.WicketsOfAnInnings - 1)].Note(mScore);
    }

    private int TakeBackLastBall(List<PartnerShipData> list)
    {
        list[mScore.mWicket].Add(BallOfEngine(), StrikersId, times: -1);
        return mScore.mWicket;
    }
}
