/*
 * Turns the reports that the line delivers into changes of Room and into signals for the screens.
 * Hear takes each report: a join builds a new Room, a dismissal cuts the line, and the rest must
 * be accepted by Room.Note before Tell raises signals, so listeners find Room already up to date.
 * LookAtTeams decides when both players are ready and sets isGameReady, which holds until the room
 * is left and changes how later reports are told.
 */
using Wire;

namespace Game.Services;

/// <summary>What is heard from the rooms.</summary>
public sealed partial class RealtimeLauncher
{
    public readonly Signal HandleConnectToMaster = new();
    public readonly Signal<DisconnectCause> HandleDisconnectToMaster = new();
    public readonly Signal HandleJoinLobby = new();
    public readonly Signal HandleLeaveLobby = new();

    /// <summary>It is followed by <see cref="HandleJoinRoom"/>.</summary>
    public readonly Signal HandleCreateRoom = new();
    public readonly Signal HandleJoinRoom = new();
    public readonly Signal HandleLeaveRoom = new();

    /// <summary>These tell one of the errors of <see cref="RealtimeData"/>, or another.</summary>
    public readonly Signal<int> HandleCreateRoomFail = new();
    public readonly Signal<int> HandleJoinRoomFail = new();
    public readonly Signal<int> HandleJoinRandomRoomFail = new();

    public readonly Signal HandleOpponentJoinRoom = new();
    public readonly Signal HandlePlayerLeftRoom = new();
    public readonly Signal HandleOpponentTeamName = new();
    public readonly Signal HandleTeamSelectionScreen = new();
    public readonly Signal HandleGameReady = new();
    public readonly Signal<int> HandleCountDown = new();

    /// <summary>Somebody has been away for too long.</summary>
    public readonly Signal<RealtimeUserType> HandleShowFinalScreen = new();

    /// <summary>A score, the master, the man of the match or the verdict is another.</summary>
    public readonly Signal HandleRoomChange = new();

    /// <summary>From either player, in the same order for both. The second value says that it is this one's own.</summary>
    public readonly Signal<RoomCall, bool> HandleCall = new();

    /// <summary>
    /// Cleared when the line goes down, while Room stays; so Room alone doesn't show that anything
    /// can be sent.
    /// </summary>
    private bool isInRoom;

    private void Hear(RoomReport report)
    {
        if (report is { News: News.Joined, Room: { } state })
            TakeSeat(state);
        else if (report.News == News.Dismissed)
            BeDismissed();
        else if (Room?.Note(report) == true)
            Tell(report, isOwn: report.Side == Room.Own);
        else if (Room != null)
            Log.Warning($"A report of the room is passed over: {report.News}");
    }

    private void BeDismissed()
    {
        // Set before the cut, because GoDown reads it to tell ByServerLogic instead of Timeout.
        isDismissed = true;
        line?.Cut();
    }

    private void TakeSeat(RoomState state)
    {
        // Both values compare with the old Room, so they must be read before the next statement
        // replaces it.
        var isBack = Room?.Code == state.Code;
        var hadOpponent = isBack && Room!.Opponent != null;
        (Room, isInRoom, roomCode) = (new(state, Rules()), true, state.Code);

        // He wasn't told who came and went while he was away.
        StopTimer();
        if (Room.Opponent is { IsHere: false })
            AwaitOpponent();
        // Words without an answer belong to the room they were said in: they are repeated on a
        // return to the same code and dropped in any other room.
        if (isBack)
            words.SayAgain(line!);
        else
            words.Forget();
        if (state.IsNew)
            HandleCreateRoom.Raise();
        HandleJoinRoom.Raise();
        LookAtTeams();
        // The countdown may have gone on without him.
        if (isGameReady && Room?.Members.Min(static member => member.Values.CountDown) is { } count and < PlayerValues.CountDownAtFirst)
            HandleCountDown.Raise(count);
        HandleRoomChange.Raise();
        // His seat was given up while this player's line was down, so no Gone report will come to
        // end the match.
        if (hadOpponent && Room is { Opponent: null })
            HandleShowFinalScreen.Raise(RealtimeUserType.OPPONENT);
    }

    private void AwaitOpponent()
    {
        // With the usual 30 seconds this waits 45, so that the server's Gone report can come
        // first. A wait that is already running isn't prolonged.
        if (!RealtimeData.OPPONENT_GAME_FINISH)
            OpponentWait.Start(NETWORK_WAIT_TIME + ExtraWait);
    }

    private void Tell(RoomReport report, bool isOwn)
    {
        switch (report.News)
        {
            case News.Entered:
                OpponentWait.Stop();
                HandleOpponentJoinRoom.Raise();
                LookAtTeams();
                break;
            case News.Left:
                AwaitOpponent();
                HandlePlayerLeftRoom.Raise();
                break;
            // If the wait has run out in Tick, it no longer runs and the final screen has been
            // raised already; a late Gone then only raises HandleRoomChange.
            case News.Gone when OpponentWait.IsRunning:
                OpponentWait.Stop();
                HandleShowFinalScreen.Raise(RealtimeUserType.OPPONENT);
                break;
            // The count is taken from the report, not from the member's merged values, so a change
            // of something else doesn't repeat an old count.
            case News.PlayerChanged when isGameReady && report.Player!.CountDown is { } count:
                HandleCountDown.Raise(count);
                break;
            case News.PlayerChanged when !isGameReady:
                LookAtTeams();
                break;
            case News.Called:
                HandleCall.Raise(report.Call!, isOwn);
                break;
        }
        // A call changes nothing in Room. News without a case above, such as a score or the
        // verdict, is told by this signal alone.
        if (report.News != News.Called)
            HandleRoomChange.Raise();
    }

    /// <summary>Tells anew what is known of both players' teams, for a screen that has just come.</summary>
    public void LookAtTeams()
    {
        if (Room?.Me is { HasTeam: true } me)
            RealtimeData.PLAYER_TEAM_ID = me.Values.TeamId!.Value;
        if (Room?.Opponent is { HasTeam: true } opponent)
        {
            RealtimeData.OPPONENT_TEAM_ID = opponent.Values.TeamId!.Value;
            HandleOpponentTeamName.Raise();
        }
        else if (Room?.Opponent is { Values.OpponentSelectingTeam: true })
        {
            RealtimeData.OPPONENT_TEAM_SELECTION_SCREEN = true;
            HandleTeamSelectionScreen.Raise();
        }
        // Both lines must be up and both teams set. Without a listener the flag stays false, so a
        // screen that subscribes later and calls this method still gets the signal.
        if (isGameReady || Room is not { PlayerCount: 2 } || !Room.Members.All(static member => member.HasTeam) || !HandleGameReady.HasListeners)
            return;
        // Set before the signal, so a listener that calls this method again doesn't raise it
        // twice.
        isGameReady = true;
        HandleGameReady.Raise();
    }

    private static RoomRules Rules()
    {
        // Read anew for each joined room; that room then checks its reports against these tables
        // and limits for as long as it is kept.
        var tables = StaticGameData.Instance;
        var settings = tables.mLobbyModeGlobalData;
        return new(
            tables.mDist_LobbyModeTeamData.Keys, tables.mList_CommonCricketerData.Select(static cricketer => cricketer._CricketerId),
            settings._LobbyModeStadium, settings._LobbyModeTotaMatchBall, settings._LobbyModeMaxBoosterAllow);
    }
}
