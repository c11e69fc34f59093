namespace Game.Engine;

/// <summary>The player's presets as a match uses them: the star batsman has his list, all others share one.</summary>
internal sealed class PresetShelf
{
    private BattingPresets? read;
    private int revision;

    /// <summary>They can be edited while the match is paused.</summary>
    private BattingPresets Presets => read != null && revision == BattingPresets.Revision ? read : ReadAgain();

    public BattingPresets ReadAgain()
    {
        read = BattingPresets.Load();
        revision = BattingPresets.Revision;
        return read;
    }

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
