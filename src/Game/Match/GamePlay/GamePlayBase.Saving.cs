namespace Game.Match;

/// <summary>The numbers of an interrupted match. Which match has which key is its mode's affair.</summary>
public abstract partial class GamePlayBase
{
    public static void SaveDataInBinary(string aKey, int[] aData) => MatchFiles.Save(aKey, aData);

    /// <summary>Nothing when there is no saved match, or none that can be trusted.</summary>
    public static int[]? ReadDataFromBinary(string aKey) => MatchFiles.Read(aKey);

    public static void DeleteDataFromBinary(string aKey) => MatchFiles.Delete(aKey);
}
