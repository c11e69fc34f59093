using Framework;
using Framework.Stores;

namespace Desktop.Servers;

/// <summary>
/// Finds the player's folder for a server that he joins. Each server has its own: ids, secrets and unsent writes of one mean nothing
/// to another, and must not reach it. A server is known by the name that it has drawn for itself, wherever it has moved.
/// </summary>
/// <param name="root">Holds the folders.</param>
/// <param name="ask">Gets a server's name; none when nobody answers there.</param>
/// <param name="isKnown">The server there proves that it has met the player of a folder.</param>
public sealed class JoinedFolders(string root, Func<Uri, string?> ask, Func<Uri, string, bool> isKnown)
{
    /// <summary>The name and the last address, a line each.</summary>
    private const string Note = "server";

    public string For(Uri address)
    {
        var (name, known) = (ask(address), Known());
        var home = known.Find(home => IsSamePlace(home.Address, address) && (name == null || home.Name == null || home.Name == name))
            ?? known.OrderByDescending(home => home.Address.Host == address.Host)
                .FirstOrDefault(home => name != null && IsOf(home, name, address) && HasMoved(home, name));
        var folder = home?.Folder ?? Unused(PlaceOf(address), name);
        if (name != null)
            Remember(folder, name, address);
        return folder;
    }

    private static string PlaceOf(Uri address) => Uri.EscapeDataString(address.Authority + address.AbsolutePath.TrimEnd('/'));

    private static bool IsSamePlace(Uri one, Uri other) => PlaceOf(one) == PlaceOf(other);

    private static Home Read(string folder)
    {
        try
        {
            if (File.ReadAllLines(Path.Combine(folder, Note)) is [var name, var address] && Uri.TryCreate(address, UriKind.Absolute, out var last))
                return new(folder, name, last);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The server there has never told its name.
        }
        var place = Uri.UnescapeDataString(Path.GetFileName(folder));
        return new(folder, null, new("http://" + place), new("https://" + place));
    }

    private static void Remember(string folder, string name, Uri address)
    {
        try
        {
            FolderClaim.Make(folder);
            File.WriteAllLines(Path.Combine(folder, Note), [name, address.AbsoluteUri]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Where the server was last can't be noted: {fault.Message}");
        }
    }

    /// <summary>The one that was there last comes first.</summary>
    private List<Home> Known() =>
        Directory.Exists(root) ? [.. Directory.GetDirectories(root).OrderByDescending(static folder => File.GetLastWriteTimeUtc(Path.Combine(folder, Note))).Select(Read)] : [];

    // A folder may be older than the names of servers.
    private bool IsOf(Home home, string name, Uri address) => home.Name == name || (home.Name == null && isKnown(address, home.Folder));

    // While it still answers at the old address, the new one is another way there, for another player, or somebody who only uses its name.
    private bool HasMoved(Home home, string name) => home.Addresses.All(address => ask(address) != name);

    private string Unused(string place, string? name)
    {
        var folder = Path.Combine(root, place);
        return name != null && Directory.Exists(folder) ? $"{folder}-{name}" : folder;
    }

    /// <param name="Addresses">The last one. Where only the folder tells it, it may have been of either kind.</param>
    private sealed record Home(string Folder, string? Name, params Uri[] Addresses)
    {
        public Uri Address => Addresses[0];
    }
}
