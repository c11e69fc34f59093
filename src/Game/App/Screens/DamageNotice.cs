using System.Collections.Concurrent;
using Game.Backend;

namespace Game.App.Screens;

/// <summary>Tells the player that something he had stored was damaged, and where the old file lies; or that a file of the game is.</summary>
public static class DamageNotice
{
    /// <summary>Of the other tables the game tells by itself.</summary>
    private const string ServersOwn = "server/";

    /// <summary>The splash and the loading scene would hide a dialog, and a change of scene would take it away.</summary>
    public static bool CanBeSeen =>
        UiScreenManager.pInstance is { pCurrentScreen: not null }
        && World.Current.Scenes.Find(SceneNames.Bootstrapper) == null
        && World.Current.Scenes.Find(SceneNames.Loading) == null
        && !MainContoller.pInstance.IsFading;

    /// <summary>There is something that he hasn't heard of.</summary>
    public static bool IsDue => ServerLink.Current is var link && (!SafeFile.KeptAside.IsEmpty || link?.KeptAside.IsEmpty == false || link?.MissedFiles.Any(IsServersOwn) == true);

    /// <summary>A table that came with the game can't be used, and what it holds is missing: the player hears of it as soon as he can.</summary>
    public static void TellSoon(string table)
    {
        StaticGameData.Instance.StartTask(Tell());

        IEnumerator<Wait> Tell()
        {
            yield return Wait.For(static () => CanBeSeen);
            Dialogs.Tell("KEY_TABLES_LOST_TITLE", new("KEY_TABLES_LOST_BODY", table));
        }
    }

    /// <param name="then">Follows the dialog, or comes at once when nothing was damaged.</param>
    public static void TellThen(Action then)
    {
        var link = ServerLink.Current;
        var missed = Take(link?.MissedFiles ?? []).Where(IsServersOwn).Distinct().ToList();
        if (missed.Count > 0 && Dialogs.Tell("KEY_TABLES_LOST_TITLE", new("KEY_TABLES_LOST_BODY", string.Join(", ", missed)), () => TellThen(then)) != null)
            return;
        var files = Take(SafeFile.KeptAside).Concat(Take(link?.KeptAside ?? [])).Distinct().ToList();
        if (files.Count == 0 || Dialogs.Tell("KEY_DAMAGED_FILE_TITLE", new("KEY_DAMAGED_FILE_BODY", string.Concat(files.Select(static file => '\n' + file))), then) == null)
            then();
    }

    private static bool IsServersOwn(string file) => file.StartsWith(ServersOwn, StringComparison.Ordinal);

    private static IEnumerable<string> Take(ConcurrentQueue<string> files)
    {
        while (files.TryDequeue(out var file))
            yield return file;
    }
}
