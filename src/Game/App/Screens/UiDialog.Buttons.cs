using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <content>Its buttons: which number each reports follows from the name of its object.</content>
public partial class UiDialog
{
    public const int DIA_OK = 1;
    public const int DIA_OKCANCEL = 2;
    public const int DIA_YESNO = 1;

    /// <summary>The first word that a button's name contains decides.</summary>
    private static readonly (string Name, int Button)[] ButtonNames =
    [
        ("ok", BTN_OK), ("cancel", BTN_CANCEL), ("yes", BTN_YES), ("no", BTN_NO),
    ];

    /// <summary>Every button in it, hidden ones included, in their order.</summary>
    protected Button[] mButtons = [];

    /// <summary>Long enough to see that something has come.</summary>
    private const float DeafForSeconds = 0.6f;

    private Action<int>? mCallback;
    private int mDialogType = -1;

    /// <summary>Sets the generic dialog up; title and message are shown as they are. Only one that asks can be cancelled.</summary>
    public void Show(string titleTxt, string messageTxt, int diaType, Action<int>? callback)
    {
        _TextTitle?.Text = titleTxt;
        _TextBody?.Text = messageTxt;
        foreach (var button in mButtons)
            if (button.Object.Name.Contains("cancel", StringComparison.Ordinal))
                button.Object.IsActive = diaType == DIA_OKCANCEL;
        mDialogType = diaType;
        Object.IsActive = true;
        mCallback = callback;
        if (callback != null)
            OnButtonPress.Add(callback);
    }

    /// <summary>Shows the button with that number and gives it a label, as it stands.</summary>
    public void SetGenericPopupButtonText(int buttonID, string aLocalizationKey)
    {
        if (mDialogType < 0)
        {
            Log.Info("SetButtonText should be called after Dialog Show");
            return;
        }
        if (Array.Find(ButtonNames, candidate => candidate.Button == buttonID).Name is not { } name)
            return;
        foreach (var button in mButtons)
        {
            if (!button.Object.Name.Contains(name, StringComparison.Ordinal))
                continue;
            button.Object.IsActive = true;
            button.Text = aLocalizationKey;
        }
    }

    /// <summary>Lets the button with that label stand out, and Enter press it; a popup opens with its first.</summary>
    public void SuggestButton(int aIndex)
    {
        for (var index = 0; index < _TextButton.Length; index++)
        {
            var button = _TextButton[index].Object.GetComponentInParents<Button>()!;
            button.Look = World.Current.Ui.Theme.Control(index == aIndex ? "press" : "quiet");
            _TextButton[index].Style = button.Look.Text!;
            button.IsDefault = index == aIndex;
        }
    }

    /// <summary>Space, which is tapped all through a match, presses none of its buttons.</summary>
    public void IgnoreSpace()
    {
        foreach (var button in mButtons)
            button.IgnoresSpace = true;
    }

    /// <summary>It comes by itself in the middle of play, so what was meant for the next ball doesn't answer it.</summary>
    public void ComeUnasked()
    {
        IgnoreSpace();
        _CanvasGroup!.IsInteractable = false;
        Tween.Call(Object, DeafForSeconds, _CanvasGroup, static group => group.IsInteractable = true, Clocks.Screen);
    }

    public void SetButtonOn(int aIndex) => SwitchButton(aIndex, on: true);

    public void SetButtonOff(int aIndex) => SwitchButton(aIndex, on: false);

    public void HideButton(int aButtonId) => mButtons[aButtonId].Object.IsActive = false;

    public void EnableAllBtns()
    {
        foreach (var button in mButtons)
            button.Object.IsActive = true;
    }

    private void WireButtons()
    {
        mButtons = [.. Object.GetComponentsInChildren<Button>()];
        foreach (var button in mButtons)
            foreach (var (name, number) in ButtonNames)
                if (button.Object.Name.Contains(name, StringComparison.Ordinal))
                {
                    button.Clicked?.Add(() => ButtonClick(number));
                    break;
                }
    }

    private void SwitchButton(int aIndex, bool on)
    {
        if (ButtonLabel(aIndex) is { } label)
            label.Object.Parent!.IsActive = on;
    }
}
