/*
 * Shows both players of a room, publishes the own team and runs the countdown that starts the
 * match. Each room change redraws the two sides and the status. When the room reports that the
 * game is ready, BeginCountDown arms the count; the master's Tick then sends one number a second
 * through the room, and ShowCount takes each number as it comes back. At zero it starts the
 * RealtimeController. The field count follows what the room has announced, not the local clock.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>The two players of a room before their match. Once both have a team it counts down, and both games begin.</summary>
public sealed class UiLobbyVsScreen : ModeScreen
{
    private const int CountFrom = 5;

    public Label _ScreenTitle = null!;
    public VersusSide _PlayerHud = null!;
    public VersusSide _OpponentHud = null!;
    public Label _textOvers = null!;
    public Label _textCode = null!;
    public Label _textMsg = null!;
    public SceneObject _CodePanel = null!;
    public Label _textCountDown = null!;
    public Button _BtnSelectTeam = null!;
    public SceneObject _Footnote = null!;
    public Label _ServerNote = null!;

    private readonly Subscriptions listening = new();
    private readonly RoomLesson lesson = new();
    /// <summary>
    /// The last number that the room announced; zero means that Tick has nothing to count.
    /// </summary>
    private int count;
    private double nextCount;

    protected override int Id => UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static RoomMember? Opponent => Rooms.Room?.Opponent;

    private static bool IsEsports => ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;

    private bool IsCountingDown => Rooms.isGameReady;

    private RoomKeeper Keeper => Object.GetComponent<RoomKeeper>()!;

    public override void OnBack()
    {
        // A lesson on the screen blocks the key. Alone in the room the player leaves without a
        // question, but with an opponent there the keeper asks first.
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else if (Opponent == null)
            Leave();
        else
            Keeper.AskToLeave(Leave);
    }

    /// <summary>
    /// Always goes through the keeper, even with no opponent, and runs the given action in place of
    /// Leave.
    /// </summary>
    public override void LeaveFor(Action elsewhere) => Keeper.AskToLeave(elsewhere);

    public void BtnTeamSelect()
    {
        Rooms.SetTeamSelectionScreen(true);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT);
    }

    public void BtnInvite()
    {
        World.Current.Input.Clipboard.Text = Rooms.roomCode;
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_ROOM_CODE_COPIED"));
    }

    /// <summary>Until the match begins.</summary>
    internal void ShowSeconds(int left) => (_textCountDown.Object.IsActive, _textCountDown.Text) = (true, $"{left}");

    internal void HideSeconds() => _textCountDown.Object.IsActive = false;

    protected override void Fill()
    {
        _ScreenTitle.Term = IsEsports ? "KEY_HOME_TILE_TEXT_ESPORTS" : "KEY_ROOM_TITLE";
        // The setting is in balls: 30 of them with 6 to an over would show as 5.
        _textOvers.Text = $"{StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeTotaMatchBall / CurrentOver.BallsInOver} {I2Utility.GetTermValue("KEY_OVERS")}";
        _textCode.Text = Rooms.roomCode;
        _ServerNote.Term = IsEsports ? "KEY_ESPORTS_WAIT_NOTE" : ServerLink.Current is { IsOwn: true } ? "KEY_ROOM_OWN_SERVER" : "KEY_ROOM_TELL_CODE";
        // The player may return here with a team just chosen, so it is published before the sides
        // are drawn.
        PublishTeam();
        Redraw();
        if (!IsEsports)
            lesson.Begin(this);
        Rooms.LookAtTeams();
    }

    protected override void Enabled()
    {
        base.Enabled();
        // The last room may have been left in the middle of it.
        count = 0;
        HideSeconds();
        listening.To(Rooms.HandleJoinRoom, PublishTeam);
        listening.To(Rooms.HandleRoomChange, Redraw);
        listening.To(Rooms.HandleGameReady, BeginCountDown);
        listening.To(Rooms.HandleCountDown, ShowCount);
    }

    protected override void Disabled()
    {
        base.Disabled();
        lesson.End();
        listening.End();
    }

    protected override void Tick()
    {
        base.Tick();
        // Only the master counts, and only while both are in the room, so the two games don't send
        // rival numbers.
        if (count == 0 || Rooms.Room is not { IsMaster: true, PlayerCount: 2 } || Clocks.Screen.Now < nextCount)
            return;
        nextCount = Clocks.Screen.Now + 1;
        // The field count isn't lowered here but in ShowCount, when the room passes the number on.
        // If that takes over a second, the same number is sent again and none is skipped.
        Rooms.SetCountDown(count - 1);
    }

    private static void PublishTeam()
    {
        // Zero stands for no team chosen. The second check keeps a team from being published
        // twice, as both Fill and joining a room lead here.
        if (RealtimeData.PLAYER_TEAM_ID == 0 || Rooms.AlreadySetTeamId())
            return;
        var team = FriendsTeam.Find(RealtimeData.PLAYER_TEAM_ID)!;
        Rooms.SetTeamId(team._TeamId, team.GetBattingStrength(), team.GetBowlingStrength());
    }

    /// <summary>
    /// With nobody on that side the team and both strengths are shown as 0.
    /// </summary>
    private static void Show(VersusSide side, RoomMember? member, string name) =>
        side.Show(name, member?.Values.TeamId ?? 0, member?.Values.BatPower ?? 0, member?.Values.BowlPower ?? 0);

    private void Redraw()
    {
        if (Rooms.Room is not { } room)
            return;
        Show(_PlayerHud, room.Me, ProfileManager.Instance.GetUserName());
        Show(_OpponentHud, room.Opponent, room.OpponentsName ?? I2Utility.GetTermValue(IsEsports ? "KEY_ESPORTS_NOBODY_YET" : "KEY_ROOM_NOBODY_YET"));
        _CodePanel.IsActive = room.Opponent == null && !IsEsports;
        _Footnote.IsActive = room.Opponent == null;
        // A team chosen on this device hides the button even before the room knows of it.
        _BtnSelectTeam.Object.IsActive = room.Me is { HasTeam: false } && RealtimeData.PLAYER_TEAM_ID == 0;
        if (room.Opponent != null)
            lesson.FriendIsHere();
        // ShowCount empties this text, and a room change during the countdown must not fill it
        // again.
        if (!IsCountingDown)
            _textMsg.Text = Status(room);
    }

    /// <summary>
    /// The first fitting case wins, so the order matters: an opponent who is away is reported as
    /// away even if he has a team. The own team is looked at only when he has none and isn't
    /// choosing one.
    /// </summary>
    private static string Status(JoinedRoom room) => I2Utility.GetTermValue(room.Opponent switch
    {
        null => IsEsports ? "KEY_PVP_ESPORTS_OPPONENT_FINDING" : "KEY_WAITING_FOR_OPPONENT",
        { IsHere: false } => "KEY_ROOM_OPPONENT_AWAY",
        { HasTeam: true } => "KEY_OPPONENT_SELECTED_TEAM",
        { Values.OpponentSelectingTeam: true } => "KEY_OPPONENT_SELECT_TEAM",
        _ when room.Me is { HasTeam: true } => "KEY_OPPONENT_SELECT_TEAM",
        _ => Rooms.HOST ? "KEY_OPPONENT_JOIN" : "KEY_YOU_HAVE_JOIN",
    });

    /// <summary>
    /// Starts one above CountFrom with the next tick already due: count is 6, so the master sends 5
    /// at once and then 4, 3, 2, 1 and 0 a second apart. The opponent must be in the room with a
    /// team, or reading his profile throws.
    /// </summary>
    private void BeginCountDown()
    {
        (count, nextCount) = (CountFrom + 1, 0);
        RealtimeData._opponentProfile = new() { displayName = Rooms.Room!.OpponentsName!, teamId = Opponent!.Values.TeamId!.Value };
        if (!IsEsports)
            RoomReports.MatchIsMade(Rooms.Room!.Me!, Opponent);
    }

    private void ShowCount(int seconds)
    {
        (count, _textMsg.Text) = (seconds, "");
        // Zero is the signal to start and is shown as 1, so the player never reads a 0.
        ShowSeconds(Math.Max(1, seconds));
        // A zero that arrives again must not begin a second match, hence the look at whether the
        // controller exists.
        if (seconds > 0 || RealtimeController.IsIntanceCreated())
            return;
        AnalyticsEvent.FPvpMatchStartEvent("", RoomReports.Role);
        RealtimeController.Begin();
    }

    private void Leave()
    {
        // The role is read before GoBack, which ends the realtime session.
        AnalyticsEvent.FPvpCancelBtnPressEvent(Rooms.HOST ? "HostCancelled" : "GuestLeft");
        RoomNotices.GoBack();
    }
}
