using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <param name="Foot">Where it stands.</param>
/// <param name="Height">From the foot to the top.</param>
/// <param name="Width">Half of the crown's width.</param>
/// <param name="Kind">Which of the grown trees it looks like.</param>
internal readonly record struct Tree(Vector3 Foot, float Height, float Width, int Kind)
{
    /// <summary>Nobody sees the trunks of trees further away, nor the shade under them.</summary>
    private const float SeenWellUpTo = 240;

    private static readonly Rgba Bark = Rgba.Parse("#5B4938");

    /// <summary>Half of the crown's height.</summary>
    public float Crown => Height * 0.38f;

    /// <summary>The middle of the crown.</summary>
    public Vector3 Heart => Foot + new Vector3(0, Height - Crown, 0);

    /// <summary>Sets a group of trees up: trunks into the structure, and crowns as plain bodies that keep the light off others.</summary>
    public static IEnumerable<Tree> Plant(TreesPlan plan, Countryside land, Structure structure, MeshBuilder shade)
    {
        var chance = new Random(plan.Seed);
        for (var number = 0; number < plan.Count; number++)
        {
            var yaw = float.Lerp(plan.From, plan.To, chance.NextSingle());
            var distance = float.Lerp(plan.Near, plan.Far, chance.NextSingle());
            var place = Structure.At(yaw, distance, 0);
            place.Y = land.HeightAt(place);
            var height = plan.Height * (0.7f + 0.6f * chance.NextSingle());
            var tree = new Tree(place, height, height * (0.32f + 0.14f * chance.NextSingle()), chance.Next(TreePicture.Kinds));
            if (distance < SeenWellUpTo)
            {
                shade.Crown(tree.Heart, tree.Width * 0.85f, tree.Crown * 0.85f, Bark);
                structure.Bar("plain", place, tree.Heart - new Vector3(0, tree.Crown * 0.6f, 0), height * 0.045f, Bark);
            }
            yield return tree;
        }
    }
}
