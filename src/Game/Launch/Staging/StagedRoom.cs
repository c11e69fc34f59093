using Game.Backend;
using Game.Home;

namespace Game.Launch;

/// <summary>A room that waits for a friend, without the screen that opens it.</summary>
internal static class StagedRoom
{
    public static void Show(UiHome home)
    {
        home.OnClickLobby();
        var rooms = RealtimeLauncher.instance;
        rooms.HandleConnectToMaster.Add(() => rooms.CreateRoom(RoomCode.Draw()));
        rooms.Connect();
    }
}
