/*
 * Shows the price and the prize of a champions match and takes the player from the button to the
 * search for an opponent. Fill sets up the screen, or leaves it when season, league or team is
 * missing. Both play buttons run through Play and WhenMatchesBegin to Enter, which checks team,
 * tickets and wager before ChampionsEntry.TryPay takes anything. GoOn then shows the payment and
 * moves on, with onStartMatchTriggered blocking the buttons until Fill clears it.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Hud;
using Game.Services;

namespace Game.Pvp;

/// <summary>Before a champions match: what it costs, and what a win pays.</summary>
public sealed class UiChampPvpLobby : PvpScreen
{
    private const float SecondsOfHand = 2;

    public Countdown _Round = null!;
    public Widget _Wager = null!;
    public Label _WagerCost = null!;
    public Label _WagerReward = null!;
    public SceneObject _Points = null!;
    public Label _PointsFactor = null!;
    public SceneObject _UpdateTeam = null!;
    public PriceButton _Play = null!;
    public PriceButton _PlayPremium = null!;

    /// <summary>He has paid: nothing more can be pressed until he is looking for an opponent.</summary>
    private bool onStartMatchTriggered;
    private LessonPointer? hand;

    protected override int Id => UiScreenID.SCREEN_CHAMP_PVP_LOBBY;

    public override void OnBack()
    {
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else if (!onStartMatchTriggered)
            mUiHome.OnClickPvp();
    }

    public void BtnPlay() => Play(isPremium: false);

    public void BtnPlayForPremiumPlayer()
    {
        // Play checks for a match already under way itself; the offer of a subscription needs its
        // own check.
        if (ProfileManager.Instance.IsUserSubscribedForFeature(ESubscriptionRewards.CHAMPIONS_PVP_ENTRY))
            Play(isPremium: true);
        else if (!onStartMatchTriggered)
            StoreFront.OfferSubscription(ESubscriptionRewards.CHAMPIONS_PVP_ENTRY);
    }

    public void BtnEditTeam()
    {
        if (!onStartMatchTriggered)
            mUiHome.OnClickPvpCricketerSelection();
    }

    public void BtnOffer()
    {
        if (onStartMatchTriggered)
            return;
        UiTopBar.ShowPvpStorePopUp(StoreCategory.PvpOffers);
        AnalyticsEvent.IAPOfferFunnelEvent();
    }

    protected override void Fill()
    {
        if (Season is not { mPlayingSeason: { } season, League: not null } || !PvpSquad.IsTeamChosen)
        {
            mUiHome.OnClickPvp();
            return;
        }
        (onStartMatchTriggered, ProfileManager.Instance.mCurrPVPGameMode) = (false, GamePVPMode.CHAMP_PVP);
        FollowRound(_Round, season);
        // Leagues count from 1, the table from 0. This is the full wager of the league, also when
        // part of it has been paid; ChampionsEntry.Wager gives the rest.
        _WagerCost.Text = Settings._PvpModeWagerBase[Record._CurrentLeague - 1].InFigures();
        _WagerReward.Text = ChampionsEntry.CoinsOfWin.InFigures();
        // "× 1" would read as a single point.
        _Points.IsActive = ChampionsEntry.PointsFactor != 1;
        // Written with a decimal point whatever the language of the device: 1.5 gives "× 1.5".
        _PointsFactor.Text = string.Create(CultureInfo.InvariantCulture, $"× {ChampionsEntry.PointsFactor}");
        _UpdateTeam.IsActive = !PvpTeam.IsReady;
        ShowPrice(_Play, ChampionsEntry.Tickets(isPremium: false));
        ShowPrice(_PlayPremium, ChampionsEntry.Tickets(isPremium: true));
        // Hidden once he has paid, since both buttons would then say the same, and when the
        // subscriber's fee is 0, which ShowPrice would label as paid.
        _PlayPremium.Object.IsActive = Settings._PvpModeChampMatchFeeAfterSubscription > 0 && !ChampionsEntry.IsPaid;
        if (PvpTutorial.IsChampionsDue)
            Spotlight.Show(_Wager, I2Utility.GetTermValue("KEY_PVP_FTUE_CHAMPIONS"), () => StartTask(PointAtPlay()));
    }

    protected override void Disabled()
    {
        base.Disabled();
        // Leaving within the two seconds removes the hand too, whether or not PointAtPlay gets to
        // its end.
        PutHandAway();
    }

    // It costs tickets and coins, so he is shown the way and may go another.
    private IEnumerator<Wait> PointAtPlay()
    {
        // The lesson is finished before the hand shows, so leaving during the wait doesn't skip
        // this step.
        PvpTutorial.FinishChampions();
        hand = LessonPointer.Create(Object);
        hand.PointAt(_Play.Button);
        yield return Wait.Seconds(SecondsOfHand, Clocks.Screen);
        PutHandAway();
    }

    private void PutHandAway()
    {
        hand?.Object.Destroy();
        // Lets both Disabled and PointAtPlay end here: the second call finds null and does
        // nothing.
        hand = null;
    }

    private static void ShowPrice(PriceButton button, Cost tickets)
    {
        if (tickets.Amount > 0)
            button.Show(tickets.Icon, tickets.Amount);
        else
            button.Show(null, I2Utility.GetTermValue("KEY_PVP_ENTRY_PAID"));
    }

    private void Play(bool isPremium)
    {
        if (!onStartMatchTriggered && IsReady)
            WhenMatchesBegin(() => Enter(isPremium));
    }

    private void Enter(bool isPremium)
    {
        // Read before paying, because afterwards ChampionsEntry gives 0 for both and GoOn would
        // have nothing to report. With 200 paid and a league that asks 300, the tickets are 0 and
        // the wager is 100.
        var (tickets, wager) = (ChampionsEntry.Tickets(isPremium), ChampionsEntry.Wager);
        if (!PvpTeam.IsReady)
            Dialogs.Tell("KEY_NO_ALL_PLAYER_SELECTED_TITLE", "KEY_NO_ALL_PLAYER_SELECTED", BtnEditTeam, "KEY_EDIT_TEAM");
        else if (!tickets.IsCovered)
            Dialogs.Ask(new("KEY_PVP_CHAMPIONS_LESS_TICKETS_TITLE", tickets.Amount, tickets.Balance), "KEY_PVP_CHAMPIONS_LESS_TICKETS", ("KEY_WINSTREAK_PVP", mUiHome.OnClickPvpEntry), ("KEY_CLOSE", null));
        else if (!wager.IsCovered)
            UiTopBar.ShowPvpStorePopUp(StoreCategory.Coins, wager.Missing);
        else if (ChampionsEntry.TryPay(isPremium))
            StartTask(GoOn(tickets, wager));
    }

    private IEnumerator<Wait> GoOn(Cost tickets, Cost wager)
    {
        onStartMatchTriggered = true;
        // Nothing is left to pay when he has already paid the wager of this league, so the search
        // begins without report or pause.
        if (wager.Amount > 0)
        {
            PvpReports.WagerPaid(Season.mPlayingSeason!, tickets.Amount, wager.Amount);
            mUiHome._RefUiTopBar.AnimateCurrencyDeduction(wager.Kind, wager.Amount);
            mUiHome._RefUiTopBar.AnimateCurrencyDeduction(tickets.Kind, tickets.Amount);
            // Leaves time to see both deductions before the screen changes.
            yield return Wait.Seconds(SecondsOfPaying, Clocks.Screen);
        }
        mUiHome.OnClickPvpMatchMaking();
    }
}
