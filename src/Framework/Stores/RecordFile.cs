using System.Text;

namespace Framework.Stores;

/// <summary>One whole record in a file of its own.</summary>
public static class RecordFile
{
    public static void Write<T>(string path, T record) => SafeFile.Write(path, Encoding.UTF8.GetBytes(RecordFormat.Write(record)));

    /// <summary>The record; nothing when there is no file, and when it can't be read, which sets the file aside.</summary>
    public static T? Read<T>(string path)
        where T : class
    {
        if (!File.Exists(path))
            return null;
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
