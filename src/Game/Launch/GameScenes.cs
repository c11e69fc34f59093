using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Presentation.Stadiums;
using Game.Tournaments;

namespace Game.Launch;

/// <summary>Every scene of the game by its name, and the ways straight into one.</summary>
public static class GameScenes
{
    /// <summary>The scenes that the game can switch to. The loading scene leaves once their <see cref="CommonLevel"/> is ready.</summary>
    private static readonly Dictionary<string, Action<Scene>> Places = new()
    {
        [SceneNames.Startup] = static _ =>
        {
            var place = new SceneObject("Start");
            place.AddComponent<ImportCSVfile>();
            place.AddComponent<LoadHome>();
        },
        [SceneNames.Home] = HomeScene.Build,
        [SceneNames.Match] = MatchScene.Build,
    };

    /// <summary>What "--screen NAME" opens.</summary>
    private static readonly Dictionary<string, Action> WaysIn = new()
    {
        ["start"] = static () => World.Current.Scenes.Load(SceneNames.Bootstrapper),
        ["own-home"] = static () =>
        {
            StaticGameData.Instance.FetchInitiaLaunchData();
            World.Current.Scenes.Load(SceneNames.Home);
        },
        ["home"] = static () => Visit(null),
        ["hub"] = static () => Visit(null),
        ["timeline"] = static () => Visit(HomeEntries.Legendary with { Open = StagedStory.Show }),
        ["tournaments"] = static () => Visit(HomeEntries.Tournaments),
        ["standings"] = static () => Stage(new StagedCup(TournamentType.PREMIER2020, "WWLWT", UITournamentMainMenuScreen.Page.Standings)),
        ["fixtures"] = static () => Stage(new StagedSeason("LANTERN", Wins: 1)),
        ["career"] = static () => Visit(HomeEntries.Career),
        ["league"] = static () => Visit(HomeEntries.OfflineLeague),
        ["store"] = static () => Visit(HomeEntries.Store),
        ["cards"] = static () => Visit(HomeEntries.Cards),
        ["inbox"] = static () => Visit(HomeEntries.Inbox),
        ["daily"] = static () => Visit(HomeEntries.Daily),
        ["presets"] = static () => Visit(HomeEntries.Presets),
        ["tutorial"] = static () =>
        {
            StaticGameData.Instance.FetchInitiaLaunchData();
            LoadHome.ChooseTutorial();
            World.Current.Scenes.Load(SceneNames.Match);
        },
        ["nets"] = static () =>
        {
            Nets.Choose();
            World.Current.Scenes.Load(SceneNames.Match);
        },
        ["match"] = static () => Play(new Friendly()),
        ["bowling"] = static () => Play(new Friendly { First = TossDecision.BOWL }),
        ["young"] = static () => Play(new LegendaryPlace(0, 0)),
        ["prime"] = static () => Play(new LegendaryPlace(5, 0)),
        ["senior"] = static () => Play(new LegendaryPlace(11, 0)),
        ["toss"] = static () => Play(new Friendly { First = TossDecision.NONE }),
        ["season-batting"] = static () => Play(new StagedFixture(GamePlayMode.BATTING)),
        ["season-bowling"] = static () => Play(new StagedFixture(GamePlayMode.BOWLING)),
        ["batting-lesson"] = static () => Play(new StagedFixture(GamePlayMode.BATTING) { WithLessons = true }),
        ["bowling-lesson"] = static () => Play(new StagedFixture(GamePlayMode.BOWLING) { WithLessons = true }),
        ["season-toss"] = static () => Play(new StagedFixture(GamePlayMode.BOTH)),
    };

    /// <summary>The names that <see cref="Open(string)"/> knows.</summary>
    public static IReadOnlyCollection<string> Names => WaysIn.Keys;

    /// <summary>That way in stages a player of its own, and leaves the real one's data alone.</summary>
    public static bool IsVisit(string? name) => name is not (null or "start" or "own-home" or "nets" or "match" or "bowling" or "toss");

