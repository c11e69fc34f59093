namespace Game.App.Developer;

/// <summary>Lines for the log that are written only while their part of the game is being looked into.</summary>
public static class GameDebugLog
{
    public const int CORE_ENGINE = 100;
    public const int GAMEPLAY = 200;

    private static readonly PerWorld<(int Level, bool IsOnly)> Filter = new(static () => (CORE_ENGINE, true));

    public static ref int _CurrentLevel => ref Filter.Value.Level;

    /// <summary>Otherwise all higher levels pass too.</summary>
    public static ref bool _CurrentLevelOnly => ref Filter.Value.IsOnly;

    public static void SetLevel(int level) => _CurrentLevel = level;

    public static void Log(string message, int logLevel)
    {
        if (Passes(logLevel))
            Framework.Log.Info(message);
    }

    public static void Warning(string message, int logLevel)
    {
        if (Passes(logLevel))
            Framework.Log.Warning(message);
    }

    private static bool Passes(int logLevel) => _CurrentLevelOnly ? logLevel == _CurrentLevel : logLevel >= _CurrentLevel;
}
