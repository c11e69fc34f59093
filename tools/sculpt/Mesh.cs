using System.Numerics;

namespace Sculpt;

/// <summary>Points and the triangles between them, three indices each.</summary>
public sealed record Mesh(List<Vector3> Points, List<int> Triangles);
