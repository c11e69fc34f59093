/*
 * Fills one label with the reason no events are listed: the lock message with its level comes
 * first, then "no event running" if internet access is verified, otherwise the connection error;
 * back and lock clicks go to mUiHome.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;

namespace Game.Events;

/// <summary>The events of these days one by one, as large as the screen.</summary>
public sealed class UiEventMainScreen : ModeScreen
{
    public Label _NoEvents = null!;

    protected override int Id => UiScreenID.SCREEN_EVENT_MODE_MAIN_SCREEN;

    public override void OnBack() => mUiHome.OnClickHome();

    public void OnEventLockClick() => mUiHome.OnEventLockClick();

    protected override void Fill() => _NoEvents.Text =
        HomeEntries.Events.IsLocked ? I2Utility.Format("KEY_EVENTS_LOCKED", HomeEntries.Events.Level)
        : I2Utility.GetTermValue(InternetReachabilityVerifier.IsVerified ? "KEY_NO_EVENT_RUNNING" : "KEY_ERROR_NOTINTERNET_POPUP_INFO");
}
