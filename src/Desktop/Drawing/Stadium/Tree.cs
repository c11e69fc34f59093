using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <param name="Foot">Where it stands.</param>
/// <param name="Height">From the foot to the top.</param>
/// <param name="Width">Half of the crown's width.</param>
/// <param name="Kind">Which of the grown trees it looks like.</param>
internal readonly record struct Tree(Vector3 Foot, float Height, float Width, int Kind)
{
    /// <summary>Half of the crown's height.</summary>
    public float Crown => Height * 0.38f;

    /// <summary>The middle of the crown.</summary>
    public Vector3 Heart => Foot + new Vector3(0, Height - Crown, 0);
}
