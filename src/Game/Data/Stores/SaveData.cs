namespace Game.Data.Stores;

/// <summary>Records in files of their own, for those who have to know whether they were written.</summary>
public static class SaveData
{
    public static bool StoreLocalFile<T>(string _fileName, T _serializableObj)
        where T : class => FileOperations.SaveObjectToBinary(_fileName, _serializableObj);

    public static T? LoadLocalFile<T>(string _fileName)
        where T : class => FileOperations.ReadObjectFromBinary<T>(_fileName);

    public static void DeleteLocalFile(string _fileName) => FileOperations.DeleteDataFromBinary(_fileName);
}
