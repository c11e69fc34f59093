using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>How much sunlight and skylight reaches each spot of the field past the stands, towers and trees.</summary>
internal sealed class LightMap : IDisposable
{
    /// <summary>From the middle of the pitch to each side.</summary>
    public const float Reach = 100;

    private const int Side = 400;

    private readonly Painting painting;
    private readonly byte[] pixels;

    /// <param name="pixels">As <see cref="Bake"/> makes them.</param>
    public LightMap(byte[] pixels)
    {
        this.pixels = pixels;
        painting = Painting.Load(pixels, Side, Side);
    }

    public uint Texture => painting.Texture;

    public static byte[] Bake(LightBaker baker)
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
        return pixels;
    }

    /// <summary>Share of the sunlight that reaches the ground there.</summary>
    public float SunAt(Vector3 place)
    {
        var column = (int)((place.X + Reach) / (2 * Reach) * Side);
        var row = (int)((place.Z + Reach) / (2 * Reach) * Side);
        return column < 0 || row < 0 || column >= Side || row >= Side ? 1 : pixels[(row * Side + column) * 4] / 255f;
    }

    public void Dispose() => painting.Dispose();
}
