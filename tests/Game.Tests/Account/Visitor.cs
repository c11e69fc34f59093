/*
 * Lets a test look at the running game and act on it as a player would. Find and All look things
 * up in the scenes, Pass and Until let time go by, and Press and Click act. Everything goes
 * through World.Current, so once another world is created the same calls work on that one.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Home;
using Tests;

namespace Game.Tests.Account;

/// <summary>Hands and eyes for whatever world is running.</summary>
internal static class Visitor
{
    public static UiScreen? Top => UiScreenManager.pInstance?.pCurrentScreen;

    public static T? Find<T>()
        where T : Component => World.Current.Scenes.FindFirst<T>();

    public static List<T> All<T>()
        where T : Component
    {
        var found = new List<T>();
        World.Current.Scenes.FindAll(found);
        return found.FindAll(static one => one.IsActive);
    }

    public static void Pass(double seconds) => World.Current.Tick((int)Math.Round(seconds * World.TicksPerSecond));

    /// <summary>Waits until it is there and has slid in.</summary>
    public static T Await<T>()
        where T : Component
    {
        Until(static () => Find<T>() != null && !IsLoading);
        Pass(0.5);
        return Find<T>()!;
    }

    /// <summary>Waits until that screen is above all others.</summary>
    public static T AwaitOnTop<T>()
        where T : Component
    {
        Until(static () => Top is T { IsAlive: true } && !IsLoading);
        Pass(0.5);
        return Assert.IsAssignableFrom<T>(Top);
    }

    public static void AwaitHome() => Until(static () => Find<UiHome>() is { IsReady: true } && !IsLoading, seconds: 30);

    /// <param name="seconds">Of the game's time, after which he gives up.</param>
    /// <param name="pressing">Twice a second.</param>
    public static void Until(Func<bool> isSo, int seconds = 60, Key? pressing = null)
    {
        // The condition is checked before the first tick, so what already holds costs no time.
        // Counting from 1 keeps the key from being struck at once: the first strike falls on tick
        // 30.
        for (var tick = 1; !isSo(); tick++)
        {
            Assert.True(tick < seconds * World.TicksPerSecond, $"Nothing happens on {Top?.Object.Name}, with the focus on {World.Current.Ui.Focused?.Object.Name}.");
            if (pressing is { } key && tick % 30 == 0)
                World.Current.Strike(key);
            else
                World.Current.Tick();
        }
    }

    /// <summary>Once he has seen what has come.</summary>
    public static void Press(Key key)
    {
        // Ticks once in any case, so that the flag is read after whatever the last action set
        // going.
        do
            World.Current.Tick();
        while (World.Current.Ui.IsJustComing);
        World.Current.Strike(key, after: 2);
    }

    /// <summary>
    /// The last active label with exactly this text wins, and the control around it is submitted.
    /// Throws if there is no such label.
    /// </summary>
    public static void Click(string text) => All<Label>().Last(label => label.Text == text).Object.GetComponentInParents<Control>()!.Submit();

    public static bool Reads(string words) => All<Label>().Exists(label => label.Text.Contains(words, StringComparison.Ordinal));

    /// <summary>
    /// Fading and leaving count as loading too. IsIntanceCreated is asked first, so pInstance is
    /// touched only once there is one.
    /// </summary>
    private static bool IsLoading =>
        World.Current.Scenes.Find(SceneNames.Loading) != null || (MainContoller.IsIntanceCreated() && (MainContoller.pInstance.IsFading || MainContoller.pInstance.IsLeaving));
}
