using Framework.Input;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_OUTSTATE;

namespace Game.Modes;

/// <summary>Brings about a kind of ball that is replayed, for pictures and tests: the model player bats so that it comes soon.</summary>
public sealed record StagedReplay(CEI_OUTSTATE Out, ModelPlayer Player, CEI_RUNSTATE? Runs = null)
{
    private static readonly ModelPlayer Patient = new() { IsInAHurry = false };
    private static readonly ModelPlayer Clumsy = Patient with { TimingError = 0.25f, LoftShare = 0 };

    public static IReadOnlyDictionary<string, StagedReplay> Kinds { get; } = new Dictionary<string, StagedReplay>
    {
        ["four"] = new(NOTOUT, Patient with { LoftShare = 0 }, CEI_RUNSTATE.FOURRUNS),
        ["six"] = new(NOTOUT, Patient with { LoftShare = 1 }, CEI_RUNSTATE.SIXRUNS),
        ["bowled"] = new(OUTBOWLED, Clumsy),
        ["lbw"] = new(LBWOUT, Clumsy),
        ["caught"] = new(OUTCATCH, Patient with { TimingError = 0.12f, LoftShare = 1 }),
        ["stumped"] = new(STUMPINGOUT, Patient with { TimingError = 0.15f, LoftShare = 0 }),
        ["runout"] = new(OUTRUNOUT, Patient with { LoftShare = 0, FindsGaps = false }),
    };

    /// <summary>Call it after every tick.</summary>
    /// <returns>Whether the bowler is running in for the replay of such a ball.</returns>
    public bool Stage(CoreEngineInterfaceScript engine)
    {
        if (Out == STUMPINGOUT && !engine.isReplayOn)
            engine.ballPhysicsScriptRef.mBallPathController.mChargeStatusForBatting = engine.mWicketKeeperScript.isSpinBall;
        if (Out == OUTRUNOUT && !engine.isReplayOn)
            RunInto(engine);
        return engine is { isReplayOn: true, currGameState: CEI_GAMESTATE.BOWLERRUN } && engine.currOutState == Out && engine.currRunState == (Runs ?? engine.currRunState);
    }

    // The match itself goes on after a run-out without showing it again.
    private static void RunInto(CoreEngineInterfaceScript engine)
    {
        if (engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.FIELDERTHROWBALL)
            Hands.Tap(Key.W);
        if (engine is not { currGameState: CEI_GAMESTATE.UMPIRE_STATE, currOutState: OUTRUNOUT })
            return;
        engine.ResetGame(aIsReplay: true);
        engine.CEI_setStartBowlingStatus(true);
    }
}
