/*
 * Loads the startup scene beside the splash and keeps the splash busy with a bar and changing
 * tips. Started sets the launch flags, loads the scene and starts the tip loop as a task, while
 * Tick answers Escape with a refusal. A blocked player gets neither the bar's movement nor new
 * tips.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Launch;

/// <summary>The splash: it brings in the scene that gets the game ready, and stays in front of it.</summary>
public sealed class LoadStartupScene : Component
{
    private const float ProgressWhenShown = 0.4f;
    private const float SecondsPerTip = 3;

    public LoadingBar _Progress = null!;

    /// <summary>Has a tip of its own until the first of the list is due.</summary>
    public Label _LoadingTipsText = null!;

    private string[] _LoadingTips = [];
    private int tipIndex;

    private static bool IsPlayerBlocked => ProfileManager.Instance.pIsUserBlock;

    protected override void Started()
    {
        PlayerPrefsPlus.SetBool("KEY_IS_GAME_LAUNCHED", true);
        Preferences.Store.Set("KEY_IS_HOME_SCREEN_LOADED", 0);
        // Additive, so the splash isn't replaced and LoadHome, which that scene creates, can still
        // look up a LoadingBar to roll further.
        World.Current.Scenes.Load(SceneNames.Startup, additive: true);
        StartTask(LoadTips());
        if (!IsPlayerBlocked)
            _Progress.PlayProgressiveLoadingAnimation(ProgressWhenShown);
        AnalyticsEvent.FBScreenEvents("Splash", "SPLASH");
    }

    protected override void Tick()
    {
        if (World.Current.Input.WentDown(Key.Escape))
            Notices.RefuseBackKey("KEY_BACK_KEY_IS_NOT_WORK");
    }

    private IEnumerator<Wait> LoadTips()
    {
        yield return Wait.For(StartTask(FileManager.Instance.GetFileData("", "LoadingTips.txt", false, (text, _) =>
            _LoadingTips = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))));
        // A file with no usable lines ends the task here, which also keeps the modulo in
        // ShowNextTip from dividing by zero.
        while (_LoadingTips.Length > 0)
        {
            yield return Wait.Seconds(SecondsPerTip, Clocks.Screen);
            ShowNextTip();
        }
    }

    private void ShowNextTip()
    {
        if (IsPlayerBlocked)
            return;
        _LoadingTipsText.Text = _LoadingTips[tipIndex];
        // Wraps round: with three tips the index goes 0, 1, 2, 0.
        tipIndex = (tipIndex + 1) % _LoadingTips.Length;
    }
}
