namespace Game.Backend;

/// <summary>The exchanges that are under way. Each is handed back exactly once, on the game's own thread.</summary>
internal sealed class OpenTransfers
{
    public const int MostSeconds = 20;

    private readonly List<Open> open = [];

    public bool IsEmpty => open.Count == 0;

    /// <param name="client">None when there is no way to the server.</param>
    public void Start(HttpClient? client, HttpRequestMessage request, Task after, Action<Transfer> done)
    {
        var giveUp = new CancellationTokenSource();
        var running = client == null
            ? Task.FromResult(Transfer.Failed(GWException.NoNetwork()))
            : Task.Run(async () =>
            {
                await after;
                return await Transfer.Run(client, request, giveUp.Token);
            });
        open.Add(new(running, giveUp, Clocks.Screen.Now + MostSeconds, done));
    }

    /// <summary>Hands back what has ended. What is started meanwhile waits for the next call.</summary>
    /// <param name="wait">Stands still until all have ended.</param>
    public void Deliver(bool wait)
    {
        for (int index = 0, left = open.Count; left > 0; left--)
        {
            var next = open[index];
            if (!wait && !next.Running.IsCompleted && Clocks.Screen.Now < next.Latest)
            {
                index++;
                continue;
            }
            open.RemoveAt(index);
            End(next, wait);
        }
    }

    private static void End(Open transfer, bool wait)
    {
        var outcome = transfer.Running.Wait(TimeSpan.FromSeconds(wait ? MostSeconds : 0))
            ? transfer.Running.Result
            : Transfer.Failed(GWException.ServerError($"Server error: no answer within {MostSeconds} seconds"));
        transfer.GiveUp.Cancel();
        World.Current.Guard("A reply of the server", () => transfer.Done(outcome));
    }

    private sealed record Open(Task<Transfer> Running, CancellationTokenSource GiveUp, double Latest, Action<Transfer> Done);
}
