using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>Asks before the player changes his team, with the price on the button that does it.</summary>
public sealed class PfChangeTeamConfirmationPopup : UiDialog
{
    public Picture _CurrencyImg = null!;

    /// <param name="aStoreId">The currency; 0 when the change is free.</param>
    public void SetData(int aStoreId, int aCount)
    {
        SetTitleText("KEY_LEAGUE_CHANGE_TEAM_TITLE");
        SetBodyText("KEY_LEAGUE_CHANGE_TEAM_BODY");
        SetButtonText(0, aStoreId == 0 ? "KEY_YES" : aCount.InShort());
        SetButtonText(1, "KEY_NO");
        _CurrencyImg.Object.IsActive = aStoreId != 0;
        _CurrencyImg.Source = aStoreId == StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForPremiumCurrency ? "icons/rewards/ePremium" : "icons/rewards/eGrind";
    }
}
