using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>Everybody and everything on the ground that a fielder has to run round.</summary>
internal sealed class Traffic
{
    private const float LooksAhead = 5;
    private const float Berth = 1.5f;

    /// <summary>The eleven come first, by their ids.</summary>
    private readonly Vector3[] places = new Vector3[20];
    private int count;

    public void Clear() => count = 0;

    /// <summary>Who is parked out of sight is in nobody's way, but keeps his number.</summary>
    public void Add(Vector3 place) => places[count++] = MathF.Abs(place.Y) < 2 ? Turf.Under(place) : new Vector3(10 * Pitch.Rope, 0, 0);

    /// <summary>The direction to take towards a target, bent away from whoever stands between.</summary>
    public Vector3 Steer(int own, Vector3 from, Vector3 target)
    {
        var ahead = Turf.Towards(from, target);
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        var clear = MathF.Min(LooksAhead, Turf.Between(from, target));
        var swerve = 0f;
        for (var other = 0; other < count; other++)
        {
            var way = places[other] - from;
            var (along, aside) = (Vector3.Dot(way, ahead), Vector3.Dot(way, right));
            if (other != own && along > -0.3f && along < clear && MathF.Abs(aside) < Berth)
                swerve += (aside > 0 ? -1 : 1) * (Berth - MathF.Abs(aside)) / MathF.Max(along, 0.8f) * 2;
        }
        return swerve == 0 ? ahead : Vector3.Normalize(ahead + right * swerve);
    }
}
