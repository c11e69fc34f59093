using System.Numerics;
using Framework.Animation;
using Framework.Tweens;

namespace Game.Fielding;

/// <summary>
/// One man of the fielding side as a body. Whoever has the say over him tells him in every tick to go somewhere or to
/// stand; he gathers and loses speed, turns and picks his stride himself, so that his feet keep pace with the ground.
/// </summary>
internal sealed class Fielder
{
    /// <summary>Units a second; every plan reckons with it.</summary>
    public const float Sprint = 8;

    public const string AtEase = "Standing_Idle";
    public const string Ready = "alert";

    private const string Mirror = "MirrorFielder";
    public const string Stepping = "fielder_turn";

    // Units a second in a second, and degrees a second.
    private const float Gathers = 26;
    private const float Brakes = 13;
    private const float TurnsRunning = 760;
    private const float TurnsStanding = 220;

    /// <summary>What is further round than this he no longer follows with his head alone.</summary>
    private const float NeckDoes = 35;
    private const float Near = 0.15f;

    /// <summary>Up to which speed each stride serves.</summary>
    private static readonly (float Below, string State)[] Strides = [(2.7f, "fielder_walk"), (6.4f, "fielder_jog"), (float.PositiveInfinity, "aggressive_run")];

    private readonly Traffic traffic;
    private Vector3 velocity;
    private bool isTurning;
    private string? stride;
    private float strideSpeed;
    private (string State, float From, bool IsMirrored)? nextGesture;

    public Fielder(int id, SceneObject figure, Traffic traffic)
    {
        (Id, Figure, this.traffic) = (id, figure, traffic);
        Animator = figure.GetComponent<Animator>()!;
        Markers = figure.GetComponent<GetFielderHandBone>()!;
        Attention = figure.GetComponent<IKControlFielder>()!;
    }

    public int Id { get; }

    public SceneObject Figure { get; }

    public Animator Animator { get; }

    public GetFielderHandBone Markers { get; }

    public IKControlFielder Attention { get; }

    /// <summary>Where he stands, on the ground.</summary>
    public Vector3 Place { get; private set; }

    public float Yaw { get; private set; }

    public float Speed => velocity.Length();

    public bool IsMoving => velocity != default;

    /// <summary>He is in the middle of a movement that has an end, and takes no orders until then.</summary>
    public bool IsBusy => nextGesture != null || Animator is { IsLooping: false, NormalizedTime: < 1 };

    /// <summary>Where his hands meet the ball in that catch, seen from his feet.</summary>
    public Vector3 HandsIn(CatchKind kind) => Markers.GetSpineBonePositionObject((int)kind.Id)!.Transform.LocalPosition;

    /// <summary>Notes where his clip, or somebody else, has taken him.</summary>
    public void Sense() => Place = Turf.Under(Figure.Transform.LocalPosition);

    /// <summary>Takes him over from whoever has moved him so far.</summary>
    public void TakeOver()
    {
        Tween.Stop(Figure, "position");
        Sense();
        Yaw = Turf.YawOf(Figure.Transform.Forward);
        (nextGesture, isTurning) = (null, false);
        if (stride == null || !Animator.IsIn(stride))
            (velocity, stride) = (default, null);
    }

    /// <summary>Puts him there at once; only for moments in which nobody sees it.</summary>
    public void PutAt(Vector3 place, Vector3 lookingAt, string state)
    {
        (Place, Yaw) = (Turf.Under(place), Turf.YawOf(lookingAt - place));
        Figure.Transform.Place(place, Transform.Turn(0, Yaw, 0));
        (velocity, nextGesture, isTurning) = (default, null, false);
        Hold(state);
    }

    /// <summary>Goes there and pulls up.</summary>
    /// <returns>Whether he is still on his way; once he is not, he wants other orders.</returns>
    public bool GoTo(Vector3 target, float speed, float seconds)
    {
        var way = Turf.Between(Place, target);
        if (IsBusy || way < (IsMoving ? Near : 3 * Near))
            return false;
        RunAt(target, MathF.Min(speed, MathF.Sqrt(1.6f * Brakes * way)), seconds);
        return true;
    }

