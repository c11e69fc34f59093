using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Scenes;
using Game.Home;

namespace Game.Tests.Account;

/// <summary>Hands and eyes for whatever world is running.</summary>
internal static class Visitor
{
    public static T? Find<T>()
        where T : Component => World.Current.Scenes.FindFirst<T>();

    public static void Pass(double seconds) => World.Current.Tick((int)Math.Round(seconds * World.TicksPerSecond));

    public static T Await<T>()
        where T : Component
    {
        Until(() => Find<T>() != null);
        Pass(0.3);
        return Find<T>()!;
    }

    public static void AwaitHome() =>
        Until(static () => Find<UiHome>() is { IsReady: true } && !MainContoller.pInstance.IsLeaving && World.Current.Scenes.Find(SceneNames.Loading) == null);

    public static void Until(Func<bool> isSo)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < 30 * World.TicksPerSecond, "Nothing happens.");
            World.Current.Tick();
        }
    }

    public static void Press(Key key) => World.Current.Strike(key, held: 0, after: 2);

    public static void Click(string text) => Labels().Last(label => label.Text == text).Object.GetComponentInParents<Control>()!.Submit();

    public static bool Reads(string words) => Labels().Exists(label => label.Text.Contains(words));

    private static List<Label> Labels()
    {
        var labels = new List<Label>();
        World.Current.Scenes.FindAll(labels);
        return labels;
    }
}
