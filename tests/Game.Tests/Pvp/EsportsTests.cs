/*
 * Plays the weekly e-sports tournament against a server and a clock that belong to the test. Each
 * test goes through Enter, which creates a world, opens StagedEsports and waits until the main
 * screen is ready; from there it clicks on through team selection to the versus screen or the
 * match, to the sign-up popup or to the boards. The tests move time by adding to clock.Now. Once a
 * world is open, its game is also told through GlobalTimer.OnGetTimeSuccess, so the two lines
 * belong together. Game state is read from static instances, such as RealtimeData and
 * ProfileManager, and not from the returned player alone.
 */
using Framework.Input;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Lobby;
using Game.Match;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Rooms;
using Game.Tests.Tournaments;

namespace Game.Tests.Pvp;

/// <summary>The e-sports tournament of the week, from its screen into a match and back.</summary>
public sealed class EsportsTests : IDisposable
{
    // A Monday.
    private readonly StandingClock clock = new() { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    /// <summary>
    /// A field initialiser can't read another instance field, so the server gets its clock here.
    /// xUnit builds a new instance for each test, so energy, points and sign-ups don't carry over
    /// in these fields.
    /// </summary>
    public EsportsTests() => server = new(clock);

    /// <summary>
    /// Read anew at each use, so it follows the manager when the week changes. It presumes a
    /// running tournament: without one the first member access throws.
    /// </summary>
    private static PvpEsportsTournamentData Running => PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament!;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Who_waits_alone_plays_a_computer_once_for_one_energy_and_his_points_stand_on_the_board()
    {
        using var player = Enter(out var screen);
        Assert.Equal("5/5", screen._Energy.Text);
        screen.OnClickPointsInfo();
        Assert.True(screen._EsportsPointsDetailedPanel.IsActive);
        // Escape must close the panel alone; the screen beneath it has to stay active.
        player.Press(Key.Escape);
        Assert.Equal((false, true), (screen._EsportsPointsDetailedPanel.IsActive, screen.Object.IsActive));
        screen.OnClickPointsInfo();
        // The panel is open again here, and choosing the second board must close it without
        // Escape.
        screen._Board.lstLBTypes.Toggles[1].Submit();
        Assert.False(screen._EsportsPointsDetailedPanel.IsActive);
        screen.OnPlayBtnClicked();
        player.Await<UiPvpEsportsTeamSelection>().BtnContiune();
        // Nobody else has joined this server, so the wait for an opponent ends with a computer.
        player.Until(static () => RealtimeData._opponentProfile is { isBot: true });
        var match = player.EnterMatch();
        var race = match.Game.Race;
        Assert.Equal((GameMode.PVP_ESPORTS, 4), (ProfileManager.Instance.mCurrGameMode, Running.Energy));

        // This leaves the match to one ball: the single entry of 6 below already has to make the
        // result WON.
        race.Race.Rival.CatchUp(5, race.Race.LastBall, 0);
        match.Enter("6");
        Assert.Equal(GameResult.WON, race.pResult);
        var points = EsportsPoints.Of(race).Sum(static part => part.Points);
        Assert.Equal(50 + 3 + 6 + 50, points);
        // The points travel to the server, so the replies must be in before the boards are asked.
        // Both boards must then show the same 109 that the parts add up to.
        GWManager.instance.WaitForReplies();
        Assert.Equal((points, points), (PointsOn(GWManager.LBL_DAILY_LB), PointsOn(GWManager.LBL_GLOBAL_LB)));
    }

    [Fact]
    public void Who_gives_up_gets_nothing_for_the_wickets_that_he_never_risked()
    {
        using var player = Enter(out var screen);
        screen.OnPlayBtnClicked();
        player.Await<UiPvpEsportsTeamSelection>().BtnContiune();
        player.Until(static () => RealtimeData._opponentProfile is { isBot: true });
        var match = player.EnterMatch();
        match.Enter("4");
        match.Game.Race.GiveUp();
        // All parts are summed, so a part for wickets would show up here: one four and a surrender
        // may bring 6 and no more.
        Assert.Equal(2 + 4, EsportsPoints.Of(match.Game.Race).Sum(static part => part.Points));
    }

    [Fact]
    public void A_video_is_watched_once_for_each_match()
    {
        using var player = Enter(out var screen);
        // Goes from 5 down to 0, because only without energy does the play button start a video.
        // The loop relies on each call taking some energy off.
        while (Running.Energy > 0)
            PvpEsportsFrameworkManager.Instance.UpdateUserTournamentEnergy();
        screen.OnPlayBtnClicked();
        Assert.True(AdsManager.Instance.mIsRewardedAdAlreadyRunning);
        // He turns back before a match begins, so the video he has seen still counts and the
        // second click on play must not start another.
        player.Await<UiPvpEsportsTeamSelection>().OnBack();
        player.Until(() => screen is { IsActive: true, IsReady: true });
        screen.OnPlayBtnClicked();
        Assert.False(AdsManager.Instance.mIsRewardedAdAlreadyRunning);
        player.Await<UiPvpEsportsTeamSelection>();

        // His match has begun.
        PvpEsportsFrameworkManager.Instance.UpdateUserTournamentEnergy();
        // The call that used up energy above finds none left, so this time it uses up the match
        // that the video had paid for.
        Assert.False(PvpEsportsFrameworkManager.Instance.HasMatchForVideo);
    }

    /// <summary>He would be in a match that he doesn't see.</summary>
    [Fact]
    public void While_the_game_is_minimised_nobody_meets_the_player_and_no_match_begins()
    {
        // The stranger is in the lobby before the player, so somebody is there to meet him; only
        // the minimised game keeps them apart.
        using var stranger = new Peer(server);
        stranger.Send("JoinLobby");
        using var player = Enter(out var screen);
        screen.OnPlayBtnClicked();
        var teams = player.Await<UiPvpEsportsTeamSelection>();
        InterruptHandler.Instance.IsMinimised = true;
        teams.BtnContiune();
        player.Await<UiLobbyVsScreen>();
        // Long enough for an opponent, live or computer, to turn up if the search went on. The
        // stranger must find no open room either.
        Visitor.Pass(40);
        Assert.Null(RealtimeData._opponentProfile);
        Assert.Equal(Wire.Answer.NothingOpen, stranger.Send("JoinRandom"));

        InterruptHandler.Instance.IsMinimised = false;
        // The stranger may ask again only when the player's room exists and carries his team;
        // asked sooner, he could still hear NothingOpen.
        player.Until(static () => RealtimeLauncher.instance.Room is { Me.HasTeam: true });
        Assert.Equal(Wire.Answer.Done, stranger.Send("JoinRandom"));
    }

    [Fact]
    public void Without_the_server_the_countdown_against_a_computer_stands_still()
    {
        using var player = Enter(out var screen);
        screen.OnPlayBtnClicked();
        player.Await<UiPvpEsportsTeamSelection>().BtnContiune();
        player.Until(static () => RealtimeData._opponentProfile is { isBot: true });
        Unplug(true);
        // The first round answers the popup while still unplugged, so it has to come back; the
        // second plugs in before it answers, so the countdown can go on. In both, the versus
        // screen must outlast the wait.
        for (var retry = 0; retry < 2; retry++)
        {
            player.Until(() => player.Top is NotCurrencyPopup && player.Reads("Retry"));
            Visitor.Pass(10);
            Assert.NotNull(player.Find<UiLobbyVsScreen>());
            if (retry == 1)
                Unplug(false);
            ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_CANCEL);
            Visitor.Pass(0.5f);
        }

        // In the match too long is too long, also when the server is back.
        var match = player.EnterMatch();
        match.Enter("1");
        match.Game.Player.Destroy();
        Unplug(true);
        player.Until(() => player.Top is NotCurrencyPopup && player.Reads("Retry"));
        // The popup now stays up for 31 before the server returns, against 10 in each round above.
        // There the match could still begin; here the retry must be refused although the server
        // answers again.
        Visitor.Pass(31);
        Unplug(false);
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_CANCEL);
        player.Until(() => player.Reads("gone for too long"));

