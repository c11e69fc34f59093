/*
 * Holds a table that leads from a widget type and an attribute name to the code that sets it. The
 * static constructor fills the table through On. TemplateBuilder calls Apply for each attribute of
 * a node, Find picks the setter of the nearest type among the widget's own and its base types, and
 * the setter reads the text with Values, the theme or Call. Names that other code reads from the
 * node are passed over; a further name without a setter is a fault.
 */
namespace Framework.Ui;

/// <summary>Everything that a template can say about a widget.</summary>
internal static class WidgetAttributes
{
    private delegate void Setter(Widget widget, string value);

    /// <summary>
    /// These have no setter: TemplateBuilder, ButtonContent and Samples read them from the node.
    /// Unless listed here, Apply would refuse them as unknown.
    /// </summary>
    private static readonly HashSet<string> ReadByTheBuilder = ["name", "field", "active", "sample", "samples"];

    /// <summary>
    /// The key is the exact type given to On, so the lookup for a derived widget has to climb to
    /// it. Only the static constructor adds entries.
    /// </summary>
    private static readonly Dictionary<(Type, string), Setter> Setters = [];

    static WidgetAttributes()
    {
        On<Widget>("width", static (widget, value) => widget.Width = Length.Parse(value));
        On<Widget>("height", static (widget, value) => widget.Height = Length.Parse(value));
        On<Widget>("margin", static (widget, value) => widget.Margin = Values.Edges(value));
        // Both axes are written, so one that the text doesn't name becomes null: "left" gives
        // (Start, null).
        On<Widget>("anchor", static (widget, value) => (widget.AnchorX, widget.AnchorY) = Values.Anchor(value));
        On<Widget>("pivot", static (widget, value) => widget.Pivot = Values.Pair(value));
        On<Widget>("offset", static (widget, value) => widget.Offset = Values.Pair(value));
        On<Widget>("scale", static (widget, value) => widget.Scale = Values.Pair(value));
        On<Widget>("angle", static (widget, value) => widget.Angle = Values.Number(value));
        On<Widget>("visible", static (widget, value) => widget.IsVisible = Values.Truth(value));
        On<Widget>("tint", static (widget, value) => widget.Tint = Values.Colour(value));
        On<Widget>("box", static (widget, value) => widget.Box = World.Current.Ui.Theme.Box(value));
        // The preset is dropped here, since TemplateBuilder has already merged its attributes into
        // the node.
        On<Widget>("look", static (_, value) => World.Current.Ui.Theme.Preset(value));
        On<Widget>("blocks", static (widget, value) => widget.BlocksPointer = Values.Truth(value));
        // The number is cut towards zero, so 2.9 becomes 2; columns and letters do the same.
        On<Widget>("order", static (widget, value) => widget.Order = (int)Values.Number(value));

        On<Panel>("layout", static (panel, value) => panel.Arrangement = Enum.Parse<Arrangement>(value, ignoreCase: true));
        On<Panel>("gap", static (panel, value) => panel.Gap = Values.Number(value));
        On<Panel>("padding", static (panel, value) => panel.Padding = Values.Edges(value));
        On<Panel>("columns", static (panel, value) => panel.Columns = (int)Values.Number(value));
        On<Panel>("clips", static (panel, value) => panel.Clips = Values.Truth(value));
        // Unlike with anchor, an axis that isn't named keeps what it had: "left" changes ContentX
        // alone.
        On<Panel>("content", static (panel, value) =>
        {
            var (x, y) = Values.Anchor(value);
            (panel.ContentX, panel.ContentY) = (x ?? panel.ContentX, y ?? panel.ContentY);
        });

        On<Rows>("second", static (rows, value) => rows.SecondBox = World.Current.Ui.Theme.Box(value));

        On<Label>("text", static (label, value) => label.Term = value);
        On<Label>("style", static (label, value) => label.Style = World.Current.Ui.Theme.Text(value));
        On<Label>("colour", static (label, value) => label.Colour = Values.Colour(value));
        On<Label>("size", static (label, value) => label.TextSize = Values.Number(value));
        On<Label>("wraps", static (label, value) => label.Wraps = Values.Truth(value));
        // Only the place across counts; a text that names none, such as "top", gives Start.
        On<Label>("lines", static (label, value) => label.AlignText = Values.Anchor(value).X ?? Align.Start);

        On<Picture>("source", static (picture, value) => picture.Source = value);
        On<Picture>("amount", static (picture, value) => picture.Amount = Values.Number(value));
        On<Picture>("from", static (picture, value) => picture.FillFrom = Enum.Parse<FillFrom>(value, ignoreCase: true));
        On<Picture>("covers", static (picture, value) => picture.Covers = Values.Truth(value));
        On<Picture>("keeps", static (picture, value) => picture.Keeps = Values.Number(value));

        On<Control>("look", static (control, value) => control.Look = World.Current.Ui.Theme.Control(value));
        // An empty sound still counts as said, so it keeps out the one from the look's preset and
        // sets null.
        On<Control>("sound", static (control, value) => control.Sound = value.Length > 0 ? value : null);
        On<Control>("interactable", static (control, value) => control.IsInteractable = Values.Truth(value));
        On<Button>("default", static (button, value) => button.IsDefault = Values.Truth(value));
        On<Button>("aside", static (button, value) => button.AnswersAside = Values.Truth(value));
        On<Button>("takes-back", static (button, value) => button.TakesBack = Values.Truth(value));
        On<Button>("at-once", static (button, value) => button.ActsAtOnce = Values.Truth(value));
        // The meaning is turned round: "false" sets IgnoresSpace to true.
        On<Button>("space", static (button, value) => button.IgnoresSpace = !Values.Truth(value));
        On<Control>("focus", static (control, value) => control.TakesFocus = Values.Truth(value));

        // The text is taken apart now, so a malformed call fails while the screen is built; a
        // missing method shows only at the press.
        On<Button>("press", static (button, value) => button.Clicked!.Add(Calling(button, value)));
        On<Toggle>("on", static (toggle, value) => toggle.SetWithoutTelling(Values.Truth(value)));
        On<Toggle>("change", static (toggle, value) => toggle.ValueChanged!.Add(Calling<bool>(toggle, value)));

        On<Slider>("least", static (slider, value) => slider.Least = Values.Number(value));
        On<Slider>("most", static (slider, value) => slider.Most = Values.Number(value));
        On<Slider>("step", static (slider, value) => slider.Step = Values.Number(value));
        On<Slider>("vertical", static (slider, value) => slider.IsVertical = Values.Truth(value));
        On<Slider>("value", static (slider, value) => slider.SetWithoutTelling(Values.Number(value)));
        // The slider passes on a float, a Toggle a bool, Choices and Pager an int and an
        // InputField a string; a method called with the word value needs a parameter that takes
        // it.
        On<Slider>("change", static (slider, value) => slider.ValueChanged!.Add(Calling<float>(slider, value)));

        On<Scrollbar>("vertical", static (bar, value) => bar.IsVertical = Values.Truth(value));
        On<ScrollView>("vertical", static (view, value) => view.IsVertical = Values.Truth(value));

        On<Choices>("change", static (choices, value) => choices.Changed.Add(Calling<int>(choices, value)));
        On<Choices>("pages", static (choices, value) => choices.PagesName = value);

        On<Pager>("change", static (pager, value) => pager.PageChanged.Add(Calling<int>(pager, value)));
        On<Pager>("end", static (pager, value) => pager.Settled.Add(Calling<int>(pager, value)));
        On<Pager>("centres", static (pager, value) => pager.Centres = Values.Truth(value));
        On<Pager>("wheelTurns", static (pager, value) => pager.WheelTurns = Values.Truth(value));
        On<Pager>("keysTurn", static (pager, value) => pager.KeysTurn = Values.Truth(value));
        On<Pager>("loops", static (pager, value) => pager.Loops = Values.Truth(value));
        On<Pager>("every", static (pager, value) => pager.TurnsEvery = Values.Number(value));

        On<InputField>("placeholder", static (field, value) => field.Placeholder = value);
        On<InputField>("masked", static (field, value) => field.IsMasked = Values.Truth(value));
        On<InputField>("letters", static (field, value) => field.MostLetters = (int)Values.Number(value));
        On<InputField>("change", static (field, value) => field.ValueChanged.Add(Calling<string>(field, value)));
        On<InputField>("end", static (field, value) => field.EditEnded.Add(Calling<string>(field, value)));
    }

