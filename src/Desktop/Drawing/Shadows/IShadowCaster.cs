using System.Numerics;

namespace Desktop.Drawing;

/// <summary>Something that moves and throws a shadow on the ground and on itself.</summary>
public interface IShadowCaster
{
    /// <summary>The middle of a ball that holds all of it.</summary>
    Vector3 Centre { get; }

    float Radius { get; }

    /// <summary>Where its shadow is kept this frame; the atlas sets it.</summary>
    ShadowTile Shadow { get; set; }

    /// <summary>Draws its bare shape, as the light sees it: a depth shader and a coarse mesh will do.</summary>
    void DrawShape(View light);
}
