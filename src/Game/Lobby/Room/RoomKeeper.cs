using Game.Backend;

namespace Game.Lobby;

/// <summary>
/// Stands on the screens before a match in a room. It brings the player back when his line is lost, and tells him when he or the
/// other one can't come back.
/// </summary>
public sealed class RoomKeeper : Component
{
    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    protected override void Enabled()
    {
        Rooms.HandleConnectToMaster.Add(Return);
        Rooms.HandleDisconnectToMaster.Add(AskToReturn);
        Rooms.HandleJoinRoomFail.Add(RoomIsGone);
        Rooms.HandleShowFinalScreen.Add(GiveUp);
    }

    protected override void Disabled()
    {
        Rooms.HandleConnectToMaster.Remove(Return);
        Rooms.HandleDisconnectToMaster.Remove(AskToReturn);
        Rooms.HandleJoinRoomFail.Remove(RoomIsGone);
        Rooms.HandleShowFinalScreen.Remove(GiveUp);
    }

    private static void Return()
    {
        if (Rooms.Room != null)
            Rooms.ReJoinRoom();
    }

    private static void AskToReturn(DisconnectCause cause)
    {
        if (cause == DisconnectCause.ByServerLogic)
            RoomNotices.Interrupted();
        else
            RoomNotices.NoConnection(() => Rooms.ReConnect());
    }

    private static void RoomIsGone(int error) => RoomNotices.SessionExpired();

    private static void GiveUp(RealtimeUserType gone)
    {
        if (gone == RealtimeUserType.OPPONENT)
            RoomNotices.OpponentLeft();
        else
            RoomNotices.SessionExpired();
    }
}
