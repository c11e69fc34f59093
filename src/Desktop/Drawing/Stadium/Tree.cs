using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <param name="Foot">Where it stands.</param>
/// <param name="Height">From the foot to the top.</param>
/// <param name="Width">Half of the crown's width.</param>
/// <param name="Tufts">How many tufts of leaves it has: few for a tree far away.</param>
/// <param name="Green">Colour of the leaves.</param>
/// <param name="Seed">Makes it different from the next.</param>
internal readonly record struct Tree(Vector3 Foot, float Height, float Width, int Tufts, Rgba Green, int Seed)
{
    /// <summary>Half of the crown's height.</summary>
    public float Crown => Height * 0.38f;

    /// <summary>The middle of the crown.</summary>
    public Vector3 Heart => Foot + new Vector3(0, Height - Crown, 0);
}
