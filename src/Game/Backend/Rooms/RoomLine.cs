using System.Collections.Concurrent;
using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR.Client;
using Wire;

namespace Game.Backend;

/// <summary>
/// One connection to the server's rooms. It lives on other threads; the game hears of all that happens on it in one order,
/// when it asks with <see cref="Deliver"/>.
/// </summary>
internal sealed class RoomLine
{
    public const int NoAnswer = -1;

    private const double MostSeconds = 10;

    private readonly HubConnection connection;
    private readonly Channel<(string Command, object?[] Arguments)> outgoing = Channel.CreateUnbounded<(string, object?[])>();
    private readonly BlockingCollection<Action> news = [];
    private readonly CancellationTokenSource end = new();
    private readonly Dictionary<int, (Action<int> Answered, double Latest)> open = [];
    private readonly Action<RoomReport> heard;
    private readonly Action down;
    private int lastNumber;
    private bool isConnecting = true;
    private bool isEnding;

    /// <param name="up">Commands may be sent from then on.</param>
    /// <param name="down">It never came up, or is lost. It is told once, after everything else.</param>
    public RoomLine(HubConnection connection, Action up, Action<RoomReport> heard, Action down)
    {
        (this.connection, this.heard, this.down) = (connection, heard, down);
        connection.On<RoomReport>("Told", report => news.Add(() => Hear(report)));
        connection.Closed += _ => end.CancelAsync();
        _ = Task.Run(() => Run(() =>
        {
            isConnecting = false;
            up();
        }));
    }

    /// <param name="answered">Gets how it went, or <see cref="NoAnswer"/>.</param>
    public void Send(string command, Action<int> answered, params object?[] arguments)
    {
        open.Add(++lastNumber, (answered, Clocks.Screen.Now + MostSeconds));
        outgoing.Writer.TryWrite((command, [lastNumber, .. arguments]));
    }

    /// <summary>Tells the game what has happened since the last call.</summary>
    /// <param name="wait">Stands still until every command is answered.</param>
    public void Deliver(bool wait)
    {
        while (news.TryTake(out var next, wait && (isConnecting || isEnding || open.Count > 0) ? TimeSpan.FromSeconds(MostSeconds) : TimeSpan.Zero))
            World.Current.Guard("News from a room", next);
        foreach (var (number, (answered, latest)) in open.ToList())
            if (Clocks.Screen.Now >= latest && open.Remove(number))
                answered(NoAnswer);
    }

    /// <summary>As if a wire were pulled.</summary>
    public void Cut()
    {
        isEnding = true;
        end.Cancel();
    }

    /// <summary>After what was sent has gone out. Nobody hears of it any more.</summary>
    public void Close() => outgoing.Writer.TryComplete();

    private async Task Run(Action isUp)
    {
        try
        {
            // A server that takes the call may still say nothing.
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
            patience.CancelAfter(TimeSpan.FromSeconds(MostSeconds));
            await connection.StartAsync(patience.Token);
            news.Add(isUp);
            await foreach (var (command, arguments) in outgoing.Reader.ReadAllAsync(end.Token))
                await connection.SendCoreAsync(command, arguments, end.Token);
        }
        catch (Exception fault)
        {
            Log.Info($"The line to the rooms ends: {fault.Message}");
        }
        await connection.DisposeAsync();
        news.Add(End);
    }

    private void Hear(RoomReport report)
    {
        if (report.News != News.Answered)
            heard(report);
        else if (open.Remove(report.Number, out var command))
            command.Answered(report.Code);
    }

    private void End()
    {
        isConnecting = isEnding = false;
        var unanswered = open.Values.ToList();
        open.Clear();
        unanswered.ForEach(static command => command.Answered(NoAnswer));
        down();
    }
}
