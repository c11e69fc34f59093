using Game.Match;
using Game.Presentation.Characters;
using static Game.Match.ScoreCard;

namespace Game.Modes;

/// <summary>
/// A match of the star's story: the player takes over an innings and chases alone, and one wicket ends it. It can be left,
/// revived and begun again. Until the tutorial is done it is the tutorial's match, whose script bowls every ball itself.
/// </summary>
public sealed class GamePlayLegendaryMode : LoadedMatch
{
    /// <summary>Revives that this match allows.</summary>
    public int _MaxReviveCnt;

    public LegendaryModeMatchData mLegendaryMatchData = null!;

    private bool mIsFtueCompleted;
    private StateApplyGameRule? rules;

    /// <summary>He never leaves the strike.</summary>
    public BatsMan Star => mBattingLineup._BatsManOnStrike;

    public int RemainingRuns => mLegendaryMatchData.WinningTotal - mScoreCard.mScore.mRun;

    public int RemainingBalls => mLegendaryMatchData.LastBall - mScoreCard.mScore.mBall;

    /// <summary>The screen before the match starts it, or the tutorial.</summary>
    internal override bool StartsWhenLoaded => false;

    protected override bool IsWorthSaving => mIsFtueCompleted && mGameResult == GameResult.IN_PROGRESS && !mGameLoading && !mGameOverFlag;

    private static ProfileManager Player => ProfileManager.Instance;

    public override string GetUniqueMatchID() => Player.CurrentPlace.Key;

    public override string GetDelivery() => "";

    // Nobody comes in after the star.
    public override void UpdateMyModel()
    {
    }

    public override void SaveMatch()
    {
        if (IsWorthSaving)
            SavedLegendMatch.Save(GetUniqueMatchID(), mScoreCard.mSavedBallList);
    }

    public override void DeleteSavedMatch()
    {
        mGameOverFlag = true;
        SavedLegendMatch.Delete();
    }

    /// <summary>The same match again, from where the star took over.</summary>
    public override void Restart()
    {
        Player.resetReviveCount();
        Engine.IsGameRestartAgain = true;
        Engine.CEI_setPauseStatus(false);
        rules?.Exit();
        Engine.ResetGame(aIsReplay: false);
        PlayOnFrom([]);
        InvokeRestartTriggerCallBack();
        SetDifficultyWithNewLogic();
        Engine.IsGameRestartAgain = Engine.isDeadBall = false;
    }

    /// <summary>Goes back to before the last ball.</summary>
    public override void Replay() => PlayOnFrom(mScoreCard.mSavedBallList[..^1]);

    public override void Revive()
    {
        if (rules?.Revive() != true)
            return;
        InvokeReviveTrigger();
        SetDifficultyWithNewLogic();
    }

    public override void CancelRevive() => rules?.CancelRevive();

    /// <summary>The match sets the difficulty, and it eases by a step after each so many defeats.</summary>
    public void SetDifficultyWithNewLogic()
    {
        var difficulty = Player.GetGameDifficultyForLegendaryMode();
        if (Player.GetReAttemptCountForLegendaryMode() >= StaticGameData.Instance.pGlobalDataInstance._MaxAttemptToReduceDifficulty)
        {
            if (difficulty > GameDifficulty.EASY)
                Player.SetGameDifficultyForLegendaryMode(difficulty - 1);
            Player.SetReAttemptCountForLegendaryMode(0);
        }
        else if (difficulty == GameDifficulty.NOT_DEFINED)
        {
            Player.SetGameDifficultyForLegendaryMode((GameDifficulty)mLegendaryMatchData._MatchDifficulty);
        }
    }

    /// <summary>Between the balls he wears it; a left-handed stand-in has no other head.</summary>
    public void ActivateHelmet() => GetCurrBatsmanGO().GetComponent<HeroCricketerCharacter>()?.ActivateHelmet();

