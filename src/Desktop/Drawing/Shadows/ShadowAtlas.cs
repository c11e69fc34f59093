using System.Numerics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// One depth picture in which everything that moves has a part of its own for each lamp, as that lamp sees it. So
/// shadows are as sharp for a fielder at the rope as for the striker, and only ground under them pays for them.
/// </summary>
public sealed class ShadowAtlas : IDisposable
{
    public const int Size = 2048;

    /// <summary>Pixels that something takes when one looks at it and not past it.</summary>
    private const float SeenWell = 110;

    private const int SoftEdge = 8;
    private const int Cell = 64;
    private const int Cells = Size / Cell * (Size / Cell);

    private readonly List<IShadowCaster> casters = [];
    private readonly List<Part> parts = [];
    private readonly View lightView = new();
    private uint framebuffer;

    public uint Texture { get; private set; }

    /// <summary>What was drawn for the present view, lamp by lamp.</summary>
    public IReadOnlyList<Part> Parts => parts;

    public void Add(IShadowCaster caster) => casters.Add(caster);

    public void Clear()
    {
        casters.Clear();
        parts.Clear();
    }

    /// <summary>Who has no part is in full light. By an old one he would stay as dark as he was then, wherever he goes.</summary>
    public void LeaveOut()
    {
        parts.Clear();
        foreach (var caster in casters)
            caster.Shadow = default;
    }

    /// <summary>Gives everyone a part by how large it appears, and draws all of them.</summary>
    public void Draw(View view)
    {
        LeaveOut();
        if (casters.Count == 0)
            return;
        if (framebuffer == 0)
            Make();
        ShareOut(view);

        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        ClearUsedCorner();
        var cell = 0;
        for (var index = 0; index < parts.Count; index++)
        {
            var part = parts[index];
            var cells = CellsOf(part);
            if (cell + cells > Cells)
            {
                parts.RemoveRange(index, parts.Count - index);
                break;
            }
            parts[index] = part with { Tile = DrawTile(part, CellCorner(cell), view.Light.Lamps[part.Lamp].Direction) };
            if (part.Lamp == 0)
                part.Caster.Shadow = parts[index].Tile;
            cell += cells;
        }
        Rlgl.DisableFramebuffer();
        parts.Sort(static (one, other) => one.Lamp - other.Lamp);
    }

    public void Dispose()
    {
        if (framebuffer != 0)
            Rlgl.UnloadFramebuffer(framebuffer);
        framebuffer = 0;
    }

    private static int CellsOf(Part part) => part.Side / Cell * (part.Side / Cell);

    /// <summary>Most views need a small corner, and without a graphics card clearing all costs more than drawing does.</summary>
    private void ClearUsedCorner()
    {
        var (cell, right, top) = (0, 0, 0);
        foreach (var part in parts)
        {
            var (x, y) = CellCorner(cell);
            (right, top) = (Math.Max(right, x + part.Side), Math.Max(top, y + part.Side));
            cell += CellsOf(part);
        }
        Rlgl.EnableScissorTest();
        // A soft edge looks a little beyond its part.
        Rlgl.Scissor(0, 0, right + SoftEdge, top + SoftEdge);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
    }

    private void ShareOut(View view)
    {
        var lamps = Math.Min(view.Light.Lamps.Count, SceneLight.MostLamps);
        foreach (var caster in casters)
        {
            if (!MayShow(caster, view))
                continue;
            var pixels = view.PixelsPerUnit(caster.Centre) * caster.Radius * 2;
            // Of several faint shadows one is enough for whoever is far away.
            for (var lamp = 0; lamp < (pixels > SeenWell ? lamps : 1); lamp++)
            {
                // The faint shadows of one lamp among several need less detail.
                var side = pixels > 300 ? 512 : pixels > 100 ? 256 : 128;
                parts.Add(new Part(caster, lamp, lamp == 0 ? side : Math.Max(Cell, side / 4), default));
            }
        }
        parts.Sort(static (one, other) => other.Side - one.Side);
    }

    /// <summary>Whether the thing itself or its shadow can be in the picture.</summary>
    private static bool MayShow(IShadowCaster caster, View view)
    {
        const float longestShadow = 3;
        return view.Sees(caster.Centre with { Y = 0 }, caster.Radius * longestShadow);
    }

    private ShadowTile DrawTile(in Part part, (int X, int Y) corner, Vector3 toLight)
    {
        var (caster, side) = (part.Caster, part.Side);
        var radius = caster.Radius;
        var pose = Matrix4x4.CreateFromQuaternion(Framework.Transform.Look(-toLight));
        pose.Translation = caster.Centre + toLight * radius;
        lightView.Set(pose, Matrix4x4.CreateOrthographic(2 * radius, 2 * radius, 0, 2 * radius), side);

        Rlgl.Viewport(corner.X, corner.Y, side, side);
        caster.DrawShape(lightView);

        var share = side / (float)Size;
        var (left, bottom) = (corner.X / (float)Size, corner.Y / (float)Size);
        var toTile = Matrix4x4.CreateScale(share / 2, share / 2, 0.5f)
            * Matrix4x4.CreateTranslation(left + share / 2, bottom + share / 2, 0.5f);
        return new ShadowTile(lightView.WorldToScreen * toTile, new Vector4(left, bottom, left + share, bottom + share));
    }

    /// <summary>Cells in this order fill whole squares, so that large parts first leave no gaps.</summary>
    private static (int X, int Y) CellCorner(int number)
    {
        var (x, y) = (0, 0);
        for (var bit = 0; bit < 8; bit++)
        {
            x |= (number >> (2 * bit) & 1) << bit;
            y |= (number >> (2 * bit + 1) & 1) << bit;
        }
        return (x * Cell, y * Cell);
    }

    private void Make()
    {
        framebuffer = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTextureDepth(Size, Size, false);
        Rlgl.FramebufferAttach(framebuffer, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    /// <param name="Caster">Whose shadow it is.</param>
    /// <param name="Lamp">Which lamp throws it.</param>
    /// <param name="Side">Pixels across.</param>
    /// <param name="Tile">Where it is kept.</param>
    public readonly record struct Part(IShadowCaster Caster, int Lamp, int Side, ShadowTile Tile);
}