    public static void Define(World world)
    {
        // Read now: without these two no scene would ever come, and none could say why.
        var (splash, loading) = (world.Ui.Templates.Get("Splash"), world.Ui.Templates.Get("Loading"));
        world.Scenes.Define(SceneNames.Bootstrapper, _ => splash.Create());
        world.Scenes.Define(SceneNames.Loading, _ => loading.Create());
        world.Scenes.Define(SceneNames.Welcome, _ => world.Ui.Templates.Get("Welcome").Create());
        foreach (var (name, build) in Places)
            Define(world, name, build);
        foreach (var stadium in StadiumScene.Names)
            world.Scenes.Define(stadium, StadiumScene.Build);
    }

    /// <summary>A scene to switch to. When it can't be built the player is told, and taken home.</summary>
    internal static void Define(World world, string name, Action<Scene> build) => world.Scenes.Define(name, scene =>
    {
        try
        {
            build(scene);
        }
        catch (Exception fault)
        {
            BrokenScene.Leave(scene, fault);
        }
        if (!scene.Objects.Any(static place => place.IsAlive && place.GetComponent<CommonLevel>() != null))
            new SceneObject("Level").AddComponent<CommonLevel>();
    });

    /// <summary>Begins the game as a player does: on a new computer he is first asked for his consent.</summary>
    public static void Begin()
    {
        if (LoadStartupScenePermission.HasConsent)
            Open("start");
        else
            World.Current.Scenes.Load(SceneNames.Welcome);
    }

    /// <summary>Begins the game there.</summary>
    public static void Open(string name)
    {
        LastingObjects.Create(waitForSignIn: name != "start");
        WaysIn[name]();
    }

    /// <summary>Begins the game with that match, new or from where it was left.</summary>
    public static void Open(Friendly match, bool isResumed = false)
    {
        LastingObjects.Create();
        Play(match, isResumed);
    }

    /// <summary>Begins the game with that match of the star's story, for a player who has come far enough. It costs no energy.</summary>
    public static void Open(LegendaryPlace match)
    {
        LastingObjects.Create();
        Play(match);
    }

    public static void Open(StagedFixture fixture, bool isResumed = false)
    {
        LastingObjects.Create();
        Play(fixture, isResumed);
    }

    /// <summary>Begins the game in that tournament.</summary>
    public static void Open(StagedCup cup)
    {
        LastingObjects.Create();
        Stage(cup);
    }

    /// <summary>Begins the game at the fixtures of that season.</summary>
    public static void Open(StagedSeason season)
    {
        LastingObjects.Create();
        Stage(season);
    }

    private static void Stage(StagedSeason season) => Visit(HomeEntries.Career with { Open = season.Show });

    private static void Stage(StagedCup cup) => Visit(HomeEntries.Tournaments with { Open = cup.Show });

    /// <summary>The home screen of a player who has come far enough, and from there that entry.</summary>
    private static void Visit(HomeEntry? entry)
    {
        if (Veteran.MayBeMade)
            Veteran.Make();
        World.Current.Scenes.Load(SceneNames.Home);
        if (entry != null)
            MainContoller.pInstance.StartTask(Enter());

        IEnumerator<Wait> Enter()
        {
            yield return Wait.For(static () => UiHome.Current is { IsReady: true });
            entry.Open(UiHome.Current!);
        }
    }

    private static void Play(LegendaryPlace match)
    {
        if (Veteran.MayBeMade)
            Veteran.Make();
        var (data, player) = (StaticGameData.Instance, ProfileManager.Instance);
        data.FetchBeforeAnyModeClickRelatedData();
        data.FetchLegendaryRelatedData();
        player.InitLegendaryProgressionData();
        player.SetIndex(match.Set, match.Item);
        (player.mCurrGameMode, player.mCurrPlayingMatchData) = (GameMode.LEGEND, match.Match);
        data.SetCurretnSceneAsBallphysicsStatus(true);
        World.Current.Scenes.Load(SceneNames.Match);
    }

    private static void Play(Friendly match, bool isResumed = false)
    {
        if (isResumed)
            match.Resume();
        else
            match.Choose();
        LoadMatch();
    }

    private static void Play(StagedFixture fixture, bool isResumed = false)
    {
        fixture.Choose(isNew: !isResumed);
        LoadMatch();
    }

    private static void LoadMatch()
    {
        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(true);
        World.Current.Scenes.Load(SceneNames.Match);
    }
}
