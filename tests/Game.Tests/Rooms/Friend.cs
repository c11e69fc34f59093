using System.IO.Pipelines;
using Framework;
using Framework.Stores;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;

namespace Game.Tests.Rooms;

/// <summary>A whole game and who plays it.</summary>
internal sealed class Friend : IFriend
{
    private readonly World world;

    public Friend(string folder, HttpClient server, Func<string, IDuplexPipe> openRoomLine, TimeProvider clock)
    {
        world = Startup.CreateWorld(seed: 1, server: new(server, IsAwaited: true) { OpenRoomLine = openRoomLine });
        world.RealTime = clock;
        DataFolder.Use(folder);
        Preferences.Open();
        LastingObjects.Create();
        StaticGameData.Instance.FetchBeforeAnyModeClickRelatedData();
        while (!StaticGameData.Instance.FetchBeforeAnyModeClickRelatedDataSuccess() || GWManager.User == null)
            world.Tick();
        MainContoller.pInstance.pCurrentScreenID = UiScreenID.SCREEN_LOBBY_MAIN_SCREEN;
        Rooms.HandleDisconnectToMaster.Add(static _ => Rooms.ReConnect());
        Rooms.HandleConnectToMaster.Add(static () => Rooms.ReJoinRoom());
    }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    public void Tick() => world.Tick();

    public string[] TakeFaults() => [.. Faults.Take()];

    public string Host()
    {
        Connect();
        Rooms.CreateRoom(RoomCode.Draw());
        world.Tick();
        return Rooms.Room!.Code;
    }

    public void Join(string code)
    {
        Connect();
        Rooms.JoinRoom(code);
        world.Tick();
    }

    public void SetPlugged(bool isPlugged) => GWManager.instance.IsUnplugged = !isPlugged;

    public void Bat(int runs, int balls, int wickets) => Rooms.SetScoreInRoom(runs, balls, wickets);

    public string OpponentScore() => Rooms.CheckRoomScore() is var score ? $"{score.GetRuns()}/{score.GetWickets()} ({score.GetBalls()})" : "";

    public void Dispose() => Startup.End(world);

    private static void Connect()
    {
        Rooms.Connect();
        World.Current.Tick();
    }
}
