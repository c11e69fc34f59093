/*
 * Plays the game from its screens against an OwnServer and checks what belongs to a guest, to the
 * members of club accounts and to the computer they share. Most tests begin with Arrive, which
 * starts a machine and waits for the home screen, then change the player with Enter and Disconnect
 * and compare coins, files, preferences and events. The game is reached through static instances
 * that follow the current player, so values have to be read again after each change. Settle has to
 * run after a change before anything is compared.
 */
using Framework;
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Home;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Pvp;
using Game.Services;
using Game.Tournaments;
using Tests;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Account;

public sealed class ClubJourneyTests : IDisposable
{
    private const string Password = "straight-drive";

    private readonly OwnServer server = new();
    /// <summary>
    /// Counts how often the callback given to FBBtnEnable was raised, which tells whether a sign-in
    /// or sign-out handed its button back.
    /// </summary>
    private int endings;

    /// <summary>
    /// Asks Instance at each read, so it gives the wallet of whoever plays at that moment.
    /// </summary>
    private static int Coins => ProfileManager.Instance.GetCurrGrindCurrencyCnt();

    private static ClubAccountGWLoginManager Manager => ClubAccountGWLoginManager.Instance;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Enter_ticks_the_box_after_the_policy_was_read_by_mouse_but_never_behind_it()
    {
        var world = server.CreateWorld();
        GameScenes.Begin();
        var welcome = Await<LoadStartupScenePermission>();
        Pass(1);
        world.Input.MovePointer(welcome._IAgreeBtn.Parent!.Children[1].ScreenPosition);
        Press(Key.MouseLeft);
        Pass(0.5);
        Press(Key.Space);
        // With the policy open, Space must not reach the box behind it.
        Assert.True(Reads("Nothing comes to us") && !welcome._AcceptanceToggle.IsOn);

        Press(Key.Escape);
        Pass(0.5);
        // Once the policy is closed, the first Enter only ticks the box; consent needs another.
        Press(Key.Enter);
        Assert.True(welcome._AcceptanceToggle.IsOn && !LoadStartupScenePermission.HasConsent);

        // The box names the key as long as that ticks it.
        Assert.Equal(0, welcome._TickingKey.Alpha);
        world.Input.MovePointer(welcome._AcceptanceToggle.ScreenPosition);
        Press(Key.MouseLeft);
        Pass(0.5);
        // The click took the tick away, so the key is shown again. The two strikes of Enter that
        // follow tick the box and then agree.
        Assert.Equal((false, 1), (welcome._AcceptanceToggle.IsOn, welcome._TickingKey.Alpha));
        Press(Key.Enter);
        Pass(0.5);
        Press(Key.Enter);
        Assert.True(LoadStartupScenePermission.HasConsent);
    }

    [Fact]
    public void A_newcomer_agrees_and_chooses_once_and_nothing_is_sent_before()
    {
        var requests = 0;
        // Set before the world is created, so that requests made while starting are counted too.
        server.Transport = request =>
        {
            requests++;
            return server.Deliver(request);
        };
        var world = server.CreateWorld();
        GameScenes.Begin();
        var welcome = Await<LoadStartupScenePermission>();
        Press(Key.Enter);
        Click("Privacy Policy");
        Pass(0.3);
        Assert.True(Reads("Nothing comes to us"));
        Press(Key.Escape);
        Pass(1);
        // Ticking the box and reading the policy are not yet consent: no request has gone out and
        // no install is recorded.
        Assert.True(welcome.IsActive && Find<TermsAndConditionPopup>() == null && requests == 0 && Events("GAMEINSTALL") == 0);

        Array.ForEach([Key.Down, Key.Enter, Key.Right, Key.Left, Key.Enter], Press);
        Await<UIFTUEWaitForInput>();
        var model = new ModelPlayer().TakeControls();
        Until(static () => Find<LoginPopup>() != null);
        // The model player has to go before the click, or it would keep playing beside the test.
        model.Object.Destroy();
        Click("Play as a guest");
        AwaitHome();
        Assert.True(GWHelper.Instance._IsLoggedIn);
        Assert.Equal((500, 1, 1), (Coins, Events("GAMEINSTALL"), Events("GAMELAUNCH")));

        Startup.End(world);
        server.CreateWorld();
        GameScenes.Begin();
        AwaitHome();
        // A second start on the same machine adds a launch, from 1 to 2, but no second install.
        Assert.Equal((1, 2), (Events("GAMEINSTALL"), Events("GAMELAUNCH")));
    }

