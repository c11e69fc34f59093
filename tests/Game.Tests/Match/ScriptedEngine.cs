using Framework;
using Game.Engine;

namespace Game.Tests.Match;

/// <summary>Stands in for the delivery engine: a ball is live for a few ticks and then ends as told.</summary>
public sealed class ScriptedEngine : CoreEngineInterfaceScript
{
    private const int TicksOfABall = 3;

    private int ticksLeft;
    private int runs;
    private int runOutPlayer;

    /// <summary>How the next ball ends.</summary>
    public required Func<Outcome> Script { get; init; }

    public int BallsBowled { get; private set; }

    public override bool IsPowerShot => false;

    public override int RunOutPlayerId => runOutPlayer;

    public override void CEI_setStartBowlingStatus(bool status)
    {
        if (!status)
            return;
        currGameState = CEI_GAMESTATE.BOWLERRUN;
        ticksLeft = TicksOfABall;
    }

    public override int getThisBallRuns() => runs;

    public override Transform GetBallPos() => Transform;

    public override void CEI_throwBall(string ballType)
    {
    }

    public override void CEI_SetBowler(int id, CEI_BOWLER_TYPE_ID typeId, bool isLefty) => bowlerId = id;

    public override void SetBowlerID(int id, bool isLefty) => bowlerId = id;

    public override void CEI_SetField()
    {
    }

    public override void setStrikerAndNonStrikerID(int striker, int nonStriker, int strikerIdInEleven, int nonStrikerIdInEleven, bool changePlayer)
    {
    }

    public override void ResetBatting(bool assignDefaultPosToBatsman)
    {
    }

    protected override void Tick()
    {
        if (ticksLeft == 0 || --ticksLeft > 0)
            return;
        var outcome = Script();
        (currRunState, runs, currOutState) = (outcome.State, outcome.Runs, outcome.Out);
        currExtraRunState = outcome.IsNoBall ? CEI_NOBALL_STATUS.NO_BALL : CEI_NOBALL_STATUS.NONE;
        CEI_SetFreeHitStatus(outcome.IsFreeHit);
        runOutPlayer = outcome.RunOutPlayer;
        (playerOutBowlerEnd, IsBatsmanCrossed, fielderId) = (outcome.AtBowlerEnd, outcome.Crossed, outcome.Fielder);
        currGameState = CEI_GAMESTATE.WAITFORSTARTBOWLING;
        BallsBowled++;
    }

    /// <summary>What the real engine leaves behind when a ball is dead.</summary>
    public sealed record Outcome(
        CEI_RUNSTATE State,
        int Runs = 0,
        CEI_OUTSTATE Out = CEI_OUTSTATE.NOTOUT,
        bool IsNoBall = false,
        bool AtBowlerEnd = false,
        bool Crossed = false,
        int Fielder = 3,
        int RunOutPlayer = -1,
        bool IsFreeHit = false);
}
