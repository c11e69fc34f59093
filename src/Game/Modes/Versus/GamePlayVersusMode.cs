using Game.Match;
using static Game.Fielding.FieldPresetData;

namespace Game.Modes;

/// <summary>
/// A race of one innings against that of a rival, who bats at the same time. The player only bats. Nothing stops the
/// match, takes a ball back or saves it. See docs/race.md.
/// </summary>
public abstract class GamePlayVersusMode : LoadedMatch, IAwaitsScreens
{
    /// <summary>A race against somebody who plays now is set up: whoever knows him joins his game to it.</summary>
    public static readonly Signal<GamePlayVersusMode> OnLiveRace = new();

    private VersusRules rules = null!;
    private PowerPlayCalls powerPlays = null!;

    public MatchScreen? AwaitedScreen => Hooks.Awaited;

    public VersusMatchData Race => (VersusMatchData)pCurrMatchData;

    /// <summary>His last ball is bowled or his last man is out. From then on only the rival can decide the match.</summary>
    public bool IsInningsOver => mScoreCard.GetGameRuleStruct() is var innings && (innings._IsLastWicket || innings._ValidBallCnt >= Race.LastBall);

    /// <summary>He has left it before its end, and risks no more wickets.</summary>
    public bool HasLeftInnings => !IsInningsOver && mGameResult != GameResult.WON;

    public bool IsAllOut => mScoreCard.mScore.mWicket >= Matchscore.WicketsOfAnInnings;

    public bool IsDecided => mGameResult is GameResult.WON or GameResult.LOST or GameResult.TIE;

    public RaceBoosters Boosters => field ??= new RaceBoosters(this);

    /// <summary>Where the player waits for the rival once his own innings is over.</summary>
    internal virtual int WaitingScreen => ScoreBoardScreen;

    protected abstract int ScoreBoardScreen { get; }

    /// <summary>Counted from 0.</summary>
    private int CurrentOverIndex => mScoreCard.mScore.mBall / CurrentOver.BallsInOver;

    private ScreenHooks Hooks => field ??= new ScreenHooks(_ => mUIGame?.ShowChildScreen(ScoreBoardScreen));

    /// <summary>Ends the match at once, as when somebody gives up or is away for too long. Its ball doesn't count any more.</summary>
    public void Decide(GameResult result, string? loseReason = null) => rules.Decide(result, loseReason);

    public void GiveUp() => Decide(GameResult.LOST, LOSE_REASON_FORFEITED);

    public bool GetOverPowerPlayStatus(int aCurrentOver) => !Race.CallsPowerPlay && Race._PowerPlay.Contains(aCurrentOver);

    /// <summary>The next batsman in the order comes in; nobody is asked.</summary>
    public void BatsmanSelectionOver()
    {
    }

    public override void TriggerScoreBoard(Action aScoreBoardViewOverReceiver) => Hooks.Open(MatchScreen.ScoreBoard, aScoreBoardViewOverReceiver);

    public void ScoreBoardViewOver() => Hooks.Close(MatchScreen.ScoreBoard);

    /// <summary>With a power play on demand the engine's flag says what the player has chosen, and this is asked again when he has.</summary>
    public override BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = Race.CallsPowerPlay ? Engine.powerPlayOn : GetOverPowerPlayStatus(CurrentOverIndex + 1);
        if (!Race.CallsPowerPlay)
            AnnouncePowerPlay(isPowerPlay);
        return SetField(GamePlayData.Instance._GamePlayParams._FieldPresets, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <summary>Before each ball. At the start of an over the last power play ends, and one that can't wait any longer begins.</summary>
    /// <returns>True when the player has to be asked whether he wants this over.</returns>
    public bool MayCallPowerPlay()
    {
        if (!Race.CallsPowerPlay || !powerPlays.Begins(CurrentOverIndex))
            return false;
        var mustCall = powerPlays.MustCall(CurrentOverIndex);
        if (mustCall)
            CallPowerPlay();
        else if (Engine.powerPlayOn)
            SetPowerPlay(false);
        return powerPlays.Left > 0 && !mustCall;
    }

    /// <summary>This over is one.</summary>
    public void CallPowerPlay()
    {
        powerPlays.Call();
        SetPowerPlay(true);
    }

    public override void UpdateMyModel() => mCharacterLoader?.UpdateBatsmanModelDetails(mBattingLineup.mUpdatedBatsman, mBattingTeam);

    public override string GetDelivery() => "";

    public override void SaveMatch()
    {
    }

    public override void DeleteSavedMatch()
    {
    }

    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        Race.BeginRace();
        Race.Rival.Changed.Add(rules.JudgeAgain);
        SetUpElevens();
        powerPlays = new PowerPlayCalls(mTotalOvers, Race.PowerPlaysToCall);
        if (Race._IsRivalLive)
            OnLiveRace.Raise(this);
        else
            PlayRival();
        return loader.LoadSides();
    }

    // It hears of a ball before the HUD does.
    protected override void Enabled()
    {
        base.Enabled();
        ScoreCard.RegisterScoreUpdateCallBack(KeepPace);
    }

    protected override void Disabled()
    {
        base.Disabled();
        ScoreCard.UnRegisterScoreUpdateCallBack(KeepPace);
    }

    protected void RegisterStates(VersusStateInitiateGame opening, VersusRules aRules)
    {
        rules = aRules;
        RegisterBallStates(opening, aRules);
    }

    private void SetPowerPlay(bool isOn)
    {
        Engine.powerPlayOn = isOn;
        mGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(
            isOn ? GamePlayEventBroadcasting.Event.POWER_PLAY_ON : GamePlayEventBroadcasting.Event.POWER_PLAY_OFF);
        SetBowlingBattingParamForEachDelivery(setField: true);
    }

    private void PlayRival()
    {
        var rival = new RivalPlayback(this);
        Object.AddComponent(rival);
        Object.AddComponent(new PlayerAbsence(this, rival));
    }

    private void KeepPace(ScoreCard card) => Race.Pace.Reach(card.mScore.mRun, card.mScore.mBall);
}
