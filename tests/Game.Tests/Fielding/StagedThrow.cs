using System.Globalization;
using System.Numerics;
using Framework;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Fielding;

/// <summary>Takes the next hit ball away from the fielders and throws it in when and where a test wants it, while the batsmen call as they are told.</summary>
/// <param name="calls">Seconds after the hit, each with r for run, c for cancel or d for dive: "0.3r 0.9c".</param>
internal sealed class StagedThrow(string calls, float thrownAt, bool toBowlersEnd)
{
    private readonly Queue<string> toCall = new(calls.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    private int ticks = -1;

    /// <summary>From here a throw takes 1.8 seconds to either end.</summary>
    public Vector3 From { get; init; } = new(34, 1, 0);

    public bool HasBegun => ticks >= 0;

    public float Seconds => ticks * World.TickSeconds;

    /// <summary>After every tick.</summary>
    public void Follow(CoreEngineInterfaceScript engine)
    {
        var field = engine.coreFieldingScriptRef;
        if (!HasBegun && engine.currGameState != CEI_GAMESTATE.INFIELDING)
            return;
        if (++ticks == 0)
        {
            field.IsEnabled = engine.isFour = engine.isSix = false;
            field.isFourOn = field.isSixOn = field.ballCanBeCaught = field.fielderIsBowler = field.fielderIsWicketKeeper = false;
            (field.ballEndPos, field.stopMovingBall) = (From, true);
            engine.ballPhysicsScriptRef.Carry(From);
        }
        if (ticks == (int)MathF.Round(thrownAt * World.TicksPerSecond))
        {
            (engine.mWicketKeeperScript.atBowlerEnd, engine.mWicketKeeperScript.atKeepersEnd) = (toBowlersEnd, !toBowlersEnd);
            field.triggerThrow = field.disappearRunCancelButton = true;
        }
        if (toCall.TryPeek(out var call) && Seconds >= float.Parse(call[..^1], CultureInfo.InvariantCulture))
            Press(engine, toCall.Dequeue()[^1]);
    }

    public static void Press(CoreEngineInterfaceScript engine, char button)
    {
        if (button == 'r')
            engine.runButtonCallback();
        else if (button == 'c')
            engine.cancelRunButtonCallback();
        else
            engine.diveButtonCallback();
    }
}
