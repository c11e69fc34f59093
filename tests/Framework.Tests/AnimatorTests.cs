/*
 * Plays small clips on a figure and checks poses, markers and states against tick counts. The
 * constructor builds the clips first, because the state reader takes them, and puts the animator
 * on a scene object; the tests start states, tick the world and read the result. Time runs at 60
 * ticks a second, so 30 ticks play the half-second wave once. Drawn poses come from
 * BonesBetweenTicks, what the game reads from marker transforms.
 */
using System.Numerics;
using Framework.Animation;

namespace Framework.Tests;

public class AnimatorTests
{
    /// <summary>
    /// A key line begins with its second; semicolons divide its parts. The wave lifts the right
    /// hand from -0.3 to 0.7 and back, and the walk travels 2 along z per second; the tests'
    /// numbers rest on both.
    /// </summary>
    private const string Clips =
        """
        pose still
          hips 0 1.3 0; right hand 0.4 -0.3 0.4

        clip rest
        seconds 2
        loop
        0 still

        clip walk
        seconds 1
        loop
        0 still; travel 0 0
        1 travel 0 2

        clip wave
        seconds 0.5
        event 0.25 top
        0 still
        0.25 right hand 0.3 0.7 0.2
        0.5 right hand 0.4 -0.3 0.4
        """;

    /// <summary>
    /// Only hurry needs a state line, for its double rate; the other clips are played under their
    /// own names.
    /// </summary>
    private const string States =
        """
        mirrored by Lefty
        fallback rest
        state hurry walk speed 2
        from rest to wave when Greet
        from wave to rest after 1
        """;

    private readonly World world = new();
    private readonly SceneObject figure;
    private readonly Animator animator;

    public AnimatorTests()
    {
        var reader = new ClipReader();
        reader.Read(Clips, "test");
        figure = new SceneObject("figure");
        animator = new Animator { States = StateReader.Read("figure", States, reader.Build()) };
        figure.AddComponent(animator);
    }

    [Fact]
    public void What_is_drawn_never_jumps_and_what_the_game_reads_is_the_same_with_a_viewer_as_without()
    {
        // Both animators share the states and get the same orders, but only one is told to keep
        // its footing.
        var unseen = new Animator { States = animator.States };
        new SceneObject("unseen").AddComponent(unseen);
        (world.Drawn.HasViewer, animator.KeepsFooting) = (true, true);
        var aside = new SceneObject("aside").Transform;
        aside.Position = new Vector3(9, 2, 1);
        Animator[] both = [animator, unseen];
        var hands = Array.ConvertAll(both, one => one.AddMarker("hand", Bone.RightHand, Body.RestOf(Bone.RightHand), Quaternion.Identity).Transform);
        Array.ForEach(both, one => one.Play("rest"));
        world.Tick(2);
        var before = animator.BonesBetweenTicks(1).ToArray();

        // A blend is broken off when it has hardly begun, while the eyes are sent to the side.
        foreach (var (state, from, ticks) in new[] { ("wave", 0.5f, 2), ("rest", 0, 30) })
        {
            // A blend of 0.4 seconds takes 24 ticks, so the one to wave is broken off after 2. The
            // variable before carries over into the second round, which puts the switch itself
            // under the limits too.
            Array.ForEach(both, one => one.CrossFade(state, seconds: 0.4f, from));
            Array.ForEach(both, one => one.Watched = aside);
            for (var tick = 0; tick < ticks; tick++)
            {
                world.Tick();
                var now = animator.BonesBetweenTicks(1).ToArray();
                Assert.InRange(Vector3.Distance(before[(int)Bone.RightHand].Position, now[(int)Bone.RightHand].Position), 0, 0.1f);
                Assert.InRange(Vector3.Distance(Gaze(before), Gaze(now)), 0, 0.25f);
                Assert.Equal(hands[1].Position, hands[0].Position);
                before = now;
            }
        }
        // Seen from the origin, (9, 2, 1) lies almost along x, so a unit gaze that has arrived has
        // an x near 1.
        Assert.InRange(Gaze(before).X, 0.9f, 1);

        static Vector3 Gaze(BonePose[] bones) => Vector3.Transform(Vector3.UnitZ, bones[(int)Bone.Head].Turn);
    }

    [Fact]
    public void A_state_is_there_at_once_reaches_its_end_and_tells_its_events_once()
    {
        var heard = new List<string>();
        animator.ClipEvent.Add(heard.Add);
        // Starting at 0.2 leaves 0.8 of half a second, 24 ticks, until the states lead back to
        // rest. The event at half the clip is passed once on the way.
        animator.CrossFade("wave", seconds: 0.1f, startTime: 0.2f);
        Assert.True(animator.IsIn("wave"));
        Assert.Equal(0.2f, animator.NormalizedTime);
        var ticks = 0;
        for (; animator.IsIn("wave") && ticks < 100; ticks++)
            world.Tick();
        Assert.InRange(ticks, 24, 26);
        Assert.Equal(["top"], heard);

        animator.Play("hurry");
        world.Tick(75);
        // 75 ticks at double rate are 2.5 passes of the one-second clip, counted on beyond 1.
        // Playing the running state again does not restart it unless a start time is given.
        animator.Play("hurry");
        Assert.InRange(animator.NormalizedTime, 2.4f, 2.5f);
        animator.Play("hurry", startTime: 0);
        Assert.Equal(0, animator.NormalizedTime);
    }

