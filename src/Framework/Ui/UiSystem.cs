using System.Numerics;
using Framework.Input;

namespace Framework.Ui;

/// <summary>All that lies on the screen now: lays it out and passes mouse and keys on to it.</summary>
public sealed class UiSystem
{
    /// <summary>Screens are designed for this height; what they are shown on only changes their scale.</summary>
    public const float DesignHeight = 1080;

    /// <summary>In windows narrower than 16:10 everything gets smaller, so that this width always fits.</summary>
    private const float LeastWidth = 1728;

    private readonly List<Widget> roots = [];
    private readonly PointerRouter pointer;
    private readonly KeyboardFocus focus;
    private Vector2 laidOutFor;
    private bool layoutIsStale = true;
    private bool isLayingOut;

    internal UiSystem()
    {
        pointer = new PointerRouter(this);
        focus = new KeyboardFocus(this);
    }

    /// <summary>The size of the screen in points: 1080 high, wider or narrower with the window.</summary>
    public Vector2 Size
    {
        get
        {
            var pixels = World.Current.Drawn.ScreenSize;
            return pixels / PixelsPerPoint;
        }
    }

    public float PixelsPerPoint
    {
        get
        {
            var pixels = World.Current.Drawn.ScreenSize;
            return MathF.Max(0.01f, MathF.Min(pixels.Y / DesignHeight, pixels.X / LeastWidth));
        }
    }

    public Theme Theme { get; set; } = new();

    /// <summary>The screens and popups that can be opened by name.</summary>
    public TemplateLibrary Templates { get; set; } = new("");

    public ITextMeasurer TextMeasurer { get; set; } = new RoughTextMeasurer();

    public IPictureSizes Pictures { get; set; } = new SquarePictures();

    /// <summary>Finds the text of a term in the player's language.</summary>
    public Func<string, string> Translate { get; set; } = static term => term;

    /// <summary>Plays the sound that a control names.</summary>
    public Action<string> PlaySound { get; set; } = static _ => { };

    /// <summary>The outermost widgets, the one at the back first.</summary>
    public IReadOnlyList<Widget> Roots => roots;

    /// <summary>Rises with everything that is seen: while it stands, there is nothing to draw.</summary>
    public long Revision { get; private set; }

    /// <summary>The one in front, as the game tells: the keyboard follows it.</summary>
    public SceneObject? Screen
    {
        get;
        set
        {
            if (field != value)
            {
                FirstMoment.NoteScreen();
                KeyboardCame = FirstMoment.Now;
            }
            field = value;
        }
    }

    /// <summary>What is in front has only just come: a key still means what was there before.</summary>
    public bool IsJustComing => FirstMoment.IsTooSoon(KeyboardCame);

    /// <summary>The control that the keyboard acts on.</summary>
    public Control? Focused => focus.Current;

    /// <summary>The player steers by keys, and sees which control has them.</summary>
    public bool IsFocusShown => focus.IsShown;

    /// <summary>The pointer is over a widget: a click there doesn't belong to the match.</summary>
    public bool HasPointer => pointer.IsOverWidget;

    /// <summary>What the pointer is over, or holds down.</summary>
    internal Widget? Hovered => pointer.Hovered is { IsAlive: true } widget ? widget : null;

    /// <summary>There is something to press, for mouse and keys alike.</summary>
    public bool HasChoice => focus.HasChoice;

    /// <summary>Takes what is typed while no other field has the keyboard.</summary>
    public InputField? DefaultField { get; set; }

    /// <summary>What the back key ends before it reaches a screen: an open drop-down, something picked up.</summary>
    internal ICancelable? Unfinished { get; set; }

    internal KeyTrap? Trap { get; set; }

    internal FirstMoment FirstMoment { get; } = new();

    /// <summary>When the keyboard went by itself to where it is; none once the player has moved it.</summary>
    internal double? KeyboardCame { get; set; }

    internal long LayoutPass { get; private set; }

    public void SetFocus(Control? control)
    {
        if (control != Focused)
            KeyboardCame = FirstMoment.Now;
        focus.Set(control);
    }

    /// <summary>Gives the keyboard to the main button, and lets it be seen, for a question that is asked in the middle of play.</summary>
    public void FocusMainButton()
    {
        var before = Focused;
        focus.TakeDefault();
        if (Focused != before)
            KeyboardCame = FirstMoment.Now;
    }

    /// <summary>Strikes a key for the player, whose own press has met only what lay over its aim.</summary>
    public void PassOn(Key key)
    {
        FirstMoment.Forget();
        World.Current.Input.Press(key);
        World.Current.Input.Release(key);
    }

    /// <summary>Lays out what changed since the last time.</summary>
    public void UpdateLayout()
    {
        var size = Size;
        if (isLayingOut || (!layoutIsStale && laidOutFor == size))
            return;
        isLayingOut = true;
        layoutIsStale = false;
        laidOutFor = size;
        LayoutPass++;
        foreach (var root in roots)
            root.Arrange(FreeLayout.Place(root, new Rect(0, 0, size.X, size.Y), root.AnchorX ?? Align.Start, root.AnchorY ?? Align.Start));
        isLayingOut = false;
    }

    /// <summary>The frontmost widget at a point that takes the pointer; points as the pointer's.</summary>
    public Widget? WidgetAt(Vector2 point) => HitTest.Find(this, Flip(point));

    /// <summary>Turns points counted from the bottom left corner into points counted from the top left one, and back.</summary>
    public Vector2 Flip(Vector2 point) => point with { Y = Size.Y - point.Y };

    /// <summary>The point of the screen under a pixel of the window, both as the pointer counts them.</summary>
    public Vector2 FromPixel(Vector2 pixel) => Flip(pixel / PixelsPerPoint);

    internal void AddRoot(Widget root)
    {
        var index = roots.Count;
        while (index > 0 && roots[index - 1].Order > root.Order)
            index--;
        roots.Insert(index, root);
        MarkLayoutStale();
    }

    internal void RemoveRoot(Widget root)
    {
        if (roots.Remove(root))
            NextRevision();
    }

    internal long NextRevision() => ++Revision;

    internal void MarkLayoutStale() => layoutIsStale = true;

    internal bool IsInteractable(Widget widget)
    {
        for (var above = widget; above != null; above = above.Parent)
            if (above.GetComponent<CanvasGroup>() is { IsInteractable: false })
                return false;
        return true;
    }

    internal void RunTick(PlayerInput input)
    {
        UpdateLayout();
        pointer.Route(input);
        focus.Route(input);
        Trap?.Catch(input);
    }
}
