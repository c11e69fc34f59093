namespace Framework.Ui;

/// <summary>Fades everything on its object and below, and switches its input on and off.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1;

    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value)
                return;
            alpha = value;
            GetComponent<Widget>()?.MarkChanged();
        }
    }

    public bool IsInteractable { get; set; } = true;

    /// <summary>False lets the pointer through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;
}
