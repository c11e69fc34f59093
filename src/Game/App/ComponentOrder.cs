using Framework;

namespace Game.App;

/// <summary>Who runs before whom within a tick. Flags that one sets are read by the next, so this list is the law.</summary>
public static class ComponentOrder
{
    public static readonly TickOrder InMatch = new();
}
