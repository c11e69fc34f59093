using Game.Presentation.Characters;
using Game.Presentation.CutScenes;

namespace Game.Data;

/// <summary>The cricketers' looks and the list of cut-scenes: a match has them read while it loads.</summary>
public sealed partial class StaticGameData
{
    public TimelineDB? mTimelineDBRef;

    private CharacterVariationDB? mCharacterVariationDB;

    /// <summary>Read on the spot for a figure that is shown outside a match.</summary>
    public CharacterVariationDB pCharacterVariationDB => mCharacterVariationDB ?? LoadCharacterDB();

    public void FetchCharacterVariationRelatedData()
    {
        if (!FetchCharacterVariationDataSuccess())
            LoadCharacterDB();
    }

    public bool FetchCharacterVariationDataSuccess() => mCharacterVariationDB != null;

    public void LoadTimelineDB() => mTimelineDBRef ??= FirstOf(Reader.PackagedRows<TimelineDB>("Timeline", "pfTimelineDB"));

    private CharacterVariationDB LoadCharacterDB() =>
        mCharacterVariationDB = FirstOf(Reader.PackagedRows<CharacterVariationDB>("TeamCostume", "pfCharacterVariationDB"));
}
