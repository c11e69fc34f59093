using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Tests.Account;

namespace Game.Tests.Career;

/// <summary>A player at the door of the career, on a server whose clock he can move.</summary>
internal sealed class CareerPlayer : IDisposable
{
    /// <summary>A live season begins at this moment.</summary>
    public static readonly DateTime SeasonStart = new(2024, 1, 8, 0, 0, 0, DateTimeKind.Utc);

    private readonly StandingClock clock = new();
    private readonly Action arrive;

    /// <param name="isTaught">He has the career's tutorial behind him.</param>
    public CareerPlayer(int level, bool isTaught = true)
    {
        Server = new(clock);
        arrive = () =>
        {
            var step = Profile.IsPlayOffBowlingModeFtueCompleted();
            Veteran.Make(level);
            if (!isTaught)
                PlayerPrefsPlus.SetInt("KEY_PLAY_OFF_BOWLING_FTUE_COMPLETE", step);
        };
        Restart();
    }

    public OwnServer Server { get; }

    public World World { get; private set; } = null!;

    public ProfileManager Profile => ProfileManager.Instance;

    public SeasonModeData Live => StaticGameData.Instance.GetPlayOffModeData()!;

    public UiScreen? Top => UiScreenManager.pInstance!.pCurrentScreen;

    public int Tokens => Profile.GetCurrPlayoffTokenCnt();

    public void Dispose() => Server.Dispose();

    public SeasonModeData Series(string id) => StaticGameData.Instance.mSeasonModeData.Single(season => season.SeasonId == id);

    /// <summary>Kills the game, starts it again and goes to the career.</summary>
    public void Restart()
    {
        World = Server.CreateWorld();
        LastingObjects.Create();
        GWManager.instance.WaitForReplies();
        arrive();
        World.Scenes.Load(SceneNames.Home);
        Until(() => UiHome.Current is { IsReady: true });
        UiHome.Current!.OnClickSeason(isFromFixture: false);
        Until(() => Find<UiSeasonMainScreen>() is { IsReady: true });
        World.Tick(30);
    }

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

    public T? Find<T>()
        where T : Component => World.Scenes.FindFirst<T>();

    public List<T> All<T>()
        where T : Component
    {
        var found = new List<T>();
        World.Scenes.FindAll(found);
        return found.FindAll(static one => one.IsActive);
    }

    public T Await<T>()
        where T : UiScreen
    {
        Until(() => Top is T);
        World.Tick(90);
        return Assert.IsAssignableFrom<T>(Top);
    }

    public void Press(Key key)
    {
        World.Input.Press(key);
        World.Tick();
        World.Input.Release(key);
        World.Tick(20);
    }

    public void Until(Func<bool> isSo, Key? pressing = null)
    {
        for (var step = 0; !isSo(); step++)
        {
            Assert.True(step < (pressing == null ? 30 * World.TicksPerSecond : 100), $"Nothing happens on {Top?.Object.Name}, with the focus on {World.Ui.Focused?.Object.Name}.");
            if (pressing is { } key)
                Press(key);
            else
                World.Tick();
        }
    }

    public bool Reads(string text) => All<Label>().Exists(label => label.Text.Contains(text, StringComparison.Ordinal));

    private sealed class StandingClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = SeasonStart;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
