using Framework.Ui;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <summary>Gives a world the theme, the templates, the texts and the sounds of the game's screens.</summary>
public static class ScreenContent
{
    // Both are only read, so every world of a run shares them.
    private static readonly Lazy<Theme> Theme = new(static () => ThemeReader.Read(ContentFolder.PathOf("theme")));
    private static readonly TemplateLibrary Templates = new(ContentFolder.PathOf("ui"));

    /// <summary>On other threads. A damaged file is told to whoever needs it first.</summary>
    public static void ReadAhead(string[] templates)
    {
        Task.Run(static () => Theme.Value);
        Task.Run(() => Array.ForEach(templates, static name => Templates.Find(name)));
    }

    public static void Give(World world)
    {
        world.Ui.Theme = Theme.Value;
        world.Ui.Templates = Templates;
        world.Ui.Translate = I2Utility.GetTermValue;
        world.Ui.PlaySound = static name => SoundManager.Instance?.PlayUISound(Enum.Parse<SoundManager.UISOUND>(name));
    }
}
