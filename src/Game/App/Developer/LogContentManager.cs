/*
 * Once enabled, rereads the log file every half second by the screen clock and puts its last
 * twenty lines into one label, in the file's order.
 */
using Framework.Ui;

namespace Game.App.Developer;

/// <summary>The newest lines of the log.</summary>
public sealed class LogContentManager : Component
{
    private const int MostLines = 20;
    private const float RefreshSeconds = 0.5f;

    public Label _LogText = null!;

    protected override void Enabled() => StartTask(Refresh());

    private IEnumerator<Wait> Refresh()
    {
        while (true)
        {
            _LogText.Text = string.Join('\n', Log.ReadFile().TakeLast(MostLines));
            yield return Wait.Seconds(RefreshSeconds, Clocks.Screen);
        }
    }
}
