/*
 * Thins a triangle mesh by repeatedly merging the two ends of the edge whose loss changes the
 * surface least. Each point carries a Quadric, which prices moving it away from the planes of its
 * faces, and a priority queue hands out the cheapest edge. Reduce keeps points, faces, around,
 * errors and versions in step through each merge, and Compact finally gathers what is left into a
 * new mesh.
 */
using System.Numerics;

namespace Sculpt;

/// <summary>Takes points away where they are missed least, until few enough are left.</summary>
public static class Simplifier
{
    // Keeps flat stretches evenly covered, so that they still bend well with the bones.
    private const double EvenSpread = 2e-7;

    /// <summary>
    /// The given mesh stays unchanged, as the work is done on copies. The result can keep more
    /// triangles than asked if no allowed merge is left, or fall one short of the number, since a
    /// merge inside a surface removes two at once.
    /// </summary>
    public static Mesh Reduce(Mesh mesh, int triangles)
    {
        var points = mesh.Points.ToArray();
        var faces = new List<int[]>();
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
            faces.Add([mesh.Triangles[index], mesh.Triangles[index + 1], mesh.Triangles[index + 2]]);

        var errors = new Quadric[points.Length];
        var around = new HashSet<int>[points.Length];
        for (var index = 0; index < points.Length; index++)
            around[index] = [];
        for (var face = 0; face < faces.Count; face++)
        {
            var plane = Quadric.OfPlane(points[faces[face][0]], points[faces[face][1]], points[faces[face][2]]);
            foreach (var corner in faces[face])
            {
                errors[corner] += plane;
                around[corner].Add(face);
            }
        }
        // This needs the finished around sets to recognise open edges, and must come before the
        // first Offer, because prices include its planes.
        HoldEdges(points, faces, around, errors);

        var queue = new PriorityQueue<(int A, int B, int Version), double>();
        var versions = new int[points.Length];
        // Neighbouring faces wound alike run along their shared edge in opposite directions, so
        // the index test offers it once.
        for (var face = 0; face < faces.Count; face++)
            for (var side = 0; side < 3; side++)
                if (faces[face][side] < faces[face][(side + 1) % 3])
                    Offer(faces[face][side], faces[face][(side + 1) % 3]);

        var left = faces.Count;
        while (left > triangles && queue.TryDequeue(out var edge, out _))
        {
            var (a, b, version) = edge;
            // Old entries stay in the queue and are skipped here. Versions only grow, so an equal
            // sum means neither end has changed; a point merged away keeps its version and is
            // known by its empty set.
            if (version != versions[a] + versions[b] || around[a].Count == 0 || around[b].Count == 0)
                continue;
            var target = Best(a, b);
            // An edge inside a surface has two common neighbours, and merging one with more would
            // pinch the surface together. A refused edge returns only if a later merge into one of
            // its ends offers it again.
            if (Flips(a, b, target) || Flips(b, a, target) || SharedNeighbours(a, b) > 2)
                continue;
            points[a] = target;
            errors[a] += errors[b];
            // The loop runs over a copy because dropping a face below also changes around[b].
            foreach (var face in around[b].ToArray())
            {
                if (around[a].Contains(face))
                {
                    // A face holding both ends would shrink to a line. It stays in the list but
                    // leaves every set, which is how Compact knows it is gone.
                    foreach (var corner in faces[face])
                        around[corner].Remove(face);
                    left--;
                    continue;
                }
                faces[face][Array.IndexOf(faces[face], b)] = a;
                around[a].Add(face);
            }
            around[b].Clear();
            // Raising the version before the new offers outdates the queued edges of a, whose
            // place and error have changed.
            versions[a]++;
            foreach (var other in Neighbours(a).ToArray())
                Offer(a, other);
        }
        return Compact(points, faces, around);

        void Offer(int a, int b)
        {
            var place = Best(a, b);
            // On flat ground the quadric error is near zero, so the length term decides and short
            // edges go first.
            queue.Enqueue((a, b, versions[a] + versions[b]), (errors[a] + errors[b]).At(place) + EvenSpread * Vector3.DistanceSquared(points[a], points[b]));
        }

        Vector3 Best(int a, int b)
        {
            var sum = errors[a] + errors[b];
            var middle = (points[a] + points[b]) / 2;
            // MinBy keeps the first of equals, so the middle wins on flat ground.
            Vector3[] choices = [middle, points[a], points[b]];
            return choices.MinBy(sum.At);
        }

        IEnumerable<int> Neighbours(int point) => around[point].SelectMany(face => faces[face]).Where(corner => corner != point).Distinct();

        int SharedNeighbours(int a, int b) => Neighbours(a).Intersect(Neighbours(b)).Count();

        bool Flips(int moved, int other, Vector3 target)
        {
            foreach (var face in around[moved])
            {
                // Faces with both ends vanish in the merge, so their direction does not matter.
                if (around[other].Contains(face))
                    continue;
                var corners = faces[face];
                var before = Vector3.Cross(points[corners[1]] - points[corners[0]], points[corners[2]] - points[corners[0]]);
                Vector3 P(int i) => corners[i] == moved ? target : points[corners[i]];
                var after = Vector3.Cross(P(1) - P(0), P(2) - P(0));
                // This refuses a turn of more than about 78 degrees, whose cosine is 0.2, and also
                // a face left without area, since both sides are then zero.
                if (Vector3.Dot(before, after) <= 0.2f * before.Length() * after.Length())
                    return true;
            }
            return false;
        }
    }

