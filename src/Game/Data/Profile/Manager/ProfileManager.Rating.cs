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
        Dialogs.Ask(
            "KEY_RATE_POPUP_TITLE", "KEY_RATE_POPUP_INFO", ("KEY_RATE_POPUP_BTNPOSTPONE", null),
            ("KEY_RATE_POPUP_BTNRATE", static () => Browser.Open(StaticGameData.Instance.pGlobalDataInstance._URLForUpdate)), suggested: 1);
    }
}
