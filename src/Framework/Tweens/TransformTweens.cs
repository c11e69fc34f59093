using System.Numerics;

namespace Framework.Tweens;

/// <summary>The usual motions of an object in space.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 target, float seconds, Clock clock)
    {
        var start = transform.Position;
        return Tween.Start(transform.Object, seconds, t => transform.Position = Vector3.Lerp(start, target, t), clock).Replacing("position");
    }

    public static Tween MoveLocalTo(this Transform transform, Vector3 target, float seconds, Clock clock)
    {
        var start = transform.LocalPosition;
        return Tween.Start(transform.Object, seconds, t => transform.LocalPosition = Vector3.Lerp(start, target, t), clock).Replacing("position");
    }

    public static Tween ScaleTo(this Transform transform, Vector3 target, float seconds, Clock clock)
    {
        var start = transform.LocalScale;
        return Tween.Start(transform.Object, seconds, t => transform.LocalScale = Vector3.Lerp(start, target, t), clock).Replacing("scale");
    }

    public static Tween TurnTo(this Transform transform, Quaternion target, float seconds, Clock clock)
    {
        var start = transform.LocalRotation;
        return Tween.Start(transform.Object, seconds, t => transform.LocalRotation = Quaternion.Slerp(start, target, t), clock).Replacing("rotation");
    }
}
