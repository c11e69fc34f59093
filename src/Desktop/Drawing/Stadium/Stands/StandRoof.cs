using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>A roof that reaches out from the back wall of a stand, on lattice girders that hang from masts.</summary>
/// <param name="structure">What it is built into.</param>
/// <param name="front">From the middle of the ground to its edge.</param>
/// <param name="back">From the middle of the ground to the back wall.</param>
/// <param name="wallTop">Height of the back wall, on which it begins.</param>
internal sealed class StandRoof(Structure structure, float front, float back, float wallTop)
{
    private const int Bays = 6;
    private const float Windows = 3.4f;
    private const float Rise = 3;

    private static readonly Rgba Sheet = Rgba.Parse("#F1E9DC");
    private static readonly Rgba Steel = Rgba.Parse("#D5D8DC");
    private static readonly Rgba Girder = Rgba.Parse("#3A4660");
    private static readonly Rgba Fascia = Rgba.Parse("#1D3158");

    private readonly Flagpoles flags = new(structure);

    public void BuildSlice(float from, float to)
    {
        const float thickness = 0.4f;
        var surface = structure.Part("roof", Structure.At((from + to) / 2, back, 0));
        var above = new Vector3(0, thickness, 0);
        surface.Quad(At(from, 1) + above, At(to, 1) + above, At(to, 0) + above, At(from, 0) + above, Sheet);
        surface.Quad(At(from, 0), At(to, 0), At(to, 1), At(from, 1), Sheet);
        Band("plain", At(from, 1), At(to, 1), -0.9f, 0.5f, Fascia);
        Band("plain", At(from, 1), At(to, 1), 0.5f, 0.85f, Steel);
        Band("louvres", At(from, 0), At(to, 0), -Windows, 0, Sheet);
        Band("louvres", At(to, 0), At(from, 0), -Windows, thickness, Sheet);
    }

    /// <summary>Deep at the wall, where the load is, and slender at the edge.</summary>
    public void BuildGirder(float yaw)
    {
        for (var bay = 0; bay < Bays; bay++)
        {
            var (near, far) = (bay / (float)Bays, (bay + 1f) / Bays);
            structure.Bar("plain", Below(near), Below(far), 0.42f, Girder);
            structure.Bar("plain", Below(near), At(yaw, (near + far) / 2), 0.24f, Girder);
            structure.Bar("plain", At(yaw, (near + far) / 2), Below(far), 0.24f, Girder);
        }
        structure.Bar("plain", At(yaw, 0), At(yaw, 1), 0.4f, Girder);

        var top = Structure.At(yaw, back, wallTop + Windows + 8);
        structure.Bar("plain", top with { Y = 0 }, top with { Y = wallTop + Windows }, 0.9f, Girder);
        structure.Bar("plain", At(yaw, 0), top, 0.45f, Steel);
        structure.Bar("plain", top, At(yaw, 0.9f), 0.18f, Steel);
        flags.Build(Structure.At(yaw, front + 0.4f, At(yaw, 1).Y), 5.6f);

        Vector3 Below(float outwards) => At(yaw, outwards) - new Vector3(0, float.Lerp(Windows + 0.6f, 0.5f, outwards), 0);
    }

    /// <summary>A place under the sheet, from the wall (0) to the edge (1).</summary>
    private Vector3 At(float yaw, float outwards) => Structure.At(yaw, float.Lerp(back, front, outwards), wallTop + Windows + Rise * outwards);

    private void Band(string surface, Vector3 left, Vector3 right, float bottom, float top, Rgba colour) =>
        structure.Quad(surface, left + Vector3.UnitY * bottom, right + Vector3.UnitY * bottom, right + Vector3.UnitY * top, left + Vector3.UnitY * top, colour, Vector2.One);
}
