using System.Text.Json;
using Game.Engine;
using Game.Fielding;

namespace Game.Match;

/// <summary>
/// Reads the files without which no ball can be played, before a match is built: found in the middle of a ball, the
/// same damage would leave the player waiting for a bowler who never comes.
/// </summary>
internal static class MatchTuningCheck
{
    /// <summary>No keeper's arms are longer, in units, and no take lasts longer, in seconds.</summary>
    private const float MostOfATake = 5;

    private static readonly (string File, Func<string, bool> IsSound)[] Files =
    [
        ("clips/batting.json", static text => Rows<ShotClip>(text).All(static clip => clip.Seconds > 0)),
        ("tuning/shots.json", static text => Rows<ShotRow>(text).All(static row => row.From <= row.To)),
        ("tuning/strokes.json", static text => JsonHelper.RecordFromJson<Strokes>(text) != null),
        ("tuning/computer.json", static text => JsonHelper.RecordFromJson<ComputerHabits>(text) != null),
        ("tuning/auto_play.json", static text => JsonHelper.RecordFromJson<AutoPlayTable>(text)!.IsSound),
        ("tuning/zones.json", static text => Rows<ShotSelectionData.Zone>(text).Length > 0),
        ("tuning/keeper.json", static text => Rows<WKDataHolder.WKAnimData>(text).All(IsWithinReach)),
        ("tuning/fields.json", AreFields),
        ("tuning/field_map.json", IsFieldMap),
        ("tuning/match.json", static text => JsonHelper.RecordFromJson<GamePlayParams>(text) != null),
        ("tuning/batting.json", IsBatting),
    ];

    /// <exception cref="DamagedContentException">For the first file that can't be used.</exception>
    public static void Run(string contentFolder)
    {
        foreach (var (file, isSound) in Files)
        {
            try
            {
                if (!isSound(File.ReadAllText(Path.Combine(contentFolder, file))))
                    throw new FormatException("one of its values is out of range");
            }
            catch (Exception damage)
            {
                throw new DamagedContentException(file, damage);
            }
        }
    }

    private static T[] Rows<T>(string text) => JsonHelper.FromJson<T>(text) is [_, ..] rows ? rows : throw new JsonException("it has no rows");

    private static bool IsWithinReach(WKDataHolder.WKAnimData take) =>
        take.Gloves.Length() <= MostOfATake && take.PerfectBallCatchTime is >= 0 and <= MostOfATake;

    private static bool AreFields(string text)
    {
        new FieldPresetData(Rows<FieldPresetData.Preset>(text)).Init();
        return true;
    }

    private static bool IsFieldMap(string text)
    {
        var (map, fields) = (FieldingPresetDataHolder.Parse(text), new ManualFieldingDataHolder());
        fields.InitWithDefaultValue(map);
        return fields.Fits(map);
    }

    // The forces aren't in the file: they are worked out from the shots and strokes.
    private static bool IsBatting(string text)
    {
        var tuning = JsonHelper.RecordFromJson<BattingShotOutputHolder>(text)!;
        tuning._ListBattingForceDataHolder = BattingTuning.BuiltIn._ListBattingForceDataHolder;
        return BattingTuningCheck.Fault(tuning) is { } fault ? throw new FormatException(fault) : true;
    }
}
