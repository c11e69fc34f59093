/*
 * Packs a rigid vertex into 36 bytes and describes its fields to GpuMesh.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop.Drawing;

/// <summary>A corner of something that doesn't bend.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct SceneVertex(Vector3 Position, Vector3 Normal, Vector2 Texture, uint Colour)
{
    /// <summary>
    /// Must match the record's fields in order and size: 12 + 12 + 8 + 4 bytes.
    /// </summary>
    public static readonly GpuMesh.VertexPart[] Parts = [new(3), new(3), new(2), new(4, IsBytes: true)];
}
