namespace Game.Engine;

/// <summary>The shots that a player may choose from in the presets.</summary>
public sealed class BattingShotMeta
{
    public ShotMetadata[] shotMetaData = [];
}

public sealed class ShotMetadata
{
    /// <summary>Its row in the shot table.</summary>
    public int ShotIndex;
    public string ShotDisplayName = "";
    public int ShotType;
    public int FootType;
    public int ShotDirection;
    public bool IsPremium;
}
