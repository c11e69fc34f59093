using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>Somebody who watches.</summary>
/// <param name="Place">Where the feet stand.</param>
/// <param name="IsFree">Nobody sits in front, so that all of them is seen.</param>
internal readonly record struct Seat(Vector3 Place, bool IsFree = false);
