using Framework.Ui;
using Game.App.Screens;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Asks how the player wants to bat.</summary>
public sealed class ControlChoicePopup : UiDialog
{
    public Button _Swipe = null!;
    public Button _Stick = null!;
    public Button _Feet = null!;

    /// <param name="chosen">Is told the name of what he has chosen, which holds by then.</param>
    /// <param name="mayStay">The back key closes it, and everything stays as it is.</param>
    public static ControlChoicePopup Ask(bool mayStay, Action<string>? chosen = null)
    {
        var popup = Open<ControlChoicePopup>("PfControlChoicePopup", aCanDissmissFromOutSide: mayStay);
        popup.OnButtonPress.Add(button =>
        {
            PlayerPrefsPlus.SetBool("KEY_NEW_BATTING_CONTROLS_SELECTED", true);
            if (SchemeOf(button) is { } scheme)
            {
                ProfileManager.Instance.SetInputType((int)scheme);
                popup.HideImmediately();
                chosen?.Invoke(scheme == UserInputControlType.Swipe2 ? "Swipe" : scheme.ToString());
            }
            else if (!mayStay)
            {
                Notices.RefuseBackKey();
            }
        });
        return popup;
    }

    /// <summary>Lets that one stand out, and Enter choose it.</summary>
    public void Suggest(UserInputControlType scheme)
    {
        _Stick.IsDefault = scheme == UserInputControlType.Joystick;
        _Feet.IsDefault = scheme == UserInputControlType.JoystickPro;
        _Swipe.IsDefault = !_Stick.IsDefault && !_Feet.IsDefault;
    }

    private static UserInputControlType? SchemeOf(int button) => button switch
    {
        BTN_YES => UserInputControlType.Joystick,
        BTN_NO => UserInputControlType.Swipe2,
        BTN_OK => UserInputControlType.JoystickPro,
        _ => null,
    };
}
