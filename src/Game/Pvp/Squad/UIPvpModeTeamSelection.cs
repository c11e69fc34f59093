/*
 * Lets the player look through the countries of the running season and pick one. LoadOwnTables
 * asks for the season that Fill reads, and ShowCricketers draws the chosen country's squad, one
 * PvpTradeRow for each trade. Confirming keeps the country only provisionally: PvpSquad.TeamId
 * returns it until PvpHiring.TryTake settles the side and clears it.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Career;
using Game.Home;
using Game.Match;

namespace Game.Pvp;

/// <summary>The player picks the country for which he plays the season, and sees whom he would find there.</summary>
public sealed class UIPvpModeTeamSelection : PvpScreen
{
    private static readonly Cricketer.Mode[] Trades = [Cricketer.Mode.BATSMAN, Cricketer.Mode.WICKET_KEEPER, Cricketer.Mode.ALL_ROUNDER, Cricketer.Mode.BOWLER];

    public TeamChooser _teamContainer = null!;
    public Picture _ImageFlag = null!;
    public Label _TextTeam = null!;
    public Label _TextTitleOwnPlayerCount = null!;
    public Rows _Roles = null!;

    protected override int Id => UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION;

    private static ProfileManager Player => ProfileManager.Instance;

    public void BtnConfirmTeam()
    {
        if (!IsReady || _teamContainer.Chosen is not { } team)
            return;
        Player.SetPvpModeFTUETeamId(team._TeamId);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION);
    }

    public override void OnBack()
    {
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else
            mUiHome.GoTo(UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN);
    }

    public override void Show()
    {
        mUiHome._RefUiTopBar.Lay(TopBarLayout.Pvp);
        base.Show();
    }

    protected override IEnumerator<Wait> LoadOwnTables()
    {
        for (var tables = base.LoadOwnTables()!; tables.MoveNext();)
            yield return tables.Current;
        // The answer may come before RequestForSeason returns, and then no wait is needed. What it
        // says is ignored here, since Fill looks at mPlayingSeason itself.
        var isAnswered = false;
        Season.RequestForSeason(this, _ => isAnswered = true);
        if (!isAnswered)
            yield return Wait.For(() => isAnswered);
    }

    protected override void Fill()
    {
        Player.InitEventModeSpecific();
        if (Season.mPlayingSeason is not { } season)
        {
            // Without a season there are no countries to offer, so he tries again through Show or
            // goes home.
            Dialogs.AskToRetry(Show, mUiHome.OnClickHome);
            return;
        }
        // Union drops doubles and puts the purely premium countries last: 1, 2 and 2, 3 become 1,
        // 2, 3.
        _teamContainer.Show(GameMode.PVP, season.mTeam_id.Union(season.mPremimum_Team_id), season.mPremimum_Team_id, ESubscriptionRewards.PVP_TEAM_SELECTION, PvpSquad.TeamId, ShowCricketers);
        if (PvpTutorial.IsTeamDue)
            Spotlight.Show(_teamContainer.GetComponent<Widget>(), I2Utility.GetTermValue("KEY_PVP_FTUE_TEAM_SELECTION"));
    }

    protected override void Enabled()
    {
        base.Enabled();
        // Disabled takes the same method off again; the two must stay a pair, or a hidden screen
        // would go on being told of cards.
        Player.RegisterCardUpdateInInventoryStatus(CountAnew);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Player.UnRegisterCardUpdateInInventoryStatus(CountAnew);
    }

    // He has bought a card.
    private void CountAnew()
    {
        if (IsReady)
            ShowCricketers();
    }

    private void ShowCricketers()
    {
        if (_teamContainer.Chosen is not { } team)
            return;
        var cards = PvpSquad.CardsOf(team);
        (_TextTeam.Text, _ImageFlag.Source) = (I2Utility.GetTermValue(team._DisplayName), CardPictures.Flag(team._DisplayName));
        _TextTitleOwnPlayerCount.Text = I2Utility.Format("KEY_PVP_OWNED_COUNT", cards.Count(static card => card.IsOwnedByUser()), cards.Length);
        // Where keeps the order of CardsOf, so each row also has the rarest first; a trade without
        // cards is still handed its row.
        _Roles.Show(Trades, (PvpTradeRow row, Cricketer.Mode trade) => row.Show(trade, cards.Where(card => card.pCricketer!._PlayingMode == trade)));
    }
}
