using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>Moves a camera slowly round the middle of the ground while a menu stands before it.</summary>
public sealed class CameraDrift : Component
{
    private const float DegreesPerSecond = 2;

    protected override void Tick()
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, DegreesPerSecond * MathF.PI / 180 * Clocks.Screen.Delta);
        Transform.Position = Vector3.Transform(Transform.Position, turn);
        Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
    }
}
