using Framework.Input;
using Game.Hud;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>The model player's calling: he runs when he reckons to be home before the throw, and dives when it is close.</summary>
internal sealed class ModelRunning(MatchHud hud, RandomSource chance)
{
    /// <summary>Seconds from the call until the bat is in: from the crease, and from where the next run is offered.</summary>
    private const float FirstRunTakes = 2.9f;
    private const float NextRunTakes = 3.5f;

    /// <summary>The throw still has to be gathered, and the wicket broken.</summary>
    private const float WicketTakes = 0.4f;

    /// <summary>Seconds by which he misjudges the fielder: the standard deviation.</summary>
    private const float JudgementError = 0.2f;

    /// <summary>Seconds that he needs to see where the ball has gone.</summary>
    private const float SeesAfter = 0.3f;

    private float? error;
    private bool wasOffered;
    private bool hasSetOff;

    public void Tick()
    {
        var (engine, buttons) = (hud.Engine, hud._RunButtons);
        if (engine.currGameState == CEI_GAMESTATE.BOWLERRUN)
            (error, hasSetOff) = (null, false);
        if (buttons._ButtonDive.AcceptsInput && engine.currGameState is CEI_GAMESTATE.FIELDERTHROWBALL or CEI_GAMESTATE.FIDLERTHROWINPROGRESS)
            Hands.Tap(Key.E);
        var sinceHit = engine.coreFieldingScriptRef.fieldingTimeCounter;
        var isOffered = buttons._ButtonRun.AcceptsInput && sinceHit > SeesAfter;
        if (isOffered && !wasOffered)
            Decide(secondsLeft: engine.ballPhysicsScriptRef.totalTimeOfBallInField - sinceHit + (error ??= chance.Normal(JudgementError)));
        wasOffered = isOffered;
    }

    private void Decide(float secondsLeft)
    {
        if (secondsLeft + WicketTakes < (hasSetOff ? NextRunTakes : FirstRunTakes))
            return;
        hasSetOff = true;
        Hands.Tap(Key.W);
    }
}
