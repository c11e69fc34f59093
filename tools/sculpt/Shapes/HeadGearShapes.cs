/*
 * Models a cap, a helmet and a hat as fields that are negative inside, and wraps each in a Part
 * for the head. Each shape method starts with a solid dome, trims and hollows it, and returns Clay
 * whose At method Make passes through Twice, so details placed at positive X appear on both sides.
 * Map then unrolls the finished surface by its angle and height round the head.
 */
using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Caps, helmets and hats.</summary>
public static class HeadGearShapes
{
    /// <summary>
    /// These corners serve all three shapes, so the largest must fit: the hat's brim reaches 0.222
    /// in X and 0.222 / 0.92 = 0.241 in Z. They must stay above All, because static fields are
    /// initialised in written order and Make reads them.
    /// </summary>
    private static readonly Vector3 Low = new(-0.26f, 2.1f, -0.27f);
    private static readonly Vector3 High = new(0.26f, 2.56f, 0.34f);

    public static readonly Part[] All =
    [
        Make("cap", CapShape(), FigureMap.Cap, 2800, 0.05f),
        Make("helmet", HelmetShape(), FigureMap.Helmet, 3000, 0.45f),
        Make("hat", HatShape(), FigureMap.Hat, 2400, 0.02f),
    ];

    private static Part Make(string name, Clay shape, Vector4 place, int triangles, float gloss) =>
        new(name, Twice(shape.At), Low, High, 0.004f, triangles, Bones.Head, (point, middle) => Map(place, point, middle))
        {
            FarTriangles = 200,
            Seams = [point => point.X],
            Gloss = _ => gloss,
            // Unrolled round the head, a peak gets only a thin strip of the picture.
            Plain = point => Ease((new Vector2(point.X, point.Z).Length() - 0.140f) / 0.015f) * Ease(point.Z / 0.05f),
        };

    private static Clay CapShape()
    {
        // Four angles give six grooves, since Twice mirrors those at 62 and 118 degrees. The loop
        // drops what Cut returns, so it relies on Cut changing this Clay in place.
        var cap = new Clay()
            .Add(0, Egg(new(0, 2.335f, -0.014f), new(0.117f, 0.122f, 0.143f)))
            .Add(0.02f, Egg(new(0, 2.390f, 0.045f), new(0.080f, 0.062f, 0.072f)));
        // Seams between its panels.
        foreach (var angle in new[] { 0f, 62f, 118f, 180f })
            cap.Cut(0.0025f, Seam(angle, new(0, 2.335f, -0.014f)));
        // The rim lies at 2.342 + 0.1 * Z, so it climbs towards the front. The peak follows the
        // hollowing because its root reaches back to Z = 0.04, where the inner egg would carve it
        // away.
        return cap
            .Cut(0.004f, Below(new(0, 2.342f, 0), new Vector3(0, 1, -0.10f)))
            .Cut(0.003f, Egg(new(0, 2.330f, -0.014f), new(0.110f, 0.114f, 0.136f)))
            .Add(0.006f, Peak(new(0, 2.358f, 0.100f), 0.096f, 0.122f))
            .Add(0.003f, Egg(new(0, 2.457f, -0.012f), new(0.009f, 0.005f, 0.009f)));
    }

    // A shallow groove down the side of a dome.
    private static Field Seam(float degrees, Vector3 middle)
    {
        // Angles count from the front, +Z, and only that half of the plane is grooved. On the
        // plane the value turns negative beyond 0.1175 from the middle, which keeps the groove
        // shallow.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return point =>
        {
            var p = point - middle;
            var along = p.X * sin + p.Z * cos;
            return along < 0 || p.Length() < 0.100f ? 0.01f : MathF.Abs(p.X * cos - p.Z * sin) - 0.0006f + Math.Max(0, 0.119f - p.Length()) * 0.4f;
        };
    }

    // A flat curved tongue that droops a little to the sides.
    private static Field Peak(Vector3 root, float half, float length) => point =>
    {
        const float thickness = 0.0058f;
        var p = point - root;
        // Raising p.Y lowers the surface. On the cap, the side at X = 0.096 drops by 0.016 and the
        // tip at Z = 0.122 by 0.042.
        p.Y += p.X * p.X * 1.7f + Math.Max(0, p.Z) * 0.20f + Math.Max(0, p.Z) * Math.Max(0, p.Z) * 1.2f;
        var flat = new Vector2(p.X / half, p.Z / length);
        // The outline is a squarish oval, scaled by half to resemble a distance, and cut off 0.06
        // behind the root.
        var beyond = Math.Max((MathF.Pow(MathF.Pow(MathF.Abs(flat.X), 2.4f) + MathF.Pow(MathF.Abs(flat.Y), 2.4f), 1 / 2.4f) - 1) * half, -p.Z - 0.06f);
        return new Vector2(Math.Max(0, beyond + thickness), p.Y).Length() - thickness;
    };

