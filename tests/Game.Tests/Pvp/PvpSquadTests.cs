/*
 * Plays the choice of a country, the squad screen and the pack store through a Hub of screens and
 * keys, and compares what they show with the team, the coins and the saved record. xUnit makes a
 * new object for each test, so each has its own server and hub and a player who has joined without
 * a side. A test that needs a side calls PvpTeam.TakeReadyEleven first. Most then go through Open,
 * which also clears away the store popup that lies over the squad at first.
 */
using Framework;
using Framework.Input;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Home;
using Game.Launch;
using Game.Presentation.Cards;
using Game.Pvp;
using Game.Tests.Account;
using Game.Tests.Home;

namespace Game.Tests.Pvp;

/// <summary>How a player gets his eleven for the season against others.</summary>
public sealed class PvpSquadTests : IDisposable
{
    private const int India = 1;

    // In the last minutes of a round nobody is hired, so the time of day must not matter.
    private readonly OwnServer server = new(new StandingClock { Now = new(2026, 3, 3, 9, 0, 0, TimeSpan.Zero) });
    private readonly Hub hub;

    public PvpSquadTests()
    {
        hub = new(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
    }

    private static StaticGameData Tables => StaticGameData.Instance;

    private PvpModeGWData Record => Tables.GetPvpModeData().GetPvpModeGwData();

    private int Coins => hub.Player.GetCurrGrindCurrencyCnt();

    public void Dispose()
    {
        // The hub runs on a world made by the server, so it has to go first.
        hub.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_newcomer_is_led_to_an_eleven_that_costs_him_nothing()
    {
        // Read before the first screen opens, so that the comparison at the end covers the whole
        // way, the hiring included.
        var coins = Coins;
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION);
        hub.Until(() => Spotlight.IsShown);
        hub.Press(Key.Escape);
        var countries = hub.Await<UIPvpModeTeamSelection>();
        Assert.True(hub.Reads("2/15"));
        hub.Until(() => !Spotlight.IsShown, pressing: Key.Enter);
        countries.BtnConfirmTeam();

        var squad = hub.Await<UiPvpCricketerSelection>();
        // FirstOf gives null until the squad is ready, so this wait ends as soon as a first man
        // stands there, while the side may still have gaps.
        hub.Until(() => FirstOf(squad) != null, pressing: Key.Enter);
        Assert.Equal("Ravlo Kolvane", FirstOf(squad)!.pCricketer!._Name);
        hub.Until(() => squad.Side.IsFull, pressing: Key.Enter);
        Assert.Equal(("1,153", "1,020"), (squad._BattingPowText.Text, squad._BowlingPowText.Text));
        Assert.True(hub.Reads("(0/10)"));

        hub.Until(() => hub.Top is not UiPvpCricketerSelection, pressing: Key.Enter);
        hub.Until(() => PvpTeam.IsReady, pressing: Key.Enter);
        Assert.Equal((coins, India, 1073.2), (Coins, Record._CurrentUserTeamID, PvpTeam.Rating));
        // The order counts: a ready eleven begins with 1, 3, 2, and the test that arranges the
        // side by keys starts from there.
        Assert.Equal([1, 3, 2, 4, 5, 6, 7, 8, 10, 9, 11], PvpTeam.LineUp);
        Assert.Equal(8, Math.Round(PvpHiring.FreeAgainIn.TotalHours, 1));
    }

    [Fact]
    public void Who_has_no_country_yet_chooses_one_before_he_changes_his_side()
    {
        List<string> errors = [];
        // The event belongs to the static Log and outlives this test, so Note is taken off again
        // before the list is checked. Both lines name the same local function with the same
        // captured list, which makes the two delegates equal and lets the removal find the first.
        Log.Written += Note;
        hub.Home.OnClickPvpCricketerSelection();
        hub.Await<UIPvpModeTeamSelection>();
        Log.Written -= Note;
        Assert.Empty(errors);

        void Note(LogLevel level, string line)
        {
            if (level == LogLevel.Error)
                errors.Add(line);
        }
    }

    [Fact]
    public void A_hire_ends_after_ten_matches_and_then_costs_what_his_own_men_do_not_save()
    {
        PvpTeam.TakeReadyEleven(India);
        // One match more than the ten of a hire. The counts below must then stand at 0 and not at
        // -1.
        for (var match = 0; match < 11; match++)
            Tables.UpdateHireCricketerCount();
        Assert.False(PvpTeam.IsReady);
        Assert.All(Record._hireCrickterList, static hire => Assert.Equal(0, hire._HiredCricketerMatchCount));

        var squad = Open();
        Assert.True(hub.Reads("4,000") && hub.Reads("Next free eleven in"));
        squad.OnClickAutoSelect();
        Assert.True(hub.Reads("3,700"));
        // Leaves 3,699 coins, one short of the 3,700 asked after the automatic choice. Continuing
        // therefore leads to the purchase popup and hires nobody; with the one coin added below
        // the same step goes through and the purse ends at exactly 0.
        hub.Player.ConsumeGrindCurrency(Coins - 3699);
        squad.OnContinue();
        hub.Await<PurchaseItemPopup>();
        hub.Press(Key.Escape);
        Assert.False(PvpTeam.IsReady);

        hub.Player.AddGrindCurrency(1);
        hub.Await<UiPvpCricketerSelection>().OnContinue();
        hub.Until(() => hub.Top is not UiPvpCricketerSelection);
        hub.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        hub.Until(() => PvpTeam.IsReady);
        GWManager.instance.WaitForReplies();
        // Nine men are hired for ten matches and the same number of the eleven are hired, so the
        // other two places are held by men of his own.
        Assert.Equal((0, 9, 9), (Coins, Record._hireCrickterList.Count(static hire => hire._HiredCricketerMatchCount == 10), PvpTeam.LineUp.Count(IsHired)));
    }

    [Fact]
    public void He_arranges_his_side_by_keys_alone_and_finds_it_so_again()
    {
        PvpTeam.TakeReadyEleven(India);
        var squad = Open();
        var places = squad._Places.Object.GetComponentsInChildren<UiCricketerBlock>().ToArray();
        hub.Press(Key.Down);
        // Enter on the first place and then on the second exchanges the two men: 1, 3, 2 becomes
        // 3, 1, 2. Sorting the cards afterwards must leave the side as it is.
        foreach (var place in places[..2])
        {
            World.Current.Ui.SetFocus(place.Object.GetComponent<Framework.Ui.Button>()!);
            hub.Press(Key.Enter);
        }
        squad.SortCardsBy(0);
        squad.OnBack();
        Assert.Equal([3, 1, 2], PvpTeam.LineUp[..3]);
        Assert.Equal([3, 1, 2], Open(isFirst: false).Side.Ids[..3]);

        // A tab keeps it as the way back does, and so does the end of the game.
        squad.Side.Move(0, 2);
        InterruptHandler.OnApplicationPauseEvent.Raise(true);
        // Move takes the man out of the first place and puts him in at the third, and those
        // between move up: 3, 1, 2 becomes 1, 2, 3, and the second move makes 2, 3, 1. A mere
        // exchange would have given 2, 1, 3.
        Assert.Equal([1, 2, 3], PvpTeam.LineUp[..3]);
        squad.Side.Move(0, 2);
        hub.Home.OnClickPlayerCards();
        Assert.Equal([2, 3, 1], PvpTeam.LineUp[..3]);
    }

    [Fact]
    public void A_pack_is_sold_once_and_another_takes_its_place()
    {
        PvpTeam.TakeReadyEleven(India);
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION);
        // Single is a check as well: it throws unless exactly one pack is on offer.
        var tile = hub.Await<PvpStorePopUp>()._Tab.pUIStoreProductList.Single();
        var pack = tile.pAssignedProduct;
        tile.OnClickReceiver();
        hub.Await<StorePopup>().ButtonClick(UiDialog.BTN_CANCEL);
        hub.Until(() => hub.Reads(I2Utility.GetTermValue("KEY_PURCHASE_POPUP_TITLE")));
        hub.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        hub.Until(() => pack.IsPurchasedPreviously());
        // The purchase is known before the tile has been drawn anew, so the button gets a wait of
        // its own.
        hub.Until(() => !tile.Button.IsInteractable);
        Assert.All(pack._ItemList, id => Assert.True(hub.Player.GetCrickterCardInfo(id)!.IsOwnedByUser()));
        Assert.DoesNotContain(pack, PvpPackOffers.For(StoreCategory.PvpPacks, India, -1));
    }

