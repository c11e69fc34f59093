/*
 * Runs the game's file download against a local server and checks what is fetched, kept and read.
 * Offer puts files and an index of their versions on the server, Start builds a world pointed at
 * it, and Wait asks for a checkpoint and ticks until it is reached; Read then shows the text a
 * caller gets and whether it is the game's own. Giving Start the current DataFolder.Root means a
 * second start that finds the files of the first. server.Asked lists the requested paths, which
 * proves what was or wasn't fetched.
 */
using System.Diagnostics;
using Framework;
using Framework.Stores;
using Framework.Ui;
using Game.App.Content;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Data.Stores;
using Game.Launch;
using Game.Services;
using static Game.App.Content.FileDownloadCheckPoint;

namespace Game.Tests.App;

public sealed class ContentDownloadTests : IDisposable
{
    /// <summary>
    /// Joined directly to file names, so the closing slash is needed; it also begins each path
    /// expected in server.Asked.
    /// </summary>
    private const string Folder = "ravlo/android/ver1.0.11/";

    // Tables are written by people.
    private const string Table = """
        // Energy for a day.
        {"Items": [{"_MaxEnergy": 5,}]}
        """;

    private readonly LocalServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_newer_table_is_fetched_once_and_read_from_then_on()
    {
        Offer(("GlobalData.json", 2, Table), ("Unlisted.json", 9, "{}"), ("PvpMode_BotData.json", 2, "{}"));
        var files = Start();
        Wait(files, eGameLaunchCheckPoint);
        Assert.Equal((Table, false), Read(files, "GlobalData.json"));
        Assert.True(Read(files, "LevelUpData.json").IsLocally);
        Assert.Equal([Folder + "Index.txt", Folder + "GlobalData.json"], server.Asked);

        // The kept version 2 matches the index, so the second start asks for the index alone.
        files = Start(DataFolder.Root);
        Wait(files, eGameLaunchCheckPoint);
        Assert.Equal([Folder + "Index.txt", Folder + "GlobalData.json", Folder + "Index.txt"], server.Asked);

        // Offline the game's own table is read, even though a fetched one is kept.
        files._Offline = true;
        Assert.True(Read(files, "GlobalData.json").IsLocally);
    }

