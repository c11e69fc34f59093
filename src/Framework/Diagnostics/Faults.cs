using System.Collections.Concurrent;

namespace Framework;

/// <summary>
/// The faults that were caught to keep a player's game alive. Whoever runs the game for another purpose (a test, a picture,
/// a measurement) asks for them at the end, and fails if there are any.
/// </summary>
public static class Faults
{
    // The first ones tell the cause; a fault in every tick must not fill the memory.
    private const int MostKept = 20;

    private static readonly ConcurrentQueue<string> Kept = new();

    /// <summary>Those since the last call.</summary>
    public static List<string> Take()
    {
        var faults = new List<string>();
        while (Kept.TryDequeue(out var fault))
            faults.Add(fault);
        return faults;
    }

    internal static void Note(string where, Exception fault)
    {
        if (Kept.Count < MostKept)
            Kept.Enqueue($"{where}: {fault}");
    }
}