    [Fact]
    public void The_top_bar_sells_over_the_squad_what_is_on_offer_and_what_he_lacks()
    {
        PvpTeam.TakeReadyEleven(India);
        var squad = Open();
        var button = hub.Home._RefUiTopBar.Object.GetComponentsInChildren<CardPackButton>().First();
        hub.Until(() => button._Button.IsActive);
        button.OnOpen();
        var pack = hub.Await<PvpStorePopUp>()._Tab.pUIStoreProductList.Single().pAssignedProduct;
        Assert.Equal(pack.Title, button._Name.Text);
        hub.Press(Key.Escape);

        hub.Home._RefUiTopBar.OnAddPremiumCurrency();
        Assert.NotEmpty(hub.Await<PvpStorePopUp>()._Tab.pUIStoreProductList);
        hub.Press(Key.Escape);
        // The same object, not just the same kind of screen: the store was laid over the squad and
        // did not replace it.
        Assert.Same(squad, hub.Await<UiPvpCricketerSelection>());

        ((PvPCardPackData)PvpPackOffers.Slots!).TakeOut(pack);
        hub.Until(() => !button._Button.IsActive);
    }

    /// <summary>
    /// Null while the squad is still being loaded, and also when no place has a block or the block
    /// has no card, so it can be polled from Until.
    /// </summary>
    private static CricketerCard? FirstOf(UiPvpCricketerSelection squad) =>
        squad.IsReady ? squad._Places.Object.GetComponentInChildren<UiCricketerBlock>()?.mCricketerCard : null;

    private bool IsHired(int id) => Record._hireCrickterList.Exists(hire => hire._HiredCricketerId == id);

    /// <summary>
    /// The first opening in a test brings the store popup over the squad, which must have something
    /// to sell and is closed by Escape. For a later opening pass false, or the wait for a popup
    /// would fail.
    /// </summary>
    private UiPvpCricketerSelection Open(bool isFirst = true)
    {
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION);
        if (isFirst)
        {
            Assert.NotEmpty(hub.Await<PvpStorePopUp>()._Tab.pUIStoreProductList);
            hub.Press(Key.Escape);
        }
        return hub.Await<UiPvpCricketerSelection>();
    }
}