        static void Unplug(bool isUnplugged)
        {
            // The flag cuts off the backend, and the forced check makes the game look at its
            // connection now instead of at some later time.
            GWManager.instance.IsUnplugged = isUnplugged;
            InternetReachabilityVerifier.Instance.forceReverification();
        }
    }

    [Fact]
    public void An_opponent_who_leaves_before_the_match_is_replaced_by_a_computer()
    {
        using var stranger = new Peer(server);
        stranger.Send("JoinLobby");
        stranger.Send("CreateInLobby", "PEER22");
        using var player = Enter(out var screen);
        screen.OnPlayBtnClicked();
        player.Await<UiPvpEsportsTeamSelection>().BtnContiune();
        // The opponent must have been met before he leaves; otherwise this would only test a
        // search that finds nobody.
        player.Until(static () => RealtimeLauncher.instance.Room is { Opponent: not null });
        stranger.Send("Destroy");
        stranger.Send("Leave");
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_OK);
        player.Until(static () => ProfileManager.Instance.mCurrPlayingMatchData is LobbyModeMatchData);
        var race = (LobbyModeMatchData)ProfileManager.Instance.mCurrPlayingMatchData!;
        // The computer takes over with teams on both sides, so the match data is complete although
        // no live rival is left.
        Assert.True(race is { _IsRivalLive: false, _PlayerTeamId: > 0, _OpponentTeamId: > 1 });
    }

    [Fact]
    public void A_match_that_would_begin_after_the_week_brings_nothing_so_it_does_not_begin()
    {
        using var player = Enter(out var screen);
        screen.OnPlayBtnClicked();
        var teams = player.Await<UiPvpEsportsTeamSelection>();
        // Monday plus six days is Sunday, after the week's matches. The time passes with team
        // selection already open, so the refusal has to come from the continue button and not from
        // the play button.
        clock.Now += TimeSpan.FromDays(6);
        GlobalTimer.Instance.OnGetTimeSuccess(clock.Now.ToUnixTimeSeconds());
        teams.BtnContiune();
        player.Until(() => player.Top is UiDialog && player.Reads("This week's matches are over."));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        player.Until(() => player.Top == screen && screen is { IsReady: true, _PlayBtn.IsActive: false });
    }

    [Fact]
    public void He_signs_up_with_the_code_that_he_is_shown()
    {
        using var player = Enter(out var screen);
        screen.OnRegisterClick();
        var signUp = player.Await<ESportsRegistrationPopup>();
        signUp._Terms.IsOn = true;
        var number = signUp.userRegisteredMobile.Text;
        // Only the first digit changes. The length stays right, so the refusal can only be about
        // the 6.
        signUp.userRegisteredMobile.Text = "6" + number[1..];
        signUp.RequestForOtp();
        Assert.Equal("Ten digits, the first a 7, 8 or 9.", signUp._Answer.Text);

        signUp.userRegisteredMobile.Text = number;
        signUp.RequestForOtp();
        player.Until(() => signUp.otpPanel.IsActive);
        // The popup itself shows the code in its field, so it is kept before a wrong one
        // overwrites it.
        var code = signUp.OTPField.Text;
        // The wrong code must differ from the real one even if that happens to be 100000.
        signUp.OTPField.Text = code == "100000" ? "100001" : "100000";
        signUp.VerifyOtp();
        player.Until(() => signUp._Answer.Text == "That isn't the code.");
        signUp.OTPField.Text = code;
        player.EnterUntil(() => !signUp.IsAlive);
        Assert.True(Running.mIsRegisteredUser);
        Assert.False(screen._btnRegister.Object.IsActive);
    }

    [Fact]
    public void On_sunday_nobody_plays_and_the_winner_is_named_but_not_while_the_next_week_is_played()
    {
        // Set before the world is created, so the game starts on Sunday and needs no call to
        // GlobalTimer.
        clock.Now += TimeSpan.FromDays(6);
        using var player = Enter(out var screen);
        player.Until(() => screen._Board._Stage._TableRows.Count > 0);
        Assert.Equal((false, 3, 2), (screen._PlayBtn.IsActive, screen._Board.lstQualifiers.Chosen, screen._Board._Stage._TableRows.Count));
        Assert.True(player.Reads("has won the tournament") && player.Reads("Begins again in 1"));
        UiHome.Current!.OnClickPvpLobby();
        player.Until(() => player.Reads("Starts in 1"));

        clock.Now += TimeSpan.FromDays(1);
        GlobalTimer.Instance.OnGetTimeSuccess(clock.Now.ToUnixTimeSeconds());
        UiHome.Current.OnClickEsports(false);
        player.Until(() => screen is { IsReady: true, _PlayBtn.IsActive: true });
        // Stage 3 is the one that the board chose by itself on Sunday, with 2 rows. In the new
        // week it must be empty, not filled with last week's finalists.
        screen._Board.OnQualifierTypeSelected(3);
        player.Until(() => player.Reads("Nobody has come this far yet."));
    }

    [Fact]
    public void The_tournament_ends_behind_an_open_popup_which_Escape_still_closes()
    {
        using var player = Enter(out var screen);
        screen.OnRegisterClick();
        player.Await<ESportsRegistrationPopup>();
        clock.Now += TimeSpan.FromDays(6);
        GlobalTimer.Instance.OnGetTimeSuccess(clock.Now.ToUnixTimeSeconds());
        // The screen below must change to its Sunday state while the popup stays on top and keeps
        // Escape.
        player.Until(() => screen is { IsReady: true, _PlayBtn.IsActive: false });
        Assert.IsType<ESportsRegistrationPopup>(player.Top);
        player.Press(Key.Escape);
        player.Until(() => player.Top is not UiDialog);
    }

    private HomePlayer Enter(out UiPvpEsportsMainScreen screen)
    {
        var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open(new StagedEsports());
        screen = player.Await<UiPvpEsportsMainScreen>();
        // A lambda can't capture an out parameter, so the wait uses a local copy. The caller
        // disposes of the returned player.
        var shown = screen;
        player.Until(() => shown.IsReady);
        return player;
    }

    private static long PointsOn(string board)
    {
        long? points = null;
        var manager = PvpEsportsFrameworkManager.Instance;
        // Single demands exactly one row of the player's own. If no answer has come after the
        // wait, points is still null and Value throws.
        manager.RequestForLB(board, manager, (_, rows) => points = rows.Single(static row => row.local_user).score);
        GWManager.instance.WaitForReplies();
        return points!.Value;
    }
}
