using System.Numerics;
using Framework.Animation;

namespace Desktop.Drawing.Figures;

/// <summary>The bones of one figure as the graphics card takes them: three rows each, from rest to the world.</summary>
internal sealed class Palette
{
    // A head a little larger than life reads better from the stands.
    private const float HeadSize = 1.07f;

    // Drawn broader than it was sculpted, and deeper between the shoulders than its bone.
    private const float HeadWidth = 1.05f;
    private const float HeadSunk = 0.016f;

    private readonly Vector4[] rows = new Vector4[Body.BoneCount * 3];

    public ReadOnlySpan<Vector4> Rows => rows;

    /// <summary>Which way his face has its right side, in the world.</summary>
    public Vector3 HeadRight => Vector3.Normalize(new Vector3(rows[(int)Bone.Head * 3].X, rows[(int)Bone.Head * 3 + 1].X, rows[(int)Bone.Head * 3 + 2].X));

    public void Set(ReadOnlySpan<BonePose> bones, in Matrix4x4 world, FaceShape face)
    {
        for (var index = 0; index < bones.Length; index++)
        {
            var bone = bones[index];
            var matrix = Matrix4x4.CreateFromQuaternion(bone.Turn);
            if (index == (int)Bone.Head)
                matrix = Matrix4x4.CreateScale(HeadSize * (HeadWidth + 0.055f * face.Width), HeadSize, HeadSize) * matrix;
            matrix.Translation = bone.Position - Vector3.TransformNormal(Body.RestOf((Bone)index) + new Vector3(0, index == (int)Bone.Head ? HeadSunk : 0, 0), matrix);
            matrix.M44 = 1;
            matrix *= world;
            rows[index * 3] = new Vector4(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
            rows[index * 3 + 1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
            rows[index * 3 + 2] = new Vector4(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
        }
    }
}
