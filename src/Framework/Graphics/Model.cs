namespace Framework.Graphics;

/// <summary>A solid thing: the ball, a stump, a marker.</summary>
public sealed class Model : Drawable<Model>
{
    /// <summary>The name of the mesh, such as "ball" or "stump".</summary>
    public string Mesh { get; set; } = "";

    public Material Material { get; set; } = new();

    public bool CastsShadow { get; set; } = true;

    /// <summary>The box round it is drawn at least that many pixels from corner to corner on a picture 720 high, or one would lose it from sight.</summary>
    public float LeastPixels { get; set; }
}
