namespace Framework.Ui;

/// <summary>What lies in a button or toggle that doesn't say so itself: an icon when it names one, and its label.</summary>
internal static class ButtonContent
{
    /// <summary>What a template says about the icon and the label in place of the button.</summary>
    public static readonly HashSet<string> Attributes = ["text", "icon", "icon-size"];

    private const float GapPerSize = 0.45f;

    public static void Add(Control button, TemplateNode node)
    {
        var hasText = node["text"] != null || node["sample"] != null;
        var saysNothing = node["text"] == null && node["icon"] == null;
        if ((saysNothing && node.Children.Any(static child => child.IsWidget)) || (saysNothing && !hasText && button is Toggle))
            return;
        if (node["layout"] == null)
            button.Arrangement = Arrangement.Row;
        if (node["content"] == null)
            (button.ContentX, button.ContentY) = (Align.Center, Align.Center);
        if (node["icon"] is { } icon)
            AddIcon(button, icon, node["icon-size"]);
        if (node["gap"] == null)
            button.Gap = (button.Look.Text?.Size ?? 0) * GapPerSize;
        if (hasText || node["icon"] == null)
            AddLabel(button, node["text"]);
    }

    private static void AddIcon(Control button, string icon, string? size)
    {
        var picture = new SceneObject("Icon", button.Object).AddComponent<Picture>();
        picture.Source = icon;
        var side = size != null ? Values.Number(size) : button.Look.Text?.Size ?? 0;
        (picture.Width, picture.Height) = (side, side);
        // Icons are white and take the colour of the text; pictures from other folders have their own.
        if (button.Look.Text is { } style && Picture.IsIcon(icon))
            picture.Tint = style.Colour;
    }

    private static void AddLabel(Control button, string? term)
    {
        var label = new SceneObject("Text", button.Object).AddComponent<Label>();
        label.AlignText = Align.Center;
        if (button.Look.Text is { } style)
            label.Style = style;
        if (term != null)
            label.Term = term;
    }
}
