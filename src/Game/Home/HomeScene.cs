/*
 * Creates the home screen from its UiHome template, then adds an object that carries the menu's
 * background music.
 */
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>The scene behind the home screen.</summary>
public static class HomeScene
{
    public static void Build(Scene scene)
    {
        World.Current.Ui.Templates.Get("UiHome").Create();
        new SceneObject("Music").AddComponent(new BgSoundHandler { _BgSoundName = SoundManager.MUSIC.MENU_BG });
    }
}
