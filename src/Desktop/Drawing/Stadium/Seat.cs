using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>A taken seat: where its feet stand.</summary>
internal readonly record struct Seat(Vector3 Place);
