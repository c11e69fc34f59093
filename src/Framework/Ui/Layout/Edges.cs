namespace Framework.Ui;

/// <summary>Room on the four sides of a widget, in points.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public float Across => Left + Right;

    public float Down => Top + Bottom;
}
