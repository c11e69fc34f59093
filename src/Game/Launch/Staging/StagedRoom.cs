using Game.Home;
using Game.Services;

namespace Game.Launch;

/// <summary>Where friends meet, for a player who knows how.</summary>
public static class StagedRoom
{
    private const int LastLesson = 4;

    public static void Enter(UiHome home)
    {
        ProfileManager.Instance.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
        ProfileManager.Instance.SaveLobbyModeFtue(LastLesson);
        home.OnClickLobby();
    }

    /// <summary>A room that waits for a friend, without the screen that opens it.</summary>
    public static void Show(UiHome home)
    {
        Enter(home);
        var rooms = RealtimeLauncher.instance;
        rooms.HandleConnectToMaster.Add(() => rooms.CreateRoom(RoomCode.Draw()));
        rooms.Connect();
    }
}
