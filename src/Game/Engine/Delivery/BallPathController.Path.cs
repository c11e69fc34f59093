using System.Numerics;
using Framework;
using Framework.Graphics;
using Game.Match;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Engine;

// The path of the delivery: out of the hand, onto the pitch, on to the keeper.
public sealed partial class BallPathController
{
    /// <summary>Samples of each of the two legs: hand to pitch, pitch to keeper.</summary>
    public const int SEGMENT_COUNT = 20;

    /// <summary>A bat reaches the ball from here on.</summary>
    private const float HitReason = -9;

    /// <summary>The sampled path: 0 to 19 to the pitch point, 20 to 39 on to the keeper.</summary>
    public readonly Vector3[] dataHolder = new Vector3[2 * SEGMENT_COUNT];

    /// <summary>The path points that a bat can reach.</summary>
    public readonly List<int> mIndexHolder = new(2 * SEGMENT_COUNT);

    public Vector3 P0;
    public Vector3 P1;
    public Vector3 P2;
    public Vector3 E1;
    public Vector3 E2;
    public Vector3 E3;

    /// <summary>Where the ball really pitches: the marker and what the bowler is off by.</summary>
    public Vector3 mActualPointerPos;

    /// <summary>Seconds that the bowler's pace takes for a unit of the path.</summary>
    public float speed = 0.025f;

    /// <summary>How far the ball turns after pitching.</summary>
    public float SpineValue;

    /// <summary>How far the ball swings before it pitches.</summary>
    public float SwingValue;

    /// <summary>The line that shows a bowler the path of his ball.</summary>
    public Polyline lineRenderer = null!;

    /// <summary>Builds the path from the marker and the bowler's choices.</summary>
    public void OnClickTestButton()
    {
        ResetBall();
        var kind = mBowlingUIController.CurrentDelivery;
        var bones = Striker?.GetComponent<GetBatsmanBoneObj>();
        mBodyPointTransform = (mGameMode == GameMode.PRACTICE ? bones?._RhandBoneObj : bones?.LeftLegPad)?.Transform;
        mActualPointerPos = P3.Position with { Y = BallMotion.Radius } + mPointerPosDiff;
        CalculatePValue(mActualPointerPos, kind);
        AdjustE3Value(kind);
        CalculateEValue(mActualPointerPos, E3);
        DrawCurve();
    }

    public void OnSliderValueChangeInSwing(float value) => SwingValue = -value;

    public void SetBallTrajectoryStatus(bool shown) => lineRenderer.Object.IsActive = shown;

    /// <summary>Seconds the ball takes from one place to another.</summary>
    public float GetTimeValue(Vector3 start, Vector3 target) => DeliveryFlight.SecondsFor(start, target, speed);

    /// <summary>The path point within the bat's reach that is nearest along the pitch.</summary>
    public int GetNearBallPathPointIndex(Vector3 target)
    {
        var nearest = 0;
        var distance = float.MaxValue;
        foreach (var index in mIndexHolder)
        {
            var away = MathF.Abs(dataHolder[index].Z - target.Z);
            if (away >= distance)
                continue;
            nearest = index;
            distance = away;
        }
        return nearest;
    }

    /// <summary>Swing bends the way to the pitch; the late kind only its end.</summary>
    private void CalculatePValue(Vector3 pitch, Cricketer.BOWLING_DELIVERY_TYPE kind)
    {
        P0 = Engine.mCoreBowlingScript.handPos;
        var way = pitch - P0;
        var isLate = kind == REV_SWING;
        P1 = new Vector3(P0.X + SwingValue + (isLate ? 0 : 0.12f * way.X), P0.Y, P0.Z + 0.12f * way.Z);
        P2 = new Vector3(P0.X + SwingValue + (isLate ? 0 : 0.5f * way.X), P0.Y, P0.Z + (isLate ? 0.8f : 0.5f) * way.Z);
    }

    /// <summary>Aims the second leg behind the keeper: turned by spin, bent back by swing, as high as the ball bounces.</summary>
    private void AdjustE3Value(Cricketer.BOWLING_DELIVERY_TYPE kind)
    {
        currentWK = FindKeeper();
        var behind = KeeperPosition.Z - 2;
        var straight = mActualPointerPos.X + (mActualPointerPos.X - P0.X) / (mActualPointerPos.Z - P0.Z) * (behind - mActualPointerPos.Z);
        E3 = new Vector3(GetE3XPos(straight, kind), GetE3YPos(kind), behind);
    }

    private float GetE3XPos(float straight, Cricketer.BOWLING_DELIVERY_TYPE kind) =>
        SidewaysAfterPitching(kind) is { } sideways ? mActualPointerPos.X + sideways : straight;

    /// <summary>How far spin, cut or swing takes the ball across by the time it is at the keeper; nothing for a ball that goes straight on.</summary>
    private float? SidewaysAfterPitching(Cricketer.BOWLING_DELIVERY_TYPE kind) => kind switch
    {
        LEG_BREAK or GOOGLY or OFF_BREAK or DOOSRA or LEG_CUTTER or OFF_CUTTER => SpineValue,
        IN_SWING or OUT_SWING => -2 * SwingValue,
        REV_SWING => 0.5f * SwingValue,
        _ => null,
    };

    /// <summary>
    /// How far across a ball has moved when it reaches the striker, in percent of the pitch's width. A bowler who
    /// wants it there has to pitch it that much to the other side.
    /// </summary>
    internal float DriftAtStriker(Cricketer.BOWLING_DELIVERY_TYPE kind, float percentAlong)
    {
        var pitched = AlongPitch(percentAlong);
        var share = (pitched - Pitch.StrikerZ) / (pitched - KeeperPosition.Z);
        return MathF.Max(0, share) * (SidewaysAfterPitching(kind) ?? 0) * 100 / mFullPitchLengthX;
    }

    private float GetE3YPos(Cricketer.BOWLING_DELIVERY_TYPE kind)
    {
        var (shortest, fullest) = GetBounceValue();
        if (kind is OFF_TOP_SPIN or LEG_TOP_SPIN)
            fullest *= 0.8f;
        return float.Lerp(shortest, fullest, Math.Clamp(LengthOf(mActualPointerPos.Z), 0, 100) / 100);
    }

    /// <summary>The ball is up at its full height half way to the keeper.</summary>
    private void CalculateEValue(Vector3 pitch, Vector3 end)
    {
        E1 = Vector3.Lerp(pitch, end, 0.5f) with { Y = end.Y };
        E2 = end;
    }

    private void DrawCurve()
    {
        for (var sample = 0; sample < SEGMENT_COUNT; sample++)
        {
            var along = (sample + 1f) / SEGMENT_COUNT;
            dataHolder[sample] = CalculateCubicBezierPoint(along, P0, P1, P2, mActualPointerPos);
            dataHolder[SEGMENT_COUNT + sample] = CalculateCubicBezierPoint(along, mActualPointerPos, E1, E2, E3);
        }
        mIndexHolder.Clear();
        for (var index = 0; index < dataHolder.Length; index++)
            if (dataHolder[index].Z <= HitReason)
                mIndexHolder.Add(index);
        DrawPreview();
    }

    /// <summary>Shows the path from shortly after the hand to shortly after the bounce.</summary>
    private void DrawPreview()
    {
        lineRenderer.Points.Clear();
        for (var index = 3; index < SEGMENT_COUNT + 4; index++)
            lineRenderer.Points.Add(dataHolder[index]);
    }

    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }
}
