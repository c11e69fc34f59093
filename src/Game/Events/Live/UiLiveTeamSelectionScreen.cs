/*
 * Takes the player from a chosen live match to the choice of his eleven. Fill checks the event and
 * builds the LiveMatch on which the rest works. The three entry buttons (free, by ad, by currency)
 * all run through WithSide, which makes sure that the day still runs and that a club is registered
 * with the server before anything is paid. GotoPlayerSelectionScreen ends each of these ways by
 * setting up the match and opening the next screen.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Services;
using Game.Tournaments;
using static Game.Services.AdsManager;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>Prepares a match of the live tournament: the player takes a club for the day, chooses the length and enters.</summary>
public sealed class UiLiveTeamSelectionScreen : ModeScreen
{
    private const string Entry = "Event_Match_Entry";

    /// <summary>The server's word for a player who has taken the other club.</summary>
    private const int TakenCode = 4000007;

    public Label _ScreenTitle = null!;
    public Countdown _TextTimer = null!;
    public Label teamSelectionStatus = null!;
    public Choices m_liveTeams = null!;
    public UITeamDataWidget[] _Sides = [];
    public Choices _ItemOverSelection = null!;
    public Label gameDifficultyText = null!;
    public Label _Ground = null!;
    public Label _Stakes = null!;
    public Label _FreeLeft = null!;
    public MessageLine _Message = null!;
    public Button continueButton = null!;
    public Button advButton = null!;
    public Button currencyButton = null!;
    public Picture _IconSmallImage = null!;
    public Label _Price = null!;

    /// <summary>
    /// Set by Fill after its checks. The handlers for going back, entering and the points therefore
    /// look at IsReady before they use it.
    /// </summary>
    private LiveMatch match = null!;

    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_EVENT_DETAIL_SCREEN;

    /// <summary>
    /// The toggles stand in the order of match.Sides, so the chosen index finds the club. A
    /// negative index means that no side is chosen.
    /// </summary>
    private TeamDataContainer? Chosen => m_liveTeams.Chosen is >= 0 and var side ? match.Sides[side] : null;

    // What was paid for the next match is given up.
    public override void OnBack()
    {
        // He is asked only if there is something to lose. After the end of the day Leave doesn't
        // clear the payment, so no warning is needed.
        if (IsReady && match is { Entry.IsPaid: true, Event.HasEnded: false })
            Dialogs.Confirm("KEY_LIVE_GIVE_UP", "KEY_LIVE_GIVE_UP_INFO", Leave);
        else
            Leave();
    }

    public void OnOversToggle(int index)
    {
        // The index is a place in kOvers. It is stored so that ShowLengths can offer the same
        // length on the next visit.
        ProfileManager.Instance.SetQMTGameOvers(index, GameMode.LIVETOURNAMENT_EVENT);
        ShowStakes(index);
    }

    public void OnClickContinue() => WithSide(GotoPlayerSelectionScreen);

    public void OnAdvButtonClick() => WithSide(() =>
    {
        AnalyticsEvent.ADClicksEvent(Entry);
        RewardedAd.Watch(this, AdsPlacementName.Event_Match_Entry, wasWatched =>
        {
            // An ad that was broken off changes nothing, and the player stays on this screen.
            if (!wasWatched)
                return;
            AnalyticsEvent.AdWatchedEvent(Entry, gems: 0, coins: 0);
            match.Entry.IsPaid = true;
            GotoPlayerSelectionScreen();
        });
    });

    public void OnClickConsumeCurrency() => WithSide(() =>
    {
        ProfileManager.Instance.Together(() =>
        {
            // The amount is noted along with the payment, because SetUp writes it into the stake
            // of the match.
            if (match.Price.TryPay())
                (match.Entry.IsPaid, match.Entry.Fee) = (true, match.Price.Amount);
        });
        // The currency button shows only while the entry is unpaid, so IsPaid tells here whether
        // the payment has just gone through.
        if (match.Entry.IsPaid)
        {
            GotoPlayerSelectionScreen();
            return;
        }
        _Message.Show(I2Utility.GetTermValue("KEY_LIVE_NOT_ENOUGH"));
        match.Price.SayMissing();
    });

    public void OnClickLeaderBoard()
    {
        if (!IsReady)
            return;
        // The standing is kept from a player until he has taken a club.
        if (match.Taken == null)
            Dialogs.Tell("KEY_LIVE_SELECT_TEAM", "KEY_LIVE_POINTS_LOCKED");
        else
            LivePointsPopup.Open(match);
    }

    protected override void Fill()
    {
        // This has to come before the LiveMatch is built, which looks up its clubs as it is
        // constructed.
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        // The screen needs a running event with exactly two known clubs and at least one length to
        // play. Without them it goes back to the list, and the code below can rely on all three.
        if (EventFrameworkManager.Instance.mPlayingEvent is not { HasEnded: false } playing || new LiveMatch(playing) is not { Sides.Count: 2, Lengths.Count: > 0 } found)
        {
            mUiHome.OnClickLiveTournament();
            return;
        }
        // An unfinished match has to be resumed before another can be prepared, even if it belongs
        // to an earlier day.
        if (LiveMatch.IsUnderWay)
        {
            mUiHome.OnClickLeagueMatchEvent();
            return;
        }
        match = found;
        PaidEntry.Opened = match.Entry;
        ProfileManager.Instance.mCurrentTeamTypeForQM = match.Rules.teamType;
        _Message.Hide();
        _ScreenTitle.Text = playing.mEventName;
        EventTimes.Show(_TextTimer, playing);
        gameDifficultyText.Term = $"KEY_{match.Rules.gameDifficulty}";
        _Ground.Term = $"KEY_GROUND_{match.Ground}".ToUpperInvariant();
        ShowSides();
        ShowLengths();
        ShowEntry();
    }

    private void Leave()
    {
        // After the end of the day it is given back.
        if (IsReady && !match.Event.HasEnded)
            match.Entry.IsPaid = false;
        mUiHome.OnClickLiveTournament();
    }

    private void ShowSides()
    {
        foreach (var (side, club) in _Sides.Zip(match.Sides))
            side.Show(club);
        var taken = match.Taken;
        teamSelectionStatus.Term = taken == null ? "KEY_LIVE_SELECT_YOUR_TEAM" : "KEY_LIVE_YOUR_SELECTED_TEAM";
        // Before the choice both sides can be picked; afterwards only the taken one stays open, so
        // the club can't be changed during the day.
        for (var side = 0; side < match.Sides.Count; side++)
            m_liveTeams.Toggles[side].IsInteractable = taken == null || taken == match.Sides[side];
        m_liveTeams.SetWithoutTelling(taken == null ? -1 : match.Sides.ToList().IndexOf(taken));
    }

    private void ShowLengths()
    {
        // Toggles and kOvers share one order. Lengths that the event doesn't allow are hidden, not
        // removed, so the indexes stay valid.
        for (var length = 0; length < QuickMatchEntry.kOvers.Count; length++)
            _ItemOverSelection.Toggles[length].Object.IsActive = match.Lengths.Contains(QuickMatchEntry.kOvers[length]);
        var last = ProfileManager.Instance.GetQMTGameOvers(GameMode.LIVETOURNAMENT_EVENT);
        // If the length played last isn't allowed here, the second allowed one is taken, or the
        // only one: with three lengths Math.Min(1, 2) gives 1, with one length Math.Min(1, 0)
        // gives 0. IndexOf then turns the number of overs back into a toggle's index.
        if (!_ItemOverSelection.Toggles[last].Object.IsActive)
            last = QuickMatchEntry.kOvers.ToList().IndexOf(match.Lengths[Math.Min(1, match.Lengths.Count - 1)]);
        _ItemOverSelection.SetWithoutTelling(last);
        ShowStakes(last);
    }

    /// <summary>
    /// The toggle's index is read as a GameOvers value, just as SetUp does with the place in
    /// kOvers, so the points shown are those written into the stake.
    /// </summary>
    private void ShowStakes(int index) =>
        _Stakes.Text = I2Utility.Format("KEY_LIVE_STAKES", match.Rules.GetMatchPoint((GameOvers)index, isMatchWin: true), match.Rules.GetMatchPoint((GameOvers)index, isMatchWin: false));

    private void ShowEntry()
    {
        // Either the free button shows or the two ways to pay, never both.
        continueButton.Object.IsActive = !match.IsEntryDue;
        advButton.Object.IsActive = currencyButton.Object.IsActive = match.IsEntryDue;
        (_IconSmallImage.Source, _Price.Text) = (match.Price.Icon, match.Price.Figure);
        // A paid entry is named first. Otherwise the number of free matches is shown, zero
        // included, and nothing at all where every match is free.
        _FreeLeft.Text = match.Entry.IsPaid ? I2Utility.GetTermValue("KEY_LIVE_ENTRY_PAID")
            : match.FreeLeft is { } left ? I2Utility.Format("KEY_LIVE_FREE_LEFT", left)
            : "";
    }

    // He takes a side before he pays, and it is his when the server has it.
    private void WithSide(Action goOn)
    {
        if (!IsReady)
            return;
        // The day can end while the screen is open, so this is checked before anything else, and
        // nobody registers or pays for a match that is over.
        if (match.Event.HasEnded)
            Dialogs.Tell("KEY_EVENT_OVER_POPUP_TITLE", "KEY_EVENT_OVER_POPUP_INFO", Leave);
        else if (match.Taken != null)
            goOn();
        else if (Chosen is not { } chosen)
            _Message.Show(I2Utility.GetTermValue("KEY_LIVE_TAKE_A_SIDE"));
        else
            Dialogs.Ask("KEY_LIVE_CONFIRM", "KEY_LIVE_CONFIRM_INFO", ("KEY_NO", null), ("KEY_YES", () => SubmittUSerTeamForCurrentMatchEvent(chosen, goOn)), suggested: 1);
    }

    private void SubmittUSerTeamForCurrentMatchEvent(TeamDataContainer chosen, Action goOn)
    {
        // Without a profile there is nobody to register, so he is offered another try as after a
        // passing failure.
        if (ProfileManager.Instance.mUserProfile is not { pUser: var user })
        {
            AskAgain();
            return;
        }
        _LoadingBar.IsActive = true;
        var tag = match.Event.mEventId;
        OneReply.Await(Hub.OnTeamRegistrationSucess, Hub.OnTeamRegistrationFail, tag, Registered, Failed);
        GWManager.LiveTournament_SetUserTeamFormMatch(tag, user, chosen._TeamId, match.OpponentOf(chosen)._TeamId, tag);

        void Registered()
        {
            // The server has the choice now, so it is kept even if the player has left the screen;
            // only the drawing and the next step are dropped. It must also come before goOn, which
            // reads match.Taken.
            match.Take(chosen);
            if (!Object.IsActive)
                return;
            _LoadingBar.IsActive = false;
            ShowSides();
            goOn();
        }

        // He has taken the other club on another computer, or the day is over.
        void Failed(GWException failure)
        {
            if (!Object.IsActive)
                return;
            _LoadingBar.IsActive = false;
            // A failure that isn't final can be tried again. A final one means that the day is
            // over, unless its code says that the other club is already his.
            if (!failure.IsFinal)
                AskAgain();
            else if (failure.err_code != TakenCode)
                Dialogs.Tell("KEY_EVENT_OVER_POPUP_TITLE", "KEY_EVENT_OVER_POPUP_INFO", Leave);
            else
            {
                // With only two sides, the club that he holds at the server must be the opponent
                // of the one he chose now. goOn isn't called, so he has to press a button again
                // and enters knowing his side.
                match.Take(match.OpponentOf(chosen));
                ShowSides();
                Dialogs.Tell("KEY_LIVE_TAKEN", "KEY_LIVE_TAKEN_INFO");
            }
        }

        void AskAgain() => Dialogs.AskToRetry(() => SubmittUSerTeamForCurrentMatchEvent(chosen, goOn), mUiHome.OnClickHome);
    }

    private void GotoPlayerSelectionScreen()
    {
        // Taken can't be null here, because each way to this method leads through WithSide, which
        // goes on only with a club that has been taken.
        match.SetUp(match.Taken!, QuickMatchEntry.kOvers[_ItemOverSelection.Chosen]);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT);
    }
}
