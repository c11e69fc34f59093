/*
 * Takes a leg-before review from the question to the verdict. Enabled finds the engine and
 * registers callbacks with the umpire, the ball and its path, which then drive the rest; Disabled
 * takes them back. The umpire's check opens the challenge phase, ShowChallengeUmpire asks and
 * starts the countdown, and Tick ends it by key or by time. If the player agrees, the tracking
 * reports its findings one by one, and the last callback writes the result into the engine and has
 * the umpire signal it. In a replay of the leg-before nothing is decided or counted.
 */
using System.Globalization;
using Framework.Graphics;
using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.Engine;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;
using static Game.Engine.CoreEngineInterfaceScript.TriggerCommentaryType;

namespace Game.Hud;

/// <summary>Offers the player the review of a leg-before, tells what the tracking finds, and hands the decision to the umpire.</summary>
public sealed class UIDrsHud : Component
{
    /// <summary>
    /// Both the start of the countdown and the divisor of the ring, which thus runs from 1 down to
    /// 0.
    /// </summary>
    private const int mChallengeTime = 10;

    /// <summary>A key that was pressed a moment before the question doesn't answer it.</summary>
    private const float DeafFor = 0.4f;

    public Widget _ChallengeDecisionPanel = null!;

    /// <summary>What the umpire has decided, and what it means to leave it at that.</summary>
    public Label _ChallengeTxt = null!;
    public Label _DeclineTxt = null!;
    public Label _ChallengeTimeTxt = null!;
    public Picture _ChallengeRing = null!;
    public Label _DrsCountTxt = null!;
    public Widget _DrsDecisionPanel = null!;
    public Label _OriginalDecisionTxt = null!;
    public Widget _BallPitchingDecisionPanel = null!;
    public Label _BallPitchingDecisionTxt = null!;
    public Widget _BallHitStumpDecisionPanel = null!;
    public Label _BallHitStumpDecisionTxt = null!;
    public Widget _ReviewDecisionPanel = null!;
    public Label _ReviewDecisionTxt = null!;
    public Rgba _OutColor;
    public Rgba _NotOutColor;
    public Rgba _UmpireCallColor;

    private float mChallengeTimeCounter;

    /// <summary>Without one the template is only being looked at.</summary>
    private CoreEngineInterfaceScript? mCoreEngineRef;

    /// <summary>
    /// Only to be used once Enabled has found an engine. The callbacks are registered after that,
    /// and the answers check IsAsking first.
    /// </summary>
    private CoreEngineInterfaceScript Engine => mCoreEngineRef!;

    private ballphysicsScript Ball => Engine.ballPhysicsScriptRef;

    private BallPathController Path => Ball.mBallPathController;

    /// <summary>
    /// Null for a match that keeps no reviews, and then nothing is counted.
    /// </summary>
    private IHasReviews? Match => Engine.CEI_GetGamePlayBase() as IHasReviews;

    /// <summary>
    /// The decision before the review, against which the outcome is measured.
    /// </summary>
    private bool WasGivenOut => Ball.umpireDecionFirst == ballphysicsScript.eUmpireDecisionBeforeReview.Out;

    /// <summary>
    /// False without an engine, after an answer and during a pause, so buttons, keys and countdown
    /// all rest then.
    /// </summary>
    private bool IsAsking => mCoreEngineRef != null && _ChallengeDecisionPanel.IsActive && !Engine.isPaused;

    public void ChallengeDecisionAgreed()
    {
        if (!IsAsking)
            return;
        // Hiding the panel makes IsAsking false, so a second press can't count the review twice.
        _ChallengeDecisionPanel.Object.IsActive = false;
        // The review is booked as lost at once; if the tracking bears the player out,
        // CheckDrsFinishedCallback counts it again as retained.
        Count(isRetained: false);
        AskUmpire(UMPIRE_DRS_REVIEW);
        Engine.AskForCommentary(DRS_DECIDED_YES);
    }

    /// <summary>
    /// Leaving it at the decision costs no review and asks for no new signal. The HUD comes back
    /// and the ball is reset. Tick also comes here when the time is up.
    /// </summary>
    public void ChallengeDecisionDeclined()
    {
        if (!IsAsking)
            return;
        _ChallengeDecisionPanel.Object.IsActive = false;
        Path.Hud.HideUI(false);
        Ball.ResetState();
    }

