/*
 * Puts a CardFace on the screen and passes on clicks and changes of stamina. SetInfo makes a face
 * and hands it to Show; a list may call Show directly with faces it has ready. While shown, the
 * view listens to the stamina of its card, and it lets go when it is disabled or given another
 * card. Clicks lead to the StoreFront, unless the card lies on a line-up screen, where a click on
 * the card itself does nothing.
 */
using Framework.Ui;

namespace Game.Presentation.Cards;

/// <summary>A card as it is seen, and the button under one that can be had. It may be given another card at any time.</summary>
public sealed class UiCricketerCard : Component
{
    public Button _ButtonCard = null!;
    public Panel _ImageBg = null!;
    public Panel _ImageBgType = null!;
    public Picture _ImageCricketer = null!;
    public Picture _ImageFlag = null!;
    public Picture _ImageTrade = null!;
    public SceneObject _ImageInTeamTag = null!;
    public SceneObject _ImageLowStaminaTag = null!;
    public SceneObject _BadgeNewCricketerAdded = null!;
    public SceneObject _BadgeCricketerAvailableForPurchase = null!;
    public Label _TextName = null!;
    public Label _TexBatPower = null!;
    public Label _TextBallPower = null!;
    public Label _TextCurrentStamina = null!;
    public Label _TextType = null!;
    public Button _ButtonPurchase = null!;
    public Picture _ImageCurrencyIcon = null!;
    public Label _TextValue = null!;

    /// <summary>Other screens dim the card with it.</summary>
    public SceneObject _Mask = null!;
    public SceneObject _Stamina = null!;
    public SceneObject _PannelHire = null!;
    public Picture _ImageHireType = null!;
    public Label _TextCardStatus = null!;

    /// <summary>
    /// Null until the first Show. The public getters and the stamina methods allow for that,
    /// ShowBadges and ShowOffer don't.
    /// </summary>
    private CardFace? face;
    /// <summary>
    /// Set only for a card that is part of a line-up. It then hears of each change of stamina, and
    /// a click opens nothing.
    /// </summary>
    private ILineUpScreen? mUiSelectionScreen;

    public enum BottomButtonType
    {
        eEvent,
        eLevel,
        eGrind,
        ePremium,
        eInPackOnly,
        eNone,
    }

    /// <summary>It is the copy that is being dragged.</summary>
    public bool mIsCloneCard { get; private set; }

    public BottomButtonType mBottomButtonType => face?.Offer.Way ?? BottomButtonType.eNone;

    /// <summary>
    /// Made once and kept, so that registering and unregistering hand over the same delegate and a
    /// reused view makes no new one.
    /// </summary>
    private Action<int> StaminaListener => field ??= HandleUpdateStamina;

    public static bool IsInCurrentTeam(int cricketerId) => ProfileManager.Instance.mUserData.pEventModeUserTeam.Contains(cricketerId);

    public void SetInfo(CricketerCard card, bool isCopy = false, ILineUpScreen? screen = null, bool isFromAcquirePanel = false, bool showBadges = false)
    {
        (mIsCloneCard, mUiSelectionScreen) = (isCopy, screen);
        Show(new CardFace(card, isFromAcquirePanel, showBadges));
    }

    public void Show(CardFace shown)
    {
        // Must run while face is still the old one: afterwards the former card could no longer be
        // reached, and its stamina would go on calling this view.
        OnUnRegisterStaminaCallback();
        face = shown;
        shown.Card.SetCricketerImage(_ImageCricketer);
        (_ImageFlag.Source, _ImageTrade.Source) = (CardPictures.Flag(shown.Cricketer._Nationality), shown.TradeIcon);
        (_ImageBg.Box, _ImageBgType.Box, _TextType.Term) = (shown.Frame, shown.Band, shown.RarityTerm);
        (_TextName.Text, _TexBatPower.Text, _TextBallPower.Text) = (shown.Cricketer._Name, shown.Batting, shown.Bowling);
        SetInTeamTag(shown.IsInTeam);
        ShowStamina();
        ShowBadges();
        ShowOffer();
        OnRegisterStaminaCallback();
    }

