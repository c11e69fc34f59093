/*
 * Turns a fee into a yes-or-no question with one row for each price. Ask opens the popup, picks
 * the three amounts out of the fee and passes them to SetIcon, which fills in the texts and rows.
 * Only "yes" runs the caller's action; any other answer just closes the popup.
 */
using Framework.Ui;
using Game.App.Screens;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Economy;

/// <summary>Asks whether a fee is to be paid, and shows each of its prices. It reports 3 for yes and 4 for no.</summary>
public sealed class PurchaseConfirmationPopup : UiDialog
{
    private const string Template = "PfPurchaseConfirmationPopup";

    public Rows _ParentIcon = null!;

    /// <summary>"Yes" or "No" before a fee is taken.</summary>
    public static void Ask(string titleKey, string infoKey, IReadOnlyCollection<Cost> fee, Action confirmed, bool showsGemBalance = false)
    {
        // Assigned null first because Answered captures the variable and is handed over before
        // Open has returned.
        PurchaseConfirmationPopup popup = null!;
        popup = UiDialog.Open<PurchaseConfirmationPopup>(Template, Answered, aCanDissmissFromOutSide: true);
        popup.SetIcon(titleKey, infoKey, "KEY_YES", "KEY_NO", Amount(ePremium), Amount(eTickets), Amount(eGrind), showsGemBalance);

        // A kind that the fee lacks gives 0; of two parts of one kind only the first counts.
        int Amount(RewardTypeEnum kind) => fee.FirstOrDefault(part => part.Kind == kind).Amount;

        void Answered(int button)
        {
            // Hidden before the action runs, so this popup is already gone if the action opens
            // another.
            popup.Hide();
            if (button == BTN_YES)
                confirmed();
        }
    }

    public void SetIcon(string titleKey, string infoKey, string firstButtonKey, string secondButtonKey, int gems, int eventTickets, int coins, bool showsGemBalance = false)
    {
        _GemAvailablePanel!.IsActive = showsGemBalance;
        _TextUserGemCount!.Text = ProfileManager.Instance.GetCurrPremiumCurrencyCnt().InFigures();
        SetTitleText(titleKey);
        SetBodyText(infoKey);
        SetButtonText(0, I2Utility.GetTermValue(firstButtonKey));
        SetButtonText(1, I2Utility.GetTermValue(secondButtonKey));
        Cost[] prices = [new(ePremium, gems), new(eGrind, coins), new(eTickets, eventTickets)];
        // Prices of 0 get no row: 50 gems, 0 coins and 2 tickets make two rows, gems first.
        _ParentIcon.Show(prices.Where(static price => price.Amount != 0), static (UIStorePopupItem row, Cost price) => row.SetItem(price.Icon, price.Figure, StoreItems.Name(price.Kind, price.Amount)));
    }
}
