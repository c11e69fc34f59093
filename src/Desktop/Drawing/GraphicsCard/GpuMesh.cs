using System.Numerics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Triangles in the memory of the graphics card.</summary>
public sealed unsafe class GpuMesh : IDisposable
{
    private const int Float = 0x1406;
    private const int UnsignedByte = 0x1401;

    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint cornerBuffer;

    private GpuMesh(uint array, uint vertexBuffer, uint cornerBuffer, int corners)
    {
        (this.array, this.vertexBuffer, this.cornerBuffer, Corners) = (array, vertexBuffer, cornerBuffer, corners);
    }

    public int Corners { get; }

    /// <summary>The middle of a ball that holds all of it, where whoever made the mesh has told it.</summary>
    public Vector3 Centre { get; set; }

    public float Radius { get; set; } = float.MaxValue;

    /// <summary>
    /// Uploads vertices of any kind. The parts of a vertex follow each other in memory, and the shader finds them
    /// at locations 0, 1, 2 … in the same order.
    /// </summary>
    public static GpuMesh Upload<TVertex>(ReadOnlySpan<TVertex> vertices, ReadOnlySpan<uint> corners, params ReadOnlySpan<VertexPart> parts)
        where TVertex : unmanaged
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint vertexBuffer, cornerBuffer;
        fixed (TVertex* data = vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(data, vertices.Length * sizeof(TVertex), false);
        var offset = 0;
        for (var location = 0; location < parts.Length; location++)
        {
            var part = parts[location];
            Rlgl.SetVertexAttribute((uint)location, part.Count, part.IsBytes ? UnsignedByte : Float, part.IsBytes, sizeof(TVertex), offset);
            Rlgl.EnableVertexAttribute((uint)location);
            offset += part.Count * (part.IsBytes ? 1 : sizeof(float));
        }
        fixed (uint* data = corners)
            cornerBuffer = Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(uint), false);
        Rlgl.DisableVertexArray();
        return new GpuMesh(array, vertexBuffer, cornerBuffer, corners.Length);
    }

    public void Draw() => Draw(0, Corners);

    /// <summary>Draws a run of its triangles, given by their corners.</summary>
    public void Draw(int firstCorner, int corners)
    {
        Rlgl.EnableVertexArray(array);
        Gl.DrawTriangles(firstCorner, corners);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertexBuffer);
        Rlgl.UnloadVertexBuffer(cornerBuffer);
    }

    /// <summary>Floats, or bytes that the shader reads as 0 to 1.</summary>
    public readonly record struct VertexPart(int Count, bool IsBytes = false);
}
