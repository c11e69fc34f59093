/*
 * Leaves matches undecided in one run of the game and sees in the next how the player hears of
 * them. ComeHome opens a first hub, lets Leave write the awaited results to the local settings,
 * and returns a second hub on the same server. Leave also notes the tickets, boosters and price of
 * hire that the tests compare with later, so ComeHome must run before these fields are read.
 */
using Framework;
using Game.App.Content;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Lobby;
using Game.Match;
using Game.Tests.Account;
using Game.Tests.Home;

namespace Game.Tests.Rooms;

/// <summary>Matches that a player left before they were decided, as he hears of them at home.</summary>
public sealed class AwaitedResultsTests : IDisposable
{
    private const int Australia = 3;

    private readonly OwnServer server = new();
    private int tickets;
    private int boosters;
    private int hire;

    /// <summary>
    /// The amount of 0 is no price; the object is made to ask for the balance.
    /// </summary>
    private static int Tickets => new Cost(RewardTypeEnum.eFriendsTicket, 0).Balance;

    private static int Boosters => new Cost(RewardTypeEnum.eBoosterFreeHit, 0).Balance;

    private static int Hire => TeamHire.CostOf(FriendsTeam.Find(Australia)!).Amount;

    private static string Progress => new FriendlyPvpChallenges().GetChallengesFromServer().Single().progressText;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Each_that_the_server_has_lost_is_told_and_gives_back_what_it_took()
    {
        // Their time ran out a minute ago and the server knows no result, so both matches count as
        // lost at once.
        using var hub = ComeHome(TimeSpan.FromMinutes(-1), "Tamsin", "Bertram");
        foreach (var rival in (string[])["Tamsin", "Bertram"])
        {
            hub.Until(() => hub.Top is UiDialog && hub.Reads(rival));
            ((UiDialog)hub.Top!).ButtonClick(UiDialog.BTN_OK);
        }
        // One ticket and one booster come back for each of the two, and the price of hire is again
        // what it was before they were counted.
        Assert.Equal((tickets + 2, boosters + 2, hire), (Tickets, Boosters, Hire));
    }

    [Fact]
    public void A_win_of_which_he_hears_counts_once()
    {
        using var hub = ComeHome(TimeSpan.FromMinutes(10), "Tamsin");
        var challenge = new SocialChallange_ChallangesFetch();
        challenge.AddCondition(ConditionsEnum.WIN, 2);
        new FriendlyPvpChallenges().InitializeNewChallengeData([challenge]);
        // The result is put into the server's table while the ten minutes of patience still run,
        // so it is found and nothing is given back.
        server.Rewrite($"insert into kept_results select id, 'Tamsin', {(int)GameResult.WON}, 1 from players");
        hub.Until(() => hub.Top is UiDialog);
        Assert.Equal("1/2", Progress);
        ((UiDialog)hub.Top!).ButtonClick(UiDialog.BTN_OK);
        // Time goes by after the dialog, in which the same win could be counted again and make
        // 2/2.
        Visitor.Pass(40);
        Assert.Equal(("1/2", tickets), (Progress, Tickets));
    }

    private Hub ComeHome(TimeSpan patience, params string[] rivals)
    {
        // The first hub is closed before the second is made, as when the game is left and started
        // again.
        using (new Hub(server.CreateWorld()))
            Leave(patience, rivals);
        var hub = new Hub(server.CreateWorld());
        FetchTables();
        return hub;
    }

    private static void FetchTables()
    {
        StaticGameData.Instance.FetchLobbyRelatedData();
        Visitor.Until(StaticGameData.Instance.FetchLobbyRelatedDataSuccess);
    }

    private void Leave(TimeSpan patience, string[] rivals)
    {
        FetchTables();
        // Noted before the hires are counted, as each count can change the price; the other two
        // balances are noted after the matches are stored.
        hire = Hire;
        Array.ForEach(rivals, static _ => TeamHire.Count());
        PlayerPrefsPlus.SetObject("KEY_AWAITED_RESULTS", rivals.Select(rival => new AwaitedResult
        {
            Name = rival,
            Rival = rival,
            Latest = UtcText.Write(DateTime.UtcNow + patience),
            Tickets = 1,
            Boosters = [StoreItems.IdOf(RewardTypeEnum.eBoosterFreeHit)],
            Innings = new(),
        }).ToList());
        World.Current.Tick();
        (tickets, boosters) = (Tickets, Boosters);
    }
}
