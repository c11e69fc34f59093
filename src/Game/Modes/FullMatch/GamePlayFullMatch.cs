using Game.Engine;
using Game.Match;
using static Game.Fielding.FieldPresetData;

namespace Game.Modes;

/// <summary>
/// A match between two elevens in which the player may bat and bowl, with power plays and reviews, that can be left
/// and resumed. Each innings has a match scene of its own. A mode says where it is kept and what its screens are.
/// </summary>
public abstract partial class GamePlayFullMatch : LoadedMatch, IHasReviews
{
    /// <summary>Counted from 1.</summary>
    private int[] mPowerPlayOvers = [];

    /// <summary>The reviews that were left before the last ball that was reviewed, and its number.</summary>
    private (int Ball, int Fielding, int Batting) reviewsBefore = (-1, 0, 0);

    public MatchSlot Slot => field ??= MakeSlot();

    public MatchRules Rules { get; private set; } = null!;

    /// <summary>Reviews that are left.</summary>
    public int mDrs_Count_FieldingTeam { get; private set; }

    public int mDrs_Count_BattingTeam { get; private set; }

    /// <summary>A ball has been played since the ground was loaded.</summary>
    public bool pHasPlayerPlayedInGame { get; set; }

    /// <summary>The innings is on, and no ball is being judged or shown.</summary>
    public bool IsBetweenBallsOrBowling => mGameResult == GameResult.IN_PROGRESS && pCurrGamePlayState
        is GamePlayState.STATE_GET_BOWLER_BATSMAN_READY or GamePlayState.STATE_WAIT_FOR_USER_INPUT or GamePlayState.STATE_IN_CORE_LOOP;

    // Between the innings all is kept already, and the second one's description may have taken the first one's place.
    protected override bool IsWorthSaving => mGameResult == GameResult.IN_PROGRESS && !mGameLoading && !mGameOverFlag;

    protected abstract Fielding.FieldPresetData Fields { get; }

    /// <summary>The ball that was reviewed isn't on the card, or not any more.</summary>
    private bool IsReviewUndone => reviewsBefore.Ball == mScoreCard.mSavedBallList.Count;

    private SavedMatch Saved => field ??= new SavedMatch(this, Slot);

    public bool CheckTossDecisionRequired() => pCurrMatchData._gamePlayMode == GamePlayMode.BOTH && Slot.Toss == TossDecision.NONE;

    public bool GetOverPowerPlayStatus(int aCurrentOver) => mPowerPlayOvers.Contains(aCurrentOver);

    /// <summary>A review costs one when it is asked for, and gives it back when it succeeds.</summary>
    public void UpdateFieldingDrsCount(bool isDrsRetained)
    {
        NoteReviews();
        mDrs_Count_FieldingTeam += isDrsRetained ? 1 : -1;
    }

    public void UpdateBattingDrsCount(bool isDrsRetained)
    {
        NoteReviews();
        mDrs_Count_BattingTeam += isDrsRetained ? 1 : -1;
    }

    public BatsMan[] SortBatsMan() => InningsSummary.SortBatsMan(mBattingLineup);

    public Bowler[] SortBowler() => InningsSummary.SortBowler(mBowlingLineup);

    public override string GetDelivery() => "";

    public override string GetUniqueMatchID() => "";

    public override void UpdateMyModel() => mCharacterLoader?.UpdateBatsmanModelDetails(mBattingLineup.mUpdatedBatsman, mBattingTeam);

