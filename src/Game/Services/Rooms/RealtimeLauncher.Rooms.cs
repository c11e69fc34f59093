using Game.Backend;
using Game.Match;
using Wire;

namespace Game.Services;

/// <summary>What can be said to the rooms.</summary>
public sealed partial class RealtimeLauncher
{
    private readonly UnconfirmedWords words = new();

    public bool IsInLobby { get; private set; }

    /// <summary>The room as this game last knew it, also while the line is down.</summary>
    public JoinedRoom? Room { get; private set; }

    /// <summary>This player's line to the room is up.</summary>
    public bool IsAlreadyInRoom() => isUp && isInRoom;

    /// <summary>This player counts down and picks the ground.</summary>
    public bool IsServer() => Room is { IsMaster: true };

    public bool HOST => Room?.Own == Side.Host;

    public void JoinLobby() => Ask("JoinLobby", () =>
    {
        IsInLobby = true;
        HandleJoinLobby.Raise();
    }, HandleJoinRandomRoomFail.Raise);

    public void LeaveLobby()
    {
        if (IsInLobby)
            line?.Send("LeaveLobby", static _ => { });
        IsInLobby = false;
        HandleLeaveLobby.Raise();
    }

    /// <summary>For a friend who is told the code.</summary>
    public void CreateRoom(string rCode) => Enter("Create", rCode, HandleCreateRoomFail.Raise);

    /// <summary>For whoever comes.</summary>
    public void CreateRoomForTournament() => Enter("CreateInLobby", RoomCode.Draw(), HandleCreateRoomFail.Raise);

    public void JoinRoom(string mRoomCode) => Enter("Join", mRoomCode, HandleJoinRoomFail.Raise);

    public void JoinRandomRoom() => Ask("JoinRandom", static () => { }, HandleJoinRandomRoomFail.Raise);

    /// <summary>When the line is lost again over it, that is told and nothing else: the seat is still there.</summary>
    public void ReJoinRoom() => Enter("Rejoin", roomCode, error =>
    {
        if (error != RoomLine.NoAnswer)
            HandleJoinRoomFail.Raise(error);
    });

    /// <summary>The seat is held for a while, unless the room was destroyed.</summary>
    public void LeaveRoom()
    {
        if (IsAlreadyInRoom())
            line!.Send("Leave", static _ => { });
        (Room, isInRoom, isLoad, isGameReady) = (null, false, false, false);
        words.Forget();
        HandleLeaveRoom.Raise();
    }

    public void CloseRoom() => Order("Close");

    /// <summary>Nobody else comes, and who leaves has left for good.</summary>
    public void DestoryRoom() => Order("Destroy");

    public void SetTeamId(int teamID, int batP, int bowlP) => Say("team", new PlayerValues(TeamId: teamID, BatPower: batP, BowlPower: bowlP));

    public void SetCountDown(int count) => Say("countDown", new PlayerValues(CountDown: count));

    public void SetTeamSelectionScreen(bool state) => Say("selecting", new PlayerValues(OpponentSelectingTeam: state));

    public void SetResultInRoom(GameResult result) => Say("result", new PlayerValues(Result: (int)result));

    public void SetManOfTheMatchInRoom(string name) => Say("mom", new PlayerValues(Mom: name));

    /// <summary>The room takes one ball at a time: none is left out, also when several are said again.</summary>
    public void SetScoreInRoom(int run, int ball, int wicket) => words.Say(LineInRoom, $"score {run} {ball} {wicket}", "SetScore", new Score(run, ball, wicket));

    public void ResetRealtimeData() => Say("all", PlayerValues.AtFirst);

    /// <summary>The server keeps under that name how the match ends.</summary>
    public void NameMatch(string name) => words.Say(LineInRoom, "name", "NameMatch", name);

    /// <summary>Both members hear it.</summary>
    public void Call(RoomCall call) => words.Say(LineInRoom, call.Name, "Call", call);

    /// <summary>What the opponent has scored.</summary>
    public MatchData CheckRoomScore() => Room?.Opponent?.Score ?? new MatchData(0, 0, 0);

    public bool AlreadySetTeamId() => Room?.Me is { HasTeam: true };

    private RoomLine? LineInRoom => IsAlreadyInRoom() ? line : null;

    private void Say(string kind, PlayerValues said) => words.Say(LineInRoom, kind, "SetPlayer", said);

    private void Order(string command) => LineInRoom?.Send(command, static _ => { });

    private void Enter(string command, string code, Action<int> failed)
    {
        roomCode = code;
        Ask(command, static () => { }, failed, code);
    }

    private void Ask(string command, Action done, Action<int> failed, params object?[] arguments)
    {
        if (line == null)
            failed(RoomLine.NoAnswer);
        else
            line.Send(command, answer =>
            {
                if (answer == Answer.Done)
                    done();
                else
                    failed(answer);
            }, arguments);
    }
}
