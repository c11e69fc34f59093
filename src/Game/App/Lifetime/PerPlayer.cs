namespace Game.App.Lifetime;

/// <summary>A value that belongs to the signed-in player: with the next one it begins anew.</summary>
/// <param name="first">Makes the value that a player begins with; without it that is the type's default.</param>
public sealed class PerPlayer<T>(Func<T>? first = null)
{
    private object? owner;
    private T value = default!;

    public ref T Value
    {
        get
        {
            if (owner != ObjectExtension.Player)
                (owner, value) = (ObjectExtension.Player, first == null ? default! : first());
            return ref value;
        }
    }
}
