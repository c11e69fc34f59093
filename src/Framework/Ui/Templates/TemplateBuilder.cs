/*
 * Turns a tree of TemplateNode into objects in two stages. AddObject and AddChild walk the tree,
 * make the widgets at once and note components, names and inner templates in three lists. Build
 * then works through the lists: it attaches the components, binds named nodes to fields, hands
 * over the inner templates and calls Begin on each component. The lists are never emptied, so a
 * builder serves for one Build; UiTemplate makes a new one for each copy.
 */
using System.Reflection;

namespace Framework.Ui;

/// <summary>
/// Makes the objects of a template. Elements named after a widget become objects; elements named after another
/// component go onto the object they stand in, and every node named like a field of such a component is put into
/// that field. Only when all of that stands do the components run their creation step.
/// </summary>
/// <param name="wanted">A component that takes the place of the one it derives from.</param>
internal sealed class TemplateBuilder(Type? wanted = null)
{
    private readonly List<(SceneObject Owner, Component Component)> components = [];
    private readonly List<(object Node, string Field)> named = [];
    private readonly List<(SceneObject Owner, string Field, UiTemplate Template)> templates = [];

    public SceneObject Build(TemplateNode root, string name, SceneObject? parent)
    {
        var built = AddObject(root, parent);
        built.Name = name;
        // FindField searches the components of objects, and Bind asks a named component for its
        // object, so all of them must be attached before any name is bound.
        foreach (var (owner, component) in components)
            owner.Attach(component);
        foreach (var (node, field) in named)
            Bind(node, field);
        foreach (var (owner, field, template) in templates)
            if (FindField(owner, field) is var (component, member))
                ComponentTypes.Write(member, component, template);
        // Begin comes last so that a component finds the fields that the template fills already
        // set, also with objects further down the tree.
        foreach (var (_, component) in components)
            component.Begin();
        return built;
    }

    private SceneObject AddObject(TemplateNode node, SceneObject? parent)
    {
        if (ComponentTypes.Find(node.Element) is not { } type || !type.IsSubclassOf(typeof(Widget)))
            throw new TemplateException($"{node.Place}: {node.Element} is no widget");
        node = WithLook(node);
        var place = new SceneObject(node["name"] ?? node.Element, parent);
        if (node["active"] == "false")
            place.IsActive = false;
        var widget = (Widget)Activator.CreateInstance(type)!;
        widget.Node = node;
        place.AddComponent(widget);
        foreach (var (name, value) in node.Attributes)
            WidgetAttributes.Apply(widget, name, value, node);
        // This follows the attributes because it sizes the icon and the gap by the text of the
        // look that they have set.
        if (widget is Button or Toggle)
            ButtonContent.Add((Control)widget, node);
        // The field attribute wins over the name, so an object can be called one thing and fill a
        // field called another.
        if ((node["field"] ?? node["name"]) is { } field)
            named.Add((place, field));
        if (widget is Rows rows)
            rows.Row = RowOf(node);
        // The widget inside a list is its row, which RowOf keeps as a template, so it isn't built
        // here; what is no widget is added as usual.
        foreach (var child in node.Children)
            if (widget is not Rows || !child.IsWidget)
                AddChild(child, place);
        return place;
    }

    /// <summary>What a look says about size, layout and sound holds unless the node says otherwise.</summary>
    private static TemplateNode WithLook(TemplateNode node) =>
        node["look"] is { } look && World.Current.Ui.Theme.Presets.TryGetValue(look, out var preset) ? node.WithDefaults(preset) : node;

    private static UiTemplate RowOf(TemplateNode list) => Array.FindAll(list.Children, static child => child.IsWidget) is [var row]
        ? new UiTemplate("Row", row)
        : throw new TemplateException($"{list.Place}: a list holds one widget, its row");

    private void AddChild(TemplateNode node, SceneObject parent)
    {
        if (node.Element == "Template")
        {
            if (node.Children is not [var inner] || node["name"] is not { } name)
                throw new TemplateException($"{node.Place}: a template inside another needs a name and holds one widget");
            // The field is searched for by the full name, while the template loses leading
            // underscores: _row fills the field _row with a template called row.
            templates.Add((parent, name, new UiTemplate(name.TrimStart('_'), inner)));
            return;
        }
        if (ComponentTypes.Find(node.Element) is not { } type)
            throw new TemplateException($"{node.Place}: nothing is named {node.Element}");
        if (type.IsSubclassOf(typeof(Widget)))
        {
            AddObject(node, parent);
            return;
        }
        // The wanted type replaces the named one only when it derives from it and can be made. An
        // interface counts as abstract, so asking for one leaves the type that the template names.
        var component = (Component)Activator.CreateInstance(wanted is { IsAbstract: false } && wanted.IsSubclassOf(type) ? wanted : type)!;
        foreach (var (name, value) in node.Attributes)
            if (name == "name")
                named.Add((component, value));
            else
                FieldValues.Set(component, name, value, node);
        components.Add((parent, component));
    }

    private static void Bind(object node, string field)
    {
        if (FindField(node as SceneObject ?? ((Component)node).Object, field) is not var (component, member))
            return;
        var type = ComponentTypes.TypeOf(member);
        // An array field gathers the nodes of its name in the order of the template, behind what
        // it already holds: from null, the first makes an array of one and the second an array of
        // two.
        if (type.IsArray && Convert(node, type.GetElementType()!) is { } element)
            ComponentTypes.Write(member, component, Append((Array?)ComponentTypes.Read(member, component), element, type.GetElementType()!));
        else if (Convert(node, type) is { } value)
            ComponentTypes.Write(member, component, value);
    }

    /// <summary>The nearest component at or above an object that has such a field.</summary>
    private static (Component Component, MemberInfo Member)? FindField(SceneObject from, string field)
    {
        // The object's own components come before those of its parents. Widgets are passed over,
        // or a name like Width would land in a widget's property.
        for (var place = from; place != null; place = place.Parent)
            foreach (var component in place.Components)
                if (component is not Widget && ComponentTypes.Member(component.GetType(), field) is { } member)
                    return (component, member);
        return null;
    }

    /// <summary>
    /// The type of the field decides: the node itself, its transform, or the first fitting
    /// component that GetComponentsInChildren yields. On null, Bind leaves the field as it is.
    /// </summary>
    private static object? Convert(object node, Type kind)
    {
        if (kind.IsInstanceOfType(node))
            return node;
        if (node is not SceneObject place)
            return null;
        if (kind == typeof(Transform))
            return place.Transform;
        foreach (var component in place.GetComponentsInChildren<Component>())
            if (kind.IsInstanceOfType(component))
                return component;
        return null;
    }

    private static Array Append(Array? before, object element, Type type)
    {
        var count = before?.Length ?? 0;
        var longer = Array.CreateInstance(type, count + 1);
        before?.CopyTo(longer, 0);
        longer.SetValue(element, count);
        return longer;
    }
}