    [Fact]
    public void What_isnt_a_table_never_takes_the_place_of_a_good_one()
    {
        Offer(("GlobalData.json", 2, """{"good":1}"""));
        var files = Start();
        Wait(files, eGameLaunchCheckPoint);

        // All three are offered as version 3, but the first isn't JSON and the second breaks off.
        // The first falls back to the fetched version 2, the second to the game's own table, and
        // only the third is taken.
        Offer(("GlobalData.json", 3, "<html>we are sorry</html>"), ("LevelUpData.json", 3, """{"Items":["""), ("TipData.json", 3, """{"tips":1}"""));
        server.Files.TryRemove(Folder + "StoreData.json", out _);
        files = Start(DataFolder.Root);
        Wait(files, eGameLaunchCheckPoint);
        Assert.Equal("""{"good":1}""", Read(files, "GlobalData.json").Text);
        Assert.True(Read(files, "LevelUpData.json").IsLocally);
        Assert.Equal("""{"tips":1}""", Read(files, "TipData.json").Text);

        // What failed is tried again next time; what arrived isn't.
        server.Asked.Clear();
        Wait(Start(DataFolder.Root), eGameLaunchCheckPoint);
        // Sorted, because the order of the requests doesn't matter here. TipData.json is missing
        // since it arrived last time.
        Assert.Equal([Folder + "GlobalData.json", Folder + "Index.txt", Folder + "LevelUpData.json"], server.Asked.Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("../../../Series_escaped.json")]
    [InlineData("/tmp/Series_escaped.json")]
    [InlineData(@"..\Series_escaped.json")]
    [InlineData("..")]
    public void A_name_cant_lead_out_of_the_folder(string name)
    {
        Offer((name, 2, "{}"));
        var files = Start();
        Wait(files, eSeasonCheckPoint);
        // The name is dropped before a request is made.
        Assert.Equal([Folder + "Index.txt"], server.Asked);

        // A starting value other than NoFile shows that the callback really ran; it does so inside
        // StartTask, without a tick.
        string? picture = "none yet";
        files.StartTask(files.DownloadImageAsset(name, found => picture = found));
        Assert.Equal(FileManager.NoFile, picture);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("""{"Items":[null,{"name":null}]}""")]
    public void Without_a_list_from_the_server_the_game_goes_on_with_what_it_has(string? index)
    {
        // With null the server has no index at all; the other case is readable JSON whose entries
        // are null or have no name.
        if (index != null)
            server.Put(Folder + "Index.txt", index);
        var files = Start();
        // A required version of 99 left in the preferences mustn't stop a game that got no list.
        PlayerPrefsPlus.SetFloat(ForceUpdateCheck.RequiredVersionKey, 99);
        Wait(files, eGameLaunchCheckPoint);
        Assert.True(Read(files, "GlobalData.json").IsLocally);
        Assert.Equal(("", true), Read(files, "Nowhere.json"));
    }

    [Fact]
    public void A_restart_drops_what_is_on_its_way_and_everyone_still_gets_an_answer()
    {
        Offer(("GlobalData.json", 2, "{}"), ("Series_1.json", 2, "{}"));
        var files = Start();
        // The server turns slow only once the downloads are ready, and the restart waits until the
        // table was asked for; so the restart hits a download that is under way.
        WaitFor(static () => DownloadManager.Instance.IsReady);
        server.IsSlow = true;
        var waiting = files.StartTask(files.Need(eGameLaunchCheckPoint));
        WaitFor(() => server.Asked.Contains(Folder + "GlobalData.json"));

        files.InitFileManager();
        World.Current.Tick(3);
        // The restart doesn't answer the old request early; it ends with the new download.
        Assert.False(waiting.IsDone);
        server.IsSlow = false;
        WaitFor(() => waiting.IsDone);
        Assert.True(files.GetDownloadStatus(eGameLaunchCheckPoint));
        Assert.False(files.GetDownloadStatus(eSeasonCheckPoint));
        Wait(files, eSeasonCheckPoint);
    }

    [Fact]
    public void A_requester_that_leaves_keeps_nobody_waiting()
    {
        Offer(("GlobalData.json", 2, "{}"), ("Series_1.json", 2, "{}"));
        var files = Start();
        server.IsSlow = true;
        var screen = new SceneObject("screen").AddComponent<UiScreen>();
        // Run on the screen and not on files, so that it goes when the screen is destroyed, in the
        // middle of a download others need.
        screen.StartTask(files.Need(eSeasonCheckPoint));
        World.Current.Tick();
        screen.Object.Destroy();
        server.IsSlow = false;
        Wait(files, eGameLaunchCheckPoint);
        Wait(files, eSeasonCheckPoint);
    }

    [Fact]
    public void Screens_are_told_of_a_checkpoint_unless_they_are_closed()
    {
        Offer(("GlobalData.json", 2, "{}"));
        var files = Start();
        var told = new List<FileDownloadCheckPoint>();
        var closed = new SceneObject("closed").AddComponent<Listener>();
        var open = new SceneObject("open").AddComponent<Listener>();
        // Both write to one list, so a call to the closed one would show up in it.
        closed.Told = open.Told = told.Add;
        files.RegisterFileEvents(closed.HandleFileDownloadSuccess);
        closed.Object.Destroy();
        Assert.True(files.mIsCallBackClear);

        files.RegisterFileEvents(open.HandleFileDownloadSuccess);
        Assert.False(files.mIsCallBackClear);
        DownloadManager.Instance.StartRequireFilesDownload(eGameLaunchCheckPoint);
        WaitFor(() => told.Count > 0);
        files.UnRegisterFileEvents(open.HandleFileDownloadSuccess);
        DownloadManager.Instance.StartRequireFilesDownload(eSeasonCheckPoint);
        WaitFor(() => files.GetDownloadStatus(eSeasonCheckPoint));
        Assert.Equal([eGameLaunchCheckPoint], told);

        // It waited for its turn while somebody else fetched the same files.
        files.RegisterFileEvents(open.HandleFileDownloadSuccess);
        // The files are there already, so the event comes within the call and no tick is needed.
        DownloadManager.Instance.StartRequireFilesDownload(eSeasonCheckPoint);
        Assert.Equal([eGameLaunchCheckPoint, eSeasonCheckPoint], told);
    }

    [Fact]
    public void Newer_texts_show_on_screens_that_are_open()
    {
        Offer(("Txt_CommonKey.csv", 2, "Key,English\nTEST_SPLASH,The covers come off"));
        Start();
        // Made before the texts are imported, so the label has to renew itself.
        var label = new SceneObject("label").AddComponent<Label>();
        label.Term = "TEST_SPLASH";
        new SceneObject("import").AddComponent<ImportCSVfile>();
        WaitFor(static () => I2Utility.Instance._I2Initialized);
        Assert.Equal("The covers come off", label.Text);
    }

    [Fact]
    public void Additions_grow_the_table_that_came_with_the_game()
    {
        Offer(("LoadingTips.txt", 2, "One more tip."));
        // Replaces the index that Offer wrote, since only this one has the type "merge", which
        // makes the text an addition.
        server.Put(Folder + "Index.txt", """{"Items":[{"name":"LoadingTips.txt","ver":2,"type":"merge","url":"URL"}]}""".Replace("URL", server.Address + Folder + "LoadingTips.txt"));
        var files = Start();
        Wait(files, eBeforeAnyModeClickCheckPoint);
        Assert.Equal(ContentFiles.Read("", "LoadingTips.txt") + "\nOne more tip.", Read(files, "LoadingTips.txt").Text);
    }

    [Fact]
    public void Another_content_version_clears_the_old_files_away()
    {
        Offer(("GlobalData.json", 2, "{}"));
        Wait(Start(), eGameLaunchCheckPoint);
        // Read before the next world is made and then handed to it, so the new version meets the
        // old files.
        var folder = DataFolder.Root;
        Startup.CreateWorld(seed: 1, folder);
        FileManager.Instance._VersionString = "2.0";
        FileManager.Instance.InitFileManager();
        // A missing folder counts as empty, since GetFiles would throw on it.
        Assert.Empty(Directory.Exists(Path.Combine(folder, "CMS")) ? Directory.GetFiles(Path.Combine(folder, "CMS"), "*", SearchOption.AllDirectories) : []);
    }

    [Fact]
    public void Pictures_are_kept_for_the_next_time()
    {
        server.Files[Folder + "Assets/banner.png"] = [0x89, 0x50, 0x4E, 0x47, 1, 2];
        server.Put(Folder + "Assets/broken.png", "<html>");
        var files = Start();
        Assert.Equal(server.Files[Folder + "Assets/banner.png"], File.ReadAllBytes(Fetch("banner.png")!));
        // With the server emptied only the kept file can answer.
        server.Files.Clear();
        Assert.True(File.Exists(Fetch("banner.png")));
        Assert.Equal(FileManager.NoFile, Fetch("broken.png"));

        server.Files[Folder + "Assets/faces/keeper.png"] = [0x89, 0x50, 0x4E, 0x47, 3];
        Assert.True(File.Exists(Fetch("faces/keeper.png")));

        var widget = new SceneObject("offer").AddComponent<Picture>();
        var answers = new List<bool>();
        ResourceManager.pInstance.GetImageFromServer("broken", widget, (success, _) => answers.Add(success));
        WaitFor(() => answers.Count == 1);
        ResourceManager.pInstance.GetImageFromServerForSubscriptionPopup("broken", widget, (success, _) => answers.Add(success));
        WaitFor(() => answers.Count == 2);
        // The same broken picture counts as a failure for the first call and as a success for the
        // second; neither sets the widget's source.
        Assert.Equal([false, true], answers);
        Assert.Null(widget.Source);

        string? Fetch(string name)
        {
            string? picture = null;
            var task = files.StartTask(files.DownloadImageAsset(name, found => picture = found, eFolderToMake.Store));
            WaitFor(() => task.IsDone);
            return picture;
        }
    }

    [Theory]
    [InlineData("Version", 99)]
    [InlineData("maintenance", 1)]
    public void A_game_that_is_too_old_or_a_closed_server_says_so_and_fetches_nothing(string entry, int version)
    {
        Offer((entry, version, ""), ("GlobalData.json", 2, "{}"));
        var files = Start();
        WaitFor(static () => UiScreenManager.pInstance!.GetDialog());
        var waiting = files.StartTask(files.Need(eGameLaunchCheckPoint));
        World.Current.Tick(20);
        Assert.False(waiting.IsDone);
        // Only the closed server is followed further: once the index has no such entry, OK leads
        // to another try.
        if (entry != "maintenance")
            return;

        Offer(("GlobalData.json", 2, "{}"));
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_OK);
        WaitFor(() => waiting.IsDone);
    }

