namespace Game.Match;

/// <summary>What there is to tell of the rival.</summary>
public enum eOpponentBroadCastState
{
    None,
    GameStart,
    PowerPlayUsed,
    BallPlayed,

    /// <summary>He isn't heard of just now.</summary>
    ConnectingToOpponent,
    VfxShowed,
    WideBall,
    GameEndForOpponent,
    MatchCompleted,
    LeftRoom,
    JoinedRoom,
}
