using System.Numerics;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>
/// Something on a screen. Layout gives it its place; the object's local position (x right, y up), rotation about z
/// and scale move it from there, so that every motion of an object works for widgets too.
/// </summary>
public abstract partial class Widget : Component, ITransformWatcher
{
    private const float RadiansToDegrees = 180 / MathF.PI;

    private readonly List<Widget> children = [];
    private Signal? childrenChanged;
    private bool childrenAreStale = true;
    private bool isVisible = true;
    private bool blocksPointer;
    private int order;
    private Rgba tint = Rgba.White;
    private BoxStyle? box;

    /// <summary>What it was made from; none for widgets made in code.</summary>
    internal TemplateNode? Node { get; set; }

    /// <summary>The widget it lies in; none for the outermost one of a screen.</summary>
    public Widget? Parent { get; private set; }

    /// <summary>False hides what it draws itself; what lies in it stays. To hide both, switch off the object.</summary>
    public bool IsVisible
    {
        get => isVisible;
        set => Change(ref isVisible, value);
    }

    /// <summary>Colours what it draws itself; white leaves it as designed.</summary>
    public Rgba Tint
    {
        get => tint;
        set => Change(ref tint, value);
    }

    /// <summary>What is drawn behind its content.</summary>
    public BoxStyle? Box
    {
        get => box;
        set => Change(ref box, value);
    }

    /// <summary>Of an outermost widget: those with a higher order lie in front.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (IsActive && Parent == null)
            {
                World.Current.Ui.RemoveRoot(this);
                World.Current.Ui.AddRoot(this);
            }
        }
    }

    /// <summary>Clicks and touches stop here and don't reach what lies behind.</summary>
    public bool BlocksPointer
    {
        get => blocksPointer;
        set => Change(ref blocksPointer, value);
    }

    /// <summary>How far it is moved from its place in the layout: x right, y up.</summary>
    public Vector2 Offset
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set
        {
            if (value != Offset)
                Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
        }
    }

    /// <summary>Degrees, turning to the left as angles do.</summary>
    public float Angle
    {
        get => 2 * MathF.Atan2(Transform.LocalRotation.Z, Transform.LocalRotation.W) * RadiansToDegrees;
        set => Transform.LocalRotation = Transform.Turn(0, 0, value);
    }

    /// <summary>Negative values mirror it.</summary>
    public Vector2 Scale
    {
        get => new(Transform.LocalScale.X, Transform.LocalScale.Y);
        set
        {
            if (value != Scale)
                Transform.LocalScale = new Vector3(value, 1);
        }
    }

    /// <summary>Rises whenever this widget or anything in it looks different: what was drawn before can be thrown away.</summary>
    public long Revision { get; private set; }

    /// <summary>Rises whenever the widget itself looks different, whatever lies in it.</summary>
    public long OwnRevision { get; private set; }

    /// <summary>
    /// Rises whenever what is seen of it and in it differs, but not when it is moved, turned, grown or faded as a
    /// whole: a picture of it can be shown elsewhere.
    /// </summary>
    public long LookRevision { get; private set; }

    /// <summary>Is raised when something in it comes, goes or changes its order.</summary>
    public Signal ChildrenChanged => childrenChanged ??= new Signal();

    /// <summary>The active widgets in it, the first one drawn first.</summary>
    public IReadOnlyList<Widget> Children => CurrentChildren;

    internal List<Widget> CurrentChildren
    {
        get
        {
            if (childrenAreStale)
                CollectChildren();
            return children;
        }
    }

    protected internal override void Created()
    {
        Transform.Watcher = this;
        Parent = Object.Parent?.GetComponent<Widget>();
    }

    protected internal override void Enabled()
    {
        if (Parent == null)
            World.Current.Ui.AddRoot(this);
        ChildrenOfParentChanged();
    }

    protected internal override void Disabled()
    {
        if (Parent == null)
            World.Current.Ui.RemoveRoot(this);
        ChildrenOfParentChanged();
    }

    /// <summary>It has to be drawn again.</summary>
    public void MarkChanged()
    {
        MarkMoved();
        LookRevision = Revision;
    }

    /// <summary>It looks the same, but in another place or fainter.</summary>
    internal void MarkMoved()
    {
        OwnRevision = Revision = World.Current.Ui.NextRevision();
        for (var above = Parent; above != null; above = above.Parent)
            above.LookRevision = above.Revision = Revision;
    }

    void ITransformWatcher.PoseChanged() => MarkMoved();

    void ITransformWatcher.ChildrenChanged()
    {
        childrenAreStale = true;
        children.EnsureCapacity(Transform.Children.Count);
        MarkLayoutStale();
        childrenChanged?.Raise();
    }

    void ITransformWatcher.ParentChanged()
    {
        if (IsActive && Parent == null)
            World.Current.Ui.RemoveRoot(this);
        Parent = Object.Parent?.GetComponent<Widget>();
        if (IsActive && Parent == null)
            World.Current.Ui.AddRoot(this);
        MarkLayoutStale();
    }

    /// <summary>Sets a value that is seen, and has the widget drawn again when it differs.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    private void ChildrenOfParentChanged()
    {
        if (Parent == null)
            MarkLayoutStale();
        else
            ((ITransformWatcher)Parent).ChildrenChanged();
    }

    private void CollectChildren()
    {
        childrenAreStale = false;
        children.Clear();
        for (var index = 0; index < Transform.Children.Count; index++)
            if (Transform.Children[index].Object.GetComponent<Widget>() is { IsActive: true } child)
                children.Add(child);
    }
}
