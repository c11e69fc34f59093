using System.Collections.Concurrent;
using System.IO.Pipelines;

namespace Game.Backend;

/// <summary>The way to the server: all that the game knows of it.</summary>
/// <param name="Client">Has the server's address as its base.</param>
/// <param name="IsAwaited">
/// The game stands still until its requests are answered. That is for runs without a player, whose ticks are far faster
/// than any server: they stay repeatable, and no time-out fires by accident.
/// </param>
public sealed record ServerLink(HttpClient Client, bool IsAwaited)
{
    /// <summary>Where damaged databases of a server in this process lie now, until the player has been told.</summary>
    public ConcurrentQueue<string> KeptAside { get; init; } = [];

    /// <summary>Files that came with the game and that a server in this process can't use, until the player has been told.</summary>
    public ConcurrentQueue<string> MissedFiles { get; init; } = [];

    /// <summary>The address, when the player has named a server himself.</summary>
    public Uri? Joined { get; init; }

    private static readonly PerWorld<ServerLink?> OfWorld = new();

    /// <summary>Opens a line to the rooms of a server in this process, for the holder of a token. Without it they are reached over the network.</summary>
    public Func<string, IDuplexPipe>? OpenRoomLine { get; init; }

    /// <summary>It runs in this process, and nobody else comes there.</summary>
    public bool IsOwn => OpenRoomLine != null;

    /// <summary>Gives a link to each world that brings none. The program sets it once; without it the game is offline.</summary>
    public static Func<ServerLink>? Usual { get; set; }

    public static ServerLink? Current
    {
        get => OfWorld.Value ??= Usual?.Invoke();
        set => OfWorld.Value = value;
    }
}
