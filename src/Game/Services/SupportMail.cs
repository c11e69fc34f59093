using System.Runtime.InteropServices;
using Game.App.Screens;

namespace Game.Services;

/// <summary>A message to whoever runs the server. The game knows no address, so the player gets the text to send himself.</summary>
internal static class SupportMail
{
    public const string Contact = "the host of this server";

    public static void Open(string signInId)
    {
        World.Current.Input.Clipboard.Text =
            $"FEEDBACK/SUGGESTION\n\nPlease Enter your message here\n\n\n\n________\n\nPlease Do Not Modify This\n\n{signInId}\n\n" +
            $"Model: {RuntimeInformation.OSArchitecture}\n\nOS: {RuntimeInformation.OSDescription}\n\n________";
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_SUPPORT_TEXT_COPIED"));
    }
}
