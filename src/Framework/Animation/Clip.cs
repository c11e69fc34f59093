using System.Numerics;

namespace Framework.Animation;

/// <summary>One movement: what each control does over its seconds, and what happens on the way.</summary>
public sealed class Clip
{
    private readonly (Control Control, Channel Channel)[] channels;
    private readonly Channel? travel;

    internal Clip(string name, float seconds, bool isLooping, IEnumerable<(Control Control, Channel Channel)> channels, (float Seconds, string Name)[] events)
    {
        Name = name;
        Seconds = seconds;
        IsLooping = isLooping;
        Events = [.. events];
        this.channels = [.. channels.Where(channel => channel.Control != Control.Travel)];
        travel = channels.FirstOrDefault(channel => channel.Control == Control.Travel).Channel;
    }

    /// <summary>Standing at ease for a second.</summary>
    public static Clip Standing { get; } = new ClipDraft().Build("standing");

    public string Name { get; }

    public float Seconds { get; }

    public bool IsLooping { get; }

    public Mood Mood { get; init; }

    public (float Seconds, string Name)[] Events { get; }

    /// <summary>When the first event of that name comes, if there is one.</summary>
    public float? SecondsOf(string eventName)
    {
        foreach (var (seconds, name) in Events)
            if (name == eventName)
                return seconds;
        return null;
    }

    /// <summary>The pose at a moment, seen from where the figure has travelled to by then.</summary>
    public void Sample(float seconds, Pose pose)
    {
        var time = IsLooping ? seconds - MathF.Floor(seconds / Seconds) * Seconds : Math.Min(seconds, Seconds);
        foreach (var (control, channel) in channels)
            pose[control] = channel.At(time);
        if (travel != null)
            SeeFrom(travel.At(time), pose);
    }

    /// <summary>How far the figure has gone (x, z) and turned (y, in degrees) since the start, over all rounds of a loop.</summary>
    public Vector3 TravelAt(float seconds)
    {
        if (travel == null)
            return Vector3.Zero;
        if (!IsLooping)
            return travel.At(seconds).AsVector3();
        var rounds = MathF.Floor(seconds / Seconds);
        return (travel.At(seconds - rounds * Seconds) + (travel.Last - travel.First) * rounds).AsVector3();
    }

    private static void SeeFrom(Vector4 place, Pose pose)
    {
        var back = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -place.Y * MathF.PI / 180);
        var gone = new Vector3(place.X, 0, place.Z);
        Move(Control.Hips);
        Move(Control.LeftFoot);
        Move(Control.RightFoot);
        if (place.Y == 0)
            return;
        Turn(Control.HipsTurn);
        Turn(Control.ChestTurn);
        Turn(Control.HeadTurn);
        Turn(Control.LeftFootTurn);
        Turn(Control.RightFootTurn);

        void Move(Control control) => pose[control] = new Vector4(Vector3.Transform(pose.Point(control) - gone, back), 0);

        void Turn(Control control) => pose[control] = (back * pose.Turn(control)).AsVector4();
    }
}
