using System.Numerics;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>How much of a picture shows, from where on.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Round the middle, clockwise from the top.</summary>
    Round,
}

/// <summary>An icon, a logo, a downloaded picture or what a camera sees.</summary>
public sealed class Picture : Widget
{
    private string? source;
    private RenderTexture? view;
    private float amount = 1;
    private FillFrom fillFrom;
    private bool covers;
    private float keeps = 0.5f;

    /// <summary>Name of a picture: an icon, a file of the content folder, or one that was registered while playing.</summary>
    public string? Source
    {
        get => source;
        set => ChangeLayout(ref source, value);
    }

    /// <summary>A picture that a camera draws, shown in place of the source.</summary>
    public RenderTexture? View
    {
        get => view;
        set
        {
            view?.Drawn.Remove(MarkChanged);
            ChangeLayout(ref view, value);
            view?.Drawn.Add(MarkChanged);
        }
    }

    /// <summary>How much of it shows, 0 to 1: bars, rings, cooldowns.</summary>
    public float Amount
    {
        get => amount;
        set => Change(ref amount, Math.Clamp(value, 0, 1));
    }

    public FillFrom FillFrom
    {
        get => fillFrom;
        set => Change(ref fillFrom, value);
    }

    /// <summary>Fills its place and loses what reaches over it, in place of fitting in whole.</summary>
    public bool Covers
    {
        get => covers;
        set => Change(ref covers, value);
    }

    /// <summary>The height of what has to be seen when it covers its place: 0 is its upper edge, 1 the lower.</summary>
    public float Keeps
    {
        get => keeps;
        set => Change(ref keeps, value);
    }

    /// <summary>An icon goes by its name alone, any other picture by its path.</summary>
    public static bool IsIcon(string source) => !source.AsSpan().ContainsAny('/', '\\');

    protected override Vector2 MeasureContent(Vector2 room) =>
        view != null ? new Vector2(view.Width, view.Height) : World.Current.Ui.Pictures.SizeOf(source);
}
