namespace Game.App.Screens;

/// <summary>One dialog of <see cref="Dialogs"/>: what it says, and how it is answered.</summary>
internal sealed record DialogText(string Template, string Title, string Body)
{
    public const string WithPicture = "PfNotCurrencyPopup";

    private static readonly PerWorld<Dictionary<string, UiDialog>> Shown = new(static () => []);

    public BackKey BackKey { get; init; }

    /// <summary>The button that stands out.</summary>
    public int Suggested { get; init; }

    public (SetRewardType What, int Amount) Picture { get; init; }

    /// <summary>Another sound is heard in place of its own.</summary>
    public bool IsSilent { get; init; }

    /// <summary>The dialog, or the one that says the same already.</summary>
    /// <param name="buttons">One without a text is left out.</param>
    /// <returns>None when there are no screens, as in a match that is only computed.</returns>
    public UiDialog? Open(params (LocalizationKey Text, Action? Pressed)[] buttons)
    {
        var (key, shown) = (Title + Body, Shown.Value);
        if (shown.GetValueOrDefault(key) is { IsAlive: true } same)
            return same;
        UiDialog? dialog = null;
        dialog = UiScreenManager.pInstance?.ShowPopup(Template, Answered, BackKey != BackKey.IsRefused, !IsSilent);
        if (dialog == null)
            return null;
        shown[key] = dialog;
        Fill(dialog, buttons);
        return dialog;

        void Answered(int number)
        {
            if (!dialog!.IsAlive)
                return;
            var button = ButtonOf(number);
            if (button == null && BackKey == BackKey.IsRefused)
            {
                Notices.RefuseBackKey();
                return;
            }
            // First, since what follows may open the next dialog or another scene.
            dialog.HideImmediately();
            if (button is { } index)
                buttons[index].Pressed?.Invoke();
        }
    }

    private int? ButtonOf(int number) => number switch
    {
        UiDialog.BTN_OK or UiDialog.BTN_YES => 0,
        UiDialog.BTN_CANCEL or UiDialog.BTN_NO => 1,
        _ when BackKey == BackKey.PressesFirst => 0,
        _ when BackKey == BackKey.PressesSecond => 1,
        _ => null,
    };

    private void Fill(UiDialog dialog, (LocalizationKey Text, Action? Pressed)[] buttons)
    {
        dialog.SetTitleText(Title);
        dialog.SetBodyText(Body);
        if (dialog is NotCurrencyPopup withPicture)
            withPicture.SetRewardIcon(Picture.What, Picture.Amount);
        for (var index = 0; index < dialog._TextButton.Length; index++)
        {
            var text = buttons.ElementAtOrDefault(index).Text.ToString();
            dialog.SetButtonText(index, text);
            if (text.Length > 0)
                dialog.SetButtonOn(index);
            else
                dialog.SetButtonOff(index);
        }
        dialog.SuggestButton(Suggested);

        // Whichever comes first in the call: what changes nothing stands on the right in every question.
        if (buttons is [{ Pressed: null }, { Pressed: not null }])
            dialog._TextButton[0].Object.Parent!.Transform.SiblingIndex = 1;
    }
}
