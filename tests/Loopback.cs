using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>This computer has many addresses of its own; a server sees each as another household.</summary>
internal static class Loopback
{
    public static SocketsHttpHandler From(string address) => new()
    {
        ConnectCallback = async (context, cancel) => new NetworkStream(await Connect(address, context.DnsEndPoint.Port, cancel), ownsSocket: true),
    };

    public static async Task<Socket> Connect(string address, int port, CancellationToken cancel = default)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Bind(new IPEndPoint(IPAddress.Parse(address), 0));
        await socket.ConnectAsync(IPAddress.Loopback, port, cancel);
        return socket;
    }
}
