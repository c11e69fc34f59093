/*
 * Builds three coloured segments across the bowler's crease, a red mark on either side of it and
 * two labels, then lights up whatever matches the state it is told. Created makes all the parts
 * and must have run before Show, which only changes tints and switches the side marks. The labels
 * start hidden, and their text and visibility are left to whoever uses the properties.
 */
using System.Numerics;
using Framework.Graphics;

namespace Game.Engine;

/// <summary>
/// The strip on the bowler's crease: it tells where his front foot would come down, and beside it stands what
/// the umpire makes of it.
/// </summary>
public sealed class NoBallStrip : Component
{
    private const float mNoBallDeactiveStateAlpha = 50 / 255f;
    private const float mNoBallActiveStateAlpha = 150 / 255f;
    private const float CreaseZ = 12;
    private const float SegmentLength = 0.8f;
    private const float Beside = 2.8f;

    private readonly Dictionary<StateForNoBallControl, Decal> segments = [];

    /// <summary>Marks the crease as overstepped, for a bowler round the wicket (L) and over it (R).</summary>
    public SceneObject LateMarkL { get; private set; } = null!;

    public SceneObject LateMarkR { get; private set; } = null!;

    public Label3D _TextL { get; private set; } = null!;

    public Label3D _TextR { get; private set; } = null!;

    protected override void Created()
    {
        // The segments lie one length apart and so touch: early is centred on z 12.8, perfect on
        // 12 and late on 11.2, nearest the batsman.
        segments[StateForNoBallControl.eEarly] = Patch("early", "#FF9E1B", new Vector2(0, CreaseZ + SegmentLength));
        segments[StateForNoBallControl.ePerfact] = Patch("perfect", "#2ECC71", new Vector2(0, CreaseZ));
        segments[StateForNoBallControl.eLate] = Patch("late", "#E5484D", new Vector2(0, CreaseZ - SegmentLength));
        LateMarkL = Patch("late L", "#E5484D", new Vector2(-Beside, CreaseZ)).Object;
        LateMarkR = Patch("late R", "#E5484D", new Vector2(Beside, CreaseZ)).Object;
        _TextL = Label(-Beside);
        _TextR = Label(Beside);
        // No segment is stored under eNone, so this dims all three and hides both side marks.
        Show(StateForNoBallControl.eNone, roundTheWicket: false);
    }

    public void Show(StateForNoBallControl state, bool roundTheWicket)
    {
        // Only the alpha is replaced, so a segment keeps its colour however often the state
        // changes.
        foreach (var (shown, segment) in segments)
            segment.Material.Tint = segment.Material.Tint.WithAlpha(shown == state ? mNoBallActiveStateAlpha : mNoBallDeactiveStateAlpha);
        LateMarkL.IsActive = state == StateForNoBallControl.eLate && roundTheWicket;
        LateMarkR.IsActive = state == StateForNoBallControl.eLate && !roundTheWicket;
    }

    private Decal Patch(string name, string colour, Vector2 place)
    {
        var patch = new SceneObject(name, Object);
        patch.Transform.LocalPosition = new Vector3(place.X, 0, place.Y);
        var decal = patch.AddComponent<Decal>();
        // An x of 0 marks a segment of the strip, which spans the pitch; the side marks are
        // squares of 0.8.
        decal.Size = new Vector2(place.X == 0 ? BallPathController.mFullPitchLengthX : SegmentLength, SegmentLength);
        decal.Material.Tint = Rgba.Parse(colour);
        return decal;
    }

    private Label3D Label(float x)
    {
        var place = new SceneObject("length text", Object) { IsActive = false };
        place.Transform.LocalPosition = new Vector3(x, 0.6f, CreaseZ);
        var label = place.AddComponent<Label3D>();
        label.Size = 0.5f;
        return label;
    }
}
