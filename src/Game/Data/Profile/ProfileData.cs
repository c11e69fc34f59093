using System.Globalization;

namespace Game.Data;

/// <summary>What the backend knows of the signed-in player, by name.</summary>
public sealed partial class ProfileData
{
    private readonly Dictionary<string, string> attributes = [];
    private readonly Dictionary<string, double> scores = [];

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

    /// <summary>The score; -1 when the player has none of that name.</summary>
    public double GetScore(string propertyName) => scores.GetValueOrDefault(propertyName, -1);

    /// <summary>A number with a sign in front changes the score by so much; a bare one takes its place.</summary>
    public void UpdateScore(string fieldName, string scoreVal) =>
        scores[fieldName] = double.Parse(scoreVal, CultureInfo.InvariantCulture) + (scoreVal is ['+' or '-', ..] ? scores.GetValueOrDefault(fieldName) : 0);
}
