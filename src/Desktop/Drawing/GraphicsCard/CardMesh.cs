using System.Numerics;

namespace Desktop.Drawing;

/// <summary>
/// Many flat pictures in one mesh. Each is told once; its four corners are the same for the mesh, and the shader
/// knows them apart by their number: bottom left and right, then top left and right.
/// </summary>
internal sealed class CardMesh<TCard>(TCard[] cards, Vector3 centre, float radius)
    where TCard : unmanaged
{
    public GpuMesh Upload(params ReadOnlySpan<GpuMesh.VertexPart> parts)
    {
        var vertices = new TCard[cards.Length * 4];
        var corners = new uint[cards.Length * 6];
        for (var card = 0; card < cards.Length; card++)
        {
            vertices.AsSpan(card * 4, 4).Fill(cards[card]);
            var first = (uint)card * 4;
            ReadOnlySpan<uint> square = [first, first + 1, first + 3, first, first + 3, first + 2];
            square.CopyTo(corners.AsSpan(card * 6));
        }
        var mesh = GpuMesh.Upload<TCard>(vertices, corners, parts);
        (mesh.Centre, mesh.Radius) = (centre, radius);
        return mesh;
    }
}
