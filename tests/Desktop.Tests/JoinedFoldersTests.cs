using System.Text;
using Desktop.Servers;
using Framework.Stores;
using Game.Backend;
using Game.Data.Stores;
using Server;

namespace Desktop.Tests;

public sealed class JoinedFoldersTests : IDisposable
{
    private static readonly Uri Home = new("http://192.168.1.5:8080/");
    private static readonly Uri Moved = new("https://cricket.example.org:8443/");

    private readonly string root = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private readonly Dictionary<Uri, string> servers = [];

    private JoinedFolders Folders => new(root, servers.GetValueOrDefault, static (_, _) => false);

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

    /// <summary>The folder is older than the server's name, and the host has updated and moved in one go.</summary>
    [Fact]
    public async Task A_server_that_never_told_its_name_proves_that_it_knows_the_player()
    {
        using var hosted = GameServer.Listen(new(Path.Combine(root, "server.db"), ContentFolder.Root), "http://127.0.0.1:0");
        using var client = new HttpClient { BaseAddress = hosted.Address };
        client.DefaultRequestHeaders.Add("device-secret", SecretOf("known"));
        var player = new StringContent("""{"mode":"guest","device":"known"}""", Encoding.UTF8);
        (await client.PostAsync("v2/play/1/profile/register", player, TestContext.Current.CancellationToken)).EnsureSuccessStatusCode();

        var folders = new JoinedFolders(root, ServerGreeting.NameOf, ServerGreeting.Knows);
        string[] others = [FolderOf("127.0.0.1%3A1", "stranger"), FolderOf("127.0.0.1%3A2", "known", SecretOf("stranger"))];
        var begunAnew = folders.For(hosted.Address);
        Assert.DoesNotContain(begunAnew, others);
        Directory.Delete(begunAnew, recursive: true);
        var own = FolderOf("127.0.0.1%3A3", "known");
        Assert.Equal(own, folders.For(hosted.Address));

        static string SecretOf(string device) => device.PadRight(64, '0');

        string FolderOf(string place, string device, string? secret = null)
        {
            var folder = Path.Combine(root, place);
            var kept = new PreferenceStore(Path.Combine(folder, Preferences.FileName));
            kept.Set(Credentials.DeviceKey, device);
            kept.Set(Credentials.SecretKey, secret ?? SecretOf(device));
            Assert.True(kept.Flush());
            return folder;
        }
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
