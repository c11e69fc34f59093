using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;
using Wire;

namespace Game.Lobby;

/// <summary>
/// A match in a room, from the end of the countdown until the player goes home. The two games tell each other who plays, the
/// master's picks the ground, and both load the match; from then on <see cref="RoomRace"/> joins them. It outlives every scene.
/// </summary>
public sealed class RealtimeController : PlayerSingleton<RealtimeController>
{
    private const double SecondsToAgree = 30;

    private double latest;
    private bool hasPickedGround;
    private string? ground;
    private ScoredBall[] opponentsBalls = [];

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static LobbyModeGlobalData Settings => StaticGameData.Instance.mLobbyModeGlobalData;

    /// <summary>Both players have a team and the countdown is over.</summary>
    public static void Begin()
    {
        Forget();
        Instance.Agree();
    }

    /// <summary>Leaves the room for good, if there is one.</summary>
    public static void End()
    {
        Forget();
        Rooms.ResetRealtimeState();
    }

    protected override void Created()
    {
        base.Created();
        Rooms.HandleCall.Add(Hear);
        GamePlayVersusMode.OnLiveRace.Add(Join);
    }

    protected override void Tick()
    {
        if (Rooms.isLoad || Rooms.Room is not { } room)
            return;
        if (Clocks.Screen.Now >= latest)
        {
            // It is told once. When the ground comes after all, the match begins.
            latest = double.PositiveInfinity;
            RoomNotices.OpponentLeft();
            return;
        }
        if (room.PlayerCount < 2 || RealtimeData._opponentProfile is not { lineUp.Length: > 0 })
            return;
        if (ground != null)
        {
            Rooms.isLoad = true;
            UiScreenManager.pInstance?.CloseDialogs();
            RoomMatch.Load(ground);
        }
        else if (room.IsMaster && !hasPickedGround)
        {
            hasPickedGround = true;
            Rooms.Call(new(RoomCall.LoadGame, Stadium: RoomMatch.PickGround()));
        }
    }

    private static void Forget()
    {
        if (IsIntanceCreated())
            Instance.Object.Destroy();
    }

    private void Agree()
    {
        latest = Clocks.Screen.Now + SecondsToAgree;
        var team = StaticGameData.Instance.GetTeamInfo(RealtimeData.PLAYER_TEAM_ID, GameMode.LOBBY)!;
        var own = StaticGameData.Instance.GetLobbyModeData().GetLobbyModeGwData()._LineUp;
        Rooms.Call(new(RoomCall.SetOpponent, LineUp: team._TeamId == RealtimeData.MY_TEAM_ID && Elevens.IsWhole(own) ? own : team._PlayerList));
    }

    private void Hear(RoomCall call, bool isOwn)
    {
        if (call.Stadium != null)
            ground = call.Stadium;
        else if (!isOwn && call.LineUp != null)
            RealtimeData._opponentProfile?.lineUp = call.LineUp;
        else if (!isOwn && call.Balls != null)
            opponentsBalls = call.Balls;
    }

    // The opponent may have begun already.
    private void Join(GamePlayVersusMode match) => match.Object.AddComponent(new RoomRace(match, opponentsBalls));
}
