using System.Numerics;
using System.Runtime.InteropServices;

namespace Framework.Animation;

/// <summary>One piece of a figure, ready for the graphics card: near and far copies of the same thing.</summary>
/// <param name="Relief">The picture in content/figures that tells its folds and creases.</param>
public sealed record FigureMesh(string Name, string Relief, IReadOnlyList<FigureMesh.Detail> Details)
{
    private const uint Magic = 0x33474946;

    public static IReadOnlyDictionary<string, FigureMesh> Load(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        if (reader.ReadUInt32() != Magic)
            throw new InvalidDataException($"{path} holds no figures");
        var meshes = new Dictionary<string, FigureMesh>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (name, relief) = (reader.ReadString(), reader.ReadString());
            var details = new Detail[reader.ReadInt32()];
            for (var index = 0; index < details.Length; index++)
                details[index] = new Detail(ReadAll<FigureVertex>(reader), [.. ReadAll<ushort>(reader).Select(corner => (uint)corner)]);
            meshes[name] = new FigureMesh(name, relief, details);
        }
        return meshes;
    }

    public static void Save(string path, IReadOnlyCollection<FigureMesh> meshes)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Magic);
        writer.Write(meshes.Count);
        foreach (var mesh in meshes)
        {
            writer.Write(mesh.Name);
            writer.Write(mesh.Relief);
            writer.Write(mesh.Details.Count);
            foreach (var detail in mesh.Details)
            {
                WriteAll(writer, detail.Vertices);
                WriteAll(writer, detail.Corners.Select(corner => (ushort)corner).ToArray());
            }
        }
    }

    private static T[] ReadAll<T>(BinaryReader reader)
        where T : unmanaged
    {
        var items = new T[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    private static void WriteAll<T>(BinaryWriter writer, T[] items)
        where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }

    public sealed record Detail(FigureVertex[] Vertices, uint[] Corners)
    {
        /// <summary>Puts several pieces into one.</summary>
        public static Detail Join(IEnumerable<Detail> pieces)
        {
            var all = pieces.ToArray();
            if (all is [var only])
                return only;
            var joined = new Detail(new FigureVertex[all.Sum(static piece => piece.Vertices.Length)], new uint[all.Sum(static piece => piece.Corners.Length)]);
            var (first, next) = (0, 0);
            foreach (var piece in all)
            {
                piece.Vertices.CopyTo(joined.Vertices, first);
                foreach (var corner in piece.Corners)
                    joined.Corners[next++] = corner + (uint)first;
                first += piece.Vertices.Length;
            }
            return joined;
        }
    }
}

/// <summary>Where a point is at rest, its place in the picture, and packed: the way it looks, which way the picture runs there, its bones.</summary>
/// <param name="Normal">Three bytes from 0 (−1) to 255 (1).</param>
/// <param name="Tangent">Towards the picture's right; the fourth byte is 0 where the picture is mirrored.</param>
/// <param name="Bones">Up to four, a byte each.</param>
/// <param name="Weights">How much each of them carries, 255 in all.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct FigureVertex(Vector3 Position, Vector2 Texture, uint Normal, uint Tangent, uint Bones, uint Weights);
