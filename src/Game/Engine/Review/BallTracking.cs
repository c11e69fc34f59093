using Game.Match;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>The two things that the ball tracking shows, one at a time: the balls of an over, and the review of a leg-before.</summary>
internal sealed class BallTracking(MatchSituation match, BowledBall bowled, PitchMarks marks, SceneObject parent)
{
    private readonly Signal mHowkEyeReceiver = new();

    public Signal OnDrsStarted { get; } = new();

    public Signal OnDrsDone { get; } = new();

    public eHawkEyeState OverState { get; private set; }

    public eDrsState ReviewState { get; set; }

    public LbwFinding Finding { get; private set; }

    public bool IsShown => ShowsOver || ShowsReview;

    public bool MaySkipOver => ShowsOver && HawkEye.IsReadyToSkip;

    /// <summary>A review that decides something is seen to its end; only one that is shown again can be skipped.</summary>
    public bool MaySkipReview => ShowsReview && match.Engine.bIsLbwReplay && Review.HasBegun;

    public DecisionReview Review => field ??= new DecisionReview(Stage, match.Engine.wicketsObj);

    private bool ShowsOver => OverState == eHawkEyeState.InHawkEyeState;

    private bool ShowsReview => ReviewState == eDrsState.InDrsState;

    private TrackingStage Stage => field ??= PitchMarks.Hidden<TrackingStage>("ball tracking", parent);

    private HawkEye HawkEye => field ??= new HawkEye(Stage, match.Engine.wicketsObj);

    public void Reset() => Finding = default;

    /// <summary>Keeps this ball for the end of the over. One that never came onto the card, as the match was left, makes room.</summary>
    public void SetBallHawkeyeData()
    {
        var (kept, over) = (StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData, match.Score?.GetCurrentOver());
        var scored = over is { IsComplete: false } ? over._ListBall.Count : 0;
        if (kept.Count > scored)
            kept.RemoveRange(scored, kept.Count - scored);
        kept.Add(HawkEye.Record(bowled.Path, bowled.CanBowlHim));
    }

    public void ShowOver(Action done)
    {
        mHowkEyeReceiver.Add(done);
        if (StaticGameData.bSimulationState)
        {
            HawkEyeOver();
            return;
        }
        if (IsShown)
            return;
        OverState = eHawkEyeState.InHawkEyeState;
        MakeRoom(true);
        if (match.Chase.BallsLeft > 0)
            match.Engine.AskForCommentary(CoreEngineInterfaceScript.TriggerCommentaryType.HAWK_EYE_START);
        HawkEye.Show(StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData, EndOver);
    }

    public void EndOver()
    {
        if (!ShowsOver)
            return;
        HawkEye.Close();
        MakeRoom(false);
        HawkEyeOver();
    }

    public void ShowReview()
    {
        if (StaticGameData.bSimulationState || IsShown)
            return;
        (ReviewState, Finding) = (eDrsState.InDrsState, LbwFinding.Of(bowled.AtStumps));
        MakeRoom(true);
        OnDrsStarted.Raise();
        Review.Show(bowled.Path, Finding, Finding.IsRetained(wasGivenOut: match.UserBats), EndReview);
    }

    public void EndReview()
    {
        if (!ShowsReview)
            return;
        Review.Close();
        ReviewState = eDrsState.DrsStateFinished;
        MakeRoom(false);
        OnDrsDone.Raise();
    }

    /// <summary>In the middle of an over its balls are kept for its end.</summary>
    private void HawkEyeOver()
    {
        OverState = eHawkEyeState.HawkEyeStateFinished;
        if (match.Score is { } score && score.GetCurrentOver()._ValidBallCount % CurrentOver.BallsInOver == 0)
            StaticGameData.Instance.SaveHawkeyeDataHolder(null);
        mHowkEyeReceiver.RaiseAndClear();
    }

    private void MakeRoom(bool forTracking)
    {
        match.Hud.HideUI(forTracking);
        marks.Lengths.IsActive = forTracking && ShowsOver;
        if (!forTracking)
            SkipKeys.SceneIsOver();
    }
}
