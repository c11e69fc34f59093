/*
 * Scatters houses over the land and adds a church if the plan has one, all as boxes and quads in
 * the shared Structure. Build draws the random numbers and passes finished measures on; OnLand
 * finds the height of each foot, and the church reuses House for its nave. The seed is fixed, so
 * the same plan and the same isNight give the same town.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Houses with gabled roofs between the park and the hills, and a church above them.</summary>
internal sealed class Town(LandPlan plan, Countryside land, Structure structure, bool isNight)
{
    private static readonly Rgba[] Walls = [Rgba.Parse("#E6DCC8"), Rgba.Parse("#D9C3A3"), Rgba.Parse("#C58B6B"), Rgba.Parse("#EDE8DE"), Rgba.Parse("#B9A48C")];
    private static readonly Rgba[] Roofs = [Rgba.Parse("#8C4A36"), Rgba.Parse("#9C5A40"), Rgba.Parse("#5D5A5E"), Rgba.Parse("#76483A")];
    private static readonly Rgba Glass = Rgba.Parse("#4A5763");
    private static readonly Rgba Lamplight = Rgba.Parse("#FFCE7A");
    private static readonly Rgba Stone = Rgba.Parse("#C9BDA6");
    private static readonly Rgba Slate = Rgba.Parse("#59616B");

    public void Build()
    {
        var chance = new Random(11);
        for (var house = 0; house < plan.Houses; house++)
        {
            var yaw = chance.NextSingle() * 360;
            // Between 235 and 495 away; the power draws houses nearer, so a draw of 0.5 gives
            // about 333 instead of 365.
            var distance = 235 + 260 * MathF.Pow(chance.NextSingle(), 1.4f);
            var size = new Vector3(9 + 9 * chance.NextSingle(), 7 + 7 * chance.NextSingle(), 9 + 5 * chance.NextSingle());
            var (foot, turn) = (OnLand(yaw, distance), chance.Next(8) * 22.5f);
            House(foot, size, turn, Walls[chance.Next(Walls.Length)], Roofs[chance.Next(Roofs.Length)]);
            for (var window = 0; window < 10; window++)
                Window(foot, size, turn, window, isNight && chance.Next(5) < 2);
        }
        if (plan.HasChurch)
            Church(OnLand(256, 270));
    }

    private Vector3 OnLand(float yaw, float distance)
    {
        var place = Structure.At(yaw, distance, 0);
        // Sunk by half a unit, so that on a slope the lower side of a house doesn't hang in the
        // air.
        return place with { Y = land.HeightAt(place) - 0.5f };
    }

    private void House(Vector3 foot, Vector3 size, float yaw, Rgba wall, Rgba roof)
    {
        structure.Box("house", foot, size, yaw, wall);
        // The roof juts out 0.6 beyond the walls on all sides; the ridge runs along size.X.
        var (right, ahead) = (Structure.At(yaw + 90, size.X / 2 + 0.6f, 0), Structure.At(yaw, size.Z / 2 + 0.6f, 0));
        var eaves = foot + new Vector3(0, size.Y - 0.2f, 0);
        var ridge = eaves + new Vector3(0, size.Z * 0.42f, 0);
        structure.Quad("plain", eaves - right - ahead, eaves + right - ahead, ridge + right, ridge - right, roof, Vector2.One);
        structure.Quad("plain", eaves + right + ahead, eaves - right + ahead, ridge - right, ridge + right, roof, Vector2.One);
        // The gables are triangles: the ridge corner is given twice.
        structure.Quad("plain", eaves + right - ahead, eaves + right + ahead, ridge + right, ridge + right, wall, Vector2.One);
        structure.Quad("plain", eaves - right + ahead, eaves - right - ahead, ridge - right, ridge - right, wall, Vector2.One);
    }

    /// <summary>Each wall has a few, in two rows.</summary>
    private void Window(Vector3 foot, Vector3 size, float yaw, int number, bool isLit)
    {
        // Even numbers go on one long wall, odd ones on the opposite. Number 6 is on the even
        // side, 6 / 2 % 3 = 0 puts it in the first column, and not being below 5 it is in the
        // upper row.
        var side = yaw + number % 2 * 180;
        var across = (number / 2 % 3 - 1) * size.X / 3.4f;
        var middle = foot + Structure.At(side, size.Z / 2 + 0.08f, size.Y * (number < 5 ? 0.25f : 0.62f)) + Structure.At(side + 90, across, 0);
        // Seen from outside, right is the other way round, hence the minus; it keeps the corners
        // counter-clockwise. The 0.08 above holds the pane clear of the wall.
        var (right, up) = (Structure.At(side + 90, -0.7f, 0), new Vector3(0, 0.95f, 0));
        structure.Quad(isLit ? "lamplight" : "plain", middle - right - up, middle + right - up, middle + right + up, middle - right + up, isLit ? Lamplight : Glass, Vector2.One);
    }

    private void Church(Vector3 foot)
    {
        House(foot, new Vector3(30, 14, 14), 20, Stone, Slate);
        // The nave ends 15 from its middle and the tower is 4.5 to each side, so at 18 they
        // overlap by 1.5.
        var tower = foot + Structure.At(110, -18, 0);
        structure.Box("house", tower, new Vector3(9, 30, 9), 20, Stone);
        var tip = tower + new Vector3(0, 62, 0);
        for (var side = 0; side < 4; side++)
        {
            // The tower's corners are 6.36 from its middle, so at 6.6 the spire juts out a little.
            var a = tower + Structure.At(20 + 45 + side * 90, 6.6f, 30);
            var b = tower + Structure.At(20 + 45 + (side + 1) * 90, 6.6f, 30);
            structure.Quad("plain", b, a, tip, tip, Slate, Vector2.One);
        }
    }
}
