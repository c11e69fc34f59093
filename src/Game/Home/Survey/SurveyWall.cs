using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Home;

/// <summary>The tile that offers gems for a survey. It pays nothing itself: it sees afterwards whether the balance has grown.</summary>
public sealed class SurveyWall : Component
{
    public SceneObject _ObjGemIcon = null!;
    public Label _Offer = null!;

    private UiDialog? SurveyGemsPopup;
    private int gemsCount;

    private static ProfileManager Player => ProfileManager.Instance;

    public void OnPointerClick()
    {
        if (SurveyGemsPopup is not { IsAlive: true })
            Ask("FREE GEMS", "Complete a short Survey and get free gems.", "KEY_CANCEL", OnSurveyPopupClick).SetButtonText(1, "OPEN SURVEY");
        SurveyGemsPopup!.SuggestButton(1);
    }

    protected override void Started() => SurveyRound.Fetch(ShowOffer);

    private UiDialog Ask(string title, string text, string firstButton, Action<int> answered)
    {
        var popup = SurveyGemsPopup = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", answered, aCanDissmissFromOutSide: true)!;
        popup.SetTitleText(title);
        popup.SetBodyText(text);
        popup.SetButtonText(0, I2Utility.GetTermValue(firstButton));
        return popup;
    }

    private void ShowOffer(SurveyRound? round)
    {
        if (IsAlive && round != null)
            _Offer.Text = round.Questions.Count > 0 ? I2Utility.Format("KEY_SURVEY_OFFER", round.Gems) : I2Utility.GetTermValue("KEY_SURVEY_TOMORROW");
    }

    private void OnSurveyPopupClick(int button)
    {
        SurveyGemsPopup!.HideImmediately();
        if (button == UiDialog.BTN_NO)
            SurveyRound.Fetch(Open);
    }

    private void Open(SurveyRound? round)
    {
        ShowOffer(round);
        if (!IsActive || SurveyGemsPopup is { IsAlive: true })
            return;
        if (round == null)
            Notices.NoInternet();
        else if (round.Questions.Count == 0)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_SURVEY_TOMORROW"));
        else
            ShowQuestions(round);
    }

    private void ShowQuestions(SurveyRound round)
    {
        gemsCount = Player.mAnimatePremiumCurrency = Player.GetCurrPremiumCurrencyCnt();
        SurveyGemsPopup = UiScreenManager.pInstance!.ShowPopup("PfSurveySheet", ComeBack)!;
        ((SurveySheet)SurveyGemsPopup).Begin(round);
    }

    // A change of nothing is answered with the whole balance.
    private void ComeBack(int button)
    {
        SurveyGemsPopup!.HideImmediately();
        SurveyRound.Fetch(ShowOffer);
        Player.AddPremiumCurrency(0, aTag: SyncPoint.TAG_WALLET);
        SyncPoint.pInstance.ShowSyncPopup(onUpdate, aForceRetry: true);
    }

    private void onUpdate(bool isBooked)
    {
        UiTopBar.Current?.OnUserProfileDataUpdate(aIsAnimation: false);
        var gained = Player.GetCurrPremiumCurrencyCnt() - gemsCount;
        if (gained <= 0)
            return;
        var thanks = Ask("GEMS REWARD", $"CONGRATULATIONS!\n YOU GOT {gained} FREE GEMS IN REWARD FOR COMPLETING SURVEY.", "KEY_OK", _ =>
        {
            SurveyGemsPopup!.HideImmediately();
            RewardFlight.Play([new(SetRewardType.PREMIUMCURRENCY, _ObjGemIcon, gained)]);
        });
        thanks.SuggestButton(0);
        thanks.SetButtonOff(1);
    }
}
