namespace Framework.Ui;

/// <summary>Toggles of which one is chosen, known by its number: tabs, or a row of choices.</summary>
public sealed class Choices : Panel
{
    public Choices() => Arrangement = Arrangement.Row;

    /// <summary>Is told the number of the toggle that was switched on.</summary>
    public Signal<int> Changed { get; } = new();

    /// <summary>Name of a widget near it whose children are the pages of the choices; only the chosen one is shown.</summary>
    public string? PagesName { get; set; }

    /// <summary>In their order, hidden ones included.</summary>
    public IReadOnlyList<Toggle> Toggles => [.. Object.GetComponentsInChildren<Toggle>()];

    /// <summary>−1 while none is.</summary>
    public int Chosen
    {
        get => Toggles.ToList().FindIndex(static toggle => toggle.IsOn);
        set => Toggles[value].IsOn = true;
    }

    /// <summary>Shows a choice that the game knows already.</summary>
    public void SetWithoutTelling(int chosen)
    {
        var toggles = Toggles;
        for (var index = 0; index < toggles.Count; index++)
            toggles[index].SetWithoutTelling(index == chosen);
        ShowPage(chosen);
    }

    protected internal override void Created()
    {
        base.Created();
        Object.AddComponent<ToggleGroup>().Changed.Add(() =>
        {
            ShowPage(Chosen);
            Changed.Raise(Chosen);
        });
    }

    protected internal override void Started() => ShowPage(Chosen);

    private void ShowPage(int chosen)
    {
        if (PagesName == null)
            return;
        SceneObject? pages = null;
        for (var above = Object.Parent; above != null && pages == null; above = above.Parent)
            pages = above.FindChild(PagesName);
        var children = pages?.Transform.Children ?? throw new TemplateException($"{Node?.Place}: nothing is named {PagesName}");
        for (var index = 0; index < children.Count; index++)
            children[index].Object.IsActive = index == chosen;
    }
}
