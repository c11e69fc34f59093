using System.Numerics;
using Desktop.Drawing.Stadium;

namespace Desktop.Drawing;

/// <summary>
/// One look at the scene: from a camera, or from a light. Matrices take world points as they are (left-handed,
/// y up); a triangle shows its front when its corners run counter-clockwise as seen.
/// </summary>
public sealed class View
{
    /// <summary>OpenGL's depth runs from −1 to 1.</summary>
    private static readonly Matrix4x4 DepthOfOpenGl = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private readonly Vector4[] planes = new Vector4[5];

    public Vector3 Position { get; private set; }

    public Vector3 Forward { get; private set; }

    public Matrix4x4 WorldToEye { get; private set; }

    public Matrix4x4 EyeToScreen { get; private set; }

    public Matrix4x4 WorldToScreen { get; private set; }

    /// <summary>How the scene is lit, for shaders.</summary>
    public SceneLight Light { get; set; } = SceneLight.Plain;

    /// <summary>How much of the sun reaches the ground where; nothing without scenery.</summary>
    internal LightMap? LightMap { get; set; }

    /// <summary>Height of the picture in pixels.</summary>
    public int PixelsHigh { get; private set; }

    /// <summary>Height of the picture in pixels over the height of the view at distance 1.</summary>
    public float PixelsAtOne { get; private set; }

    /// <param name="pose">The camera's own matrix: it looks along its +z.</param>
    /// <param name="projection">One of System.Numerics, whose depth runs from 0 to 1.</param>
    /// <param name="pixelsHigh">Height of the picture.</param>
    public void Set(in Matrix4x4 pose, in Matrix4x4 projection, int pixelsHigh)
    {
        Position = pose.Translation;
        Forward = Vector3.Normalize(new Vector3(pose.M31, pose.M32, pose.M33));
        Matrix4x4.Invert(pose, out var inverse);
        // Our world is left-handed and OpenGL's eye is right-handed: the border is this one mirrored axis.
        WorldToEye = inverse * Matrix4x4.CreateScale(1, 1, -1);
        EyeToScreen = projection * DepthOfOpenGl;
        WorldToScreen = WorldToEye * EyeToScreen;
        PixelsHigh = pixelsHigh;
        PixelsAtOne = projection.M22 * pixelsHigh / 2;
        FindPlanes();
    }

    /// <summary>False when even the upper edge of the picture shows the ground.</summary>
    public bool SeesSky => MathF.Asin(Forward.Y) + MathF.Atan(1 / EyeToScreen.M22) > -0.02f;

    /// <summary>Whether any of a ball can be in the picture.</summary>
    public bool Sees(Vector3 centre, float radius)
    {
        foreach (var plane in planes)
            if (plane.X * centre.X + plane.Y * centre.Y + plane.Z * centre.Z + plane.W < -radius)
                return false;
        return true;
    }

    /// <summary>Share of the sunlight that gets past the stands to that spot of the field.</summary>
    public float SunAt(Vector3 place) => LightMap?.SunAt(place) ?? 1;

    /// <summary>How many pixels one world unit takes there: the measure for choosing a coarser mesh.</summary>
    public float PixelsPerUnit(Vector3 place) => PixelsAtOne / MathF.Max(0.1f, Vector3.Dot(place - Position, Forward));

    private void FindPlanes()
    {
        var m = WorldToScreen;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (planes[0], planes[1], planes[2], planes[3], planes[4]) = (w + x, w - x, w + y, w - y, w + z);
        for (var index = 0; index < planes.Length; index++)
            planes[index] /= new Vector3(planes[index].X, planes[index].Y, planes[index].Z).Length();
    }
}
