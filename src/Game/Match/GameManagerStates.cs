namespace Game.Match;

/// <summary>The outer states of a match; the ball-by-ball machine runs inside RUNNING.</summary>
public enum GameManagerStates
{
    LOADING,
    LOADING_GAME_PLAY,
    RUNNING,
    PAUSE,
    OVER,
}
