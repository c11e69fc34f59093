using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.App;

/// <summary>A content server on this machine: it serves what it is given and remembers what was asked for.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener = new();

    public LocalServer()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>Answers by path; anything else is answered with an error page.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    public ConcurrentQueue<string> Asked { get; } = new();

    /// <summary>Holds answers back while it is set.</summary>
    public volatile bool IsSlow;

    public void Put(string path, string text) => Files[path] = Encoding.UTF8.GetBytes(text);

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Answer(await listener.GetContextAsync());
            }
            catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        var path = context.Request.Url!.AbsolutePath.TrimStart('/');
        Asked.Enqueue(path);
        while (IsSlow)
            await Task.Delay(5);
        var found = Files.TryGetValue(path, out var content);
        context.Response.StatusCode = found ? 200 : 404;
        context.Response.Close(content ?? "<html>not here</html>"u8.ToArray(), willBlock: false);
    }
}
