using System.Numerics;

namespace Game.Engine;

// What the bowling controls hand over, and the path that comes of it.
public sealed partial class BallPathController
{
    /// <summary>The path ends so far behind the keeper.</summary>
    private const float PastKeeper = 2;

    /// <summary>Seconds that the bowler's pace takes for a unit of the path.</summary>
    public float speed = 0.025f;

    /// <summary>How far the ball turns after pitching.</summary>
    public float SpineValue;

    /// <summary>How far the ball swings before it pitches.</summary>
    private float SwingValue;

    public DeliveryPath Delivery { get; } = new();

    /// <summary>Where the ball really pitches: the marker and what the bowler is off by.</summary>
    public Vector3 mActualPointerPos { get; private set; }

    /// <summary>The axis that the bowler spun the ball about: backwards for pace, sideways for spin.</summary>
    public Vector3 SpinAxis => DeliveryDial.Of(mBowlingUIController.CurrentDelivery) is { Kind: DialKind.Spin, IsSet: true } dial
        ? new Vector3(-0.6f, 0, dial.Side)
        : new Vector3(1, 0, -SwingValue);

    private BowlerPace Pace => PaceOf(Engine.bowlerIdType);

    /// <summary>Builds the path from the marker and the bowler's choices.</summary>
    public void OnClickTestButton()
    {
        ResetBall();
        var bones = GetCurrentBatsmanObj().GetComponent<GetBatsmanBoneObj>();
        mBodyPointTransform = (Rules.IsInNets ? bones?._RhandBoneObj : bones?.LeftLegPad)?.Transform;
        mActualPointerPos = marker.Spot with { Y = BallMotion.Radius };
        keeper.Appoint(Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.wicketKeeperId), Pace);
        Delivery.Bowl(Engine.mCoreBowlingScript.handPos, mActualPointerPos, keeper.Place.Z - PastKeeper, MovementOf(mBowlingUIController.CurrentDelivery), mPitchLengthPercentage);
        marks.Preview(Delivery);
    }

    public void OnSliderValueChangeInSwing(float value) => SwingValue = -value;

    /// <summary>
    /// How far across a ball has moved when it reaches the striker, in percent of the pitch's width. A bowler who
    /// wants it there has to pitch it that much to the other side.
    /// </summary>
    internal float DriftAtStriker(Cricketer.BOWLING_DELIVERY_TYPE kind, float percentAlong)
    {
        keeper.Appoint(Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.wicketKeeperId), Pace);
        var pitched = PitchMarker.AlongPitch(percentAlong);
        var share = (pitched - Pitch.StrikerZ) / (pitched - keeper.Place.Z);
        return MathF.Max(0, share) * (MovementOf(kind).AfterPitching ?? 0) * 100 / mFullPitchLengthX;
    }

    private Movement MovementOf(Cricketer.BOWLING_DELIVERY_TYPE kind) => new(kind, Pace, SwingValue, SpineValue);
}
