/*
 * Edits the eleven that FriendsTeam keeps: the rules, the saved ids and the cards on offer are
 * read from there, and Take hands the finished Side back. Continue passes a connection check and a
 * yes/no question before anything is stored. A reward flight then leads on to Leave, which opens
 * the main screen named by the derived class.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Presentation.Cards;
using Game.Services;
using Game.VersusUi;

namespace Game.Lobby;

/// <summary>The player's own side for matches in rooms. Friends and e-sports share it.</summary>
public abstract class FriendsLineUpScreen : RaceLineUpScreen
{
    /// <summary>
    /// Has to match the place of the bowlers' tab in _Roles, since Ordered compares it with the
    /// chosen tab.
    /// </summary>
    private const int BowlersTab = 2;

    public Label _ScreenTitle = null!;
    public Label _FooterInfoText = null!;
    public DropdownField _CrickterSortingDropDown = null!;

    protected override LineUpRules Rules => FriendsTeam.Rules;

    protected override int[] Saved => FriendsTeam.Record._LineUp;

    /// <summary>
    /// A full side ends the lesson even before it is kept, so a player who comes back with all
    /// places filled isn't taught again.
    /// </summary>
    protected override bool IsInLesson => Player.IsLobbyModeFtueCompleted() == 0 && !Side.IsFull;

    protected override TopBarLayout TopBar => TopBarLayout.Lobby;

    /// <summary>Whence he came.</summary>
    protected abstract int MainScreen { get; }

    public override void OnContinue() => Dialogs.WhenConnected(
        () => Dialogs.Ask(
            "KEY_LOBBY_TEAM_CONFIRM_POPUP_HEADER", FriendsTeam.Record.MY_TEAM_SELECT ? "KEY_LOBBY_TEAM_CHANGE_POPUP_BODY" : "KEY_LOBBY_TEAM_CONFIRM_POPUP_BODY",
            ("KEY_NO", null), ("KEY_YES", Take), suggested: 1),
        mUiHome.OnClickHome);

    protected override void Created()
    {
        base.Created();
        // Place 0 is rarity, for which CardOrder.By passes the cards through in the order they
        // arrive in.
        _CrickterSortingDropDown.Show(CardOrder.Terms.Select(I2Utility.GetTermValue), 0);
        _CrickterSortingDropDown.Changed.Add(_ => SortCardsBy(_Roles.Chosen));
    }

    protected override IReadOnlyList<CricketerCard> FindCards() => FriendsTeam.Cards;

    protected override IEnumerator<Wait> LoadOwnTables() =>
        Need(this, FileDownloadCheckPoint.eLobbyModeCheckpoint).GetEnumerator();

    protected override void Fill()
    {
        var rules = Rules;
        _ScreenTitle.Text = FriendsTeam.Name;
        _FooterInfoText.Text = I2Utility.Format("KEY_LOBBY_TEAM_EDITING_INFO", rules.Batsmen, rules.Bowlers, rules.Keepers);
        base.Fill();
        if (!IsInLesson)
            return;
        AnalyticsEvent.FTUEEventMode("Start_Tutorial");
        Teach(
            (_Scroll, I2Utility.Format("KEY_LOBBY_FTUE_TEAM_BUILD_INFO", FriendsTeam.Cards.Length)),
            (_Places, I2Utility.Format("KEY_LOBBY_FTUE_TEAM_RULE", rules.Batsmen, rules.Bowlers, rules.Keepers)),
            (_Scroll, I2Utility.GetTermValue("KEY_LOBBY_FTUE_MY_TEAM")));
    }

    protected override void ShowStatus(UiCricketerCard view, CricketerCard card) =>
        view.SetStatus(I2Utility.GetTermValue(card.IsOwnedByUser() ? "KEY_PVP_CRICKETER_OWNED" : "KEY_LOBBY_CARD_GIFT"));

    /// <summary>
    /// Until a side has been taken, the list can hold cards that aren't his yet; those lead to the
    /// gift in the store, or nowhere if there is no store front.
    /// </summary>
    protected override void Open(CricketerCard card)
    {
        if (card.IsOwnedByUser())
            base.Open(card);
        else
            StoreFront.Current?.ShowGift(card);
    }

    protected override IEnumerable<CricketerCard> Ordered(IEnumerable<CricketerCard> listed) => CardOrder.By(_CrickterSortingDropDown.Chosen, listed, _Roles.Chosen == BowlersTab);

    protected override void Leave() => mUiHome.GoTo(MainScreen);

    /// <summary>
    /// The side is stored before the flight starts. The first time tickets is 10, unless that
    /// reward was given earlier; otherwise it is 0, and Leave still goes by way of the flight.
    /// </summary>
    private void Take()
    {
        var tickets = FriendsTeam.Take(Side);
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eFriendsTicket, _Continue.Object, tickets)], Leave);
    }
}
