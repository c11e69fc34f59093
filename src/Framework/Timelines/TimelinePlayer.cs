using System.Numerics;
using Framework.Graphics;

namespace Framework.Timelines;

/// <summary>Plays a timeline with whatever objects are given its roles. A role that nobody has is left out.</summary>
public sealed class TimelinePlayer
{
    /// <summary>The markers that a figure needs to be looked at and to carry a thing.</summary>
    public const string Eyes = "eyes";
    public const string RightHand = "right hand";
    public const string LeftHand = "left hand";

    private readonly List<Performer> performers = [];
    private int shot;
    private int graphic;

    /// <summary>A graphic is due.</summary>
    public readonly Signal<string[]> GraphicIsDue = new();

    public Timeline Timeline { get; private set; } = Timeline.Empty;

    public float Time { get; private set; }

    public bool IsOver => Time >= Timeline.Seconds;

    public void Load(Timeline timeline)
    {
        (Timeline, Time, shot, graphic) = (timeline, 0, -1, 0);
        performers.Clear();
    }

    /// <param name="isLeftHanded">He plays every clip of the track in the mirror.</param>
    public void Bind(Track track, SceneObject body, bool isLeftHanded) => performers.Add(new Performer(track, body, isLeftHanded, this));

    /// <summary>Gives the cues that have come due. Call it before the figures move.</summary>
    public void Advance(float seconds)
    {
        Time = Math.Min(Time + seconds, Timeline.Seconds);
        foreach (var performer in performers)
            performer.Act(Time, seconds);
        while (graphic < Timeline.Graphics.Count && Timeline.Graphics[graphic].Time <= Time)
            GraphicIsDue.Raise(Timeline.Graphics[graphic++].Words);
    }

    /// <summary>Moves things and the camera. Call it when the figures have moved.</summary>
    public void Film(Camera camera)
    {
        foreach (var performer in performers)
            performer.Fly(Time);
        var keys = Timeline.Camera;
        if (keys.Count == 0)
            return;
        var isCut = false;
        while (shot < 0 || (shot + 1 < keys.Count && keys[shot + 1].Time <= Time))
            isCut |= keys[++shot].IsCut;
        var from = keys[shot];
        var to = shot + 1 < keys.Count && !keys[shot + 1].IsCut ? keys[shot + 1] : from;
        var t = to.Time > from.Time ? (Time - from.Time) / (to.Time - from.Time) : 0;
        var feet = Find(from.Subject)?.Transform.Position ?? Vector3.Zero;
        var eye = Vector3.Lerp(from.Eye, to.Eye, t) + (from.Travels ? feet : Vector3.Zero);
        var turn = Transform.Look(Vector3.Lerp(from.Target, to.Target, t) + feet - eye);
        camera.FieldOfView = float.Lerp(from.Lens, to.Lens, t);
        if (isCut)
            camera.Transform.Place(eye, turn);
        else
            (camera.Transform.Position, camera.Transform.Rotation) = (eye, turn);
    }

    internal Performer? Find(string? role)
    {
        foreach (var performer in performers)
            if (performer.Role == role)
                return performer;
        return null;
    }
}
