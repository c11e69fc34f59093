namespace Game.Data.Stores;

/// <summary>
/// Keeps one record of a kind, or several under names of their own, each in a file of the account that plays: the quick
/// match that waits to be resumed, the state of a tournament.
/// </summary>
public sealed class ObjectPrefsManager : Manager<ObjectPrefsManager>
{
    /// <summary>False when it couldn't be written.</summary>
    public bool Save<T>(T? data, string? customRmsname = null)
        where T : class => data != null && FileOperations.SaveObjectToBinary(NameOf<T>(customRmsname), data);

    /// <summary>The record; nothing when it isn't there or can't be read.</summary>
    public T? Load<T>(string? customRmsname = null)
        where T : class => FileOperations.ReadObjectFromBinary<T>(NameOf<T>(customRmsname));

    public void Delete<T>(string? customRmsname = null) => FileOperations.DeleteDataFromBinary(NameOf<T>(customRmsname));

    public bool IsPrefsFileExists<T>(string? customRmsname = null) => FileOperations.Exists(NameOf<T>(customRmsname));

    private static string NameOf<T>(string? customName) =>
        PlayerPrefsPlus.OfAccount(string.IsNullOrEmpty(customName) ? typeof(T).Name : customName);
}
