using System.Collections;
using Game.Engine;

namespace Game.Services;

/// <summary>Writes the batting tuning, a file for each part, in the form that its remote values take.</summary>
public static class RemoteValuesExporter
{
    /// <returns>The folder with the files.</returns>
    public static string Export(BattingShotOutputHolder tuning)
    {
        var folder = Directory.CreateDirectory(DataFolder.PathOf("RemoteConfigData")).FullName;
        foreach (var (_, part) in StaticGameData.BattingTuningParts)
        {
            var value = typeof(BattingShotOutputHolder).GetField(part)!.GetValue(tuning);
            var json = JsonHelper.RecordToJson(value);
            File.WriteAllText(Path.Combine(folder, $"{part}.json"), value is IList ? $$"""{"Items":{{json}}}""" : json);
        }
        return folder;
    }
}
