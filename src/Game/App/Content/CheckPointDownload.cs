using System.Text;

namespace Game.App.Content;

/// <summary>
/// Fetches the files of one checkpoint. They are looked at as they arrive and put in place together at the end; only
/// then does the list of known files name their new versions, so that nothing that went wrong counts as done.
/// </summary>
internal sealed class CheckPointDownload(ContentServer server, ContentCache cache, List<FileData> known, IEnumerable<FileData> wanted)
{
    private const int AtOnce = 3;

    private readonly Queue<FileData> waiting = new(wanted);
    private readonly List<(FileData File, Task<byte[]?> Content)> arriving = [];
    private readonly List<(FileData File, byte[] Content)> arrived = [];

    public IEnumerator<Wait> Run()
    {
        while (waiting.Count > 0 || arriving.Count > 0)
        {
            while (arriving.Count < AtOnce && waiting.TryDequeue(out var next))
                arriving.Add((next, server.Get(next.url)));
            yield return Wait.For(() => arriving.Exists(static file => file.Content.IsCompleted));
            foreach (var (file, content) in arriving)
                if (content is { IsCompleted: true, Result: { } bytes })
                    Accept(file, bytes);
            arriving.RemoveAll(static file => file.Content.IsCompleted);
        }
        PutInPlace();
    }

    private void Accept(FileData file, byte[] content)
    {
        if (ContentCheck.Fault(file.name, content) is { } fault)
            Log.Warning($"The downloaded {file.name} isn't used: {fault}.");
        else
            arrived.Add((file, content));
    }

    private void PutInPlace()
    {
        foreach (var (file, content) in arrived)
        {
            var path = cache.PathOf("", file.name);
            SafeFile.Write(path, file.IsAddition ? Joined(path, file, content) : content);
            known.RemoveAll(old => old.name == file.name);
            known.Add(file);
        }
        if (arrived.Count > 0)
            cache.WriteIndex(known);
    }

    private static byte[] Joined(string path, FileData file, byte[] addition)
    {
        var before = File.Exists(path) ? File.ReadAllText(path) : ContentFiles.Read("", file.name);
        return Encoding.UTF8.GetBytes(before + "\n" + Encoding.UTF8.GetString(addition));
    }
}
