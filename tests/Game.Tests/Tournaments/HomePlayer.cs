using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Tests.Modes;
using Game.Tournaments;

namespace Game.Tests.Tournaments;

/// <summary>A player at the home screen, his welcome claimed, who finds his way by keys and buttons.</summary>
internal sealed class HomePlayer : IDisposable
{
    public HomePlayer(string? dataFolder = null, bool isOffline = false)
    {
        World = Startup.CreateWorld(seed: 3, dataFolder);
        Game.Backend.GWManager.instance.IsUnplugged = isOffline;
        GameScenes.Open("own-home");
        Game.Data.StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = true;
        Await<UiHome>();
        while (Find<UiDialog>() is { } greeting)
        {
            Press(Key.Enter);
            Until(() => !greeting.IsAlive);
            World.Tick(30);
        }
    }

    /// <summary>In a world that the test has set up itself.</summary>
    public HomePlayer(World world) => World = world;

    public World World { get; }

    public void Dispose() => Startup.End(World);

    public T? Find<T>()
        where T : Component => World.Scenes.FindFirst<T>();

    public T Await<T>()
        where T : Component
    {
        Until(() => Find<T>() != null && World.Scenes.Find(SceneNames.Loading) == null && !MainContoller.pInstance.IsFading);
        World.Tick(30);
        return Find<T>()!;
    }

    /// <summary>Presses Enter, and waits for the screen to which that leads.</summary>
    public T EnterTo<T>()
        where T : Component
    {
        Press(Key.Enter);
        return Await<T>();
    }

    public void Press(Key key) => World.Strike(key);

    public void Until(Func<bool> isSo)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < 60 * World.TicksPerSecond, $"Nothing happens on {UiScreenManager.pInstance!.pCurrentScreen?.Object.Name}.");
            World.Tick();
        }
    }

    public bool Reads(string text)
    {
        var labels = new List<Label>();
        World.Scenes.FindAll(labels);
        return labels.Exists(label => label.Text == text);
    }

    /// <summary>From the own eleven to the first ball, with nothing but Enter.</summary>
    public DictatedMatch WalkOut()
    {
        EnterTo<UIOpponentPlayingXIManagementScreen>();
        return EnterMatch();
    }

    public DictatedMatch EnterMatch()
    {
        Press(Key.Enter);
        return new DictatedMatch(new ModelMatch(World));
    }

    /// <summary>Each side repeats its ball until the innings is over.</summary>
    public static void PlayInnings(DictatedMatch match, string own, string opponents)
    {
        match.Game.AwaitBall();
        var innings = match.Game.Match;
        while (innings.pResult == GameResult.IN_PROGRESS)
            match.Enter(innings.pBattingTeam.mIsUserTeam ? own : opponents);
    }

    /// <summary>Takes the controls back from the model, and goes through the last screens of the match.</summary>
    public MatchResultScreen AwaitResult(DictatedMatch match)
    {
        match.Game.Until(() => match.Game.IsOver);
        match.Game.Player.Destroy();
        World.Tick(60);
        var result = Find<MatchResultScreen>() ?? EnterTo<MatchResultScreen>();
        Until(() => result._BtnContinue.IsActive);
        return result;
    }
}
