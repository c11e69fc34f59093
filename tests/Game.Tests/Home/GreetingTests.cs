/*
 * Tests check which greetings meet a player at home, in which order, and how many at one return.
 * Play brings about what he has done, such as a level or a rank, and switches to the home scene;
 * Meet then closes one greeting after another and returns their names as words. What_is_owed
 * strings several such returns together for one account, so each step depends on those before it.
 * The other tests replace single greetings with ToldBy to make them fail or repeat.
 */
using Framework;
using Framework.Input;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Data;
using Game.Home;
using Game.Match;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Game.Tournaments;

namespace Game.Tests.Home;

/// <summary>What meets a player each time that he comes home, and that nothing does elsewhere.</summary>
public sealed class GreetingTests : IDisposable
{
    /// <summary>
    /// From the name of a popup's prefab to the word used in the expected lists. A popup that is
    /// missing here is not recognised, so Meet leaves it open and fails at MostTicks.
    /// </summary>
    private static readonly Dictionary<string, string> Words = new()
    {
        ["PfLevelUpPopup"] = "level",
        ["PfEventUnlockedPopup"] = "events",
        ["PfQMTLevelUpPopup"] = "rank",
        ["PfDailyRewardPopup"] = "daily reward",
        ["PfQMTWelcomeRewardPopup"] = "welcome",
        ["PfCommentarySelectionOnlyOnce"] = "commentator",
    };

    /// <summary>
    /// The most ticks that one Meet may take, so a popup that will not close ends in a message and
    /// not in an endless loop.
    /// </summary>
    private const int MostTicks = 3600;

    private readonly OwnServer server = new();
    private readonly HomePlayer home;

    public GreetingTests()
    {
        home = new(server.CreateWorld());
        Launch.GameScenes.Open("own-home");
        ReturningPlayer.SkipLessons();
        UiHome.RecommendStory();
        GWHelper.Instance.SetDisplayName("Opener7", null);
    }

    private static ProfileManager Player => ProfileManager.Instance;

    public void Dispose() => server.Dispose();

    /// <param name="way">What he comes from and what he has reached there, and what meets him at home.</param>
    [Theory]
    [InlineData(
        "tutorial > commentator, hand", "story > daily reward", "story, level 3 > level, hand",
        "quick match, rank 1 > welcome, rank", "story, level 6 > level, events", "story > ")]
    [InlineData("tutorial > commentator, hand", "quick match, rank 1 > welcome, rank", "quick match > daily reward", "cup > ")]
    [InlineData("tutorial > commentator, hand", "friend > daily reward", "friend > ", "friend, rank 1 > welcome, rank")]
    public void What_is_owed_comes_at_once_and_of_the_rest_one_thing_at_each_return(params string[] way)
    {
        // Each step reads "done > met". An empty right side, as in "story > ", means that nothing
        // may come.
        foreach (var (done, expected) in way.Select(static step => step.Split(" > ") is [var done, var met] ? (done, met) : default))
        {
            Play(done);
            // The step stands on both sides, so that a failure says at which return it happened.
            Assert.Equal($"{done}: {expected}", $"{done}: {string.Join(", ", Meet())}");
        }
    }

    [Fact]
    public void Who_goes_past_the_tiles_to_his_first_tournament_gets_its_tickets_there()
    {
        // Rank 1 makes the welcome due, and the lobby mode brings him back to a place where
        // nothing greets him. The tickets must then be handed over on the way into the tournament.
        Player.SetTournamentCurrRank(1, true, null);
        Player.mCurrGameMode = GameMode.LOBBY;
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        Visitor.AwaitHome();
        UiHome.Current!.OnClickTournament();
        home.Await<QMTModeRewardPopup>().ButtonClick(UiDialog.BTN_OK);
        Assert.Equal(2000, Player.GetTournamentTickets());
    }

    [Fact]
    public void One_that_fails_keeps_no_other_away()
    {
        // One greeting breaks while it is told, the other while it is asked whether it is due.
        // Both kinds of failure must leave the rest of the walk intact and still be recorded in
        // Faults.
        Greetings.EventPrize.ToldBy(static () => true, static () => throw new InvalidDataException("Half of the prize is missing."));
        Greetings.Milestone.ToldBy(static () => throw new InvalidDataException("Nobody knows the event."), static () => { });
        Play("tutorial");
        Assert.Equal(["commentator", "hand"], Meet());
        Assert.NotEmpty(Faults.Take());
    }

