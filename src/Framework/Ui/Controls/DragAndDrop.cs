namespace Framework.Ui;

/// <summary>
/// Lets the player carry one <see cref="Draggable"/> onto another: by dragging, or by pressing the one and then the
/// other, which the keys can do too. It only tells what was carried where; the screen changes its data and shows it.
/// </summary>
public sealed class DragAndDrop : Component, ICancelable
{
    /// <summary>Follows the pointer, with the first text of what is carried.</summary>
    public Widget _DragGhost = null!;

    /// <summary>Lies behind the content of what was picked up.</summary>
    public BoxStyle _HeldBox = BoxStyle.None;

    /// <summary>What is let go between the places goes to the nearest one.</summary>
    public bool _Snaps;

    private BoxStyle? boxBefore;
    private (Draggable Place, BoxStyle? Before)? lit;

    /// <summary>Is told what was carried, and onto what.</summary>
    public Signal<SceneObject, SceneObject> Dropped { get; } = new();

    public Draggable? Held { get; private set; }

    /// <summary>Where what is being dragged would go if it snapped now.</summary>
    public Draggable? NearestToPointer => !_DragGhost.IsActive ? null
        : Object.GetComponentsInChildren<Draggable>().MinBy(static place => (place.Widget.ScreenPosition - World.Current.Input.Pointer).LengthSquared());

    public void Cancel()
    {
        Light(null);
        if (Held is { IsAlive: true })
            Held.Widget.Box = boxBefore;
        Held = null;
        if (_DragGhost.IsAlive)
            _DragGhost.Object.IsActive = false;
        if (World.Current.Ui.Unfinished == this)
            World.Current.Ui.Unfinished = null;
    }

    internal void Press(Draggable item)
    {
        if (Held != null)
            DropOn(item);
        else if (item.CanBeTaken)
            PickUp(item);
    }

    internal void PickUp(Draggable item)
    {
        Cancel();
        Held = item;
        (boxBefore, item.Widget.Box) = (item.Widget.Box, _HeldBox);
        var name = item.Object.GetComponentsInChildren<Label>().FirstOrDefault(static label => label.Text.Any(char.IsLetter));
        _DragGhost.Object.GetComponentInChildren<Label>()!.Text = name?.Text ?? "";
        World.Current.Ui.Unfinished = this;
    }

    internal void FollowPointer()
    {
        if (Held == null)
            return;
        _DragGhost.Object.IsActive = true;
        _DragGhost.ScreenPosition = World.Current.Input.Pointer;
        Light(AtPointer());
    }

    internal void DropAtPointer() => DropOn(AtPointer());

    protected internal override void Disabled() => Cancel();

    private Draggable? AtPointer() =>
        _Snaps ? NearestToPointer : World.Current.Ui.WidgetAt(World.Current.Input.Pointer)?.Object.GetComponentInParents<Draggable>();

    // Where it would go.
    private void Light(Draggable? place)
    {
        if (place == lit?.Place)
            return;
        if (lit is { Place.IsAlive: true } before)
            before.Place.Widget.Box = before.Before;
        lit = place == null || place == Held ? null : (place, place.Widget.Box);
        if (lit != null)
            place!.Widget.Box = _HeldBox;
    }

    private void DropOn(Draggable? target)
    {
        var carried = Held;
        Cancel();
        if (carried is { IsAlive: true } && target != null && target != carried && target.Object.GetComponentInParents<DragAndDrop>() == this)
            Dropped.Raise(carried.Object, target.Object);
    }
}
