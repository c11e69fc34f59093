using Game.Engine;
using Game.Match;
using static Game.Match.ScoreCard;

namespace Game.Modes;

/// <summary>
/// Keeps a running match and brings it back. Of the innings being played only the balls are kept: its card,
/// partnerships and chart are made of them again, so they can't disagree. The first innings is kept as it ended.
/// </summary>
internal sealed class SavedMatch(GamePlayBase match, MatchSlot slot)
{
    private TwoInningsMatchData Data => (TwoInningsMatchData)match.pCurrMatchData;

    private ScoreCard Card => match.mScoreCard;

    private bool PlayerBowls => Data._currentGamePlayMode == GamePlayMode.BOWLING;

    private bool HasTwoInnings => Data._gamePlayMode == GamePlayMode.BOTH;

    private CoreEngineInterfaceScript Engine => match.pGameManagerRef.mCoreEngineRef;

    private string BallsFile => slot.SeriesDataKey(Data._currentGamePlayMode);

    public void Save()
    {
        slot.MatchIndex = Data._MatchIndexInFixture;
        GamePlayBase.SaveDataInBinary(BallsFile, BallResultData.GetDataForBinaryWritter(Card.mSavedBallList));
        if (!PlayerBowls)
            return;
        slot.Side = Engine.mCurrentBowlingSideType;
        StaticGameData.Instance.SaveHawkeyeDataHolder(StaticGameData.Instance.GetHawkeyeDataHolder());
    }

    /// <summary>Fills a blank card with all that is kept of the match.</summary>
    public void Resume()
    {
        SetManhattanDefaultValue();
        if (slot.MatchIndex < 0)
            return;
        if (GamePlayBase.ReadDataFromBinary(BallsFile) is { Length: > 0 } numbers)
            Card.ResumeSavedMatch(BallResultData.CreateList(numbers));
        if (HasTwoInnings && Data._matchInning == Inning.SECOND)
        {
            Card.ResumePartnerShipDataFirstInning(ObjectPrefsManager.Instance.Load<List<PartnerShipData>>(slot.PartnershipFile));
            Card.ResumeManhattanDataFirstInning(ObjectPrefsManager.Instance.Load<List<ManhattanData>>(slot.ManhattanFile));
            Card.ResumeMatchSummaryFirstInning(ObjectPrefsManager.Instance.Load<List<InningData>>(slot.SummaryFile));
        }
        if (PlayerBowls && Card.mSavedBallList.Count > 0)
            RecallBowler();
    }

    public void SetManhattanDefaultValue()
    {
        if (!HasTwoInnings)
            return;
        Card.ResumeManhattanDataFirstInning(InningsSummary.EmptyBars(Data._BallsToPlay));
        Card.ResumeManhattanDataSecondInning(InningsSummary.EmptyBars(Data._BallsToPlay));
    }

    /// <summary>Hands the match over to its second innings.</summary>
    public void EndFirstInnings()
    {
        Card.ResumeMatchSummaryFirstInning(InningsSummary.Of(Card));
        ObjectPrefsManager.Instance.Save(Card.mMatchSummaryFirstInning, slot.SummaryFile);
        ObjectPrefsManager.Instance.Save(Card.mSavedPartnerShipListFirstInning, slot.PartnershipFile);
        ObjectPrefsManager.Instance.Save(Card.mFirstInningManhattanList, slot.ManhattanFile);

        // Until the target is stored, a match that is killed goes back to its last over. So its balls stay for now.
        slot.Target = Card.mScore.mRun + 1;
        slot.IsOverFinished = false;
        slot.ForgetInnings(match.mBowlingLineup._ListBowler);
    }

    /// <summary>The match is decided or given up.</summary>
    public void EndMatch()
    {
        if (HasTwoInnings && Data._matchInning == Inning.FIRST)
            Card.ResumeMatchSummaryFirstInning(InningsSummary.Of(Card));
        else if (HasTwoInnings)
            Card.mMatchSummarySecondInning = InningsSummary.Of(Card);
        slot.Close();
        Delete();
    }

    public void Delete()
    {
        slot.IsOverFinished = false;
        slot.DeleteDataFile();
        slot.ForgetInnings(match.mBowlingLineup._ListBowler);
        StaticGameData.Instance.SaveHawkeyeDataHolder(null);
    }

    // A killed game may have noted a bowler whose balls it never saved: the balls tell who really bowled last.
    private void RecallBowler()
    {
        slot.CurrentBowler = match._SelectedBowlerIndex = match.mBowlingLineup.GetBowlingOrderIndex(Card.mSavedBallList[^1]._BowlerId);
        slot.IsOverFinished = Card.mScore.GetCurrentOver().IsComplete;
        match.mBowlingLineup.SetBowlerForcefully(slot.CurrentBowler);
        Engine.mCurrentBowlingSideType = slot.Side;
        if (slot.IsOverFinished)
            StaticGameData.Instance.SaveHawkeyeDataHolder(null);
    }
}
