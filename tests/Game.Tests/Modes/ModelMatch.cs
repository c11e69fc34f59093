using Framework;
using Game.App.Scenes;
using Game.Data;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

/// <summary>
/// A real match without a window, played by the model player:
/// <c>using var match = new ModelMatch(new Friendly { First = TossDecision.BOWL, Overs = 20 }, seed); match.PlayInnings();</c>
/// </summary>
internal sealed class ModelMatch : IDisposable
{
    private const int LongestBallInTicks = 120 * World.TicksPerSecond;

    private GamePlayBase? match;

    /// <summary>Loads the match and stops where its first ball is awaited.</summary>
    /// <param name="friendly">Who plays whom, and for how long.</param>
    /// <param name="seed">Of the match, and of the player unless he is given.</param>
    /// <param name="player">Who is at the controls.</param>
    /// <param name="dataFolder">Where the match is kept; the next one with <paramref name="isResumed"/> goes on with it.</param>
    /// <param name="isResumed">Goes on from where the match was left.</param>
    public ModelMatch(Friendly? friendly = null, ulong seed = 1, ModelPlayer? player = null, string? dataFolder = null, bool isResumed = false)
        : this((friendly ?? new Friendly()) with { IsResumed = isResumed }, player ?? new ModelPlayer { Seed = seed }, seed, dataFolder) => AwaitBall();

    /// <summary>The same for a match of the star's story, played by a veteran. One that is saved in the folder goes on.</summary>
    public ModelMatch(LegendaryPlace place, ulong seed = 1, ModelPlayer? player = null, string? dataFolder = null)
        : this(new StagedLegend(place), player ?? new ModelPlayer { Seed = seed }, seed, dataFolder) => AwaitBall();

    /// <summary>The same with a fixture of a series: <c>new ModelMatch(new StagedFixture(GamePlayMode.BOTH)).PlayMatch()</c>.</summary>
    public ModelMatch(StagedFixture fixture, ulong seed = 1, ModelPlayer? player = null, string? dataFolder = null, bool isResumed = false)
        : this(fixture with { IsResumed = isResumed }, player ?? new ModelPlayer { Seed = seed }, seed, dataFolder) => Until(() => IsOver || IsBallAwaited);

    /// <summary>The same with a race against a rival.</summary>
    public ModelMatch(StagedRace race, ulong seed = 1, ModelPlayer? player = null, string? dataFolder = null)
        : this(race, player ?? new ModelPlayer { Seed = seed }, seed, dataFolder) => AwaitBall();

    /// <summary>Takes over the match that the screens of a running game have started.</summary>
    public ModelMatch(World world)
    {
        World = world;
        Player = new ModelPlayer { Seed = 1 }.TakeControls();
        AwaitBall();
    }

    private ModelMatch(IWayIn way, ModelPlayer player, ulong seed, string? dataFolder)
    {
        World = Startup.CreateWorld(seed, dataFolder);
        GameScenes.Open(way);
        Player = player.TakeControls();
    }

    public World World { get; }

    /// <summary>Switched off, he leaves the controls to the test.</summary>
    public Component Player { get; }

    /// <summary>Each innings has its own.</summary>
    public GamePlayBase Playing => Current!;

    public GamePlayFullMatch Match => (GamePlayFullMatch)Playing;

    public GamePlayLegendaryMode Legendary => (GamePlayLegendaryMode)Playing;

    public GamePlayVersusMode Race => (GamePlayVersusMode)Playing;

    public ScoreCard Card => Playing.mScoreCard;

    public Matchscore Score => Card.mScore;

    public CoreEngineInterfaceScript Engine => Playing.pGameManagerRef.mCoreEngineRef;

    /// <summary>Runs after every tick.</summary>
    public Action? Watch { get; set; }

    public bool IsOver => Current?.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER;

    private bool IsBallAwaited => Current is { pResult: GameResult.IN_PROGRESS, mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT };

    private GamePlayBase? Current => match is { IsAlive: true } ? match : match = World.Scenes.FindFirst<GamePlayBase>();

    public void Dispose() => Startup.End(World);

    /// <summary>Plays until the next ball is on the card, through whatever comes before it.</summary>
    public BallResultParameterStruct PlayBall()
    {
        if (Current?.pResult != GameResult.IN_PROGRESS)
            AwaitBall();
        var (playing, balls) = (Playing, Card.mSavedBallList.Count);
        Until(() => playing.mScoreCard.mSavedBallList.Count != balls || playing.pResult != GameResult.IN_PROGRESS);
        return Card.mCurrBallResultParameter;
    }

    /// <summary>Plays to the last ball of the innings, or of the next when one has just ended.</summary>
    public ScoreCard PlayInnings()
    {
        do
            PlayBall();
        while (Playing.pResult == GameResult.IN_PROGRESS);
        return Card;
    }

    /// <summary>Leaves the rest of the innings, or the next when one has just ended, to auto-play.</summary>
    /// <param name="target">What the side that bats has to reach; else what the match says.</param>
    public ScoreCard AutoPlayInnings(int? target = null)
    {
        AwaitBall();
        if (target is { } runs)
            Playing.pCurrMatchData._TargetScore = runs;
        SimulatorUtility.SimulateMatch(callback: null, SimulatorUtility.eSimulationType.FULL_INNINGS, Playing);
        return Card;
    }

    /// <summary>Plays until the match is over and its cards have been looked at.</summary>
    public GameResult PlayMatch()
    {
        while (Current?.pResult is null or GameResult.IN_PROGRESS or GameResult.INNING_COMPLETE)
            PlayInnings();
        Until(() => IsOver);
        return Playing.pResult;
    }

    /// <summary>Goes on until everybody is ready for a ball, or none comes any more.</summary>
    public void AwaitBall() => Until(() => IsBallAwaited || IsOver);

    public void Until(Func<bool> isSo)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            if (tick > LongestBallInTicks)
                throw new TimeoutException($"The match is stuck: {Where()}");
            World.Tick();
            Watch?.Invoke();
        }
    }

    private string Where() => Current is not { mScoreCard: not null } ? "it isn't loaded"
        : $"{Score.Overs} overs, {Playing.mCurrGamePlayState}, {Engine.currGameState}, {Engine.umpireInternalState}, screen {(Playing as IAwaitsScreens)?.AwaitedScreen}, "
            + $"paused {Engine.isPaused}, replay {Engine.isReplayOn}";
}
