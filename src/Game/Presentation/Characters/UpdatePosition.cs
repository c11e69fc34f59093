using System.Numerics;

namespace Game.Presentation.Characters;

/// <summary>Keeps a shadow or marker on the ground below somebody, and goes out of view with him.</summary>
public sealed class UpdatePosition : Component
{
    private const float JustAboveGround = 0.1f;

    // Whoever is to be out of view is put this far up or down.
    private const float OutOfView = 900;

    public Transform? _Target;

    public void Attach(Transform target) => _Target = target;

    protected override void AfterTick()
    {
        if (_Target is not { } target)
            return;
        var place = target.Object.IsActiveInScene ? target.Position : new Vector3(0, -2 * OutOfView, 0);
        Transform.Position = MathF.Abs(place.Y) > OutOfView ? place : place with { Y = JustAboveGround };
    }
}