    [Fact]
    public void A_clip_that_does_not_exist_looks_like_the_plain_one_after_one_line()
    {
        var lines = new List<string>();
        void Note(LogLevel level, string line) => lines.Add(line);
        Log.Written += Note;
        animator.Play("somersault");
        // Rest comes between, so the second somersault is a real change of state and still adds no
        // line.
        animator.Play("rest");
        animator.Play("somersault");
        Log.Written -= Note;
        Assert.Single(lines, line => line.Contains("somersault"));
        Assert.Equal("somersault", animator.State);
        Assert.Equal(2, animator.Seconds);
    }

    [Fact]
    public void What_is_in_a_hand_goes_with_it()
    {
        var hand = animator.AddMarker("hand", Bone.RightHand, Body.RestOf(Bone.RightHand), Quaternion.Identity);
        var ball = new SceneObject("ball", hand).Transform;
        animator.CrossFade("wave", seconds: 0);
        var low = ball.Position;
        // 16 ticks are 0.27 seconds, just past the top at 0.25, where the hand is about 1 higher
        // than at the start.
        world.Tick(16);
        var high = ball.Position;
        Assert.True(high.Y > low.Y + 0.8f, $"The hand went from {low} to {high}");

        animator.SetBool("Lefty", true);
        var left = animator.AddMarker("other", Bone.LeftHand, Body.RestOf(Bone.LeftHand), Quaternion.Identity).Transform.Position;
        Assert.Equal(-high.X, left.X, 3);
        Assert.Equal(high.Y, left.Y, 3);
    }

    [Fact]
    public void A_clip_carries_the_figure_only_when_it_may_and_where_it_looks()
    {
        figure.Transform.Rotation = Transform.Turn(0, 90, 0);
        animator.CrossFade("walk", seconds: 0);
        world.Tick(31);
        Assert.Equal(Vector3.Zero, figure.Transform.Position);
        animator.HasRootMotion = true;
        // The 90 ticks run from second 0.52 to 2.02 and cross the loop's end twice, so travel has
        // to add up over the seam: 1.5 seconds at 2 make 3. Yaw 90 turns the clip's z into the
        // world's x.
        world.Tick(90);
        Assert.Equal(3, figure.Transform.Position.X, 2);
        Assert.Equal(0, figure.Transform.Position.Z, 2);
    }

    [Fact]
    public void Parameters_lead_from_state_to_state()
    {
        animator.Play("rest");
        world.Tick(3);
        Assert.True(animator.IsIn("rest"));
        animator.SetBool("Greet", true);
        world.Tick();
        Assert.True(animator.IsIn("wave"));
        // Greet must be off before the wave ends, or rest would lead straight back to wave.
        animator.SetBool("Greet", false);
        world.Tick(32);
        Assert.True(animator.IsIn("rest"));
    }

    [Fact]
    public void A_standing_figure_that_is_moved_takes_steps_and_does_not_slide()
    {
        world.Drawn.HasViewer = animator.KeepsFooting = true;
        animator.Play("rest");
        world.Tick(30);
        var (began, slid) = (Toes(), 0);
        for (var tick = 0; tick < 90; tick++)
        {
            var before = Toes();
            figure.Transform.Position += new Vector3(tick < 60 ? 0.03f : 0, 0, 0);
            world.Tick();
            // The foot counts as down only if it is low both before and after the tick. One that
            // merely went along with the figure would move 0.03, over the limit of 0.01.
            var isDown = MathF.Max(before.Y, Toes().Y) < began.Y + 0.005f;
            slid += isDown && Vector3.Distance(before, Toes()) > 0.01f ? 1 : 0;
        }
        Assert.Equal(0, slid);
        // 60 ticks of 0.03 make 1.8; the 30 ticks without a move leave time for the last step.
        Assert.InRange(Toes().X - began.X, 1.65f, 1.95f);

        Vector3 Toes() => figure.Transform.PointToWorld(animator.BonesBetweenTicks(1)[(int)Bone.LeftThigh + 3].Position);
    }

    [Fact]
    public void A_mistake_in_a_clip_is_named_with_its_place()
    {
        var fault = Assert.Throws<FormatException>(() => new ClipReader().Read("clip hop\nseconds 1\n0 left tail 1 2 3", "hop.clip"));
        Assert.Contains("hop.clip, line 3", fault.Message);
        Assert.Contains("tail", fault.Message);
    }
}
