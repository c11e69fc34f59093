using System.Numerics;

namespace Framework.Graphics;

/// <summary>The ribbon that a moving object leaves behind itself.</summary>
public sealed class Trail : Drawable<Trail>
{
    private readonly List<(Vector3 Place, double Time)> marks = new(2 * World.TicksPerSecond);

    /// <summary>How long a stretch of the ribbon lasts.</summary>
    public float Seconds { get; set; } = 0.4f;

    /// <summary>At its head, in world units; it narrows to nothing.</summary>
    public float Width { get; set; } = 0.2f;

    /// <summary>Its head is drawn at least that many pixels wide on a picture 720 high.</summary>
    public float LeastPixels { get; set; }

    /// <summary>From its head (0) to its end (1).</summary>
    public Gradient Colours { get; set; } = new((0, Rgba.White), (1, Rgba.White.WithAlpha(0)));

    /// <summary>False keeps what is there but adds nothing.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Where the object was, oldest first, and when on the match clock.</summary>
    public IReadOnlyList<(Vector3 Place, double Time)> Marks => marks;

    public void Clear() => marks.Clear();

    protected internal override void AfterTick()
    {
        var now = Clocks.Match.Now;
        while (marks.Count > 0 && now - marks[0].Time > Seconds)
            marks.RemoveAt(0);
        if (IsEmitting && Clocks.Match.Delta > 0)
            marks.Add((Transform.Position, now));
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        Clear();
    }
}
