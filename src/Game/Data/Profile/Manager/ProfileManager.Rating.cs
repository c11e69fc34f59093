using Game.App.Screens;
using Game.Services;

namespace Game.Data;

/// <summary>Three times in his career the player is asked to rate the game.</summary>
public sealed partial class ProfileManager
{
    /// <summary>Notes that he is asked for the first, second or third time, and asks.</summary>
    public void SetRateUSCount(int stage)
    {
        mUserData.pRateUS = stage;
        var question = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", null, aCanDissmissFromOutSide: true)!;
        question.SetTitleText("KEY_RATE_POPUP_TITLE");
        question.SetBodyText("KEY_RATE_POPUP_INFO");
        question.SetButtonText(0, I2Utility.GetTermValue("KEY_RATE_POPUP_BTNPOSTPONE"));
        question.SetButtonText(1, I2Utility.GetTermValue("KEY_RATE_POPUP_BTNRATE"));
        question.SuggestButton(1);
        question.OnButtonPress.Add(button =>
        {
            if (button == UiDialog.BTN_NO)
                Browser.Open(StaticGameData.Instance.pGlobalDataInstance._URLForUpdate);
            question.Hide();
        });
    }
}
