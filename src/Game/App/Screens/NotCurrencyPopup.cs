/*
 * Fills one popup for several cases by switching the pictures, labels and buttons of its template.
 * Both SetIcon overloads clear the pictures, write the texts and then call SetRewardIcon, which
 * turns pictures on but none off. ShowSyncingOnly swaps the main panel for the waiting sign, and
 * the ShowWholeDialogue methods swap it back with its texts untouched. OnClose reports the back
 * key through ButtonClick and hides the popup itself where _HideOnBack allows.
 */
using System.Globalization;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>
/// Says what the player lacks, with a picture of it; or, in its place, shows only that something is awaited.
/// Its buttons report 1 and 2, and whoever opened it closes it.
/// </summary>
public class NotCurrencyPopup : UiDialog, IShowsSamples
{
    public SceneObject _ImageGem = null!;
    public SceneObject _ImageEventTicket = null!;
    public SceneObject _ImageCoin = null!;
    public SceneObject _ImageXP = null!;
    public SceneObject _ImageLevel = null!;
    public SceneObject _ImageRP = null!;
    public SceneObject _ImageCard = null!;
    public SceneObject _ImageNotInterNet = null!;
    public SceneObject _ImageLoading = null!;
    public SceneObject _ImageSocialCurrency = null!;
    public SceneObject _ImageToken = null!;
    public Label _TextlevelNum = null!;
    public Picture _ImageLevelIcon = null!;

    /// <summary>Does what the back key does. It is there by itself when that key may dismiss the popup.</summary>
    public SceneObject _ButtonClose = null!;

    public SceneObject _SyncingImg = null!;
    public Label _SyncingReward = null!;

    /// <summary>In the info "#amount#" stands for the value and "#type#" for the rarity.</summary>
    public void SetIcon(
        LocalizationKey title, LocalizationKey info, LocalizationKey firstButton, SetRewardType rewardType,
        int value = 0, Cricketer.Rarity rarity = Cricketer.Rarity.COMMON, LocalizationKey secondButton = default)
    {
        HideAllImages();
        SetTitleText(title);
        SetButtonText(0, firstButton);
        // Only the label is set here; whether the second button is seen is decided by
        // SetRewardIcon and SetButtonOn.
        SetButtonText(1, secondButton.Or("KEY_RETRY"));
        SetBodyText($"{info}"
            .Replace("#amount#", value.InFigures(), StringComparison.Ordinal)
            .Replace("#type#", $"{rarity}", StringComparison.Ordinal));
        SetRewardIcon(rewardType, value);
    }

    /// <summary>
    /// Adds a picture to those already on, so call HideAllImages first unless several are to stand
    /// together.
    /// </summary>
    public void SetRewardIcon(SetRewardType rewardType, int value)
    {
        ImageOf(rewardType)?.IsActive = true;
        if (rewardType == SetRewardType.LEVEL)
        {
            var levels = StaticGameData.Instance.mList_LevelUpData;
            _TextlevelNum.Text = value.ToString(CultureInfo.InvariantCulture);
            // Levels count from 1 and the list from 0: level 5 reads entry 4. A level outside the
            // list, such as 0, gets the ROOKIE icon.
            SetLevelIcon(levels.ElementAtOrDefault(value - 1)?.mLevelIcon ?? LevelIconName.ROOKIE);
        }
        else if (rewardType is SetRewardType.NOTINTERNET or SetRewardType.LOADING or SetRewardType.INTERRUPT_LOBBY or SetRewardType.NONE)
        {
            // Index 1 is the second label, so these cases offer the second button as well.
            SetButtonOn(1);
        }
    }

    public void SetLevelIcon(LevelIconName levelIcon)
    {
        // A number that the enum doesn't name leaves the present icon as it is.
        if (Enum.IsDefined(levelIcon))
            _ImageLevelIcon.Source = $"icons/levels/{levelIcon}";
    }

    /// <summary>Lists what is missing for the entry to an event.</summary>
    /// <returns>The first thing listed, to which the button leads.</returns>
    public EligibilityTypeEnum SetIcon(IEnumerable<EligibilityData> unmet)
    {
        // Conditions without an UnmetCondition drop out here. The list is made once because it is
        // gone through several times below.
        var missing = unmet.Select(UnmetCondition.Of).OfType<UnmetCondition>().ToList();
        HideAllImages();
        SetTitleText("KEY_ELIGIBILITY_REQUIRE_TITLE");
        SetBodyText(missing.Select(static lack => lack.Line));
        // Pictures add up, one for each kind that is missing; of two level conditions, the later
        // one's number stays.
        foreach (var lack in missing)
            SetRewardIcon(lack.Icon, lack.Condition._Value);
        // With nothing to list, the title and body are already set but the first button keeps its
        // label.
        if (missing is not [var first, ..])
            return EligibilityTypeEnum.eNone;
        _TextButton[0].Term = first.ButtonKey;
        return first.Condition._Type;
    }

