/*
 * Writes the launch flags, loads the startup scene beside its own and sets the loading bar going,
 * all once; after that its tick only answers Escape with a toast.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Services;

namespace Game.App.Launch;

/// <summary>The splash: it brings in the scene that gets the game ready, and stays in front of it.</summary>
public sealed class LoadStartupScene : Component
{
    private const float ProgressWhenShown = 0.4f;

    public LoadingBar _Progress = null!;

    protected override void Started()
    {
        PlayerPrefsPlus.SetBool("KEY_IS_GAME_LAUNCHED", true);
        PlayerPrefsPlus.SetBool("KEY_PERMISSION_UPDATED", true);
        Preferences.Store.Set("KEY_IS_HOME_SCREEN_LOADED", 0);
        // Additive, since a plain load would replace this scene and take the bar with it.
        World.Current.Scenes.Load(SceneNames.Startup, additive: true);
        _Progress.PlayProgressiveLoadingAnimation(ProgressWhenShown);
        AnalyticsEvent.FBScreenEvents("Splash", "SPLASH");
    }

    protected override void Tick()
    {
        if (World.Current.Input.WentDown(Key.Escape))
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue(LocalizationKey.KEY_BACK_KEY_IS_NOT_WORK));
    }
}
