namespace Framework.Ui;

/// <summary>Fades everything on its object and below, and switches its input on and off.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1;
    private bool blocksPointer = true;

    public float Alpha
    {
        get => alpha;
        set => Change(ref alpha, value);
    }

    public bool IsInteractable { get; set; } = true;

    /// <summary>False lets the pointer through to what lies behind.</summary>
    public bool BlocksPointer
    {
        get => blocksPointer;
        set => Change(ref blocksPointer, value);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        // A template sets it before it sits on its object.
        if (Object != null)
            GetComponent<Widget>()?.MarkMoved();
    }
}
