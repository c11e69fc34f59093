/*
 * Walks a method body once, in instruction order, with a model of the evaluation stack whose slots
 * are sets of Source. For each instruction, Follow first joins the stacks recorded by earlier
 * jumps to it, then lets Do apply its effect, then records the stack for its own jump targets. A
 * store, argument or return value goes to the arrive callback under the name of its place, and a
 * load pushes that name as a Source. The links between methods therefore come from equal names
 * alone, and the caller of arrive has to follow them.
 */
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Game.Tests.App.Flow;

/// <summary>Goes through one method step by step, and notes what each value on its stack may come from.</summary>
internal sealed class MethodFlow(MethodDefinition method, Action<string, IEnumerable<Source>> arrive)
{
    /// <summary>
    /// Stacks are kept with the top first. The sets are the ones on the live stack, not copies, so
    /// what is added later shows in both.
    /// </summary>
    private readonly Dictionary<Instruction, HashSet<Source>[]> atJumps = [];
    private readonly string place = PlaceOf(method);
    private Stack<HashSet<Source>> stack = new();

    public void Follow()
    {
        foreach (var step in method.Body.Instructions)
        {
            Join(step);
            Do(step);
            // A switch has an array of targets, a branch has one, and other instructions have
            // none.
            foreach (var target in step.Operand as Instruction[] ?? (step.Operand is Instruction one ? [one] : []))
                if (!atJumps.TryAdd(target, [.. stack]))
                    Merge(atJumps[target]);
            // The next instruction can't be reached from here by falling through. Clearing must
            // come after the targets are recorded, or they would get an empty stack.
            if (step.OpCode.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack.Clear();
        }
    }

    private static string PlaceOf(MethodReference method)
    {
        // Type arguments are left out so that a call on a closed generic type gets the same name
        // as the definition: parameters (T, string) give "(,String)".
        var parameters = method.GetElementMethod().Parameters.Select(static parameter => parameter.ParameterType is GenericParameter ? "" : parameter.ParameterType.GetElementType().Name);
        return $"{method.DeclaringType.GetElementType().FullName}::{method.Name}({string.Join(',', parameters)})";
    }

    private static bool IsTuple(MemberReference member) => member.DeclaringType.Name.StartsWith("ValueTuple`", StringComparison.Ordinal);

    /// <summary>Lists, maps and what goes through them: they give out what was put in.</summary>
    private static bool IsContainer(MemberReference member) =>
        member.DeclaringType.GetElementType() is { Namespace: "System.Collections.Generic" or "System.Linq" } or { FullName: "System.Array" } || IsTuple(member);

    // Both arms of a choice leave their value in the same place.
    private void Join(Instruction step)
    {
        if (!atJumps.TryGetValue(step, out var others))
            return;
        // After a cleared stack the recorded one is taken over. It is reversed because the
        // constructor pushes in order and the top must come last.
        if (stack.Count == 0)
            stack = new(others.Reverse());
        else
            Merge(others);
    }

    private void Merge(HashSet<Source>[] others)
    {
        // Pairs the slots from the top down and fills both sets. For a choice between "a" and "b",
        // either set then holds both texts.
        foreach (var (mine, other) in stack.Zip(others))
        {
            mine.UnionWith(other);
            other.UnionWith(mine);
        }
    }

    private void Do(Instruction step)
    {
        var code = step.OpCode.Code;
        switch (step.Operand)
        {
            case string text when code == Code.Ldstr:
                Push(new Source(text, place));
                return;
            case ParameterReference parameter when code is Code.Ldarg_S or Code.Ldarg or Code.Ldarga_S:
                Push(new Source($"{place}#{parameter.Index}"));
                return;
            case VariableReference variable when code is Code.Stloc_S or Code.Stloc:
                arrive(Local(variable.Index), Pop());
                return;
            // Loads, by value or by address. This has to stay below the case for stores, which it
            // would otherwise catch.
            case VariableReference variable:
                Push(new Source(Local(variable.Index)));
                return;
            case FieldReference field:
                DoField(code, field);
                return;
            case MethodReference called when code is Code.Call or Code.Callvirt or Code.Newobj:
                Call(called, isNew: code == Code.Newobj);
                return;
        }
        switch (code)
        {
            case >= Code.Ldarg_0 and <= Code.Ldarg_3:
                // The index leaves out "this", as in Call: ldarg.1 of an instance method is #0,
                // but #1 of a static one.
                Push(new Source($"{place}#{code - Code.Ldarg_0 - (method.HasThis ? 1 : 0)}"));
                break;
            case >= Code.Ldloc_0 and <= Code.Ldloc_3:
                Push(new Source(Local(code - Code.Ldloc_0)));
                break;
            case >= Code.Stloc_0 and <= Code.Stloc_3:
                arrive(Local(code - Code.Stloc_0), Pop());
                break;
            case Code.Dup:
                // Pushes the same set again, not a copy. An array initialiser stores through the
                // duplicate, and the array left below must receive the element too.
                stack.Push(stack.Count > 0 ? stack.Peek() : []);
                break;
            case Code.Castclass or Code.Isinst or Code.Box or Code.Unbox_Any or Code.Ldobj or Code.Ldind_Ref:
                break;
            case Code.Stelem_Ref or Code.Stelem_Any:
                // The value lies on top, then the index, then the array. Elements aren't told
                // apart: the array's set collects them all.
                var (value, _, array) = (Pop(), Pop(), Pop());
                array.UnionWith(value);
                break;
            case Code.Ldelem_Ref or Code.Ldelem_Any or Code.Ldelema:
                // Only the index goes. The array's set stays and stands for the element.
                Pop();
                break;
            case Code.Ret when method.ReturnType.MetadataType != MetadataType.Void:
                arrive(place, Pop());
                break;
            default:
                DoOther(step.OpCode);
                break;
        }
    }

    private void DoField(Code code, FieldReference field)
    {
        // Named by type and field, so all objects of a type share one place.
        var name = $"{field.DeclaringType.GetElementType().FullName}.{field.Name}";
        switch (code)
        {
            // The tuple's set stays on the stack as the field's value, since it already holds what
            // was put into the tuple.
            case Code.Ldfld or Code.Ldflda when IsTuple(field):
                break;
            case Code.Ldfld or Code.Ldflda:
                Pop();
                Push(new Source(name));
                break;
            case Code.Stfld or Code.Stsfld:
                arrive(name, Pop());
                if (code == Code.Stfld)
                    Pop();
                break;
            default:
                Push(new Source(name));
                break;
        }
    }

    private void Call(MethodReference called, bool isNew)
    {
        var (name, held) = (PlaceOf(called), new HashSet<Source>());
        // The last argument is on top, so they are popped backwards.
        for (var index = called.Parameters.Count - 1; index >= 0; index--)
        {
            var given = Pop();
            arrive($"{name}#{index}", given);
            held.UnionWith(given);
        }
        // A constructor has a "this", but newobj takes none from the stack and pushes the new
        // object instead.
        var owner = called.HasThis && !isNew ? Pop() : null;
        var returns = isNew || called.ReturnType.MetadataType != MetadataType.Void;
        if (IsContainer(called))
        {
            // Carries the arguments back to where the container came from: after Add("x") on a
            // list in local 0, "x" arrives at that local and later loads find it. Names ending in
            // ")" are method results and are passed over.
            foreach (var variable in owner ?? [])
                if (!variable.IsText && !variable.Name.EndsWith(')'))
                    arrive(variable.Name, held);
            owner?.UnionWith(held);
            held.UnionWith(owner ?? []);
            if (returns)
                stack.Push(held);
        }
        else if (returns)
        {
            Push(new Source(name));
        }
    }

    private void DoOther(OpCode code)
    {
        // Counts the parts of the enum name: Popref_popi has two, so two values are popped.
        var taken = code.StackBehaviourPop switch
        {
            StackBehaviour.Pop0 or StackBehaviour.Varpop => 0,
            StackBehaviour.PopAll => stack.Count,
            var pops => pops.ToString().Split('_').Length,
        };
        for (; taken > 0; taken--)
            Pop();
        if (code.StackBehaviourPush is not (StackBehaviour.Push0 or StackBehaviour.Varpush))
            stack.Push([]);
    }

    private string Local(int index) => $"{place}${index}";

    private void Push(Source source) => stack.Push([source]);

    /// <summary>
    /// An empty stack gives an empty set instead of failing, as at the start of a catch block,
    /// where the exception was never pushed here.
    /// </summary>
    private HashSet<Source> Pop() => stack.TryPop(out var top) ? top : [];
}
