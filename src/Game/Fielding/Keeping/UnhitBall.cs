using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>A delivery that the bat didn't touch and nobody appeals about is over when the keeper has held it for a moment.</summary>
internal sealed class UnhitBall(CoreEngineInterfaceScript engine)
{
    // In seconds.
    private const float LongestFromRelease = 3;
    private const float WideIsCalled = 1;
    private const float EndIsSeenFor = 0.5f;
    private const float HeldFor = 2;
    private const float NoBallAfterStumps = 0.6f;

    private float sinceRelease;
    private float sinceTake;
    private float sinceBody;
    private float sinceStumps;
    private bool isOver;

    /// <summary>It has come to the keeper or dropped off the batsman's body, and there was time to see that.</summary>
    public bool IsSpent => !isOver && !engine.isDeadBall && MathF.Max(sinceTake, sinceBody) > EndIsSeenFor;

    public void Reset() => (sinceRelease, sinceTake, sinceBody, sinceStumps, isOver) = (0, 0, 0, 0, false);

    /// <summary>A stumping is tried: its verdict gets the time that it needs.</summary>
    public void Wait() => sinceRelease = sinceTake = 0;

    public void Tick(Transform keeper, bool isWide, float seconds)
    {
        if (isOver || engine.isDeadBall)
            return;
        var ball = engine.GetBallPos();
        sinceRelease += seconds;
        if (ball.Parent?.Parent == keeper || ball.Position.Z < keeper.Position.Z)
        {
            sinceTake += seconds;
            engine.ballRotating = true;
        }
        if (engine.ballPhysicsScriptRef.bodyCollided)
            sinceBody += seconds;
        if (engine.wicketsObj.IsBatsmanEndBroken)
            sinceStumps += seconds;

        if (engine.isNoBall && !engine.isReplayOn)
        {
            if (sinceRelease > LongestFromRelease || sinceStumps > NoBallAfterStumps)
                Call(CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL);
        }
        else if (isWide && !engine.isReplayOn)
        {
            if (sinceTake > WideIsCalled || sinceRelease > LongestFromRelease)
                Call(CEI_UMPIRE_GAMESTATES.UMPIRE_WIDEBALL);
        }
        else if (sinceTake > HeldFor || sinceRelease > LongestFromRelease)
        {
            isOver = true;
            engine.ballPhysicsScriptRef.resetBallToWait();
            engine.isReplayOn = false;
        }
    }

    private void Call(CEI_UMPIRE_GAMESTATES signal)
    {
        isOver = true;
        engine.ballPhysicsScriptRef.CallUmpire(signal);
    }
}
