namespace Game.App.Developer;

/// <summary>Whether the game was started with "--developer". Without it, nothing in the developers' window changes or grants anything.</summary>
public static class DeveloperMode
{
    private static readonly PerWorld<bool> Switch = new();

    public static ref bool IsOn => ref Switch.Value;
}
