namespace Game.App.Lifetime;

/// <summary>Removes its object after a moment: for what only flashes up.</summary>
public sealed class DestroyObj : Component
{
    /// <summary>Seconds of the match clock that are left.</summary>
    public float timer = 0.5f;

    protected override void Tick()
    {
        timer -= Clocks.Match.Delta;
        if (timer <= 0)
            Object.Destroy();
    }
}
