using System.Numerics;

namespace Sculpt;

/// <summary>A sheet of cloth that falls onto a body and stays there, with the folds that its slack makes.</summary>
public sealed class ClothSheet
{
    private const float StepSeconds = 1 / 240f;
    private const float Gravity = -0.8f;

    // Of its speed, how much is left after a step: air and inner friction.
    private const float Drag = 0.985f;
    private const float Skin = 0.007f;

    private readonly Vector3[] points;
    private readonly Vector3[] speeds;
    private readonly bool[] isSewn;
    private readonly List<(int A, int B, float Length, float Give)> threads = [];

    /// <param name="mesh">How it was cut: open at its edges.</param>
    /// <param name="pattern">Where each point lay when it was cut: cloth that was cut wider than it hangs falls in folds.</param>
    /// <param name="sewn">Where it can't move.</param>
    /// <param name="stiffness">0 folds like silk, 1 like canvas.</param>
    public ClothSheet(Mesh mesh, Func<Vector3, Vector3> pattern, Func<Vector3, bool> sewn, float stiffness)
    {
        points = [.. mesh.Points];
        speeds = new Vector3[points.Length];
        isSewn = [.. points.Select(sewn)];
        var cut = points.Select(pattern).ToArray();
        var opposite = new Dictionary<(int, int), int>();
        var edges = new HashSet<(int, int)>();
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
            for (var side = 0; side < 3; side++)
            {
                var (a, b, c) = (mesh.Triangles[index + side], mesh.Triangles[index + (side + 1) % 3], mesh.Triangles[index + (side + 2) % 3]);
                if (opposite.TryGetValue((b, a), out var other))
                    Join(c, other, 1 - stiffness);
                opposite[(a, b)] = c;
                if (edges.Add((Math.Min(a, b), Math.Max(a, b))))
                    Join(a, b, 0);
            }

        void Join(int a, int b, float give) => threads.Add((a, b, Vector3.Distance(cut[a], cut[b]), give));
    }

    public IReadOnlyList<Vector3> Points => points;

    /// <param name="body">What it lies on.</param>
    /// <param name="seconds">How long it falls and settles.</param>
    public void Settle(Field body, float seconds)
    {
        var before = new Vector3[points.Length];
        for (var step = 0; step < seconds / StepSeconds; step++)
        {
            for (var index = 0; index < points.Length; index++)
            {
                before[index] = points[index];
                if (isSewn[index])
                    continue;
                speeds[index] = speeds[index] * Drag + new Vector3(0, Gravity * StepSeconds, 0);
                points[index] += speeds[index] * StepSeconds;
            }
            for (var round = 0; round < 8; round++)
                Pull(isForwards: round % 2 == 0);
            Parallel.For(0, points.Length, index => KeepOff(body, index, before[index]));
            for (var index = 0; index < points.Length; index++)
                speeds[index] = (points[index] - before[index]) / StepSeconds;
        }
    }

    private void Pull(bool isForwards)
    {
        for (var number = 0; number < threads.Count; number++)
        {
            var (a, b, length, give) = threads[isForwards ? number : threads.Count - 1 - number];
            var way = points[b] - points[a];
            var now = way.Length();
            // Cloth gives way when it is pushed together: threads that bridge a fold hardly push back.
            var share = (now - length) / now * 0.5f * (give == 0 ? 1 : now > length ? 0.4f : 0.35f * (1 - give));
            if (!isSewn[a])
                points[a] += way * (isSewn[b] ? share * 2 : share);
            if (!isSewn[b])
                points[b] -= way * (isSewn[a] ? share * 2 : share);
        }
    }

    private void KeepOff(Field body, int index, Vector3 before)
    {
        var depth = Skin - body(points[index]);
        if (isSewn[index] || depth <= 0)
            return;
        points[index] += Mesher.Normal(body, points[index], 0.004f) * depth;
        // It clings a little to what it lies on.
        points[index] = Vector3.Lerp(points[index], before, 0.25f);
    }
}