    /// <summary>Runs at that place without slowing for it, round whoever is in the way.</summary>
    public void RunAt(Vector3 target, float speed, float seconds) =>
        Move(Turf.MoveTowards(velocity, traffic.Steer(Id, Place, target) * speed, Gathers * seconds), seconds);

    /// <summary>Pulls up, and then stands in that state and keeps turned to a place.</summary>
    public void Stand(Vector3 lookingAt, float seconds, string state = AtEase)
    {
        if (IsMoving)
            Move(Turf.MoveTowards(velocity, default, Brakes * seconds), seconds);
        else if (nextGesture is var (gesture, from, isMirrored))
            Act(gesture, from, isMirrored);
        else if (!IsBusy)
            Hold(StepRound(lookingAt, seconds) ? Stepping : state);
    }

    /// <summary>Begins a movement as soon as he has pulled up.</summary>
    public void Gesture(string state, float from = 0, bool isMirrored = false)
    {
        if (IsMoving)
            nextGesture = (state, from, isMirrored);
        else
            Act(state, from, isMirrored);
    }

    /// <summary>Begins a movement at once; from here on its clip carries him.</summary>
    public void Act(string state, float from = 0, bool isMirrored = false)
    {
        (velocity, stride, nextGesture, isTurning) = (default, null, null, false);
        Animator.Play(state, from);
        Animator.SetBool(Mirror, isMirrored);
        (Animator.Speed, Animator.HasRootMotion) = (1, true);
    }

    public void TurnTo(float yaw, float mostDegrees = 180)
    {
        var turn = Math.Clamp(Turf.TurnBetween(Yaw, yaw), -mostDegrees, mostDegrees);
        if (turn == 0)
            return;
        Yaw += turn;
        Figure.Transform.LocalRotation = Transform.Turn(0, Yaw, 0);
    }

    public void Shift(Vector3 place)
    {
        Figure.Transform.LocalPosition = place with { Y = Figure.Transform.LocalPosition.Y };
        Place = Turf.Under(place);
    }

    private void Hold(string state)
    {
        if (Animator.IsIn(state))
            return;
        var wasTurning = isTurning;
        // Eleven men don't breathe in step.
        Act(state, from: Id * 0.37f % 1);
        isTurning = wasTurning;
    }

    private bool StepRound(Vector3 lookingAt, float seconds)
    {
        if (Turf.Between(Place, lookingAt) < 1)
            return isTurning = false;
        var wanted = Turf.YawOf(lookingAt - Place);
        isTurning = MathF.Abs(Turf.TurnBetween(Yaw, wanted)) > (isTurning ? 2 : NeckDoes);
        if (isTurning)
            TurnTo(wanted, TurnsStanding * seconds);
        return isTurning;
    }

    private void Move(Vector3 newVelocity, float seconds)
    {
        velocity = newVelocity;
        if (!IsMoving)
            return;
        Shift(Place + velocity * seconds);
        TurnTo(Turf.YawOf(velocity), TurnsRunning * seconds);
        var speed = Speed;
        var wanted = Strides.Find(speed, static (row, pace) => pace < row.Below).State;
        if (wanted != stride || !Animator.IsIn(wanted))
            ChangeStride(wanted);
        Animator.Speed = speed / strideSpeed;
    }

    /// <summary>All strides begin on the same foot, so he goes from one into the next without missing a step.</summary>
    private void ChangeStride(string state)
    {
        Animator.Play(state, stride == null ? 0.3f : Animator.NormalizedTime % 1);
        Animator.SetBool(Mirror, false);
        Animator.HasRootMotion = false;
        var clip = Animator.States.Find(state).Clip;
        (stride, strideSpeed) = (state, clip.TravelAt(clip.Seconds).Z / clip.Seconds);
    }
}
