/*
 * Builds the eleven of the picked country and hires the strangers in it. Fill turns back when no
 * country is picked; otherwise it titles the screen and lets the base class fill it, and Changed
 * redraws price, button and timer from the present side. Going on runs from OnContinue through
 * Confirm to Take, where PvpHiring.TryTake pays, hires and saves together, and GoOn picks the next
 * screen. Price and IsAtNoCost are worked out anew at each read, so they follow the side and the
 * clock.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Presentation.Cards;
using Game.Services;
using Game.VersusUi;
using static Game.App.Screens.UiScreenID;

namespace Game.Pvp;

/// <summary>The eleven for the season against others, from the squad of one country. Who isn't the player's own is hired here.</summary>
public sealed class UiPvpCricketerSelection : RaceLineUpScreen
{
    private const string Endless = "∞";
    private const int NoCricketer = -1;

    private static readonly PerPlayer<bool> HasSeenPack = new();

    public Label _ScreenTitle = null!;
    public Picture _TeamFlag = null!;
    public Countdown _TimerText = null!;
    public SceneObject _FreeHiringTextPanel = null!;
    public Label _FooterHiringText = null!;
    public SceneObject _HireCostPanel = null!;
    public Picture _RechargeImg = null!;
    public Label _RechargeValueText = null!;

    protected override int Id => SCREEN_PVP_MODE_CRICKETER_SELECTION;

    protected override LineUpRules Rules => PvpSquad.Rules;

    protected override int[] Saved => PvpTeam.LineUp;

    protected override bool IsInLesson => PvpTutorial.IsTeamDue;

    protected override TopBarLayout TopBar => TopBarLayout.Pvp;

    private Cost Price => PvpHiring.PriceOf(Side.Cards);

    /// <summary>
    /// A side that is all his own or already hired costs nothing even while the wait for a free
    /// eleven is still running.
    /// </summary>
    private bool IsAtNoCost => Price.Amount == 0 || PvpHiring.IsFree;

    public override void OnContinue()
    {
        // The lesson counts as done once he goes on, even if he then answers no; a player who is
        // further along keeps his step.
        PvpTutorial.FinishTeam();
        if (PvpSeasonFrameworkManager.Instance.GetBufferTimeFlag())
            Dialogs.Tell("KEY_PVP_ADVANCEMENT_SOON_TITLE", "KEY_PVP_ADVANCEMENT_SOON_MSG", AwaitNextRound);
        else
            Dialogs.WhenConnected(Confirm, mUiHome.OnClickHome);
    }

    protected override IReadOnlyList<CricketerCard> FindCards() => PvpSquad.CardsOf(PvpSquad.Team!);

    protected override IReadOnlyCollection<CricketerCard> InOrderOfWorth(IReadOnlyCollection<CricketerCard> from) => PvpSquad.InOrderOfWorth(from);

    protected override IEnumerator<Wait> LoadOwnTables() =>
        Need(this, FileDownloadCheckPoint.ePvpModeCheckpoint).GetEnumerator();

    protected override void Fill()
    {
        if (PvpSquad.Team is not { } team)
        {
            mUiHome.GoTo(SCREEN_PVP_MODE_TEAM_SELECTION);
            return;
        }
        (_ScreenTitle.Text, _TeamFlag.Source) = (I2Utility.GetTermValue(team._DisplayName), CardPictures.Flag(team._DisplayName));
        var rules = Rules;
        _FooterHiringText.Text = I2Utility.Format("KEY_HIRING_TEXT", rules.Batsmen, rules.Bowlers, rules.Keepers, PvpHiring.Matches);
        base.Fill();
        if (!PvpTutorial.IsTeamDue)
            OfferPack();
        else if (!Side.IsFull)
            TeachRules(rules);
    }

    private void TeachRules(LineUpRules rules)
    {
        AnalyticsEvent.FTUEEventMode("Start_Tutorial");
        Teach(
            (_Scroll, I2Utility.Format("KEY_PVP_FTUE_CRICKETER_SELECTION_HIRE_MATCH", PvpHiring.Matches)),
            (_Places, I2Utility.Format("KEY_PVP_FTUE_CRICKETER_SELECTION_TEAM_RULE", rules.Batsmen, rules.Bowlers, rules.Keepers)),
            (_Scroll, I2Utility.GetTermValue("KEY_PVP_FTUE_CRICKETER_SELECTION_BUILD_TEAM")));
    }

    /// <summary>
    /// A hire for 5 matches with 3 left reads (2/5), and a stranger reads (0/5).
    /// </summary>
    protected override string MatchesOf(CricketerCard card) => card.IsOwnedByUser() ? Endless : $"({PvpHiring.MatchesPlayed(card)}/{PvpHiring.Matches})";

    protected override void ShowStatus(UiCricketerCard view, CricketerCard card)
    {
        // PriceOf counts strangers only, so at 0 just his own and the hired remain to be told
        // apart. It doesn't look at the timer, so the price shows during a free eleven too.
        var price = PvpHiring.PriceOf(card);
        if (price.Amount > 0)
            view.SetStatus(price.Figure, price.Icon);
        else
            view.SetStatus(I2Utility.GetTermValue(card.IsOwnedByUser() ? "KEY_PVP_CRICKETER_OWNED" : "KEY_PVP_CRICKETER_HIRED"));
    }

    protected override void Changed()
    {
        base.Changed();
        var (price, isFree) = (Price, PvpHiring.IsFree);
        // With strangers worth 300 in the side, a free eleven reads as a free hire once all places
        // are filled and as a plain continue before that; outside the free time the button asks to
        // hire. A price of 0 is a plain continue in either case.
        _Continue.Text = I2Utility.GetTermValue(price.Amount == 0 || (isFree && !Side.IsFull) ? "KEY_CONTINUE" : isFree ? "KEY_PVP_FREE_HIRE" : "KEY_HIRE_CONFIRM");
        _HireCostPanel.IsActive = price.Amount > 0 && !isFree;
        (_RechargeImg.Source, _RechargeValueText.Text) = (price.Icon, price.Figure);
        (_FreeHiringTextPanel.IsActive, _TimerText.Object.IsActive) = (isFree, !isFree);
        if (!isFree)
            _TimerText.Follow(static () => PvpHiring.FreeAgainIn, Changed);
        if (PvpTutorial.IsTeamDue && Side.IsFull && !Spotlight.IsShown)
            EndLesson();
    }

    protected override void Leave() => GoOn(isFirst: false);

    protected override void Keep()
    {
        if (PvpSquad.IsTeamChosen && PvpSquad.Team != null)
            PvpTeam.Arrange(Side.Ids);
    }

    // Once is enough until the game is started again.
    private static void OfferPack()
    {
        // The flag is set only when a pack is really offered, so a visit without one leaves the
        // next visit free to look again.
        if (HasSeenPack.Value || !PvpSquad.IsTeamChosen || !PvpPackOffers.For(StoreCategory.PvpPacks, PvpSquad.TeamId, NoCricketer).Any())
            return;
        HasSeenPack.Value = true;
        UiTopBar.ShowPvpStorePopUp(StoreCategory.PvpPacks);
    }

    // Nothing can be hired until then, so he isn't led back to where he would only try again.
    private void AwaitNextRound() => mUiHome.GoTo(PvpSquad.IsTeamChosen ? SCREEN_PVP_MODE_MAIN_SCREEN : SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN);

    private void EndLesson()
    {
        AnalyticsEvent.FTUEEventMode("Team_Ready_To_Continue");
        // With nobody to hire the lesson ends here; otherwise the hint points to the button, and
        // OnContinue ends it.
        if (Price.Amount == 0)
            PvpTutorial.FinishTeam();
        else
            Spotlight.Show(_Continue, I2Utility.Format("KEY_PVP_FTUE_CRICKETER_SELECTION_FREE_HIRE", StaticGameData.Instance.mPvpModeGlobalData._PvpModeFreeHiringTime));
    }

    private void Confirm()
    {
        // The order matters: a lack of money leads to the store before any question, the first
        // choice of a country is confirmed even at no cost because he stays with it, and a later
        // side is asked about only when he has to pay.
        if (!IsAtNoCost && !Price.IsCovered)
            StoreFront.OfferBestFit(Price, _ => Changed());
        else if (!PvpSquad.IsTeamChosen)
            Dialogs.Ask("KEY_PVP_TEAM_CONFIRM_TEXT_TITLE", new("KEY_PVP_TEAM_CONFIRM_TEXT", _ScreenTitle.Text), ("KEY_NO", null), ("KEY_YES", Take), suggested: 1);
        else if (IsAtNoCost)
            Take();
        else
            Dialogs.Confirm("KEY_PVP_HIRE_CONFIRM_TEXT_TITLE", new("KEY_PVP_HIRE_CONFIRM_TEXT", Price.Amount, PvpHiring.Matches), Take);
    }

    private void Take()
    {
        // The season may have ended under the question.
        if (!IsActive)
            return;
        // Must be read before TryTake, which settles the country; afterwards the first time could
        // no longer be told from a later one.
        var isFirst = !PvpSquad.IsTeamChosen;
        if (!PvpHiring.TryTake(Side))
        {
            Price.SayMissing();
            return;
        }
        string[] players = [.. Side.Cards.Select(static card => card.pCricketer!._Name)];
        if (isFirst)
            AnalyticsEvent.PVP_FTUE_event(_ScreenTitle.Text, players);
        else
            AnalyticsEvent.PvpTeamSelectEvent(_ScreenTitle.Text, players);
        GoOn(isFirst);
    }

    private void GoOn(bool isFirst)
    {
        // Only a later change returns to the lobby of the current mode. The first eleven leads to
        // the season's main screen whatever the mode, and without a settled country he goes back
        // to pick one.
        mUiHome.GoTo(!PvpSquad.IsTeamChosen ? SCREEN_PVP_MODE_TEAM_SELECTION : Player.mCurrPVPGameMode switch
        {
            GamePVPMode.NORMAL_PVP when !isFirst => SCREEN_PVP_LOBBY,
            GamePVPMode.CHAMP_PVP when !isFirst => SCREEN_CHAMP_PVP_LOBBY,
            _ => SCREEN_PVP_MODE_MAIN_SCREEN,
        });
    }
}
