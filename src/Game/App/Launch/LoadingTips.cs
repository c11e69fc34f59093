/*
 * Reads the tips from a text file in a task of its own, waits for it, and then shows them in turn
 * from a random one onward.
 */
using Framework.Ui;

namespace Game.App.Launch;

/// <summary>Shows one tip after another while the player waits.</summary>
public sealed class LoadingTips : Component
{
    private const float SecondsPerTip = 3;

    public Label _LoadingTipsText = null!;

    private string[] tips = [];

    protected override void Started() => StartTask(ShowTips());

    private IEnumerator<Wait> ShowTips()
    {
        yield return Wait.For(StartTask(FileManager.Instance.GetFileData("", "LoadingTips.txt", false, Split)));
        // With 5 tips, 4 is followed by 0. Without tips the condition ends the task before the
        // remainder would divide by zero.
        for (var tip = World.Current.ShowRandom.Range(0, tips.Length); tips.Length > 0; tip = (tip + 1) % tips.Length)
        {
            _LoadingTipsText.Text = tips[tip];
            yield return Wait.Seconds(SecondsPerTip, Clocks.Screen);
        }
    }

    private void Split(string text, bool isLocally) =>
        tips = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
