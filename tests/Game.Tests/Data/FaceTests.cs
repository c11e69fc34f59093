/*
 * Checks profile pictures against a local server: the default shows at once, and the player's own
 * replaces it only after a download. Show makes a picture and asks the store to fill it; Tick
 * moves the world on while the test waits.
 */
using Framework;
using Framework.Ui;
using Game.Tests.App;

namespace Game.Tests.Data;

public sealed class FaceTests : IDisposable
{
    private static readonly byte[] Photo = [0xFF, 0xD8, 1, 2, 3];

    private readonly GameTables tables = new();
    private readonly LocalServer network = new();

    public void Dispose()
    {
        network.Dispose();
        tables.Dispose();
    }

    [Fact]
    public void A_player_shows_his_own_picture_once_it_is_here_and_the_default_one_otherwise()
    {
        network.Files["7/large"] = Photo;
        tables.Store._ProfilePictureAddress = network.Address + "{0}/large";
        var known = Show("7");
        var unknown = Show("8");
        var nobody = Show("");
        Assert.Equal("nobody", known.Source);
        // Tick returns true so that it can drive the world within the polled condition. Exactly
        // two requests are expected, for 7 and 8: an empty id asks for nothing.
        Assert.True(SpinWait.SpinUntil(() => Tick() && known.Source != "nobody" && network.Asked.Count == 2, TimeSpan.FromSeconds(10)));
        Assert.Equal(Photo, File.ReadAllBytes(known.Source!));
        Assert.Equal(("nobody", "nobody"), (unknown.Source, nobody.Source));
    }

    private static bool Tick()
    {
        World.Current.Tick();
        return true;
    }

    private Picture Show(string id)
    {
        var picture = new Picture();
        tables.Store.DisplayProfilePic(picture, "nobody", isUser: false, id);
        return picture;
    }
}
