using System.Numerics;

namespace Framework.Ui;

/// <summary>Does something when it is clicked, or pressed with Enter or Space.</summary>
public sealed class Button : Control
{
    private DoubleClick doubleClick;

    /// <summary>What a click does. Others may take the whole signal away and put their own in its place.</summary>
    public Signal? Clicked { get; set; } = new();

    /// <summary>Enter presses it while no control shows the focus.</summary>
    public bool IsDefault { get; set; }

    /// <summary>Only Enter presses it, never Space: that key is tapped all through a match.</summary>
    public bool IgnoresSpace { get; set; }

    /// <summary>It acts when it is pressed, not when it is let go: for what has its one right moment.</summary>
    public bool ActsAtOnce { get; set; }

    /// <summary>A click presses it also on a page beside the middle one of a <see cref="Pager"/>, where others only turn there.</summary>
    public bool AnswersAside { get; set; }

    /// <summary>Pressed again it takes back what it did: of a double click only the first half counts.</summary>
    public bool TakesBack { get; set; }

    /// <summary>Its label; none for a button with only an icon.</summary>
    public Label? Label => Object.GetComponentInChildren<Label>();

    public string Text
    {
        get => Label?.Text ?? "";
        set
        {
            if (Label is { } label)
                label.Text = value;
        }
    }

    public override void PointerDown(Vector2 point)
    {
        base.PointerDown(point);
        if (TakesBack)
            doubleClick.Press();
        if (ActsAtOnce)
            Submit();
    }

    public override void PointerUp(Vector2 point, bool inside)
    {
        base.PointerUp(point, inside);
        if (inside && !ActsAtOnce && doubleClick.Click())
            Submit();
    }

    public override void Submit()
    {
        if (!AcceptsInput)
            return;
        PlaySound();
        Clicked?.Raise();
    }
}