    private static Clay HelmetShape()
    {
        var helmet = new Clay()
            .Add(0, Egg(new(0, 2.335f, -0.016f), new(0.132f, 0.134f, 0.154f)))
            // Room for the hair at the temples.
            .Add(0.012f, Egg(new(0, 2.328f, 0), new(0.142f, 0.095f, 0.149f)))
            // A raised band from front to back.
            .Add(0.004f, And(Egg(new(0, 2.335f, -0.016f), new(0.137f, 0.139f, 0.159f)), point => MathF.Abs(point.X) - 0.030f))
            .Add(0.026f, Cone(new(0.113f, 2.29f, -0.030f), 0.027f, new(0.106f, 2.212f, -0.004f), 0.027f))
            .Add(0.030f, Cone(new(0.03f, 2.265f, -0.124f), 0.036f, new(0.078f, 2.245f, -0.098f), 0.036f))
            .Cut(0.010f, Box(new(0, 2.195f, 0.155f), new(0.101f, 0.136f, 0.165f), 0.02f))
            .Cut(0.006f, Below(new(0, 2.200f, 0), Vector3.UnitY));
        // The vents are not cut through: there is no hair under a helmet.
        var inner = Egg(new(0, 2.335f, -0.016f), new(0.128f, 0.130f, 0.150f));
        // Negating the inner egg keeps only the part of each box outside it, which gives the slots
        // their floor.
        for (var slot = 0; slot < 3; slot++)
            helmet.Cut(0.005f, And(point => -inner(point), Box(new(0.066f + slot * 0.018f, 2.440f - slot * 0.020f, -0.02f - slot * 0.012f), new(0.0045f, 0.020f, 0.032f), 0.004f, Framework.Transform.Turn(0, 0, -45))));
        return helmet
            .Cut(0.004f, Egg(new(0, 2.315f, -0.014f), new(0.118f, 0.134f, 0.140f)))
            .Add(0.008f, Peak(new(0, 2.354f, 0.122f), 0.106f, 0.092f));
    }

    /// <summary>
    /// The brim is a full disc, so the last egg must be cut after it to open it for the head.
    /// </summary>
    private static Clay HatShape() => new Clay()
        .Add(0, Cone(new(0, 2.35f, -0.012f), 0.127f, new(0, 2.395f, -0.012f), 0.114f))
        .Cut(0.03f, Below(new(0, 2.468f, 0), -Vector3.UnitY))
        .Cut(0.01f, Below(new(0, 2.345f, 0), Vector3.UnitY))
        .Add(0.002f, Ring(new(0, 2.372f, -0.012f), Vector3.UnitY, 0.126f, 0.013f, 0.004f))
        .Add(0.010f, point =>
        {
            // At the rim the droop is 0.102 * 0.26 = 0.027, and the sine adds 0.006 in front and
            // takes as much off at the sides.
            var p = point - new Vector3(0, 2.352f, -0.005f);
            var away = new Vector2(p.X, p.Z * 0.92f).Length();
            // The brim hangs, more in front and behind than at the sides.
            p.Y += Math.Max(0, away - 0.12f) * 0.26f + MathF.Sin(MathF.Atan2(p.X, p.Z) * 2 + 0.6f) * Math.Max(0, away - 0.12f) * 0.10f;
            return Math.Max(away - 0.222f, MathF.Abs(p.Y) - 0.0052f);
        })
        .Cut(0.004f, Egg(new(0, 2.320f, -0.012f), new(0.113f, 0.124f, 0.137f)));

    /// <summary>Unrolled round the head, between two heights.</summary>
    public static Vector2 Map(Vector4 place, Vector3 point, Vector3 middle, float high = 2.49f, float low = 2.19f) =>
        FigureMap.In(place, Round.Share(MathF.Atan2(-point.X, point.Z + 0.01f), -middle.X), (high - point.Y) / (high - low));
}
