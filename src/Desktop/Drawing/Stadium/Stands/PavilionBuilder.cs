/*
 * Builds the pavilion from the ground up: plinth and steps, the storeys with their verandas, then
 * the main roof and the gable in front of it. All measures are local, and Point turns them into
 * places in the world: x to the right, depth away from the ground, height up. Depth 0 is the front
 * wall, so the veranda has negative depths. Slope, Face and Block put their shapes through Point
 * into the structure, while veranda guests go into the caller's list of seats.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Builds a pavilion: white boards, a veranda with posts and a rail, a hipped roof with a clock gable.</summary>
internal sealed class PavilionBuilder(PavilionPlan plan, Structure structure, List<Seat> seats)
{
    private const float Depth = 13;
    private const float Veranda = 4.2f;
    private const float StoreyHeight = 5.2f;
    private const float Plinth = 0.9f;
    private const float PostEvery = 4.4f;

    private static readonly Rgba Deck = Rgba.Parse("#A58A66");
    private static readonly Rgba Brick = Rgba.Parse("#A5644A");

    private readonly Rgba walls = Rgba.Parse(plan.Walls);
    private readonly Rgba roof = Rgba.Parse(plan.Roof);
    private readonly Vector3 middle = Structure.At(plan.Yaw, plan.Distance, 0);
    private readonly Vector3 right = Structure.At(plan.Yaw + 90, 1, 0);
    private readonly Vector3 away = Structure.At(plan.Yaw, 1, 0);

    private float Half => plan.Width / 2;

    /// <summary>
    /// Top of the highest storey, where the roof starts: two storeys give 0.9 + 2 * 5.2 = 11.3.
    /// </summary>
    private float Eaves => Plinth + plan.Storeys * StoreyHeight;

    public void Build()
    {
        Block("plain", -Half - 0.3f, Half + 0.3f, -Veranda - 0.3f, Depth, 0, Plinth, Brick);
        // Each step is a block from the ground up, 0.4 further in and 0.3 higher than the one
        // before, so the third is level with the plinth.
        for (var step = 0; step < 3; step++)
            Block("plain", -3.5f, 3.5f, -Veranda - 1.4f + step * 0.4f, -Veranda, 0, (step + 1) * Plinth / 3, Deck);
        for (var storey = 0; storey < plan.Storeys; storey++)
            BuildStorey(Plinth + storey * StoreyHeight);
        BuildRoof();
        BuildGable();
    }

    private void BuildStorey(float floor)
    {
        // One repeat of the picture for each bay between posts. A width of 30 gives 7 bays of
        // about 4.29, because the number is rounded and the spacing follows from it.
        Face("shopfront", -Half, Half, 0, floor, floor + StoreyHeight, walls, new Vector2(MathF.Round(plan.Width / PostEvery), 1));
        // It starts 0.1 behind the shopfront, as two faces in one plane would flicker.
        Block("plain", -Half, Half, 0.1f, Depth, floor, floor + StoreyHeight, walls);
        // For the same reason the deck ends 0.02 above the floor, clear of the top of the plinth.
        Block("plain", -Half - 0.2f, Half + 0.2f, -Veranda, 0.2f, floor - 0.15f, floor + 0.02f, Deck);
        // One post more than there are bays, so that both ends have one.
        for (var post = 0; post <= MathF.Round(plan.Width / PostEvery); post++)
        {
            var x = -Half + post * plan.Width / MathF.Round(plan.Width / PostEvery);
            structure.Bar("plain", Point(x, -Veranda + 0.3f, floor), Point(x, -Veranda + 0.3f, floor + StoreyHeight), 0.26f, walls);
        }
        // The ground floor has a rail only when it is the only floor.
        if (floor > Plinth || plan.Storeys == 1)
            BuildRail(floor);
        // The middle stays clear, in line with the steps. The sine leaves gaps that depend on x
        // alone, so the guests sit in the same places on each storey and each load.
        for (var x = -Half + 1.4f; x < Half - 1; x += 0.95f)
            if (MathF.Abs(x) > 3.4f && MathF.Abs(MathF.Sin(x * 12.9f)) > 0.25f)
                seats.Add(new Seat(Point(x, -Veranda + 1.7f, floor), IsFree: true));
    }

    private void BuildRail(float floor)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            // Two halves that leave 7.2 open in the middle, just more than the steps are wide.
            // Going left, x falls, hence the absolute value in the loop below.
            var (from, to) = (side * 3.6f, side * Half);
            structure.Bar("plain", Point(from, -Veranda + 0.3f, floor + 1.25f), Point(to, -Veranda + 0.3f, floor + 1.25f), 0.13f, walls);
            for (var x = from; MathF.Abs(x) < Half; x += side * 0.55f)
                structure.Bar("plain", Point(x, -Veranda + 0.3f, floor), Point(x, -Veranda + 0.3f, floor + 1.25f), 0.07f, walls);
        }
    }

    private void BuildRoof()
    {
        const float over = 0.9f;
        // The overhang is the same in front and behind, so the ridge at 4.4 lies in the middle of
        // the roof too.
        var (front, back, ridge) = (-Veranda - over, Depth + over, (Depth - Veranda) / 2);
        var (low, high) = (Eaves, Eaves + 4.6f);
        var side = Half + over;
        // The ridge ends 6.5 short of the eaves on each side, which slants the ends: a width of 30
        // gives eaves at 15.9 and a ridge to 9.4.
        var inset = side - 6.5f;
        Slope(Point(-side, front, low), Point(side, front, low), Point(inset, ridge, high), Point(-inset, ridge, high));
        Slope(Point(side, back, low), Point(-side, back, low), Point(-inset, ridge, high), Point(inset, ridge, high));
        // Both ends of the roof are triangles, so their upper corner is given twice.
        Slope(Point(side, front, low), Point(side, back, low), Point(inset, ridge, high), Point(inset, ridge, high));
        Slope(Point(-side, back, low), Point(-side, front, low), Point(-inset, ridge, high), Point(-inset, ridge, high));
        // The edge of the roof, and its underside over the veranda.
        Face("plain", -side, side, front, low - 0.45f, low, walls, Vector2.One);
        structure.Quad("plain", Point(-side, 0, low - 0.05f), Point(side, 0, low - 0.05f), Point(side, front, low - 0.05f), Point(-side, front, low - 0.05f), walls, Vector2.One);
    }

    private void BuildGable()
    {
        // The gable stands 0.2 in front of the edge of the main roof, and the clock another 0.06
        // in front of that, so neither is hidden.
        var (foot, top, front) = (Eaves - 0.2f, Eaves + 5.2f, -Veranda - 1.1f);
        structure.Quad("plain", Point(-4.6f, front, foot), Point(4.6f, front, foot), Point(0, front, top), Point(0, front, top), walls, Vector2.One);
        structure.Quad("clock", Point(-1.15f, front - 0.06f, foot + 0.9f), Point(1.15f, front - 0.06f, foot + 0.9f), Point(1.15f, front - 0.06f, foot + 3.2f), Point(-1.15f, front - 0.06f, foot + 3.2f), Rgba.White, Vector2.One);
        var ridge = (Depth - Veranda) / 2;
        Slope(Point(-5.3f, front - 0.4f, foot - 0.5f), Point(0, front - 0.4f, top + 0.15f), Point(0, ridge, top + 0.15f), Point(-5.3f, ridge, foot - 0.5f));
        Slope(Point(0, front - 0.4f, top + 0.15f), Point(5.3f, front - 0.4f, foot - 0.5f), Point(5.3f, ridge, foot - 0.5f), Point(0, ridge, top + 0.15f));
        structure.Bar("plain", Point(0, front, top), Point(0, front, top + 5), 0.12f, walls);
    }

    /// <summary>A place of the building: to the right as seen from the ground, away from it, and up.</summary>
    private Vector3 Point(float x, float depth, float height) => middle + right * x + away * depth + new Vector3(0, height, 0);

    /// <summary>
    /// The tiles repeat every 3 units along both edges at the first corner, so they keep their size
    /// on slopes of any length.
    /// </summary>
    private void Slope(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
        structure.Quad("tiles", a, b, c, d, roof, new Vector2((b - a).Length(), (d - a).Length()) / 3);

    /// <summary>An upright piece that faces the ground.</summary>
    private void Face(string surface, float from, float to, float depth, float bottom, float top, Rgba colour, Vector2 repeat) =>
        structure.Quad(surface, Point(from, depth, bottom), Point(to, depth, bottom), Point(to, depth, top), Point(from, depth, top), colour, repeat);

    /// <summary>
    /// The box is placed by the middle of its base, and its size goes as width, height, depth.
    /// </summary>
    private void Block(string surface, float from, float to, float near, float far, float bottom, float top, Rgba colour) =>
        structure.Box(surface, Point((from + to) / 2, (near + far) / 2, bottom), new Vector3(to - from, top - bottom, far - near), plan.Yaw, colour);
}
