using System.Numerics;
using Game.Engine;
using Game.Fielding;

namespace Game.Presentation.Cameras;

/// <summary>
/// What a cameraman knows: he turns a little ahead of the ball, and as it nears a fielder he settles on the man, so
/// that the pick-up or the catch is in the middle of the picture and large enough to see.
/// </summary>
internal readonly struct FieldFraming
{
    /// <summary>Seconds; about as much as the camera's turn lags.</summary>
    private const float Lead = 0.16f;
    private const float SettlesIn = 0.9f;
    private const float ChestHeight = 1.1f;

    /// <summary>How much of the ground's units the picture is high around a fielder.</summary>
    private const float AroundFielder = 10.5f;
    private const float AroundCatcher = 7.5f;

    /// <summary>On a four he goes most of that way as it nears the rope, to show the chase.</summary>
    private const float OnFour = 0.75f;

    private readonly float closingIn;
    private readonly float around = AroundFielder;

    public FieldFraming(CoreFieldingScript field, Vector3 ball)
    {
        Focus = ball + field.ballVelocity * Lead;
        Focus = Focus with { Y = MathF.Max(Focus.Y, MathF.Min(ball.Y, ChestHeight)) };
        if (field.isFourOn)
            closingIn = Math.Clamp((ball with { Y = 0 }).Length() / Pitch.Rope * 2 - 1, 0, OnFour);
        var isThrown = field.ballFielded && !field.ballCanBeCaught;
        if (field.fielderId < 0 || isThrown)
            return;
        var secondsLeft = field.timeRequiredToField - field.fieldingTimeCounter;
        var man = secondsLeft > 0 ? field.ballEndPos : field.fielders[field.fielderId].Transform.Position;
        closingIn = Math.Clamp(1 - secondsLeft / SettlesIn, 0, 1);
        if (field.ballCanBeCaught && secondsLeft <= 0)
            around = AroundCatcher;
        Focus = Vector3.Lerp(Focus, man with { Y = ChestHeight }, closingIn);
    }

    public Vector3 Focus { get; }

    /// <summary>The field of view, in degrees, in which a thing is seen with so much around it.</summary>
    public static float Showing(float height, Vector3 thing, Vector3 camera) =>
        float.RadiansToDegrees(2 * MathF.Atan2(height / 2, Vector3.Distance(thing, camera)));

    /// <summary>Closes in from the usual field of view on a fielder who is far away.</summary>
    public float FieldOfView(float usual, Vector3 camera) => float.Lerp(usual, MathF.Min(usual, Showing(around, Focus, camera)), closingIn);
}
