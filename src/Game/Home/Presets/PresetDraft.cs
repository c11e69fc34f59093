using Game.Engine;

namespace Game.Home;

/// <summary>The presets while they are being edited. Nothing is stored before <see cref="TrySave"/>.</summary>
internal sealed class PresetDraft
{
    private readonly BattingPresets presets = BattingPresets.Load();
    private readonly int[] shotsAtFirst;

    public PresetDraft() => shotsAtFirst = [.. AllShots];

    public int Preset
    {
        get => presets.currentPreset;
        set => presets.currentPreset = value;
    }

    public BattingPresets.ShotsData Shots => presets.GetShotData(Preset);

    public bool IsObjectModified => !AllShots.SequenceEqual(shotsAtFirst);

    private IEnumerable<int> AllShots => presets.lstShotsInfo.SelectMany(static shots => ShotSlot.All.Select(slot => shots[slot]));

    public bool IsLocked(int preset) => preset >= BattingPresets.kNonPremiumPresets && !presets.HasPremium;

    public bool IsLocked(ShotInformation.ShotData shot) => shot.IsPremium && !presets.HasPremium;

    /// <summary>The preset's usual shot first. One that is stored but not among them gives way to it.</summary>
    public List<ShotInformation.ShotData> Choices(ShotSlot slot)
    {
        var usual = BattingPresets.GetDefaultShotData(Preset)[slot];
        var choices = slot.Choices().OrderBy(shot => shot.ShotIndex != usual).ToList();
        if (choices.Count > 0 && slot.Find(Shots[slot]) == null)
            Shots[slot] = choices[0].ShotIndex;
        return choices;
    }

    public void CopyTo(int target) => presets.SetShotData(target, Shots.Copy());

    public void Reset() => presets.SetShotData(Preset, BattingPresets.GetDefaultShotData(Preset));

    /// <param name="refused">The first place that has been given a locked shot. While there is one, nothing is stored.</param>
    public bool TrySave(out (int Preset, ShotSlot Slot, ShotInformation.ShotData Shot) refused)
    {
        refused = default;
        var place = 0;
        foreach (var (preset, shots) in presets.lstShotsInfo.Index())
            foreach (var slot in ShotSlot.All)
            {
                var isNew = shots[slot] != shotsAtFirst[place++];
                if ((slot.Find(shots[slot]) ?? slot.Choices().FirstOrDefault()) is not { } shot)
                    continue;
                if (isNew && IsLocked(shot))
                {
                    refused = (preset, slot, shot);
                    return false;
                }
                shots[slot] = shot.ShotIndex;
            }
        if (BattingPresets.IsPremiumUser())
            presets.AddPremiumPresets();
        presets.Save();
        return true;
    }
}
