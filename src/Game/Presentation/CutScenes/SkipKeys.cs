using Framework.Input;

namespace Game.Presentation.CutScenes;

/// <summary>The keys that cut short what is only watched: cut-scenes, the umpire's signals, replays, ball tracking.</summary>
public static class SkipKeys
{
    /// <summary>A press that was meant for a scene may come so many ticks after its end.</summary>
    private const int TicksTooLate = 24;

    public static readonly Key[] All = [Key.Space, Key.Enter, Key.MouseLeft];

    public static bool WentDown => Pressed != null;

    /// <summary>The one that went down in this tick.</summary>
    public static Key? Pressed =>
        !World.Current.Input.IsHeld(Key.Alt) && Array.FindIndex(All, static key => World.Current.Input.WentDown(key)) is >= 0 and var index ? All[index] : null;

    // Clicks stay with the buttons that they hit.
    private static readonly Key[] OfKeyboard = [Key.Space, Key.Enter];

    /// <summary>What was watched is over: for a moment these keys do nothing, neither to the match nor to the screen that comes next.</summary>
    public static void SceneIsOver() => World.Current.Input.Ignore(OfKeyboard, TicksTooLate);
}
