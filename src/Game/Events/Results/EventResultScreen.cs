/*
 * Shows the result of an event match that EventFrameworkManager keeps as LastResult, already
 * worked out and booked. The first Show fills the panels, reports the end of the match and
 * schedules sound and interstitial; later calls only bring the screen back. Continue syncs, lets
 * the rewards fly and then loads the home scene, while the bonus button first plays a video, books
 * the coins again and then takes the same way. The subclasses for win, draw and loss supply the
 * screen id, the lesson and, for a loss, another sound.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Services.AdsManager;

namespace Game.Events;

/// <summary>Closes a match of an event: shows what was booked at the decision, line by line, and leads home.</summary>
public abstract class EventResultScreen : UiOverlayScreen
{
    private const string BonusName = "LE_Bonus_Reward";

    private const float SoundAfterSeconds = 1;
    private const float InterstitialAfterSeconds = 4;

    public ResultStageView _Stage = null!;
    public EventReckoning _Trophies = null!;
    public EventReckoning _Milestones = null!;
    public Label _Info = null!;
    public Label _Streak = null!;
    public Label _Coins = null!;
    public Label _CoinsInfo = null!;
    public Label _Xp = null!;
    public Label _XpInfo = null!;
    public SceneObject _Earned = null!;
    public Widget _CoinsCard = null!;
    public Widget _XpCard = null!;
    public Button _BtnContinue = null!;
    public Button _BtnBonusContinue = null!;
    public Label _BonusCoins = null!;

    /// <summary>
    /// Keeps a repeated Show from reporting the match twice or scheduling sound and ad again.
    /// </summary>
    private bool isShown;
    /// <summary>
    /// Coins booked for a watched video; zero until then. FlyHome adds them to what the match
    /// brought.
    /// </summary>
    private int bonus;

    protected abstract override int Id { get; }

    protected abstract string LessonKey { get; }

    /// <summary>
    /// A draw keeps this sound too; only the loss replaces it.
    /// </summary>
    protected virtual SoundManager.UISOUND Sound => SoundManager.UISOUND.WIN;

    /// <summary>
    /// Requires a decided match: without a LastResult, whatever reads this fails.
    /// </summary>
    private static EventMatchResult Earned => EventFrameworkManager.Instance.LastResult!;

    public override void Show()
    {
        Hide();
        base.Show();
        if (isShown)
            return;
        isShown = true;
        Fill();
        EventReports.MatchEnded(Earned, _RefGamePlayAdapter!.pLoseReason);
        Tween.Call(Object, SoundAfterSeconds, Sound, static name => SoundManager.Instance?.PlayUISound(name, false, 1), Clocks.Screen);
        // The ads manager is fetched now and handed to the delayed call, unlike the sound manager,
        // which is looked up when the sound is due. Without one, no ad is shown.
        Tween.Call(Object, InterstitialAfterSeconds, AdsManager.Instance, static ads => ads?.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.Event_MatchEnd), Clocks.Screen);
        if (Earned.Event.mIsFTUEEvent)
            Teach();
    }

    public override void OnBack() => Notices.RefuseBackKey();

    public void OnContinue()
    {
        // Presses stay off from here on, since the way home has begun and a second press would
        // start another sync and flight.
        AcceptPresses(false);
        // The callback ignores its argument, so he gets home whatever the sync reports.
        SyncPoint.pInstance.ShowSyncPopup(_ => FlyHome(), aForceRetry: false);
    }

    /// <summary>A video brings the coins once more.</summary>
    public void ShowVideoAd()
    {
        // Both buttons are locked while the video runs. They open again only if it wasn't watched
        // to the reward; otherwise OnContinue keeps them locked.
        AcceptPresses(false);
        AnalyticsEvent.ADClicksEvent(BonusName, eventId: Earned.Event.mEventId, leaderboardId: Earned.Event.mEventId);
        RewardedAd.Watch(this, AdsPlacementName.reward_doubler, wasWatched =>
        {
            if (!wasWatched)
            {
                AcceptPresses(true);
                return;
            }
            AnalyticsEvent.AdWatchedEvent(BonusName, gems: 0, coins: 0, eventId: Earned.Event.mEventId, leaderboardId: Earned.Event.mEventId);
            // Must be set before OnContinue, because FlyHome reads it. The result itself stays
            // unchanged: with 120 coins earned, the label shows 240 and 240 fly.
            bonus = Earned.Coins;
            // Booked before OnContinue starts the sync, so the bonus is already in the wallet by
            // then.
            ProfileManager.Instance.AddGrindCurrency(bonus, aTag: SyncPoint.TAG_WALLET);
            _Coins.Text = (Earned.Coins + bonus).InFigures();
            OnContinue();
        });
    }

    /// <summary>By how much a match was lost that he played to its end.</summary>
    private static string Margin(GamePlayBase match) => match is { mGameResult: GameResult.LOST, loseReason: not GamePlayBase.LOSE_REASON_FORFEITED }
        ? Words.Result(match.mGameResult, match.pCurrMatchData, match.mScoreCard.mScore)
        : "";

    private static void LoadHomeScene()
    {
        SoundManager.Instance?.StopAllAudio();
        ProfileManager.Instance.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    private void Fill()
    {
        var (earned, trophies) = (Earned, Earned.Trophies);
        _Stage.Show(earned.Result, _RefGamePlayAdapter!.pCurrMatchData);
        // A tie keeps an earlier streak and shows it as well. A loss has none, so the margin
        // stands here instead; a forfeit gives an empty text, and the next line hides the label.
        _Streak.Text = earned.Streak > 0 ? I2Utility.Format("KEY_EVENT_STREAK", earned.Streak) : Margin(_RefGamePlayAdapter);
        _Streak.Object.IsActive = _Streak.Text.Length > 0;
        _Trophies.Object.IsActive = earned is { Result: GameResult.WON, IsTooLate: false };
        // These cases exclude each other. In all others, such as a win in time or a loss with
        // milestone points, no term is set and the label keeps what it had.
        if (earned is { Result: GameResult.WON, IsTooLate: true })
            _Info.Term = "KEY_EVENT_WIN_TOO_LATE";
        else if (earned is { Result: GameResult.LOST, Milestones.Total: 0 })
            _Info.Term = "KEY_EVENT_LOSE_EMPTY_HANDED";
        else if (earned is { Result: GameResult.TIE, Streak: 0 })
            _Info.Term = "KEY_TIE_INFO";
        // Filled for every result, though the panel is visible only for a win in time.
        _Trophies.Show(trophies.Total,
        [
            new(I2Utility.GetTermValue("KEY_EVENT_BASE_TROPHIES"), "", trophies.Base),
            new(I2Utility.GetTermValue("KEY_EVENT_STREAK_AND_BALLS"), "", trophies.Streak),
            new(I2Utility.GetTermValue("KEY_EVENT_SIXES"), "", trophies.Sixes),
            new(I2Utility.GetTermValue("KEY_EVENT_FOURS"), "", trophies.Fours),
            new(I2Utility.GetTermValue("KEY_EVENT_WICKETS_LOST"), "", trophies.Wickets),
        ]);
        var milestones = earned.Milestones.Lines.Select(static line => new EventReckoning.Line(line.Caption, FormattableString.Invariant($"× {line.Count}"), line.Points));
        // The booster becomes a line of its own, worth as much as the lines above together, so
        // that they add up to the doubled total. With 20 earned, the extra line says +20 and the
        // total counts from 20 up to 40.
        if (earned.Milestones.IsDoubled)
            milestones = milestones.Append(new(I2Utility.GetTermValue("KEY_EVENT_DOUBLE_POINTS"), "× 2", earned.Milestones.Earned));
        _Milestones.Show(earned.Milestones.Earned, [.. milestones], earned.Milestones.IsDoubled ? earned.Milestones.Total : null);
        _Earned.IsActive = earned.Coins > 0 || earned.Xp > 0;
        _CoinsCard.Object.IsActive = earned.Coins > 0;
        _Coins.Text = earned.Coins.InFigures();
        _CoinsInfo.Text = earned.StreakCoins > 0 ? I2Utility.Format("KEY_EVENT_STREAK_COINS", earned.StreakCoins.InFigures()) : "";
        _XpCard.Object.IsActive = earned.Xp > 0;
        _Xp.Text = earned.Xp.InFigures();
        // What the chase added to the base: 65 XP on a base of 50 shows 15. A slow chase can earn
        // less than the base, and then this shows 0 instead of a negative number.
        _XpInfo.Text = I2Utility.Format("KEY_EVENT_XP_INFO", Math.Max(0, earned.Xp - earned.BaseXp));
        _BonusCoins.Text = earned.Coins.InFigures();
        // Without coins there is nothing to double, so a video alone isn't reason enough for the
        // button.
        _BtnBonusContinue.Object.IsActive = earned.Coins > 0 && RewardedAd.CanBeOffered;
    }

    private void Teach()
    {
        AnalyticsEvent.FTUEEventMode("Tutorial_Match_End");
        Spotlight.Show(_Milestones.GetComponent<Widget>(), I2Utility.GetTermValue(LessonKey));
    }

    /// <summary>
    /// The home scene loads only as the callback of the flight, so the rewards are seen before the
    /// screen goes.
    /// </summary>
    private void FlyHome() => RewardFlight.Play(
        [RewardFlight.Of(RewardTypeEnum.eXp, _XpCard.Object, Earned.Xp), RewardFlight.Of(RewardTypeEnum.eGrind, _CoinsCard.Object, Earned.Coins + bonus)],
        LoadHomeScene);

    private void AcceptPresses(bool accepts) => _BtnContinue.IsInteractable = _BtnBonusContinue.IsInteractable = accepts;
}

public sealed class UiEventModeWin : EventResultScreen
{
    protected override int Id => UiScreenID.SCREEN_EVENT_WIN;

    protected override string LessonKey => "KEY_FTUE_WIN_SCREEN";
}

public sealed class UiEventModeDraw : EventResultScreen
{
    protected override int Id => UiScreenID.SCREEN_EVENT_DRAW;

    protected override string LessonKey => "KEY_FTUE_DRAW_SCREEN";
}

public sealed class UiEventModeLose : EventResultScreen
{
    protected override int Id => UiScreenID.SCREEN_EVENT_LOSE;

    protected override string LessonKey => "KEY_FTUE_LOSE_SCREEN";

    protected override SoundManager.UISOUND Sound => SoundManager.UISOUND.LOSE;
}
