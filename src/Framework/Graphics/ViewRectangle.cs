namespace Framework.Graphics;

/// <summary>A part of the screen, each side from 0 to 1, measured from the bottom left corner.</summary>
public readonly record struct ViewRectangle(float X, float Y, float Width, float Height)
{
    public static readonly ViewRectangle WholeScreen = new(0, 0, 1, 1);
}
