using Framework.Tweens;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <summary>Short refusals that go away by themselves.</summary>
public static class Notices
{
    private const float FadeSeconds = 2;

    public static void RefuseBackKey() => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_BACK_KEY_IS_NOT_WORK"));

    /// <summary>The server doesn't answer.</summary>
    public static void NoInternet()
    {
        if (UiScreenManager.pInstance?.ShowPopup("PfNotInternetPopup", null, aIsPlaySound: false) is not { } notice)
            return;
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.INTERNET_ERROR, false, 1);
        Tween.Start(notice.Object, FadeSeconds, faded => notice._CanvasGroup!.Alpha = 1 - faded, Clocks.Screen).Ease(Ease.InExpo).Then(notice.HideImmediately);
    }
}