    protected override void Created()
    {
        mGameMode = GameMode.LEGEND;
        mLegendaryMatchData = (LegendaryModeMatchData)pCurrMatchData;
        mIsFtueCompleted = Player.IsLegendaryFtueCompleted();
        if (mIsFtueCompleted)
        {
            rules = new StateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this);
            RegisterBallStates(new StateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this), rules);
            return;
        }
        mStateController.RegisterState(new StateGetBowlerAndBatsmanReady((int)GamePlayState.STATE_GET_BOWLER_BATSMAN_READY, this));
        mStateController.RegisterState(new StateEmpty((int)GamePlayState.STATE_WAIT_FOR_USER_INPUT));
    }

    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        (mBattingTeam, mBowlingTeam) = (pCurrMatchData.GetUserTeamInfo()!, pCurrMatchData.GetOppoTeamInfo()!);
        InitMatchScore(mIsFtueCompleted ? SavedLegendMatch.BallsOf(GetUniqueMatchID()) : []);
        Star.mAssignedCricketer._BattingHand = MainContoller.Instance?._LoadLefthanded == true ? Cricketer.HAND.LEFT : Cricketer.HAND.RIGHT;
        yield return Wait.For(StartTask(loader.LoadSides(Star, mLegendaryMatchData._WhichRavlo)));
        InitCommentator();
        if (!mIsFtueCompleted)
            yield break;
        _MaxReviveCnt = mLegendaryMatchData._ReviveGemsCount.Length;
        Player.ForgetDefeatsUnlessAt(Player.CurrentPlace);
        SetDifficultyWithNewLogic();

        // It is paid for: however the game ends from here on, it can be taken up again.
        SaveMatch();
    }

    /// <summary>New sides and a new card, as they stood when the star took over and those balls later.</summary>
    private void InitMatchScore(List<BallResultData> balls)
    {
        var start = mLegendaryMatchData;
        var star = mBattingTeam.GetCricketer(start._WicketGone == 0 ? 0 : start._WicketGone + 1);
        mBattingLineup = new BattingLineup(this, mBattingTeam, star._CricketerId);
        // The tutorial's side is one man eleven times over, and the star's figure can stand at one end only.
        if (!mIsFtueCompleted)
            mBattingLineup._BatsManNonStrike.modelIndex = 1;
        mBowlingLineup = new BowlingLineup(this, mBowlingTeam, start._FirstBowlerId);
        mBowlingLineup.SetCurrWicketKeeperAbsoluteIndex(mCharacterLoader!.GetWKIndex());
        mScoreCard = new ScorecardLegendaryMode(this);
        mScoreCard.BeginAt(start);
        if (balls.Count > 0)
            mScoreCard.ResumeSavedMatch(balls);
        (mGameResult, mGameOverFlag) = (GameResult.IN_PROGRESS, false);
    }

    private void InitCommentator() => mGameManagerRef.InitCommentator(
        (mLegendaryMatchData.LastBall + CurrentOver.BallsInOver - 1) / CurrentOver.BallsInOver, mLegendaryMatchData.WinningTotal, mScoreCard);

    private void PlayOnFrom(List<BallResultData> balls)
    {
        var bowler = mBowlingLineup.GetAssignedCricketerForCurrBowler();
        GetCurrBowlerGO().GetComponent<CricketCharacter>()?.SetCap(true);
        InitMatchScore(balls);

        // Who took the wicket bowls that ball again, also when it was the first of his over.
        if (balls.Count > 0)
            mBowlingLineup.SetBowler(bowler._CricketerId);
        InitCommentator();
        SetAllCharcterPosOnGround();
        LoadNextBowlerByPlayer(mBowlingLineup._CurrBowlerIndex);
        Engine.CEI_setStartBowlingStatus(false);
        SaveMatch();
        mGameManagerRef.ForceRestartState(GameManagerStates.RUNNING);
        mScoreCard.UpdateHud();
    }
}
