using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>How much sunlight and skylight reaches each spot of the field past the stands, towers and trees.</summary>
internal sealed class LightMap : IDisposable
{
    /// <summary>From the middle of the pitch to each side.</summary>
    public const float Reach = 100;

    private const int Side = 400;

    private readonly Painting painting;

    public LightMap(LightBaker baker)
    {
        var pixels = new byte[Side * Side * 4];
        Parallel.For(0, Side, row =>
        {
            for (var column = 0; column < Side; column++)
            {
                var place = new Vector3((column + 0.5f) / Side * 2 * Reach - Reach, 0, (row + 0.5f) / Side * 2 * Reach - Reach);
                var pixel = pixels.AsSpan((row * Side + column) * 4);
                pixel[0] = (byte)(baker.Sun(place, softness: 2.5f) * 255);
                pixel[1] = (byte)(baker.Sky(place, Vector3.UnitY) * 255);
            }
        });
        painting = Painting.Load(pixels, Side, Side);
    }

    public uint Texture => painting.Texture;

    public void Dispose() => painting.Dispose();
}
