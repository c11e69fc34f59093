using System.Numerics;

namespace Framework.Timelines;

/// <summary>The camera at one moment. It glides to the next key, unless that is a cut.</summary>
/// <param name="Time">Seconds from the beginning.</param>
/// <param name="IsCut">A new shot begins here.</param>
/// <param name="Eye">Where it stands.</param>
/// <param name="Target">What is in the middle of the picture.</param>
/// <param name="Lens">The vertical angle in degrees.</param>
/// <param name="Subject">The role from whose feet the target is measured, if any.</param>
/// <param name="Travels">The eye is measured from them too.</param>
public sealed record CameraKey(float Time, bool IsCut, Vector3 Eye, Vector3 Target, float Lens, string? Subject, bool Travels)
{
    /// <summary>The glide to it starts and ends gently.</summary>
    public bool IsEased { get; init; }
}
