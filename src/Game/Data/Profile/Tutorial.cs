using System.Globalization;

namespace Game.Data;

/// <summary>How far the player is in a tutorial of several steps. Here and on the server the higher step counts.</summary>
internal sealed record Tutorial(string Key, string Attribute)
{
    public int Step => PlayerPrefsPlus.GetInt(Key);

    /// <summary>Steps only go up.</summary>
    public void Save(int step)
    {
        if (step >= Step)
            PlayerPrefsPlus.SetInt(Key, step);
    }

    /// <summary>Starting over is the only way down.</summary>
    public void Reset(UserProfile? profile)
    {
        PlayerPrefsPlus.SetInt(Key, 0);
        SaveToServer(profile, 0);
    }

    public void Synchronise(UserProfile? profile)
    {
        var onServer = int.TryParse(profile?._ProfilData.GetAttrib(Attribute), CultureInfo.InvariantCulture, out var step) ? step : 0;
        if (Step < onServer)
            PlayerPrefsPlus.SetInt(Key, onServer);
        else if (onServer < Step)
            SaveToServer(profile, Step);
    }

    private void SaveToServer(UserProfile? profile, int step) =>
        profile?._ProfilData.UpdateUserAttribs(Attribute, step.ToString(CultureInfo.InvariantCulture), syncForcibly: true);
}
