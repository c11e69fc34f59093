/*
 * Events are raised through AnalyticsEvent and checked by what reaches the file on disk. Begin
 * starts a world with its lasting objects, a test tells one or more events, and Written returns
 * the lines of one sink in the order of the file. The "attribution" sink is checked for the place
 * of each value, the "app_services" sink for what it leaves out. Starting the game writes events
 * too, so tests look at the last line, filter by name or compare with a count taken before.
 */
using System.Reflection;
using System.Text.Json;
using Framework;
using Framework.Stores;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Services;

namespace Game.Tests.Services;

public sealed class AnalyticsTests
{
    /// <summary>
    /// The key is both the name of the case and the expected result: the event, then number=value
    /// for each filled place from 1 to 10. "Ad_Clicks 1=energy 4=E.B" means that places 2 and 3 are
    /// empty. Place 9 changes with the game mode, as the first three entries show for the same
    /// call.
    /// </summary>
    private static readonly Dictionary<string, (GameMode Mode, Action Tell)> Examples = new()
    {
        ["Interstitial_Ad 2=result 9=1."] = (GameMode.NONE, static () => AnalyticsEvent.OnInterstitialDisplayEvent("result")),
        ["Interstitial_Ad 2=result 9=1..0"] = (GameMode.QUICK_MATCH, static () => AnalyticsEvent.OnInterstitialDisplayEvent("result")),
        ["Interstitial_Ad 2=result 9=1.Gold"] = (GameMode.PVP, static () => AnalyticsEvent.OnInterstitialDisplayEvent("result")),
        ["Ad_Clicks 1=energy 4=E.B 9=1."] = (GameMode.NONE, static () => AnalyticsEvent.ADClicksEvent("energy", streakId: "3", eventId: "E", leaderboardId: "B")),
        ["Tournament_Toss 1=.3..WORLD_CUP 2=Yes 3=BAT 9=1.0"] = (GameMode.TOURNAMENTS, static () => AnalyticsEvent.TournamentTossEvent(2, true, "BAT")),
        ["New_Tournament_Squard 1=J..WORLD_CUP.1 2=True 3=a.b 4=c 9=1.0"] = (GameMode.TOURNAMENTS, static () => AnalyticsEvent.QMSquadEvent(false, 0, true, "a", "b", "c")),
        ["Earn_league_ticket 2=League_ticket 3=win 4=1.4 9=1 10=Sink"] =
            (GameMode.LOBBY, static () => AnalyticsEvent.EarnedLeagueTicketEvent(12, "L7", "League_ticket", "win", 1, 4)),
        ["FC_TEAM_CONTINUE 1=International.E.N.1 2=A 3=LIVE|B 4=5 5=EASY 6=Dunes 9=1.0"] =
            (GameMode.LIVETOURNAMENT_EVENT, static () => AnalyticsEvent.LiveTournament_TeamSelectEvent("A", "B", 5, "EASY", "Dunes")),
        ["FC_MATCHES 1=International.E.N 2=1.5 3=LIVE| 9=1.0 10=Source"] =
            (GameMode.NONE, static () => AnalyticsEvent.LiveTournament_EventList([Live with { IsRunning = false, Id = "past" }, Live])),
    };

    public static TheoryData<string> ExampleLines => [.. Examples.Keys];

    /// <summary>
    /// The 90 seconds left appear as 1.5 in the FC_MATCHES example. There a copy that is not
    /// running stands first in the list and must leave no trace in the line.
    /// </summary>
    private static LiveTournamentFacts Live => new(TeamType.International, "E", "N", ["1", "2"], SecondsLeft: 90);

