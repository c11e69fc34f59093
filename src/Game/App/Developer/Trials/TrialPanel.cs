/*
 * Maps names to trials and builds the window that a trial runs in. Open looks up the name, closes
 * the window that is there, creates a new one from a template and adds the trial to the window's
 * own object. The trial reaches the panel through that shared object and fills it by the Add
 * methods, which copy templates into the content or a given card. Destroying the object ends
 * window and trial together.
 */
using Framework.Ui;

namespace Game.App.Developer.Trials;

/// <summary>A small window in which a developer tries one mechanism alone. The console's "try" opens it; results go to the log.</summary>
public sealed class TrialPanel : Component
{
    /// <summary>
    /// An entry adds its component only when called, so a trial does nothing until it is opened. A
    /// new trial needs an entry here to be reachable by name.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject>> All = new()
    {
        ["screens"] = static place => place.AddComponent<OldScreensTest>(),
        ["events"] = static place => place.AddComponent<EveTest>(),
        ["timer"] = static place => place.AddComponent<TimerTest>(),
        ["seconds"] = static place => place.AddComponent<SecondsTimerTest>(),
        ["levels"] = static place => place.AddComponent<Test>(),
        ["time"] = static place => place.AddComponent<ShowTime>(),
        ["draws"] = static place => place.AddComponent<TestProb>(),
        ["innings"] = static place => place.AddComponent<InningsExpansionTest>(),
        ["states"] = static place => place.AddComponent<StateMachineTest>(),
        ["broadcast"] = static place => place.AddComponent<GamePlayEventTest>(),
        ["six"] = static place => place.AddComponent<UIVfxTest>(),
        ["throw"] = static place => place.AddComponent<temp>(),
        ["texture"] = static place => place.AddComponent<TextureSerialization>(),
        ["figures"] = static place => place.AddComponent<LoadTestScene>(),
    };

    public Label _Title = null!;
    public SceneObject _Content = null!;
    public UiTemplate _Button = null!;
    public UiTemplate _Line = null!;
    public UiTemplate _Picture = null!;
    public UiTemplate _Card = null!;

    public static IReadOnlyCollection<string> Names => All.Keys;

    /// <summary>In place of the one that is open. False when there is none of that name.</summary>
    public static bool Open(string name)
    {
        // Checked before anything closes, so that a mistyped name leaves the open trial in place.
        if (!All.TryGetValue(name, out var add))
            return false;
        World.Current.Scenes.FindFirst<TrialPanel>()?.Close();
        var panel = World.Current.Ui.Templates.Get("TrialWindow").Create<TrialPanel>();
        panel._Title.Text = name;
        // The trial goes onto the panel's object, because Trial.Panel looks for the panel there.
        add(panel.Object);
        return true;
    }

    public void Close() => Object.Destroy();

    public SceneObject AddCard() => _Card.Create(_Content);

    public void AddPicture(string source) => _Picture.Create<Picture>(_Content).Source = source;

    public Button AddButton(string text, Action pressed, SceneObject? card = null)
    {
        var button = _Button.Create<Button>(card ?? _Content);
        button.Label!.Text = text;
        button.Clicked!.Add(pressed);
        return button;
    }

    public Label AddLine(string text = "", SceneObject? card = null)
    {
        var line = _Line.Create<Label>(card ?? _Content);
        line.Text = text;
        return line;
    }
}

/// <summary>What is tried in a <see cref="TrialPanel"/>.</summary>
internal abstract class Trial : Component
{
    protected TrialPanel Panel => GetComponent<TrialPanel>()!;
}
