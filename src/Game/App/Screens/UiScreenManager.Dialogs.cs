using Framework.Ui;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <content>Opening popups.</content>
public sealed partial class UiScreenManager
{
    /// <summary>What the generic dialog is made from.</summary>
    public UiTemplate _DialogPrefab = null!;

    private UiDialog? mCurrentDialog;

    /// <summary>
    /// Opens the popup with that template. The caller sets its texts right after; it enters the stack a tick later.
    /// </summary>
    /// <returns>None when there is no such template.</returns>
    public UiDialog? ShowPopup(string aDialogName, Action<int>? aResult, bool aCanDissmissFromOutSide = false, bool aIsPlaySound = true)
    {
        if (World.Current.Ui.Templates.Find(aDialogName) is not { } template)
            return null;
        var dialog = Open(template, aCanDissmissFromOutSide, aIsPlaySound);
        if (aResult != null)
            dialog.OnButtonPress.Add(aResult);
        return dialog;
    }

    /// <summary>Opens the generic dialog; title and message are shown as they are.</summary>
    public UiDialog ShowGenericPopup(Action<int>? aResult, string aTitleKey, string aTextMessageKey, int aDialogType, bool aCanDissmissFromOutSide = false, bool aIsPlaySound = true)
    {
        var dialog = Open(_DialogPrefab, aCanDissmissFromOutSide, aIsPlaySound);
        dialog.Show(aTitleKey, aTextMessageKey, aDialogType, aResult);
        return dialog;
    }

    /// <summary>Closes all popups, unanswered; also one that was opened in this tick and isn't on the stack yet.</summary>
    public void CloseDialogs()
    {
        foreach (var dialog in Object.GetComponentsInChildren<UiDialog>().ToList())
            dialog.HideImmediately();
    }

    private UiDialog Open(UiTemplate template, bool canDismiss, bool playSound)
    {
        if (playSound)
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.INFO_APPEAR, false, 1);
        var dialog = template.Create<UiDialog>(Object);
        dialog._HideOnBack = canDismiss;
        mCurrentDialog = dialog;
        return dialog;
    }
}
