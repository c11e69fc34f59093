namespace Game.Services;

/// <summary>What the screens before, in and after a match in a room tell one another.</summary>
public static class RealtimeData
{
    public const int ERROR_DUPLICATE_ROOM = Wire.Answer.CodeIsTaken;
    public const int ERROR_INVALID_ROOM = Wire.Answer.NoSuchRoom;
    public const int ERROR_DESTORY_ROOM = Wire.Answer.RoomHasEnded;
    public const int ERROR_FULL_ROOM = Wire.Answer.RoomIsFull;
    public const int ERROR_NO_ROOM = Wire.Answer.NothingOpen;

    /// <summary>Stands for a side that its player has put together himself.</summary>
    public const int MY_TEAM_ID = 1;

    private static readonly PerWorld<Shared> OfWorld = new(static () => new());

    public static ref int PLAYER_TEAM_ID => ref OfWorld.Value.PlayerTeam;

    public static ref int OPPONENT_TEAM_ID => ref OfWorld.Value.OpponentTeam;

    /// <summary>Picked among the teams; it plays once the player goes on.</summary>
    public static ref int SELECT_TEAM_ID => ref OfWorld.Value.PickedTeam;

    public static ref bool OPPONENT_TEAM_SELECTION_SCREEN => ref OfWorld.Value.IsOpponentPickingTeam;

    /// <summary>This game is done with the room: nobody is waited for any more.</summary>
    public static ref bool OPPONENT_GAME_FINISH => ref OfWorld.Value.IsFinished;

    public static ref RealtimeProfile? _opponentProfile => ref OfWorld.Value.Opponent;

    /// <summary>Before and after every room.</summary>
    public static void Forget()
    {
        (PLAYER_TEAM_ID, OPPONENT_TEAM_ID, _opponentProfile) = (0, 0, null);
        (OPPONENT_TEAM_SELECTION_SCREEN, OPPONENT_GAME_FINISH) = (false, false);
    }

    private sealed class Shared
    {
        public int PlayerTeam;
        public int OpponentTeam;
        public int PickedTeam;
        public bool IsOpponentPickingTeam;
        public bool IsFinished;
        public RealtimeProfile? Opponent;
    }
}
