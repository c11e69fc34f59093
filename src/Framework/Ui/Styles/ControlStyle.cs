namespace Framework.Ui;

/// <summary>
/// How a control looks in each of its states. A state that is not given looks like the normal one; the
/// picture fades from one to the next.
/// </summary>
public sealed record ControlStyle
{
    public static readonly ControlStyle Plain = new();

    public BoxStyle Normal { get; init; } = BoxStyle.None;

    public BoxStyle? Hovered { get; init; }

    public BoxStyle? Pressed { get; init; }

    public BoxStyle? Disabled { get; init; }

    /// <summary>Of a toggle that is on.</summary>
    public BoxStyle? On { get; init; }

    /// <summary>Drawn around it while it has the keyboard.</summary>
    public BoxStyle? Focused { get; init; }

    /// <summary>The same around a toggle that is on, where another would not be seen beside its colour.</summary>
    public BoxStyle? OnFocused { get; init; }

    /// <summary>Points between its rim and the box of the focus.</summary>
    public float FocusDistance { get; init; }

    /// <summary>How much of its content is seen while it is switched off.</summary>
    public float DisabledAlpha { get; init; } = 1;

    /// <summary>What has been filled of a slider's way.</summary>
    public BoxStyle? Fill { get; init; }

    /// <summary>What is dragged: the knob of a slider, stick or toggle, the grip of a scrollbar.</summary>
    public BoxStyle? Handle { get; init; }

    public float HandleSize { get; init; }

    /// <summary>How thick the way of a slider is.</summary>
    public float TrackSize { get; init; }

    /// <summary>How much it shrinks while it is pressed.</summary>
    public float PressedScale { get; init; } = 1;

    public TextStyle? Text { get; init; }

    /// <summary>Its text while a toggle is on.</summary>
    public TextStyle? OnText { get; init; }
}
