/*
 * Checks which folder, and so which player, a game gets when it joins a server by some address.
 * Most tests fill the servers dictionary to say which name answers where, then claim a folder
 * through Join and compare paths. JoinedFolders is made anew for nearly every claim, so what it
 * remembers has to come from the disk under root. One test asks a real server instead, and the
 * last one covers Habits, which carries settings from one folder to another.
 */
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
    /// <summary>
    /// Maps an address to the name of the server that answers there. An address that is missing
    /// stands for a server that can't be reached.
    /// </summary>
    private readonly Dictionary<Uri, string> servers = [];

    /// <summary>
    /// The answer to whether a server knows a folder's player, the same for whichever server and
    /// folder is asked about.
    /// </summary>
    private bool isPlayerKnown;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void A_player_finds_his_folder_again_when_his_server_has_moved()
    {
        // The folder is named after host and port, with the colon escaped, and is still empty. The
        // first Join finds it by that name alone; after the move only the server's name "a1" can
        // lead to it.
        var old = FolderOf("192.168.1.5%3A8080");
        servers[Home] = "a1";
        Assert.Equal(old, Join(Home));
        servers.Remove(Home);
        servers[Moved] = "a1";
        Assert.Equal(old, Join(Moved));
        servers.Clear();
        // Nothing answers now, so the address must have been noted in the folder by the Join
        // before.
        Assert.Equal(old, Join(Moved));

        // Another one is at the old address by now.
        servers[Home] = "b2";
        var other = Join(Home);
        Assert.NotEqual(old, other);
        servers.Clear();
        // Even with no server in reach, each address leads to the folder last joined through it:
        // the public one to the old player, the home one to the newcomer.
        Assert.Equal((old, other), (Join(Moved), Join(Home)));
    }

    /// <summary>At home he joins in the network there, elsewhere by the public address, which at home answers as well.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_joins_by_two_addresses_in_turn_stays_the_same_player(bool isNoteOlder)
    {
        servers[Home] = "a1";
        var own = Join(Home);
        servers.Remove(Home);
        servers[Moved] = "a1";
        Assert.Equal(own, Join(Moved));
        // Once only the last address was noted.
        if (isNoteOlder)
            File.WriteAllLines(Path.Combine(own, "server"), ["a1", Moved.AbsoluteUri]);
        // With the older note, the home address is no longer written down in the folder, though
        // its server's name still is.
        servers[Home] = "a1";
        Assert.Equal((own, own), (Join(Home), Join(Moved)));
    }

    /// <summary>He tries the new address before the server answers there, looks at what comes, and is told later that it runs now.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_first_try_in_vain_leaves_nothing_that_hides_the_player(bool hasSignedInAfterAll)
    {
        servers[Home] = "a1";
        var own = Join(Home);
        // Gives the first folder a player with some progress, against which the one from the vain
        // try has to stand back.
        HasPlayed(own);
        servers.Clear();
        var tried = Join(Moved);
        // With no answer there is no name to compare, so the new address can't yet be tied to the
        // old folder.
        Assert.NotEqual(own, tried);
        if (hasSignedInAfterAll)
            Keep(tried, static kept => kept.Set(GWUser.KEY_NIMBO_ID, "12"));
        servers[Moved] = "a1";
        // Both folders could now be meant: one was tried at this very address, the other belongs
        // to "a1". The one that was played in must win, even if the other has an id of its own by
        // now.
        Assert.Equal(own, Join(Moved));
        servers.Clear();
        Assert.Equal(own, Join(Moved));
    }

    [Fact]
    public async Task Two_games_that_start_together_after_a_move_find_a_player_each()
    {
        servers[Home] = servers[Moved] = "a1";
        // Both addresses answer at the same time, so the same name gives two folders here, not
        // one.
        string[] players = [Join(Home), Join(Moved)];
        Uri[] now = [new("http://10.0.0.1:8080/"), new("http://10.0.0.2:8080/")];
        servers.Clear();
        servers[now[0]] = servers[now[1]] = "a1";
        // The 20 ms pause makes the two searches overlap. Each task has its own JoinedFolders, so
        // only something outside these objects can keep both from taking the same folder.
        var claims = await Task.WhenAll(now.Select(address => Task.Run(() => Folders(slowly: true).Claim(address))));
        // Which game gets which player is left open, so both sides are sorted before they are
        // compared.
        Assert.Equal(players.Order(), claims.Select(static claim => claim?.Folder).Order());
        // A third can't get at either.
        Assert.Null(Folders().Claim(now[0]));
        Array.ForEach(claims, static claim => claim?.Dispose());
    }

    /// <summary>The folder is older than the server's name, and the host has updated and moved in one go.</summary>
    [Fact]
    public async Task A_server_that_never_told_its_name_proves_that_it_knows_the_player()
    {
        // Port 0 lets the system choose a free one, so the address is taken from the running
        // server.
        using var hosted = GameServer.Listen(new(Path.Combine(root, "server.db"), ContentFolder.Root), "http://127.0.0.1:0");
        using var client = new HttpClient { BaseAddress = hosted.Address };
        client.DefaultRequestHeaders.Add("device-secret", SecretOf("known"));
        var player = new StringContent("""{"mode":"guest","device":"known"}""", Encoding.UTF8);
        (await client.PostAsync("v2/play/1/profile/register", player, TestContext.Current.CancellationToken)).EnsureSuccessStatusCode();

        var folders = new JoinedFolders(root, ServerGreeting.NameOf, ServerGreeting.Knows);
        // Neither may be taken: the first holds a device that was never registered, the second the
        // right device with a wrong secret. Both have the server's host in their names, with
        // another port.
        string[] others = [FolderWith("127.0.0.1%3A1", "stranger"), FolderWith("127.0.0.1%3A2", "known", SecretOf("stranger"))];
        var begunAnew = Join(hosted.Address, folders);
        Assert.DoesNotContain(begunAnew, others);
        // It would otherwise be found again for this address, and the search among the older
        // folders would not be put to the test.
        Directory.Delete(begunAnew, recursive: true);
        var own = FolderWith("127.0.0.1%3A3", "known");
        Assert.Equal(own, Join(hosted.Address, folders));

        static string SecretOf(string device) => device.PadRight(64, '0');

        string FolderWith(string place, string device, string? secret = null)
        {
            var folder = FolderOf(place);
            Keep(folder, kept =>
            {
                kept.Set(Credentials.DeviceKey, device);
                kept.Set(Credentials.SecretKey, secret ?? SecretOf(device));
            });
            return folder;
        }
    }

    /// <summary>So two games on one computer have a player each, and nobody gets at a player by his server's name.</summary>
    [Fact]
    public void A_second_address_of_a_server_that_has_not_moved_is_for_another_player()
    {
        servers[Home] = servers[Moved] = "a1";
        Assert.NotEqual(Join(Home), Join(Moved));
        // Asked again because the folders exist by now: the first pair was new, this one has to be
        // found and still kept apart.
        Assert.NotEqual(Join(Home), Join(Moved));

        // Both find their own again when it listens at another port, whoever comes first.
        var (mine, yours) = (Join(Home), Join(Moved));
        var (homeNow, movedNow) = (new UriBuilder(Home) { Port = 9000 }.Uri, new UriBuilder(Moved) { Port = 9000 }.Uri);
        servers.Clear();
        servers[homeNow] = servers[movedNow] = "a1";
        // Both new addresses give the name "a1", so the name can't tell the players apart; the
        // hosts, which stayed the same, still can.
        Assert.Equal((mine, yours), (Join(homeNow), Join(movedNow)));
    }

    /// <summary>It was joined by HTTPS, which the folder's name doesn't tell, and still answers there.</summary>
    [Fact]
    public void An_older_folder_is_left_alone_as_well_while_its_server_has_not_moved()
    {
        var old = FolderOf("cricket.example.org%3A8443");
        // The server would vouch for the player, yet the folder must not go to whoever joins by
        // the home address while the old one answers.
        isPlayerKnown = true;
        servers[Home] = servers[Moved] = "a1";
        Assert.NotEqual(old, Join(Home));
        Assert.Equal(old, Join(Moved));
    }

    [Fact]
    public void A_new_folder_takes_over_how_the_own_game_sounds_and_is_steered_and_keeps_what_is_changed_there()
    {
        var (own, joined) = (FolderOf("own"), FolderOf("joined"));
        Keep(own, static kept =>
        {
            kept.Set("OTHER_USER", "_club");
            kept.Set("KEY_VOLUME_MUSIC", 1f);
            kept.Set("KEY_VOLUME_MUSIC_club", 0.2f);
            kept.Set("KEY_FULL_SCREEN", 1);
            kept.Set(Credentials.SecretKey, "mine");
        });
        Habits.Take(own, joined);
        // The volume is 0.2 and not 1, because the value with the suffix "_club" belongs to the
        // user in charge. Full screen has no such value and comes from the plain key. The secret
        // stays behind, or the joined game would carry the own game's credentials.
        Assert.Equal((0.2f, 1, ""), Taken());
        Keep(joined, static kept => kept.Set("KEY_VOLUME_MUSIC", 0.5f));
        Habits.Take(own, joined);
        // A second Take must not put 0.2 back over what was changed in the joined folder.
        Assert.Equal((0.5f, 1, ""), Taken());

        (float, int, string) Taken() => PreferenceStore.Look(Path.Combine(joined, Preferences.FileName)) is var kept
            ? (kept.Get("KEY_VOLUME_MUSIC", 1f), kept.Get("KEY_FULL_SCREEN", 0), kept.Get(Credentials.SecretKey, ""))
            : default;
    }

    /// <summary>
    /// The change must be on disk before a test goes on, as folders are judged by their files;
    /// hence the check of Flush.
    /// </summary>
    private static void Keep(string folder, Action<PreferenceStore> change)
    {
        var kept = new PreferenceStore(Path.Combine(folder, Preferences.FileName));
        change(kept);
        Assert.True(kept.Flush());
    }

    private static void HasPlayed(string folder) => Keep(folder, static kept =>
    {
        kept.Set(GWUser.KEY_NIMBO_ID, "11");
        kept.Set("KEY_LEGENDARY_FTUE_COMPLETE_NEW_V3", 1);
    });

    private string FolderOf(string place) => Directory.CreateDirectory(Path.Combine(root, place)).FullName;

    private JoinedFolders Folders(bool slowly = false) => new(root, (address, _) =>
    {
        if (slowly)
            Thread.Sleep(20);
        return servers.GetValueOrDefault(address);
    }, (_, _) => isPlayerKnown);

    /// <summary>
    /// Gives the folder free again on return, so one test can join many times in turn. A test that
    /// needs folders to stay taken calls Claim itself.
    /// </summary>
    private string Join(Uri address, JoinedFolders? folders = null)
    {
        using var claim = (folders ?? Folders()).Claim(address);
        Assert.NotNull(claim);
        return claim.Folder;
    }
}
