using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>What the people in the stands do at the moment.</summary>
/// <param name="Seconds">Time on the screen clock: it keeps them from being statues.</param>
/// <param name="Excitement">0 watches, 1 jumps.</param>
/// <param name="Rows">Which rows of their picture the two halves of them show.</param>
internal readonly record struct CrowdState(float Seconds, float Excitement, Vector2 Rows);
