using Game.App.Screens;

namespace Game.Hud;

/// <summary>A popup that only has something to say: any answer closes it.</summary>
internal static class Notice
{
    public static UiDialog Show(string title, string body)
    {
        UiDialog? notice = null;
        notice = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup", _ => notice!.Hide(), aCanDissmissFromOutSide: true)!;
        notice.SetTitleText(title);
        notice.SetBodyText(body);
        notice.SetButtonText(0, I2Utility.GetTermValue("KEY_OK"));
        return notice;
    }
}
