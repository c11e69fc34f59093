/*
 * Lets the signed-in player gain and spend through ProfileManager, and compares what he is shown
 * with what his account on the server holds. The constructor brings him past the lessons; he then
 * owns 500 coins, 20 of the premium currency, three event tickets and five energy. A check before
 * Fetch sees the local figures, one after it sees what was booked and read back. Several tests
 * therefore make the same check on both sides of that call.
 */
using Framework;
using Game.Backend;
using Game.Data;
using Game.Launch;

namespace Game.Tests.Data.Profile;

/// <summary>The rules by which the signed-in player gains and spends.</summary>
public class PossessionsTests
{
    private const int EventTicket = 5006;

    private readonly ProfileManager player;

    public PossessionsTests()
    {
        var world = Startup.CreateWorld(seed: 1);
        GameScenes.Open("start");
        ReturningPlayer.SkipLessons();
        // Gives the game a second of its own time before the profile is picked up.
        world.Tick(World.TicksPerSecond);
        player = ProfileManager.Instance;
    }

    [Fact]
    public void Nothing_is_taken_unless_all_of_it_is_there()
    {
        // Asks for one more than he has of each, and for a negative amount. Taking exactly the
        // full amounts afterwards proves that the refusals took nothing.
        Assert.False(player.ConsumePremiumCurrency(21) || player.ConsumePremiumCurrency(-1) || player.ConsumeItemFromInvetory(EventTicket, 4) || player.ConsumeEnergy(6));
        Assert.True(player.ConsumePremiumCurrency(20) && player.ConsumeItemFromInvetory(EventTicket, 3) && player.ConsumeEnergy(5));
        Fetch();
        // An item he used up counts 0, one he never had counts -1.
        Assert.Equal((0, 0, 0, -1), (player.GetCurrPremiumCurrencyCnt(), player.GetInventoryItemCount(EventTicket), player.GetCurrEnergyCnt(), player.GetInventoryItemCount(4999)));
    }

    [Fact]
    public void A_single_coin_counts_however_rich_he_is()
    {
        // 1 << 25 is 33,554,432, beyond the 1 << 24 up to which a float holds each whole number.
        // Kept as a float anywhere on the way, the single coin added next would vanish.
        player.AddGrindCurrency(1 << 25);
        Fetch();
        player.AddGrindCurrency(1);
        Fetch();
        Assert.Equal((1 << 25) + 501, player.GetCurrGrindCurrencyCnt());
    }

    [Fact]
    public void Changes_of_a_score_add_up_before_and_after_they_are_booked()
    {
        player.AddXp(5, aSaveToServer: false);
        player.AddXp(3, aSaveToServer: false);
        // The score stops at 0 on its way: 20 - 30 gives 0 and not -10, and 4 more make 4. Booking
        // the bare sum of -6 would lose that, so the order of changes has to survive.
        player.AddReputationPoint(20);
        player.AddReputationPoint(-30);
        player.AddReputationPoint(4);
        Assert.Equal((8, 4, 1), (player.GetCurrUserXP(), player.GetCurrUserRP(), player.GetUserLevel()));
        Fetch();
        Assert.Equal((8, 4), (player.GetCurrUserXP(), player.GetCurrUserRP()));
    }

    [Fact]
    public void Packs_are_opened_by_the_server_each_for_itself()
    {
        var tables = StaticGameData.Instance;
        var pack = tables.GeneralStore.All.First(row => row._ProductType == 0 && row._ItemList.Contains(tables.pGlobalDataInstance._StoreItemIdForGrindCurrency));
        // Items and counts are parallel lists, so the coin's index in one finds its amount in the
        // other.
        var coins = pack._ItemCountList[Array.IndexOf(pack._ItemList, tables.pGlobalDataInstance._StoreItemIdForGrindCurrency)];
        var told = new List<string?>();
        player.mUserProfile!._UserWallet._WalletCreditSuccessFull.Add((_, tag) => told.Add(tag));

        player.AddItemToInventory(pack, 2, aStorePackFlag: true);
        // Known at once, before any tick has let the server open the packs.
        Assert.True(player.CheckPackPurchasedPreviously(pack._ProductId));
        World.Current.Tick(3);
        Assert.Equal((500 + 2 * coins, 2), (player.GetCurrGrindCurrencyCnt(), player.GetInventoryItemCount(pack._ProductId)));
        // Two packs must bring two credits, not one over the total.
        Assert.Equal(["BundleCredit", "BundleCredit"], told);
    }

    [Fact]
    public void What_is_bought_once_is_given_once_and_endless_energy_is_never_spent()
    {
        var endless = StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy;
        // A product of type 1 is owned or not: adding 3 and then 1 leaves a count of 1.
        var card = new StoreProductData { _ProductId = 4999, _ProductType = 1 };
        player.AddItemToInventory(card, 3);
        player.AddItemToInventory(card, 1);
        player.AddItemToInventory(endless, 1, aStorePackFlag: true);
        Fetch();
        // The tuple is evaluated from left to right, so the energy is read after 9 was asked for:
        // the request succeeds and the five are untouched.
        Assert.Equal((1, 1, true, 5), (player.GetInventoryItemCount(4999), player.GetInventoryItemCount(endless), player.ConsumeEnergy(9), player.GetCurrEnergyCnt()));
    }

