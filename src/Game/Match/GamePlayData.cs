using Game.App.Lifetime;

namespace Game.Match;

/// <summary>Holds the tuning of matches for the whole run.</summary>
public sealed class GamePlayData : Singleton<GamePlayData>
{
    public GamePlayParams _GamePlayParams = new();
}
