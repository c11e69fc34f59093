using Framework;
using Framework.Stores;
using Game.Data.Stores;

namespace Desktop.Servers;

/// <summary>
/// Finds the player's folder for a server that he joins. Each server has its own: ids, secrets and unsent writes of one mean nothing
/// to another, and must not reach it. A server is known by the name that it has drawn for itself, wherever it has moved.
/// </summary>
/// <param name="root">Holds the folders.</param>
/// <param name="ask">Gets a server's name within so many seconds; none when nobody answers there.</param>
/// <param name="isKnown">The server there proves that it has met the player of a folder.</param>
public sealed class JoinedFolders(string root, Func<Uri, int, string?> ask, Func<Uri, string, bool> isKnown)
{
    /// <summary>The server's name and all addresses at which it was joined, a line each, the last one first.</summary>
    private const string Note = "server";

    private const int Patience = 4;

    /// <summary>The address tells the folder as well, and until then the player sees no window.</summary>
    private const int PatienceAtKnownPlace = 1;

    private const int LongestTurn = 10_000;
    private const int BetweenLooks = 50;

    /// <returns>None when another game is in the folder.</returns>
    public FolderClaim? Claim(Uri address)
    {
        // Two games that start together after a move would both take the same player.
        using var turn = WaitForTurn();
        var known = Known();
        var name = ask(address, known.Exists(home => home.HasPlayed && home.IndexOf(address) >= 0) ? PatienceAtKnownPlace : Patience);
        var home = Find(known, address, name);
        var claim = FolderClaim.Take(home?.Folder ?? Unused(address, name));
        if (claim != null && name != null)
            Remember(claim.Folder, name, [address, .. home?.Noted.Where(other => other != address) ?? []]);
        return claim;
    }

    private static string PlaceOf(Uri address) => Uri.EscapeDataString(address.Authority + address.AbsolutePath.TrimEnd('/'));

    private static Home Read(string folder)
    {
        string[] lines = [];
        try
        {
            lines = File.ReadAllLines(Path.Combine(folder, Note));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The server there has never told its name.
        }
        var name = lines.FirstOrDefault();
        var noted = Addresses(lines.Skip(1));
        // The folder is named after the first address, which doesn't tell of which kind it was.
        var first = Uri.UnescapeDataString(Path.GetFileName(folder));
        if (name != null && first.EndsWith("-" + name, StringComparison.Ordinal))
            first = first[..^(name.Length + 1)];
        var unnoted = Addresses(["http://" + first, "https://" + first]).Where(address => !noted.Exists(other => PlaceOf(other) == PlaceOf(address)));
        return new(folder, name, noted, [.. noted, .. unnoted], Keyring.HasPlayed(folder));
    }

    private static List<Uri> Addresses(IEnumerable<string> texts) =>
        [.. texts.Select(static text => Uri.TryCreate(text, UriKind.Absolute, out var address) ? address : null).OfType<Uri>()];

    private static void Remember(string folder, string name, IEnumerable<Uri> addresses)
    {
        try
        {
            File.WriteAllLines(Path.Combine(folder, Note), [name, .. addresses.Select(static address => address.AbsoluteUri)]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Where the server was last can't be noted: {fault.Message}");
        }
    }

    private FolderClaim? WaitForTurn()
    {
        for (var waited = 0; waited < LongestTurn; waited += BetweenLooks)
        {
            if (FolderClaim.Take(root) is { } turn)
                return turn;
            Thread.Sleep(BetweenLooks);
        }
        return null;
    }

    /// <summary>The one that was there last comes first.</summary>
    private List<Home> Known() =>
        Directory.Exists(root) ? [.. Directory.GetDirectories(root).OrderByDescending(static folder => File.GetLastWriteTimeUtc(Path.Combine(folder, Note))).Select(Read)] : [];

    /// <summary>A folder in which nobody has played comes last: one is left where the server didn't answer yet.</summary>
    private Home? Find(List<Home> known, Uri address, string? name)
    {
        var here = known.Where(home => home.IndexOf(address) >= 0 && (name == null || home.Name == null || home.Name == name))
            .OrderByDescending(static home => home.HasPlayed).ThenByDescending(home => name != null && home.Name == name).ThenBy(home => home.IndexOf(address))
            .FirstOrDefault();
        if (name == null || here is { HasPlayed: true })
            return here;
        var moved = known.OrderByDescending(static home => home.HasPlayed).ThenByDescending(home => home.Addresses.Exists(other => other.Host == address.Host))
            .FirstOrDefault(home => home != here && IsOf(home, name, address) && HasMoved(home, name));
        return moved is { HasPlayed: true } ? moved : here ?? moved;
    }

    // A folder may be older than the names of servers.
    private bool IsOf(Home home, string name, Uri address) => home.Name == name || (home.Name == null && isKnown(address, home.Folder));

    // While it still answers at an old address, the new one is another way there, for another player, or somebody who only uses its name.
    private bool HasMoved(Home home, string name) =>
        home.Addresses.AsParallel().WithDegreeOfParallelism(Math.Clamp(home.Addresses.Count, 1, 64)).All(address => ask(address, Patience) != name);

    private string Unused(Uri address, string? name)
    {
        var folder = Path.Combine(root, PlaceOf(address));
        return name != null && Directory.Exists(folder) ? $"{folder}-{name}" : folder;
    }

    /// <param name="Noted">All at which it was joined by its name, the last one first.</param>
    /// <param name="Addresses">With the one after which the folder is named.</param>
    /// <param name="HasPlayed">There is a player who would miss it.</param>
    private sealed record Home(string Folder, string? Name, List<Uri> Noted, List<Uri> Addresses, bool HasPlayed)
    {
        public int IndexOf(Uri address) => Addresses.FindIndex(other => PlaceOf(other) == PlaceOf(address));
    }
}