    [Fact]
    public void Two_people_at_one_computer_keep_their_own_things()
    {
        Arrive();
        ProfileManager.Instance.AddGrindCurrency(70);
        GameSocialAdapter.Instance.UnlockAchievement(Achievement.Duck);
        SoundManager.Instance!.pMusicVolume = 0.25f;
        Enter("Anna", Password, "Create");
        // 500 to begin with and 70 added: Anna takes over the guest's game because Enter answers
        // Yes to whose it is.
        Assert.True(Coins == 570 && endings == 1 && GWHelper.ClubAccountId.Length > 0);
        Assert.Equal("Anna", UiHome.Current!._RefUiTopBar._TextPlayerName.Text);
        Disconnect();
        // Signing out leaves the game and its 570 coins on the computer and removes only the
        // account id and the token.
        Assert.True(Coins == 570 && endings == 2 && GWHelper.ClubAccountId == "" && Credentials.AccountToken == "");

        Assert.Empty(GWManager.User!.Writes.Pending);
        ProfileManager.Instance.ConsumeEnergy(1);
        // Held in a variable because GWManager.User is somebody else after the switch. The energy
        // just spent has to be sent for this user before Ben takes over.
        var anna = GWManager.User;
        Enter("Ben", Password, "Create");
        Assert.Empty(anna.Writes.Pending);
        // Ben begins anew with 500 coins and without the achievement. endings stays at 2, since
        // the callback from Enter is not raised when the player is exchanged.
        Assert.True(Coins == 500 && endings == 2 && !GPGSAdapter.IsUnlocked(Achievement.Duck));
        // The volume belongs to the computer and not to the player, so Ben hears the 0.25 set
        // before him.
        Assert.Equal(("Ben", 0.25f), (ProfileManager.Instance.GetUserName(), SoundManager.Instance!.pMusicVolume));
        Assert.True(Spotlight.IsShown);
        ProfileManager.Instance.AddGrindCurrency(1);
        Disconnect();
        Assert.True(Coins == 570 && GPGSAdapter.IsUnlocked(Achievement.Duck));

        Enter("Ben", "a wrong one", "Sign in");
        Assert.True(Reads("the password is wrong") && !Find<ClubAccountSheet>()!._LoadingBar!.IsActive);
        // The sheet is still open after the refusal and keeps the name, so only the password is
        // typed again. 501 is Ben's 500 and the one coin he was given.
        Find<ClubAccountSheet>()!._Password.Text = Password;
        Click("Sign in");
        Settle();
        Assert.Equal(501, Coins);

        Arrive("elsewhere");
        // Another machine and a name in small letters: the account is found regardless of case,
        // with the coins coming from the server.
        Enter("anna", Password, "Sign in");
        Assert.Equal(570, Coins);
    }

    [Fact]
    public void A_newcomer_who_wants_an_account_at_once_is_not_asked_whose_game_it_is()
    {
        server.CreateWorld();
        SkipTutorial();
        LoginPopup.AskOnce();
        GameScenes.Open("start");
        Await<LoginPopup>().OnFBLogin();
        var sheet = Await<ClubAccountSheet>();
        (sheet._Name.Text, sheet._Password.Text) = ("Anna", Password);
        Click("Create");
        Settle();
        // Unlike Enter, this test answers no question about whose game it is, so the new name also
        // shows that none stood in the way.
        Assert.Equal(("Anna", true), (ProfileManager.Instance.GetUserName(), GWHelper.ClubAccountId.Length > 0));
    }

    [Fact]
    public void Who_strikes_enter_twice_on_what_each_way_to_play_means_reads_it()
    {
        server.CreateWorld();
        SkipTutorial();
        LoginPopup.AskOnce();
        GameScenes.Open("start");
        var popup = Await<LoginPopup>();
        Array.ForEach([Key.Right, Key.Right, Key.Up, Key.Enter], Press);
        World.Current.Strike(Key.Enter, held: 4);
        // The strikes that come after the panel opened must not close it.
        Assert.True(popup.infoPanel.IsActive);
    }

