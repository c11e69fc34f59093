using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// Works out once how much light arrives where: the lamps past everything that stands in their way, the sky past
/// roofs and walls, and what the grass throws back. It runs once and for long, so its loops are compiled fully at once.
/// </summary>
internal sealed class LightBaker
{
    private const float Reach = 190;
    private const int SkyDirections = 28;

    /// <summary>What walls throw to and fro under a roof.</summary>
    private static readonly Vector3 Indoors = new(0.15f, 0.145f, 0.14f);

    private readonly SceneLight light;
    private readonly Vector3[] lampLights;
    private readonly Vector3 skyLight;
    private readonly Vector3 bounce;
    private readonly DepthMap[] lamps;
    private readonly DepthMap[] sky;

    public LightBaker(SceneLight light, IReadOnlyCollection<MeshBuilder> shapes)
    {
        this.light = light;
        lampLights = [.. light.Lamps.Select(static lamp => lamp.Light.Linear)];
        (skyLight, bounce) = (light.Sky.Linear, light.Bounce.Linear);
        lamps = [.. light.Lamps.Select(static lamp => new DepthMap(lamp.Direction, Reach, 1536))];
        sky = [.. Enumerable.Range(0, SkyDirections).Select(static number => new DepthMap(SkyDirection(number), Reach, 384))];
        Parallel.ForEach(lamps.Concat(sky), map =>
        {
            foreach (var shape in shapes)
                Enter(map, shape);
        });
    }

    /// <summary>Share of the first lamp's light that arrives at a place.</summary>
    public float Sun(Vector3 place, float softness) => lamps[0].ReachesSoftly(place, 0.25f, softness);

    /// <summary>Share of the sky that a surface sees, weighed by how squarely it faces it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Sky(Vector3 place, Vector3 normal)
    {
        var (seen, all) = (0f, 0f);
        foreach (var map in sky)
        {
            var weight = MathF.Max(0, Vector3.Dot(normal, map.Towards));
            all += weight;
            if (weight > 0)
                seen += weight * map.Reaches(place, 0.9f);
        }
        return all > 0 ? seen / all : 0;
    }

    /// <summary>All the light that falls on a surface.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Vector3 Arriving(Vector3 place, Vector3 normal)
    {
        place += normal * 0.25f;
        var sum = Vector3.Zero;
        for (var lamp = 0; lamp < lamps.Length; lamp++)
        {
            var squarely = Vector3.Dot(normal, lamps[lamp].Towards);
            if (squarely > 0)
                sum += lampLights[lamp] * squarely * lamps[lamp].ReachesSoftly(place, 0.4f, 1.5f);
        }
        sum *= light.ShareAt(place);
        var open = Sky(place, normal);
        var upwards = 0.5f + 0.5f * normal.Y;
        return sum + skyLight * upwards * open + bounce * ((1 - upwards) * (0.35f + 0.65f * open)) + Indoors * light.ShareAt(place);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Enter(DepthMap map, MeshBuilder shape)
    {
        var vertices = CollectionsMarshal.AsSpan(shape.Vertices);
        var corners = CollectionsMarshal.AsSpan(shape.Corners);
        for (var corner = 0; corner < corners.Length; corner += 3)
            map.Add(vertices[(int)corners[corner]].Position, vertices[(int)corners[corner + 1]].Position, vertices[(int)corners[corner + 2]].Position);
    }

    /// <summary>Directions spread evenly over the sky, none of them flat along the ground.</summary>
    private static Vector3 SkyDirection(int number)
    {
        var height = 0.12f + 0.88f * (number + 0.5f) / SkyDirections;
        var (sin, cos) = MathF.SinCos(number * 2.39996f);
        var flat = MathF.Sqrt(1 - height * height);
        return new Vector3(sin * flat, height, cos * flat);
    }
}
