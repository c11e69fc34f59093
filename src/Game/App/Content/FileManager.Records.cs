namespace Game.App.Content;

/// <content>Records of the player that have a file of their own, such as the rewards that wait for him.</content>
public sealed partial class FileManager
{
    public void SaveData<T>(string aFileName, T data)
        where T : class
    {
        try
        {
            RecordFile.Write(PathOfRecord(aFileName), data);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Failed to save data: {fault.Message}  filename : {aFileName}");
        }
    }

    /// <summary>The record; nothing when it was never saved, and when it can't be read any more.</summary>
    public T? LoadData<T>(string aFileName)
        where T : class => RecordFile.Read<T>(PathOfRecord(aFileName));

    private static string PathOfRecord(string name) => DataFolder.PathOf(name + ".dat");
}
