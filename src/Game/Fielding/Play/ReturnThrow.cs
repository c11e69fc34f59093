using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>From the ball in the hand to the ball on its way: the fielder picks his end, comes round to it and throws.</summary>
internal sealed class ReturnThrow(CoreFieldingScript field, CoreEngineInterfaceScript engine)
{
    /// <summary>He is square to his target this many seconds before he lets go.</summary>
    private const float SquareBefore = 0.14f;
    private const float ClearOfRope = 0.7f;

    private Fielder? man;
    private float turnsFrom;
    private float releasesAt;
    private bool leansToBowlersEnd;
    private bool wasToBowlersEnd;

    /// <summary>The stumps that the ball goes to.</summary>
    public Vector3 Target => new(0, 0, wasToBowlersEnd ? Pitch.StumpsZ : -Pitch.StumpsZ);

    /// <summary>Who has the ball, or had it last.</summary>
    public Fielder? Thrower => man;

    public void Reset() => man = null;

    /// <summary>Drawn as the ball is hit, so that the match goes on the same whether the throw is watched or skipped.</summary>
    public void DrawEnd() => leansToBowlersEnd = RandomSource.Play.Range(0, 2) == 0;

    /// <summary>The ball comes into that hand; the clip that plays goes on to the throw.</summary>
    public void Begin(Fielder thrower, SceneObject? hand)
    {
        man = thrower;
        var clip = man.Animator.States.Find(man.Animator.State).Clip;
        (turnsFrom, releasesAt) = (clip.SecondsOf("turn") ?? 0, clip.SecondsOf("release") ?? clip.Seconds);
        man.Attention.lookObj = null;
        man.Animator.HasRootMotion = true;
        field.attachObj = hand;
        field.attachBall = field.stopMovingBall = field.disappearRunCancelButton = true;
        ChooseEnd();
    }

    public void Tick(float seconds)
    {
        if (man == null)
            return;
        if (Turf.FromCentre(man.Place) > Pitch.Rope - ClearOfRope)
            man.Shift(Turf.Within(Pitch.Rope - ClearOfRope, man.Place));
        if (releasesAt < 0)
        {
            man.Stand(Target, seconds);
            return;
        }
        var now = man.Animator.NormalizedTime * man.Animator.Seconds;
        if (now >= turnsFrom)
            ComeRound(man, releasesAt - SquareBefore - now, seconds);
        if (now >= releasesAt || !man.IsBusy)
            Release();
    }

    private void ComeRound(Fielder thrower, float secondsLeft, float seconds)
    {
        var wanted = Turf.YawOf(Target - thrower.Place);
        var share = MathF.Min(1, 1.5f * seconds / MathF.Max(secondsLeft, seconds));
        thrower.TurnTo(wanted, MathF.Abs(Turf.TurnBetween(thrower.Yaw, wanted)) * share);
    }

    private void Release()
    {
        releasesAt = -1;
        field.triggerThrow = field.ballFielded = true;
        engine.setCEIGameState(CoreEngineInterfaceScript.CEI_GAMESTATE.FIELDERTHROWBALL);
    }

    private void ChooseEnd()
    {
        var keeper = engine.mWicketKeeperScript;
        if (engine.legendaryMode)
        {
            engine.mRunScript.CheckAndSetThrowEnd();
            wasToBowlersEnd = keeper.atBowlerEnd;
            return;
        }
        if (!engine.isReplayOn)
            wasToBowlersEnd = field.fielderIsWicketKeeper || (!(field.fielderIsBowler && engine.getThisBallRuns() <= 0) && leansToBowlersEnd);
        (keeper.atBowlerEnd, keeper.atKeepersEnd) = (wasToBowlersEnd, !wasToBowlersEnd);
    }
}
