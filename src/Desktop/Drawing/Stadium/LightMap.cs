namespace Desktop.Drawing.Stadium;

/// <summary>How much sunlight and skylight reaches each spot of the field past the stands, towers and trees.</summary>
internal sealed class LightMap : IDisposable
{
    /// <summary>From the middle of the pitch to each side.</summary>
    public const float Reach = 100;

    private const int Side = 256;

    private readonly Painting painting;

    public LightMap()
    {
        var pixels = new byte[Side * Side * 4];
        pixels.AsSpan().Fill(255);
        painting = Painting.Load(pixels, Side, Side);
    }

    public uint Texture => painting.Texture;

    public void Dispose() => painting.Dispose();
}
