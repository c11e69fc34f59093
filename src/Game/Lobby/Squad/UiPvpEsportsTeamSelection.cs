using Game.App.Screens;
using Game.Services;

namespace Game.Lobby;

/// <summary>With his side he looks for somebody who is waiting for an opponent, or waits himself.</summary>
public sealed class UiPvpEsportsTeamSelection : RoomTeamScreen
{
    private const int MostTries = 3;

    private readonly Subscriptions listening = new();

    private int tries;

    protected override int Id => UiScreenID.SCREEN_PVP_ESPORTS_TEAM_SELECT;

    private bool IsSearching => _LoadingBar.IsActive;

    public override void OnBack()
    {
        if (IsSearching)
            Notices.RefuseBackKeyWhileWaiting();
        else
            mUiHome.GoTo(UiScreenID.SCREEN_PVP_ESPORTS_MAIN_SCREEN);
    }

    protected override void Fill()
    {
        RealtimeController.End();
        base.Fill();
    }

    protected override void Enter()
    {
        if (IsSearching)
            return;
        (_LoadingBar.IsActive, tries) = (true, 0);
        if (Rooms.Connect())
            Search();
    }

    protected override void Enabled()
    {
        base.Enabled();
        listening.To(Rooms.HandleConnectToMaster, Search);
        listening.To(Rooms.HandleJoinLobby, Search);
        listening.To(Rooms.HandleJoinRandomRoomFail, Open);
        listening.To(Rooms.HandleCreateRoomFail, OpenAnother);
        listening.To(Rooms.HandleJoinRoom, GoIn);
        listening.To(Rooms.HandleDisconnectToMaster, GiveUp);
    }

    protected override void Disabled()
    {
        base.Disabled();
        listening.End();
    }

    private static void Open(int nobodyWaits) => Rooms.CreateRoomForTournament();

    private void Search()
    {
        if (!IsSearching)
            return;
        if (Rooms.IsInLobby)
            Rooms.JoinRandomRoom();
        else
            Rooms.JoinLobby();
    }

    private void OpenAnother(int error)
    {
        if (error == RealtimeData.ERROR_DUPLICATE_ROOM && ++tries < MostTries)
            Rooms.CreateRoomForTournament();
        else
            GiveUp(DisconnectCause.Timeout);
    }

    private void GoIn()
    {
        if (!Rooms.HOST)
            Rooms.CloseRoom();
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN);
    }

    private void GiveUp(DisconnectCause cause)
    {
        if (!IsSearching)
            return;
        _LoadingBar.IsActive = false;
        RoomNotices.NoConnection(Enter);
    }
}
