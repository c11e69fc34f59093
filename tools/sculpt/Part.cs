using System.Numerics;
using Framework.Animation;
using Sculpt.Shapes;

namespace Sculpt;

/// <summary>The place of a point in the picture. The middle of its triangle tells which side of a seam is meant.</summary>
public delegate Vector2 PictureMap(Vector3 point, Vector3 middle);

/// <summary>
/// One piece of a figure: its shape, how finely it is meshed, the bones that carry it and its place in the picture.
/// Pieces of the same name become one mesh.
/// </summary>
public sealed record Part(string Name, Field Shape, Vector3 Low, Vector3 High, float Cell, int Triangles, Bone[] Bones, PictureMap Map)
{
    /// <summary>Over what distance one bone hands over to the next.</summary>
    public float Softness { get; init; } = 0.035f;

    /// <summary>How far from the middle the bones of one side still reach across to the other.</summary>
    public Func<Vector3, float> Middle { get; init; } = static _ => 0.03f;

    /// <summary>How much each bone carries a point, where being nearest doesn't tell.</summary>
    public Func<Vector3, (Bone Bone, float Weight)[]>? Carried { get; init; }

    /// <summary>For figures far away; 0 leaves it out there.</summary>
    public int FarTriangles { get; init; } = Triangles / 5;

    /// <summary>Where the picture doesn't run on: an edge of the mesh is laid along each.</summary>
    public Field[] Seams { get; init; } = [];

    /// <summary>The relief that it shares with others; an empty one is not carved into.</summary>
    public string Relief { get; init; } = Sculpt.Relief.Kit;

    /// <summary>What else may stand between it and the sky.</summary>
    public Field Surroundings { get; init; } = static point => BodyShapes.Dressed(point);

    /// <summary>Positive where it lies under something else for good, and is left out.</summary>
    public Field? IsBuried { get; init; }

    /// <summary>Another part has carved the same place already.</summary>
    public bool IsCarved { get; init; } = true;

    /// <summary>From 0 to 1: where the picture is too stretched or folded to tell the fine shape, the mesh is left as it is.</summary>
    public Func<Vector3, float> Plain { get; init; } = static _ => 0;

    /// <summary>How much of the light it gives back, for streaks that are too fine to have a shape.</summary>
    public Func<Vector3, float> Shade { get; init; } = static _ => 1;

    /// <summary>0 is cloth, 1 is lacquer.</summary>
    public Func<Vector3, float> Gloss { get; init; } = static _ => 0;
}
