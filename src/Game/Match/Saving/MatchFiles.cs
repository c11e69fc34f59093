using System.Numerics;

namespace Game.Match;

/// <summary>
/// The files of the player's interrupted matches. They are written beside the game, so that no tick waits for the disk. Two
/// numbers behind the others seal them: with those a file is known to be whole, and of this match.
/// </summary>
internal static class MatchFiles
{
    private const int SealMark = 0x57494B54;

    public static void Save(string key, int[] numbers)
    {
        var name = PlayerPrefsPlus.OfAccount(key);
        int[] file = [.. numbers, SealMark, SealOf(numbers)];
        BackgroundWriter.Write(() => FileOperations.SaveDataInBinary(name, file));
    }

    public static void Delete(string key)
    {
        var name = PlayerPrefsPlus.OfAccount(key);
        BackgroundWriter.Write(() => FileOperations.DeleteDataFromBinary(name));
    }

    /// <summary>The numbers of a match that was interrupted; nothing when there is none, or none to be trusted.</summary>
    public static int[]? Read(string key)
    {
        BackgroundWriter.Finish();
        var name = PlayerPrefsPlus.OfAccount(key);
        if (FileOperations.ReadDataFromBinary(name) is not { } file)
            return null;
        if (file is [.. var numbers, SealMark, var seal] && seal == SealOf(numbers))
            return numbers;

        // Matches saved before there were seals have to show by their balls that they are whole.
        if (SavedInnings.IsWhole(file))
            return file;
        SafeFile.SetAside(DataFolder.PathOf(name + ".bin"), "it is damaged, or belongs to another match");
        NewStart.Offer();
        return null;
    }

    private static int SealOf(ReadOnlySpan<int> numbers)
    {
        var seal = ProfileManager.Instance?.mCurrPlayingMatchData?.Identity ?? 0;
        foreach (var number in numbers)
            seal = BitOperations.Crc32C(seal, (uint)number);
        return (int)seal;
    }
}
