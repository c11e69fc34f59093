/*
 * Finds a room through a chain of signals from the realtime launcher. Begin connects, Search
 * enters the lobby and then tries a random room, and Open creates one if that fails. GoIn ends the
 * search with Found, GiveUp with a notice. IsOn guards the steps, because the signals also come
 * when no search is on.
 */
using Game.Home;
using Game.Services;

namespace Game.Lobby;

/// <summary>Stands on a screen of e-sports. It sits the player down with somebody who waits for an opponent, or opens a room in which others find him.</summary>
public sealed class EsportsSearch : Component
{
    private const int MostTries = 3;

    /// <summary>He is in a room, alone or not.</summary>
    public readonly Signal Found = new();

    private readonly Subscriptions listening = new();
    private int tries;

    public bool IsOn { get; private set; }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    public void Begin()
    {
        if (IsOn)
            return;
        tries = 0;
        SetOn(true);
        // When Connect gives false, the search goes on only once HandleConnectToMaster or
        // HandleJoinLobby is raised.
        if (Rooms.Connect())
            Search();
    }

    protected override void Enabled()
    {
        listening.To(Rooms.HandleConnectToMaster, Search);
        listening.To(Rooms.HandleJoinLobby, Search);
        listening.To(Rooms.HandleJoinRandomRoomFail, _ => Open());
        listening.To(Rooms.HandleCreateRoomFail, OpenAnother);
        listening.To(Rooms.HandleJoinRoom, GoIn);
        listening.To(Rooms.HandleDisconnectToMaster, _ => GiveUp());
    }

    protected override void Disabled()
    {
        listening.End();
        IsOn = false;
    }

    private void SetOn(bool isOn) => IsOn = Object.GetComponent<ModeScreen>()!._LoadingBar.IsActive = isOn;

    private void Search()
    {
        if (!IsOn)
            return;
        if (Rooms.IsInLobby)
            Rooms.JoinRandomRoom();
        else
            Rooms.JoinLobby();
    }

    private void Open()
    {
        if (IsOn)
            Rooms.CreateRoomForTournament();
    }

    private void OpenAnother(int error)
    {
        // Counts duplicates only. The first and second lead to another room, the third makes tries
        // 3 and gives up; any other error gives up at once.
        if (error == RealtimeData.ERROR_DUPLICATE_ROOM && ++tries < MostTries)
            Open();
        else
            GiveUp();
    }

    private void GoIn()
    {
        if (!IsOn)
            return;
        SetOn(false);
        // A guest closes the room he has come into; a host leaves his open, so that an opponent
        // can still join.
        if (!Rooms.HOST)
            Rooms.CloseRoom();
        Found.Raise();
    }

    private void GiveUp()
    {
        if (!IsOn)
            return;
        // IsOn has to be false before the notice is shown, since Begin, handed over for another
        // try, returns at once while it is true.
        SetOn(false);
        RoomNotices.NoConnection(Begin);
    }
}
