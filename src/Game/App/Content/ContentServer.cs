namespace Game.App.Content;

/// <summary>Fetches files from the content server. Nothing here throws into the game: what doesn't arrive is nothing.</summary>
internal sealed class ContentServer : IDisposable
{
    private const int MostBytes = 32 * 1024 * 1024;

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    private readonly HttpClient client = new() { Timeout = LongestWait, MaxResponseContentBufferSize = MostBytes };

    /// <summary>Starts a download; its result is the content, or nothing when it failed.</summary>
    public Task<byte[]?> Get(string address) => Task.Run(async () =>
    {
        try
        {
            return await client.GetByteArrayAsync(new Uri(address));
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or UriFormatException or InvalidOperationException)
        {
            Log.Warning($"{address} doesn't arrive: {fault.Message}");
            return null;
        }
    });

    /// <summary>Ends what is still on its way.</summary>
    public void Dispose() => client.Dispose();
}
