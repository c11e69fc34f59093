using Framework;

namespace Game.Presentation.Cameras;

/// <summary>Which quality of the picture this machine gets, unless the player has chosen one.</summary>
public sealed class QualitySettingHandler : Component
{
    /// <summary>The quality level that is drawn now, 0 to 4.</summary>
    public static int Level { get; private set; } = 3;

    public static event Action<int>? OnQualityUpdated;

    public static void SetQualityLevel(int level)
    {
        Level = level;
        OnQualityUpdated?.Invoke(level);
    }

    public static int RTLevel() => 1024;
}
