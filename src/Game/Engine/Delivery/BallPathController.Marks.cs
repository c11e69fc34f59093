using System.Numerics;
using Game.Match;

namespace Game.Engine;

// What the bowling controls and the HUD show on the pitch.
public sealed partial class BallPathController
{
    public const float mFullPitchLengthX = 4.74f;
    public const float mFullPitchLengthZ = 15.9777f;

    private PitchMarker marker = null!;
    private PitchMarks marks = null!;

    /// <summary>The pitch marker.</summary>
    public Transform P3 => marker.Transform;

    /// <summary>The view of the ball's length, opened with the length button.</summary>
    public SceneObject BallLengthShowUI => marks.Lengths;

    public SceneObject NoBallLengthObj => marks.Strip.Object;

    /// <summary>Marks the crease as overstepped, for a bowler round the wicket (L) and over it (R).</summary>
    public SceneObject NoBallLengthLateBounderyL => marks.Strip.LateMarkL;

    public SceneObject NoBallLengthLateBounderyR => marks.Strip.LateMarkR;

    private bool IsFirstBallOfCareer =>
        Rules.TeachesBowling && StaticGameData.Instance.GetSeasonModeData()?.SeasonId == "KICKOFF"
        && aMatchDataBase is TwoInningsMatchData { _MatchIndexInFixture: 0 } && Score is { mBall: 0, mExtra: 0 };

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

    public void SetMarkerActiveState(bool shown) => P3.Object.IsActive = shown;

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
        if (text.Length > 0 && IsFirstBallOfCareer)
            text = I2Utility.GetTermValue("KEY_PERFACT");
        var label = roundTheWicket ? marks.Strip._TextR : marks.Strip._TextL;
        label.Text = text;
        label.Object.IsActive = text.Length > 0;
    }
}