    [Fact]
    public void An_items_attributes_reach_the_server_and_what_was_only_shown_does_not()
    {
        UserInventory.pInstance!.GetInventoryItem(EventTicket)!.SetAttribs("CARD_ATTRIBUTE_STAMINA", "2", aUpdateToServer: true);
        // Changes only the figure on show: 509 until the account is read back, then 500 again.
        player.AddGrindCurrencyLocally(9);
        Assert.Equal(509, player.GetCurrGrindCurrencyCnt());
        Fetch();
        Assert.Equal(500, player.GetCurrGrindCurrencyCnt());
        Assert.Contains(GWManager.User!.inventory.items.Values, static item => item.Attribs.GetValueOrDefault("CARD_ATTRIBUTE_STAMINA") == "2");
    }

    /// <summary>
    /// The place is the streak modulo 7 and the round is streak / 7 + 1: 9 gives place 2 in round
    /// 2. On screen a full round shows as 7 rather than 0, so 14 shows 7, while a streak of 0 stays
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(6, 6, 6, 1)]
    [InlineData(9, 2, 2, 2)]
    [InlineData(14, 0, 7, 3)]
    public void A_winning_streak_goes_in_rounds_of_seven(int streak, int place, int shown, int round)
    {
        var record = new PvpModeGWData { _CurrentWinStreak = streak };
        Assert.Equal((place, shown, round), (record.GetWinStreakModulus(isUi: false), record.GetWinStreakModulus(isUi: true), record.GetWinStreakSlot()));
    }

    [Fact]
    public void The_records_of_matches_against_others_follow_the_account_in_one_booking_with_their_price()
    {
        var (pvp, lobby) = (StaticGameData.Instance.GetPvpModeData(), StaticGameData.Instance.GetLobbyModeData());
        // The exception has to reach the caller and undo both steps: the 400 coins are back, and
        // the new record isn't on the account.
        Assert.Throws<InvalidOperationException>(() => player.Together(() =>
        {
            player.ConsumeGrindCurrency(400);
            pvp.SavePvpModeGwData(new() { _CurrentMatchCount = 9 }, updateOnServer: true);
            throw new InvalidOperationException();
        }));
        // A new PvpModeData is used here and below so that the record comes from the account and
        // not from what pvp still holds.
        Assert.Equal((500, 0), (player.GetCurrGrindCurrencyCnt(), new PvpModeData().GetPvpModeGwData()._CurrentMatchCount));

        player.Together(() =>
        {
            player.ConsumeGrindCurrency(400);
            pvp.SavePvpModeGwData(new() { _FTUE = true, _CurrentTrophy = 70, _CurrentWinStreak = 3, _hireCrickterList = [new() { _HiredCricketerId = 12, _HiredCricketerMatchCount = 3 }] }, updateOnServer: false);
            lobby.SaveLobbyModeGwData(new() { _LineUp = [3], MY_TEAM_SELECT = true, _BattingPower = 900, mSocialChallanges = [new() { conditions = [new()], hasConditionComplete = [new()] }] });
        });
        Fetch();
        Assert.True(new PvpModeData().GetPvpModeGwData() is { _CurrentTrophy: 70, _hireCrickterList: [{ _HiredCricketerMatchCount: 3 }] });
        Assert.Single(new LobbyModeData().GetLobbyModeGwData().mSocialChallanges);

        pvp.ResetPvpModeGwData();
        // A reset ends the streak but spares the trophies and the finished introduction.
        Assert.True(pvp.GetPvpModeGwData() is { _CurrentTrophy: 70, _CurrentWinStreak: 0, _FTUE: true });
        player.mUserData.pPvpModeUserTeam = [3];
        player.ResetPvpFtue();
        player.ResetLobbyFtue();
        Fetch();
        Assert.True(!player.GetPvpModeFTUE() && player.pUserData.pPvpModeUserTeam is [-1, ..]);
        // The lobby reset empties the line-up, the selection and the challenges, but the batting
        // power of 900 stays.
        Assert.True(new LobbyModeData().GetLobbyModeGwData() is { _LineUp: [-1, ..], MY_TEAM_SELECT: false, _BattingPower: 900, mSocialChallanges: [] });
    }

    /// <summary>
    /// Books what is waiting, reads the account back and waits for the replies; saving has to come
    /// first, or the older figures would be read. It also fails the test if a write is still
    /// pending or was refused.
    /// </summary>
    private void Fetch()
    {
        player.mUserProfile!.SaveAll();
        player.mUserProfile.FetchAll();
        GWManager.instance.WaitForReplies();
        Assert.Equal((0, 0), (GWManager.User!.Writes.Pending.Count, GWManager.User.Writes.Refusals));
    }
}
