/*
 * Checks the batsman's clips against the table of strokes and against his own body. One test puts
 * a figure into the pose at contact and measures from bat to ball; the other two sample the clips
 * tick by tick, without a figure, and solve the skeleton for the places of the bones. Faults are
 * gathered over all clips and joined into one message, so a single run shows everything that has
 * to be corrected.
 */
using System.Numerics;
using System.Text.Json;
using Framework;
using Framework.Animation;
using Framework.Stores;
using Game.Presentation.Characters;

namespace Game.Tests.Presentation;

/// <summary>What is judged is what is seen: the bat is where the table of strokes says the ball will be hit.</summary>
public class StrokeClipTests
{
    /// <summary>
    /// How far the middle of the bat may be from the listed point of contact.
    /// </summary>
    private const float BallRadius = 0.12f;

    private static readonly Vector3 Guard = new(-0.3f, 0, -12.1f);

    public StrokeClipTests() => _ = new World();

    [Fact]
    public void Every_stroke_brings_the_middle_of_the_bat_to_the_ball_in_time()
    {
        var faults = new List<string>();
        foreach (var stroke in Strokes())
        {
            var figure = CharacterTemplates.Create(CharacterTemplates.Batsman);
            figure.Transform.Position = Guard;
            var animator = figure.GetComponent<Animator>()!;
            // The clip starts at a share of its length, not at a second: contact at 0.4 s in a
            // stroke of 1.2 s gives a third. Without a fade, the pose is there at once and no tick
            // is needed.
            animator.CrossFade(stroke.Name, seconds: 0, stroke.ContactAt / stroke.Seconds);
            if (MathF.Abs(animator.Seconds - stroke.Seconds) > 0.001f)
                faults.Add($"{stroke.Name} lasts {animator.Seconds} s");

            // The figure was set straight to the contact and never walked there, so the way the
            // clip travels until then is added by hand, without its height.
            var gone = AnimationLibrary.Clips[stroke.Name].TravelAt(stroke.ContactAt);
            var middle = animator.Marker("middle")!.Position + gone with { Y = 0 };
            var contact = new Vector3(stroke.Contact[0], stroke.Contact[1], stroke.Contact[2]);
            // A ball that is left alone has no contact to meet; only the length of such a clip is
            // checked.
            if (stroke.Kind != "leave" && Vector3.Distance(middle, contact) > BallRadius)
                faults.Add($"{stroke.Name} meets the ball at {middle}, not at {contact}");
            figure.Destroy();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void No_stroke_lets_go_of_the_bat_or_slides_on_a_foot_that_stands()
    {
        var faults = new List<string>();
        var bones = new BonePose[Body.BoneCount];
        var (pose, before) = (new Pose(), new Pose());
        foreach (var stroke in Strokes())
        {
            var clip = AnimationLibrary.Clips[stroke.Name];
            for (var tick = 0; tick <= clip.Seconds * World.TicksPerSecond; tick++)
            {
                var seconds = tick * World.TickSeconds;
                clip.Sample(seconds, pose);
                Skeleton.Solve(pose, bones);
                var handle = bones[(int)Bone.Prop].Position;
                foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
                    if (Vector3.Distance(bones[(int)hand].Position, handle) > 0.26f)
                        faults.Add($"{stroke.Name}: the {hand} is off the bat at {seconds:0.00} s");

                // Feet are given relative to the figure, so a standing foot must go back in the
                // pose as far as the figure travels ahead. If the figure moves 0.03 ahead, the
                // foot must be 0.03 further back, give or take 0.012.
                var gone = clip.TravelAt(seconds) - clip.TravelAt(seconds - World.TickSeconds);
                foreach (var foot in new[] { Control.LeftFoot, Control.RightFoot })
                    if (tick > 0 && pose.Point(foot).Y < 0.001f && before.Point(foot).Y < 0.001f
                        && Vector3.Distance(pose.Point(foot) + gone with { Y = 0 }, before.Point(foot)) > 0.012f)
                        faults.Add($"{stroke.Name}: the {foot} slides at {seconds:0.00} s");
                before.CopyFrom(pose);
            }
        }
        // One fault often lasts for many ticks. Grouping by the text before the time makes it a
        // single line with the first moment and the number of ticks.
        Assert.True(faults.Count == 0, string.Join('\n', faults.GroupBy(fault => fault.Split(" at ")[0]).Select(group => $"{group.First()}, in {group.Count()} ticks")));
    }

    [Fact]
    public void Neither_the_bat_nor_a_forearm_goes_through_the_batsman()
    {
        var faults = new List<(string What, float Seconds, float Depth)>();
        var (pose, bones) = (new Pose(), new BonePose[Body.BoneCount]);
        // Clips that aren't in the table of strokes are added by name, as the bat is in his hands
        // there too.
        foreach (var name in Strokes().Select(stroke => stroke.Name).Concat(["idle", "waitidle", "tap", "ready", "bowled1", "bowled2", "nonstrikeridle", "backing_up", "run", "reached", "reached_part2", "nextrun", "cancelrun", "dive"]))
        {
            var clip = AnimationLibrary.Clips[name];
            for (var seconds = 0f; seconds <= clip.Seconds; seconds += World.TickSeconds)
            {
                clip.Sample(seconds, pose);
                Skeleton.Solve(pose, bones);
                // Bat, forearms and body parts are all taken as rods with round ends. The forearms
                // have no thickness of their own, so only their middle line must stay out of the
                // body.
                Rod[] moving =
                [
                    new("the bat", On(Bone.Prop, 0, -0.15f), On(Bone.Prop, 0, 1), 0.02f),
                    Between("the left forearm", Bone.LeftForearm, Bone.LeftHand, 0),
                    Between("the right forearm", Bone.RightForearm, Bone.RightHand, 0),
                ];
                Rod[] body =
                [
                    new("head", On(Bone.Head, 0.1f, 0.02f), On(Bone.Head, 0.2f, 0), 0.14f),
                    new("trunk", On(Bone.Hips, 0, 0), On(Bone.Chest, 0.2f, 0), 0.15f),
                    Between("left thigh", Bone.LeftThigh, Bone.LeftShin, 0.1f),
                    Between("right thigh", Bone.RightThigh, Bone.RightShin, 0.1f),
                    Between("left pad", Bone.LeftShin, Bone.LeftFoot, 0.13f),
                    Between("right pad", Bone.RightShin, Bone.RightFoot, 0.13f),
                ];
                // Each moving rod is tried against each part of the body, and a depth above 0 is a
                // fault.
                faults.AddRange(from one in moving from part in body where one.DepthIn(part) > 0 select ($"{name}: {one.Name} is in his {part.Name}", seconds, one.DepthIn(part)));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.GroupBy(fault => fault.What)
            .Select(group => $"{group.Key} from {group.First().Seconds:0.00} to {group.Last().Seconds:0.00} s, {group.Max(fault => fault.Depth):0.00} deep")));

        // The offset is turned with the bone, so up and ahead are the bone's own directions and
        // not those of the ground.
        Vector3 On(Bone bone, float up, float ahead) => bones[(int)bone].Position + Vector3.Transform(new Vector3(0, up, ahead), bones[(int)bone].Turn);
        Rod Between(string name, Bone from, Bone to, float radius) => new(name, On(from, 0, 0), On(to, 0, 0), radius);
    }

    /// <summary>
    /// Property names are matched with their case, so the file has to spell them as the records
    /// below do.
    /// </summary>
    private static Stroke[] Strokes() =>
        JsonSerializer.Deserialize<Table>(File.ReadAllText(ContentFolder.PathOf("clips/batting.json")))!.Items;

    private sealed record Rod(string Name, Vector3 From, Vector3 To, float Radius)
    {
        /// <summary>
        /// Takes 21 points along this rod and the one nearest to the other rod. With radii of 0.02
        /// and 0.14 and a least distance of 0.1, the depth is 0.06; a negative result means that
        /// there is a gap.
        /// </summary>
        public float DepthIn(Rod other) => Radius + other.Radius - Enumerable.Range(0, 21).Min(step => other.DistanceTo(Vector3.Lerp(From, To, step / 20f)));

        /// <summary>
        /// Drops the point onto the line of the rod and holds the result between its ends. From and
        /// To must differ, because their squared distance is the divisor.
        /// </summary>
        private float DistanceTo(Vector3 point) =>
            Vector3.Distance(point, Vector3.Lerp(From, To, Math.Clamp(Vector3.Dot(point - From, To - From) / Vector3.DistanceSquared(From, To), 0, 1)));
    }

    private sealed record Table(Stroke[] Items);

    /// <summary>
    /// ContactAt is in seconds from the start of the clip, and Contact needs at least three
    /// numbers, read as X, Y and Z.
    /// </summary>
    private sealed record Stroke(string Name, string Kind, float Seconds, float ContactAt, float[] Contact);
}
