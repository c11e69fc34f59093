/*
 * Maps the names that can follow "--screen" to objects whose Enter brings up that part of the
 * game. Entries of the same type differ in their arguments: a step to take on the home screen, a
 * scene name, or the staged state set by an initialiser. Plain is the simplest kind, which runs an
 * optional preparation and then loads one scene. The private methods are the steps of entries that
 * need two calls in a fixed order.
 */
using Game.App.Screens;
using Game.Events;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Pvp;
using Game.Tournaments;

namespace Game.Launch;

/// <summary>What "--screen NAME" opens.</summary>
public static class WaysIn
{
    /// <summary>As a player comes in, past the splash.</summary>
    public static readonly IWayIn Start = new Plain(SceneNames.Bootstrapper);

    /// <summary>
    /// Start has to stay declared above this table: static fields are set in the order of the text,
    /// and "start" would otherwise hold null. Names are matched with their exact case. A name
    /// written twice raises no error here, because the indexer form lets the later entry replace
    /// the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, IWayIn> ByName = new Dictionary<string, IWayIn>
    {
        ["start"] = Start,
        ["own-home"] = new Plain(SceneNames.Home, static () => StaticGameData.Instance.FetchInitiaLaunchData()),
        ["tutorial"] = new Plain(SceneNames.Match, ChooseTutorial, StagesPlayer: true),
        ["nets"] = new Plain(SceneNames.Match, static () => Nets.Choose()),

        ["home"] = new HomeVisit(),
        ["store"] = new HomeVisit(HomeEntries.Store.Open),
        ["cards"] = new HomeVisit(HomeEntries.Cards.Open),
        ["inbox"] = new HomeVisit(HomeEntries.Inbox.Open),
        ["daily"] = new HomeVisit(HomeEntries.Daily.Open),
        ["presets"] = new HomeVisit(HomeEntries.Presets.Open),

        ["toss"] = new Friendly { First = TossDecision.NONE },
        ["match"] = new Friendly(),
        ["bowling"] = new Friendly { First = TossDecision.BOWL },
        ["league"] = new HomeVisit(HomeEntries.OfflineLeague.Open),
        ["tournaments"] = new HomeVisit(HomeEntries.Tournaments.Open),
        ["standings"] = new StagedCup(TournamentType.PREMIER2020, "WWLWT", UITournamentMainMenuScreen.Page.Standings),

        ["timeline"] = new HomeVisit(StagedStory.Show),
        ["young"] = new StagedLegend(new(0, 0)),
        ["prime"] = new StagedLegend(new(5, 0)),
        ["senior"] = new StagedLegend(new(11, 0)),

        ["pvp-newcomer"] = new StagedSquad(UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION) { IsTaught = false },
        ["pvp-team"] = new StagedSquad(UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION),
        ["pvp-squad"] = new StagedSquad(UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION),
        ["friends-squad"] = new StagedSquad(UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION) { Mode = GameMode.LOBBY },
        ["rivals"] = new StagedPvp(static home => home.OnClickPvpLobby()),
        ["pvp"] = new StagedPvp(static home => home.OnClickPvp()) { HasPlayed = true },
        ["pvp-champions"] = new StagedPvp(static home => home.OnClickPvpChampions()) { HasPlayed = true },
        ["hall-of-fame"] = new StagedPvp(OpenHallOfFame) { HasPlayed = true },
        ["pvp-entry"] = new StagedPvp(static home => home.OnClickPvpEntry()) { Streak = 3 },
        ["pvp-opponent"] = new StagedPvp(static home => home.OnClickPvpMatchMaking()),
        ["pvp-match"] = new StagedRace(),
        ["pvp-lesson"] = new StagedRace { Overs = 1, Runs = 6, IsFirst = true },
        ["pvp-result"] = new StagedPvp { Result = GameResult.WON, Streak = 3 },
        ["pvp-lost"] = new StagedPvp { Result = GameResult.LOST, Streak = 5 },
        ["friends"] = new HomeVisit(StagedRoom.Enter),
        ["versus"] = new HomeVisit(StagedRoom.Show),
        ["room-match"] = new StagedRace { Mode = GameMode.LOBBY },
        ["esports"] = new StagedEsports(),
        ["events"] = new StagedEvent(static home => home.OnClickEvents()),
        ["event"] = new StagedEvent(static home => home.OnClickEventLeaderBoard()),
        ["event-ladder"] = new StagedEvent(static home => home.OnClickEventLeaderBoard()) { Trophies = 70, PointsBefore = 30, Points = 190 },
        ["event-board"] = new StagedEvent(ShowEventBoard) { Trophies = 70 },
        ["line-up"] = new StagedEvent(static home => home.OnClickEventCricketerSelection()),
        ["event-match"] = new StagedEvent(),
        ["event-won"] = new StagedEvent { Result = GameResult.WON },
        ["event-lost"] = new StagedEvent { Result = GameResult.LOST },
        ["live"] = new StagedEvent(static home => home.OnClickLiveTournament()),
        ["live-match"] = new StagedEvent(static home => home.OnClickLiveTournamentEvenetTile()) { IsLive = true },

        ["career"] = new HomeVisit(HomeEntries.Career.Open),
        ["fixtures"] = new StagedSeason("LANTERN", Wins: 1),
        ["season-toss"] = new StagedFixture(GamePlayMode.BOTH),
        ["season-batting"] = new StagedFixture(GamePlayMode.BATTING),
        ["season-bowling"] = new StagedFixture(GamePlayMode.BOWLING),
        ["batting-lesson"] = new StagedFixture(GamePlayMode.BATTING) { WithLessons = true },
        ["bowling-lesson"] = new StagedFixture(GamePlayMode.BOWLING) { WithLessons = true },
    };

    /// <summary>
    /// Goes through the PvP click first and then opens the hall of fame, so both have run by the
    /// time the entry's step returns.
    /// </summary>
    private static void OpenHallOfFame(UiHome home)
    {
        home.OnClickPvp();
        UiPvpHOF.Open();
    }

    /// <summary>
    /// Ends on another page of the screen that "event" opens: the same click comes first, and then
    /// the page is switched.
    /// </summary>
    private static void ShowEventBoard(UiHome home)
    {
        home.OnClickEventLeaderBoard();
        // The click above must already have put the board into a scene. The exclamation mark only
        // quiets the compiler, so a board that isn't found ends in a null reference here.
        World.Current.Scenes.FindFirst<UiEventLeaderBoard>()!._Pages.Chosen = 1;
    }

    /// <summary>
    /// Serves as the preparation of "tutorial", so it runs before Plain loads the match scene. The
    /// launch data is fetched first, and the choice of the tutorial follows it.
    /// </summary>
    private static void ChooseTutorial()
    {
        StaticGameData.Instance.FetchInitiaLaunchData();
        LoadHome.ChooseTutorial();
    }

    /// <summary>
    /// Without a Prepare the scene is simply loaded, as for "start". Enter doesn't read
    /// StagesPlayer, so that flag changes nothing in what happens here.
    /// </summary>
    private sealed record Plain(string Scene, Action? Prepare = null, bool StagesPlayer = false) : IWayIn
    {
        public void Enter()
        {
            // The preparation comes before the load, so what it chooses is in place when the scene
            // is asked for. If it throws, the scene isn't loaded.
            Prepare?.Invoke();
            World.Current.Scenes.Load(Scene);
        }
    }
}