    protected override void Enabled()
    {
        mCoreEngineRef = World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true);
        if (mCoreEngineRef == null)
            return;
        _ChallengeDecisionPanel.Object.IsActive = false;
        ResetDRSUI();
        Engine.umpireScriptRef.RegisterDrsReviewCheck(CheckForDrsReview);
        Ball.RegisterDrsReviewState(ShowChallengeUmpire);
        Path.RegisterDrsStarted(CheckDrsStartedCallback);
        Path.RegisterDrsPitching(CheckDrsPitchingStateCallback);
        Path.RegisterDrsStumpHitEvent(CheckDrsStumpHitStateCallback);
        Path.RegisterDrsRetainedCheck(CheckDrsRetainedCallback);
        Path.RegisterDrsDone(CheckDrsFinishedCallback);
    }

    protected override void Disabled()
    {
        // When a scene is torn down the engine may go first, and then there is nothing left to
        // unregister from.
        if (mCoreEngineRef is not { IsAlive: true })
            return;
        Engine.umpireScriptRef.UnRegisterDrsReviewCheck(CheckForDrsReview);
        Ball.UnRegisterDrsReviewState(ShowChallengeUmpire);
        Path.UnRegisterDrsStarted(CheckDrsStartedCallback);
        Path.UnRegisterDrsPitching(CheckDrsPitchingStateCallback);
        Path.UnRegisterDrsStumpHitEvent(CheckDrsStumpHitStateCallback);
        Path.UnRegisterDrsRetainedCheck(CheckDrsRetainedCallback);
        Path.UnRegisterDrsDone(CheckDrsFinishedCallback);
    }

    protected override void Tick()
    {
        // Nobody who looks elsewhere has to decide.
        if (!IsAsking || InterruptHandler.Instance.IsPaused)
            return;
        // Taken before the subtraction, so the text is written only when the shown second changes:
        // from 7.01 to 6.99 the rounded value falls from 8 to 7, and 7 is written.
        var shown = (int)MathF.Ceiling(mChallengeTimeCounter);
        mChallengeTimeCounter -= Clocks.Screen.Delta;
        _ChallengeRing.Amount = mChallengeTimeCounter / mChallengeTime;
        if (shown != (int)MathF.Ceiling(mChallengeTimeCounter))
            _ChallengeTimeTxt.Text = Digits(shown - 1);
        // With 10 seconds and 0.4 of deafness, keys count once less than 9.6 seconds are left. The
        // buttons on the panel don't wait for this.
        var hears = mChallengeTimeCounter < mChallengeTime - DeafFor;
        // Agreement is tested before the timeout, so the key still counts in the tick in which the
        // time runs out.
        if (hears && World.Current.Input.WentDown(Key.R))
            ChallengeDecisionAgreed();
        else if (mChallengeTimeCounter <= 0 || (hears && World.Current.Input.WentDown(Key.P)))
            ChallengeDecisionDeclined();
    }

    /// <summary>The runtime keeps the texts of small numbers, so this makes no garbage while the ball is in play.</summary>
    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static void Tell(Widget panel, Label label, string term, Rgba colour) => (label.Term, label.Colour, panel.Object.IsActive) = (term, colour, true);

    private void ShowChallengeUmpire()
    {
        // The HUD is hidden for the question; declining brings it back with the opposite call.
        Path.Hud.HideUI(true);
        (_ChallengeTxt.Term, _DeclineTxt.Term) = WasGivenOut ? ("KEY_DRS_CHALLENGE_OUT", "KEY_DRS_WALK") : ("KEY_DRS_CHALLENGE_NOT_OUT", "KEY_DRS_PLAY_ON");
        // The count shown is that of the player's present role, batting or fielding.
        _DrsCountTxt.Text = Digits(Path.UserBats ? Ball.BattingDrsCount : Ball.FieldingDrsCount);
        (mChallengeTimeCounter, _ChallengeTimeTxt.Text, _ChallengeDecisionPanel.Object.IsActive) = (mChallengeTime, Digits(mChallengeTime), true);
        Engine.AskForCommentary(DRS_WAITING_CALL);
    }

    private void CheckForDrsReview()
    {
        AskUmpire(UMPIRE_DECISION_CHALLENGE_PHASE);
        Engine._TimeLineManager.Sweep();
        // The check waits until the sweep covers the picture. It runs on the match clock, so a
        // pause holds it up too. The path is passed as an argument so that the static lambda
        // captures nothing.
        Tween.Call(Object, SceneGraphics.SweepCoversAfter, Path, static path => path.CheckForDRSReview(), Clocks.Match);
    }

    private void CheckDrsStartedCallback() =>
        Tell(_DrsDecisionPanel, _OriginalDecisionTxt, WasGivenOut ? "KEY_DRS_OUT" : "KEY_DRS_NOT_OUT", WasGivenOut ? _OutColor : _NotOutColor);

    private void CheckDrsPitchingStateCallback(eDrsPitchingState state)
    {
        // Only a ball pitched outside leg gets the colour of not out, since it rules out a
        // leg-before by itself. Outside off and in line leave the dismissal possible and share the
        // other colour.
        var (term, colour, words) = state switch
        {
            eDrsPitchingState.OutsideLegStump => ("KEY_DRS_OUTSIDE_LEG", _NotOutColor, DRS_PITCHING_OUT_LEG),
            eDrsPitchingState.OutsideOff => ("KEY_DRS_OUTSIDE_OFF", _OutColor, DRS_PITCHING_OUT_OFF),
            _ => ("KEY_DRS_IN_LINE", _OutColor, DRS_PITCHING_IN),
        };
        Tell(_BallPitchingDecisionPanel, _BallPitchingDecisionTxt, term, colour);
        Engine.AskForCommentary(words);
    }

    private void CheckDrsStumpHitStateCallback(eDrsStumpHittingState state)
    {
        // A finding that rests on the umpire's decision has its own term and colour, but the
        // commentary treats it as hitting.
        var (term, colour, words) = state switch
        {
            eDrsStumpHittingState.Hitting => ("KEY_DRS_HITTING", _OutColor, DRS_HITTING_WICKETS),
            eDrsStumpHittingState.UmpireDecision => ("KEY_DRS_UMPIRE_DECISION", _UmpireCallColor, DRS_HITTING_WICKETS),
            _ => ("KEY_DRS_MISSING", _NotOutColor, DRS_NOT_HITTING_WICKETS),
        };
        Tell(_BallHitStumpDecisionPanel, _BallHitStumpDecisionTxt, term, colour);
        // A replay shows the finding again without the words.
        if (!Engine.bIsLbwReplay)
            Engine.AskForCommentary(words);
    }

    private void CheckDrsRetainedCallback(bool isRetained)
    {
        if (Engine.bIsLbwReplay)
            return;
        Tell(_ReviewDecisionPanel, _ReviewDecisionTxt, isRetained ? "KEY_DRS_RETAINED" : "KEY_DRS_LOST", _UmpireCallColor);
        // A lost review has one line whatever the verdict; a retained one is worded by whether the
        // batsman is out.
        Engine.AskForCommentary(!isRetained ? DRS_LOST : Path.Finding.IsOut(WasGivenOut) ? DRS_RETAINED_OUT : DRS_RETAINED_NOT_OUT);
    }

    /// <summary>After a ball that was only shown again the match goes on by itself.</summary>
    private void CheckDrsFinishedCallback()
    {
        // The panels are cleared and the tracking state is reset before the replay check, because
        // both are needed after a replay too.
        ResetDRSUI();
        Path.currDrsState = eDrsState.None;
        if (Engine.bIsLbwReplay)
            return;
        var isOut = Path.Finding.IsOut(WasGivenOut);
        (Engine.bIsDrsResultGiven, Engine.lbwOut, Engine.currOutState) = (true, isOut, isOut ? CEI_OUTSTATE.LBWOUT : CEI_OUTSTATE.NOTOUT);
        // This makes good the loss that was booked when the player agreed.
        if (Path.Finding.IsRetained(WasGivenOut))
            Count(isRetained: true);
        // Given out but found not out differs from the first decision, so the umpire signals the
        // change. If the decision stands, he signals UMPIRE_OUT or UMPIRE_DRS_NOT_OUT. The engine
        // already holds the result by then.
        AskUmpire(isOut != WasGivenOut ? UMPIRE_DRS_REVIEW_CHANGE : isOut ? UMPIRE_OUT : UMPIRE_DRS_NOT_OUT);
    }

    /// <summary>
    /// The question's own panel isn't among these; it is switched where the question is asked and
    /// answered.
    /// </summary>
    private void ResetDRSUI()
    {
        foreach (var panel in (ReadOnlySpan<Widget>)[_DrsDecisionPanel, _BallPitchingDecisionPanel, _BallHitStumpDecisionPanel, _ReviewDecisionPanel])
            panel.Object.IsActive = false;
    }

    /// <summary>
    /// The review belongs to the player's side, so it goes to the batting count while he bats and
    /// to the fielding count otherwise.
    /// </summary>
    private void Count(bool isRetained)
    {
        if (Path.UserBats)
            Match?.UpdateBattingDrsCount(isRetained);
        else
            Match?.UpdateFieldingDrsCount(isRetained);
    }

    /// <summary>
    /// The two settings go together: the game state gives the scene to the umpire, and the internal
    /// state says which signal he makes.
    /// </summary>
    private void AskUmpire(CEI_UMPIRE_GAMESTATES signal)
    {
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        Engine.umpireInternalState = signal;
    }
}
