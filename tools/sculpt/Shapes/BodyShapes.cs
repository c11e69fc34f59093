/*
 * Describes the body under the clothes as fields that are negative inside, for garments to rest on
 * and for shading to test against. Torso and Legs are modelled on the +x side and doubled by
 * Twice, while the public methods join them with clothes, head and shoes by taking the smallest
 * value. The fields are built once, in textual order, so Shoulder, Trunk and Leg must stay above
 * their users.
 */
using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>What clothes hang on.</summary>
public static class BodyShapes
{
    private static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);

    /// <summary>
    /// Rows run upwards by their first number, the height.
    /// </summary>
    private static readonly Loft Trunk = new(
        new(1.05f, 0.215f, 0.135f, 0.165f),
        new(1.17f, 0.224f, 0.142f, 0.186f),
        new(1.28f, 0.206f, 0.144f, 0.166f),
        new(1.40f, 0.184f, 0.138f, 0.132f),
        new(1.52f, 0.194f, 0.142f, 0.136f),
        new(1.66f, 0.222f, 0.156f, 0.150f) { Square = 2.2f },
        new(1.80f, 0.238f, 0.164f, 0.158f) { Square = 2.3f },
        new(1.90f, 0.222f, 0.138f, 0.150f) { Square = 2.2f },
        new(2.00f, 0.148f, 0.094f, 0.122f),
        new(2.06f, 0.084f, 0.066f, 0.084f));

    private static readonly Loft Leg = new(
        new(0.08f, 0.050f, 0.056f, 0.056f) { X = 0.125f, Z = -0.015f },
        new(0.22f, 0.054f, 0.056f, 0.064f) { X = 0.126f, Z = -0.012f },
        new(0.46f, 0.078f, 0.068f, 0.096f) { X = 0.128f, Z = -0.008f },
        new(0.62f, 0.070f, 0.072f, 0.076f) { X = 0.128f },
        new(0.72f, 0.076f, 0.084f, 0.072f) { X = 0.128f, Z = 0.004f },
        new(0.92f, 0.100f, 0.108f, 0.102f) { X = 0.126f, Z = 0.004f },
        new(1.12f, 0.114f, 0.118f, 0.128f) { X = 0.118f },
        new(1.24f, 0.106f, 0.112f, 0.132f) { X = 0.110f });

    public static readonly Field Torso = Twice(new Clay()
        .Add(0, Trunk.At)
        .Add(0.05f, Cone(new(0.03f, 1.995f, -0.035f), 0.070f, new(0.262f, 1.945f, -0.014f), 0.062f))
        .Add(0.05f, Cone(new(0, 2.020f, -0.055f), 0.066f, new(0.15f, 1.980f, -0.036f), 0.058f))
        .Add(0.035f, Egg(Shoulder + new Vector3(0.014f, -0.014f, 0), new(0.086f, 0.094f, 0.086f)))
        .Add(0.04f, Egg(new(0.110f, 1.835f, 0.096f), new(0.095f, 0.070f, 0.070f)))
        .Add(0.05f, Egg(new(0.130f, 1.850f, -0.090f), new(0.090f, 0.11f, 0.062f)))
        .Add(0.03f, Cone(Shoulder, 0.078f, Shoulder + Body.ArmAtRest(1) * 0.45f, 0.064f))
        .Add(0, ArmShapes.BareArm().At)
        .At);

    /// <summary>What a shirt lies on.</summary>
    public static float InTrousers(Vector3 point) => Math.Min(Torso(point), TrouserShapes.Trousers.Shape(point));

    /// <summary>
    /// The trunk is cut off at 1.10 before the leg is added. Cutting afterwards would take the leg
    /// away too, as Cut works on all that was added so far.
    /// </summary>
    public static readonly Field Legs = Twice(new Clay()
        .Add(0, Trunk.At)
        .Cut(0.01f, Below(new(0, 1.10f, 0), Vector3.UnitY))
        .Add(0.03f, Leg.At)
        .Add(0.01f, GearShapes.Shoes.Shape)
        .At);

    private static readonly Field Cloth = Twice(ShirtCut.Cloth().At);

    /// <summary>All of him, roughly: what keeps the sky off a part of him.</summary>
    public static float Dressed(Vector3 point) => Math.Min(InShirt(point), Shirtless(point));

    /// <summary>All that a shirt doesn't cover.</summary>
    public static float Shirtless(Vector3 point) => Math.Min(Legs(point), Math.Min(HeadShapes.Head(point), GearShapes.Shoes.Shape(point)));

    /// <summary>All that trousers don't cover.</summary>
    public static float Legless(Vector3 point) => Math.Min(InShirt(point), GearShapes.Shoes.Shape(point));

    private static float InShirt(Vector3 point)
    {
        // Distance past the end of the sleeve, measured along the arm; positive beyond the cuff.
        // Folding x lets one cuff serve both arms.
        var beyondCuff = Vector3.Dot(point with { X = MathF.Abs(point.X) } - ShirtCut.Cuff, Body.ArmAtRest(1));
        // Max keeps only cloth above the hem and short of the cuff. The cuff's plane runs on
        // endlessly and could slice the trunk, so it counts only where |x| is over 0.30; elsewhere
        // -1 is too low to decide the result.
        return Math.Max(Cloth(point), Math.Max(ShirtCut.Hem - point.Y, MathF.Abs(point.X) > 0.30f ? beyondCuff : -1));
    }
}
