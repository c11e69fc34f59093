/*
 * Checks which cards a side accepts and what it costs to refresh tired ones. The theory loads a
 * side, puts one card at a place counted from 0, and compares both the complaint and the side that
 * results; -1 is an empty place. The other test changes a card's stamina while the offer to pay is
 * open.
 */
using Game.App.Screens;
using Game.App.Texts;
using Game.Economy;
using Game.Tests.Home;
using Game.VersusUi;

namespace Game.Tests.Pvp;

/// <summary>Who may stand in a side of four batsmen, a keeper, two of anybody and four bowlers.</summary>
public sealed class LineUpTests : IDisposable
{
    private readonly Hub hub = new();

    public void Dispose() => hub.Dispose();

    // India: 1 to 4 and 12 bat, 5 and 13 keep wicket, 6, 7 and 15 do both, 8 to 11 and 14 bowl.
    [Theory]
    [InlineData("1 2 3 4 5 6 7 8 9 10 11", 13, 0, "KEY_NO_MORE_WICKET_KEEPER_ALLOWED")]
    [InlineData("1 2 3 4 5 6 7 8 9 10 11", 12, 4, "KEY_PVP_CANNOT_REMOVE_WICKETKEEPER")]
    [InlineData("1 2 3 4 5 6 7 8 9 10 11", 13, 4, null)]
    [InlineData("1 2 3 4 5 6 7 8 9 10 11", 15, 10, null)]
    [InlineData("1 2 3 4 5 14 25 8 9 10 11", 26, 1, "KEY_NO_MORE_BOWLER_ALLOWED")]
    [InlineData("1 2 3 4 5 12 16 8 9 10 -1", 17, 10, "KEY_NO_MORE_BATSMAN_ALLOWED")]
    [InlineData("1 2 3 4 5 12 8 9 10 11 -1", 16, 10, null)]
    [InlineData("1 2 3 4 15 6 7 8 9 10 -1", 11, 10, "KEY_PVP_ONE_WICKET_KEEPER_REQUIRED")]
    [InlineData("1 2 3 4 15 6 7 8 9 10 -1", 5, 10, null)]
    public void A_card_stands_only_where_the_side_has_room_for_his_trade(string side, int card, int place, string? complaint)
    {
        hub.Player.InitEventModeSpecific();
        var lineUp = new LineUp(new(Batsmen: 4, Keepers: 1, Anybody: 2, Bowlers: 4));
        int[] ids = [.. side.Split(' ').Select(int.Parse)];
        lineUp.Load(ids, hub.Player.pList_AllCard);
        // Put answers null when it accepts. Otherwise the message carries the quota: 1 for
        // keepers, 4 for batsmen and bowlers.
        Assert.Equal(complaint == null ? null : I2Utility.Format(complaint, complaint.Contains("KEEPER", StringComparison.Ordinal) ? 1 : 4), lineUp.Put(hub.Player.GetCrickterCardInfo(card)!, place)?.ToString());
        // A refused card must leave the side untouched. So batsman 12 can't replace keeper 5 at
        // place 4, while keeper 13 can.
        ids[place] = complaint == null ? card : ids[place];
        Assert.Equal(ids, lineUp.Ids);
    }

    [Fact]
    public void Whoever_rests_while_the_question_is_open_costs_nothing_any_more()
    {
        hub.Player.InitEventModeSpecific();
        var (lineUp, cards) = (new LineUp(null), hub.Player.GetOwnedCricketerCards()[..2]);
        lineUp.Load([.. cards.Select(static card => card.pCricketer!._CricketerId)], cards);
        Assert.All(cards, static card => Assert.True(card.ConsumeStamina(2)));
        var gems = hub.Player.GetCurrPremiumCurrencyCnt();
        TeamStamina.Offer(lineUp, static () => { });
        // One of the two tired cards recovers after the offer was made. The price must be worked
        // out again at the answer, so only the other is paid for, with 2 gems.
        cards[0].AddStaminaMax();
        hub.Await<PurchaseConfirmationPopup>().ButtonClick(UiDialog.BTN_YES);
        Assert.Equal((gems - 2, 0), (hub.Player.GetCurrPremiumCurrencyCnt(), TeamStamina.CostOf(lineUp)));
    }
}
