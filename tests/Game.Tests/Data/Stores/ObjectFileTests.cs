/*
 * Checks the files in which the game keeps number lists and whole records. The tests save and load
 * through FileOperations or ObjectPrefsManager, and change the files in the data folder between
 * the two. A record's file is named after its kind unless a name is given, and its text names the
 * kind to create. Only kinds marked with StoredRecord may be created that way.
 */
using System.Text;
using Framework.Stores;
using Game.Data.Stores;
using Game.Launch;

namespace Game.Tests.Data.Stores;

public class ObjectFileTests
{
    public ObjectFileTests() => Startup.CreateWorld(seed: 1);

    [Fact]
    public void Numbers_of_a_match_come_back_even_from_a_file_with_bytes_too_many()
    {
        // Negative numbers and both ends of the range must survive, not only the small ones a
        // match has.
        int[] balls = [4, -1, 0, int.MinValue, int.MaxValue];
        FileOperations.SaveDataInBinary("match", balls);
        // Three bytes are less than one more int, so the reader must leave them out.
        File.AppendAllText(DataFolder.PathOf("match.bin"), "abc");
        Assert.Equal(balls, FileOperations.ReadDataFromBinary("match")!);

        FileOperations.DeleteDataFromBinary("match");
        Assert.Null(FileOperations.ReadDataFromBinary("match"));
    }

    [Fact]
    public void A_record_has_a_file_by_its_kind_or_by_its_own_name()
    {
        var store = ObjectPrefsManager.Instance;
        store.Save(new Settings { Overs = 5 });
        store.Save(new Settings { Overs = 20 }, "Cup");
        // Saving null neither deletes nor empties the file: the 5 saved before is still read
        // below.
        store.Save<Settings>(null);
        Assert.Equal((5, 20), (store.Load<Settings>()!.Overs, store.Load<Settings>("Cup")!.Overs));

        File.WriteAllText(DataFolder.PathOf("Cup.bin"), "");
        Assert.Null(store.Load<Settings>("Cup"));
        store.Delete<Settings>();
        Assert.False(store.IsPrefsFileExists<Settings>());
    }

    [Theory]
    [InlineData("CupSettings", true)]
    [InlineData("Intruder", false)]
    [InlineData("System.Diagnostics.Process, System.Diagnostics.Process", false)]
    public void A_forged_file_with_a_right_checksum_can_name_no_kind_but_a_record(string kind, bool isRead)
    {
        // With two dollar signs only double braces insert a value, so the single ones stay as
        // JSON.
        var fields = $$"""{"$kind":"{{kind}}","Overs":5}""";
        // The checksum fits the forged fields, so a refusal can only come from the kind.
        SafeFile.Write(DataFolder.PathOf("Cup.bin"), Encoding.UTF8.GetBytes($"record-1 Settings {Checksum.Of(fields)}\n{fields}"));
        Assert.Equal(isRead ? typeof(CupSettings) : null, FileOperations.ReadObjectFromBinary<Settings>("Cup")?.GetType());
    }

    [Fact]
    public void Every_record_of_the_game_can_be_read_again()
    {
        var records = typeof(FileOperations).Assembly.GetTypes()
            .Where(type => type.IsDefined(typeof(StoredRecordAttribute), inherit: false) && !type.IsAbstract);
        // CreateInstance throws for a type without a parameterless constructor, so a new record
        // that lacks one fails here.
        Assert.All(records, record => Activator.CreateInstance(record, nonPublic: true));
    }

    [StoredRecord]
    private class Settings
    {
        public int Overs;
    }

    [StoredRecord]
    private sealed class CupSettings : Settings;

    /// <summary>
    /// It derives from a marked record but has no mark of its own, and the mark must not count as
    /// inherited.
    /// </summary>
    private sealed class Intruder : Settings;
}
