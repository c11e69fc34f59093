using System.Runtime.InteropServices;

namespace Game.Data.Stores;

/// <summary>
/// The player's larger state, one file a key: the balls of an interrupted match as plain numbers, and whole records.
/// Nothing here throws: what fails is logged, and reads as absent.
/// </summary>
public static class FileOperations
{
    public static void SaveDataInBinary(string key, int[] data) =>
        Try(key, "Cannot write to file.", path => SafeFile.Write(path, MemoryMarshal.AsBytes(data.AsSpan())));

    /// <summary>The numbers that were saved under the key; nothing when there are none.</summary>
    public static int[]? ReadDataFromBinary(string key)
    {
        int[]? data = null;
        if (!Exists(key))
            return data;
        Try(key, "Cannot open file.", path => data = MemoryMarshal.Cast<byte, int>(File.ReadAllBytes(path)).ToArray());
        return data;
    }

    /// <summary>False when it couldn't be written.</summary>
    public static bool SaveObjectToBinary<T>(string key, T record)
        where T : class =>
        Try(key, "Cannot write to file.", path => RecordFile.Write(path, record));

    /// <summary>The record that was saved under the key; nothing when it isn't there or can't be read.</summary>
    public static T? ReadObjectFromBinary<T>(string key)
        where T : class
    {
        T? record = null;
        Try(key, "Cannot open file.", path => record = RecordFile.Read<T>(path));
        return record;
    }

    public static bool Exists(string key) => File.Exists(PathOf(key));

    public static void DeleteDataFromBinary(string key)
    {
        if (Exists(key))
            Try(key, "Cannot delete file.", File.Delete);
    }

    /// <summary>Deletes what the signed-in account has stored here.</summary>
    public static void DeleteRecords()
    {
        foreach (var file in GetFiles("") ?? [])
            if (file.Extension == ".bin" && PlayerPrefsPlus.IsOfAccount(Path.GetFileNameWithoutExtension(file.Name)))
                DeleteDataFromBinary(Path.GetFileNameWithoutExtension(file.Name));
    }

    /// <summary>Deletes every file of a folder but the named ones.</summary>
    public static bool DeleteFiles(string folder, IReadOnlyCollection<string> keptNames) => Try(folder, "Cannot delete files.", _ =>
    {
        foreach (var path in Directory.GetFiles(folder))
            if (!keptNames.Contains(Path.GetFileName(path)))
                File.Delete(path);
    });

    /// <summary>What lies in a folder among the player's data; nothing when it can't be read.</summary>
    public static FileInfo[]? GetFiles(string folder)
    {
        FileInfo[]? files = null;
        Try(folder, "Cannot list files.", _ => files = new DirectoryInfo(PathOfFolder(folder)).GetFiles());
        return files;
    }

    /// <summary>Deletes a folder among the player's data, with all that is in it.</summary>
    public static bool DeleteFolder(string folder) =>
        Try(folder, "Cannot delete folder.", _ => Directory.Delete(PathOfFolder(folder), recursive: true));

    private static string PathOfFolder(string folder) => DataFolder.PathOf(folder.TrimStart('/'));

    private static string PathOf(string key) => DataFolder.PathOf(key + ".bin");

    private static bool Try(string key, string failure, Action<string> action)
    {
        try
        {
            action(PathOf(key));
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"{key}: {fault.Message}\n {failure}");
            return false;
        }
    }
}
