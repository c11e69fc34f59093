/*
 * Checks CommandLine.Parse on words split at spaces: an unknown option, a bad value or a missing
 * one, as in a lone "--shot", gives Wrong, while a good line gives Run and fills the options,
 * which are compared as a whole.
 */
using Desktop.Start;

namespace Desktop.Tests;

public class CommandLineTests
{
    [Theory]
    [InlineData("--nonsense")]
    [InlineData("--seed many")]
    [InlineData("--screen moon")]
    [InlineData("--shot")]
    [InlineData("--size 99999x1")]
    public void Words_that_mean_nothing_are_refused(string line) =>
        Assert.Equal(CommandLine.Outcome.Wrong, CommandLine.Parse(line.Split(' '), out _));

    [Fact]
    public void A_picture_can_be_ordered_from_the_command_line()
    {
        var outcome = CommandLine.Parse("--screen home --seed 7 --at 1.5 --shot out.png".Split(' '), out var options);
        Assert.Equal(CommandLine.Outcome.Run, outcome);
        Assert.Equal(new Options { Screen = "home", Seed = 7, At = 1.5, Shot = "out.png" }, options);
    }
}