    /// <summary>A live tournament asks only for what can be bought.</summary>
    public EligibilityTypeEnum SetIconForLiveTournament(IEnumerable<EligibilityData> unmet)
    {
        // The second button is prepared here because the SetIcon called below touches only the
        // first one's label.
        SetButtonOn(1);
        SetButtonText(1, "KEY_CANCEL");
        return SetIcon(unmet.Where(static condition =>
            condition._Type is EligibilityTypeEnum.eGrind or EligibilityTypeEnum.ePremium or EligibilityTypeEnum.eEventTickets));
    }

    /// <summary>
    /// Two lines "A" and "B" go into the message as "A, B".
    /// </summary>
    public void SetBodyText(IEnumerable<string> texts) =>
        SetBodyText(I2Utility.Format("KEY_ELIGIBILITY_REQUIRE_MSG_BODY", string.Join(", ", texts)));

    /// <summary>A wait that is shown already keeps its caption.</summary>
    public void ShowSyncingOnly(bool isGreyedOut, LocalizationKey caption, bool isAdLoading = false)
    {
        // Shade and panel are set even when the wait is already shown; only the caption is left
        // alone.
        Dim(isGreyedOut);
        _MainPanel!.Object.IsActive = false;
        if (_SyncingImg.IsActive)
            return;
        _SyncingImg.IsActive = true;
        _SyncingReward.Text = $"{(isAdLoading ? "KEY_LOADING_AD" : caption)}";
    }

    public void ShowWholeDialogue()
    {
        Dim(true);
        ShowWholeDialoguePVP();
    }

    /// <summary>
    /// Leaves the shade as the last call set it. Turning the sign off also lets the next wait set
    /// its own caption.
    /// </summary>
    public void ShowWholeDialoguePVP() => (_MainPanel!.Object.IsActive, _SyncingImg.IsActive) = (true, false);

    public void HideAllImages()
    {
        foreach (var image in (SceneObject[])
            [_ImageGem, _ImageEventTicket, _ImageCoin, _ImageXP, _ImageLevel, _ImageRP, _ImageCard, _ImageNotInterNet, _ImageLoading, _ImageSocialCurrency, _ImageToken])
            image.IsActive = false;
    }

    public void OnClose()
    {
        // A listener may destroy the popup during this call, hence the check of IsAlive. Without
        // listeners the click does nothing, and Hide still closes it.
        ButtonClick(BTN_BACK);
        if (IsAlive && _HideOnBack)
            Hide();
    }

    void IShowsSamples.ShowSamples(int count) => SetIcon("KEY_NOGEMS_POPUP_TITLE", "KEY_NOGEMS_POPUP_INFO", "KEY_OK", SetRewardType.PREMIUMCURRENCY);

    protected override void Started()
    {
        base.Started();
        // Read once at the start, so a later change of _HideOnBack doesn't bring the button up.
        if (_HideOnBack)
            _ButtonClose.IsActive = true;
    }

    private void Dim(bool isOn) => GetComponent<Widget>()!.Box = isOn ? World.Current.Ui.Theme.Box("dim") : BoxStyle.None;

    /// <summary>
    /// Null for kinds without a picture, such as NONE and INTERRUPT_LOBBY; SetRewardIcon then turns
    /// none on.
    /// </summary>
    private SceneObject? ImageOf(SetRewardType rewardType) => rewardType switch
    {
        SetRewardType.CARD => _ImageCard,
        SetRewardType.GRINDCURRENCY => _ImageCoin,
        SetRewardType.PREMIUMCURRENCY => _ImageGem,
        SetRewardType.INVENTORY_ITEM => _ImageEventTicket,
        SetRewardType.SOCIALCURRENCY => _ImageSocialCurrency,
        SetRewardType.RP => _ImageRP,
        SetRewardType.LEVEL => _ImageLevel,
        SetRewardType.NOTINTERNET => _ImageNotInterNet,
        SetRewardType.LOADING => _ImageLoading,
        SetRewardType.PLAYOFF_TOKEN => _ImageToken,
        _ => null,
    };
}
