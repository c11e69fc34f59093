using Game.App.Screens;

namespace Game.Match;

/// <summary>A saved match could not be resumed: the player starts it anew or leaves it.</summary>
internal static class NewStart
{
    public static void Offer()
    {
        UiDialog? question = null;
        question = UiScreenManager.pInstance?.ShowPopup("PfGenericPopup2Btn", button =>
        {
            question?.Hide();
            if (button == UiDialog.BTN_YES)
                MainContoller.pInstance.SwitchScene(SceneNames.Home);
        });
        question?.SetTitleText("KEY_SAVED_MATCH_LOST_TITLE");
        question?.SetBodyText("KEY_SAVED_MATCH_LOST_BODY");
        question?.SetButtonText(0, I2Utility.GetTermValue("KEY_QUIT"));
        question?.SetButtonText(1, I2Utility.GetTermValue("KEY_START_ANEW"));
        question?.SuggestButton(1);
    }
}
