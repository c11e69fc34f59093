using System.Numerics;
using Framework.Ui;

namespace Game.Hud;

/// <summary>One sector of the wheel of shot regions: its edge, its wedge, and the shots that go there.</summary>
public sealed class Region : Component
{
    public Widget _Line1 = null!;
    public Picture _Wedge = null!;
    public Button _Toggle = null!;
    public Label _ShotInfoText = null!;

    /// <summary>How far from the middle of the wheel the shots stand.</summary>
    public float _Radius;

    /// <summary>Degrees from straight up on the screen.</summary>
    public float _StartAngle;
    public float _EndAngle;
    public string _Region = "";

    /// <summary>The keys of the shots' names.</summary>
    public string[] _ListShots = [];

    /// <summary>Counted towards the left, as swipes are.</summary>
    public Sector Sector { get; private set; }

    public void Reset(bool aIsClockWise)
    {
        Sector = aIsClockWise ? new Sector(-_StartAngle, -_EndAngle) : new Sector(_StartAngle, _EndAngle);
        _Line1.Angle = Sector.Start;
        (_Wedge.Angle, _Wedge.Amount) = (Sector.Middle + Sector.Span / 2, Sector.Span / 360);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Sector.Middle));
        _Toggle.Offset = new Vector2(-sin, cos) * _Radius;
        _ShotInfoText.Text = string.Join('\n', _ListShots.Select(static shot => I2Utility.GetTermValue(shot)));
    }

    public void OnChosen() => Object.GetComponentInParents<RegionSelection>()!.Select(this);

    internal void Light(bool isLit) => _Wedge.IsVisible = isLit;
}
