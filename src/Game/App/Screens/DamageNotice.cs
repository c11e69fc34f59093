using System.Collections.Concurrent;
using Game.Backend;

namespace Game.App.Screens;

/// <summary>Tells the player that something he had stored was damaged, and where the old file lies.</summary>
public static class DamageNotice
{
    /// <param name="then">Follows the dialog, or comes at once when nothing was damaged.</param>
    public static void TellThen(Action then)
    {
        List<string> files = [.. Take(SafeFile.KeptAside), .. Take(ServerLink.Current?.KeptAside ?? [])];
        if (files.Count == 0 || Dialogs.Tell("KEY_DAMAGED_FILE_TITLE", new("KEY_DAMAGED_FILE_BODY", string.Concat(files.Select(static file => '\n' + file))), then) == null)
            then();
    }

    private static IEnumerable<string> Take(ConcurrentQueue<string> files)
    {
        while (files.TryDequeue(out var file))
            yield return file;
    }
}
