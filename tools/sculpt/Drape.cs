using System.Numerics;

namespace Sculpt;

/// <summary>
/// The folds of a garment that was hung on a body: how far its surface stands out from the way it was cut, at any
/// place on it.
/// </summary>
public sealed class Drape
{
    // Smoother than the threads lie, or they would show.
    private const float Blur = 0.0090f;
    private const float Near = Blur * 3;
    private const float Highest = 0.045f;

    private readonly Dictionary<(int, int, int), List<(Vector3 Place, float Height)>> cells = [];

    /// <param name="cut">The garment as it was cut, closed all round.</param>
    /// <param name="low">A corner of the space around it.</param>
    /// <param name="high">The other one.</param>
    /// <param name="openings">Positive where there is no cloth: at hems, at the neck.</param>
    /// <param name="cell">From thread to thread.</param>
    /// <param name="hang">Makes the sheet and lets it fall.</param>
    public Drape(Field cut, Vector3 low, Vector3 high, Field[] openings, float cell, Func<Mesh, ClothSheet> hang)
    {
        var mesh = Mesher.Build(cut, low, high, cell);
        foreach (var opening in openings)
            mesh = Slicer.Keep(Slicer.Cut(mesh, opening), opening);
        var hung = hang(mesh).Points;
        for (var index = 0; index < hung.Count; index++)
        {
            var place = mesh.Points[index];
            var height = Vector3.Dot(hung[index] - place, Mesher.Normal(cut, place, 0.006f));
            var key = KeyOf(place);
            if (!cells.TryGetValue(key, out var known))
                cells[key] = known = [];
            known.Add((place, Math.Clamp(height, -Highest, Highest)));
        }
    }

    public float At(Vector3 point)
    {
        var (sum, weights) = (0f, 1e-4f);
        var (x, y, z) = KeyOf(point);
        for (var cell = 0; cell < 27; cell++)
        {
            if (!cells.TryGetValue((x + cell % 3 - 1, y + cell / 3 % 3 - 1, z + cell / 9 - 1), out var known))
                continue;
            foreach (var (place, height) in known)
            {
                var weight = MathF.Exp(-Vector3.DistanceSquared(place, point) / (2 * Blur * Blur));
                sum += height * weight;
                weights += weight;
            }
        }
        return sum / weights;
    }

    private static (int, int, int) KeyOf(Vector3 point) =>
        ((int)MathF.Floor(point.X / Near), (int)MathF.Floor(point.Y / Near), (int)MathF.Floor(point.Z / Near));
}
