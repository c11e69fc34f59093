using System.Numerics;

namespace Game.Engine;

// What the bowling controls hand over and show on the pitch, and what is known of the ball that comes of it.
public sealed partial class BallPathController
{
    public const float mFullPitchLengthX = 4.74f;
    public const float mFullPitchLengthZ = 15.9777f;

    /// <summary>How full the ball is pitched. The numbers don't follow the order along the pitch.</summary>
    public enum BallLengthEnum
    {
        eBouncer,
        eSortLength,
        eFullLength,
        eGoodLength,
        eYorker,
        eFulltos,
    }

    /// <summary>Seconds that the bowler's pace takes for a unit of the path.</summary>
    public float speed { get => bowled.Speed; set => bowled.Speed = value; }

    /// <summary>How far the ball turns after pitching.</summary>
    public float SpineValue { get => bowled.Turn; set => bowled.Turn = value; }

    public DeliveryPath Delivery => bowled.Path;

    /// <summary>Where the ball really pitches: the marker and what the bowler is off by.</summary>
    public Vector3 mActualPointerPos => bowled.PitchesAt;

    public BallLengthEnum pCurrentBallLengthEnum => PitchLength.BandOf(bowled.mPitchLengthPercentage);

    /// <summary>The axis that the bowler spun the ball about.</summary>
    public Vector3 SpinAxis => bowled.SpinAxis(mBowlingUIController.CurrentDelivery);

    /// <summary>The ball would hit the stumps, and they are in play.</summary>
    public bool mIsBowledOutPossible => bowled.HitsStumpsInPlay;

    /// <summary>Where the ball comes to the line of the stumps.</summary>
    public Vector3 mStumpPoint => bowled.StumpPoint;

    /// <summary>The ball is on its path.</summary>
    public bool mIsActualBallStart => carrier.IsOnPath;

    /// <summary>Seconds since the release.</summary>
    public float mActualBallTravelTime => carrier.Seconds;

    /// <summary>The pitch marker.</summary>
    public Transform P3 => marker.Transform;

    /// <summary>The view of the ball's length, opened with the length button.</summary>
    public SceneObject BallLengthShowUI => marks.Lengths;

    public SceneObject NoBallLengthObj => marks.Strip.Object;

    /// <summary>Marks the crease as overstepped, for a bowler round the wicket (L) and over it (R).</summary>
    public SceneObject NoBallLengthLateBounderyL => marks.Strip.LateMarkL;

    public SceneObject NoBallLengthLateBounderyR => marks.Strip.LateMarkR;

    /// <summary>When the ball is where.</summary>
    internal DeliveryFlight Flight => bowled.Flight;

    public void OnSliderValueChangeInSwing(float value) => bowled.SwingValue = -value;

    public bool CheckForBowledOutPossibility() => bowled.CanBowlHim;

    /// <summary>The player is being taught to bowl: nothing he bowls hits the stumps.</summary>
    public bool IsBowlingFTUEActive() => match.TeachesBowling;

    /// <summary>Marks the part of the pitch that the delivery may be aimed at, in percent across (x) and along (y).</summary>
    public void SetPitchBouder(float x1, float x2, float y1, float y2, Cricketer.Rarity rarity)
    {
        marker.Lay(new Vector2(x1, y1), new Vector2(x2, y2), Rules.IsTutorial ? Cricketer.Rarity.LEGENDARY : rarity, showsRegion: !UserBats);
        OnShowLenghtButton(true);
        SetMarkerActiveState(true);
    }

    public void UpdateMarkerPosition(Vector3 offset)
    {
        SetBallTrajectoryStatus(false);
        marker.Move(offset);
    }

    public void SetMarkerActiveState(bool shown) => marker.IsShown = shown;

    public bool GetMarkerActiveState() => P3.Object.IsActiveInScene;

    public eBowlingSelectionType GetRegionForPitchMarker() =>
        mBowlingUIController.mBowlerDeliveryData is { } delivery && marker.IsPerfectFor(delivery, Engine.isBatsmanLefty)
            ? eBowlingSelectionType.Perfect
            : eBowlingSelectionType.Good;

    public void SetBallTrajectoryStatus(bool shown) => marks.Line.Object.IsActive = shown;

    public void OnHandleNoBallControlStateChange(StateForNoBallControl state)
    {
        ballPhysics.mStateForNoBallControl = state;
        marks.Strip.Show(state, Engine.bowlerSideChange);
    }

    public void SetEnableStatusForNoBallLengthObj(bool shown) => NoBallLengthObj.IsActive = shown;

    public void OnShowLenghtButton(bool shown) => BallLengthShowUI.IsActive = !UserBats && (shown || Rules.AlwaysShowsLengths);

    /// <summary>
    /// Writes beside the bowler's crease what became of his front foot; an empty text clears it. A beginner hears
    /// nothing but good of his very first ball.
    /// </summary>
    public void SetLengthText(string text, bool roundTheWicket)
    {
        if (text.Length > 0 && match.IsFirstBallOfCareer)
            text = I2Utility.GetTermValue("KEY_PERFACT");
        var label = roundTheWicket ? marks.Strip._TextR : marks.Strip._TextL;
        label.Text = text;
        label.Object.IsActive = text.Length > 0;
    }

    /// <summary>
    /// How far across a ball has moved when it reaches the striker, in percent of the pitch's width. A bowler who
    /// wants it there has to pitch it that much to the other side.
    /// </summary>
    internal float DriftAtStriker(Cricketer.BOWLING_DELIVERY_TYPE kind, float percentAlong)
    {
        AppointKeeper();
        return bowled.DriftAtStriker(kind, percentAlong, keeper.Place.Z);
    }
}
