namespace Server;

/// <param name="DatabasePath">Is made when it isn't there.</param>
/// <param name="ContentFolder">The game's content: the server reads the store's tables and its own folder in it.</param>
public sealed record ServerOptions(string DatabasePath, string ContentFolder)
{
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Hears where a damaged database lies now.</summary>
    public Action<string> SetAside { get; init; } = static _ => { };

    /// <summary>Hears which of the host's own files can't be used, such as "server/Calendar.json".</summary>
    public Action<string> MissFile { get; init; } = static _ => { };

    /// <summary>Hears what goes wrong. No line holds a secret.</summary>
    public Action<string> Complain { get; init; } = Console.Error.WriteLine;
}