    public override BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = GetOverPowerPlayStatus(mScoreCard.mScore.mBall / CurrentOver.BallsInOver + 1);
        AnnouncePowerPlay(isPowerPlay);
        return SetField(Fields, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <summary>The player's bowler has begun his over.</summary>
    public override void SetBowlerIndex()
    {
        var isFirstOver = mScoreCard.GetCurrentOverCount() <= 1;
        Slot.LastBowler = _LastBowlerIndex = isFirstOver ? -1 : Slot.CurrentBowler;
        Slot.CurrentBowler = _CurrentBowlerIndex = mBowlingLineup._CurrBowlerIndex;
        Slot.IsOverFinished = StaticGameData.Instance.OfPlayer.pIsRedirectFormFixture = false;
    }

    public override void SaveMatch()
    {
        if (mScoreCard == null || mGameResult != GameResult.IN_PROGRESS || mGameOverFlag)
            return;
        Saved.Save();

        // A ball that isn't on the card yet is bowled again, so what its review has cost comes back.
        if (IsReviewUndone)
            StoreReviews(reviewsBefore.Fielding, reviewsBefore.Batting);
        else if (reviewsBefore.Ball >= 0)
            StoreReviews(mDrs_Count_FieldingTeam, mDrs_Count_BattingTeam);
    }

    /// <summary>Closes the innings. Unless a second one follows, nothing is left to resume.</summary>
    public override void DeleteSavedMatch()
    {
        if (mGameResult == GameResult.INNING_COMPLETE && !StaticGameData.Instance.OfPlayer.pIsForeFiet)
        {
            Saved.EndFirstInnings();
            return;
        }
        mGameOverFlag = true;
        MatchIsClosed();
        Saved.EndMatch();
    }

    /// <summary>The first innings has been looked at: the second gets a match scene of its own.</summary>
    public void BeginSecondInnings()
    {
        if (pCurrMatchData is not TwoInningsMatchData { _matchInning: Inning.FIRST } first)
            return;
        ProfileManager.Instance.mCurrPlayingMatchData = first.SecondInnings(mScoreCard.mScore.mRun);
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    public override void Revive()
    {
        if (Rules.Revive())
            InvokeReviveTrigger();
    }

    public override void CancelRevive() => Rules.CancelRevive();

    /// <summary>Goes back to before the last ball.</summary>
    public override void Replay()
    {
        var before = mScoreCard;
        var undone = before.mSavedBallList[^1];
        SetUpElevens();
        Saved.SetManhattanDefaultValue();
        if (pCurrMatchData._matchInning == Inning.SECOND)
        {
            mScoreCard.ResumePartnerShipDataFirstInning(before.mSavedPartnerShipListFirstInning);
            mScoreCard.ResumeManhattanDataFirstInning(before.mFirstInningManhattanList);
            mScoreCard.ResumeMatchSummaryFirstInning(before.mMatchSummaryFirstInning);
        }
        mScoreCard.ResumeSavedMatch(before.mSavedBallList[..^1]);
        if (IsReviewUndone)
            (_, mDrs_Count_FieldingTeam, mDrs_Count_BattingTeam) = reviewsBefore;
        mBattingLineup.SetAtCrease(undone._BatsmanId, undone._NonStrikerId);
        mBowlingLineup.SetBowler(undone._BowlerId);
        foreach (var batsman in (BatsMan[])[mBattingLineup._BatsManOnStrike, mBattingLineup._BatsManNonStrike])
            mCharacterLoader?.UpdateBatsmanModelDetails(batsman, mBattingTeam);
        Engine.CEI_setStartBowlingStatus(false);
        SaveMatch();
        mGameManagerRef.ForceRestartState(GameManagerStates.RUNNING);
        mScoreCard.UpdateHud();
    }

    protected abstract MatchSlot MakeSlot();

    /// <summary>The match is decided or given up: whatever else offers to resume it has to go.</summary>
    protected abstract void MatchIsClosed();

    protected void RegisterStates(MatchOpening opening, MatchRules rules)
    {
        Rules = rules;
        RegisterBallStates(opening, rules);
    }

    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        StaticGameData.Instance.OfPlayer.pIsForeFiet = false;
        return CheckTossDecisionRequired() ? LoadTossRelatedStuff(loader) : LoadGame(loader);
    }

    private void NoteReviews()
    {
        if (!IsReviewUndone)
            reviewsBefore = (mScoreCard.mSavedBallList.Count, mDrs_Count_FieldingTeam, mDrs_Count_BattingTeam);
    }

    private void StoreReviews(int fielding, int batting)
    {
        PlayerPrefsPlus.SetInt("KEY_FIELDING_DRS_COUNT" + Slot.Id, fielding);
        PlayerPrefsPlus.SetInt("KEY_BATTING_DRS_COUNT" + Slot.Id, batting);
    }

    // Until the toss is made, the player's side stands on the card as if it batted.
    private IEnumerator<Wait> LoadTossRelatedStuff(MatchLoader loader)
    {
        SetUpElevens();
        return loader.LoadToss();
    }

    private IEnumerator<Wait> LoadGame(MatchLoader loader)
    {
        var data = StaticGameData.Instance;
        SetUpElevens();
        if (pCurrMatchData._IsNewMatch)
            Saved.Delete();
        Saved.Resume();
        mPowerPlayOvers = data.GetSeasonModePowerPlayDetail(mTotalOvers);
        mDrs_Count_FieldingTeam = data.GetSeasonModeFieldingDrsCountDetail(mTotalOvers);
        mDrs_Count_BattingTeam = data.GetSeasonModeBattingDrsCountDetail(mTotalOvers);
        yield return Wait.For(StartTask(loader.LoadSides()));
    }
}
