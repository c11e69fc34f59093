using Framework.Graphics;
using Framework.Tweens;

namespace Game.Presentation.Cameras;

/// <summary>Closes in on a target that is far away. It never opens up again.</summary>
internal sealed class CamAutoZoom(Camera camera, float boundSize)
{
    private const float _FovAdjustTime = 1;

    private readonly float _InitialFieldOfView = camera.FieldOfView;
    private float m_FovAdjustVelocity;

    /// <summary>How much is kept in view above the target, and as much below.</summary>
    public float _BoundSize { get; set; }

    public Transform? _Target { get; set; }

    public bool _ZoomEnabled { get; set; }

    public void Reset() => (camera.FieldOfView, _ZoomEnabled, _BoundSize, m_FovAdjustVelocity) = (_InitialFieldOfView, false, boundSize, 0);

    public void Zoom(float seconds)
    {
        if (!_ZoomEnabled || _Target == null)
            return;
        var wanted = MathF.Min(camera.FieldOfView, FieldFraming.Showing(2 * _BoundSize, _Target.Position, camera.Transform.Position));
        camera.FieldOfView = Smooth.Towards(camera.FieldOfView, wanted, ref m_FovAdjustVelocity, _FovAdjustTime, seconds);
    }
}
