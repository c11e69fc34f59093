/*
 * Open shows the template, and the caller then picks the page with one of the Set methods, which
 * fill the title and the text from localization keys.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Services;

/// <summary>A page of small print. Its button reports 1 and closes it.</summary>
public sealed class TermsAndConditionPopup : UiDialog
{
    public const string Template = "PfTermsAndConditionsPopup";

    public Label txtTerms = null!;

    public static TermsAndConditionPopup Open() => UiDialog.Open<TermsAndConditionPopup>(Template, aCanDissmissFromOutSide: true);

    public void SetSubscriptionTermsData() => Set("KEY_SUBSCRIPTION_TERMS_AND_CONDITIONS_TITLE", "KEY_SUBSCRIPTION_TERMS_AND_CONDITIONS_INFO");

    public void SetFanPointsTermsAndConditions() => Set("KEY_TERMS_AND_CONDITIONS_TITLE", "KEY_TERMS_AND_CONDITIONS_INFO");

    public void SetESportsTermsAndConditions() => Set("KEY_ESPORTS_TERMS_AND_CONDITIONS_TITLE", "KEY_ESPORTS_TERMS_AND_CONDITIONS_INFO");

    public void SetESportsRules() => Set("KEY_RULES", "KEY_ESPORTS_REGISTRATION_RULES");

    /// <summary>
    /// This text takes the player's data folder as an argument, so it is formatted here and
    /// assigned as finished Text, where the other pages hand over a Term.
    /// </summary>
    public void SetPrivacyPolicy() => (_TextTitle!.Term, txtTerms.Text) = ("KEY_PRIVACY_POLICY_TITLE", I2Utility.Format("KEY_PRIVACY_POLICY_INFO", DataFolder.OfPlayer));

    public void OnClose()
    {
        ButtonClick(BTN_OK);
        // The click may already have led a listener to close the dialog, so only a living one is
        // hidden.
        if (IsAlive)
            Hide();
    }

    // The welcome screen opens it before there is a stack of screens.
    protected override void Started()
    {
        if (UiScreenManager.pInstance != null)
            base.Started();
    }

    private void Set(string titleKey, string textKey) => (_TextTitle!.Term, txtTerms.Term) = (titleKey, textKey);
}
