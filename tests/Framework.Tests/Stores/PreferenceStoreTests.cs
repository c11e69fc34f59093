/*
 * Writes preferences, opens the same file with a fresh store and compares, so that values come
 * from the disk and not from memory. Other tests put a folder, a reader, foreign text or damage in
 * the way and check what survives. Each test has its own temporary folder, removed by Dispose.
 */
using Framework.Stores;

namespace Framework.Tests.Stores;

public sealed class PreferenceStoreTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    /// <summary>
    /// Hides the System.IO class of the same name, which is why that one is written out in full
    /// below.
    /// </summary>
    private string File => Path.Combine(folder.Path, "preferences");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Values_of_every_kind_survive_the_run()
    {
        // Tabs and line breaks divide the entries of the file, so they must be escaped in texts
        // and keys alike; the backslashes check that the escaping itself can be undone.
        string[] texts = ["", "two\nlines\tand a tab", @"C:\new\table \b \\n", "रन", "= - i"];
        var store = new PreferenceStore(File);
        for (var index = 0; index < texts.Length; index++)
            store.Set($"text\t{index}", texts[index]);
        store.Set("whole", int.MinValue);
        store.Set("real", 0.1f);
        store.Set("gone", 1);
        store.Flush();
        // The value is already in the file, so the deletion has to be stored as well or it would
        // come back.
        store.Delete("gone");
        store.Flush();

        store = new PreferenceStore(File);
        Assert.Equal(texts, texts.Select((_, index) => store.Get($"text\t{index}", "lost")));
        Assert.Equal((int.MinValue, 0.1f, false), (store.Get("whole", 0), store.Get("real", 0f), store.Has("gone")));
        // A number asked for as text gives the fallback and is not converted.
        Assert.Equal("other", store.Get("whole", "other"));

        store.DeleteAll();
        store.Set("new", 5);
        store.Flush();
        store = new PreferenceStore(File);
        Assert.Equal((5, false), (store.Get("new", 0), store.Has("whole")));
    }

    [Fact]
    public void A_value_that_changes_for_ever_does_not_fill_the_disk()
    {
        var store = new PreferenceStore(File);
        for (var turn = 0; turn < 20_000; turn++)
        {
            store.Set("turn", turn);
            store.Flush();
        }
        // Key and digits alone would come to about 169,000 bytes if each flush only added to the
        // file, so old entries must be cleared away in between.
        Assert.InRange(new FileInfo(File).Length, 1, 100_000);
        Assert.Equal(19_999, new PreferenceStore(File).Get("turn", 0));
    }

    [Fact]
    public async Task Values_are_brought_to_the_disk_while_others_are_written()
    {
        var store = new PreferenceStore(File);
        var secured = new List<Task>();
        for (var turn = 0; turn < 300; turn++)
        {
            store.Set("turn", turn);
            Assert.True(store.Flush());
            // Flush answers at once, while Secure gives a task to await; further sets and flushes
            // go on before the earlier tasks are done.
            secured.Add(store.Secure());
        }
        await Task.WhenAll(secured);
        // With nothing new since the last one, there is nothing to wait for.
        Assert.True(store.Secure().IsCompleted);
        Assert.Equal(299, new PreferenceStore(File).Get("turn", 0));
    }

    [Fact]
    public void What_a_full_disk_refuses_is_written_later()
    {
        // A folder stands where the file should be.
        Directory.CreateDirectory(File);
        var store = new PreferenceStore(File);
        store.Set("first", 1);
        Assert.False(store.Flush());
        store.Set("second", 2);
        // A refused flush must keep its values pending: the later successful one has to write
        // first as well as second.
        Assert.False(store.Flush());
        Directory.Delete(File);
        Assert.True(store.Flush());
        store = new PreferenceStore(File);
        Assert.Equal((1, 2), (store.Get("first", 0), store.Get("second", 0)));
    }

    [Fact]
    public void A_program_that_reads_the_file_keeps_nothing_out_of_it()
    {
        var store = new PreferenceStore(File);
        store.Set("first", 1);
        store.Flush();
        using (new FileStream(File, FileMode.Open, FileAccess.Read, FileShare.Read))
        {
            store.Set("second", 2);
            // Windows lets nobody write meanwhile.
            Assert.True(store.Flush() || OperatingSystem.IsWindows());
        }
        // Where the flush of second was refused, this one has to bring it along.
        store.Set("third", 3);
        store.Flush();
        store = new PreferenceStore(File);
        Assert.Equal((1, 2, 3), (store.Get("first", 0), store.Get("second", 0), store.Get("third", 0)));
    }

    [Theory]
    [InlineData("no values at all")]
    [InlineData("\0\0\0\0")]
    public void A_file_of_something_else_is_kept_beside_the_new_one(string content)
    {
        System.IO.File.WriteAllText(File, content);
        var store = new PreferenceStore(File);
        store.Set("first", 1);
        store.Flush();
        Assert.Equal(1, new PreferenceStore(File).Get("first", 0));
        // The foreign content is moved aside unchanged before a new file takes its place.
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged"));
    }

    [Fact]
    public void Two_games_never_share_a_folder()
    {
        // A second claim gives null while the first is held; disposing the first frees the folder
        // for the next.
        using (FolderClaim.Take(folder.Path))
            Assert.Null(FolderClaim.Take(folder.Path));
        using var next = FolderClaim.Take(folder.Path);
        Assert.NotNull(next);
    }

    [Fact]
    public void Damage_costs_only_what_it_hit()
    {
        var store = new PreferenceStore(File);
        foreach (var key in (string[])["first", "second", "third"])
        {
            store.Set(key, "value of " + key);
            store.Flush();
        }
        // One changed letter is enough for an entry to be refused, and the added line is cut off
        // in the middle. Both fall back, while the entries before and after the changed one stay
        // readable.
        System.IO.File.WriteAllText(File, System.IO.File.ReadAllText(File).Replace("of second", "of sekond") + "s\tfourth\tcut o");

        store = new PreferenceStore(File);
        Assert.Equal(["value of first", "", "value of third", ""],
            ((string[])["first", "second", "third", "fourth"]).Select(key => store.Get(key, "")));
        Assert.Contains("sekond", System.IO.File.ReadAllText(File + ".damaged"));
    }
}
