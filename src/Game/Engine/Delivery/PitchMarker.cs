using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using static Game.Engine.BallPathController;

namespace Game.Engine;

/// <summary>The bowler puts it down, and the better he is the closer to its middle the ball pitches.</summary>
internal sealed class PitchMarker
{
    /// <summary>The middle of the stretch on which a ball may pitch.</summary>
    private const float mPitchPositionZ = -7.7f;

    /// <summary>A fuller ball pitches at the batsman's feet, where his pads would hide the mark.</summary>
    private const float FullestThatIsSeen = -11.2f;

    private const float mMinPitchPointerScale = 0.6f;
    private const float mSinglePitchPointerDiff = 0.32f;
    private const float mPitchPointerRedius = 0.42f;

    /// <summary>Seen from behind the bowler a round mark would be a line: it is drawn long.</summary>
    private static readonly Vector2 Size = new Vector2(3, 8) * mPitchPointerRedius;

    private readonly Decal region;
    private Vector3 mPointerPosDiff;

    // How far the marker's middle may go, across and along.
    private Vector2 least;
    private Vector2 most;

    public PitchMarker(SceneObject parent)
    {
        var mark = PitchMarks.Hidden<Decal>("pitch marker", parent);
        (mark.Material, mark.Size) = (new Material { Texture = "marks/pitch_marker" }, Size);
        Transform = mark.Transform;
        region = PitchMarks.Hidden<Decal>("pitch region", parent);
        region.Material.Tint = Rgba.Parse("#FF9E1B").WithAlpha(0.25f);
    }

    public Transform Transform { get; }

    public bool IsShown { set => Transform.Object.IsActive = value; }

    /// <summary>Where the ball will really pitch.</summary>
    public Vector3 Spot => Transform.Position + mPointerPosDiff;

    public static float AlongPitch(float percent) => mPitchPositionZ - (50 - percent) * mFullPitchLengthZ / 100;

    /// <summary>Puts the marker into the middle of the part of the pitch that the delivery may be aimed at.</summary>
    /// <param name="from">A corner of that part in percent: across from a right-hander's off side, along from the fullest ball.</param>
    /// <param name="to">The opposite corner.</param>
    /// <param name="rarity">How good the bowler is.</param>
    /// <param name="showsRegion">That part is painted onto the pitch.</param>
    public void Lay(Vector2 from, Vector2 to, Cricketer.Rarity rarity, bool showsRegion)
    {
        var scale = mMinPitchPointerScale + mSinglePitchPointerDiff * StepOf(rarity);
        var radius = mPitchPointerRedius * scale;
        var middle = new Vector2((50 - (from.X + to.X) / 2) * mFullPitchLengthX / 100, AlongPitch((from.Y + to.Y) / 2));
        region.Size = (to - from) * new Vector2(mFullPitchLengthX, mFullPitchLengthZ) / 100;
        var play = region.Size / 2 - new Vector2(radius);
        (least, most) = (middle - play, middle + play);

        region.Object.IsActive = showsRegion;
        Tween.Stop(Transform.Object);
        Transform.Position = region.Transform.Position = new Vector3(middle.X, 0, middle.Y);
        Transform.LocalScale = new Vector3(scale, 1, scale);
        mPointerPosDiff = rarity == Cricketer.Rarity.LEGENDARY ? default : DrawError(radius - mMinPitchPointerScale * mPitchPointerRedius);
    }

    /// <summary>Drags it as far as its part of the pitch goes.</summary>
    public void Move(Vector3 offset)
    {
        var wanted = Transform.Position + offset;
        Transform.Position = new Vector3(Bound(wanted.X, least.X, most.X), Transform.Position.Y, Bound(wanted.Z, least.Y, most.Y));
    }

    /// <summary>During the run-up it shrinks onto the spot where the ball will really pitch.</summary>
    public void ShrinkTo(Vector3 spot)
    {
        const float delay = 1.5f;
        const float move = 0.5f;
        region.Object.IsActive = false;
        Transform.ScaleTo(new Vector3(mMinPitchPointerScale, 1, mMinPitchPointerScale), move, Clocks.Match).After(delay);
        Transform.MoveTo(new Vector3(spot.X, Transform.Position.Y, MathF.Max(spot.Z, FullestThatIsSeen)), move, Clocks.Match).After(delay);
    }

    /// <summary>Whether it lies where that delivery is best pitched.</summary>
    public bool IsPerfectFor(BowlerDeliveryData delivery, bool toLefty)
    {
        var across = 50 + Transform.Position.X * (toLefty ? 100 : -100) / mFullPitchLengthX;
        var along = 100 - PitchLength.At(Transform.Position.Z);
        return across >= delivery._x1_PitchBoundary_Perfect && across <= delivery._x2_PitchBoundary_Perfect
            && along >= delivery._y1_PitchBoundary_Perfect && along <= delivery._y2_PitchBoundary_Perfect;
    }

    private static int StepOf(Cricketer.Rarity rarity) => rarity switch
    {
        Cricketer.Rarity.RARE => 1,
        Cricketer.Rarity.COMMON => 2,
        Cricketer.Rarity.UNCOMMON => 3,
        Cricketer.Rarity.BATSMAN => 4,
        _ => 0,
    };

    private static Vector3 DrawError(float most)
    {
        var across = RandomSource.Play.Range(-most, most);
        return new Vector3(across, 0, RandomSource.Play.Range(-most, most));
    }

    // A single point has its bounds the wrong way round; then the lower one counts first.
    private static float Bound(float value, float from, float to) => value < from ? from : value > to ? to : value;
}
