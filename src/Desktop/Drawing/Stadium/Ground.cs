/*
 * Prepares the field once and then only draws it. The constructor builds two level meshes, a small
 * one for the square and a large one with a hole in its place, and paints a picture for each from
 * the plan, the light map and the nets. Draw shows both with one shader, which gets the area and
 * picture of each mesh in turn. The plan's LaneWidth decides which square is used, so mesh, hole
 * and picture agree on it.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The playing field: a fine picture of the square with the pitch, and a coarser one of everything round it.</summary>
internal sealed class Ground : IDisposable
{
    /// <summary>
    /// Must lie beyond FieldEdge.Boards, or the round sheet would stop short of the boards, and
    /// must be a multiple of the cell in Sheet, as the cell count is cut to a whole number.
    /// </summary>
    private const float Reach = 88;

    /// <summary>So many nets can throw a shadow.</summary>
    private const int MostNets = 16;

    /// <summary>
    /// Areas are left x, near z, width and depth. Edges have to fall on the 4-unit grid that starts
    /// at -Reach: -12 is 19 cells from -88, so the hole in the large sheet fits the small one
    /// exactly.
    /// </summary>
    private static readonly Vector4 MatchSquare = new(-12, -24, 24, 48);
    private static readonly Vector4 NetsSquare = new(-16, -24, 32, 56);
    private static readonly Vector4 Whole = new(-Reach, -Reach, 2 * Reach, 2 * Reach);

    private readonly SceneShader shader = new("ground.vert", "ground.frag");
    private readonly GroundPlan plan;
    private readonly Painting square;
    private readonly Painting whole;
    private readonly Painting detail;
    private readonly GpuMesh squareMesh;
    private readonly GpuMesh wholeMesh;

    public Ground(GroundPlan plan, LightMap map, View light, IReadOnlyList<Netting> nets)
    {
        // Comes first because Square reads the plan.
        this.plan = plan;
        squareMesh = Sheet(Square, null, isRound: false);
        // Without nets the sheet ends in a circle at the boards; with nets it stays a full square
        // out to Reach.
        wholeMesh = Sheet(Whole, Square, isRound: nets.Count == 0);
        detail = Painting.Paint("grass_detail.frag", 512, 512, light, static _ => { });
        square = Paint(Square, 2048, map, light, nets);
        // Half the pixels over a far larger area: about 6 to a unit here, against 85 across and 43
        // along the match square.
        whole = Paint(Whole, 1024, map, light, nets);
    }

    /// <summary>Blades and tufts, which others may use as a pattern of wear.</summary>
    public Painting Detail => detail;

    private Vector4 Square => plan.LaneWidth > 0 ? NetsSquare : MatchSquare;

    public void Draw(View view)
    {
        shader.Begin(view);
        shader.Set("stripeWidth", plan.StripeWidth);
        shader.Set("stripeStrength", plan.Stripes);
        shader.Set("hazeOnScreen", view.Light.OnScreen(view.Light.Haze.Linear));
        shader.SetTexture("detail", 1, detail.Texture);
        Draw(squareMesh, square, Square);
        Draw(wholeMesh, whole, Whole);
    }

    public void Dispose()
    {
        // The pictures and meshes were made here and end here, including the one lent out through
        // Detail; the light map and the nets belong to the caller.
        shader.Dispose();
        square.Dispose();
        whole.Dispose();
        detail.Dispose();
        squareMesh.Dispose();
        wholeMesh.Dispose();
    }

    /// <summary>
    /// Needs shader.Begin to have run; the values set there serve both meshes, and only area and
    /// picture change.
    /// </summary>
    private void Draw(GpuMesh mesh, Painting painting, Vector4 area)
    {
        shader.Set("area", area);
        shader.SetTexture("paint", 0, painting.Texture);
        mesh.Draw();
    }

    private Painting Paint(Vector4 area, int size, LightMap map, View light, IReadOnlyList<Netting> nets) => Painting.Paint("ground_paint.frag", size, size, light, painter =>
    {
        painter.Set("area", area);
        painter.Set("turfColour", Rgba.Parse(plan.Turf));
        painter.Set("laneWidth", plan.LaneWidth);
        painter.Set("edgeShare", light.Light.EdgeShare);
        painter.Set("earthColour", Rgba.Parse(plan.Earth));
        painter.Set("lightMapSize", LightMap.Reach * 2);
        SetNets(painter, nets);
        var things = plan.LaneWidth > 0 ? PracticeKit.Shadows : [];
        painter.Set("thingCount", things.Length);
        if (things.Length > 0)
            painter.Set("things", things);
        painter.SetTexture("lightMap", 0, map.Texture);
    });

    private static void SetNets(SceneShader painter, IReadOnlyList<Netting> nets)
    {
        // Nets past the sixteenth are dropped and throw no painted shadow.
        var ends = new Vector4[Math.Min(nets.Count, MostNets)];
        for (var index = 0; index < ends.Length; index++)
        {
            var net = nets[index];
            // The two ends of the net's middle line in the world, of which only x and z are kept.
            var (from, to) = (net.Transform.PointToWorld(new(-net.Width / 2, 0, 0)), net.Transform.PointToWorld(new(net.Width / 2, 0, 0)));
            ends[index] = new Vector4(from.X, from.Z, to.X, to.Z);
        }
        painter.Set("netCount", ends.Length);
        // The count of 0 has been passed on by now; going further would fail at nets[0], whose
        // height stands for all nets.
        if (ends.Length == 0)
            return;
        painter.Set("nets", ends);
        painter.Set("netHeight", nets[0].Height);
        painter.Set("skirtHeight", NettingLayer.SkirtHeight);
    }

    /// <summary>A level sheet of cells; those inside the hole are left out. A round one ends at the boards.</summary>
    private static GpuMesh Sheet(Vector4 area, Vector4? hole, bool isRound)
    {
        const float cell = 4;
        var mesh = new MeshBuilder();
        var (across, along) = ((int)(area.Z / cell), (int)(area.W / cell));
        for (var row = 0; row < along; row++)
        {
            for (var column = 0; column < across; column++)
            {
                var (x, z) = (area.X + column * cell, area.Y + row * cell);
                // Tests only the cell's lowest corner, which is enough as long as the hole lies on
                // the grid: with a hole from -12 to 12, the cell at 8 is left out and the one at
                // 12 stays.
                if (hole is { } gap && x >= gap.X && x < gap.X + gap.Z && z >= gap.Y && z < gap.Y + gap.W)
                    continue;
                Span<Vector3> corners = [new(x, 0, z), new(x + cell, 0, z), new(x + cell, 0, z + cell), new(x, 0, z + cell)];
                if (isRound && !PullIn(corners))
                    continue;
                mesh.Quad(corners[0], corners[1], corners[2], corners[3], Rgba.White);
            }
        }
        return mesh.Upload();
    }

    /// <summary>Moves corners beyond the boards back to them; false when all of the cell lies beyond.</summary>
    private static bool PullIn(Span<Vector3> corners)
    {
        var isInside = false;
        foreach (ref var corner in corners)
        {
            var distance = corner.Length();
            isInside |= distance < FieldEdge.Boards;
            // Pulls the corner straight towards the middle: (84, 0, 20) is 86.35 away and moves to
            // about (82.8, 0, 19.7). Neighbouring cells move a shared corner to the same point, so
            // no crack opens. The change is made in the caller's span.
            if (distance > FieldEdge.Boards)
                corner *= FieldEdge.Boards / distance;
        }
        return isInside;
    }
}
