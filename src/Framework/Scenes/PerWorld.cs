using System.Runtime.CompilerServices;

namespace Framework;

/// <summary>What stands behind a static name: a value that each world has for itself, and that ends with it.</summary>
/// <param name="first">Makes the value that a world begins with; without it that is the type's default.</param>
public sealed class PerWorld<T>(Func<T>? first = null)
{
    public ref T Value
    {
        get
        {
            var values = World.Current.Values;
            if (!values.TryGetValue(this, out var box))
                values[this] = box = new StrongBox<T>(first == null ? default! : first());
            return ref ((StrongBox<T>)box).Value!;
        }
    }
}
