/*
 * Keeps the day's survey offer up to date, opens the survey, and thanks the player for gems that
 * came in meanwhile. A confirmed click fetches the round afresh and leads through Open and
 * ShowQuestions to the sheet; its closing calls ComeBack, which has the balance synchronised, and
 * onUpdate compares it with gemsCount.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Home;

/// <summary>The tile that offers gems for a survey. It pays nothing itself: it sees afterwards whether the balance has grown.</summary>
public sealed class SurveyWall : Component
{
    public SceneObject _ObjGemIcon = null!;
    public Label _Offer = null!;

    private SurveySheet? sheet;
    private int gemsCount;

    /// <summary>For which its offer stands: tomorrow there is another.</summary>
    private DateTime day;

    private static ProfileManager Player => ProfileManager.Instance;

    public void OnPointerClick() =>
        Dialogs.Ask("KEY_SURVEY_ASK_TITLE", "KEY_SURVEY_ASK_BODY", ("KEY_CANCEL", null), ("KEY_SURVEY_OPEN", () => SurveyRound.Fetch(Open)), suggested: 1);

    protected override void Tick()
    {
        // The field day starts at the earliest date, so the first tick fetches.
        if (GlobalTimer.Instance.GetCurrentDateTime().Date is var today && today == day)
            return;
        // Set before the reply is there, or every tick until then would fetch again. A failed
        // fetch isn't repeated by Tick until the date changes.
        day = today;
        SurveyRound.Fetch(ShowOffer);
    }

    private void ShowOffer(SurveyRound? round)
    {
        // A failed fetch leaves the text as it was.
        if (IsAlive && round != null)
            _Offer.Text = round.Questions.Count > 0 ? I2Utility.Format("KEY_SURVEY_OFFER", round.Gems) : I2Utility.GetTermValue("KEY_SURVEY_TOMORROW");
    }

    private void Open(SurveyRound? round)
    {
        ShowOffer(round);
        // The reply comes later than the click: by then the tile may be hidden, or another reply
        // may have opened the sheet.
        if (!IsActive || sheet is { IsAlive: true })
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
        // The balance must be noted before the survey begins, as the gain is measured from it: 120
        // before and 150 after make 30.
        gemsCount = Player.mAnimatePremiumCurrency = Player.GetCurrPremiumCurrencyCnt();
        sheet = UiDialog.Open<SurveySheet>("PfSurveySheet", ComeBack);
        sheet.Begin(round);
    }

    // A change of nothing is answered with the whole balance.
    private void ComeBack(int button)
    {
        sheet!.HideImmediately();
        SurveyRound.Fetch(ShowOffer);
        Player.AddPremiumCurrency(0, aTag: SyncPoint.TAG_WALLET);
        SyncPoint.pInstance.ShowSyncPopup(onUpdate, aForceRetry: true);
    }

    private void onUpdate(bool isBooked)
    {
        UiTopBar.Current?.OnUserProfileDataUpdate(aIsAnimation: false);
        var gained = Player.GetCurrPremiumCurrencyCnt() - gemsCount;
        // If the balance hasn't grown, the player is told nothing.
        if (gained > 0)
            Dialogs.Tell("KEY_SURVEY_THANKS_TITLE", new("KEY_SURVEY_THANKS_BODY", gained), () => RewardFlight.Play([new(SetRewardType.PREMIUMCURRENCY, _ObjGemIcon, gained)]));
    }
}
