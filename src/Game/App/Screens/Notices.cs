using Framework.Tweens;
using Game.Backend;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <summary>Short refusals that go away by themselves.</summary>
public static class Notices
{
    private const float FadeSeconds = 2;

    /// <summary>Says what has to be done first, or that a button leads on, if there is any.</summary>
    public static void RefuseBackKey() => RefuseBackKey(
        Spotlight.IsShown ? "KEY_BACK_KEY_IN_LESSON" : World.Current.Ui.HasChoice ? "KEY_BACK_KEY_NEEDS_BUTTON" : "KEY_BACK_KEY_WHILE_WAITING");

    /// <summary>What was asked for is on its way.</summary>
    public static void RefuseBackKeyWhileWaiting() => RefuseBackKey("KEY_BACK_KEY_WHILE_WAITING");

    public static void RefuseBackKey(LocalizationKey why) => ShowToast.Instance.ShowToastOnUiThread($"{why}");

    /// <summary>The server doesn't answer.</summary>
    public static void NoInternet()
    {
        if (UiScreenManager.pInstance?.ShowPopup("PfNotInternetPopup", null, aIsPlaySound: false) is not { } notice)
            return;
        if (InternetReachabilityVerifier.IsDiskRefusing)
            notice.SetTitleText(I2Utility.GetTermValue("KEY_DISK_REFUSES_TITLE"));
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.INTERNET_ERROR, false, 1);
        Tween.Start(notice.Object, FadeSeconds, faded => notice._CanvasGroup!.Alpha = 1 - faded, Clocks.Screen).Ease(Ease.InExpo).Then(notice.HideImmediately);
    }
}