    [Fact]
    public void A_restart_doesnt_sweep_the_notice_of_a_closed_server_away()
    {
        Offer(("maintenance", 1, ""));
        Start();
        Startup.Restart();
        // The answer is here before the old picture has faded.
        Assert.True(SpinWait.SpinUntil(() => server.Asked.Contains(Folder + "Index.txt"), TimeSpan.FromSeconds(20)));
        // Asked tells only that the request came in; this leaves the answer time to arrive while
        // the world stands still.
        Thread.Sleep(200);
        WaitFor(static () => World.Current.Scenes.Find(SceneNames.Startup) != null && UiScreenManager.pInstance!.GetDialog());
    }

    private void Offer(params (string Name, int Version, string Content)[] files)
    {
        foreach (var (name, _, content) in files)
            server.Put(Folder + name, content);
        // Written anew each time, so it lists these files only, although earlier ones stay on the
        // server. An entry such as "maintenance" counts by its name and version.
        server.Put(Folder + "Index.txt", FileData.WriteIndex(
            [.. files.Select(file => new FileData { name = file.Name, ver = file.Version, url = server.Address + Folder + file.Name })]));
    }

    private FileManager Start(string? dataFolder = null)
    {
        Startup.CreateWorld(seed: 1, dataFolder);
        new SceneObject("screens").AddComponent<UiScreenManager>();
        var files = FileManager.Instance;
        (files._Offline, files._BaseURL) = (false, server.Address);
        // Comes after the address is set, as this call starts the download from there.
        files.InitFileManager();
        return files;
    }

