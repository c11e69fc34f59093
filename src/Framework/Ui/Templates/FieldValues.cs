/*
 * Finds the member that an attribute names, reads the text as that member's type and writes it,
 * turning faults in the text into a TemplateException that names the place in the template.
 */
namespace Framework.Ui;

/// <summary>Puts what a template says about a component into its fields.</summary>
internal static class FieldValues
{
    public static void Set(Component component, string name, string value, TemplateNode node)
    {
        var member = ComponentTypes.Member(component.GetType(), name)
            ?? throw new TemplateException($"{node.Place}: {component.GetType().Name} has no field {name}");
        try
        {
            // A TemplateException from Values.Read, as for an unknown template name, passes the
            // catch below unchanged.
            ComponentTypes.Write(member, component, Values.Read(value, ComponentTypes.TypeOf(member)));
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException or OverflowException or KeyNotFoundException)
        {
            throw new TemplateException($"{node.Place}: {name}: {fault.Message}");
        }
    }
}
