/*
 * Puts itself between a player and the server, copying messages both ways through two pipes, and
 * breaks the line by chance. Open hands out the near end at once, while Carry runs on in the
 * background until the player stops or a fault is drawn. Send decides about faults on the way up,
 * and Copy brings the answers down until it is told to end.
 */
using System.Buffers;
using System.IO.Pipelines;

namespace Game.Tests.Rooms;

/// <summary>Lines to the rooms that break now and then: before something has arrived, or after that and before the answer.</summary>
internal sealed class BadLine(Func<string, IDuplexPipe> open, int seed)
{
    /// <summary>
    /// Two of the 400 numbers are faults, so on average one message in 200 breaks the line.
    /// </summary>
    private const int MessagesBetweenFaults = 400;

    private readonly Random random = new(seed);

    public IDuplexPipe Open(string token)
    {
        var server = open(token);
        var (up, down) = (new Pipe(), new Pipe());
        _ = Carry(server, up, down);
        return new Line(down.Reader, up.Writer);
    }

    private async Task Carry(IDuplexPipe server, Pipe up, Pipe down)
    {
        using var end = new CancellationTokenSource();
        var back = Copy(server.Input, down.Writer, end.Token);
        await Send(up.Reader, server.Output, end);
        // Copy may be waiting for an answer that never comes, so it is cancelled before it is
        // awaited; the ends are closed after both directions have stopped.
        await end.CancelAsync();
        await back;
        foreach (var writer in (PipeWriter[])[server.Output, down.Writer])
            await writer.CompleteAsync();
        foreach (var reader in (PipeReader[])[up.Reader, server.Input])
            await reader.CompleteAsync();
    }

    private async Task Send(PipeReader from, PipeWriter to, CancellationTokenSource end)
    {
        while (await from.ReadAsync() is { IsCompleted: false, Buffer: var message })
        {
            // On 0 the message is dropped and the server never sees it. On 1 the way back is cut
            // first and the message then delivered, so the server acts on it but its answer is
            // lost.
            var fault = Draw();
            if (fault == 0)
                return;
            if (fault == 1)
                await end.CancelAsync();
            await to.WriteAsync(message.ToArray());
            from.AdvanceTo(message.End);
            if (fault == 1)
                return;
        }
    }

    private static async Task Copy(PipeReader from, PipeWriter to, CancellationToken end)
    {
        try
        {
            while (await from.ReadAsync(end) is { IsCompleted: false, Buffer: var message })
            {
                await to.WriteAsync(message.ToArray(), end);
                from.AdvanceTo(message.End);
            }
        }
        catch (OperationCanceledException)
        {
            // The line is broken.
        }
        await to.CompleteAsync();
    }

    private int Draw()
    {
        // Several lines may draw at the same time, and Random is not made for that.
        lock (random)
            return random.Next(MessagesBetweenFaults);
    }

    private sealed record Line(PipeReader Input, PipeWriter Output) : IDuplexPipe;
}
