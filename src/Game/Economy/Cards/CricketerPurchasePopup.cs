/*
 * Opens a purchase popup for a card only when its cost is covered, and carries the sale from the
 * press to the server's answer. Offer checks the deal and hands the card to SetInfo, which writes
 * the question. OnButton1Click makes the deal and waits for a sync, whose callback picks one of
 * three endings. Each goes through Conclude, after which the same button only closes the popup.
 */
using Game.App.Screens;
using Game.Presentation.Cards;

namespace Game.Economy;

/// <summary>Asks before a card is bought, and congratulates once the server has booked it.</summary>
public sealed class CricketerPurchasePopup : UiDialog
{
    public UiCricketerCard _Card = null!;

    private CricketerCard mCricketerCard = null!;
    private bool isWaiting;

    public bool isPurchased { get; private set; }

    private string Name => mCricketerCard.pCricketer!._Name;

    /// <summary>Opens it, or says what is missing.</summary>
    public static void Offer(CricketerCard card)
    {
        // Without a deal nothing opens, and a second request is dropped while a live popup of this
        // kind is the current screen.
        if (CardDeal.For(card) is not { } deal || UiScreenManager.pInstance!.pCurrentScreen is CricketerPurchasePopup { IsAlive: true })
            return;
        if (deal.Cost.IsCovered)
            (UiScreenManager.pInstance.ShowPopup("PfCricketerPurchasePopup", null, aCanDissmissFromOutSide: true) as CricketerPurchasePopup)?.SetInfo(card);
        else
            deal.SayMissing();
    }

    /// <summary>
    /// The card must have a cricketer, a product and a cost, as they are read without a null check.
    /// It is stored first because Name reads it.
    /// </summary>
    public void SetInfo(CricketerCard aCricketerCard)
    {
        mCricketerCard = aCricketerCard;
        _Card.SetInfo(aCricketerCard);
        var cost = aCricketerCard.pProduct!.Cost!.Value;
        SetBodyText(I2Utility.GetTermValue("KEY_CRICKETERPURCHASE_POPUP_INFO")
            .Replace("#name#", Name, StringComparison.Ordinal)
            .Replace("#type#", StoreItems.Name(cost.Kind, cost.Amount).ToLowerInvariant(), StringComparison.Ordinal)
            .Replace("#value#", cost.Figure, StringComparison.Ordinal));
    }

    /// <returns>Whether the card was bought by this press.</returns>
    public bool OnButton1Click()
    {
        if (isWaiting || IsClosing)
            return false;
        // The deal is looked up again at the press, since the card or the balance may have changed
        // while the popup was open.
        if (isPurchased || CardDeal.For(mCricketerCard) is not { } deal)
        {
            Hide();
            return false;
        }
        if (!deal.Cost.IsCovered)
        {
            HideImmediately();
            deal.SayMissing();
            return false;
        }
        isWaiting = deal.TryMake();
        // isWaiting is set before the sync starts, so the callback can clear it however early it
        // comes, and further presses are ignored until then.
        if (isWaiting)
            SyncPoint.pInstance.ShowSyncPopup(OnSyncCompletedCallBackReceived);
        return isWaiting;
    }

    public void OnSyncCompletedCallBackReceived(bool aIsSuccess)
    {
        isWaiting = false;
        if (aIsSuccess)
            SetCongratsText();
        else if (mCricketerCard.IsOwnedByUser())
            Conclude("KEY_CARD_PENDING_TITLE", "KEY_CARD_PENDING_BODY");
        else
            Conclude("KEY_CARD_REFUSED_TITLE", "KEY_CARD_REFUSED_BODY");
    }

    public void SetCongratsText() => Conclude("KEY_CRICKETERPURCHASED_POPUP__TITLE", "KEY_CRICKETERPURCHASED_POPUP__BODY");

    private void Conclude(string titleKey, string bodyKey)
    {
        // Set for a refusal too, so it means that the matter is settled and the next press closes.
        isPurchased = true;
        _Card.SetInfo(mCricketerCard);
        SetTitleText(titleKey);
        SetBodyText(I2Utility.GetTermValue(bodyKey).Replace("#name#", Name, StringComparison.Ordinal));
        _TextButton[0].Term = "KEY_CONTINUE";
        SuggestButton(0);
        SetButtonOff(1);
    }
}
