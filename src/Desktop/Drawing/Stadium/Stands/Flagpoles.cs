/*
 * Adds a pole and a flag of three folds to the structure on each call, with a running count that
 * sets the colour and the shape of the folds.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Flags along the roofs, and those that people have brought.</summary>
internal sealed class Flagpoles(Structure structure)
{
    private static readonly Rgba Steel = Rgba.Parse("#D5D8DC");
    private static readonly Rgba[] Colours = [Rgba.Parse("#E08A1E"), Rgba.Parse("#2559A8"), Rgba.Parse("#E9E5DB"), Rgba.Parse("#B5343A")];

    private int built;

    /// <summary>The next colour flies there. One wind blows them all the same way.</summary>
    public void Build(Vector3 foot, float height)
    {
        var size = height / 5.6f;
        var colour = Colours[built++ % Colours.Length];
        var hoist = foot + new Vector3(0, height, 0);
        structure.Bar("plain", foot, hoist, 0.14f * size, Steel);
        for (var fold = 0; fold < 3; fold++)
        {
            // The count has already gone up here. Each fold starts where the last one ended and
            // sways the other way: 0.05, -0.65, 0.05 for the first flag.
            var fly = hoist + new Vector3(-0.8f, -0.1f * (fold + built % 3), (fold + built) % 2 == 0 ? -0.65f : 0.05f) * size;
            Cloth(hoist, fly, 1.6f * size, colour);
            // With its ends swapped the cloth faces the other way, so the flag shows from both
            // sides.
            Cloth(fly, hoist, 1.6f * size, colour);
            hoist = fly;
        }
    }

    private void Cloth(Vector3 left, Vector3 right, float height, Rgba colour)
    {
        var down = new Vector3(0, -height, 0);
        structure.Quad("plain", left + down, right + down, right, left, colour, Vector2.One);
    }
}
