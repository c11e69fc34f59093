using System.Numerics;
using Framework;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// One depth picture in which everything that moves has a part of its own, as the first lamp sees it. So shadows
/// are as sharp for a fielder at the rope as for the striker, and only ground under them pays for them.
/// </summary>
public sealed class ShadowAtlas : IDisposable
{
    public const int Size = 2048;

    private const int Cell = 128;
    private const int CellsAcross = Size / Cell;

    private readonly List<(IShadowCaster Caster, int Side)> casters = [];
    private readonly View lightView = new();
    private uint framebuffer;

    public uint Texture { get; private set; }

    /// <summary>Everyone who throws a shadow, with the side of their part in pixels; 0 found no room.</summary>
    public IReadOnlyList<(IShadowCaster Caster, int Side)> Casters => casters;

    public void Add(IShadowCaster caster) => casters.Add((caster, 0));

    public void Clear() => casters.Clear();

    /// <summary>Gives everyone a part by how large it appears, and draws all of them.</summary>
    public void Draw(View view)
    {
        if (casters.Count == 0)
            return;
        if (framebuffer == 0)
            Make();
        for (var index = 0; index < casters.Count; index++)
            casters[index] = (casters[index].Caster, SideFor(casters[index].Caster, view));
        casters.Sort(static (one, other) => other.Side - one.Side);

        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        var cell = 0;
        for (var index = 0; index < casters.Count; index++)
        {
            var (caster, side) = casters[index];
            var cells = side / Cell * (side / Cell);
            if (cell + cells > CellsAcross * CellsAcross)
            {
                casters[index] = (caster, 0);
                continue;
            }
            DrawTile(caster, side, CellCorner(cell), view.Light);
            cell += cells;
        }
        Rlgl.DisableFramebuffer();
    }

    public void Dispose()
    {
        if (framebuffer != 0)
            Rlgl.UnloadFramebuffer(framebuffer);
        framebuffer = 0;
    }

    private void DrawTile(IShadowCaster caster, int side, (int X, int Y) corner, SceneLight light)
    {
        var toLight = light.Lamps[0].Direction;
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
        caster.Shadow = new ShadowTile(lightView.WorldToScreen * toTile, new Vector4(left, bottom, left + share, bottom + share));
    }

    private static int SideFor(IShadowCaster caster, View view)
    {
        var pixels = view.PixelsPerUnit(caster.Centre) * caster.Radius * 2;
        return pixels > 300 ? 512 : pixels > 100 ? 256 : Cell;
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
}
