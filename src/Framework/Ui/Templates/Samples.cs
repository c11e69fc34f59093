namespace Framework.Ui;

/// <summary>Something that makes its content from data, and can make some up to be looked at.</summary>
public interface IShowsSamples
{
    void ShowSamples(int count);
}

/// <summary>Fills a template with what its author wrote in the place of the game's data.</summary>
internal static class Samples
{
    private const int UsualCount = 5;

    /// <summary>Of "one|two|three" each row of a list takes the next.</summary>
    private static string Pick(string sample, int row) => sample.Split('|') is var all ? all[row % all.Length] : sample;

    /// <summary>Shows a screen that waits for its owner. Its classes stay asleep: they have nothing to work on.</summary>
    public static void Wake(SceneObject screen)
    {
        foreach (var component in screen.GetComponentsInChildren<Component>())
            if (component is not IShowsSamples && component.GetType().Assembly != typeof(Samples).Assembly)
                component.IsEnabled = false;
        screen.IsActive = true;
    }

    public static void Show(SceneObject place, int row)
    {
        var widget = place.GetComponent<Widget>();
        if (widget?.Node?["sample"] is { } sample)
            Show(widget, Pick(sample, row));
        var count = widget?.Node?["samples"] is { } wanted ? (int)Values.Number(wanted) : UsualCount;
        if (place.GetComponent<IShowsSamples>() is { } list)
        {
            list.ShowSamples(count);
            if (list is not Rows)
                return;
        }
        var children = place.Transform.Children.ToArray();
        for (var index = 0; index < children.Length; index++)
            Show(children[index].Object, widget is Rows ? index : row);
    }

    private static void Show(Widget widget, string sample)
    {
        if (widget is Picture picture)
            picture.Source = sample;
        else if (widget.Object.GetComponentInChildren<Label>() is { } label)
            label.Text = sample;
    }
}
