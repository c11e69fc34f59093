namespace Framework.Ui;

/// <summary>A piece of a screen, ready to be copied: a whole popup, or one row of a list.</summary>
public sealed class UiTemplate
{
    private readonly TemplateNode node;

    internal UiTemplate(string name, TemplateNode node)
    {
        Name = name;
        this.node = node;
    }

    public string Name { get; }

    /// <summary>Makes a copy; its name is the template's with "(Clone)" behind it.</summary>
    public SceneObject Create(SceneObject? parent = null) => Build(parent, wanted: null);

    /// <summary>Makes something that takes the same room, and nothing else.</summary>
    internal SceneObject CreateEmpty(SceneObject parent) =>
        new TemplateBuilder().Build(node.Without("name", "field", "box", "press") with { Element = nameof(Panel), Children = [] }, $"{Name} to come", parent);

    /// <summary>Makes a copy with the texts and rows that its author wrote as samples, to look at it alone.</summary>
    public SceneObject CreateSample()
    {
        var made = Create();
        if (!made.IsActive)
            Samples.Wake(made);
        Samples.Show(made, row: 0);
        return made;
    }

    /// <summary>Makes a copy and gives the component that makes it what it is; that may derive from the one that the template names.</summary>
    public T Create<T>(SceneObject? parent = null)
        where T : class =>
        Build(parent, typeof(T)).GetComponentInChildren<T>() ?? throw new TemplateException($"{Name} has no {typeof(T).Name}");

    private SceneObject Build(SceneObject? parent, Type? wanted) => new TemplateBuilder(wanted).Build(node, $"{Name}(Clone)", parent);
}
