/*
 * Drives the real lobby screens of one player while a bare connection plays the friend. The
 * constructor brings both into one room, so each test begins with two players there and the
 * lobby's versus screen open. From there the tests press tabs and buttons, type codes or cut
 * lines, and wait with player.Until for what the screens show. LeaveFriend ends the friend's stay
 * for good, whereas disposing of him just drops his line, and the game answers the two
 * differently. BeAway does the same kind of cut to the player himself.
 */
using Framework.Input;
using Game.App.Content;
using Game.App.Developer;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Lobby;
using Game.Match;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Tests;

namespace Game.Tests.Rooms;

/// <summary>The screens before a match with a friend, who does what the test says.</summary>
public sealed class RoomScreenTests : IDisposable
{
    private const int Australia = 2;

    private readonly OwnServer server = new();
    private readonly string token;
    private readonly HomePlayer player;
    /// <summary>
    /// Replaced by a new connection in the test about cut lines, which is why it isn't readonly;
    /// Dispose gets whichever came last.
    /// </summary>
    private Peer friend;

    public RoomScreenTests()
    {
        // Both call themselves the same.
        var other = server.Register("friend");
        // The names differ in the capital letter alone, "Sampler" and "sampler", and must still
        // count as the same.
        other.Ask("PUT", "writes", """{"writes":[{"kind":"attributes","target":"","body":{"displayname":"sampler"}}]}""");
        token = other.Token;
        friend = Connect();
        player = new(server.CreateWorld());
        GameScenes.Open("friends");
        var screen = player.Await<UiLobbyMainScreen>();
        player.Until(() => screen.IsReady);
        screen.BtnCreateRoom();
        player.Await<UiLobbyVsScreen>();
        // The code exists once the room has been made, so the friend can join no earlier than
        // this.
        friend.Send("Join", Rooms.roomCode);
        player.Until(static () => Rooms.Room is { PlayerCount: 2 });
    }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    public void Dispose()
    {
        player.Dispose();
        friend.Dispose();
        server.Dispose();
    }

    [Fact]
    public void When_both_leave_at_once_one_notice_is_read_and_no_question_stays()
    {
        // The player's own question is left open on purpose, so that the notice of the friend's
        // leaving has to deal with it.
        Find<UiLobbyVsScreen>().OnBack();
        player.Until(() => Asks("KEY_ROOM_LEAVE_TITLE"));
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        player.Until(() => player.Top is UiLobbyMainScreen);
        // The question must not have been waiting beneath the notice and come up again once that
        // is closed.
        Assert.False(player.Reads(I2Utility.GetTermValue("KEY_ROOM_LEAVE_TITLE")));
    }

    [Fact]
    public void Of_two_players_with_one_name_the_friend_is_marked() =>
        Assert.Equal(("Sampler", "sampler (2)"), (Find<UiLobbyVsScreen>()._PlayerHud._Name.Text, Find<UiLobbyVsScreen>()._OpponentHud._Name.Text));

