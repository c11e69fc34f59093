namespace Desktop.Tests;

public sealed class JoinedFoldersTests : IDisposable
{
    private static readonly Uri Home = new("http://192.168.1.5:8080/");
    private static readonly Uri Moved = new("https://cricket.example.org:8443/");

    private readonly string root = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private readonly Dictionary<Uri, string> servers = [];

    private JoinedFolders Folders => new(root, servers.GetValueOrDefault);

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void A_player_finds_his_folder_again_when_his_server_has_moved()
    {
        var old = Path.Combine(root, "192.168.1.5%3A8080");
        Directory.CreateDirectory(old);
        servers[Home] = "a1";
        Assert.Equal(old, Folders.For(Home));
        servers.Remove(Home);
        servers[Moved] = "a1";
        Assert.Equal(old, Folders.For(Moved));
        servers.Clear();
        Assert.Equal(old, Folders.For(Moved));

        // Another one is at the old address by now.
        servers[Home] = "b2";
        var other = Folders.For(Home);
        Assert.NotEqual(old, other);
        servers.Clear();
        Assert.Equal((old, other), (Folders.For(Moved), Folders.For(Home)));
    }

    /// <summary>So two games on one computer have a player each, and nobody gets at a player by his server's name.</summary>
    [Fact]
    public void A_second_address_of_a_server_that_has_not_moved_is_for_another_player()
    {
        servers[Home] = servers[Moved] = "a1";
        Assert.NotEqual(Folders.For(Home), Folders.For(Moved));
        Assert.NotEqual(Folders.For(Home), Folders.For(Moved));

        // Both find their own again when it listens at another port, whoever comes first.
        var (mine, yours) = (Folders.For(Home), Folders.For(Moved));
        var (homeNow, movedNow) = (new UriBuilder(Home) { Port = 9000 }.Uri, new UriBuilder(Moved) { Port = 9000 }.Uri);
        servers.Clear();
        servers[homeNow] = servers[movedNow] = "a1";
        Assert.Equal((mine, yours), (Folders.For(homeNow), Folders.For(movedNow)));
    }
}
