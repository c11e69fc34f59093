/*
 * Lays one coloured decal beside the pitch for each entry of PitchLength.Bands, then moves a label
 * along them that names the length now aimed at. Created paints the bands once; Tick follows the
 * pitch point of the BallPathController found among the parents. Both convert through PitchLength,
 * so painted limits and named length agree.
 */
using System.Numerics;
using Framework.Graphics;
using static Game.Engine.BallPathController;

namespace Game.Engine;

/// <summary>Tells a bowler, along the edge of the pitch, which lengths there are and which one he aims at.</summary>
public sealed class LengthScale : Component
{
    private const float Beside = mFullPitchLengthX / 2;
    private const float Gap = 0.15f;

    /// <summary>
    /// Needs an entry for every length in PitchLength.Bands, as it is indexed without a check.
    /// </summary>
    private static readonly Dictionary<BallLengthEnum, (string Term, string Colour)> Looks = new()
    {
        [BallLengthEnum.eBouncer] = ("KEY_LENGTH_BOUNCER", "#8B5CF6"),
        [BallLengthEnum.eSortLength] = ("KEY_LENGTH_SHORT", "#E5484D"),
        [BallLengthEnum.eGoodLength] = ("KEY_LENGTH_GOOD", "#2ECC71"),
        [BallLengthEnum.eFullLength] = ("KEY_LENGTH_FULL", "#FF9E1B"),
        [BallLengthEnum.eYorker] = ("KEY_LENGTH_YORKER", "#3B82F6"),
        [BallLengthEnum.eFulltos] = ("KEY_LENGTH_TOSS", "#E5484D"),
    };

    private Label3D aimedAt = null!;
    private BallLengthEnum? told;

    private BallPathController Path => field ??= Object.GetComponentInParents<BallPathController>()!;

    protected override void Created()
    {
        var from = 0f;
        foreach (var (below, length) in PitchLength.Bands)
        {
            // The last band is open-ended, so it is cut at 100 percent, the fullest ball.
            var to = MathF.Min(below, 100);
            AddBand(PitchLength.ZOf(from), PitchLength.ZOf(to), Rgba.Parse(Looks[length].Colour));
            from = to;
        }
        aimedAt = new SceneObject("aimed at", Object).AddComponent<Label3D>();
        aimedAt.Size = 0.6f;
    }

    protected override void Tick()
    {
        aimedAt.Object.IsActive = Path.GetMarkerActiveState();
        var z = Path.P3.Position.Z;
        aimedAt.Transform.LocalPosition = new Vector3(Beside + 1.6f, 0.4f, z);
        var length = PitchLength.BandOf(PitchLength.At(z));
        // The term is looked up only when the band changes; told starts as null, so the first tick
        // writes it.
        if (told == length)
            return;
        told = length;
        aimedAt.Text = I2Utility.GetTermValue(Looks[length].Term);
    }

    private void AddBand(float near, float far, Rgba colour)
    {
        var band = new SceneObject("band", Object).AddComponent<Decal>();
        band.Transform.LocalPosition = new Vector3(Beside, 0, (near + far) / 2);
        // Fuller means a lower z, so near is the larger: 0 to 12 percent runs from -0.1 to -1.924,
        // which leaves 1.674 after the gap.
        band.Size = new Vector2(0.2f, near - far - Gap);
        band.Material.Tint = colour.WithAlpha(0.8f);
    }
}
