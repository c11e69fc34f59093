/*
 * Checks the typed preferences that the game lays over the plain store. The value of OTHER_USER in
 * that store selects the account, so the tests switch accounts by setting it directly. Other tests
 * cover flags, records kept as text, and values that must outlast a restart on the same data
 * folder.
 */
using Framework.Stores;
using Game.Data.Stores;
using Game.Launch;

namespace Game.Tests.Data.Stores;

public class PlayerPrefsPlusTests
{
    public PlayerPrefsPlusTests() => Startup.CreateWorld(seed: 1);

    [Fact]
    public void Each_account_has_its_own_values_and_the_device_keeps_its_own()
    {
        PlayerPrefsPlus.SetInt("KEY_LEVEL", 3);
        Preferences.Store.Set("OTHER_USER", "4711");
        Assert.False(PlayerPrefsPlus.HasKey("KEY_LEVEL"));
        PlayerPrefsPlus.SetInt("KEY_LEVEL", 9);
        // Written under account 4711 but read below under the empty one, so this key belongs to
        // the device.
        PlayerPrefsPlus.SetString("UDID", "device");

        Preferences.Store.Set("OTHER_USER", "");
        Assert.Equal((3, "device"), (PlayerPrefsPlus.GetInt("KEY_LEVEL"), PlayerPrefsPlus.GetString("UDID")));

        Preferences.Store.Set("OTHER_USER", "4711");
        // Called under 4711, it also resets OTHER_USER. The check that follows therefore looks at
        // the empty account, whose level 3 must be gone as well.
        PlayerPrefsPlus.DeleteAll();
        Assert.False(PlayerPrefsPlus.HasKey("KEY_LEVEL") || PlayerPrefsPlus.HasKey("UDID"));
        Assert.Equal("", Preferences.Store.Get("OTHER_USER", ""));
    }

    [Fact]
    public void Flags_are_the_numbers_0_and_1()
    {
        PlayerPrefsPlus.SetBool("on", true);
        // A stored 2 is no flag and reads as false even with a default of true; the default counts
        // only for an absent key.
        PlayerPrefsPlus.SetInt("two", 2);
        Assert.Equal(1, PlayerPrefsPlus.GetInt("on"));
        Assert.Equal((false, true), (PlayerPrefsPlus.GetBool("two", defaultValue: true), PlayerPrefsPlus.GetBool("absent", defaultValue: true)));
    }

    [Fact]
    public void A_damaged_record_counts_as_absent_and_is_kept_aside()
    {
        PlayerPrefsPlus.SetObject("cards", new List<string> { "Ravlo" });
        Assert.Equal(["Ravlo"], PlayerPrefsPlus.GetObject<List<string>>("cards")!);

        PlayerPrefsPlus.SetString("cards", "rubbish");
        // This read does the moving: the caller gets the default, and the bad text goes to
        // "cards.damaged".
        Assert.Equal(["default"], PlayerPrefsPlus.GetObject("cards", new List<string> { "default" }));
        Assert.False(PlayerPrefsPlus.HasKey("cards"));
        Assert.Equal("rubbish", PlayerPrefsPlus.GetString("cards.damaged"));
    }

    [Fact]
    public void What_a_tick_changed_is_there_after_a_restart()
    {
        var world = Startup.CreateWorld(seed: 1);
        PlayerPrefsPlus.SetFloat("volume", 0.5f);
        world.Tick();
        // The second world opens on the same folder, so the value must have reached the disk by
        // the end of the tick.
        Startup.CreateWorld(seed: 2, DataFolder.Root);
        Assert.Equal(0.5f, PlayerPrefsPlus.GetFloat("volume"));
    }
}
