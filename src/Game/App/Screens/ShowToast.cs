using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Shows short messages that go by themselves. While one is shown, further ones are dropped.</summary>
public sealed class ShowToast : Singleton<ShowToast>
{
    private const float SecondsPerToast = 3;

    private string? mToastString;
    private Toast? shown;

    public void ShowToastOnUiThread(string toastString)
    {
        if (mToastString == null)
            StartTask(Show(toastString));
    }

    /// <summary>Takes that message away at once, if it is shown: it isn't true any more.</summary>
    public void Withdraw(string toastString)
    {
        if (mToastString != toastString)
            return;
        StopAllTasks();
        shown!.Object.Destroy();
        mToastString = null;
    }

    /// <summary>Copies what stands in a field, and says so.</summary>
    public void ToAndroidClipBoard(InputField txtField)
    {
        World.Current.Input.Clipboard.Text = txtField.Text;
        ShowToastOnUiThread(I2Utility.GetTermValue("KEY_COPIED_TO_CLIPBOARD") + txtField.Text);
    }

    private IEnumerator<Wait> Show(string text)
    {
        mToastString = text;
        var toast = shown = World.Current.Ui.Templates.Get("Toast").Create<Toast>(Object);
        toast._Text.Text = text;
        yield return Wait.Seconds(SecondsPerToast - Toast.FadeSeconds, Clocks.Screen);
        toast.FadeOut();
        yield return Wait.Seconds(Toast.FadeSeconds, Clocks.Screen);
        toast.Object.Destroy();
        mToastString = null;
    }
}
