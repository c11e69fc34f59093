using System.Numerics;
using Framework.Animation;

namespace Game.Fielding;

/// <summary>An umpire gets out of the way of a ball that is hit at him, and of the man who comes to field it at his feet.</summary>
internal sealed class StepAside(Animator umpire)
{
    private const string Stride = "fielder_jog";
    private const float StrideSpeed = 4.5f;
    private const float ClearOfBall = 1.3f;
    private const float ClearOfFielder = 3.5f;

    private readonly Footwork footwork = new();
    private Vector3? goal;

    private Transform Body => umpire.Transform;

    public void Begin(CoreFieldingScript field)
    {
        (goal, footwork.Speed) = (null, 0);
        var place = Body.Position;
        if (field.fielderId >= 0 && Turf.Between(place, field.ballEndPos) < ClearOfFielder)
        {
            // The fielder's run carries him on beyond the ball, so it is his line that has to be left.
            var from = field.fielders[field.fielderId].Transform.Position;
            goal = Beside(from, field.ballEndPos - from, ClearOfFielder);
        }
        else if (Vector3.Dot(place - field.ballInitialPos, field.ballDirection) > 0 && !field.isSixOn && !field.ballCanBeCaught
            && (field.fielderId < 0 || Turf.Between(field.ballInitialPos, field.ballEndPos) > Turf.Between(field.ballInitialPos, place)))
        {
            goal = Beside(field.ballInitialPos, field.ballDirection, ClearOfBall);
        }
    }

    public void Tick(float seconds)
    {
        if (goal is not { } place)
            return;
        if (!footwork.Go(Body, place, place, StrideSpeed, seconds))
        {
            Footwork.Face(Body, Footwork.YawOf(place - Body.Position), seconds);
            umpire.Play(Stride);
            return;
        }
        umpire.Play(UmpireSignal.AtEase);
        if (Footwork.Face(Body, Footwork.YawOf(Turf.Striker - place), seconds / 2) < 1)
            goal = null;
    }

    /// <summary>The nearest place that is so far from a line; none when he stands clear of it.</summary>
    private Vector3? Beside(Vector3 origin, Vector3 direction, float clear)
    {
        var aside = Turf.RightOf(origin, direction, Body.Position);
        var right = Turf.Turned(Turf.Towards(default, direction), 90);
        return MathF.Abs(aside) < clear ? Body.Position + right * (MathF.CopySign(clear + 0.3f, aside) - aside) : null;
    }
}