    /// <summary>
    /// Changes the tag alone. The face keeps the IsInTeam it was made with, and the next Show puts
    /// that back.
    /// </summary>
    public void SetInTeamTag(bool isInTeam) => _ImageInTeamTag.IsActive = isInTeam;

    /// <summary>Says in the place of his stamina how the player has him, or what a hire costs.</summary>
    /// <param name="currency">The icon of what it costs; none for words.</param>
    public void SetStatus(string status, string? currency = null)
    {
        (_Stamina.IsActive, _PannelHire.IsActive, _ImageHireType.Object.IsActive) = (false, true, currency != null);
        (_TextCardStatus.Text, _ImageHireType.Source) = (status, currency);
    }

    public bool GetInTeamTag() => _ImageInTeamTag.IsActive;

    public CricketerCard? GetMyCricketerCard() => face?.Card;

    /// <summary>
    /// 0 stands for no card.
    /// </summary>
    public int GetMyId() => face?.Cricketer._CricketerId ?? 0;

    public void OnRegisterStaminaCallback() => face?.Card.RegisteOnStaminaUpdateCallBack(StaminaListener);

    public void OnUnRegisterStaminaCallback() => face?.Card.UnRegisteOnStaminaUpdateCallBack(StaminaListener);

    /// <summary>
    /// The view reads the stamina from the card itself; the number handed in is only passed on to
    /// the line-up screen.
    /// </summary>
    public void HandleUpdateStamina(int stamina)
    {
        ShowStamina();
        mUiSelectionScreen?.UpdateBlockStamina(GetMyId(), stamina);
    }

    public void OnCricketerClick()
    {
        if (mUiSelectionScreen == null)
            CallInfoPopup();
    }

    public void OnPurchaseClick()
    {
        // Without a face the type is eNone and no branch is taken, which is why face can be used
        // below without a check.
        if (mBottomButtonType is BottomButtonType.eEvent or BottomButtonType.eLevel)
            CallInfoPopup();
        else if (mBottomButtonType is BottomButtonType.eGrind or BottomButtonType.ePremium)
            StoreFront.Current?.OfferCard(face!.Card);
        else if (mBottomButtonType == BottomButtonType.eInPackOnly)
            StoreFront.TurnToPage(StoreCategory.Packs);
    }

    public void CallInfoPopup()
    {
        // Comparing with true covers both no open store and a store that didn't show the card. In
        // either case the badges stay, as he hasn't seen it.
        if (face == null || StoreFront.Current?.ShowCard(face.Card) != true)
            return;
        face.MarkSeen();
        ShowBadges();
    }

    protected override void Enabled()
    {
        // Nothing was heard while the view was disabled, so the figure may be out of date.
        ShowStamina();
        OnRegisterStaminaCallback();
    }

    protected override void Disabled() => OnUnRegisterStaminaCallback();

    private void ShowStamina()
    {
        if (face != null)
            (_TextCurrentStamina.Text, _ImageLowStaminaTag.IsActive) = (face.Stamina, face.IsSpent);
    }

    /// <summary>
    /// Needs a face: it is called by Show, and by CallInfoPopup after its check for null.
    /// </summary>
    private void ShowBadges() => (_BadgeNewCricketerAdded.IsActive, _BadgeCricketerAvailableForPurchase.IsActive) = (face!.IsNew, face.IsOnSale);

    private void ShowOffer()
    {
        var (way, icon, text) = face!.Offer;
        _ButtonPurchase.Object.IsActive = way != BottomButtonType.eNone;
        // The look has to be chosen before the next step, which takes the style of the price from
        // it. Only the two currencies get the look for buying; the other ways merely tell how the
        // card is had.
        _ButtonPurchase.Look = World.Current.Ui.Theme.Control(way is BottomButtonType.eGrind or BottomButtonType.ePremium ? "cards-buy" : "cards-how");
        (_TextValue.Style, _TextValue.Text) = (_ButtonPurchase.Look.Text!, text);
        (_ImageCurrencyIcon.Object.IsActive, _ImageCurrencyIcon.Source) = (icon != null, icon);
    }
}
