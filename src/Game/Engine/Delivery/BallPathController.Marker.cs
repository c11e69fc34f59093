using System.Numerics;
using Framework;
using Framework.Graphics;
using Framework.Tweens;
using Game.Match;

namespace Game.Engine;

// The pitch marker: the bowler puts it down, and the better he is the closer to its middle the ball pitches.
public sealed partial class BallPathController
{
    public const float mFullPitchLengthX = 4.74f;
    public const float mFullPitchLengthZ = 15.9777f;

    /// <summary>The middle of the stretch on which a ball may pitch.</summary>
    private const float mPitchPositionZ = -7.7f;

    private const float mMinPitchPointerScale = 0.6f;
    private const float mSinglePitchPointerDiff = 0.32f;
    private const float mPitchPointerRedius = 0.42f;

    /// <summary>Seen from behind the bowler a round mark would be a line: it is drawn long.</summary>
    private static readonly Vector2 MarkerSize = new Vector2(3, 8) * mPitchPointerRedius;

    /// <summary>The pitch marker.</summary>
    public Transform P3 = null!;

    /// <summary>How far from the marker's middle the ball will really pitch.</summary>
    public Vector3 mPointerPosDiff;

    private Decal PitchMaskObj = null!;

    // How far the marker's middle may go: across from X2 up to X1, along from Z1 up to Z2.
    private float mRangAfterPitchBourderX1;
    private float mRangAfterPitchBourderX2;
    private float mRangAfterPitchBourderZ1;
    private float mRangAfterPitchBourderZ2;

    /// <summary>Marks the part of the pitch that the delivery may be aimed at and puts the marker into its middle.</summary>
    /// <param name="x1">Across in percent: 0 is a right-hander's off side.</param>
    /// <param name="x2">The other side.</param>
    /// <param name="y1">Along in percent: 0 is the fullest ball.</param>
    /// <param name="y2">The shorter end.</param>
    /// <param name="rarity">How good the bowler is.</param>
    public void SetPitchBouder(float x1, float x2, float y1, float y2, Cricketer.Rarity rarity)
    {
        var scale = mMinPitchPointerScale + mSinglePitchPointerDiff * MarkerStep(rarity);
        var radius = mPitchPointerRedius * scale;
        var middle = new Vector2(
            (50 - (x1 + x2) / 2) * mFullPitchLengthX / 100,
            AlongPitch((y1 + y2) / 2));
        var size = new Vector2((x2 - x1) * mFullPitchLengthX / 100, (y2 - y1) * mFullPitchLengthZ / 100);
        var play = size / 2 - new Vector2(radius);
        (mRangAfterPitchBourderX2, mRangAfterPitchBourderX1) = (middle.X - play.X, middle.X + play.X);
        (mRangAfterPitchBourderZ1, mRangAfterPitchBourderZ2) = (middle.Y - play.Y, middle.Y + play.Y);

        PitchMaskObj.Size = size;
        PitchMaskObj.Transform.Position = OnGround(middle);
        PitchMaskObj.Object.IsActive = !UserBats;
        Tween.Stop(P3.Object);
        P3.Position = OnGround(middle);
        P3.LocalScale = new Vector3(scale, 1, scale);
        mPointerPosDiff = rarity == Cricketer.Rarity.LEGENDARY ? default : DrawError(radius - mMinPitchPointerScale * mPitchPointerRedius);
        OnShowLenghtButton(true);
        SetMarkerActiveState(true);
    }

    /// <summary>Drags the marker as far as its part of the pitch goes.</summary>
    public void UpdateMarkerPosition(Vector3 offset)
    {
        SetBallTrajectoryStatus(false);
        var wanted = P3.Position + offset;
        P3.Position = new Vector3(
            Bound(wanted.X, mRangAfterPitchBourderX2, mRangAfterPitchBourderX1),
            P3.Position.Y,
            Bound(wanted.Z, mRangAfterPitchBourderZ1, mRangAfterPitchBourderZ2));
    }

    public void SetMarkerActiveState(bool shown) => P3.Object.IsActive = shown;

    public bool GetMarkerActiveState() => P3.Object.IsActiveInScene;

    /// <summary>During the run-up the marker shrinks onto the spot where the ball will really pitch.</summary>
    public void AdjustPitchPointerToActualPos()
    {
        const float delay = 1.5f;
        const float move = 0.5f;
        PitchMaskObj.Object.IsActive = false;
        P3.ScaleTo(new Vector3(mMinPitchPointerScale, 1, mMinPitchPointerScale), move, Clocks.Match).After(delay);
        P3.MoveTo(mActualPointerPos with { Y = P3.Position.Y }, move, Clocks.Match).After(delay);
    }

    /// <summary>Whether the marker lies where this delivery is best pitched.</summary>
    public eBowlingSelectionType GetRegionForPitchMarker()
    {
        if (mBowlingUIController.mBowlerDeliveryData is not { } delivery)
            return eBowlingSelectionType.Good;
        var across = 50 - P3.Position.X * 100 / mFullPitchLengthX;
        if (Engine.isBatsmanLefty)
            across = 100 - across;
        var along = 100 - LengthOf(P3.Position.Z);
        return across >= delivery._x1_PitchBoundary_Perfect && across <= delivery._x2_PitchBoundary_Perfect
            && along >= delivery._y1_PitchBoundary_Perfect && along <= delivery._y2_PitchBoundary_Perfect
            ? eBowlingSelectionType.Perfect
            : eBowlingSelectionType.Good;
    }

    private int MarkerStep(Cricketer.Rarity rarity) => mGameMode == GameMode.FTUE_LEGEND ? 0 : rarity switch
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

    private static float AlongPitch(float percent) => mPitchPositionZ - (50 - percent) * mFullPitchLengthZ / 100;

    private static Vector3 OnGround(Vector2 place) => new(place.X, 0, place.Y);

    // A single point has its bounds the wrong way round; then the lower one counts first.
    private static float Bound(float value, float from, float to) => value < from ? from : value > to ? to : value;
}
