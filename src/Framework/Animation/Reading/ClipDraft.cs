/*
 * Gathers keys by control and time, merges other drafts into them and turns the result into a
 * Clip. Build works in a fixed order: it adds the mirrored half, fills in controls without keys,
 * closes the loop, and makes the channels of the body. Only then can it measure hands and prop
 * from the moving chest and make their channels too. These steps rewrite the draft's own keys and
 * Seconds, so a draft is to be built once, after its last change.
 */
using System.Numerics;

namespace Framework.Animation;

/// <summary>Keys as they were written, before they become a clip.</summary>
internal sealed class ClipDraft
{
    /// <summary>
    /// Their channels have to wait until the chest's movement is known.
    /// </summary>
    private static readonly Control[] MeasuredFromGround = [Control.Prop, Control.PropTurn, Control.LeftHand, Control.RightHand];

    /// <summary>
    /// Sorted by control and then by time, so the keys of one control come out in time order;
    /// taking the first or last of them relies on that. A second key for the same control and
    /// moment replaces the first.
    /// </summary>
    private readonly SortedDictionary<(Control Control, float Time), ClipKey> keys = [];

    public float Seconds { get; set; } = 1;

    public bool IsLooping { get; set; }

    /// <summary>The second half of the loop is the first one with left and right changed.</summary>
    public bool HasMirroredHalf { get; set; }

    public Mood Mood { get; set; }

    public List<(float Seconds, string Name)> Events { get; } = [];

    public void Add(float time, Control control, ClipKey key) => keys[(control, time)] = key;

    /// <param name="shift">Moves what stands on the ground.</param>
    public void AddAll(ClipDraft other, float time = 0, Vector3 shift = default)
    {
        foreach (var ((control, at), key) in other.keys)
        {
            // Turns and whatever is measured from the chest go along with the body by themselves,
            // so a shift must not be added to them.
            var stands = control is Control.Travel or Control.Hips or Control.LeftFoot or Control.RightFoot || (key.IsFromGround && Pose.IsPlace(control));
            keys[(control, at + time)] = stands ? key with { Value = key.Value + new Vector4(shift, 0) } : key;
        }
    }

    /// <summary>Goes over into another movement: whatever would have come after its beginning is dropped.</summary>
    public void Then(ClipDraft next, float time, Vector3 shift)
    {
        // With a first key at 0.1 and a time of 2, everything from 2.1 on is dropped, even for
        // controls the next movement never names. A movement without keys makes Min throw, which
        // ClipReader reports with the line.
        var begins = next.keys.Keys.Min(place => place.Time) + time;
        foreach (var place in keys.Keys.Where(place => place.Time >= begins).ToArray())
            keys.Remove(place);
        AddAll(next, time, shift);
        // Events already here stay, including those later than the change.
        Events.AddRange(next.Events.Select(happening => (happening.Seconds + time, happening.Name)));
    }

    /// <summary>Begins as a copy of another clip, which what follows changes.</summary>
    public void Continue(ClipDraft other)
    {
        // Copied keys replace those at the same control and moment, and the settings below are
        // overwritten, so this has to come before a clip's own lines.
        AddAll(other);
        Events.AddRange(other.Events);
        (Seconds, IsLooping, HasMirroredHalf, Mood) = (other.Seconds, other.IsLooping, other.HasMirroredHalf, other.Mood);
    }

    public Clip Build(string name)
    {
        // Doubles Seconds, which CloseLoop needs in its final length.
        if (HasMirroredHalf)
            AddMirroredHalf();
        // CloseLoop takes the first key of every control and would fail on one that has none.
        foreach (var control in Enum.GetValues<Control>().Where(control => !keys.Keys.Any(key => key.Control == control)))
            keys[(control, 0)] = new ClipKey(Standing.Pose[control]);
        if (IsLooping)
            CloseLoop();

        var channels = new SortedDictionary<Control, Channel>();
        foreach (var control in Enum.GetValues<Control>().Except(MeasuredFromGround))
            channels[control] = ChannelOf(control);
        MeasureFromChest(channels);
        foreach (var control in MeasuredFromGround)
            channels[control] = ChannelOf(control);
        // A clip that never mentions travel has just the one standing key here, so First and Last
        // agree and it gets no travel channel.
        if (channels[Control.Travel] is { } travel && travel.First == travel.Last)
            channels.Remove(Control.Travel);
        return new Clip(name, Seconds, IsLooping, channels.Select(pair => (pair.Key, pair.Value)), [.. Events]) { Mood = Mood };
    }

