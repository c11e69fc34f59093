namespace Game.Presentation.Cameras;

/// <summary>Finds out which quality of the picture this machine is good for, unless the player has chosen one.</summary>
public sealed class QualitySettingHandler : Component
{
    private const int kNormalQualityThreshold = 3;
    private const int HighestLevel = 4;
    private const int _MinFps = 21;
    private const float SecondsToJudge = 5;

    /// <summary>Desktop drivers often keep their memory to themselves or share the system's: take them for able.</summary>
    private const int UsualGraphicsMemory = 4096;

    private static readonly PerWorld<(double Time, long Frame)?> CheckedFrom = new();

    public static readonly Signal<int> OnQualityUpdated = new();

    /// <summary>Watches the frame rate for a while and takes the quality down a step when the machine can't keep up, unless the player chose it.</summary>
    public static bool DO_CHECK
    {
        get => CheckedFrom.Value != null;
        set => CheckedFrom.Value = value ? (Clocks.Real, World.Current.Drawn.FrameCount) : null;
    }

    /// <summary>What this machine is good for, whoever plays on it.</summary>
    public static int AutomaticLevel => LevelFor(GraphicsMemory, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    private static int GraphicsMemory => World.Current.Drawn.GraphicsMemory is > 0 and var known ? known : UsualGraphicsMemory;

    private static int? ChosenLevel => PlayerPrefsPlus.GetInt("KEY_USERDEFINED_QUALITY_LEVEL", -1) is >= 0 and var chosen ? chosen : null;

    /// <summary>As this player has chosen, or as the machine allows.</summary>
    public static void ApplyChoice() => SetQualityLevel(ChosenLevel ?? AutomaticLevel);

    public static void SetQualityLevel(int level)
    {
        level = Math.Clamp(level, 0, HighestLevel);
        World.Current.Drawn.Quality = level;
        OnQualityUpdated.Raise(level);
        // What the machine can do sets the pace, not what the player likes to look at.
        var isAble = AutomaticLevel >= kNormalQualityThreshold;
        World.Current.Drawn.MostFrames = isAble ? 0 : 30;
    }

    public static int ShadowLevel() => FeatureLevel(GraphicsMemory);

    public static int CostumeLevel() => FeatureLevel(GraphicsMemory);

    /// <summary>Side in pixels of square pictures that cameras draw into.</summary>
    public static int RTLevel() => FeatureLevel(GraphicsMemory) switch { 0 => 256, 3 => 1024, _ => 512 };

    /// <param name="graphics">Megabytes of the graphics card.</param>
    /// <param name="system">Megabytes of the machine.</param>
    internal static int LevelFor(int graphics, long system) => (graphics, system) switch
    {
        ( <= 256, > 1000) => 0,
        ( <= 500, > 1000) => 1,
        ( <= 999, > 1000) => 2,
        ( >= 1000, >= 2000) => 3,
        _ => 1,
    };

    protected override void Started()
    {
        World.Current.Scenes.KeepAcrossScenes(Object);
        ApplyChoice();
    }

    protected override void Tick()
    {
        // A match that stands still, perhaps behind other windows, tells nothing about the machine: the time begins anew.
        if (DO_CHECK && (Clocks.Match.IsPaused || InterruptHandler.Instance.IsPaused))
            DO_CHECK = true;
        if (CheckedFrom.Value is not { } from || Clocks.Real - from.Time < SecondsToJudge)
            return;
        DO_CHECK = false;
        var frames = (World.Current.Drawn.FrameCount - from.Frame) / (Clocks.Real - from.Time);
        if (frames is > 0 and < _MinFps && World.Current.Drawn.Quality > 0 && ChosenLevel == null)
            SetQualityLevel(World.Current.Drawn.Quality - 1);
    }

    private static int FeatureLevel(int graphics) => graphics switch
    {
        < 512 => 0,
        < 1024 => 1,
        < 2048 => 2,
        _ => 3,
    };
}
