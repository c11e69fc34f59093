using Framework.Input;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_OUTSTATE;

namespace Game.Modes;

/// <summary>Brings about a kind of ball that is replayed, for pictures and tests: the model player plays so that it comes soon.</summary>
public sealed record StagedReplay(CEI_OUTSTATE Out, ModelPlayer Player, CEI_RUNSTATE? Runs = null)
{
    private static readonly ModelPlayer Patient = new() { IsInAHurry = false };
    private static readonly ModelPlayer Clumsy = Patient with { TimingError = 0.25f, LoftShare = 0 };

    public static IReadOnlyDictionary<string, StagedReplay> Kinds { get; } = new Dictionary<string, StagedReplay>
    {
        ["four"] = new(NOTOUT, Patient with { LoftShare = 0 }, CEI_RUNSTATE.FOURRUNS),
        ["six"] = new(NOTOUT, Patient with { LoftShare = 1 }, CEI_RUNSTATE.SIXRUNS) { IsLeftOut = true },
        ["bowled"] = new(OUTBOWLED, Clumsy),
        ["lbw"] = new(LBWOUT, Clumsy),
        ["caught"] = new(OUTCATCH, Patient with { TimingError = 0.12f, LoftShare = 1 }),
        ["stumped"] = new(STUMPINGOUT, Patient with { TimingError = 0.15f, LoftShare = 0 }),
        ["runout"] = new(OUTRUNOUT, Patient with { LoftShare = 0, FindsGaps = false }) { IsLeftOut = true },
    };

    /// <summary>A quick match goes on without showing such a ball again, so its replay is put in before the umpire's signal.</summary>
    private bool IsLeftOut { get; init; }

    /// <summary>Call it after every tick.</summary>
    /// <returns>Whether the bowler is running in for the replay of such a ball.</returns>
    public bool Stage(CoreEngineInterfaceScript engine)
    {
        var isOfKind = engine.currOutState == Out && engine.currRunState == (Runs ?? engine.currRunState);
        if (engine.isReplayOn)
            return isOfKind && engine.currGameState == CEI_GAMESTATE.BOWLERRUN;
        if (Out == STUMPINGOUT)
            engine.ballPhysicsScriptRef.mBallPathController.mChargeStatusForBatting = engine.mWicketKeeperScript.isSpinBall;
        if (Out == LBWOUT && engine.currGameState == CEI_GAMESTATE.BOWLERRUN && engine.mCoreBattingScript.GetStrikerBatsman().Transform is var striker)
            striker.Position = striker.Position with { X = 0 };
        if (Out == OUTRUNOUT && engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.FIELDERTHROWBALL)
            Hands.Tap(Key.W);
        if (!IsLeftOut || !isOfKind || engine.currGameState != CEI_GAMESTATE.UMPIRE_STATE)
            return false;
        engine.ResetGame(aIsReplay: true);
        engine.CEI_setStartBowlingStatus(true);
        return true;
    }
}
