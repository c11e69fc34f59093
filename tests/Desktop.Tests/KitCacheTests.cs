/*
 * Stores a small red picture through KitCache in a temporary folder, then checks when it is found
 * again and which older files stay beside it. Both tests store through Keep, which calls
 * BackgroundWriter.Finish before they look at the folder.
 */
using Desktop.Drawing.Figures;
using Framework.Stores;
using SkiaSharp;

namespace Desktop.Tests;

public sealed class KitCacheTests : IDisposable
{
    private const int Side = 16;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("kits");

    private string Kit => Path.Combine(folder.FullName, "kit.jpg");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void A_kept_kit_is_read_back_unless_it_is_of_another_size_or_cut_short()
    {
        Keep();
        using var found = KitCache.Find(Kit, Side);
        // JPEG loses a little colour, so red may come back slightly below 255.
        Assert.InRange(found!.GetPixel(8, 8).Red, 250, 255);
        Assert.Null(KitCache.Find(Kit, 2 * Side));

        // Only the last 12 bytes go, so the file still begins like a good picture.
        File.WriteAllBytes(Kit, File.ReadAllBytes(Kit)[..^12]);
        Assert.Null(KitCache.Find(Kit, Side));
    }

    [Fact]
    public void What_earlier_builds_have_left_does_not_pile_up()
    {
        for (var day = 1; day <= 150; day++)
        {
            var left = Path.Combine(folder.FullName, $"{day}.jpg");
            File.WriteAllBytes(left, []);
            // The time is set after the writing, which would otherwise renew it. File 1 is a day
            // old and file 150 is 150 days old; where between them the limit lies is left open.
            File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddDays(-day));
        }
        Keep();
        var kept = Array.ConvertAll(folder.GetFiles(), static file => file.Name);
        Assert.Contains("kit.jpg", kept);
        Assert.Contains("1.jpg", kept);
        Assert.DoesNotContain("150.jpg", kept);
    }

    private void Keep()
    {
        using var picture = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        picture.Erase(SKColors.Red);
        KitCache.Keep(Kit, picture);
        BackgroundWriter.Finish();
    }
}
