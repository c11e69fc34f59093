using Framework.Input;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>
/// Plays a match as a fair player would, with keys and mouse and nothing else: for pictures, tests and measurements.
/// He has chance of his own, so that the match draws the same whether he plays or a person.
/// </summary>
public sealed class ModelPlayer : Component
{
    /// <summary>He looks at a screen for so many ticks before he presses Enter, or does again.</summary>
    private const int TicksToRead = 12;

    private readonly RandomSource chance = new(seed: 0);
    private GamePlayFullMatch? match;
    private ModelBatting? batting;
    private ModelRunning? running;
    private ModelBowling? bowling;
    private int idleTicks;

    /// <summary>Seconds by which he is early or late, with the bat and on the bowler's needles: the standard deviation.</summary>
    public float TimingError { get; init; } = 0.06f;

    /// <summary>How often he goes over the top. Left out, he goes by the state of the match.</summary>
    public float? LoftShare { get; init; }

    /// <summary>Otherwise he hits anywhere, whoever stands there.</summary>
    public bool FindsGaps { get; init; } = true;

    /// <summary>He bowls without a thought of line and length, and stops the needles anywhere.</summary>
    public bool Sprays { get; init; }

    /// <summary>He skips replays and signals.</summary>
    public bool IsInAHurry { get; init; } = true;

    public ulong Seed { get; init; } = 1;

    /// <summary>A normally distributed error of his timing, in seconds.</summary>
    internal float DrawError() =>
        TimingError * MathF.Sqrt(-2 * MathF.Log(1 - chance.Range(0f, 0.9999f))) * MathF.Cos(chance.Range(0, MathF.Tau));

    protected override void Created() => chance.Seed(Seed);

    protected override void AfterTick()
    {
        if (match is not { IsAlive: true } && !Join())
            return;
        var engine = match!.pGameManagerRef.mCoreEngineRef;
        if (match.AwaitedScreen != null || engine.isPaused)
        {
            Nudge(Key.Enter);
        }
        else if (engine.isReplayOn || engine.currGameState == CEI_GAMESTATE.UMPIRE_STATE || engine._TimeLineManager._IsInGameCinematic
            || match.pGameManagerRef._RefBallPathController!.IsTracking)
        {
            if (IsInAHurry)
                Nudge(Key.Space);
        }
        else if (match.mCurrGamePlayState is GamePlayState.STATE_WAIT_FOR_USER_INPUT or GamePlayState.STATE_IN_CORE_LOOP)
        {
            Play();
        }
    }

    protected override void Disabled() => running?.Leave();

    private bool Join()
    {
        match = World.Current.Scenes.FindFirst<GamePlayFullMatch>();
        if (match == null)
            return false;
        running?.Leave();
        (batting, running, bowling) = (new ModelBatting(this, match, chance), new ModelRunning(match), new ModelBowling(this, match, chance));
        return true;
    }

    private void Play()
    {
        var bats = match!.pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING;
        if (bats)
        {
            batting!.Tick();
            running!.Tick();
        }
        else if (bowling!.Tick())
        {
            return;
        }
        if (match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            Nudge(Key.Space);
    }

    private void Nudge(Key key)
    {
        if (++idleTicks % TicksToRead == 0)
            Hands.Tap(key);
    }
}