    private static (string Text, bool IsLocally) Read(FileManager files, string name)
    {
        (string, bool)? answer = null;
        // The callback has to come within StartTask, since nothing ticks here; otherwise the next
        // line throws.
        files.StartTask(files.GetFileData("", name, false, (text, isLocally) => answer = (text, isLocally)));
        return answer!.Value;
    }

    private static void Wait(FileManager files, FileDownloadCheckPoint checkPoint)
    {
        var task = files.StartTask(files.Need(checkPoint));
        WaitFor(() => task.IsDone);
        Assert.True(files.GetDownloadStatus(checkPoint));
    }

    private static void WaitFor(Func<bool> condition)
    {
        // Real time, not ticks: the server answers outside the world's time, so each round sleeps
        // a moment and the wait fails after 20 seconds.
        var began = Stopwatch.GetTimestamp();
        while (!condition())
        {
            Assert.True(Stopwatch.GetElapsedTime(began).TotalSeconds < 20, "nothing came");
            World.Current.Tick();
            Thread.Sleep(1);
        }
    }

    private sealed class Listener : Component
    {
        public Action<FileDownloadCheckPoint> Told { get; set; } = null!;

        public void HandleFileDownloadSuccess(FileDownloadCheckPoint checkPoint) => Told(checkPoint);
    }
}
