namespace Framework.Stores;

/// <summary>
/// Files that are either the old or the new ones, whenever the program or the machine stops: a file is written
/// beside its place, brought to the disk, and only then takes the place.
/// </summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var arriving = path + ".new";
        using (var file = new FileStream(arriving, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(arriving, path, overwrite: true);
    }

    /// <summary>Takes a file that can't be read out of the way, so that it counts as absent but isn't lost.</summary>
    public static void SetAside(string path, string reason)
    {
        Log.Warning($"{path} can't be read and is set aside: {reason}");
        File.Move(path, path + ".damaged", overwrite: true);
    }
}
