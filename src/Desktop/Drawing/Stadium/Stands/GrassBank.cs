using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>A grassy slope without seats: families on blankets, sunshades, and room for the trees behind.</summary>
internal static class GrassBank
{
    private const float Depth = 26;
    private const float Rise = 6.5f;
    private const int Rows = 9;

    private static readonly Rgba Turf = Rgba.Parse("#4B6B38");
    private static readonly Rgba Kerb = Rgba.Parse("#E9E4D8");
    private static readonly Rgba[] Shades = [Rgba.Parse("#E8E3D6"), Rgba.Parse("#C4432E"), Rgba.Parse("#2D5E9E"), Rgba.Parse("#E2A431")];

    public static void Build(StandPlan plan, Structure structure, List<Seat> seats)
    {
        var chance = new Random((int)plan.From + 3);
        const float step = 2.5f;
        for (var yaw = plan.From; yaw < plan.To; yaw += step)
        {
            var to = MathF.Min(plan.To, yaw + step);
            structure.Quad("plain", At(yaw, 0, 0), At(to, 0, 0), At(to, 0, 0.9f), At(yaw, 0, 0.9f), Kerb, Vector2.One);
            for (var row = 0; row < Rows; row++)
                structure.Quad("plain", On(yaw, row / (float)Rows), On(to, row / (float)Rows), On(to, (row + 1f) / Rows), On(yaw, (row + 1f) / Rows), Turf, Vector2.One);
        }

        var groups = (plan.To - plan.From) * 3.2f * plan.Full;
        for (var group = 0; group < groups; group++)
        {
            var (yaw, up) = (float.Lerp(plan.From + 0.5f, plan.To - 0.5f, chance.NextSingle()), 0.06f + 0.88f * chance.NextSingle());
            var place = On(yaw, up);
            for (var friend = 0; friend < 2 + chance.Next(4); friend++)
                seats.Add(new Seat(place + new Vector3(chance.NextSingle() * 3 - 1.5f, -0.25f, chance.NextSingle() * 1.4f - 0.7f), IsFree: true));
            if (chance.Next(7) == 0)
                Sunshade(structure, place + new Vector3(0, 0, 0.3f), Shades[chance.Next(Shades.Length)]);
        }

        Vector3 At(float yaw, float depth, float height) => Structure.At(yaw, plan.Front + depth, height);

        // Steeper at its foot than further up.
        Vector3 On(float yaw, float up) => At(yaw, up * Depth, 0.9f + Rise * MathF.Sqrt(up));
    }

    private static void Sunshade(Structure structure, Vector3 foot, Rgba colour)
    {
        const int sides = 8;
        var tip = foot + new Vector3(0, 3.5f, 0);
        structure.Bar("plain", foot, tip, 0.08f, Kerb);
        for (var side = 0; side < sides; side++)
        {
            var a = tip + Structure.At(side * 45, 1.7f, -0.75f);
            var b = tip + Structure.At((side + 1) * 45, 1.7f, -0.75f);
            var panel = side % 2 == 0 ? colour : Kerb;
            structure.Quad("plain", b, a, tip, tip, panel, Vector2.One);
        }
    }
}
