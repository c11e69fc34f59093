/*
 * Lets an attribute such as press or change run a method on a component. The constructor only
 * splits the text; Invoke finds the target by walking up from the control, reads the arguments by
 * that method's parameter types and calls it. WidgetAttributes adds such calls to the events of
 * widgets.
 */
using System.Reflection;

namespace Framework.Ui;

/// <summary>
/// What a control calls, written as OnContinue(0): a method of the nearest component at or above it that has one.
/// The word value stands for what the control passes on.
/// </summary>
internal sealed class Call
{
    private const string PassedOn = "value";

    private readonly SceneObject from;
    private readonly string text;
    private readonly string method;
    private readonly string[] arguments;

    public Call(SceneObject from, string text)
    {
        this.from = from;
        this.text = text;
        var open = text.IndexOf('(');
        if (open <= 0 || !text.EndsWith(')'))
            throw new FormatException($"{text} is no call; write it like OnContinue(0)");
        method = text[..open];
        // OnMove(value, 2) leaves "value" and "2", and OnContinue() leaves an empty array.
        arguments = text[(open + 1)..^1].Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    public void Invoke(object? value)
    {
        if (FindTarget() is not var (component, found))
            throw new TemplateException($"Nothing above {from.Name} can do {text}");
        var parameters = found.GetParameters();
        var passed = new object?[arguments.Length];
        for (var index = 0; index < passed.Length; index++)
            passed[index] = arguments[index] == PassedOn ? value : Values.Read(arguments[index], parameters[index].ParameterType);
        // Without this flag a fault in the called method would arrive wrapped in a
        // TargetInvocationException.
        found.Invoke(component, BindingFlags.DoNotWrapExceptions, null, passed, null);
    }

    public (Component Component, MethodInfo Method)? FindTarget()
    {
        // Name and number of parameters decide, not their types: of two overloads with one
        // parameter each, the first that GetMethods lists is taken.
        for (var place = from; place != null; place = place.Parent)
            foreach (var component in place.Components)
                foreach (var candidate in component.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
                    if (candidate.Name == method && candidate.GetParameters().Length == arguments.Length)
                        return (component, candidate);
        return null;
    }
}
