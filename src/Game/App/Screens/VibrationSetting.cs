namespace Game.App.Screens;

/// <summary>Whether the player wants to feel the match. Nothing on a desk vibrates, so the settings show no switch for it.</summary>
public sealed class VibrationSetting : Singleton<VibrationSetting>
{
    private const string Key = "KEY_VIBRATION_ON";

    public bool isVibrationOn => PlayerPrefsPlus.GetBool(Key, defaultValue: true);

    public void SetVibrationOn(bool isOn) => PlayerPrefsPlus.SetBool(Key, isOn);
}
