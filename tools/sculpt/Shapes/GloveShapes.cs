/*
 * Models batting gloves and keeper's gloves as two parts that share their bounds, finger table and
 * map. Shapes are placed with Hand, which takes positions relative to the hand, and are doubled by
 * Twice for the other hand. Map and the Seams both rely on PalmSide to part the back from the
 * palm, so the two must agree.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;
using static Sculpt.Shapes.ArmShapes;

namespace Sculpt.Shapes;

/// <summary>What batsmen and keepers wear on their hands.</summary>
public static class GloveShapes
{
    private static readonly Vector3 Wrist = Body.RestOf(Bone.RightHand);
    private static readonly Vector3 Low = new(-1.12f, 1.03f, -0.21f);
    private static readonly Vector3 High = new(1.12f, 1.56f, 0.21f);
    /// <summary>
    /// Sideways place and length of each finger, from the one beside the thumb outwards. Both
    /// gloves scale these numbers, so a change here alters both.
    /// </summary>
    private static readonly (float Side, float Length)[] Fingers = [(0.040f, 0.108f), (0.0135f, 0.120f), (-0.0135f, 0.112f), (-0.040f, 0.090f)];

    public static readonly Part Gloves = new("gloves", Twice(BattingGlove().At), Low, High, 0.0066f, 4600, Bones.Hands, (point, middle) => Map(FigureMap.Glove, point, middle))
    {
        FarTriangles = 400,
        Softness = 0.016f,
        Seams = [PalmSide],
        Gloss = static _ => 0.12f,
    };

    public static readonly Part KeeperGloves = new("keeper_gloves", Twice(KeeperGlove().At), Low, High, 0.0085f, 2600, Bones.Hands, (point, middle) => Map(FigureMap.KeeperGlove, point, middle))
    {
        FarTriangles = 360,
        Softness = 0.02f,
        Seams = [PalmSide],
        Gloss = static _ => 0.15f,
    };

    /// <summary>Thick rolls along each finger, a padded back and a wide cuff.</summary>
    private static Clay BattingGlove()
    {
        var glove = new Clay()
            .Add(0, Cone(Hand(-0.085f, 0, 0), 0.053f, Hand(0.00f, 0, 0), 0.046f))
            .Add(0.012f, Cone(Hand(-0.030f, 0.014f, 0), 0.046f, Hand(-0.012f, 0.014f, 0), 0.046f))
            .Add(0.02f, Cone(Hand(0.03f, 0.026f, -0.004f), 0.033f, Hand(0.125f, 0.036f, -0.004f), 0.028f))
            .Add(0.02f, Cone(Hand(0.03f, -0.022f, -0.004f), 0.033f, Hand(0.12f, -0.034f, -0.004f), 0.027f));
        foreach (var (side, length) in Fingers)
        {
            // Fingers are spread by 1.22 to make room for the thick rolls. The small blends keep
            // grooves between the pieces, whose ends follow the finger's length: at 0.108 the
            // third piece ends at 0.167 and the fourth begins at 0.190. The last coordinate rises
            // from -0.024 to 0.026, which curls the finger.
            var wide = side * 1.22f;
            glove.Add(0.003f, Cone(Hand(0.042f, wide * 0.94f, -0.024f), 0.0150f, Hand(0.080f, wide * 0.97f, -0.024f), 0.0165f))
                .Add(0.002f, Cone(Hand(0.092f, wide, -0.022f), 0.0165f, Hand(0.118f, wide, -0.018f), 0.0172f))
                .Add(0.002f, Cone(Hand(0.136f, wide, -0.008f), 0.0195f, Hand(0.130f + length * 0.34f, wide, -0.003f), 0.0195f))
                .Add(0.002f, Cone(Hand(0.140f + length * 0.46f, wide, 0.001f), 0.0190f, Hand(0.132f + length * 0.66f, wide * 0.98f, 0.010f), 0.0185f))
                .Add(0.002f, Cone(Hand(0.140f + length * 0.76f, wide * 0.97f, 0.014f), 0.0172f, Hand(0.130f + length, wide * 0.96f, 0.026f), 0.0155f));
        }
        // The thumb is made of three pieces. The hollow for the wrist is cut last, or later pieces
        // could fill it; it is narrower than the cuff, which leaves a wall.
        return glove
            .Add(0.010f, Cone(Hand(0.030f, 0.045f, 0.004f), 0.027f, Hand(0.080f, 0.077f, 0.020f), 0.0230f))
            .Add(0.003f, Cone(Hand(0.092f, 0.082f, 0.024f), 0.0215f, Hand(0.116f, 0.086f, 0.034f), 0.0205f))
            .Add(0.003f, Cone(Hand(0.126f, 0.087f, 0.038f), 0.0190f, Hand(0.145f, 0.088f, 0.046f), 0.0165f))
            .Cut(0.004f, Cone(Hand(-0.16f, 0, 0), 0.046f, Hand(-0.07f, 0, 0), 0.043f));
    }

    /// <summary>Big soft mitts with webbing between thumb and first finger.</summary>
    private static Clay KeeperGlove()
    {
        // Positions go through Hand, but the sizes of the egg and the box don't, so both are
        // turned by -45 degrees to lie along the hand.
        var glove = new Clay()
            .Add(0, Cone(Hand(-0.11f, 0, 0), 0.068f, Hand(0.01f, 0, 0), 0.050f))
            .Add(0.03f, Egg(Hand(0.085f, 0.002f, 0), new(0.085f, 0.034f, 0.078f), Transform.Turn(0, 0, -45)));
        // Fingers fan out, from 1.55 times their sideways place at the root to 1.85 at the tip,
        // and the wider blend melts them into the mitt.
        foreach (var (side, length) in Fingers)
            glove.Add(0.008f, Cone(Hand(0.12f, side * 1.55f, 0), 0.027f, Hand(0.135f + length * 1.1f, side * 1.85f, 0.030f), 0.022f));
        return glove
            .Add(0.015f, Cone(Hand(0.030f, 0.060f, 0.006f), 0.032f, Hand(0.140f, 0.118f, 0.034f), 0.024f))
            .Add(0.008f, Box(Hand(0.115f, 0.085f, 0.016f), new(0.050f, 0.007f, 0.028f), 0.006f, Transform.Turn(0, 0, -45)))
            .Cut(0.004f, Cone(Hand(-0.20f, 0, 0), 0.062f, Hand(-0.09f, 0, 0), 0.056f));
    }

    // Cuff to fingertips; the back on the upper half, the palm on the lower one.
    private static Vector2 Map(Vector4 place, Vector3 point, Vector3 middle)
    {
        // Folding x measures both hands from the one wrist. The picture runs from 0.12 behind it
        // to 0.30 ahead.
        var along = Vector3.Dot(point with { X = MathF.Abs(point.X) } - Wrist, Body.ArmAtRest(1));
        // Each half is 0.5 wide and z is scaled by 1.6, so a glove must stay within 0.156 of z = 0
        // or it reaches into the other half.
        return FigureMap.In(place, (along + 0.12f) / 0.42f, (PalmSide(middle) < 0 ? 0.25f : 0.75f) + point.Z * 1.6f);
    }
}
