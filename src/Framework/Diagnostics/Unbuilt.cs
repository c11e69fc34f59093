using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Framework;

/// <summary>Marks what only stands in for something that is still to be built, in the code and once in the log.</summary>
public static class Unbuilt
{
    private static readonly ConcurrentDictionary<(string File, string Member), bool> Met = new();

    public static void Here([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        if (Met.TryAdd((file, member), true))
            Log.Info($"Not built yet: {Path.GetFileNameWithoutExtension(file)}.{member}");
    }
}
