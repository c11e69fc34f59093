using System.Numerics;
using Framework.Animation;
using Framework.Tweens;

namespace Game.Fielding;

/// <summary>The keeper or the bowler once the ball is hit: he gets to his stumps and takes the throw there.</summary>
internal sealed class Receiver
{
    public const string RunOutTake = "CollectballandStumpingrunout";
    private const string PlainTake = "r_side_catch_wk";

    // Seconds from the start of each take until the ball is in his hands.
    public const float RunOutTakeLeads = 0.4f;
    public const float PlainTakeLeads = 0.5f;

    private const float RunsAt = 7;
    private const float TurnsAt = 2;
    private const float RunsDuringThrow = 6;

    /// <summary>The speed of his running clip.</summary>
    private const float Sprint = 9;

    /// <summary>From this near he faces the ball and shuffles the rest.</summary>
    private const float Near = 1.5f;

    /// <summary>He keeps this far from the stumps on his way round them.</summary>
    private const float Clear = 0.7f;

    private readonly Footwork footwork = new();
    private Animator? figure;
    private Duty duty;
    private float waits;
    private bool hasTaken;

    private enum Duty
    {
        None,
        Reacting,
        Running,
        Shuffling,
        There,
    }

    public StumpSpot Spot { get; private set; }

    public bool IsSent => duty != Duty.None;

    public bool IsInTimeForThrow => duty > Duty.Reacting && Vector3.Distance(figure!.Transform.Position, Spot.Place) < RunsDuringThrow;

    /// <param name="after">Seconds that he needs before he can go.</param>
    public void Send(SceneObject? player, StumpSpot spot, float after)
    {
        figure = player?.GetComponent<Animator>();
        (Spot, waits, hasTaken, footwork.Speed) = (spot, after, false, 0);
        duty = figure == null ? Duty.None : Duty.Reacting;
    }

    /// <summary>No throw will come.</summary>
    public void StandDown()
    {
        if (duty > Duty.Reacting)
        {
            figure!.Speed = 1;
            figure.Watched = null;
            if (figure.IsIn("aggressive_run") || figure.IsIn("at_stumps"))
                figure.CrossFade("Standing_Idle", 0.5f);
        }
        duty = Duty.None;
    }

    /// <summary>Begins his take once the throw is as near as the take is long.</summary>
    public void AwaitThrow(float arrivesIn, bool isRunOutOn)
    {
        var leads = isRunOutOn ? RunOutTakeLeads : PlainTakeLeads;
        if (hasTaken || duty < Duty.Shuffling || arrivesIn > leads)
            return;
        hasTaken = true;
        figure!.Watched = null;
        var take = isRunOutOn ? RunOutTake : PlainTake;
        figure.Play(take, (leads - arrivesIn) / figure.States.Find(take).Seconds);
    }

    public void Tick(Transform ball, float seconds)
    {
        switch (duty)
        {
            case Duty.Reacting when (waits -= seconds) <= 0:
                Tween.Stop(figure!.Object, "position");
                figure.HasRootMotion = false;
                figure.Watched = ball;
                duty = Duty.Running;
                break;
            case Duty.Running:
                Run(seconds);
                break;
            case Duty.Shuffling:
                var body = figure!.Transform;
                if (footwork.Go(body, Spot.Place, Via(body.Position), RunsAt, seconds) & Footwork.Face(body, Spot.Facing, seconds) < 1)
                    duty = Duty.There;
                break;
        }
    }

    private void Run(float seconds)
    {
        var body = figure!.Transform;
        if (Vector3.Distance(body.Position, Spot.Place) <= Near)
        {
            figure.Speed = 1;
            figure.Play("at_stumps");
            duty = Duty.Shuffling;
            return;
        }
        var via = Via(body.Position);
        var isTurned = Footwork.Face(body, Footwork.YawOf(via - body.Position), seconds) < 60;
        footwork.Go(body, Spot.Place, via, isTurned ? RunsAt : TurnsAt, seconds);
        figure.Play(isTurned ? "aggressive_run" : "at_stumps");
        figure.Speed = isTurned ? MathF.Max(footwork.Speed / Sprint, 0.6f) : 1;
    }

    private Vector3 Via(Vector3 from)
    {
        var way = Spot.Place - from;
        var share = Vector3.Dot(Spot.Stumps - from, way) / MathF.Max(way.LengthSquared(), 1e-6f);
        var aside = from + way * share - Spot.Stumps;
        if (share is <= 0.02f or >= 1 || aside.Length() >= Clear - 0.1f)
            return Spot.Place;
        return Spot.Stumps + Vector3.Normalize(aside.Length() > 0.01f ? aside : Vector3.Cross(way, Vector3.UnitY)) * Clear;
    }
}
