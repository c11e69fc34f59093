/*
 * Gives the first tickets once to a player who is online and has a tournament open to him. Created
 * writes the texts, and the OK button leads to Claim, which marks the welcome as shown, credits
 * the gift and closes the popup when the sync has answered. IsDue reads that same mark, so a
 * claimed welcome isn't due again.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>Welcomes a new player with his first tournament tickets.</summary>
public sealed class QMTModeRewardPopup : UiDialog
{
    public Button _ClaimButton = null!;
    public Label _TicketText = null!;
    public Label _WelcomeBonusText = null!;

    /// <summary>
    /// A missing profile fails the pattern as well, so nothing is due without one.
    /// </summary>
    public static bool IsDue => ProfileManager.Instance is { isGameOffline: false } player && !player.GetIsQMTWelcomPopupShown() && TournamentKinds.FirstOpen != null;

    private static int Gift => RemoteConfigHandler.GetInt("KEY_QMT_WELCOME_TT_REWARD");

    public static void Welcome()
    {
        QMTModeRewardPopup popup = null!;
        popup = UiDialog.Open<QMTModeRewardPopup>("PfQMTWelcomeRewardPopup", button =>
        {
            // Other answers are refused, which leaves claiming as the way out.
            if (button == BTN_OK)
                popup.Claim();
            else
                Notices.RefuseBackKey();
        });
    }

    public void SetClaimButtonEnableStatus(bool isEnabled) => _ClaimButton.IsInteractable = isEnabled;

    protected override void Created()
    {
        base.Created();
        _TicketText.Text = I2Utility.Format("KEY_WELCOME_TICKETS", Gift);
        // Three paragraphs parted by blank lines; if no tournament is open, its name is left
        // empty.
        _WelcomeBonusText.Text = string.Join("\n\n",
            I2Utility.Format("KEY_WELCOME_THANKS", TournamentKinds.FirstOpen?.Product.TournamentName ?? ""), I2Utility.GetTermValue("KEY_WELCOME_HOW"), I2Utility.Format("KEY_WELCOME_GIFT", Gift));
    }

    // The mark is booked in the same tick as the gift: set only after the server's answer, a failed one would pay twice.
    private void Claim()
    {
        // Blocks a second press while the sync is pending, which would credit the gift again.
        SetClaimButtonEnableStatus(false);
        ProfileManager.Instance.SetIsQMTWelcomPopupShown();
        new Earnings(0, Gift).Credit(isConfirmed =>
        {
            AnalyticsEvent.WelcomeRewardEvent(isConfirmed);
            // Closes whether or not the server confirmed; only the event tells the two apart.
            Hide();
        });
    }
}
