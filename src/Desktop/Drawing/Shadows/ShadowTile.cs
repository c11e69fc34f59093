using System.Numerics;

namespace Desktop.Drawing;

/// <summary>A part of the shadow picture that belongs to one thing.</summary>
/// <param name="WorldToTile">Leads a world point to its place in the picture (x, y) and its depth as the light sees it (z).</param>
/// <param name="Bounds">Left, bottom, right and top of the part: whoever reads beyond them reads a neighbour.</param>
public readonly record struct ShadowTile(Matrix4x4 WorldToTile, Vector4 Bounds);
