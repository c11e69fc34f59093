using System.Numerics;
using Framework.Ui;
using Game.Engine;

namespace Game.Home;

/// <summary>The ground as the bowler has it before him, with a button in each region of a right-hander. Region 0, no aim at all, is the middle.</summary>
public sealed class ShotWheel : Component
{
    private const float DegreesPerRegion = 360f / (ShotSlot.Regions - 1);

    public UiTemplate _Spoke = null!;
    public Picture _Wedge = null!;

    /// <summary>Points from the middle to the buttons: across, and up.</summary>
    public Vector2 _Radius;

    private readonly List<ChoiceButton> spokes = [];

    public Signal<int> Pressed { get; } = new();

    /// <summary>By region.</summary>
    public IReadOnlyList<ChoiceButton> Spokes
    {
        get
        {
            while (spokes.Count < ShotSlot.Regions)
                spokes.Add(MakeSpoke(spokes.Count));
            return spokes;
        }
    }

    public static string NameOf(int region) => I2Utility.GetTermValue($"KEY_REGION_{region}");

    public void Light(int region)
    {
        ChoiceButton.Light(Spokes, region);
        (_Wedge.Angle, _Wedge.Amount) = (DegreesPerRegion / 2 - Clockwise(region), region == 0 ? 0 : DegreesPerRegion / 360);
    }

    private static float Clockwise(int region) => (region - 1) * DegreesPerRegion;

    private ChoiceButton MakeSpoke(int region)
    {
        var spoke = _Spoke.Create<ChoiceButton>(Object);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Clockwise(region)));
        spoke.Button.Offset = region == 0 ? Vector2.Zero : new Vector2(sin, cos) * _Radius;
        spoke._ChoiceText.Text = NameOf(region);
        spoke.Button.Clicked!.Add(() => Pressed.Raise(region));
        return spoke;
    }
}
