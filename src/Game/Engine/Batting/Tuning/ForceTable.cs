using static Game.Engine.BattingShotOutputHolder;

namespace Game.Engine;

/// <summary>Works out, for every row of the shot table, with what speed and direction the ball leaves the bat.</summary>
internal static class ForceTable
{
    private const float BatZ = -11;

    /// <summary>Units per second squared that the ball loses while it is within the outfield.</summary>
    private const float Slowing = 4;

    /// <summary>Draws go up to one beyond the upper end of a range.</summary>
    private const float DrawnBeyond = 1;

    public static BattingForceDataHolder Row(int index, ShotRow shot, Strokes strokes)
    {
        var plain = shot.Type == ShotType.PUSH ? strokes.Push : strokes.Stroke;
        var lofted = strokes.Loft;
        return new BattingForceDataHolder
        {
            _ShotName = shot.Shot,
            _ShotIndex = index,
            _ShotType = shot.Type,
            _TooEarly = Force(shot, plain.TooEarly, lofted.TooEarly),
            _Early = Force(shot, plain.Early, lofted.Early),
            _Perfact = Force(shot, plain.Perfect, lofted.Perfect),
            _Late = Force(shot, plain.Late, lofted.Late),
            _TooLate = Force(shot, plain.TooLate, lofted.TooLate),
            _InSideEdge = Force(shot, strokes.InsideEdge, strokes.LoftedInsideEdge),
            _OutSideEdge = Force(shot, strokes.OutsideEdge, strokes.LoftedOutsideEdge),
        };
    }

    private static BattingForceData Force(ShotRow shot, Strokes.Result plain, Strokes.Result lofted)
    {
        // On the ground plan 0 is the off side of a right-hander and 90 the way back to the bowler.
        var aim = shot.Type == ShotType.LOFT ? lofted : plain;
        var angle = 90 - (aim.Towards ?? shot.Towards) + aim.Turn;
        return new BattingForceData
        {
            _DirectionAngleRangeForRighty = Range(angle - aim.Spread, angle + aim.Spread),
            _DirectionAngleRangeForLefty = Range(180 - angle - aim.Spread, 180 - angle + aim.Spread),
            _ForceYValueRange = Range(plain.Up[0], plain.Up[1]),
            _BatForceValueRange = Range(GroundSpeed(angle, plain.Reach[0] * shot.Power), GroundSpeed(angle, plain.Reach[1] * shot.Power)),
            _ForceYValueRangeWithLoft = Range(lofted.Up[0], lofted.Up[1]),
            _BatForceValueRangeWithLoft = Range(AirSpeed(angle, lofted, lofted.Reach[0] * shot.Power), AirSpeed(angle, lofted, lofted.Reach[1] * shot.Power)),
        };
    }

    private static CoustomVector Range(float from, float to) => new(from, Math.Max(from, to - DrawnBeyond));

    /// <summary>The speed at which a ball along the ground comes to rest after that part of the way to the rope.</summary>
    private static float GroundSpeed(float angle, float reach) =>
        MathF.Sqrt(2 * Slowing * reach * WayToRope(angle)) / HitDirection.Of(angle).Length();

    /// <summary>The speed at which a ball that goes up like that comes down after that part of the way.</summary>
    private static float AirSpeed(float angle, Strokes.Result lofted, float reach)
    {
        var seconds = (lofted.Up[0] + lofted.Up[1]) / -BallMotion.Gravity.Y;
        return (reach * WayToRope(angle) / seconds + Slowing * seconds / 2) / HitDirection.Of(angle).Length();
    }

    private static float WayToRope(float angle)
    {
        var along = BatZ * MathF.Sin(angle * MathF.PI / 180);
        return MathF.Sqrt(Pitch.Rope * Pitch.Rope - BatZ * BatZ + along * along) - along;
    }
}
