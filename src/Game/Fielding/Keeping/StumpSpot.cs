using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>Where one waits for a throw: with the stumps between him and the ball, so that his hands come down on them.</summary>
/// <param name="Facing">His yaw, in degrees.</param>
internal readonly record struct StumpSpot(float X, float Z, float Facing)
{
    /// <summary>Where his hands take the ball, seen from his feet: beside the stumps, as high as the bails.</summary>
    private static readonly Vector3 Hands = new(0.6f, 1, 0.72f);

    // Each for the throws that come from up to that yaw.
    private static readonly (float UpTo, StumpSpot Spot)[] OfKeeper =
    [
        (-100, new(0.706f, -13.3f, -135)),
        (-78, new(0.85f, -13.63f, -90)),
        (-22, new(0.4f, -14.36f, -45)),
        (22, new(0, -14.41f, 0)),
        (78, new(-0.72f, -14.04f, 45)),
        (110, new(-0.85f, -13.63f, 90)),
        (181, new(-0.34f, -12.91f, 135)),
    ];

    private static readonly (float UpTo, StumpSpot Spot)[] OfBowler =
    [
        (-135, new(0, 14.31f, 180)),
        (-45, new(0.85f, 13.57f, -90)),
        (45, new(0, 12.79f, 0)),
        (135, new(-0.85f, 13.57f, 90)),
        (181, new(0, 14.31f, 180)),
    ];

    public Vector3 Place => new(X, 0, Z);

    public Vector3 Stumps => new(0, 0, MathF.Sign(Z) * Pitch.StumpsZ);

    public Vector3 TakesAt => Place + Vector3.Transform(Hands, Transform.Turn(0, Facing, 0));

    /// <param name="end">1 the bowler's, −1 the keeper's.</param>
    public static StumpSpot For(int end, Vector3 throwFrom)
    {
        var yaw = Footwork.YawOf(throwFrom - new Vector3(0, 0, end * Pitch.StumpsZ));
        return (end > 0 ? OfBowler : OfKeeper).Find(yaw, static (row, from) => from <= row.UpTo).Spot;
    }
}
