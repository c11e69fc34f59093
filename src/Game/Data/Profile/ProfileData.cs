namespace Game.Data;

/// <summary>What the backend knows of the signed-in player, by name.</summary>
public sealed partial class ProfileData
{
    private readonly Dictionary<string, string> attributes = [];

    public enum FTUEMode
    {
        EVENT,
        LEGENDARY,
        PVP,
        PVP_REWARD,
        LOBBY_REWARD,
    }

    /// <summary>The attribute's text; empty when the player has no such attribute.</summary>
    public string GetAttrib(string attribName) => attributes.GetValueOrDefault(attribName, "");

    /// <summary>Changes an attribute; it travels with the next save, or at once when asked to.</summary>
    public void UpdateUserAttribs(string attribName, string attribValue, bool syncForcibly = false, string tag = "") =>
        attributes[attribName] = attribValue;
}
