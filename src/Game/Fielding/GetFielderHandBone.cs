using System.Numerics;
using Framework;

namespace Game.Fielding;

/// <summary>The places on a fielder's figure that the match asks for by name.</summary>
public sealed class GetFielderHandBone : Component
{
    /// <summary>Where a camera stands to see him take a catch.</summary>
    public Vector3 GetCatchCamPos() => (Object.FindChild("CatchCamPos") ?? Object).Transform.Position;
}
