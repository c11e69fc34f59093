/*
 * Runs a game world against its own server and steers it through the fixtures of a season with key
 * presses and clock ticks. The waiting methods tick the world until a condition holds, and most
 * then let the screen settle for 30 ticks. Restart puts a new world on the same server, so later
 * reads through World see the restarted game. WalkOut, the innings and ComeBack make one round
 * from the fixtures to a match and back, and Play runs that round whole.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.Tests.Tournaments;

namespace Game.Tests.Career;

/// <summary>A veteran at the fixtures of a season, who uses nothing but the keys and whose game can be killed.</summary>
internal sealed class FixturePlayer : IDisposable
{
    private readonly StagedSeason staged;

    public FixturePlayer(string season, int wins = 0)
    {
        (staged, Server) = (new(season, wins), new(new EarlyInTheSeason()));
        // The first start is a restart too, so it needs the staged season and the server set
        // beforehand.
        Restart();
    }

    public OwnServer Server { get; }

    public World World { get; private set; } = null!;

    public ProfileManager Profile => ProfileManager.Instance;

    public SeasonModeData Season => StaticGameData.Instance.GetSeasonModeData()!;

    public SeasonRun Run => new(Season);

    public UISeasonModeFixture Screen => World.Scenes.FindFirst<UISeasonModeFixture>()!;

    public UiScreen? Top => UiScreenManager.pInstance!.pCurrentScreen;

    public (int Coins, int Gems, int Tokens, int Xp) Purse =>
        (Profile.GetCurrGrindCurrencyCnt(), Profile.GetCurrPremiumCurrencyCnt(), Profile.GetCurrPlayoffTokenCnt(), Profile.GetCurrUserXP());

    public void Dispose() => Server.Dispose();

    public (int Coins, int Gems, int Tokens, int Xp) GainSince((int Coins, int Gems, int Tokens, int Xp) before) =>
        (Purse.Coins - before.Coins, Purse.Gems - before.Gems, Purse.Tokens - before.Tokens, Purse.Xp - before.Xp);

    /// <summary>Kills the game, starts it again and goes to the fixtures, or to the list when the series is over.</summary>
    public void Restart()
    {
        World = Server.CreateWorld();
        GameScenes.Open(staged);
        // A finished series opens its list in place of the fixtures, so either screen ends the
        // wait.
        Until(() => Screen is { IsReady: true } || Top is UiSeasonAllSeasonList { IsReady: true });
        World.Tick(30);
    }

    public T Await<T>()
        where T : UiScreen
    {
        // The screen can be on top while the loading scene or a fade still covers it, so all three
        // conditions must hold before a key is pressed.
        Until(() => Top is T && World.Scenes.Find(SceneNames.Loading) == null && !MainContoller.pInstance.IsFading);
        World.Tick(30);
        return (T)Top!;
    }

    public T EnterTo<T>()
        where T : UiScreen
    {
        Press(Key.Enter);
        return Await<T>();
    }

    public void Press(Key key)
    {
        // The key stays down for one whole tick, so that the game sees both the press and the
        // release.
        World.Input.Press(key);
        World.Tick();
        World.Input.Release(key);
        World.Tick();
    }

    /// <summary>Presses Enter twice a second.</summary>
    public void EnterUntil(Func<bool> isSo) => Until(isSo, Key.Enter);

    public void Until(Func<bool> isSo, Key? key = null)
    {
        // Counting from 1 puts the first press at pass 30, never before the first wait. The test
        // fails after 90 seconds' worth of passes, and a pass that presses takes two ticks.
        for (var tick = 1; !isSo(); tick++)
        {
            Assert.True(tick < 90 * World.TicksPerSecond, $"Nothing happens on {Top?.Object.Name}.");
            if (key != null && tick % 30 == 0)
                Press(key.Value);
            else
                World.Tick();
        }
    }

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
        // A second innings follows only while the result says that just an innings is complete.
        do
            HomePlayer.PlayInnings(match, own, opponents);
        while (match.Game.Match.pResult == GameResult.INNING_COMPLETE);
        ComeBack(match.Game);
    }

    public void ComeBack(ModelMatch match)
    {
        match.Until(() => match.IsOver);
        match.Player.Destroy();
        // Loading has to appear before its end can be awaited.
        EnterUntil(() => World.Scenes.Find(SceneNames.Loading) != null);
        Until(() => Screen is { IsReady: true } && World.Scenes.Find(SceneNames.Loading) == null);
        World.Tick(30);
        GWManager.instance.WaitForReplies();
    }

    public bool Reads(string text)
    {
        var labels = new List<Label>();
        World.Scenes.FindAll(labels);
        return labels.Exists(label => label.IsActive && label.Text.Contains(text, StringComparison.Ordinal));
    }

    private sealed class EarlyInTheSeason : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => CareerPlayer.SeasonStart.AddDays(1);
    }
}
