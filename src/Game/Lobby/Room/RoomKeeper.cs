using Game.Services;

namespace Game.Lobby;

/// <summary>
/// Stands on the screens before a match in a room. It brings the player back when his line is lost, and tells him when he or the
/// other one can't come back. Once the match loads he is told there: whoever left now would be in a match without a room.
/// </summary>
public sealed class RoomKeeper : Component
{
    private readonly Subscriptions listening = new();

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    protected override void Enabled()
    {
        listening.To(Rooms.HandleConnectToMaster, Return);
        listening.To(Rooms.HandleDisconnectToMaster, AskToReturn);
        listening.To(Rooms.HandleJoinRoomFail, RoomIsGone);
        listening.To(Rooms.HandleShowFinalScreen, GiveUp);
    }

    protected override void Disabled()
    {
        listening.End();
    }

    private static void Return()
    {
        if (Rooms.Room != null)
            Rooms.ReJoinRoom();
    }

    // Against a computer no room is needed.
    private static void AskToReturn(DisconnectCause cause)
    {
        if (Rooms.Room == null || Rooms.isLoad)
            return;
        if (cause == DisconnectCause.ByServerLogic)
            RoomNotices.Interrupted();
        else
            RoomNotices.NoConnection(() => Rooms.ReConnect());
    }

    private static void RoomIsGone(int error) => GiveUp(RealtimeUserType.PLAYER);

    private static void GiveUp(RealtimeUserType gone)
    {
        if (Rooms.isLoad)
            return;
        if (gone == RealtimeUserType.OPPONENT)
            RoomNotices.OpponentLeft();
        else
            RoomNotices.SessionExpired();
    }
}
