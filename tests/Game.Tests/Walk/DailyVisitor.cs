using Framework;
using Framework.Input;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Modes;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>
/// Comes every day and plays some matches of one mode, in which the model player bats for him. He takes what he is given, buys nothing
/// and watches no video.
/// </summary>
internal abstract class DailyVisitor(int seed) : IDisposable
{
    private const int TicksToReadScreen = World.TicksPerSecond;

    private static readonly TimeSpan LongestBetweenMatches = TimeSpan.FromMinutes(4);

    private readonly Random chance = new(seed);
    private TimeSpan lastMatchEnded;
    private string lastDialog = "";

    public int DeadEnds { get; private set; }

    public IReadOnlyCollection<string> Findings => Game.Findings;

    protected WatchedGame Game { get; } = new(seed);

    /// <summary>The screen from which a match begins.</summary>
    protected abstract bool IsAtDoor { get; }

    protected abstract IWayIn Way { get; }

    protected static bool IsFree => !IsBetweenScenes && !Spotlight.IsShown && !RewardFlight.IsPlaying;

    protected bool HasTime => Game.TimePlayed - lastMatchEnded < LongestBetweenMatches;

    public void Dispose() => Game.Dispose();

    protected abstract void GoThroughDoor();

    protected void Come()
    {
        Game.Start(chance.Next(), () => GameScenes.Open(Way));
        lastMatchEnded = Game.TimePlayed;
    }

    /// <summary>One look at the screen and at most one press, or a whole match, which is returned.</summary>
    protected GamePlayBase? GoOn()
    {
        var match = IsBetweenScenes ? null : World.Current.Scenes.FindFirst<GamePlayBase>();
        if (match is { mCurrGamePlayState: not GamePlayState.STATE_GAME_OVER })
            return PlayOut(match);
        if (IsFree && IsAtDoor)
            GoThroughDoor();
        else if (!IsBetweenScenes && !RewardFlight.IsPlaying)
        {
            lastDialog = (Top as UiDialog)?._TextTitle?.Text ?? lastDialog;
            Game.Press(Key.Enter);
        }
        Game.Tick(TicksToReadScreen);
        Game.Inspect();
        if (!HasTime)
        {
            DeadEnds++;
            Game.Find($"He gets no further than {Place}; the last dialog was \"{lastDialog}\"");
        }
        return null;
    }

    protected void ReturnToDoor()
    {
        while (HasTime && !(IsFree && IsAtDoor))
            GoOn();
    }

    private GamePlayBase PlayOut(GamePlayBase match)
    {
        var model = new ModelPlayer { Seed = (ulong)chance.Next() }.TakeControls();
        while (match.mCurrGamePlayState != GamePlayState.STATE_GAME_OVER)
            Game.Tick(World.TicksPerSecond);
        model.Destroy();
        World.Current.Input.ReleaseAll();
        lastMatchEnded = Game.TimePlayed;
        return match;
    }
}
