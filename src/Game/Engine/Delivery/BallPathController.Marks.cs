using Framework;
using Framework.Graphics;
using Game.App.Texts;
using Game.Data;
using Game.Match;

namespace Game.Engine;

// What is painted onto the pitch: the marker, where it may go, the path of the ball, the strip at the bowler's crease.
public sealed partial class BallPathController
{
    /// <summary>The view of the ball's length, opened with the length button.</summary>
    public SceneObject BallLengthShowUI = null!;

    /// <summary>What the ball leaves where it pitched; it stays until the next one does.</summary>
    private Decal scuff = null!;
    private NoBallStrip noBallStrip = null!;

    public SceneObject NoBallLengthObj => noBallStrip.Object;

    /// <summary>Marks the crease as overstepped, for a bowler round the wicket (L) and over it (R).</summary>
    public SceneObject NoBallLengthLateBounderyL => noBallStrip.LateMarkL;

    public SceneObject NoBallLengthLateBounderyR => noBallStrip.LateMarkR;

    public void OnHandleNoBallControlStateChange(StateForNoBallControl state)
    {
        ballPhysics.mStateForNoBallControl = state;
        noBallStrip.Show(state, Engine.bowlerSideChange);
    }

    public void SetEnableStatusForNoBallLengthObj(bool shown) => NoBallLengthObj.IsActive = shown;

    public void OnShowLenghtButton(bool shown) =>
        BallLengthShowUI.IsActive = !UserBats && (shown || mGameMode is GameMode.QUICK_MATCH or GameMode.LIVETOURNAMENT_EVENT);

    /// <summary>
    /// Writes beside the bowler's crease what became of his front foot; an empty text clears it. A beginner hears
    /// nothing but good of his very first ball.
    /// </summary>
    public void SetLengthText(string text, bool roundTheWicket)
    {
        if (text.Length > 0 && IsFirstBallOfCareer)
            text = I2Utility.GetTermValue("KEY_PERFACT");
        var label = roundTheWicket ? noBallStrip._TextR : noBallStrip._TextL;
        label.Text = text;
        label.Object.IsActive = text.Length > 0;
    }

    private bool IsFirstBallOfCareer =>
        mGameMode == GameMode.SEASON && StaticGameData.Instance.GetSeasonModeData()?.SeasonId == "KICKOFF"
        && aMatchDataBase is TwoInningsMatchData { _MatchIndexInFixture: 0 } && Score is { mBall: 0, mExtra: 0 };

    private void MakeMarks()
    {
        P3 = Mark<Decal>("pitch marker").Transform;
        var marker = P3.Object.GetComponent<Decal>()!;
        (marker.Material, marker.Size) = (new Material { Texture = "marks/pitch_marker" }, MarkerSize);
        PitchMaskObj = Mark<Decal>("pitch region");
        PitchMaskObj.Material.Tint = Rgba.Parse("#FF9E1B").WithAlpha(0.25f);
        scuff = Mark<Decal>("scuff");
        scuff.Material = new Material { Texture = "marks/scuff" };
        scuff.Size = new(0.3f, 0.45f);
        lineRenderer = Mark<Polyline>("path of the ball");
        BallLengthShowUI = Mark<LengthScale>("lengths").Object;
        noBallStrip = new SceneObject("no-ball strip", Object) { IsActive = false }.AddComponent<NoBallStrip>();
    }

    private T Mark<T>(string name)
        where T : Component, new() => new SceneObject(name, Object) { IsActive = false }.AddComponent<T>();
}
