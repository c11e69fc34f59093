using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>A tree's crown as a flat picture.</summary>
/// <param name="Heart">The middle of the crown.</param>
/// <param name="Size">Half its width and height.</param>
/// <param name="TintAndKind">How the light there changes its colours, and which of the grown trees it is.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly record struct TreeCard(Vector3 Heart, Vector2 Size, uint TintAndKind)
{
    /// <summary>All trees on one side of the ground, far ones first, so that the near ones cover them.</summary>
    public static CardMesh<TreeCard> Stand(IEnumerable<Tree> trees, LightBaker baker, SceneLight light)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var cards = new List<TreeCard>();
        foreach (var tree in trees.OrderByDescending(static tree => new Vector2(tree.Foot.X, tree.Foot.Z).LengthSquared()))
        {
            cards.Add(new TreeCard(tree.Heart, new Vector2(tree.Width, tree.Crown) * TreePicture.Reach, Tint(tree, new Random(cards.Count), baker, light)));
            (low, high) = (Vector3.Min(low, tree.Heart), Vector3.Max(high, tree.Heart));
        }
        return new CardMesh<TreeCard>([.. cards], (low + high) / 2, (high - low).Length() / 2 + 12);
    }

    private static uint Tint(in Tree tree, Random chance, LightBaker baker, SceneLight light)
    {
        var reach = light.ShareAt(tree.Heart);
        var sun = baker.Sun(tree.Heart + new Vector3(0, tree.Crown * 1.2f, 0), softness: 6) * reach;
        var dim = 0.25f + 0.3f * reach + 0.45f * sun;
        return MeshBuilder.Pack(new Rgba(
            (0.82f + 0.18f * chance.NextSingle()) * dim,
            (0.85f + 0.15f * chance.NextSingle()) * dim,
            0.85f * (0.1f + 0.9f * dim),
            tree.Kind / (float)TreePicture.Kinds));
    }
}