    /// <summary>
    /// Reflection finds the greetings declared as public fields of Greetings. One that is added
    /// there but forgotten in All fails here.
    /// </summary>
    [Fact]
    public void None_is_left_out_of_the_walk() =>
        Assert.Equal(
            typeof(Greetings).GetFields().Select(static field => field.GetValue(null)).OfType<Greeting>().ToHashSet(),
            Greetings.All.ToHashSet());

    [Fact]
    public void The_store_offers_something_only_where_nothing_else_has_come()
    {
        Play("tutorial");
        Meet();
        ReturningPlayer.Arrive();
        var prizes = 2;
        // Due twice: telling it counts prizes down, and closing it asks for the next greeting
        // through TellMore.
        Greetings.EventPrize.ToldBy(() => prizes > 0, () => Dialogs.Tell("KEY_ALERT", $"{prizes--}", static () => UiHome.TellMore(Greetings.EventPrize)));
        // Not every match makes an offer due, so matches are finished until the flag is up, ten at
        // most.
        for (var match = 0; match < 10 && !Player.GetMatchFinishedFlag(); match++)
            Player.SetMatchFinishedFlag();
        UiHome.Current!.OnClickHome();
        Visitor.Until(() =>
        {
            home.Find<UiDialog>()?.ButtonClick(UiDialog.BTN_BACK);
            return prizes == 0 && UiHome.IsQuiet;
        });
        // The prizes have taken up this return, so the offer must hold back. It comes after the
        // next way out and home.
        home.World.Tick(300);
        Assert.Null(home.Find<UiDialog>());

        UiHome.Current.OnClickPlayerCards();
        UiHome.Current.OnClickHome();
        home.World.Tick(300);
        Assert.NotNull(home.Find<UiDialog>());
    }

    /// <summary>
    /// Takes the step apart by its words: "story, level 3" finishes a match and adds just the XP
    /// still missing for level 3. Level and rank are read from the last character, so they can have
    /// one digit only.
    /// </summary>
    private void Play(string done)
    {
        if (done != "tutorial")
            Player.SetMatchFinishedFlag();
        Player.UpdateMatchFinishedFlag();
        if (done.Contains("level", StringComparison.Ordinal))
            Player.AddXp(LevelProgress.RowOf(done[^1] - '0').mUserXPRequired - Player.GetCurrUserXP());
        if (done.Contains("rank", StringComparison.Ordinal))
            Player.SetTournamentCurrRank(done[^1] - '0', true, null);

        var isWithFriend = done.StartsWith("friend", StringComparison.Ordinal);
        Player.mCurrGameMode = isWithFriend ? GameMode.LOBBY : GameMode.NONE;
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        Visitor.AwaitHome();
        if (!isWithFriend)
            return;
        // From a friend's match he does not land on the tiles. Nothing may greet him there, and
        // the walk home is a click of its own.
        home.World.Tick(300);
        Assert.Null(home.Find<UiDialog>());
        UiHome.Current!.OnClickHome();
    }

    /// <summary>
    /// A popup that is closing no longer counts, so its last frames are not taken for a new
    /// greeting.
    /// </summary>
    private string? OnTop() => home.Top switch
    {
        UiDialog { IsClosing: false } popup => Words.GetValueOrDefault(popup.Object.Name.Replace("(Clone)", "", StringComparison.Ordinal)),
        UiHome when Spotlight.IsShown => "hand",
        _ => null,
    };

    /// <summary>Goes on from each, until nothing has come for a while or he has been led away.</summary>
    private List<string> Meet()
    {
        var met = new List<string>();
        var ticks = 0;
        // Ends after 90 quiet ticks in a row, since one that is not quiet sets the count back to
        // 0, or when the tiles are gone because a greeting has led elsewhere.
        for (var quiet = 0; quiet < 90 && UiHome.Current!.IsHomeMiddlebarActive(); quiet = UiHome.IsQuiet ? quiet + 1 : 0)
        {
            Assert.True(ticks++ < MostTicks, $"{home.Top?.Object.Name} stays open. A new popup needs a word among {nameof(Words)}.");
            home.World.Tick();
            if (OnTop() is not { } greeting)
                continue;
            // A greeting may stay on top through several rounds of the loop and is noted once.
            if (met.LastOrDefault() != greeting)
                met.Add(greeting);
            home.World.Tick(30);
            if (OnTop() == greeting)
                home.Press(greeting == "events" ? Key.Escape : Key.Enter);
        }
        // The hand leads on, into the first lesson.
        home.World.Tick(60);
        home.EnterUntil(static () => !Spotlight.IsShown);
        return met;
    }
}
