/*
 * Queues a failing write before a good one; Finish has to return before the flag is read, because
 * only then are both writes done and the failure kept as a fault.
 */
using Framework.Stores;

namespace Framework.Tests.Stores;

public sealed class BackgroundWriterTests
{
    /// <summary>Whoever closes the game waits for all writes.</summary>
    [Fact]
    public void A_write_that_fails_holds_up_neither_the_next_nor_the_end_of_the_game()
    {
        var isWritten = false;
        BackgroundWriter.Write(static () => throw new InvalidOperationException("a list has changed meanwhile"));
        BackgroundWriter.Write(() => isWritten = true);
        BackgroundWriter.Finish();
        Assert.True(isWritten);
        Assert.Single(Faults.Take());
    }
}