    // An open edge would shrink: upright planes along it keep it in its place.
    private static void HoldEdges(Vector3[] points, List<int[]> faces, HashSet<int>[] around, Quadric[] errors)
    {
        foreach (var face in faces)
            for (var side = 0; side < 3; side++)
            {
                var (a, b, c) = (face[side], face[(side + 1) % 3], face[(side + 2) % 3]);
                // More than one face shared by both ends means the edge is not open.
                if (around[a].Count(around[b].Contains) > 1)
                    continue;
                var upright = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
                // The third point stands one edge length above a, so the plane's weight is half
                // the squared edge length.
                var plane = Quadric.OfPlane(points[a], points[b], points[a] + Vector3.Normalize(upright) * Vector3.Distance(points[a], points[b]));
                errors[a] += plane;
                errors[b] += plane;
            }
    }

    private static Mesh Compact(Vector3[] points, List<int[]> faces, HashSet<int>[] around)
    {
        var result = new Mesh([], []);
        var places = new Dictionary<int, int>();
        for (var face = 0; face < faces.Count; face++)
        {
            // A live face is in the sets of all its corners, so testing the first is enough.
            // Points are numbered at first use, which leaves merged ones out.
            if (!around[faces[face][0]].Contains(face))
                continue;
            foreach (var corner in faces[face])
            {
                if (!places.TryGetValue(corner, out var place))
                {
                    places[corner] = place = result.Points.Count;
                    result.Points.Add(points[corner]);
                }
                result.Triangles.Add(place);
            }
        }
        return result;
    }

    /// <summary>The sum of squared distances to the planes that once met in a point.</summary>
    private readonly record struct Quadric(double A, double B, double C, double D, double E, double F, double G, double H, double I, double J)
    {
        public static Quadric operator +(Quadric l, Quadric r) =>
            new(l.A + r.A, l.B + r.B, l.C + r.C, l.D + r.D, l.E + r.E, l.F + r.F, l.G + r.G, l.H + r.H, l.I + r.I, l.J + r.J);

        public static Quadric OfPlane(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Cross(b - a, c - a);
            var area = normal.Length() / 2;
            // A face without area has no direction; the zero quadric adds nothing and avoids
            // dividing by zero.
            if (area < 1e-12f)
                return default;
            normal /= area * 2;
            double x = normal.X, y = normal.Y, z = normal.Z, w = -Vector3.Dot(normal, a), s = area;
            // These are the ten distinct products of (x, y, z, w), weighted by area so that large
            // faces count for more.
            return new(x * x * s, x * y * s, x * z * s, x * w * s, y * y * s, y * z * s, y * w * s, z * z * s, z * w * s, w * w * s);
        }

        /// <summary>
        /// Mixed products count twice. For the plane Y = 2 with area s, E = s, G = -2s and J = 4s,
        /// so a point at Y = 3 gives 9s - 12s + 4s = s, its squared distance times the area.
        /// </summary>
        public double At(Vector3 p) =>
            A * p.X * p.X + 2 * B * p.X * p.Y + 2 * C * p.X * p.Z + 2 * D * p.X + E * p.Y * p.Y + 2 * F * p.Y * p.Z + 2 * G * p.Y + H * p.Z * p.Z + 2 * I * p.Z + J;
    }
}
