/*
 * Drives one career player through the game's real screens on a server that outlives the game. The
 * constructor builds the server on a movable clock and calls Restart, which makes a new World and
 * runs the arrive action that leads to the starting place. AtDoor and AtFixtures differ in that
 * action and in the starting time. Later calls to Restart repeat it, so the test finds itself at
 * the same door with whatever progress was kept. The properties read the current singletons and
 * screens at each use, and so follow a restart.
 */
using Framework;
using Framework.Input;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.Tests.Tournaments;

namespace Game.Tests.Career;

/// <summary>A player in the career, whose game can be killed, on a server whose clock he can move.</summary>
internal sealed class CareerPlayer : AnyPlayer, IDisposable
{
    /// <summary>A live season begins at this moment.</summary>
    public static readonly DateTime SeasonStart = new(2024, 1, 8, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The server runs on this same clock, so moving it moves the server's time too.
    /// </summary>
    private readonly StandingClock clock;
    private readonly Action<CareerPlayer> arrive;

    /// <summary>
    /// The order matters: the server needs the clock, and Restart needs the server and the arrive
    /// action.
    /// </summary>
    private CareerPlayer(DateTime now, Action<CareerPlayer> arrive)
    {
        (clock, this.arrive) = (new() { Now = now }, arrive);
        Server = new(clock);
        Restart();
    }

    public OwnServer Server { get; }

    /// <summary>
    /// Replaced by each Restart. A match or screen taken from an earlier World belongs to the
    /// killed game.
    /// </summary>
    public World World { get; private set; } = null!;

    public ProfileManager Profile => ProfileManager.Instance;

    public SeasonModeData Live => StaticGameData.Instance.GetPlayOffModeData()!;

    /// <summary>The one that he has chosen.</summary>
    public SeasonModeData Season => StaticGameData.Instance.GetSeasonModeData()!;

    public SeasonRun Run => new(Season);

    /// <summary>
    /// Null while the fixtures aren't open, despite the mark that says otherwise. Code that waits
    /// for it should test it with a pattern.
    /// </summary>
    public UISeasonModeFixture Screen => Find<UISeasonModeFixture>()!;

    public int Tokens => Profile.GetCurrPlayoffTokenCnt();

    public (int Coins, int Gems, int Tokens, int Xp) Purse => (Profile.GetCurrGrindCurrencyCnt(), Profile.GetCurrPremiumCurrencyCnt(), Tokens, Profile.GetCurrUserXP());

    /// <param name="isTaught">He has the career's tutorial behind him.</param>
    public static CareerPlayer AtDoor(int level, bool isTaught = true) => new(SeasonStart, player =>
    {
        LastingObjects.Create();
        // Read before the veteran is made and written back afterwards for a player who isn't
        // taught, so that he keeps his own step in the tutorial. As this runs at each restart, a
        // step he has reached since is kept as well.
        var step = player.Profile.IsPlayOffBowlingModeFtueCompleted();
        Veteran.Make(level);
        if (!isTaught)
            PlayerPrefsPlus.SetInt("KEY_PLAY_OFF_BOWLING_FTUE_COMPLETE", step);
        player.World.Scenes.Load(SceneNames.Home);
        player.Until(static () => UiHome.Current is { IsReady: true });
        UiHome.Current!.OnClickSeason(isFromFixture: false);
        player.Until(() => player.Find<UiSeasonMainScreen>() is { IsReady: true });
    });

    /// <summary>A veteran. Once the series is over, a restart takes him to the list.</summary>
    public static CareerPlayer AtFixtures(string season, int wins = 0) => new(SeasonStart.AddDays(1), player =>
    {
        GameScenes.Open(new StagedSeason(season, wins));
        // A series that is over leads to the list instead of the fixtures, so either one ends the
        // wait.
        player.Until(() => player.Screen is { IsReady: true } || player.Top is UiSeasonAllSeasonList { IsReady: true });
    });

    public void Dispose() => Server.Dispose();

    public SeasonModeData Series(string id) => StaticGameData.Instance.mSeasonModeData.Single(season => season.SeasonId == id);

    public (int Coins, int Gems, int Tokens, int Xp) GainSince((int Coins, int Gems, int Tokens, int Xp) before) =>
        (Purse.Coins - before.Coins, Purse.Gems - before.Gems, Purse.Tokens - before.Tokens, Purse.Xp - before.Xp);

    /// <summary>Kills the game, starts it again and goes to where he began.</summary>
    public void Restart()
    {
        // World must be set before arrive runs, since that action loads scenes and waits through
        // it. The 30 ticks afterwards let the screen settle.
        World = Server.CreateWorld();
        arrive(this);
        World.Tick(30);
    }

    /// <summary>
    /// Moving the clock alone would not tell the running game, so the timer is handed the new time
    /// in Unix seconds and updated before two ticks pass.
    /// </summary>
    public void Wait(TimeSpan time)
    {
        clock.Now += time;
        GlobalTimer.Instance.OnGetTimeSuccess(clock.GetUtcNow().ToUnixTimeSeconds());
        GlobalTimer.Instance.UpdateProperties(error: false);
        World.Tick(2);
    }

    /// <summary>Opens the list of series, and declines what is offered there.</summary>
    public UISeriesTile TileOf(string series)
    {
        if (Top is UiSeasonMainScreen door)
            door.BtnSeasonSelection(0);
        World.Tick(30);
        if (Top is UiDialog)
            Press(Key.Escape);
        Await<UiSeasonAllSeasonList>();
        return All<UISeriesTile>().Single(tile => tile.Season!.SeasonId == series);
    }

    public SeasonModeTeam Club(int id) => All<SeasonModeTeam>().Single(tile => tile._TeamID == id);

    /// <summary>From the door to the fixtures.</summary>
    public void EnterLiveSeason(int club)
    {
        Find<UISeasonTile>()!.BtnTileClick();
        var screen = Await<UISeasonModeTeamSelection>();
        Club(club).OnClick();
        screen.OnNextClick();
        Await<UiDialog>();
        EnterTo<UISeasonModeFixture>();
    }

    /// <summary>
    /// Starts from the fixtures and leaves through the target screen. The match returned is tied to
    /// the current World.
    /// </summary>
    public ModelMatch WalkOut()
    {
        EnterTo<UISeasonModeTargetScreen>();
        Press(Key.Enter);
        return new(World);
    }

    /// <summary>Plays the next fixture, each side repeating its ball, and comes back to the fixtures.</summary>
    public void Play(string own, string opponents)
    {
        var match = new DictatedMatch(WalkOut());
        // One innings is played at a time, and the loop goes on for as long as the result says
        // that only an innings is complete.
        do
            HomePlayer.PlayInnings(match, own, opponents);
        while (match.Game.Match.pResult == GameResult.INNING_COMPLETE);
        ComeBack(match.Game);
    }

    public void ComeBack(ModelMatch match)
    {
        match.Until(() => match.IsOver);
        match.Player.Destroy();
        // Seeing the loading scene come shows that the match is being left. After that the
        // fixtures count as reached only when their screen is ready and the loading scene is gone.
        EnterUntil(() => World.Scenes.Find(SceneNames.Loading) != null);
        Until(() => Screen is { IsReady: true } && World.Scenes.Find(SceneNames.Loading) == null);
        World.Tick(30);
        // Requests sent on the way back are answered before the caller reads the profile or goes
        // on.
        GWManager.instance.WaitForReplies();
    }
}
