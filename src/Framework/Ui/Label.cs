using System.Numerics;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>
/// A text. It is never cut off: where it has too little room, it wraps if it may and else gets smaller.
/// </summary>
public sealed class Label : Widget
{
    private string text = "";
    private string? term;
    private TextStyle style = new();
    private Rgba? colour;
    private float? textSize;
    private bool wraps;
    private Align alignText;

    /// <summary>What is shown, as it stands.</summary>
    public string Text
    {
        get => text;
        set
        {
            term = null;
            ShowText(value);
        }
    }

    /// <summary>The key of a text that follows the player's language; none once a text was set.</summary>
    public string? Term
    {
        get => term;
        set
        {
            term = value;
            Translate();
        }
    }

    public TextStyle Style
    {
        get => style;
        set => ChangeLayout(ref style, value);
    }

    /// <summary>In place of the colour of the style.</summary>
    public Rgba Colour
    {
        get => colour ?? style.Colour;
        set => Change(ref colour, value);
    }

    /// <summary>True once a colour was set in place of the style's.</summary>
    public bool HasOwnColour => colour != null;

    /// <summary>Size of the letters in points.</summary>
    public float TextSize
    {
        get => textSize ?? style.Size;
        set => ChangeLayout(ref textSize, value);
    }

    /// <summary>Long texts go on in the next line.</summary>
    public bool Wraps
    {
        get => wraps;
        set => ChangeLayout(ref wraps, value);
    }

    /// <summary>Where the lines lie in the width of the label.</summary>
    public Align AlignText
    {
        get => alignText;
        set => Change(ref alignText, value);
    }

    /// <summary>The size at which the text fits into the place it got.</summary>
    public float FittedSize { get; private set; }

    /// <summary>Looks the text up again, as after a change of language.</summary>
    public void Translate()
    {
        if (term != null)
            ShowText(World.Current.Ui.Translate(term));
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        text.Length == 0 ? new Vector2(0, MeasureText("0", TextSize, float.PositiveInfinity).Y) : MeasureText(text, TextSize, wraps ? room.X : float.PositiveInfinity);

    protected override void ArrangeContent(Vector2 size) => FittedSize = text.Length == 0 ? TextSize : Fit(size);

    private void ShowText(string shown) => ChangeLayout(ref text, shown);

    private float Fit(Vector2 room)
    {
        const float tolerance = 0.5f;
        var fitted = TextSize;
        var needed = MeasureText(text, fitted, wraps ? room.X : float.PositiveInfinity);
        if (!wraps)
            return needed.X <= room.X + tolerance ? fitted : fitted * room.X / needed.X;
        const float step = 0.94f;
        const float smallest = 0.5f;
        while ((needed.Y > room.Y + tolerance || needed.X > room.X + tolerance) && fitted > TextSize * smallest)
        {
            fitted *= step;
            needed = MeasureText(text, fitted, room.X);
        }
        return fitted;
    }

    private Vector2 MeasureText(string measured, float size, float width) =>
        World.Current.Ui.TextMeasurer.Measure(measured, style, size, width);
}
