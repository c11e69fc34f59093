using Framework;
using Framework.Input;

namespace Tests;

internal static class Keystrokes
{
    /// <summary>Holds the key for some ticks, lets it go, and lets some more pass.</summary>
    public static void Strike(this World world, Key key, int held = 1, int after = 1)
    {
        world.Input.Press(key);
        world.Tick(held);
        world.Input.Release(key);
        world.Tick(after);
    }

    /// <summary>One key after the other.</summary>
    public static void Type(this World world, params Key[] keys)
    {
        foreach (var key in keys)
            world.Strike(key);
    }
}
