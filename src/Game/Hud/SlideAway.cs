using System.Numerics;
using Framework.Tweens;

namespace Game.Hud;

/// <summary>Lets its widget glide out of the picture and back.</summary>
public sealed class SlideAway : Component
{
    /// <summary>Where it is when it is away, in points from its place: x right, y up.</summary>
    public Vector2 _To;
    public float _Seconds = 0.5f;

    /// <summary>Seconds before it comes back.</summary>
    public float _Delay;

    public void Move(bool isIn) =>
        Transform.MoveLocalTo(isIn ? default : new Vector3(_To, 0), _Seconds, Clocks.Screen).After(isIn ? _Delay : 0);
}
