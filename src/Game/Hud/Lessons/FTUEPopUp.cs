using System.Numerics;
using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.Engine;
using static System.FormattableString;
using static Game.Engine.FTUEType;

namespace Game.Hud;

/// <summary>The speech bubble of a lesson on the field. It knows what each step says and where; its owner knows which comes next.</summary>
public sealed class FTUEPopUp : Component
{
    private static readonly Dictionary<FTUEType, Step> Steps = new()
    {
        [eWelcomeInfoLegendaryFTUE] = new("KEY_FTUE_LM_WELCOME"),
        [eMoveBatsmanInfo] = new("KEY_FTUE_LM_MOVEBATSMAN", IsAside: true),
        [eSpineBallSwipeShotInfo] = new("KEY_FTUE_LM_SWIPE_SPINBALL_SHOT", IsAside: true),
        [eJoystickControlInfo] = new("KEY_FTUE_LM_JOYSTICK_INFO", IsAside: true),
        [eProJoystickControlInfo] = new("KEY_FTUE_LM_PRO_JOYSTICK_INFO", IsAside: true),
        [eTutorialEndLegendaryMode] = new("KEY_FTUE_LM_FTUE_END"),
        [eResultScreenInfo] = new("KEY_FTUE_LM_RESULT_SCREEN"),
        [eHelpScreenInfoAndLoading] = new("KEY_FTUE_HELP_LOADING_SCREEN"),
        [eBowlingDeliverySelectionWithText] = Bowling(eBowlingDeliverySelectionWithText),
        [eBowlingPitchMarkerWithText] = Bowling(eBowlingPitchMarkerWithText),
        [eBowlingSwingSelectionWithText] = Bowling(eBowlingSwingSelectionWithText),
        [eBowlingSpeedSelectionWithText] = Bowling(eBowlingSpeedSelectionWithText),
        [eBowlingCatchWithText] = Bowling(eBowlingCatchWithText) with { IsAside = false },
        [eBowlingFinishFTUEText] = Bowling(eBowlingFinishFTUEText),
    };

    /// <summary>The player has read the step, or wants no more of them.</summary>
    public readonly Signal Continued = new();
    public readonly Signal Skipped = new();

    /// <summary>The two places of the bubble: in the middle, and out of the way of pitch and controls.</summary>
    public Panel _Middle = null!;
    public Panel _Aside = null!;
    public Panel _Bubble = null!;
    public CanvasGroup _Fade = null!;

    /// <summary>How far below its place it is when it is away.</summary>
    public float _Drop;
    public Label _Title = null!;
    public Label _FTUEText = null!;
    public Widget _RavloImage = null!;
    public Panel _RewardStrip = null!;
    public Label _RewardXPText = null!;
    public Label _RewardRPText = null!;
    public Label _RewardCurrencyText = null!;
    public Widget _LoadingAnimation = null!;
    public Panel _Buttons = null!;
    public Button _ContinueButton = null!;
    public Button _SkipButton = null!;

    /// <summary>Keeps clicks from the match while a step waits to be read.</summary>
    public Panel _Overlay = null!;

    private bool takesAnyClick;

    public FTUEType mCurrentFTUEType { get; private set; } = eNone;

    /// <summary>It waits for "Continue", and nothing behind it takes input.</summary>
    public bool IsAsking => _Overlay.IsActive;

    public static FTUEPopUp Create(SceneObject parent) => World.Current.Ui.Templates.Get("PfFTUEPopUp").Create<FTUEPopUp>(parent);

    /// <summary>Fills it for a step; one without words changes nothing.</summary>
    public void SetData(FTUEType aCurrentTutorialType)
    {
        mCurrentFTUEType = aCurrentTutorialType;
        if (!Steps.TryGetValue(aCurrentTutorialType, out var step))
            return;
        _Bubble.Transform.SetParent((step.IsAside ? _Aside : _Middle).Transform, keepWorldPose: false);
        (_Title.Term, _FTUEText.Term) = ($"{step.Key}_TITLE", step.Key);
        (_RavloImage.Object.IsActive, takesAnyClick) = (step.ShowsStar, step.TakesAnyClick);
        _RewardStrip.Object.IsActive = aCurrentTutorialType == eResultScreenInfo;
        _LoadingAnimation.Object.IsActive = aCurrentTutorialType == eHelpScreenInfoAndLoading;
        _SkipButton.Object.IsActive = aCurrentTutorialType == eWelcomeInfoLegendaryFTUE;
        _Buttons.Object.IsActive = _Overlay.Object.IsActive = false;
    }

    /// <summary>Brings a step that the player leaves by doing what it says.</summary>
    public void Tell(FTUEType step, float seconds)
    {
        SetData(step);
        MoveUp(seconds);
    }

    /// <summary>Brings a step that he leaves with "Continue", once it has arrived.</summary>
    public void Ask(FTUEType step, float seconds)
    {
        Tell(step, seconds);
        _Buttons.Object.IsActive = _Overlay.Object.IsActive = true;
        Tween.Call(_Buttons.Object, seconds, this, static popup => popup.AllowAnswer(true), Clocks.Screen).Replacing("answer");
    }

    public void MoveUp(float aMoveTime)
    {
        Object.IsActive = true;
        AllowAnswer(false);
        Show(0);
        Tween.Start(_Bubble.Object, aMoveTime, this, static (popup, t) => popup.Show(t), Clocks.Screen).Ease(Ease.OutExpo).Replacing("move");
    }

    public void MoveDown(float aMoveTime)
    {
        Tween.Stop(_Buttons.Object, "answer");
        AllowAnswer(false);
        Tween.Start(_Bubble.Object, aMoveTime, this, static (popup, t) => popup.Show(1 - t), Clocks.Screen)
            .Then(static popup => popup.Object.IsActive = false).Ease(Ease.InExpo).Replacing("move");
    }

    public void OnClickContinue() => Answer(Continued);

    public void OnClickSkipButton() => Answer(Skipped);

    protected override void Created()
    {
        _RewardXPText.Text = Invariant($"{StaticGameData._FTUEXPReward}");
        _RewardRPText.Text = Invariant($"{StaticGameData._FTUERPReward}");
        _RewardCurrencyText.Text = Invariant($"{StaticGameData._FTUEGemsReward}");
    }

    // Space is the key of the match, so it goes on as Enter does.
    protected override void Tick()
    {
        var input = World.Current.Input;
        if ((input.WentDown(Key.Space) && World.Current.Ui.Focused != _SkipButton) || (input.PointerWentDown && takesAnyClick))
            _ContinueButton.Submit();
    }

    private static Step Bowling(FTUEType step) => new($"KEY_FTUE_{step.ToString()[1..]}", IsAside: true, ShowsStar: false, TakesAnyClick: true);

    private void Answer(Signal answer)
    {
        AllowAnswer(false);
        answer.Raise();
    }

    private void AllowAnswer(bool isAllowed)
    {
        _ContinueButton.IsInteractable = _SkipButton.IsInteractable = isAllowed;
        if (isAllowed)
            World.Current.Ui.SetFocus(_ContinueButton);
    }

    private void Show(float share) => (_Fade.Alpha, _Bubble.Offset) = (share, new Vector2(0, (share - 1) * _Drop));

    /// <summary>The key is that of its text and, with "_TITLE" behind it, of its heading.</summary>
    private sealed record Step(string Key, bool IsAside = false, bool ShowsStar = true, bool TakesAnyClick = false);
}
