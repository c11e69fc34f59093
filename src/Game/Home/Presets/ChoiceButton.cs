using Framework.Ui;

namespace Game.Home;

/// <summary>One of several buttons of which one is chosen. Unlike a toggle it may be refused.</summary>
public sealed class ChoiceButton : Component
{
    public Label _ChoiceText = null!;
    public SceneObject? _ChoiceLock;

    /// <summary>Its look; with "-on" behind it, that of the chosen one.</summary>
    public string _Look = "presets-choice";

    public Button Button => GetComponent<Button>()!;

    public static void Light(IReadOnlyList<ChoiceButton> choices, int chosen)
    {
        foreach (var (index, choice) in choices.Index())
        {
            choice.Button.Look = World.Current.Ui.Theme.Control(index == chosen ? choice._Look + "-on" : choice._Look);
            choice._ChoiceText.Style = choice.Button.Look.Text!;
        }
    }
}
