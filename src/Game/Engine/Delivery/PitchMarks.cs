using System.Numerics;
using Framework.Graphics;

namespace Game.Engine;

/// <summary>What is painted onto the pitch beside the marker: the path of the ball, the lengths, the strip at the bowler's crease.</summary>
internal sealed class PitchMarks
{
    private readonly Decal scuff;

    public PitchMarks(SceneObject parent)
    {
        scuff = Hidden<Decal>("scuff", parent);
        (scuff.Material, scuff.Size) = (new Material { Texture = "marks/scuff" }, new Vector2(0.3f, 0.45f));
        Line = Hidden<Polyline>("path of the ball", parent);
        Lengths = Hidden<LengthScale>("lengths", parent).Object;
        Strip = Hidden<NoBallStrip>("no-ball strip", parent);
    }

    /// <summary>Shows a bowler the path of his ball.</summary>
    public Polyline Line { get; }

    public SceneObject Lengths { get; }

    public NoBallStrip Strip { get; }

    public static T Hidden<T>(string name, SceneObject parent)
        where T : Component, new() => new SceneObject(name, parent) { IsActive = false }.AddComponent<T>();

    /// <summary>What the ball leaves where it pitched stays until the next one does.</summary>
    public void Scuff(Vector3 place)
    {
        scuff.Transform.Position = place with { Y = 0 };
        scuff.Object.IsActive = true;
    }

    /// <summary>From shortly after the hand to shortly after the bounce.</summary>
    public void Preview(DeliveryPath path)
    {
        Line.Points.Clear();
        Line.Points.AddRange(path.Points[3..(DeliveryPath.SEGMENT_COUNT + 4)]);
    }
}
