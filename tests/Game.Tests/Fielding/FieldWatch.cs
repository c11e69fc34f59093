using System.Numerics;
using Framework;
using Game.Fielding;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Fielding;

/// <summary>What a spectator saw of one hit, from the bat to the end of the ball.</summary>
internal sealed class FieldWatch
{
    private readonly ModelMatch match;
    private readonly Vector3[] places = new Vector3[11];
    private Vector3 ball;
    private bool isLive;
    private bool hasTimedOut;

    private FieldWatch(ModelMatch match, StagedHit hit) => (this.match, Hit) = (match, hit);

    public StagedHit Hit { get; }

    public int FielderId { get; private set; }

    public bool WasChance { get; private set; }

    public int CatchAnimId { get; private set; }

    /// <summary>Where it was to be fielded or caught.</summary>
    public Vector3 MetAt { get; private set; }

    public int PickUpId { get; private set; }

    public bool Bounced { get; private set; }

    /// <summary>Somebody had it in his hand, and then it had touched the ground before or not.</summary>
    public bool? TakenOnTheFull { get; private set; }

    /// <summary>Between the ball and the hand, in the moment in which it was taken.</summary>
    public float GapToHand { get; private set; }

    public bool CrossedRope { get; private set; }

    public bool ClearedRope { get; private set; }

    public bool WasThrown { get; private set; }

    public bool? ToBowlersEnd { get; private set; }

    /// <summary>Units a second, of any of the nine or of the man who fields it.</summary>
    public float Fastest { get; private set; }

    /// <summary>Between one of the nine and any team-mate.</summary>
    public float Closest { get; private set; } = float.PositiveInfinity;

    /// <summary>How far from the middle any of the nine came.</summary>
    public float Furthest { get; private set; }

    public bool EndedByItself => !hasTimedOut && (WasThrown || CrossedRope || Out == CEI_OUTSTATE.OUTCATCH);

    public CEI_OUTSTATE Out { get; private set; }

    public CEI_RUNSTATE Runs { get; private set; }

    private CoreFieldingScript Field => match.Engine.coreFieldingScriptRef;

    /// <summary>A match whose player watches every ball to its end.</summary>
    public static ModelMatch Match(Friendly? friendly = null, ulong seed = 1) => new(friendly, seed, new ModelPlayer { Seed = seed, IsInAHurry = false });

    /// <summary>Bowls until the bat meets a ball, sends that one off as told and watches it to its end.</summary>
    /// <param name="onBat">Runs as the ball lies on the bat.</param>
    public static FieldWatch Of(ModelMatch match, StagedHit hit, Action? onBat = null)
    {
        var watch = new FieldWatch(match, hit);
        match.Until(() => hit.Stage(match.Engine));
        onBat?.Invoke();
        match.World.Tick();
        (watch.FielderId, watch.WasChance, watch.PickUpId) = (watch.Field.fielderId, watch.Field.ballCanBeCaught, watch.Field.fieldingAnimId);
        watch.MetAt = watch.Field.ballEndPos;
        match.Until(watch.Look);
        return watch;
    }

    public override string ToString() => $"{Hit} fielder {FielderId} chance {WasChance} catch {CatchAnimId} pick-up {PickUpId}";

    private bool Look()
    {
        var engine = match.Engine;
        hasTimedOut = engine.ballPhysicsScriptRef.PhaseThatTimedOut != null;
        if (engine.currGameState is CEI_GAMESTATE.UMPIRE_STATE or CEI_GAMESTATE.WAITFORSTARTBOWLING or CEI_GAMESTATE.USER_CONTROL_ON)
            return true;
        (Out, Runs, CatchAnimId) = (engine.currOutState, engine.currRunState, Field.currentCatchAnimId);
        ball = engine.GetBallPos().Position;
        if (TakenOnTheFull == null)
            FollowBall();
        if (Field.ballFielded && Field.stopMovingBall)
            (WasThrown, ToBowlersEnd) = (true, ToBowlersEnd ?? engine.mWicketKeeperScript.atBowlerEnd);
        FollowMen();
        isLive = true;
        return false;
    }

    private void FollowBall()
    {
        if (!CrossedRope && Turf.FromCentre(ball) > Game.Engine.Pitch.Rope)
            (CrossedRope, ClearedRope) = (true, !Bounced);
        Bounced |= ball.Y <= 0.1f;
        if (Field.attachBall)
            (TakenOnTheFull, GapToHand) = (!Bounced, Vector3.Distance(ball, Field.attachObj!.Transform.Position));
    }

    private void FollowMen()
    {
        for (var id = 0; id < places.Length; id++)
        {
            var (before, now) = (places[id], places[id] = Field.fielders[id].Transform.Position);
            if (!isLive || (id != FielderId && (id == match.Engine.bowlerId || id == match.Engine.wicketKeeperId)))
                continue;
            Fastest = MathF.Max(Fastest, Vector3.Distance(before, now) / Clocks.Match.Delta);
            Furthest = MathF.Max(Furthest, Turf.FromCentre(now));
            for (var other = 0; other < places.Length; other++)
                if (other != id)
                    Closest = MathF.Min(Closest, Turf.Between(now, places[other]));
        }
    }
}
