using Game.Engine;
using Game.Match;
using static Game.Engine.BallPathController;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

/// <summary>All that the batsman has from the call for a ball until it has come.</summary>
public sealed class BattingControls : HudPart
{
    public ShotControls _Shots = null!;
    public StepControls _Steps = null!;
    public SwipeTrail _Trail = null!;
    public PresetStrip _Presets = null!;
    public BattingHints _Hints = null!;

    private bool isShown;

    /// <summary>The last ball was timed as well as can be, and a fielder had it.</summary>
    private bool wasPerfectForNothing;

    private UserInputControlType Scheme => Path.pUserControlType;

    /// <summary>Made once: it is asked for with every ball.</summary>
    private Func<BattingHints.Lesson, bool> IsOfUse => field ??= Concerns;

    /// <summary>Shows or hides the batsman's controls, those of the player's scheme, and what he still has to learn of them.</summary>
    public void ShowBatsmanMoveButton(bool toShow)
    {
        isShown = toShow;
        if (toShow)
            _Hints.Show(Scheme, IsOfUse);
        else
            _Hints.Hide();
        _Steps.Show(toShow);
        _Shots.Show(toShow);
    }

    /// <summary>Asks how he wants to bat. Who only looks stays with what he has.</summary>
    public void ShowControlSelection() => ControlChoicePopup.Ask(mayStay: true).Suggest(Scheme);

    /// <summary>In a pause he may have chosen another way to steer.</summary>
    internal void FollowScheme() => ShowBatsmanMoveButton(isShown);

    internal void HasDone(BattingHints.Lesson lesson) => _Hints.HasDone(lesson, Scheme);

    internal void Hear(Event happened)
    {
        if (happened == Event.BOWLER_READYTO_BOWL && Hud.UserBats)
            _Shots.UpdateUIAccordingToInput();
        // In the tutorial the ball stood still for him.
        else if (happened == Event.BAT_HIT_BALL && Hud.UserBats && !Path.Rules.IsTutorial)
            HasDone(BattingHints.Lesson.HitBall);
    }

    internal void BallIsScored(ScoreCard card) =>
        wasPerfectForNothing = Path.mCurrentTimingStatus == TimingStatus.ePerfact && card.mCurrBallResultParameter is { Total: 0, _Isout: false };

    internal void Read(FieldPress press)
    {
        var swipes = isShown && Scheme is UserInputControlType.Swipe or UserInputControlType.Swipe2;
        _Trail.Draw(swipes ? press.Swipe : null);
        if (swipes && press.ByKey)
            _Shots.SwipeByKeys();
        if (!isShown)
            return;
        _Steps.ReadKeys();
        _Shots.ReadKeys();
        _Presets.ReadKeys();
    }

    private bool Concerns(BattingHints.Lesson lesson) => lesson switch
    {
        // In the nets nobody does.
        BattingHints.Lesson.Run => Hud.Mode.Has(HudFeatures.Match),
        BattingHints.Lesson.ClearField => Hud.Mode.Has(HudFeatures.Match) && wasPerfectForNothing,
        // A race doesn't wait for him.
        BattingHints.Lesson.NextBall => Hud.Mode.Has(HudFeatures.Match) && Hud.Mode.CanPause,
        BattingHints.Lesson.WatchBall => Engine.bowlerIdType.Pace() == BowlerPace.Spin,
        _ => true,
    };
}
