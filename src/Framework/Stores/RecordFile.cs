using System.Text;

namespace Framework.Stores;

/// <summary>One whole record in a file of its own.</summary>
public static class RecordFile
{
    /// <summary>Far above what a game can fill: a larger file is no record, whatever it says.</summary>
    private const long MostBytes = 64 * 1024 * 1024;

    public static void Write<T>(string path, T record) => SafeFile.Write(path, Encoding.UTF8.GetBytes(RecordFormat.Write(record)));

    /// <summary>The record; nothing when there is no file, and when it can't be read, which sets the file aside.</summary>
    public static T? Read<T>(string path)
        where T : class
    {
        if (!File.Exists(path))
            return null;
        if (new FileInfo(path).Length is > MostBytes and var length)
        {
            SafeFile.SetAside(path, $"It has {length} bytes.");
            return null;
        }
        try
        {
            return RecordFormat.Read<T>(File.ReadAllText(path));
        }
        catch (InvalidDataException damage)
        {
            SafeFile.SetAside(path, damage.Message);
            return null;
        }
    }
}
