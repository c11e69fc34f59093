/*
 * Lets the batsman step through his presets with two buttons, or with Q and E, which submit those
 * buttons. Path holds the current preset; when it reports a change, the shot data is set again
 * before the label and buttons are redrawn.
 */
using Framework.Input;
using Framework.Ui;
using static Game.Engine.BattingPresets;

namespace Game.Hud;

/// <summary>Until the ball is let go, the batsman may change to another of his sets of shots.</summary>
public sealed class PresetStrip : HudPart
{
    public Panel goBattingPresets = null!;
    public Label txtPreset = null!;
    public Button btnPresetLeft = null!;
    public Button btnPresetRight = null!;

    /// <summary>
    /// The preset whose name is on the label; null at first, so the first name is written whatever
    /// it is.
    /// </summary>
    private int? named;

    /// <summary>
    /// A negative preset has no name. Premium ones count from StarsPreset, so StarsPreset + 1 gets
    /// number 1.
    /// </summary>
    public static string NameOf(int preset) => preset switch
    {
        < 0 => "",
        0 => Numbered("KEY_INGAME_PRESET_NAME", 1),
        StarsPreset => I2Utility.GetTermValue("KEY_RAVLO_PRESET_NAME"),
        _ => Numbered("KEY_PREMIUM_PRESET_NAME", preset - StarsPreset),
    };

    public void OnBatPresetLeftClicked() => Path.SetPreset(-1, PresetHasChanged);

    public void OnBatPresetRightClicked() => Path.SetPreset(1, PresetHasChanged);

    internal void Show(bool shown)
    {
        goBattingPresets.Object.IsActive = shown;
        if (shown)
            SetPresetValueInUI();
    }

    internal void ReadKeys()
    {
        if (World.Current.Input.WentDown(Key.Q))
            btnPresetLeft.Submit();
        if (World.Current.Input.WentDown(Key.E))
            btnPresetRight.Submit();
    }

    private static string Numbered(string key, int number) => I2Utility.Format(key, number);

    private void PresetHasChanged(int index)
    {
        Path.SetShotData();
        SetPresetValueInUI();
    }

    private void SetPresetValueInUI()
    {
        var preset = Path.GetCurrentPreset();
        if (named != preset)
            txtPreset.Text = NameOf(preset);
        named = preset;
        // With 3 presets, index 0 turns off the left button and index 2 the right, as 2 + 1 is not
        // below 3.
        btnPresetLeft.IsInteractable = Path.GetCurrentPresetIndex() > 0;
        btnPresetRight.IsInteractable = Path.GetCurrentPresetIndex() + 1 < Path.GetPresetsCount();
    }
}
