/*
 * Takes a track's cues one by one as their time comes, so the cues must be in order of time. Act
 * comes first in a tick: it takes what is due and turns a figure towards its facing. Fly comes
 * after the figures have moved and works out a thing's position afresh from the last cue taken and
 * the one after it. Holders and watched roles are looked up through the player.
 */
using System.Numerics;
using Framework.Animation;

namespace Framework.Timelines;

/// <summary>Acts out one track with an object: a figure plays clips and walks by them, a thing flies from place to place.</summary>
internal sealed class Performer(Track track, SceneObject body, bool isLeftHanded, TimelinePlayer player)
{
    private const float BlendSeconds = 0.28f;

    /// <summary>The share of what is left of a turn that a figure makes in a second.</summary>
    private const float Turning = 7;

    private readonly Animator? figure = body.GetComponent<Animator>();
    private Quaternion facing = body.Transform.Rotation;
    /// <summary>
    /// Index of the first cue not yet taken; Take already sees it moved past its own cue.
    /// </summary>
    private int next;

    public string Role => track.Role;

    public Transform Transform => body.Transform;

    /// <summary>What another looks at.</summary>
    public Transform Face => figure?.Marker(TimelinePlayer.Eyes) ?? Transform;

    private Transform? Hand => figure?.Marker(isLeftHanded ? TimelinePlayer.LeftHand : TimelinePlayer.RightHand);

    public void Act(float time, float seconds)
    {
        while (next < track.Cues.Count && track.Cues[next].Time <= time)
            Take(track.Cues[next++]);
        if (figure != null)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, facing, Math.Min(1, Turning * seconds));
    }

    /// <summary>Things move once the figures have, for a hand may carry them.</summary>
    public void Fly(float time)
    {
        if (figure != null || next == 0)
            return;
        var last = track.Cues[next - 1];
        if (last.Holder != null)
        {
            Transform.Position = player.Find(last.Holder)?.Hand?.Position ?? Transform.Position;
        }
        else if (last.Place is { } from && next < track.Cues.Count && track.Cues[next] is { Place: { } to } coming)
        {
            // Act has taken all that is due, so the coming cue is later than time: t stays below 1
            // and the divisor above 0.
            var t = (time - last.Time) / (coming.Time - last.Time);
            // The rise is 0 at both ends and the full Arc at t = 0.5, as 4 * 0.5 * 0.5 = 1.
            Transform.Position = Vector3.Lerp(from, to, t) + Vector3.UnitY * (4 * coming.Arc * t * (1 - t));
            Transform.Rotation = facing * Transform.Turn(360 * coming.Flips * t, 0, 0);
        }
    }

    private void Take(Cue cue)
    {
        var way = cue.Goal - (cue.Place ?? Transform.Position);
        if (cue.Yaw is { } yaw)
            facing = Transform.Turn(0, yaw, 0);
        else if (way is { } ahead)
            facing = Transform.Look(ahead with { Y = 0 });
        if (cue.Place is { } place)
            Transform.Place(place, facing);
        if (figure == null)
            return;
        if (cue.Clip is { } clip)
        {
            // A figure just put somewhere, or at its first cue, has no earlier pose to blend from.
            figure.CrossFade(clip, cue.Place != null || next == 1 ? 0 : BlendSeconds, cue.IsInStep ? figure.NormalizedTime : cue.From);
            // A mirrored clip for a left-hander cancels out and plays as made.
            figure.SetBool(figure.States.MirroredBy, cue.IsMirrored != isLeftHanded);
            figure.Speed = 1;
        }
        figure.Speed = cue.Speed ?? (way is { } distance ? PaceFor(figure, distance.Length(), cue.Time) : figure.Speed);
        if (cue.Watches is { } role)
            figure.Watched = player.Find(role)?.Face;
    }

    private float PaceFor(Animator walker, float distance, float now)
    {
        var clip = walker.States.Find(walker.State).Clip;
        var seconds = (next < track.Cues.Count ? track.Cues[next].Time : player.Timeline.Seconds) - now;
        // Ground covered at speed 1: 1.5 a round of 1 second gives 6 in 4 seconds, so a distance
        // of 9 needs speed 1.5.
        var gone = (clip.TravelAt(clip.Seconds) with { Y = 0 }).Length() * seconds / clip.Seconds;
        return gone > 0 ? distance / gone : 1;
    }
}
