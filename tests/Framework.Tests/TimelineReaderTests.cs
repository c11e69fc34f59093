/*
 * Feeds short scene texts to a TimelineReader and checks what it keeps: the timelines by name, the
 * faults by line, and what a scene copied with "like" makes of roles and places.
 */
using System.Numerics;
using Framework.Timelines;

namespace Framework.Tests;

public sealed class TimelineReaderTests
{
    [Theory]
    [InlineData("0 man at 1")]
    [InlineData("0 man dances")]
    [InlineData("1 glide lens 20")]
    [InlineData("0 cut from 0 1 5")]
    [InlineData("like nothing")]
    [InlineData("seconds NaN")]
    public void A_fault_costs_only_its_own_scene_and_is_told_with_its_line(string line)
    {
        var reader = new TimelineReader();
        reader.Read($"scene before\nscene damaged\n{line}\n0 man at 0 0\nscene after\nseconds 2", "test.scene");
        Assert.Equal(["after", "before"], reader.Timelines.Keys.Order());
        Assert.StartsWith("test.scene, line 3", Assert.Single(reader.Faults));
    }

    [Fact]
    public void A_copy_keeps_its_places_in_the_world_and_gives_its_roles_to_others_without_changing_the_original()
    {
        var reader = new TimelineReader();
        reader.Read("scene one\nstage 10 20 turn 90\n0 man at 0 2 turn 5\n0 cut with man from 0 1 4 lens 20\nscene two\nlike one\nswap man woman", "test.scene");
        var (one, two) = (reader.Timelines["one"], reader.Timelines["two"]);
        Assert.Equal(("man", "man", "woman", "woman"), (one.Tracks[0].Role, one.Camera[0].Subject, two.Tracks[0].Role, two.Camera[0].Subject));
        // The stage at 10 20 is turned by 90, so the man's yaw of 5 becomes 95, and his place 0 2
        // turns to 2 0 and lands on 12 20.
        Assert.Equal(95, two.Tracks[0].Cues[0].Yaw);
        Assert.True(Vector3.Distance(new(12, 0, 20), two.Tracks[0].Cues[0].Place!.Value) < 0.001f);
        // The camera's eye, 0 1 4, is turned with the stage but not moved by it.
        Assert.True(Vector3.Distance(new(4, 1, 0), two.Camera[0].Eye) < 0.001f);
    }
}
