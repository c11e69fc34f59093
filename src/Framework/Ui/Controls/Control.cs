using System.Numerics;
using Framework.Tweens;

namespace Framework.Ui;

/// <summary>Something that mouse and keyboard can act on. It shows when it is hovered, pressed or has the focus.</summary>
public abstract class Control : Panel, IPointerTarget
{
    private const float StateSeconds = 0.12f;

    private ControlStyle look = ControlStyle.Plain;
    private bool isInteractable = true;
    private float hover;
    private float press;
    private float focus;

    public ControlStyle Look
    {
        get => look;
        set => Change(ref look, value);
    }

    /// <summary>Its own switch; a group above it can switch it off too.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            Change(ref isInteractable, value);
            if (!value)
                ShowState(hovered: false, pressed: false);
        }
    }

    /// <summary>True when neither it nor a group above it is switched off.</summary>
    public bool AcceptsInput => IsActive && isInteractable && World.Current.Ui.IsInteractable(this);

    /// <summary>False leaves it out when the keyboard goes from control to control.</summary>
    public bool TakesFocus { get; set; } = true;

    /// <summary>False leaves its look alone whatever the pointer does, for controls that animate themselves.</summary>
    public bool ShowsStates { get; set; } = true;

    /// <summary>Name of what is heard when it is used.</summary>
    public string? Sound { get; set; }

    /// <summary>0 to 1, eased.</summary>
    public float Hover => hover;

    /// <summary>0 to 1, eased.</summary>
    public float Press => press;

    /// <summary>0 to 1, eased.</summary>
    public float Focus => focus;

    public virtual void PointerDown(Vector2 point) => ShowState(hovered: true, pressed: true);

    public virtual void PointerMoved(Vector2 point)
    {
    }

    public virtual void PointerUp(Vector2 point, bool inside) => ShowState(inside, pressed: false);

    /// <summary>What a click on it does.</summary>
    public virtual void Submit()
    {
    }

    /// <summary>An arrow key while it has the focus; true when it used the key itself.</summary>
    public virtual bool Steer(Vector2 direction) => false;

    /// <summary>When it was last made or shown again.</summary>
    internal double Came { get; private set; }

    internal void PointerEntered() => ShowState(hovered: true, pressed: false);

    internal void PointerLeft() => ShowState(hovered: false, pressed: false);

    internal void ShowFocus(bool focused) => Ease("focus", focus, focused ? 1 : 0, static (control, value) => control.focus = value);

    /// <summary>Who was away for a moment and still has the keyboard shows it again.</summary>
    protected internal override void Enabled()
    {
        base.Enabled();
        Came = FirstMoment.Now;
        if (World.Current.Ui is { IsFocusShown: true } ui && ui.Focused == this)
            ShowFocus(true);
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        (hover, press, focus) = (0, 0, 0);
    }

    protected void PlaySound()
    {
        if (Sound != null)
            World.Current.Ui.PlaySound(Sound);
    }

    private void ShowState(bool hovered, bool pressed)
    {
        if (!ShowsStates)
            return;
        Ease("hover", hover, hovered ? 1 : 0, static (control, value) => control.hover = value);
        Ease("press", press, pressed ? 1 : 0, static (control, value) => control.press = value);
    }

    /// <summary>Brings a part of its look to another value within a moment; at once while nobody sees it.</summary>
    protected void Ease(string state, float from, float to, Action<Control, float> set)
    {
        if (!IsActive || !HasStarted || from == to)
        {
            Tween.Stop(Object, state);
            set(this, to);
            return;
        }
        Tween.Start(Object, StateSeconds, (control: this, from, to, set), static (part, t) =>
        {
            part.set(part.control, float.Lerp(part.from, part.to, t));
            part.control.MarkChanged();
        }, Clocks.Screen).Replacing(state);
    }
}
