/*
 * Shows the pause and settings buttons only as far as the mode allows them, and passes their
 * presses on to the HUD and its pause menu.
 */
using Framework.Ui;

namespace Game.Hud;

/// <summary>The two buttons that stop the match.</summary>
public sealed class PauseButtons : HudPart
{
    public Button _ButtonPause = null!;
    public Button _ButtonSetting = null!;

    public void OnPause() => Hud.OnPause(isButtonTapped: true);

    public void OnSetting() => Hud.Pause.OpenSettings();

    internal void Show(bool shown)
    {
        _ButtonPause.Object.IsActive = shown && Hud.Mode.CanPause;
        _ButtonSetting.Object.IsActive = shown && Hud.Mode.Has(HudFeatures.SettingsButton);
    }
}