    [Fact]
    public void A_tab_leaves_a_friend_only_when_the_player_says_so_and_then_he_hears_of_it()
    {
        var tabs = UiHome.Current!.GetBottomBar();
        tabs.OnClickHome();
        player.Until(() => Asks("KEY_ROOM_LEAVE_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_NO);
        // After a no, the room must still have both players; the second tab then asks afresh and
        // gets a yes.
        Assert.Equal(2, Rooms.Room!.PlayerCount);

        tabs.TabOf(HomeEntries.Pvp)!.OnClick();
        player.Until(() => Asks("KEY_ROOM_LEAVE_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_YES);
        // The friend has to receive the news himself; that the player's screen has changed
        // wouldn't prove it.
        friend.Await(Wire.News.Gone);
        Assert.Equal(HomeEntries.Pvp.Screen, UiHome.Current.ShownScreenId);
    }

    [Fact]
    public void What_only_opens_a_popup_asks_nothing_and_keeps_the_room()
    {
        var tabs = UiHome.Current!.GetBottomBar();
        // Each popup is hidden again before the next tab is pressed, and the versus screen must be
        // back on top, otherwise the second round would start from the first one's popup.
        foreach (var entry in (HomeEntry[])[HomeEntries.Presets, HomeEntries.Field])
        {
            tabs.TabOf(entry)!.OnClick();
            player.Until(() => player.Top is UiDialog);
            Assert.False(Asks("KEY_ROOM_LEAVE_TITLE"));
            ((UiDialog)player.Top!).HideImmediately();
            player.Until(() => player.Top is UiLobbyVsScreen);
        }
        Assert.Equal(2, Rooms.Room!.PlayerCount);
    }

    [Fact]
    public void A_room_that_is_opened_again_has_the_same_code()
    {
        // Kept from before the friend leaves, because the room is closed and opened again in
        // between.
        var code = Rooms.roomCode;
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        player.Await<UiLobbyMainScreen>().BtnCreateRoom();
        player.Await<UiLobbyVsScreen>();
        Assert.Equal(code, Rooms.roomCode);
        // The same code must also let the friend in, not merely be shown.
        Assert.Equal(Wire.Answer.Done, friend.Send("Join", code));
    }

    [Fact]
    public void The_press_that_brings_points_in_presses_the_button_behind_them()
    {
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        var screen = player.Await<UiLobbyMainScreen>();
        player.Until(() => screen.IsReady);
        // The flight is started with passesPressOn, so the one press below has to serve both the
        // flying points and the host button behind them.
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eSocialPoint, screen._Challenges.Object, 30)], passesPressOn: true);
        player.World.Tick(30);
        var input = player.World.Input;
        input.MovePointer(screen._btnHost.Button.ScreenPosition);
        input.Press(Key.MouseLeft);
        player.World.Tick(6);
        // While the mouse button is still held no room may exist: the host button acts on release,
        // so the room comes after the next line.
        Assert.Null(Rooms.Room);
        input.Release(Key.MouseLeft);
        player.Await<UiLobbyVsScreen>();
    }

    [Fact]
    public void A_code_that_is_typed_as_soon_as_the_screen_stands_there_leads_to_the_friend_whatever_comes_between()
    {
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        // The friend opens a room of his own under a known code, and the player has to reach it by
        // typing. The code comes together in pieces: "k7m-" gives K7M, the Arabic digit two gives
        // 2, the pasted "px" gives PX, and the dash, the space and the Cyrillic letter add
        // nothing, which leaves K7M2PX.
        friend.Send("Create", "K7M2PX");
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        var screen = player.Await<UiLobbyMainScreen>();
        player.Until(() => screen._codeInput.IsEditing);
        Type("k7m-");
        // A dash is dropped without a word: the ordinary prompt is still shown, unlike after the
        // Cyrillic letter further down.
        Assert.Equal(I2Utility.GetTermValue("KEY_ROON_JOIN_MSG"), screen._textMsgJoinPopup.Text);

        // A letter that is read in between takes nothing away.
        UiHome.Current!.OnClickUserInbox();
        player.Await<UiUserInbox>().HideImmediately();
        player.Until(() => screen._codeInput.IsEditing);

        // Nor does a click elsewhere, or a keyboard for another script.
        ClickBeside(screen);
        // The field isn't being edited after the click beside it, so these letters show that
        // typing finds its way there all the same.
        Type(" ٢л");
        Assert.Contains(I2Utility.GetTermValue("KEY_ROOM_OTHER_LETTERS"), screen._textMsgJoinPopup.Text, StringComparison.Ordinal);
        ClickBeside(screen);
        // Pasting has to work without the field being edited too, and small letters from the
        // clipboard become capitals.
        player.World.Input.Clipboard.Text = "px";
        player.World.Input.Press(Key.Control);
        player.World.Type(Key.V);
        player.World.Input.Release(Key.Control);
        ClickBeside(screen);
        Type("л-");
        Assert.Equal("K7M2PX", screen._codeInput.Text);
        player.World.Strike(Key.Enter);
        // Being the guest proves that the player has entered the friend's room and not opened one
        // of his own.
        player.Until(static () => Rooms.Room is { PlayerCount: 2, Own: Wire.Side.Guest });
    }

    /// <summary>There a letter also begins a code.</summary>
    [Fact]
    public void A_developer_wins_a_match_by_key_on_the_screen_where_friends_meet()
    {
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        var screen = player.Await<UiLobbyMainScreen>();
        player.Until(() => screen._codeInput.IsEditing);
        // The field must not be edited here, so that the key is free to be taken as the
        // developer's shortcut.
        ClickBeside(screen);
        DeveloperMode.IsOn = true;
        Assert.False(HasWon());
        // The key and its letter are sent separately, as a real keyboard gives both for one
        // stroke. The letter could begin a code, and the shortcut has to work nevertheless.
        player.World.Input.Press(Key.L);
        Type("l");
        Assert.True(HasWon());

        // Progress in any challenge counts as a win. The list is fetched anew at each call, so the
        // second answer can't be the first one remembered.
        bool HasWon() => new FriendlyPvpChallenges().GetChallengesFromServer().Exists(static challenge => challenge.progression > 0);
    }

    [Fact]
    public void A_friend_who_leaves_while_the_player_chooses_his_team_is_reported_there()
    {
        Find<UiLobbyVsScreen>().BtnTeamSelect();
        player.Await<UiLobbyTeamSelection>();
        LeaveFriend();
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_OK);
        player.Until(() => player.Top is UiLobbyMainScreen);
        // Leaving from the team screen must not keep the player's fee on hold.
        Assert.Equal(0, RoomFee.HeldTickets);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_waits_in_vain_for_the_other_eleven_is_told_once_and_gets_out_or_into_a_late_match(bool comesAfterAll)
    {
        Find<UiLobbyVsScreen>().BtnTeamSelect();
        player.Await<UiLobbyTeamSelection>().BtnContiune();
        // The friend sends his team and powers but not his eleven, so the player, who has already
        // confirmed his own, goes on waiting until the notice comes up.
        friend.Send("SetPlayer", new Wire.PlayerValues(TeamId: Australia, BatPower: 500, BowlPower: 500));
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
        var notice = player.Top;
        player.World.Tick();
        player.World.Tick();
        // It has to be the very same dialog after two more ticks; a notice raised anew each tick
        // would be another object.
        Assert.Same(notice, player.Top);
        if (comesAfterAll)
        {
            // The eleven arrive while the notice is still open, and the match must load even so.
            // In the other case Enter answers the notice and leads back to the lobby.
            friend.Send("Call", new Wire.RoomCall(Wire.RoomCall.SetOpponent, LineUp: StaticGameData.Instance.GetTeamInfo(Australia, GameMode.LOBBY)!._PlayerList));
            player.Until(static () => Rooms.isLoad);
        }
        else
        {
            player.Press(Key.Enter);
            player.Until(() => player.Top is UiLobbyMainScreen);
        }
    }

    [Fact]
    public void Who_was_cut_off_learns_whether_his_friend_is_still_there()
    {
        // Dropping the line without leaving starts the wait for the opponent, since he might come
        // back.
        friend.Dispose();
        player.Until(static () => Rooms.OpponentWait.IsRunning);
        // The friend returns while the player is cut off, so the player can't have heard of it at
        // that moment. On getting back he has to learn it from the room and stop waiting.
        BeAway(() =>
        {
            friend = Connect();
            friend.Send("Rejoin", Rooms.roomCode);
        });
        Assert.False(Rooms.OpponentWait.IsRunning);
        // The reverse: the friend was there when the player's line went down and is gone when it
        // is up again, so the wait must begin.
        BeAway(friend.Dispose);
        player.Until(static () => Rooms.OpponentWait.IsRunning);
        // This time the friend comes back and then leaves for good, all unheard, so the player
        // must get the notice instead of a further wait.
        BeAway(() =>
        {
            friend = Connect();
            friend.Send("Rejoin", Rooms.roomCode);
            LeaveFriend();
        });
        player.Until(() => Asks("KEY_LOBBY_OPPONENT_LEFT_TITLE"));
    }

    private void ClickBeside(UiLobbyMainScreen screen)
    {
        // The click lands on the panel around the field. The assertion below makes sure that it
        // has really ended the editing, on which the callers rely.
        player.World.Input.MovePointer(screen._JoinPanel.ScreenPosition);
        player.World.Strike(Key.MouseLeft);
        Assert.False(screen._codeInput.IsEditing);
    }

    private void Type(string letters)
    {
        // Going by runes keeps a character that needs two UTF-16 units in one piece. All the
        // letters are given before the single tick, as in fast typing.
        foreach (var letter in letters.EnumerateRunes())
            player.World.Input.Type(letter);
        player.World.Tick();
    }

    /// <summary>
    /// Cuts the player off, waits until he is told, runs the given action while he can't hear of
    /// it, and plugs him in again. It returns once he is back in the room, so callers can check at
    /// once what he has learnt.
    /// </summary>
    private void BeAway(Action meanwhile)
    {
        GWManager.instance.IsUnplugged = true;
        player.Until(() => Asks("KEY_ERROR_NOTINTERNET_POPUP_TITLE"));
        meanwhile();
        GWManager.instance.IsUnplugged = false;
        ((UiDialog)player.Top!).ButtonClick(UiDialog.BTN_CANCEL);
        player.Until(Rooms.IsAlreadyInRoom);
    }

    /// <summary>
    /// The token is the same each time, so a new connection speaks for the same account and can
    /// rejoin the room.
    /// </summary>
    private Peer Connect() => new(new ServerLink(server.Client, IsAwaited: false) { OpenRoomLine = server.OpenRoomLine }, token);

    /// <summary>
    /// Titles are looked up by their term, so the check holds in whatever language the game is
    /// shown.
    /// </summary>
    private bool Asks(string title) => player.Top is UiDialog && player.Reads(I2Utility.GetTermValue(title));

    private T Find<T>()
        where T : Framework.Component => player.Find<T>()!;

    private void LeaveFriend()
    {
        friend.Send("Destroy");
        friend.Send("Leave");
    }
}
