/*
 * Starts a task on enabling that writes the machine's two memory sizes once and then loops. Each
 * pass counts the pictures drawn during one wait, then refreshes the labels for rate, process
 * memory, loaded scenes and pending writes. DescribeWrites builds the last of these texts from the
 * user's profile.
 */
using Framework.Ui;

namespace Game.App.Developer;

/// <summary>How the running game does: pictures a second, memory, the machine, what waits for the server.</summary>
public sealed class StateContentManager : Component
{
    /// <summary>Seconds between two readings.</summary>
    public float _FpsRefreshRate = 0.2f;

    public Label _FpsText = null!;
    public Label _SystemMemoryText = null!;
    public Label _GraphicsMemoryText = null!;
    public Label _HeapText = null!;
    public Label _SceneText = null!;
    public Label _SyncListText = null!;

    protected override void Enabled() => StartTask(Refresh());

    private static string DescribeWrites()
    {
        const int mostNamed = 8;
        // Without a profile the list is empty, and the text is just the heading with two zeros.
        var pending = ProfileManager.Instance?.mUserProfile?.pUser.Writes.Pending ?? [];
        // The heading counts the whole list though eight at most are named: with 11 pending, it
        // says 11 and 8 lines follow.
        return string.Join('\n', pending.Take(mostNamed).Select(static write => $"{write.Kind.Name} {write.Tag}{(write.HasFailed ? " (failed)" : "")}")
            .Prepend($"Writes that the server hasn't booked: {pending.Count}, {pending.Count(static write => write.HasFailed)} of them failed"));
    }

    private IEnumerator<Wait> Refresh()
    {
        const int bytesPerMegabyte = 1 << 20;
        _SystemMemoryText.Text = $"RAM Memory : {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / bytesPerMegabyte} MB";
        _GraphicsMemoryText.Text = "Graphics Memory : " + (World.Current.Drawn.GraphicsMemory is > 0 and var known ? $"{known} MB" : "not told");
        while (true)
        {
            // Both are read before the wait, so the rate is an average over the time that really
            // passed: 12 pictures in 0.2 seconds give 60.
            var (frames, time) = (World.Current.Drawn.FrameCount, Clocks.Real);
            yield return Wait.Seconds(_FpsRefreshRate, Clocks.Screen);
            _FpsText.Text = $"FPS : {(World.Current.Drawn.FrameCount - frames) / (Clocks.Real - time):0}";
            _HeapText.Text = $"Memory of the game: {Environment.WorkingSet / bytesPerMegabyte} MB, {GC.GetTotalMemory(false) / bytesPerMegabyte} MB of it managed";
            _SceneText.Text = $"Scenes: {string.Join(", ", World.Current.Scenes.Loaded.Select(static scene => scene.Name))}";
            _SyncListText.Text = DescribeWrites();
        }
    }
}