    public static void Apply(Widget widget, string name, string value, TemplateNode node)
    {
        // Buttons and toggles have no setters for text, icon and icon-size; ButtonContent makes
        // child objects from them once the attributes are applied. On a Label, text goes to its
        // setter.
        if (ReadByTheBuilder.Contains(name) || (widget is Button or Toggle && ButtonContent.Attributes.Contains(name)))
            return;
        if (Find(widget.GetType(), name) is not { } setter)
            throw new TemplateException($"{node.Place}: a {node.Element} has no {name}");
        // The readers don't know where their text stands, so the place and the name of the
        // attribute are added here.
        try
        {
            setter(widget, value);
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException or KeyNotFoundException)
        {
            throw new TemplateException($"{node.Place}: {name}: {fault.Message}");
        }
    }

    /// <summary>
    /// The cast to T holds because Find only returns setters of the widget's own type or its base
    /// types. A second entry for the same type and name would replace the first.
    /// </summary>
    private static void On<T>(string name, Action<T, string> set)
        where T : Widget => Setters[(typeof(T), name)] = (widget, value) => set((T)widget, value);

    private static Setter? Find(Type type, string name)
    {
        // Starting at the widget's own type lets a derived type's setter hide that of its base:
        // look on a Button is the one of Control, not of Widget. The climb ends at Component, so
        // the type must derive from it.
        for (var kind = type; kind != typeof(Component); kind = kind!.BaseType)
            if (Setters.TryGetValue((kind!, name), out var setter))
                return setter;
        return null;
    }

    /// <summary>
    /// For events that pass nothing on; the word value in such a call stands for null.
    /// </summary>
    private static Action Calling(Widget widget, string text)
    {
        var call = new Call(widget.Object, text);
        return () => call.Invoke(null);
    }

    private static Action<T> Calling<T>(Widget widget, string text)
    {
        // The method can't be looked up yet: TemplateBuilder attaches the components that may have
        // it only after the attributes are applied. So the Call keeps the object and searches from
        // there at each event.
        var call = new Call(widget.Object, text);
        return value => call.Invoke(value);
    }
}
