namespace Framework.Ui;

/// <summary>What lies in a button that doesn't say so itself: an icon when it names one, and its label.</summary>
internal static class ButtonContent
{
    /// <summary>What a template says about the icon and the label in place of the button.</summary>
    public static readonly HashSet<string> Attributes = ["text", "icon", "icon-size"];

    private const float GapPerSize = 0.45f;

    public static void Add(Button button, TemplateNode node)
    {
        if (node.Children.Any(static child => ComponentTypes.Find(child.Element)?.IsSubclassOf(typeof(Widget)) == true))
            return;
        if (node["layout"] == null)
            button.Arrangement = Arrangement.Row;
        if (node["content"] == null)
            (button.ContentX, button.ContentY) = (Align.Center, Align.Center);
        if (node["icon"] is { } icon)
            AddIcon(button, icon, node["icon-size"]);
        if (node["gap"] == null)
            button.Gap = (button.Look.Text?.Size ?? 0) * GapPerSize;
        if (node["text"] != null || node["sample"] != null || node["icon"] == null)
            AddLabel(button, node["text"]);
    }

    private static void AddIcon(Button button, string icon, string? size)
    {
        var picture = new SceneObject("Icon", button.Object).AddComponent<Picture>();
        picture.Source = icon;
        var side = size != null ? Values.Number(size) : button.Look.Text?.Size ?? 0;
        (picture.Width, picture.Height) = (side, side);
        if (button.Look.Text is { } style)
            picture.Tint = style.Colour;
    }

    private static void AddLabel(Button button, string? term)
    {
        var label = new SceneObject("Text", button.Object).AddComponent<Label>();
        label.AlignText = Align.Center;
        if (button.Look.Text is { } style)
            label.Style = style;
        if (term != null)
            label.Term = term;
    }
}
