/*
 * Lets the player type a name and leaves storing it to the caller, who sets Name after opening the
 * dialog and reads it when its button callback gets Save.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;

namespace Game.Hud;

/// <summary>Asks under which name a field is to be saved.</summary>
public sealed class FieldSettingConfirmPopup : UiDialog
{
    /// <summary>The number that the button for saving reports.</summary>
    public const int Save = 4;

    public InputField _inputFieldName = null!;
    public Button ConfirmBtn = null!;

    public string Name
    {
        get => _inputFieldName.Text.Trim();
        set => _inputFieldName.Text = value;
    }

    /// <summary>
    /// Name comes trimmed, so an entry of nothing but spaces leaves the button off.
    /// </summary>
    public void CheckForConfirmButton() => ConfirmBtn.IsInteractable = Name.Length > 0;

    public void OnEditEnded()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.Enter))
            ConfirmBtn.Submit();
        else if (input.WentDown(Key.Escape))
            ButtonClick(BTN_BACK);
    }

    protected override void Started()
    {
        base.Started();
        World.Current.Ui.SetFocus(_inputFieldName);
        _inputFieldName.Renew();
    }
}
