/*
 * Serves the fielding presets to the match, read from a JSON file when the singleton is created.
 * The text arrives through a callback, which replaces the whole array in one assignment, and each
 * getter then picks one fixed row and returns the value at the caller's index. Rows are found by
 * their position in the file alone, so its order must follow that of the getters. LoadFromURL
 * stands apart and doesn't touch the presets.
 */
namespace Game.Data;

/// <summary>Sixteen fields by the places of the map, four for each kind of setting.</summary>
public sealed class GameParamsScript : Singleton<GameParamsScript>
{
    public const string File = "FieldingPresetData.json";

    /// <summary>
    /// Rows 0 to 3 are OPEN, 4 to 7 DEFEND, 8 to 11 NORMAL and 12 to 15 PP; DEFEND2 is 4 + 1 = 5.
    /// It is empty until the file has been read, and a getter called earlier throws.
    /// </summary>
    private int[][] presets = [];

    public static GameParamsScript instance => Instance;

    public int getFIELDSETTING_OPEN1(int _index) => presets[0][_index];

    public int getFIELDSETTING_OPEN2(int _index) => presets[1][_index];

    public int getFIELDSETTING_OPEN3(int _index) => presets[2][_index];

    public int getFIELDSETTING_OPEN4(int _index) => presets[3][_index];

    public int getFIELDSETTING_DEFEND1(int _index) => presets[4][_index];

    public int getFIELDSETTING_DEFEND2(int _index) => presets[5][_index];

    public int getFIELDSETTING_DEFEND3(int _index) => presets[6][_index];

    public int getFIELDSETTING_DEFEND4(int _index) => presets[7][_index];

    public int getFIELDSETTING_NORMAL1(int _index) => presets[8][_index];

    public int getFIELDSETTING_NORMAL2(int _index) => presets[9][_index];

    public int getFIELDSETTING_NORMAL3(int _index) => presets[10][_index];

    public int getFIELDSETTING_NORMAL4(int _index) => presets[11][_index];

    public int getFIELDSETTING_PP1(int _index) => presets[12][_index];

    public int getFIELDSETTING_PP2(int _index) => presets[13][_index];

    public int getFIELDSETTING_PP3(int _index) => presets[14][_index];

    public int getFIELDSETTING_PP4(int _index) => presets[15][_index];

    /// <summary>A file that is too short leaves the fields that it doesn't name as they were.</summary>
    public void ReadFieldingPresetFromJson() => StartTask(FileManager.Instance.GetFileData("", File, isEncrypted: true, (text, _) =>
    {
        var read = (JsonHelper.FromJson<FieldingPresetData>(text) ?? []).Select(static preset => preset.mPresetValues).ToList();
        // With 10 presets in the text, rows 0 to 9 are new and 10 to 15 stay; text without any
        // changes nothing.
        presets = [.. read, .. presets.Skip(read.Count)];
    }));

    /// <summary>Hands over the text at that address, if any arrives.</summary>
    public IEnumerator<Wait> LoadFromURL(string url, Action<string> callback)
    {
        var arriving = DownloadManager.Instance.Get(url);
        // Waiting for completion first keeps Result from blocking the tick.
        yield return Wait.For(() => arriving.IsCompleted);
        if (arriving.Result is { Length: > 0 } text)
            callback(System.Text.Encoding.UTF8.GetString(text));
    }

    protected override void Created()
    {
        base.Created();
        ReadFieldingPresetFromJson();
    }
}

/// <summary>
/// One row of the file. mPresetId plays no part in choosing it.
/// </summary>
public sealed class FieldingPresetData
{
    public string mPresetId = "";
    public int[] mPresetValues = [];
}
