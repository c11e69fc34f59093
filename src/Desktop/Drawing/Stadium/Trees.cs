/*
 * Plants trees and draws their crowns as flat cards. Plant comes first: it puts trunks into the
 * structure and crown bodies into the shade mesh, and returns the list that the constructor takes.
 * The constructor splits that list by sector, sorts each group from far to near and uploads one
 * mesh for each, with the light worked into the tint. Draw then skips the groups out of view.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>All the trees round the ground, each a flat picture that shows the side one looks at.</summary>
internal sealed class Trees : IDisposable
{
    /// <summary>Nobody sees the trunks of trees further away.</summary>
    private const float TrunksUpTo = 240;

    private static readonly Rgba Bark = Rgba.Parse("#5B4938");

    private readonly SceneShader shader = new("tree.vert", "tree.frag");
    private readonly Painting picture;
    private readonly List<GpuMesh> parts = [];

    public Trees(IEnumerable<Tree> trees, LightBaker baker, SceneLight light)
    {
        picture = TreePicture.Paint(light);
        foreach (var side in trees.GroupBy(static tree => Structure.SectorOf(tree.Foot)))
            parts.Add(Upload([.. side.OrderByDescending(static tree => new Vector2(tree.Foot.X, tree.Foot.Z).LengthSquared())], baker, light));
    }

    /// <summary>Sets the trees up: trunks into the structure, and crowns as plain bodies that keep the light off others.</summary>
    public static List<Tree> Plant(IEnumerable<TreesPlan> plans, Countryside land, Structure structure, MeshBuilder shade)
    {
        var trees = new List<Tree>();
        foreach (var plan in plans)
        {
            // Each plan has its own seed, so changing one group leaves the others as they are. The
            // order of the draws below is part of the result.
            var chance = new Random(plan.Seed);
            for (var number = 0; number < plan.Count; number++)
            {
                var yaw = float.Lerp(plan.From, plan.To, chance.NextSingle());
                var distance = float.Lerp(plan.Near, plan.Far, chance.NextSingle());
                var place = Structure.At(yaw, distance, 0);
                place.Y = land.HeightAt(place);
                // With a plan height of 10, trees are 7 to 13 high, and half the crown's width is
                // 0.32 to 0.46 of the tree's own height.
                var height = plan.Height * (0.7f + 0.6f * chance.NextSingle());
                var tree = new Tree(place, height, height * (0.32f + 0.14f * chance.NextSingle()), chance.Next(TreePicture.Kinds));
                trees.Add(tree);
                shade.Crown(tree.Heart, tree.Width * 0.85f, tree.Crown * 0.85f, Bark);
                // The trunk ends inside the crown: a tree 10 high has its crown from 2.4 up, and
                // the trunk stops at 3.92.
                if (distance < TrunksUpTo)
                    structure.Bar("plain", place, tree.Heart - new Vector3(0, tree.Crown * 0.6f, 0), height * 0.045f, Bark);
            }
        }
        return trees;
    }

    /// <summary>Each part holds its far trees first, so that the near ones cover them.</summary>
    public void Draw(View view)
    {
        shader.Begin(view);
        shader.Set("hazeOnScreen", view.Light.OnScreen(view.Light.Haze.Linear));
        shader.SetTexture("picture", 0, picture.Texture);
        Rlgl.DisableBackfaceCulling();
        // Without depth writes the order of the cards decides what covers what. Both switches must
        // be set back for whatever is drawn next.
        Rlgl.DisableDepthMask();
        foreach (var part in parts)
            if (view.Sees(part.Centre, part.Radius))
                part.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        picture.Dispose();
        foreach (var part in parts)
            part.Dispose();
    }

    /// <summary>
    /// Expects the trees sorted far first, because cards are drawn in the order of the index
    /// buffer.
    /// </summary>
    private static GpuMesh Upload(ReadOnlySpan<Tree> trees, LightBaker baker, SceneLight light)
    {
        var vertices = new Card[trees.Length * 4];
        var corners = new uint[trees.Length * 6];
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var index = 0; index < trees.Length; index++)
        {
            var tree = trees[index];
            var reach = light.ShareAt(tree.Heart);
            // Asked for just above the crown's top, clear of the tree's own shade body, which is
            // only 0.85 of the crown.
            var sun = baker.Sun(tree.Heart + new Vector3(0, tree.Crown * 1.2f, 0), softness: 6) * reach;
            var chance = new Random(index);
            var tint = new Rgba(0.82f + 0.18f * chance.NextSingle(), 0.85f + 0.15f * chance.NextSingle(), 0.85f, tree.Kind / (float)TreePicture.Kinds);
            // The weights add up to 1: full light gives 1, and where neither light reaches 0.25 is
            // left.
            var dim = 0.25f + 0.3f * reach + 0.45f * sun;
            // Blue fades less than red and green: at dim 0.25 its factor is 0.325, so shaded trees
            // look cooler. Alpha carries the kind and must not be dimmed.
            var card = new Card(tree.Heart, new Vector2(tree.Width, tree.Crown) * TreePicture.Reach, MeshBuilder.Pack(new Rgba(tint.R * dim, tint.G * dim, tint.B * (0.1f + 0.9f * dim), tint.A)));
            // All four vertices are equal, so the data doesn't say which corner each one is.
            vertices.AsSpan(index * 4, 4).Fill(card);
            MeshBuilder.Square((uint)index * 4).CopyTo(corners.AsSpan(index * 6));
            (low, high) = (Vector3.Min(low, tree.Heart), Vector3.Max(high, tree.Heart));
        }
        var mesh = GpuMesh.Upload<Card>(vertices, corners, new(3), new(2), new(4, IsBytes: true));
        (mesh.Centre, mesh.Radius) = ((low + high) / 2, (high - low).Length() / 2 + 12);
        return mesh;
    }

    /// <summary>The middle of a crown, half its size, its tint and its kind.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Card(Vector3 Heart, Vector2 Size, uint TintAndKind);
}
