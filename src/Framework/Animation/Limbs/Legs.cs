using System.Numerics;

namespace Framework.Animation;

/// <summary>Puts a foot where the pose says and bends the knee to suit. A leg that is too short lifts its heel.</summary>
internal static class Legs
{
    private const float Length = (Body.Thigh + Body.Shin) * 0.995f;
    private const float HighestHeel = 75;
    private const float HeelStep = 5;

    public static void Solve(Pose pose, Span<BonePose> bones, Bone thigh, Control foot, float side)
    {
        var (place, turn) = (pose.Point(foot), pose.Turn(foot + 1));
        var hip = bones[(int)Bone.Hips].Carry(Body.RestOf(thigh), Bone.Hips);
        var ankle = Ankle(place, turn);
        var heel = 0f;
        while (Vector3.DistanceSquared(hip, ankle) > Length * Length && heel < HighestHeel)
        {
            heel += HeelStep;
            ankle = Ankle(place, turn * Skeleton.About(Vector3.UnitX, heel));
        }
        turn *= Skeleton.About(Vector3.UnitX, heel);

        var hips = bones[(int)Bone.Hips].Turn;
        var toes = Vector3.Transform(Vector3.UnitZ, turn);
        var front = Vector3.Transform(Vector3.UnitZ, hips);
        var outwards = Vector3.Transform(new Vector3(side, 0, 0), hips);
        var towards = toes + front * 0.6f + Vector3.UnitY * 0.3f + outwards * MathF.Tan(Math.Clamp(pose.Number(foot + 2), -70, 70) * MathF.PI / 180) * 1.6f;

        var knee = Limb.Bend(hip, ref ankle, Body.Thigh, Body.Shin, towards);
        var kneeSide = towards - Vector3.Dot(towards, Vector3.Normalize(ankle - hip)) * Vector3.Normalize(ankle - hip);
        bones[(int)thigh] = new BonePose(hip, Skeleton.TurnBetween(-Vector3.UnitY, Vector3.UnitZ, knee - hip, kneeSide));
        bones[(int)thigh + 1] = new BonePose(knee, Skeleton.TurnBetween(-Vector3.UnitY, Vector3.UnitZ, ankle - knee, kneeSide));
        bones[(int)thigh + 2] = new BonePose(ankle, turn);
        Skeleton.Add(bones, thigh + 3, thigh + 2, FlatToes(turn, place.Y));
    }

    /// <summary>The foot rolls over its ball when the heel is up and over its heel when the toes are up.</summary>
    private static Vector3 Ankle(Vector3 place, Quaternion turn)
    {
        var toes = Vector3.Transform(Vector3.UnitZ, turn);
        if (toes.Y <= 0)
            return place - Vector3.Transform(Body.BallOfFoot, turn);
        var level = Vector3.Normalize(toes with { Y = 0 });
        var heel = place + level * (Body.Heel.Z - Body.BallOfFoot.Z);
        return heel - Vector3.Transform(Body.Heel, turn);
    }

    // Toes stay on the ground while the heel is lifted off it, and hang once the foot is in the air.
    private static Quaternion FlatToes(Quaternion turn, float height)
    {
        var toes = Vector3.Transform(Vector3.UnitZ, turn);
        if (toes.Y >= 0)
            return turn;
        var lift = MathF.Asin(Math.Clamp(-toes.Y, 0, 1)) * 180 / MathF.PI;
        var onGround = Math.Clamp(1 - height / 0.15f, 0, 1);
        return turn * Skeleton.About(Vector3.UnitX, -Math.Min(lift, 60) * onGround);
    }
}
