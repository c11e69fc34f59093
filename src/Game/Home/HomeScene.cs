using Framework;

namespace Game.Home;

/// <summary>The scene behind the home screen.</summary>
public static class HomeScene
{
    public static void Build(Scene scene) => World.Current.Ui.Templates.Get("UiHome").Create();
}
