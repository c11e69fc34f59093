using System.Numerics;

namespace Game.Engine;

/// <summary>The way of a replayed ball to the bat, over the pitch point when it has yet to bounce.</summary>
internal readonly struct DirectMove(Vector3 from, Vector3 pitch, Vector3 bat, float begin, float seconds)
{
    public bool HasArrived(float time) => time - begin >= seconds;

    public Vector3 PlaceAt(float time)
    {
        var share = MathF.Min(1, (time - begin) / seconds);
        if (from.Z <= pitch.Z || pitch.Z <= bat.Z)
            return Vector3.Lerp(from, bat, share);
        var bounce = (from.Z - pitch.Z) / (from.Z - bat.Z);
        return share < bounce ? Vector3.Lerp(from, pitch, share / bounce) : Vector3.Lerp(pitch, bat, (share - bounce) / (1 - bounce));
    }
}
