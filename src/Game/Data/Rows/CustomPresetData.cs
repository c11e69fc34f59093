namespace Game.Data;

/// <summary>A field that the player sets himself, and the level that unlocks it.</summary>
public sealed class CustomPresetData
{
    public int presetId;
    public int presetUnLockAtLvl;
}
