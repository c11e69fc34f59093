using Game.Match;

namespace Game.Modes;

/// <summary>The model player's calling.</summary>
internal sealed class ModelRunning(GamePlayBase match)
{
    public void Tick() => _ = match;

    public void Leave()
    {
    }
}
