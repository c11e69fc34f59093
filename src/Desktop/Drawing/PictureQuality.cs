namespace Desktop.Drawing;

/// <summary>What a quality level of the picture means.</summary>
/// <param name="Scale">Pixels drawn for each pixel shown, along each side.</param>
/// <param name="Samples">How many places of each pixel see their own edge.</param>
/// <param name="Crowd">Share of the spectators that are drawn.</param>
/// <param name="HasShadows">Whether things that move throw shadows on the ground.</param>
internal sealed record PictureQuality(float Scale, int Samples, float Crowd, bool HasShadows)
{
    private static readonly PictureQuality[] Levels =
    [
        new(0.6f, 0, 0.5f, HasShadows: false),
        new(0.75f, 0, 0.7f, HasShadows: true),
        new(1, 0, 1, HasShadows: true),
        new(1, 4, 1, HasShadows: true),
        new(2, 4, 1, HasShadows: true),
    ];

    public static PictureQuality Of(int level) => Levels[Math.Clamp(level, 0, Levels.Length - 1)];
}
