using System.Runtime.CompilerServices;
using Framework.Stores;
using Game.Backend;
using Server;

namespace Tests;

/// <summary>
/// One real server for all the worlds of a test run or a measurement, started when the first needs it. Each world is a new
/// machine to it, and so a new guest. A test that throws a switch of the server starts its own.
/// </summary>
internal static class SharedServer
{
    private static readonly Lazy<ServerLink> Link = new(static () =>
    {
        var server = GameServer.StartInProcess(new(DataFolder.PathOfTemporary("server.db"), ContentFolder.Root));
        return new(server.CreateClient(), IsAwaited: true) { OpenRoomLine = server.OpenRoomLine };
    });

    [ModuleInitializer]
    internal static void Offer() => ServerLink.Usual = static () => Link.Value;
}
