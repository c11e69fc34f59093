/*
 * Follows the side that a player takes into a friends' room: choosing his own, getting its cards
 * as a gift, or hiring a country for gems. The constructor loads the lobby data and sets the mode
 * to LOBBY before a screen is shown. Confirm picks and confirms a squad as a player would, and
 * other tests build on the side it leaves. Gems for a hired side leave the balance for RoomFee and
 * come back when RealtimeController ends the room.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Lobby;
using Game.Match;
using Game.Presentation.Cards;
using Game.Services;
using Game.Tests.Home;

namespace Game.Tests.Pvp;

/// <summary>The side that a player brings into a room.</summary>
public sealed class FriendsTeamTests : IDisposable
{
    private readonly Hub hub = new(level: 3);

    public FriendsTeamTests()
    {
        StaticGameData.Instance.FetchLobbyRelatedData();
        hub.Player.mCurrGameMode = GameMode.LOBBY;
    }

    private int Tickets => hub.Player.GetInventoryItemCount(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForFriendsTicket);

    public void Dispose() => hub.Dispose();

    [Fact]
    public void The_first_side_becomes_his_with_a_gift_that_comes_once()
    {
        hub.Player.SaveLobbyModeFtue(1);
        var (owned, tickets) = (hub.Player.GetOwnedCricketerCards().Length, Tickets);
        Confirm(UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION);
        Assert.True(FriendsTeam.IsReady);
        // The side may be picked from cards he doesn't own yet; confirming it must make each of
        // them his.
        Assert.All(FriendsTeam.Record._LineUp, id => Assert.True(hub.Player.GetCrickterCardInfo(id)!.IsOwnedByUser()));
        Assert.Equal((tickets + 10, FriendsTeam.Record._BattingPower), (Tickets, FriendsTeam.Find(RealtimeData.MY_TEAM_ID)!.GetBattingStrength()));
        Assert.True(hub.Player.GetOwnedCricketerCards().Length > owned);

        // The other selection screen confirms a side too, but the ten tickets must not come a
        // second time.
        Confirm(UiScreenID.SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION);
        Assert.Equal(tickets + 10, Tickets);
    }

    [Fact]
    public void A_lesson_goes_with_its_screen_and_who_has_opened_a_room_is_not_told_how()
    {
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT);
        Spotlight.Show(hub.Await<UiLobbyTeamSelection>()._teamContainer, "Choose");
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MAIN_SCREEN);
        hub.World.Tick();
        Assert.False(Spotlight.IsShown);

        hub.Player.SaveLobbyModeFtue(1);
        PlayerPrefsPlus.SetBool("KEY_FRIENDS_ROOM_OPENED", true);
        hub.Home.OnClickHome();
        hub.Home.OnClickLobby();
        // A lesson might appear only after a while, so the check waits 180 ticks; made at once, it
        // could pass too early.
        hub.World.Tick(180);
        Assert.False(Spotlight.IsShown);
    }

    [Fact]
    public void A_card_of_his_first_side_is_a_gift_and_has_no_price()
    {
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION);
        var squad = hub.Await<FriendsLineUpScreen>();
        var gifts = squad._Cards.Object.GetComponentsInChildren<UiCricketerCard>().Where(static card => !card.GetMyCricketerCard()!.IsOwnedByUser()).ToList();
        // Without a card still to be given, the loop below would check nothing and pass.
        Assert.NotEmpty(gifts);
        foreach (var card in gifts)
        {
            card.Object.GetComponentInChildren<Draggable>()!.PointerUp(default, inside: true);
            squad.OnDetails();
            var details = hub.Await<CricketerInfoPopup>();
            Assert.False(details._PvpBuy.Object.IsActive);
            // Closed before the next card is chosen, so that the next Await finds that card's
            // popup and not this one.
            details.HideImmediately();
        }
    }

    [Fact]
    public void A_hired_side_costs_more_each_time_and_his_own_nothing()
    {
        // Each hire adds half of the base price, not half of the last one: 5, then 7.5 taken up to
        // 8, then 10.
        int[] prices = [.. Enumerable.Range(0, 3).Select(static hires => TeamHire.GetHireCost(5, 0.5f, hires))];
        Assert.Equal([5, 8, 10], prices);
        Assert.Equal(131, TeamHire.GetHireCost(100, 0.3f, 1));

        hub.Player.SaveLobbyModeFtue(1);
        Confirm(UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION);
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT);
        var teams = hub.Await<UiLobbyTeamSelection>();
        teams._teamContainer.Object.GetComponentsInChildren<Game.Career.SeasonModeTeam>().Single(static team => team._TeamID == 3).OnClick();
        Assert.Equal("5", teams._textTeamHireAmt.Text);
        var gems = hub.Player.GetCurrPremiumCurrencyCnt();
        teams.BtnContiune();
        // Continuing only asks; nothing may be held until he says yes.
        Assert.Equal(0, RoomFee.HeldGems);
        hub.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        hub.Until(static () => RealtimeData.PLAYER_TEAM_ID == 3);
        Assert.Equal((5, gems - 5), (RoomFee.HeldGems, hub.Player.GetCurrPremiumCurrencyCnt()));
        // He has 5 fewer than gems now, so spending the old amount must fail: held gems can't be
        // spent twice.
        Assert.False(hub.Player.ConsumePremiumCurrency(gems));
        RealtimeController.End();
        Assert.Equal(gems, hub.Player.GetCurrPremiumCurrencyCnt());

        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT);
        // No other team was clicked, so his own side goes in without a question or a fee.
        hub.Await<UiLobbyTeamSelection>().BtnContiune();
        Assert.Equal((RealtimeData.MY_TEAM_ID, 0), (RealtimeData.PLAYER_TEAM_ID, RoomFee.HeldGems));
    }

    [Fact]
    public void Two_who_bring_the_same_country_wear_different_kits_and_play_with_its_men()
    {
        hub.Home.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT);
        hub.Await<UiLobbyTeamSelection>();
        // A line-up of his own is given on purpose: with a country chosen, the men must come from
        // that country's list and not from these eleven.
        var match = new LobbyModeMatchData { _PlayerTeamId = 3, _OpponentTeamId = 3, _PlayerLineUp = [.. Enumerable.Range(1, 11)] };
        Assert.Equal(StaticGameData.Instance.GetTeamInfo(3, GameMode.LOBBY)!._PlayerList, match.GetUserTeamInfo()!.GetCricketerList().Select(static man => man._CricketerId));
        Assert.NotEqual(match.GetUserTeamInfo()!._JersyId, match.GetOppoTeamInfo()!._JersyId);
    }

    private void Confirm(int screen)
    {
        GWHelper.Instance.SetDisplayName("Opener7", null);
        hub.Home.ShowChildScreen(screen);
        var squad = hub.Await<FriendsLineUpScreen>();
        squad.OnClickAutoSelect();
        squad.OnContinue();
        // The dialog is answered with no, and the squad screen still has to close. The gift is
        // booked with the server, so replies are awaited before the callers count.
        hub.Await<UiDialog>().ButtonClick(UiDialog.BTN_NO);
        hub.Until(() => !squad.Object.IsActiveInScene);
        GWManager.instance.WaitForReplies();
    }
}
