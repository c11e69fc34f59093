namespace Game.Data;

/// <summary>The kind of head-to-head match.</summary>
public enum GamePVPMode
{
    NORMAL_PVP,
    CHAMP_PVP,
    NONE,
}
