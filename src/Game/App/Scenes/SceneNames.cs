namespace Game.App.Scenes;

public static class SceneNames
{
    /// <summary>Asks for the player's consent, once on each computer.</summary>
    public const string Welcome = "Welcome";

    /// <summary>The splash, and everything that lives for the whole run.</summary>
    public const string Bootstrapper = "Bootstrapper";

    /// <summary>Gets the game ready behind the splash; a restart of the game begins here.</summary>
    public const string Startup = "Startup";

    public const string Loading = "LoadingScene";
    public const string Home = "Home";

    /// <summary>Every match is played here; its stadium is a scene of its own beside it.</summary>
    public const string Match = "ballphysics";
}
