/*
 * Plays out what a season match did to the winning streak, on a strip of steps. Show runs Fill
 * once, and Fill starts one of three chains: a win grows the strip, then flies the step's rewards
 * and the bonus; a tie only flies the bonus; a defeat empties the strip and then may offer to buy
 * the streak back. Each chain ends in ShowExit, so he can't continue before it is through.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;

namespace Game.Pvp;

/// <summary>What the match has done to the streak. A win's rewards fly to where they are kept; a broken streak can be bought back.</summary>
public sealed class UIPvpResultWinstreakScreen : PvpResultView
{
    public Label _Title = null!;
    public StreakStrip _Streak = null!;
    public Label _Info = null!;
    public RewardBlockPanel _Bonus = null!;
    public SceneObject _BonusCard = null!;
    public SceneObject _Boosters = null!;
    public PriceButton _Secure = null!;

    /// <summary>Only after a win.</summary>
    public SceneObject _Light = null!;
    public Button _Continue = null!;

    private bool isShown;

    protected override int Id => UiScreenID.SCREEN_PVP_RESULT_WINSTREAK;

    /// <summary>
    /// Steps ticked before the match, within the current round of the strip: with a modulus of 7, a
    /// streak of 9 gives 2 and a streak of 7 gives 0.
    /// </summary>
    private static int ReachedBefore => Earned.StreakBefore % StaticGameData.mPVPWinstreakModulus;

    public override void Show()
    {
        base.Show();
        if (isShown)
            return;
        isShown = true;
        Fill();
    }

    public void OnSecureWinstreakClicked() => Dialogs.WhenConnected(Secure, LeadHome);

    public void OnContinueBtnClicked() => LeadHome();

    private void Fill()
    {
        var earned = Earned;
        _Title.Text = I2Utility.Format("KEY_PVP_WINSTREAK_TITLE", earned.StreakSlot);
        _Light.IsActive = earned.Result == GameResult.WON;
        (_BonusCard.IsActive, _Boosters.IsActive) = (earned.ChampionTickets > 0, earned.Result == GameResult.WON);
        _Bonus.SetRewards([new(RewardTypeEnum.eChampionTicket, earned.ChampionTickets)]);
        _Secure.Object.IsActive = _Continue.Object.IsActive = false;
        // A win leaves its own step open for Grow to tick: for Step 3, two steps are ticked here
        // and the third follows.
        _Streak.Show(earned.Steps, earned.Result == GameResult.WON ? earned.Step - 1 : ReachedBefore);
        // The arms below TIE serve a defeat, and their order matters: a streak that can be bought
        // back is told first. The last arm is for ReachedBefore 0, where a Streak still above 0
        // counts as kept.
        _Info.Text = I2Utility.Format(earned.Result switch
        {
            GameResult.WON => "KEY_PVP_STREAK_GROWS",
            GameResult.TIE => "KEY_PVP_STREAK_STAYS",
            _ when earned.SecureCost != null => "KEY_PVP_STREAK_BROKEN",
            _ when ReachedBefore > 0 => "KEY_PVP_STREAK_ENDS",
            _ => earned.Streak > 0 ? "KEY_PVP_STREAK_KEPT" : "KEY_PVP_NO_STREAK",
        }, earned.Streak);
        // Has to come after _Streak.Show, which fills each step with its listed rewards and would
        // overwrite these.
        if (earned.StreakRewards.Count > 0)
            _Streak.Name(earned.Step, earned.StreakRewards);
        if (earned.Result == GameResult.WON)
            _Streak.Grow(earned.Step, () => _Streak.Fly(earned.Step, FlyBonus));
        else if (earned.Result == GameResult.TIE)
            FlyBonus();
        else
            _Streak.Empty(ReachedBefore, OfferToSecure);
    }

    private void FlyBonus()
    {
        if (_BonusCard.IsActive)
            _Bonus.Fly(ShowExit);
        else
            ShowExit();
    }

    private void ShowExit() => _Continue.Object.IsActive = true;

    private void OfferToSecure()
    {
        ShowExit();
        if (Earned.SecureCost is not { } cost)
            return;
        _Secure.Object.IsActive = true;
        _Secure.Show(new Cost(RewardTypeEnum.ePremium, cost).Icon, cost);
    }

    private void Secure()
    {
        // The cost is asked for again, as the offer may have gone since the button was shown.
        if (Earned.SecureCost is not { } cost)
        {
            _Secure.Object.IsActive = false;
            _Info.Text = I2Utility.GetTermValue("KEY_PVP_STREAK_ENDS");
            return;
        }
        // When paying fails the store opens and the button stays, so he can try again.
        if (!Earned.Secure())
        {
            StoreFront.OfferBestFit(new Cost(RewardTypeEnum.ePremium, cost), static _ => { });
            return;
        }
        PvpReports.StreakSecured(Earned.Season, cost);
        _Secure.Object.IsActive = false;
        _Info.Text = I2Utility.GetTermValue("KEY_WINSTREAK_SECURED");
        // The strip was emptied by the defeat, so it is refilled up to the last step but one, and
        // Grow ticks that last one.
        _Streak.Show(Earned.Steps, ReachedBefore - 1);
        _Streak.Grow(ReachedBefore);
    }
}