    private Channel ChannelOf(Control control) => new(
        [.. keys.Where(pair => pair.Key.Control == control).Select(pair => (pair.Key.Time, pair.Value.Value, pair.Value.IsStill))],
        Pose.IsTurn(control), IsLooping);

    private void AddMirroredHalf()
    {
        var half = Seconds;
        Seconds *= 2;
        // How far the first half went; zero when there are no travel keys.
        var gone = keys.Where(pair => pair.Key.Control == Control.Travel).Select(pair => pair.Value.Value).LastOrDefault();
        // A copy is walked, because keys are added on the way.
        foreach (var ((control, time), key) in keys.ToArray())
        {
            // Two halves go twice as far: 1.2 ahead at 0.5 gives 2.4 at 1.0.
            if (control == Control.Travel && time >= half)
                keys[(control, Seconds)] = key with { Value = key.Value * 2 };
            // What is carried stays in the same hand.
            if (time >= half || control is Control.Prop or Control.PropTurn or Control.LeftGrip or Control.RightGrip)
                continue;
            // An otherwise empty pose is mirrored to find the key's image on the other side. When
            // the first half goes 1.2 ahead in 0.5 seconds, a left foot at (-0.2, 0, 0.3) at 0.1
            // becomes a right foot at (0.2, 0, 1.5) at 0.6.
            var image = new Pose { [control] = key.Value };
            image.Mirror();
            var value = image[Pose.Opposite(control)];
            // Travel's Y is no height, so it is left out of the distance added to feet and hips.
            if (control is Control.Hips or Control.LeftFoot or Control.RightFoot or Control.Travel)
                value += gone with { Y = 0 };
            keys[(Pose.Opposite(control), time + half)] = key with { Value = value };
        }
    }

    private void CloseLoop()
    {
        var gone = keys.Where(pair => pair.Key.Control == Control.Travel).Select(pair => pair.Value.Value).Last() with { Y = 0 };
        foreach (var control in Enum.GetValues<Control>().Where(control => control != Control.Travel))
        {
            // These are measured from the ground, so one round later they are further on by the
            // whole travel.
            var moves = control is Control.Hips or Control.LeftFoot or Control.RightFoot;
            var ofControl = keys.Where(pair => pair.Key.Control == control).ToArray();
            // Of keys at 0.5 and 1.5 in a loop of 2 seconds, the first is repeated at 2.5 and the
            // last at -0.5. Both ends of the loop then lie between the same two values and meet
            // without a jerk. TryAdd leaves a key that was written there.
            var (first, last) = (ofControl[0], ofControl[^1]);
            keys.TryAdd((control, first.Key.Time + Seconds), moves ? first.Value with { Value = first.Value.Value + gone } : first.Value);
            if (first.Key.Time > 0)
                keys[(control, last.Key.Time - Seconds)] = moves ? last.Value with { Value = last.Value.Value - gone } : last.Value;
        }
    }

    // Hands and prop follow the chest between their keys, so that a swing goes round the body and not through it.
    private void MeasureFromChest(SortedDictionary<Control, Channel> body)
    {
        var pose = new Pose();
        // Marked keys of the body are rewritten as well, without effect, as their channels are
        // already made.
        foreach (var (place, key) in keys.Where(pair => pair.Value.IsFromGround).ToArray())
        {
            // ChestOf reads nothing but the trunk, so these controls are enough.
            foreach (var control in new[] { Control.Hips, Control.HipsTurn, Control.ChestTurn, Control.HeadTurn })
                pose[control] = body[control].At(place.Time);
            var chest = Skeleton.ChestOf(pose);
            var back = Quaternion.Conjugate(chest.Turn);
            // With an unturned chest at (0, 1.5, 0), a hand at (0.2, 1.1, 0.4) becomes (0.2, -0.4,
            // 0.4).
            var value = Pose.IsTurn(place.Control)
                ? (back * key.Value.AsQuaternion()).AsVector4()
                : new Vector4(Vector3.Transform(key.Value.AsVector3() - chest.Position, back), 0);
            keys[place] = new ClipKey(value, IsStill: key.IsStill);
        }
    }
}

/// <param name="IsFromGround">Measured from where the clip began, not from the chest.</param>
internal sealed record ClipKey(Vector4 Value, bool IsFromGround = false, bool IsStill = false);
