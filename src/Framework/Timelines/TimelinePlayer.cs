using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;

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
    private int wait;

    /// <summary>A graphic is due.</summary>
    public readonly Signal<string[]> GraphicIsDue = new();

    public Timeline Timeline { get; private set; } = Timeline.Empty;

    public float Time { get; private set; }

    /// <summary>The camera stands on the other side of the line x = 0.</summary>
    public bool IsMirrored { get; set; }

    public void Load(Timeline timeline)
    {
        (Timeline, Time, shot, graphic, wait, IsMirrored) = (timeline, 0, -1, 0, 0, false);
        performers.Clear();
    }

    /// <param name="isLeftHanded">He plays every clip of the track in the mirror.</param>
    public void Bind(Track track, SceneObject body, bool isLeftHanded) => performers.Add(new Performer(track, body, isLeftHanded, this));

    /// <summary>Lets it pass the next moment at which it waits.</summary>
    public void GoOn() => wait++;

    /// <summary>Gives the cues that have come due. Call it before the figures move.</summary>
    public void Advance(float seconds)
    {
        Time = Math.Min(Time + seconds, wait < Timeline.Waits.Count ? Timeline.Waits[wait] : Timeline.Seconds);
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
        if (to.IsEased)
            t = Ease.InOutSine(t);
        var side = new Vector3(IsMirrored ? -1 : 1, 1, 1);
        var eye = side * Vector3.Lerp(EyeOf(from), EyeOf(to), t);
        var turn = Transform.Look(side * Vector3.Lerp(from.Target + FeetOf(from), to.Target + FeetOf(to), t) - eye);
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

    private Vector3 FeetOf(CameraKey key) => Find(key.Subject)?.Transform.Position ?? Vector3.Zero;

    private Vector3 EyeOf(CameraKey key) => key.Travels ? key.Eye + FeetOf(key) : key.Eye;
}