    [Fact]
    public void Somebody_else_who_creates_an_account_leaves_the_guest_his_game_also_when_he_deletes_it()
    {
        Arrive();
        ProfileManager.Instance.AddGrindCurrency(70);
        Enter("Bénédikt Øst", Password, "Create", isHisGame: "No");
        // No leaves the guest his 570 coins and starts the account at 500. The name loses its
        // accents and its space, and Ø becomes O.
        Assert.Equal((500, "BenediktOst"), (Coins, ProfileManager.Instance.GetUserName()));

        // BTN_NO is the button on which the deletion goes ahead; afterwards the guest's own game
        // is back with its 570 coins.
        AccountDeletion.Ask().ButtonClick(UiDialog.BTN_NO);
        Pass(0.2);
        SkipTutorial();
        Settle();
        Assert.Equal((570, "Guest User", ""), (Coins, ProfileManager.Instance.GetUserName(), GWHelper.ClubAccountId));
    }

    [Fact]
    public void The_next_player_finds_nothing_of_the_last_who_finds_it_all_again()
    {
        Arrive();
        // The tables outlive a change of player, while OfPlayer and the saved data behind them do
        // not, which is why Kept reads through them anew.
        var tables = StaticGameData.Instance;
        tables.FetchSeasonRelatedData();
        var series = tables.mSeasonModeData.First(static season => !season.IsTimeBase);
        ScoreCard.BallResultData ball = new() { _BowlerId = 7 };
        (tables.OfPlayer.CurrentSeasonId, tables.OfPlayer.mLastSeasonModeReviveCount, tables.OfPlayer._PreviousRoomCode) = (series.SeasonId, 2, "AB12");
        series.SaveSeasonModeGwData(new() { _CurrentSeasonID = series.SeasonId, _CurrentUserTeamID = 4 }, updateOnServer: true);
        tables.GetPvpModeData().SavePvpModeGwData(new() { _CurrentTrophy = 70 }, updateOnServer: true);
        tables.GetLobbyModeData().SaveLobbyModeGwData(new() { MY_TEAM_SELECT = true });
        TournamentScheduler.Instance.SetTournamentType(TournamentType.CHAMPIONS_CUP);
        GamePlayBase.SaveDataInBinary("innings", [4, 0, 6]);
        SavedLegendMatch.Save("0_1", [ball]);
        Pass(0.2);
        // Gathered while he still plays, since Instance would later give the services of the next
        // player. None of these may be alive after the change.
        Component[] his = [ProfileManager.Instance, GWHelper.Instance, TournamentScheduler.Instance, UserInbox.Instance, SyncPoint.Instance, InGameStoreManager.Instance];

        Enter("Anna", Password, "Create");
        Disconnect();
        Enter("Ben", Password, "Create");
        Assert.DoesNotContain(his, static thing => thing.IsAlive);
        Assert.Equal((0, false, "", 0, ""), Kept());
        Assert.Equal((null, 0), (GamePlayBase.ReadDataFromBinary("innings"), SavedLegendMatch.BallsOf("0_1").Count));
        Assert.Null(TournamentScheduler.Instance.data);

        // Ben writes under the same name; the other's bytes 4, 0, 6 found below show that each
        // player has a file of his own.
        GamePlayBase.SaveDataInBinary("innings", [1]);
        Disconnect();
        // The trophies and the lobby choice were saved and return. The season, the revive count
        // and the room code were only set on OfPlayer, so they come back empty.
        Assert.Equal((70, true, "", 0, ""), Kept());
        Assert.Equal([4, 0, 6], GamePlayBase.ReadDataFromBinary("innings")!);
        Assert.Equal((4, 7), (series.GetSeasonModeGwData()._CurrentUserTeamID, SavedLegendMatch.BallsOf("0_1")[0]._BowlerId));

        (long, bool, string, int, string) Kept() =>
            (tables.GetPvpModeData().GetPvpModeGwData()._CurrentTrophy, tables.GetLobbyModeData().GetLobbyModeGwData().MY_TEAM_SELECT,
            tables.OfPlayer.CurrentSeasonId, tables.OfPlayer.mLastSeasonModeReviveCount, tables.OfPlayer._PreviousRoomCode);
    }

