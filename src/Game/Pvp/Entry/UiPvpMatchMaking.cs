/*
 * Runs the wait between asking for a match and the match itself, as tasks that follow one another.
 * Fill resets the state of the visit and starts Open, which goes on to Search or straight to
 * Reveal. Search may get its opponent by a request that Found answers; Reveal shows him, counts
 * down and calls LoadGamePlay, which checks the round once more before the scene changes. Tasks
 * hand over through Begin, which stops the one before. OnRefresh orders another opponent, and due
 * carries his price until Reveal takes it.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Presentation.Sound;

namespace Game.Pvp;

/// <summary>
/// Finds the opponent of the next match, shows him, and starts the match after five seconds. Until then another can be had for gems.
/// Whoever turns away, to the store too, has the five seconds again when he is back.
/// </summary>
public sealed class UiPvpMatchMaking : PvpScreen
{
    private const float SecondsOfOpening = 1.5f;
    private const int MostSecondsOfSearch = 3;
    private const int Countdown = 5;

    public Label _MatchInfo = null!;
    public PvpSideView _Own = null!;
    public PvpSideView _Other = null!;
    public SceneObject _Searching = null!;
    public Label _Seconds = null!;

    /// <summary>Somebody real never learns of this match.</summary>
    public Label _Recorded = null!;
    public PriceButton _Refresh = null!;

    /// <summary>
    /// The step under way. Begin alone sets it, after stopping the last one, so two countdowns
    /// can't run side by side.
    /// </summary>
    private RunningTask? running;
    private bool isAway;
    /// <summary>
    /// Opponents asked for in this visit, the first included: it starts at 1, and two presses of
    /// the refresh button make it 3.
    /// </summary>
    private int refreshes;
    private int gemsSpent;

    /// <summary>For the opponent who is being looked for. It is taken when he is there.</summary>
    private Cost? due;
    /// <summary>
    /// End of the round in which Fill ran. LoadGamePlay compares it to notice that another round
    /// has begun meanwhile.
    /// </summary>
    private DateTime roundEnd;

    protected override int Id => UiScreenID.SCREEN_PVP_MATCH_MAKING;

    private static PvpMatchMaking Opponents => Season.Opponents;

    /// <summary>Grows with the streak, not with the number of tries.</summary>
    private static Cost RefreshCost => new(
        RewardTypeEnum.ePremium, (int)MathF.Round(Settings._PvpModeMatchMakingMultiplier * (Settings._PvpModeMatchMakingBaseValue * (Record.GetWinStreakModulus(true) + 1))));

    private bool IsHeld => isAway || !IsOnTop;

    private Action<bool> Interrupted => field ??= away => isAway = away;

    private Action Stop => field ??= () => running?.Stop();

    public override void OnBack() => Notices.RefuseBackKeyWhileWaiting();

    public void OnRefresh()
    {
        // Read once, so that the price tested is also the price kept in due. Nothing is charged
        // here: a search that finds nobody costs nothing.
        var cost = RefreshCost;
        if (!_Refresh.Button.Object.IsActive || !cost.IsCovered)
            return;
        (refreshes, due) = (refreshes + 1, cost);
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FIND_NEW_OPPONENT);
        Begin(Search());
    }

    protected override void Fill()
    {
        if (Season is not { mPlayingSeason: { } season, League.mMatchOver: var overs })
        {
            mUiHome.OnClickPvp();
            return;
        }
        (refreshes, gemsSpent, due, isAway, roundEnd) = (1, 0, null, false, season.RoundEnd);
        _MatchInfo.Text = I2Utility.Format(overs == 1 ? "KEY_PVP_ONE_OVER" : "KEY_PVP_OVERS", overs);
        _Own.Show(ProfileManager.Instance.GetUserName(), Record._CurrentUserTeamID, PvpTeam.LineUp);
        ShowSearch();
        PvpReports.MatchMakingBegins(season);
        Begin(Open());
    }

    protected override void Enabled()
    {
        base.Enabled();
        InterruptHandler.OnApplicationPauseEvent.Add(Interrupted);
        Season.SeasonEnded.Add(Stop);
    }

    protected override void Disabled()
    {
        base.Disabled();
        InterruptHandler.OnApplicationPauseEvent.Remove(Interrupted);
        Season.SeasonEnded.Remove(Stop);
        Stop();
    }

    private void Begin(IEnumerator<Wait> next)
    {
        // Open and Search call this from inside the running task and so stop themselves. It has to
        // stay the last thing they do.
        Stop();
        if (Season.mPlayingSeason != null)
            running = StartTask(next);
    }

    private void ShowSearch()
    {
        (_Other.Object.IsActive, _Searching.IsActive, _Seconds.Text, _Recorded.Text) = (false, true, "", "");
        _Refresh.Button.Object.IsActive = false;
    }

    private IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(SecondsOfOpening, Clocks.Screen);
        // The tutorial's match goes first, with an opponent of its own name. After that a rival
        // who is already waiting spares the search.
        Begin(PvpTutorial.IsMatchDue ? Reveal(Opponents.FinalOpponent(I2Utility.GetTermValue("KEY_PVP_FTUE_BOT_NAME")))
            : Opponents.Waiting is { } rival ? Reveal(rival)
            : Search());
    }

    private IEnumerator<Wait> Search()
    {
        ShowSearch();
        yield return Wait.Seconds(RandomSource.Play.Range(1, MostSecondsOfSearch + 1), Clocks.Screen);
        // The first search, with refreshes at 1, makes a request even when HasMore is true. Later
        // ones take who is left and request only when nobody is.
        if (Opponents.HasMore && refreshes > 1)
            Begin(Reveal(Opponents.FinalOpponent()));
        else
            Opponents.SeasonMatchMaking(this, Found);
    }

    private void Found(ResponseTypeEnum outcome)
    {
        // A failure leaves due as it is, so a retry that succeeds still takes the price of the
        // refresh. When the season is gone, he isn't asked.
        if (outcome == ResponseTypeEnum.eSuccess)
            Begin(Reveal(Opponents.FinalOpponent()));
        else if (Season.mPlayingSeason != null)
            Dialogs.AskToRetry(() => Dialogs.Connect(() => Begin(Search())), mUiHome.OnClickHome);
    }

    private IEnumerator<Wait> Reveal(PvpSeasonMMData rival)
    {
        // gemsSpent grows only if the payment succeeds. Clearing due afterwards keeps a later
        // Reveal from charging the same refresh again.
        if (due is { } price && price.TryPay())
            gemsSpent += price.Amount;
        due = null;
        // The price of the next refresh, read after this one is paid. Whether he can cover it is
        // tested again on each pass of the countdown.
        var cost = RefreshCost;
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.OPPONENT_LOADED);
        (_Other.Object.IsActive, _Searching.IsActive) = (true, false);
        _Other.Show(rival.display_name, rival.teamId, rival.teamLineUp, rival.profilePic);
        _Recorded.Text = rival.is_bot ? "" : I2Utility.Format("KEY_PVP_MATCHMAKING_RECORDED", rival.display_name);
        _Refresh.Button.Object.IsActive = !PvpTutorial.IsMatchDue;
        _Refresh.Show(cost.Icon, cost.Amount);
        // Undisturbed, it shows 5, 4, 3, 2, 1 for a second each. If he is held when the second of
        // 2 ends, left becomes 5 and the loop waits at its top. The same happens after 1, so no
        // match starts while he is held.
        for (var left = Countdown; left > 0; left = IsHeld ? Countdown : left - 1)
        {
            if (IsHeld)
                yield return Wait.For(() => !IsHeld);
            // Without the server he would pay for nobody.
            _Refresh.Button.IsInteractable = cost.IsCovered && (Opponents.HasMore || InternetReachabilityVerifier.IsVerified);
            _Seconds.Text = left.ToString(CultureInfo.InvariantCulture);
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.COUNT_DOWN_TIMER);
            yield return Wait.Seconds(1, Clocks.Screen);
        }
        LoadGamePlay(rival);
    }

    private void LoadGamePlay(PvpSeasonMMData rival)
    {
        // OnRefresh does nothing while the button is inactive, so no other opponent can be ordered
        // once the match is being started.
        _Refresh.Button.Object.IsActive = false;
        if (Season.mPlayingSeason is not { } season)
            return;
        if (season.RoundEnd != roundEnd || season.NextRoundIn < PvpSeasonData.Buffer / 2)
        {
            // He was away for so long that the match would outlast the round. What he has paid counts in the next one.
            mUiHome.OnClickPvp();
            if (season.IsRoundClosing)
                Dialogs.Tell("KEY_PVP_ADVANCEMENT_SOON_TITLE", "KEY_PVP_NO_MATCH_NOW");
            return;
        }
        Season.BeginMatch();
        PvpReports.MatchBegins(season, rival, refreshes, gemsSpent);
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }
}
