using System.Numerics;

namespace Framework.Ui;

/// <summary>Knows how large pictures are by themselves, in points.</summary>
public interface IPictureSizes
{
    Vector2 SizeOf(string? picture);
}

internal sealed class SquarePictures : IPictureSizes
{
    private const float Side = 64;

    public Vector2 SizeOf(string? picture) => new(Side, Side);
}
