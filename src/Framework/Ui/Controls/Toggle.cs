using System.Numerics;

namespace Framework.Ui;

/// <summary>Is on or off. In a group exactly one is on.</summary>
public sealed class Toggle : Control
{
    private bool isOn;
    private float onAmount;
    private DoubleClick doubleClick;

    /// <summary>Is told the new value. Others may take the whole signal away and put their own in its place.</summary>
    public Signal<bool>? ValueChanged { get; set; } = new();

    /// <summary>0 to 1, eased.</summary>
    public float OnAmount => onAmount;

    /// <summary>The nearest one above it. Looked for when needed: a template makes its widgets before their group.</summary>
    public ToggleGroup? Group => Object.GetComponentInParents<ToggleGroup>();

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            SetWithoutTelling(value);
            if (value)
                Group?.SwitchedOn(this);
            ValueChanged?.Raise(value);
        }
    }

    /// <summary>Shows a value that the game knows already.</summary>
    public void SetWithoutTelling(bool value)
    {
        Change(ref isOn, value);
        ColourText();
        Ease("on", onAmount, value ? 1 : 0, static (toggle, amount) => ((Toggle)toggle).onAmount = amount);
    }

    public override void PointerDown(Vector2 point)
    {
        base.PointerDown(point);
        doubleClick.Press();
    }

    public override void PointerUp(Vector2 point, bool inside)
    {
        base.PointerUp(point, inside);
        if (inside && doubleClick.Click())
            Submit();
    }

    public override void Submit()
    {
        if (!AcceptsInput || (isOn && Group is { MayBeAllOff: false }))
            return;
        PlaySound();
        IsOn = !isOn;
    }

    protected internal override void Started()
    {
        base.Started();
        ColourText();
    }

    private void ColourText()
    {
        if (Look is not { OnText: { } onText, Text: { } text })
            return;
        var style = isOn ? onText : text;
        Object.GetComponentInChildren<Label>()?.Style = style;
        if (Object.FindChild("Icon")?.GetComponent<Picture>() is { Source: { } source } icon && Picture.IsIcon(source))
            icon.Tint = style.Colour;
    }
}
