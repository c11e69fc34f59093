using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>
/// Plays a short motion when its control is used and runs the control's own actions only when it is over. Meanwhile
/// the group around it takes no input.
/// </summary>
public abstract class ClickAnimation : Component
{
    private const float PressedColourDelay = 0.05f;

    public AnimationType _AnimationType;
    public ImageName _imageName;

    /// <summary>Where the motion goes: a scale, or a local y position for <see cref="AnimationType.MoveYHide"/>.</summary>
    public float _Offset;

    /// <summary>Seconds of each step.</summary>
    public float _Time;

    /// <summary>Seconds before the first step.</summary>
    public float _Delay;

    public bool _IsColorChange;

    /// <summary>The pressed colour comes a moment after the click; otherwise with it.</summary>
    public bool _IsColorChangeOnPress = true;

    public float _TimeForColorChange;
    public Rgba _ColorSelectedColor;
    public Rgba _ColorNonSelectedColor;

    private static readonly string[] OverlayNames = ["", "PfImageButtonPress", "PfImageRound", "PfImageEnergySlot", "PfTextConsumeEnergy"];

    private CanvasGroup? mCanvaGroup;
    private RunningTask? mColouring;

    // A toggle may be switched on again while it plays.
    private readonly List<SceneObject> overlays = [];

    protected bool isPlayingClickedAnimation { get; private set; }

    /// <summary>The nearest group at or above the control.</summary>
    public CanvasGroup? pCanvaGroup => mCanvaGroup ??= Object.GetComponentInParents<CanvasGroup>();

    /// <summary>What moves and changes its colour.</summary>
    protected virtual Widget Target => GetComponent<Widget>()!;

    private bool Zooms => _AnimationType is AnimationType.ZoomInOut or AnimationType.ZoomOutIn;

    private bool SwingsBack => Zooms || _AnimationType is AnimationType.ScaleYUpDown or AnimationType.ScaleYDownUp;

    protected abstract void RunOwnActions();

    protected void PlayAnimation()
    {
        isPlayingClickedAnimation = true;
        if (pCanvaGroup is { } group)
            group.IsInteractable = false;
        StartTask(Animate());
        GiveColourBack();
        _ColorNonSelectedColor = Target.Tint;
        if (_IsColorChange)
            mColouring = StartTask(ChangeColour());
    }

    // Hidden in the middle of it, nobody would give the group its input back and the control its look.
    protected override void Disabled()
    {
        GiveColourBack();
        if (isPlayingClickedAnimation && _imageName == ImageName.None && SwingsBack)
        {
            Tween.Stop(Target.Object);
            Target.Scale = RestingScale(Target);
        }
        overlays.ForEach(static overlay => overlay.Destroy());
        overlays.Clear();
        GiveInputBack();
    }

    private IEnumerator<Wait> Animate()
    {
        var overlay = _imageName == ImageName.None ? null : World.Current.Ui.Templates.Get(OverlayNames[(int)_imageName]).Create(Target.Object);
        if (overlay != null)
            overlays.Add(overlay);
        var moved = overlay?.GetComponent<Widget>() ?? Target;
        if (_Delay > 0)
            yield return Wait.Seconds(_Delay, Clocks.Screen);
        StepOut(moved);
        yield return Wait.Seconds(_Time, Clocks.Screen);
        if (SwingsBack)
        {
            ScaleTo(moved, RestingScale(moved));
            yield return Wait.Seconds(_Time, Clocks.Screen);
        }
        if (overlay != null && overlays.Remove(overlay))
            overlay.Destroy();
        GiveInputBack();
        RunOwnActions();
    }

    private Vector2 RestingScale(Widget moved) => Zooms ? Vector2.One : moved.Scale with { Y = 1 };

    private void StepOut(Widget moved)
    {
        switch (_AnimationType)
        {
            case AnimationType.ShowHide:
                break;
            case AnimationType.ZoomInOut or AnimationType.ZoomOutIn:
                ScaleTo(moved, new Vector2(_Offset));
                break;
            case AnimationType.ZoomOutHide:
                ScaleTo(moved, new Vector2(_Offset));
                FadeOut(moved);
                break;
            case AnimationType.MoveYHide:
                moved.Transform.MoveLocalTo(moved.Transform.LocalPosition with { Y = _Offset }, _Time, Clocks.Screen);
                break;
            default:
                ScaleTo(moved, moved.Scale with { Y = _Offset });
                break;
        }
    }

    private void ScaleTo(Widget moved, Vector2 scale) => moved.Transform.ScaleTo(new Vector3(scale, 1), _Time, Clocks.Screen);

    private void FadeOut(Widget faded)
    {
        var group = faded.GetComponent<CanvasGroup>() ?? faded.Object.AddComponent<CanvasGroup>();
        var from = group.Alpha;
        Tween.Start(faded.Object, _Time, t => group.Alpha = from * (1 - t), Clocks.Screen);
    }

    private IEnumerator<Wait> ChangeColour()
    {
        if (_IsColorChangeOnPress)
            yield return Wait.Seconds(PressedColourDelay, Clocks.Screen);
        Target.Tint = _ColorSelectedColor;
        yield return Wait.Seconds(_TimeForColorChange, Clocks.Screen);
        Target.Tint = _ColorNonSelectedColor;
    }

    private void GiveColourBack()
    {
        if (mColouring is not { IsDone: false } colouring)
            return;
        colouring.Stop();
        Target.Tint = _ColorNonSelectedColor;
    }

    private void GiveInputBack()
    {
        if (isPlayingClickedAnimation && pCanvaGroup is { } group)
            group.IsInteractable = true;
        isPlayingClickedAnimation = false;
    }
}
