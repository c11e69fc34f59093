using Game.App.Screens;
using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>
/// Stands on the screens before a match in a room. It brings the player back when his line is lost, and tells him when he or the
/// other one can't come back. Once the match loads he is told there: whoever left now would be in a match without a room.
/// </summary>
public sealed class RoomKeeper : Component
{
    private readonly Subscriptions listening = new();
    private UiDialog? question;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    /// <summary>A friend would wait for nothing, or type a code that he was given in vain: the player is asked before he goes.</summary>
    public void AskToLeave(Action elsewhere)
    {
        if (Rooms.isLoad)
            Notices.RefuseBackKeyWhileWaiting();
        else if (Rooms.Room is { Opponent: not null })
            question = Dialogs.Confirm("KEY_ROOM_LEAVE_TITLE", "KEY_ROOM_LEAVE_BODY", Leave);
        else if (Rooms.Room != null && ProfileManager.Instance.mCurrGameMode == GameMode.LOBBY)
            question = Dialogs.Confirm("KEY_ROOM_LEAVE_TITLE", "KEY_ROOM_LEAVE_CODE_BODY", Leave);
        else
            Leave();

        void Leave()
        {
            RealtimeController.End();
            elsewhere();
        }
    }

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

        // The other one may have left first, or the match may have begun.
        question?.HideImmediately();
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
