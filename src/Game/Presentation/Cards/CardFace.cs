/*
 * Gathers the pictures, figures and words of one card, so that UiCricketerCard.Show only has to
 * copy them. Most are fixed when the face is made; stamina is read from the card whenever it is
 * asked for, and the badges change through MarkSeen. A face therefore has to be made anew when
 * ownership, team or offer changes.
 */
using Via = Game.Data.StoreProductData.ConsumeVia;
using Way = Game.Presentation.Cards.UiCricketerCard.BottomButtonType;

namespace Game.Presentation.Cards;

/// <summary>All that is printed on a card, worked out beforehand so that a list can scroll without making anything.</summary>
public sealed class CardFace
{
    /// <summary>
    /// The figure for which the text in Stamina was last made.
    /// </summary>
    private int stamina = -1;

    /// <param name="isOffered">A card that he doesn't own says how it is had.</param>
    public CardFace(CricketerCard card, bool isOffered = false, bool showsBadges = false)
    {
        (Card, Cricketer, IsOwned) = (card, card.pCricketer!, card.IsOwnedByUser());
        // The name of the rarity is part of the theme's keys. Lowering it by the invariant culture
        // keeps them the same in every language; Turkish rules, for one, would change an I.
        var (rarity, theme) = ($"{card.GetRarity()}", World.Current.Ui.Theme);
        (Frame, Band) = (theme.Box($"cards-{rarity.ToLowerInvariant()}"), theme.Box($"cards-{rarity.ToLowerInvariant()}-band"));
        (RarityTerm, TradeIcon) = ($"KEY_RARITY_{rarity}", $"icons/trades/{Cricketer._PlayingMode}");
        (Batting, Bowling) = (Cricketer._BaseBattingPower.InFigures(), Cricketer._BaseBowlingPower.InFigures());
        IsInTeam = UiCricketerCard.IsInCurrentTeam(Cricketer._CricketerId);
        (IsNew, IsOnSale) = (showsBadges && card.pIsBadgeNewCardShowing, showsBadges && card.pIsBadgeAvailableForPurchase);
        // Way.eNone is what makes UiCricketerCard hide the button.
        Offer = isOffered && !IsOwned ? OfferOf(card) : (Way.eNone, null, "");
    }

    public CricketerCard Card { get; }

    public Cricketer Cricketer { get; }

    public bool IsOwned { get; }

    public Framework.Ui.BoxStyle Frame { get; }

    public Framework.Ui.BoxStyle Band { get; }

    public string RarityTerm { get; }

    public string TradeIcon { get; }

    public string Batting { get; }

    public string Bowling { get; }

    public bool IsInTeam { get; }

    public bool IsNew { get; private set; }

    public bool IsOnSale { get; private set; }

    public (Way Way, string? Icon, string Text) Offer { get; }

    /// <summary>
    /// A card that he doesn't own is never spent, whatever its stamina.
    /// </summary>
    public bool IsSpent => IsOwned && Card.pCurrentStamina < 1;

    /// <summary>"3/5", or the most alone when he doesn't own it.</summary>
    public string Stamina
    {
        get
        {
            // The text is made at the first reading and again only when the stamina has changed,
            // so repeated reads while scrolling build no strings. At 0 of 5 it reads 0/5 with the
            // 0 in red.
            if (field == null || stamina != Card.pCurrentStamina)
                field = !IsOwned ? Card.MaxStamina.InFigures() : $"{(IsSpent ? "<color=red>0</color>" : Card.pCurrentStamina.InFigures())}/{Card.MaxStamina.InFigures()}";
            stamina = Card.pCurrentStamina;
            return field;
        }
    }

    /// <summary>He has looked at the card: it is news no longer.</summary>
    public void MarkSeen() => IsNew = IsOnSale = Card.pIsBadgeNewCardShowing = Card.pIsBadgeAvailableForPurchase = false;

    /// <summary>
    /// The lock is tested before the way the card is had, so a locked card names its level even if
    /// it has a price. One sold for currency but without a cost falls through to no offer.
    /// </summary>
    private static (Way, string?, string) OfferOf(CricketerCard card) => card.ConsumeVia() switch
    {
        _ when !card.IsUnlocked => (Way.eLevel, "lock", $"{I2Utility.GetTermValue("KEY_LEVEL")} {card.UnlockAtLevel().InFigures()}"),
        Via.IN_GAME_CURRENCY when card.pProduct?.Cost is { } cost => (cost.Kind == RewardTypeEnum.eGrind ? Way.eGrind : Way.ePremium, cost.Icon, cost.Figure),
        Via.IN_EVENT => (Way.eEvent, null, I2Utility.GetTermValue("KEY_IN_EVENTS")),
        Via.IN_LEGEND => (Way.eEvent, null, I2Utility.GetTermValue("KEY_IN_LEGENDERY_SET_REWARD")),
        Via.IN_STORE_PACK => (Way.eInPackOnly, null, I2Utility.GetTermValue("KEY_IN_STORE_PACK")),
        _ => (Way.eNone, null, ""),
    };
}
