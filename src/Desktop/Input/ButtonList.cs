using Framework;
using Framework.Stores;
using Framework.Tasks;
using Framework.Ui;

namespace Desktop.Input;

/// <summary>For a developer's tests: "buttons.txt" among the player's data always tells what can be clicked, and at which pixel.</summary>
internal sealed class ButtonList : Component
{
    private const float SecondsBetweenLooks = 0.25f;

    private readonly List<Control> controls = [];
    private string known = "";

    protected override void Created()
    {
        World.Current.Scenes.KeepAcrossScenes(Object);
        StartTask(Watch());
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            controls.Clear();
            World.Current.Scenes.FindAll(controls);
            var list = string.Join('\n', controls.Where(IsInReach).Select(Describe));
            if (list != known)
                File.WriteAllText(DataFolder.PathOf("buttons.txt"), known = list);
            yield return Wait.Seconds(SecondsBetweenLooks, Clocks.Screen);
        }
    }

    private static bool IsInReach(Control control) =>
        control.AcceptsInput && World.Current.Ui.WidgetAt(control.ScreenPosition)?.Object.GetComponentInParents<Control>() == control;

    /// <summary>Its place, and all by which it may be called: the name of its object and the texts on it.</summary>
    private static string Describe(Control control)
    {
        var ui = World.Current.Ui;
        var pixel = ui.Flip(control.ScreenPosition) * ui.PixelsPerPoint;
        var names = control.Object.GetComponentsInChildren<Label>().Select(static label => label.Text).Prepend(control.Object.Name);
        return FormattableString.Invariant($"{pixel.X:0} {pixel.Y:0} {string.Join('|', names)}|");
    }
}
