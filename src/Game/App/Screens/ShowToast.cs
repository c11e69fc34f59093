using Framework;

namespace Game.App.Screens;

/// <summary>Shows short messages that go by themselves. While one is shown, further ones are dropped.</summary>
public sealed class ShowToast : Component
{
    public static ShowToast? Instance { get; private set; }

    public void ShowToastOnUiThread(string toastString) => Log.Info(toastString);

    protected override void Created() => Instance = this;
}
