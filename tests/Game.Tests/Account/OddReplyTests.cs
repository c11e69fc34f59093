/*
 * Alters the server's replies on their way to the game and checks that the damage stays where it
 * is. Change sets a transport that lets the real server handle the request first and then edits
 * the JSON of its answer, so the server has done its work even when the game can't read so. A test
 * plays, sets its change for one step, acts, and lets time pass before it looks at the player or
 * at the events heard. The last test needs no altered reply, only a server that has stopped.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Account;

/// <summary>Replies that arrive whole but aren't what the game expects.</summary>
public sealed class OddReplyTests : IDisposable
{
    private const int Ticket = 5006;

    private readonly OwnServer server = new();
    /// <summary>
    /// Counts the altered replies, and so how often a step was asked for. It starts at zero for
    /// each row because xUnit makes a new instance for each.
    /// </summary>
    private int changed;

    private static ProfileManager Player => ProfileManager.Instance;

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("profile/with-storage", 1100007, 1)]
    [InlineData("profile/login", 1100001, 2)]
    public void A_sign_in_that_is_refused_half_way_ends_offline_and_does_not_go_round(string step, int code, int tries)
    {
        server.Play();
        // The next Play drops whatever the game hasn't stored, so the guest has to be on disk for
        // the second sign-in to find him.
        Preferences.Store.Flush();
        Change(step, reply => reply["status"]!["code"] = code);
        Assert.True(server.Play() is { mIsInitUserProfileResult: true, isGameOffline: true });
        // A refused profile is asked for once, a refused login twice. A higher count would mean
        // that the sign-in goes round.
        Assert.Equal(tries, changed);
    }

    [Fact]
    public void An_item_without_the_games_id_and_a_missing_currency_spoil_nothing_else()
    {
        Change("profile/with-storage", static reply =>
        {
            // Put in front, so the reading has to get past it to reach the tickets behind it.
            reply["data"]!["inventory"]!["owned_items"]!.AsArray().Insert(0, new JsonObject { ["item_id"] = "strange", ["units"] = 1 });
            reply["data"]!["wallet"]!.AsObject().Remove("GRIND");
        });
        server.Play().AddGrindCurrency(7);
        // The three first tickets are still there. Without GRIND in the wallet the coins start
        // from 0 and not from the usual 500, which makes 7.
        Assert.Equal((3, 7), (Player.GetInventoryItemCount(Ticket), Player.GetCurrGrindCurrencyCnt()));
    }

    [Fact]
    public void A_reply_that_names_other_items_too_turns_none_into_another()
    {
        server.Play();
        Change("credit/item", static reply => reply["data"]!["updated_items"]!.AsArray()
            .Add(new JsonObject { ["item_id"] = "item_4999", ["units"] = 9, ["attribs"] = new JsonObject { ["game_id"] = "4999" } }));
        Player.AddItemToInventory(Ticket, 2);
        Pass(0.1);
        // 3 + 2 tickets, and the 9 of the other item under its own id.
        Assert.Equal((5, 9), (Player.GetInventoryItemCount(Ticket), Player.GetInventoryItemCount(4999)));
    }

    [Fact]
    public void A_pack_counts_as_opened_only_when_its_contents_were_read()
    {
        server.Play();
        var heard = new List<string>();
        Game.Backend.Events.Inventory.OnUserBundleCredited.Add((_, tag) => heard.Add($"opened {tag}"));
        Game.Backend.Events.Inventory.OnUserInventoryItemCreditFailed.Add((_, tag) => heard.Add($"failed {tag}"));
        // The server does credit the pack; only the list of what was in it is lost on the way
        // back.
        Change("credit/bundle", static reply => reply["data"]!.AsObject().Remove("updated_items"));
        GWManager.User!.inventory.CreditItem("item_4998", 1, "paid", aStorePackFlag: true, 4998);
        Pass(1);
        // Requests now go straight to the server. The credit is sent again without another call
        // from here, and this time its reply can be read.
        server.Transport = null;
        Pass(6);
        GWManager.User.inventory.CreditItem("unknown", 1, "refused", aStorePackFlag: true, 4997);
        Pass(1);
        Assert.Equal(["failed paid", "opened paid", "failed refused"], heard);
        // The pack reached the server twice and is still held once.
        Assert.Equal(1, Player.GetInventoryItemCount(4998));
    }

    [Fact]
    public void An_account_that_could_not_be_deleted_stays_and_he_is_told()
    {
        server.Play();
        var playerId = GWUser.GetNimboPlayerId();
        server.Stop();
        // BTN_NO is the answer that goes ahead with the deletion here, which then fails because
        // nothing listens.
        AccountDeletion.Ask().ButtonClick(Game.App.Screens.UiDialog.BTN_NO);
        Pass(1);
        Assert.True(Reads(Game.App.Texts.I2Utility.GetTermValue("KEY_ACCOUNT_NOT_DELETED")));
        Assert.Equal(playerId, GWUser.GetNimboPlayerId());
    }

    /// <summary>
    /// Replaces any change set before, so one step is altered at a time. Replies to other paths
    /// pass untouched. An altered one comes back as a new response with status 200, whatever the
    /// server's own status and headers were.
    /// </summary>
    private void Change(string step, Action<JsonNode> change) => server.Transport = async request =>
    {
        var reply = await server.Deliver(request).ConfigureAwait(false);
        if (!request.RequestUri!.AbsolutePath.Contains(step))
            return reply;
        var whole = JsonNode.Parse(reply.Content.ReadAsStream())!;
        change(whole);
        changed++;
        return new() { Content = new StringContent(whole.ToJsonString()) };
    };
}