    [Fact]
    public void Who_comes_second_to_a_computer_is_new_to_the_season_against_others()
    {
        Arrive();
        StagedPvp.Join();
        // Makes sure that offers exist for the first player, so that the empty slots Ben finds
        // further down mean something.
        Assert.NotEmpty(PvpPackOffers.For(StoreCategory.PvpPacks, PvpSquad.TeamId, -1));
        Enter("Anna", Password, "Create");
        Disconnect();
        Enter("Ben", Password, "Create");
        StagedPvp.JoinWithoutSide();
        Assert.Equal((true, false, false, true), (PvpTutorial.IsTeamDue, PvpSquad.IsTeamChosen, PvpTeam.IsReady, PvpHiring.IsFree));
        // No pack was ever put into a slot for Ben, which ProductIn tells with -1.
        Assert.All(Enum.GetValues<PVPPackTimerStatusFor>(), static place => Assert.Equal(-1, PvpPackOffers.Slots!.ProductIn(place)));

        Disconnect();
        Enter("Anna", Password, "Sign in");
        StagedPvp.JoinWithoutSide();
        Assert.Equal((false, true, true), (PvpTutorial.IsTeamDue, PvpSquad.IsTeamChosen, PvpTeam.IsReady));
    }

    [Fact]
    public void Back_at_a_game_that_stood_open_while_he_played_elsewhere_he_finds_what_he_has_now()
    {
        Arrive();
        Pass(70);
        Press(Key.Tab);
        Pass(1);
        // Looking away for as long without anybody playing elsewhere brings no message.
        Assert.False(Reads("played on another computer"));

        var restarts = 0;
        UiHome.OnRestartAsked.Add(() => restarts++);
        ProfileManager.Instance.ConsumeEnergy(1);
        // A stranger's client writes for the same player: 40 coins more and an energy of 2. The
        // game notices after the next long wait, restarts once and shows 540 coins and the energy
        // written elsewhere, not what its own ConsumeEnergy left.
        Assert.Equal(200, Stranger.WhoPlays(server).Ask("PUT", "writes", """{"writes":[{"kind":"wallet","target":"","body":{"GRIND":40}},{"kind":"state","target":"latest","body":{"TIMER_KEY_ENERGY":{"data":"2 0"}}}]}""").Status);
        Pass(70);
        Press(Key.Tab);
        Pass(1);
        Assert.True(Reads("played on another computer"));
        Settle();
        Assert.Equal((540, 2, 1), (Coins, ProfileManager.Instance.GetCurrEnergyCnt(), restarts));
        Assert.False(GWManager.User!.storage.IsOutdated);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Deleting_one_of_two_people_at_a_computer_leaves_the_other_all_he_has(bool doesBenGo)
    {
        Arrive();
        Enter("Anna", Password, "Create");
        Keep(70);
        Disconnect();
        Enter("Ben", Password, "Create");
        Keep(1);
        var ben = GWHelper.ClubAccountId;
        if (!doesBenGo)
            Disconnect();

        AccountDeletion.Ask().ButtonClick(Game.App.Screens.UiDialog.BTN_NO);
        Pass(0.2);
        SkipTutorial();
        Until(static () => ProfileManager.Instance.mUserProfile != null);
        // If Ben goes, Anna's 500 + 70 coins and her kept 70 are there again. If she goes, a new
        // guest starts with 500 and nothing kept.
        Assert.Equal(doesBenGo ? (570, 70, 70) : (500, 0, 0), Kept());
        Assert.Equal(("", ""), (GWHelper.ClubAccountId, Credentials.AccountToken));
        // Ben's preference and file carry his account id in their names, so their presence can be
        // checked while he is signed out.
        Assert.Equal((!doesBenGo, !doesBenGo), (Preferences.Store.Has("kept" + ben), FileOperations.Exists("kept" + ben)));
        if (doesBenGo)
            return;
        Arrive();
        Enter("Ben", Password, "Sign in");
        Assert.Equal((501, 1, 1), Kept());

        // Stores the number in three places that a deletion has to treat alike: the wallet, the
        // preferences and a file.
        static void Keep(int number)
        {
            ProfileManager.Instance.AddGrindCurrency(number);
            PlayerPrefsPlus.SetInt("kept", number);
            FileOperations.SaveDataInBinary(PlayerPrefsPlus.OfAccount("kept"), [number]);
        }

        static (int, int, int) Kept() => (Coins, PlayerPrefsPlus.GetInt("kept"), FileOperations.ReadDataFromBinary(PlayerPrefsPlus.OfAccount("kept"))?[0] ?? 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_look_up_that_fails_changes_nothing_and_gives_the_button_back(bool isLeaving)
    {
        Arrive();
        if (isLeaving)
            Enter("Anna", Password, "Create");
        // Taken before the attempt, with one ending added: a failed look-up has to raise the
        // callback exactly once and leave the ids and the token as they were.
        var before = (GWHelper.ClubAccountId, Credentials.AccountToken, GWUser.GetNimboPlayerId(), endings + 1);
        server.Transport = request => request.RequestUri!.AbsolutePath.Contains("profile/find") ? throw new HttpRequestException() : server.Deliver(request);
        if (isLeaving)
            Disconnect();
        else
            Enter("Anna", Password, "Create");
        Assert.Equal(before, (GWHelper.ClubAccountId, Credentials.AccountToken, GWUser.GetNimboPlayerId(), endings));
        // Who could not sign out still counts as a member, and who could not sign in does not.
        Assert.Equal(isLeaving, PlayerPrefsPlus.GetBool(ClubAccountWrapper.StatusKey));
    }

    [Fact]
    public void Nothing_that_names_him_or_lets_him_in_is_in_the_events_or_the_log()
    {
        Arrive();
        var log = DataFolder.PathOf("log.txt");
        // Turned on before the sign-in, so that whatever is logged on the way in is searched as
        // well.
        Log.WriteToFile(log);
        Enter("Annabel", Password, "Create");
        // Collected while he is signed in, because Disconnect empties the account id and the
        // token.
        string[] secrets =
        [
            "Annabel", Password, GWHelper.DeviceId, GWHelper.ClubAccountId, Credentials.AccountToken, GWManager.instance.nimbo_user_token,
            AppServicesAnalytics.Instance.pPushToken,
        ];
        Disconnect();

        Assert.Equal((2, 1, 1), (Events("FB_Login"), Events("device_type"), Events("uninstall_token")));
        var written = File.ReadAllText(DataFolder.PathOf(AnalyticsFile.Name)) + string.Concat(Log.ReadFile());
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, written));
    }

    [Fact]
    public void A_banned_member_is_not_let_in_as_a_guest()
    {
        Arrive();
        Enter("Anna", Password, "Create");
        ServerSwitches.SetBan(true);
        Pass(0.1);
        // Puts the preferences into the store now, so that the next start from server.Play reads
        // them. There he keeps his account id but is not logged in.
        Preferences.Store.Flush();
        Assert.True(server.Play().pIsUserBlock && !GWHelper.Instance._IsLoggedIn && GWHelper.ClubAccountId.Length > 0);
    }

    [Fact]
    public void The_survey_pays_once_a_day_and_only_when_finished()
    {
        Arrive();
        var gems = ProfileManager.Instance.GetCurrPremiumCurrencyCnt();
        OpenSurvey();
        // One answer of three and then Escape: a survey that is broken off pays nothing.
        Find<SurveySheet>()!.Choose(0);
        Press(Key.Escape);
        Pass(2);
        Assert.False(Reads("for your answers"));

        OpenSurvey();
        for (var question = 0; question < 3; question++)
            Click("B");
        Pass(2);
        Assert.True(Reads("5 gems for your answers") && Reads("Come back tomorrow"));
        Press(Key.Enter);
        Pass(2);
        Assert.False(Reads("for your answers"));
        Assert.Equal(gems + 5, ProfileManager.Instance.GetCurrPremiumCurrencyCnt());

        // The same day again: the server's wallet stays at 5 more. After the clock moves 24 * 3600
        // seconds, one day, the next answers bring it to 10 more.
        Assert.Equal(gems + 5, GemsAfterAnswering());
        ServerSwitches.MoveClock(24 * 3600);
        Pass(0.1);
        Assert.Equal(gems + 10, GemsAfterAnswering());
    }

    /// <summary>
    /// Marks the tutorial as done. Call it once the world exists and before a scene is opened that
    /// would lead into it.
    /// </summary>
    private static void SkipTutorial() => PlayerPrefsPlus.SetInt("KEY_LEGENDARY_FTUE_COMPLETE_NEW_V3", 1);

    /// <summary>
    /// Waits for the background writer first, as lines not yet on disk would be missed. A file that
    /// does not exist counts as no events.
    /// </summary>
    private static int Events(string name)
    {
        BackgroundWriter.Finish();
        var path = DataFolder.PathOf(AnalyticsFile.Name);
        return File.Exists(path) ? File.ReadLines(path).Count(line => line.Contains("attribution") && line.Contains($"\"{name}\"")) : 0;
    }

    /// <summary>
    /// The first pause lets a change begin before the home screen is awaited; the last lets what
    /// follows the arrival run out.
    /// </summary>
    private static void Settle()
    {
        Pass(0.2);
        AwaitHome();
        Pass(1);
    }

    private static void OpenSurvey()
    {
        Find<SurveyWall>()!.OnPointerClick();
        Click("OPEN SURVEY");
        Await<SurveySheet>();
    }

    /// <summary>
    /// Answers without the sheet and reads the wallet from the server's profile, so the result does
    /// not depend on what the game shows.
    /// </summary>
    private int GemsAfterAnswering()
    {
        SurveyRound.Answer([0, 1, 2], static _ => { });
        Pass(0.1);
        return (int)server.Profile()["wallet"]!["PREMIUM"]!;
    }

    private void Arrive(string machine = "home")
    {
        server.CreateWorld(machine);
        SkipTutorial();
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        Settle();
    }

    /// <summary>
    /// Types name and password as a player would, rune by rune with Tab after each, then presses
    /// the given button. The two questions depend on the game found on the computer, so each is
    /// answered only if it appears; isHisGame chooses between taking that game along and leaving
    /// it.
    /// </summary>
    private void Enter(string name, string password, string button, string isHisGame = "Yes")
    {
        Manager.FBBtnEnable(() => endings++);
        ClubAccountWrapper.Instance.FBLogin(Manager.OnFBLoginSuccess, Manager.OnFBLoginError);
        Pass(0.3);
        foreach (var typed in (string[])[name, password])
        {
            foreach (var letter in typed.EnumerateRunes())
                World.Current.Input.Type(letter);
            Press(Key.Tab);
        }
        Click(button);
        Pass(0.2);
        if (Reads("Begin as a new player?"))
            Click("Yes");
        Pass(0.5);
        if (Reads("Is this your game?"))
            Click(isHisGame);
        Settle();
    }

    [Fact]
    public void A_second_account_and_the_way_out_of_one_say_who_plays_next()
    {
        Arrive();
        Enter("Anna", Password, "Create");
        // Anna's account grew out of the game on this computer, so signing out leaves her playing
        // it under her name, without an account id.
        SignOut("That is you");
        Assert.Equal("", GWHelper.ClubAccountId);
        Keep();

        UiHome.Current!._RefUiTopBar.OnSetting();
        Await<SettingLinks>().OnClubAccount();
        var sheet = Await<ClubAccountSheet>();
        (sheet._Name.Text, sheet._Password.Text) = ("Ben", Password);
        sheet.OnCreate();
        Pass(0.3);
        Click("No");
        Pass(0.5);
        // No creates nothing and leaves the sheet usable, so the same sheet is tried again and
        // answered with Yes.
        Keep();
        sheet.OnCreate();
        Pass(0.3);
        Click("Yes");
        Settle();
        Assert.Equal(500, Coins);
        // Ben's game is not the one of this computer: it stays in his account, and Anna's returns.
        SignOut("waits in your club account");
        Keep();

        static void Keep() => Assert.Equal(("Anna", ""), (ProfileManager.Instance.GetUserName(), GWHelper.ClubAccountId));

        static void SignOut(string words)
        {
            UiHome.Current!._RefUiTopBar.OnSetting();
            Await<SettingLinks>().OnClubAccount();
            Pass(0.3);
            Assert.True(Reads(words) && GWHelper.ClubAccountId.Length > 0);
            Click("Yes");
            Settle();
        }
    }

    /// <summary>
    /// Hands over a new callback before signing out, so that a sign-out that ends, well or not,
    /// adds one to endings.
    /// </summary>
    private void Disconnect()
    {
        Manager.FBBtnEnable(() => endings++);
        Manager.DoLogOut();
        Settle();
    }
}
