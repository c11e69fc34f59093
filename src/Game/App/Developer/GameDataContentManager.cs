using Game.App.Screens;

namespace Game.App.Developer;

/// <summary>Makes the game forget what it has stored on this machine.</summary>
public sealed class GameDataContentManager : Component
{
    private UiDialog? question;

    /// <summary>Asks first, and leaves a copy beside the file.</summary>
    public void DeletePreference()
    {
        DebugUtilityManager.Instance.ShowStats(false);
        question = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", Answered)!;
        question.SetTitleText("KEY_DEBUG_FORGET");
        question.SetBodyText("KEY_DEBUG_FORGET_BODY");
        question.SetButtonText(0, I2Utility.GetTermValue("KEY_YES"));
        question.SetButtonText(1, I2Utility.GetTermValue("KEY_NO"));
    }

    public void DeleteCashe() => FileManager.Instance.DeleteDownloads();

    private void Answered(int button)
    {
        question!.HideImmediately();
        if (button != UiDialog.BTN_YES)
            return;
        Preferences.Store.CopyTo(DataFolder.PathOf($"preferences.forgotten-{DateTime.UtcNow:yyyyMMdd-HHmmss}"));
        Preferences.Store.DeleteAll();
    }
}
