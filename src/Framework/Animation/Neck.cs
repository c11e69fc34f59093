using System.Numerics;

namespace Framework.Animation;

/// <summary>Turns a head no faster than a neck can, however suddenly the eyes are sent elsewhere.</summary>
internal sealed class Neck
{
    private const float DegreesASecond = 660;

    private Quaternion before;
    private Quaternion now;
    private bool isKnown;
    private bool isBehind;

    /// <summary>The head is where the next pose has it.</summary>
    public void Forget() => isKnown = isBehind = false;

    public void Follow(Quaternion wanted, float seconds)
    {
        before = isKnown ? now : wanted;
        var angle = float.RadiansToDegrees(2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(before, wanted)))));
        var most = DegreesASecond * seconds;
        now = angle <= most ? wanted : Quaternion.Slerp(before, wanted, most / angle);
        (isKnown, isBehind) = (true, angle > most);
    }

    /// <param name="blend">From the last tick (0) to this one (1).</param>
    public Quaternion Shown(Quaternion wanted, float blend) => isBehind ? Quaternion.Slerp(before, now, blend) : wanted;
}
