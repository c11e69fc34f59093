/*
 * Holds one animated figure's pose, clothes and face for the frame. FigureLayer fills Outfit and
 * then calls Pose, and the drawing afterwards reads what Pose left in Palette, Face, Centre and
 * Radius. DrawShape uses the same bones with the coarse meshes alone, skipping pieces that have
 * none.
 */
using System.Numerics;
using Framework.Animation;

namespace Desktop.Drawing.Figures;

/// <summary>One figure as it stands in this frame.</summary>
internal sealed class DrawnFigure(Animator animator, FigureMeshes meshes, SceneShader shape) : IShadowCaster
{
    private const float Reach = 1.75f;

    public int Frame { get; set; } = -1;

    public Palette Palette { get; } = new();

    public Outfit Outfit { get; } = new(meshes);

    public DrawnFace Face { get; } = new();

    public Vector3 Centre { get; private set; }

    public float Radius { get; private set; }

    public ShadowTile Shadow { get; set; }

    public void DrawShape(View light)
    {
        shape.Begin(light);
        shape.Set("boneRows", Palette.Rows);
        foreach (var (mesh, _) in Outfit.Pieces)
            mesh.Coarse?.Draw();
    }

    public void Pose(float blend, double seconds)
    {
        var bones = animator.BonesBetweenTicks(blend);
        var world = animator.Transform.WorldBetweenTicks(blend);
        Palette.Set(bones, world, Face.Shape);
        Face.Follow(animator, seconds);
        Centre = Vector3.Transform(bones[(int)Bone.Spine].Position, world);
        // The matrix's second row is the figure's up axis, so its length is the vertical scale: at
        // 1 the radius is 1.75.
        Radius = Reach * new Vector3(world.M21, world.M22, world.M23).Length();
    }
}
