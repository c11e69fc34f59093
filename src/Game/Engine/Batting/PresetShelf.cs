using Framework;

namespace Game.Engine;

/// <summary>The player's presets as a match uses them: the star batsman has his list, all others share one.</summary>
internal sealed class PresetShelf
{
    private BattingPresets Presets { get => field ??= BattingPresets.Load(); set; }

    /// <summary>They may have been edited since.</summary>
    public void ReadAgain() => Presets = BattingPresets.Load();

    public int Count(bool forStar) => ListOf(forStar).Count;

    public int Place(bool forStar) => forStar ? Presets.ravloCurrPresetIndex : Presets.otherBatsManCurrPresetIndex;

    public int Current(bool forStar) => ListOf(forStar)[Place(forStar)];

    public BattingPresets.ShotsData Shots(bool forStar) => Presets.GetShotData(Current(forStar));

    /// <returns>False past either end of the list, where nothing changes.</returns>
    public bool Step(int by, bool forStar)
    {
        var place = Place(forStar) + by;
        if (place < 0 || place >= Count(forStar))
        {
            Log.Warning($":: BallPathController :: SetPreset :: Invalid Preset index : {place}");
            return false;
        }
        (forStar ? ref Presets.ravloCurrPresetIndex : ref Presets.otherBatsManCurrPresetIndex) = place;
        Presets.Save();
        return true;
    }

    private List<int> ListOf(bool forStar) => forStar ? Presets.ravloPresets : Presets.otherBatsmanPresets;
}
