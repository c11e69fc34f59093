/*
 * Starts tweens that bring a transform from its present value to a target. The start value is read
 * at the call, even if the motion is delayed with After. All that a step needs travels in the
 * state, so the static lambdas capture nothing. The name given to Replacing decides which motions
 * end each other.
 */
using System.Numerics;

namespace Framework.Tweens;

/// <summary>The usual motions of an object in space.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 target, float seconds, Clock clock) =>
        Tween.Start(transform.Object, seconds, (transform, start: transform.Position, target),
            static (way, t) => way.transform.Position = Vector3.Lerp(way.start, way.target, t), clock).Replacing("position");

    /// <summary>
    /// Shares the name "position" with MoveTo, so that a local and a world motion never pull at the
    /// same object together.
    /// </summary>
    public static Tween MoveLocalTo(this Transform transform, Vector3 target, float seconds, Clock clock) =>
        Tween.Start(transform.Object, seconds, (transform, start: transform.LocalPosition, target),
            static (way, t) => way.transform.LocalPosition = Vector3.Lerp(way.start, way.target, t), clock).Replacing("position");

    public static Tween ScaleTo(this Transform transform, Vector3 target, float seconds, Clock clock) =>
        Tween.Start(transform.Object, seconds, (transform, start: transform.LocalScale, target),
            static (way, t) => way.transform.LocalScale = Vector3.Lerp(way.start, way.target, t), clock).Replacing("scale");

    /// <summary>
    /// Turns the local rotation, so the target is measured against the parent.
    /// </summary>
    public static Tween TurnTo(this Transform transform, Quaternion target, float seconds, Clock clock) =>
        Tween.Start(transform.Object, seconds, (transform, start: transform.LocalRotation, target),
            static (way, t) => way.transform.LocalRotation = Quaternion.Slerp(way.start, way.target, t), clock).Replacing("rotation");
}
