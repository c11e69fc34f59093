/*
 * Leads the player through two panels of one dialog, first his details and then the code.
 * RequestForOtp and ResendOtp both have their answers come to Took, which opens the code panel and
 * starts the wait for another code; VerifyOtp has its answer come to Verified, which closes the
 * dialog and runs the callback given to Open. Await clears the last message and shows the loading
 * animation before each request, and both answer methods hide it again, whatever the outcome.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Lobby;

/// <summary>
/// The sign-up for the tournament: with his name and an entry number the player asks for a code, and confirms it. The number is made
/// up, and the code is filled in on the next page: nothing is sent to anybody.
/// </summary>
public sealed class ESportsRegistrationPopup : UiDialog
{
    private const int DigitsOfNumber = 10;
    private const int DigitsOfCode = 6;
    /// <summary>
    /// The range yields nine digits, and Started puts a 9 in front, which makes the ten that
    /// RequestForOtp asks for. Changing either limit can break that length.
    /// </summary>
    private const int FirstNumber = 700_000_000;
    private const int AfterLastNumber = 1_000_000_000;

    public SceneObject credentialPanel = null!;
    public Label userDisplayName = null!;
    public InputField userRegisteredMobile = null!;
    public Toggle _Terms = null!;
    public Button btnSendOtp = null!;

    public SceneObject otpPanel = null!;
    public InputField OTPField = null!;
    public Button _Verify = null!;
    public Button btnResendOtp = null!;
    public Countdown _ResendTimer = null!;

    public Label _Answer = null!;

    private Action verified = null!;
    private int otpCount;

    /// <summary>
    /// The dialog is opened from inside the name gate's callback, and the action is assigned after
    /// Open returns, so it can't be used while the dialog is being opened.
    /// </summary>
    public static void Open(Action verified) => UIDisplayNamepopup.Gate(() =>
        UiDialog.Open<ESportsRegistrationPopup>(nameof(ESportsRegistrationPopup), aCanDissmissFromOutSide: true).verified = verified);

    /// <summary>The keys begin at the terms, and go on from there to what these open.</summary>
    public void OnPrivacyPolicyAccepted()
    {
        btnSendOtp.IsInteractable = _Terms.IsOn;
        World.Current.Ui.SetFocus(_Terms.IsOn ? btnSendOtp : _Terms);
    }

    public void ShowTermsDialog() => TermsAndConditionPopup.Open().SetESportsTermsAndConditions();

    public void ChangeName() => UIDisplayNamepopup.Ask(ShowCredentialPanel);

    public void RequestForOtp()
    {
        // The button's state is checked here too, so a call that comes by another route does
        // nothing until the terms are accepted.
        if (!btnSendOtp.IsInteractable)
            return;
        var number = userRegisteredMobile.Text;
        // The length is tested first, so an empty field never gets as far as number[0]. Digits of
        // other scripts are refused, as is a first digit below 7.
        if (number.Length != DigitsOfNumber || !number.All(char.IsAsciiDigit) || number[0] is not ('7' or '8' or '9'))
        {
            Say(OtpResponseTypeEnum.eInvalidMobileNumber.Text());
            return;
        }
        Await();
        AnalyticsEvent.TournamentRegistrationEvent(userDisplayName.Text);
        EsportsSignUp.RequestForOtp(number, userDisplayName.Text, this, Took);
    }

    public void ResendOtp()
    {
        if (!btnResendOtp.IsInteractable)
            return;
        Await();
        // The count goes up before it is reported, so the first resend is reported as 1.
        AnalyticsEvent.ResendOTPEvent((++otpCount).ToString(CultureInfo.InvariantCulture));
        EsportsSignUp.RequestForResendOtp(this, Took);
    }

    public void VerifyOtp()
    {
        // NumberStyles.None refuses signs and spaces: "+12345" has six characters but fails.
        // Leading zeros pass and vanish in the number, so "001234" is sent on as 1234.
        if (OTPField.Text.Length != DigitsOfCode || !uint.TryParse(OTPField.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var code))
        {
            Say(OtpResponseTypeEnum.eInvalidOtpInput.Text());
            return;
        }
        Await();
        AnalyticsEvent.UserVerificationEvent(userDisplayName.Text);
        EsportsSignUp.VerifyOtp(code, this, Verified);
    }

    public void ShowCredentialPanel()
    {
        (credentialPanel.IsActive, otpPanel.IsActive) = (true, false);
        userDisplayName.Text = ProfileManager.Instance.GetDisplayName() ?? "";
        Say("");
    }

    protected override void Started()
    {
        base.Started();
        userRegisteredMobile.Text = $"9{World.Current.ShowRandom.Range(FirstNumber, AfterLastNumber)}";
        // Called by hand so that the send button and the focus agree with the terms toggle from
        // the start.
        OnPrivacyPolicyAccepted();
        ShowCredentialPanel();
    }

    private void Await()
    {
        Say("");
        ShowLoadingAnimation();
    }

    private void Took(OtpResponseTypeEnum outcome, PvpEsportsTournamentOtp code)
    {
        HideLoadingAnim();
        if (outcome != OtpResponseTypeEnum.eSuccess)
        {
            Say(outcome.Text());
            return;
        }
        (credentialPanel.IsActive, otpPanel.IsActive) = (false, true);
        OTPField.Text = code.extra_data;
        World.Current.Ui.SetFocus(_Verify);
        // Resending stays shut until the code's expiry time, in seconds, has run down. A
        // successful resend comes through here as well and starts the wait anew.
        btnResendOtp.IsInteractable = false;
        _ResendTimer.Run(TimeSpan.FromSeconds(code.OTP_expiry), () => btnResendOtp.IsInteractable = true);
    }

    private void Verified(OtpResponseTypeEnum outcome)
    {
        HideLoadingAnim();
        if (outcome != OtpResponseTypeEnum.eSuccess)
        {
            Say(outcome.Text());
            return;
        }
        // The dialog goes first, then the caller is told, and the message opens last. After a
        // failed answer none of this happens, and the player can try again.
        Hide();
        verified();
        Dialogs.Tell("KEY_ESPORTS_REGISTERED_TITLE", "KEY_ESPORTS_REGISTERED_BODY");
    }

    private void Say(LocalizationKey answer) => _Answer.Text = $"{answer}";
}