    [Theory]
    [MemberData(nameof(ExampleLines))]
    public void An_event_has_its_values_in_their_places(string line)
    {
        // Must come first, as it creates the profile whose mode is set below.
        Begin();
        ModeFacts.Now.Tier = static () => "Gold";
        ModeFacts.Now.Tournament = static () => (TournamentType.WORLD_CUP, "J");
        ModeFacts.Now.PlayingEvent = static () => Live;
        ProfileManager.Instance.mCurrGameMode = Examples[line].Mode;
        Examples[line].Tell();

        var (name, values) = Written("attribution")[^1];
        // Indexing throws when a place is absent, so a line of this sink must carry all ten, the
        // unused ones as empty text.
        var filled = Enumerable.Range(1, 10).Where(at => values[$"param{at}"] != "").Select(at => $"{at}={values[$"param{at}"]}");
        Assert.Equal(line, string.Join(' ', filled.Prepend(name)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void No_event_fails_for_want_of_a_player_a_season_or_a_match(bool hasPlayer)
    {
        Startup.CreateWorld(seed: 1);
        if (hasPlayer)
            LastingObjects.Create();
        // Found by reflection, so a new event is covered without being listed here. One that
        // throws fails the test through Invoke.
        var operations = typeof(AnalyticsEvent).GetMethods(BindingFlags.Public | BindingFlags.Static);
        foreach (var operation in operations)
            operation.Invoke(null, [.. operation.GetParameters().Select(static parameter => Nothing(parameter.ParameterType))]);
        // Not every operation writes a line, but more than half must, or a run in which events
        // silently do nothing would pass.
        Assert.True(Written("attribution").Count > operations.Length / 2);
    }

    [Fact]
    public void The_install_is_told_once_and_the_launch_at_every_start()
    {
        Begin();
        // A second call within the same start must add no line.
        AnalyticsEvent.GameLaunchEvent();
        // Noted before the world ends, so that the second start finds the same saved data and
        // counts as a launch, not an install.
        var folder = DataFolder.Root;
        Startup.End(World.Current);
        Begin(folder);
        Assert.Equal(["GAMEINSTALL", "GAMELAUNCH", "GAMELAUNCH"], Written("attribution").Select(static line => line.Name).Where(static name => name.StartsWith("GAME")));
    }

    [Fact]
    public void The_fifth_watched_advertisement_is_marked_and_carries_what_it_paid()
    {
        Begin();
        for (var watched = 0; watched < 7; watched++)
            AnalyticsEvent.AdWatchedEvent("coins", gems: 0, coins: 100);
        var lines = Written("attribution");
        // Seven adverts give exactly one marker, so neither the sixth nor the seventh repeats it.
        Assert.Single(lines, static line => line.Name.StartsWith("RV_Adview"));
        Assert.Equal($"100.{ProfileManager.Instance.GetCurrGrindCurrencyCnt()}", lines[^1].Values["param14"]);
    }

    [Fact]
    public void The_second_sink_gets_filled_places_only_and_nothing_that_is_listed_or_switched_off()
    {
        Begin();
        var tables = StaticGameData.Instance;
        tables.FetchInitiaLaunchData();
        Account.Visitor.Until(tables.FetchInitiaLaunchDataSuccess);
        // Both counts are taken after the tables have loaded, which leaves out what the start
        // itself wrote.
        var before = (First: Written("attribution").Count, Second: Written("app_services").Count);
        AnalyticsEvent.DeviceDetails();
        AnalyticsEvent.FtueEvent("nets", isSkipped: false, skipIndex: 0, attempts: 2);
        tables.pGlobalDataInstance._IsAppServicesEnabled = 0;
        AnalyticsEvent.FtueEvent("unheard", isSkipped: false, skipIndex: 0, attempts: 0);

        // The first sink gets all three events. The second gets only the "nets" one: DeviceDetails
        // is kept from it, and "unheard" comes after the switch is off.
        Assert.Equal(before.First + 3, Written("attribution").Count);
        Assert.Equal(new() { ["param1"] = "nets", ["param3"] = "2" }, Assert.Single(Written("app_services").Skip(before.Second)).Values);
    }

    [Fact]
    public void Every_purchase_marker_belongs_to_a_product_of_the_till()
    {
        Begin();
        var tables = StaticGameData.Instance;
        tables.FetchInitiaLaunchData();
        Account.Visitor.Until(tables.FetchInitiaLaunchDataSuccess);
        // The second part of a marker, between underscores, is the product number. That product's
        // store id must equal the whole marker; an unknown number finds no product and is not
        // counted.
        Assert.Equal(5, AnalyticsSettings.Shipped.PurchaseMarkers.Keys.Count(id => tables.FindProduct(int.Parse(id.Split('_')[1]))?._PlayStoreId == id));
    }

    [Fact]
    public void A_full_file_makes_way_and_one_older_file_is_kept()
    {
        Begin();
        // Three million characters against at most 1.2 million bytes a file: the file has to make
        // way more than once, and still just two remain.
        for (var line = 0; line < 30; line++)
            AnalyticsEvent.PVP_Menu_NavEvent(new string('x', 100_000));
        BackgroundWriter.Finish();
        var files = new DirectoryInfo(DataFolder.Root).GetFiles("analytics*");
        Assert.Equal(2, files.Length);
        Assert.All(files, static file => Assert.InRange(file.Length, 1, 1_200_000));
    }

    /// <summary>
    /// Passing the folder of an earlier start continues with its saved data. The ticks let the
    /// start's own events go out before a test adds any.
    /// </summary>
    private static void Begin(string? folder = null)
    {
        var world = Startup.CreateWorld(seed: 1, folder);
        LastingObjects.Create();
        world.Tick(5);
    }

    /// <summary>
    /// The order matters: typeof(Enum) is itself no value type and needs its own case before the
    /// general one. What remains is taken for a collection and gets an empty array of its element
    /// type, so a parameter of another reference type needs a case here.
    /// </summary>
    private static object? Nothing(Type type) =>
        type == typeof(string) ? ""
        : type == typeof(LiveTournamentFacts) ? Live
        : type == typeof(Enum) ? GameMode.NONE
        : type.IsValueType ? Activator.CreateInstance(type)
        : Array.CreateInstance(type.GetElementType() ?? type.GenericTypeArguments[0], 0);

    internal static List<(string Name, Dictionary<string, string> Values)> Written(string sink)
    {
        // Lines are written in the background; without this, the latest might not be in the file
        // yet.
        BackgroundWriter.Finish();
        return
        [
            .. File.ReadLines(DataFolder.PathOf(AnalyticsFile.Name)).Select(static line => JsonElement.Parse(line))
                .Where(line => line.GetProperty("sink").GetString() == sink)
                .Select(static line => (line.GetProperty("event").GetString()!,
                    line.GetProperty("values").EnumerateObject().ToDictionary(static value => value.Name, static value => value.Value.ToString()))),
        ];
    }
}
