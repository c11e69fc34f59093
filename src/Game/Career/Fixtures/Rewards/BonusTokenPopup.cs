/*
 * Runs an offer of tokens that ends by itself. SetData starts the countdown, which redraws the
 * seconds and the ring and ends in Lapse, where the close button takes the place of the claim
 * button. SetClaimBtnDisableState stops the clock early and leaves the prize on show.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>Offers tokens for a video, for a few seconds. It reports 1 for the claim and −1 for leaving.</summary>
public sealed class BonusTokenPopup : UiDialog
{
    private const float MissedAlpha = 0.3f;

    public int timerInSeconds = 5;
    public CanvasGroup _Prize = null!;
    public Picture imgBonusToken = null!;
    public Label _Count = null!;
    public Label _Info = null!;
    public SceneObject _Timer = null!;
    public Label _Seconds = null!;
    public Picture _Ring = null!;
    public Button pBtnClaim = null!;
    public Button pBtnClose = null!;

    private RunningTask? countdown;

    public void SetData(int aRewardCount)
    {
        _Count.Text = $"+{aRewardCount}";
        // Stays hidden until Lapse, so the claim button is the only one of the two on show while
        // the clock runs.
        pBtnClose.Object.IsActive = false;
        countdown = StartTask(CountDown());
    }

    public void SetClaimBtnDisableState()
    {
        // Null before SetData; at the end of the countdown Lapse comes here from within that very
        // task.
        countdown?.Stop();
        _Timer.IsActive = pBtnClaim.IsInteractable = false;
    }

    /// <summary>Nothing is left but to go.</summary>
    public void Lapse()
    {
        SetClaimBtnDisableState();
        _Info.Term = "KEY_BONUS_TOKEN_LAPSED";
        _Prize.Alpha = MissedAlpha;
        (pBtnClaim.Object.IsActive, pBtnClose.Object.IsActive) = (false, true);
    }

    public void Close() => ButtonClick(BTN_BACK);

    private IEnumerator<Wait> CountDown()
    {
        // With 5 the ring goes 1, 0.8, 0.6, 0.4, 0.2, a second each; with 0 the offer lapses
        // without a wait.
        for (var timerToShow = timerInSeconds; timerToShow >= 1; timerToShow--)
        {
            (_Seconds.Text, _Ring.Amount) = ($"{timerToShow}s", (float)timerToShow / timerInSeconds);
            yield return Wait.Seconds(1, Clocks.Screen);
        }
        Lapse();
    }
}
