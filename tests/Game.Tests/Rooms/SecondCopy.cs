using System.Reflection;
using System.Runtime.Loader;

namespace Game.Tests.Rooms;

/// <summary>
/// The game's code once more in this process, with static names of its own, so that two games can run side by side. It is
/// loaded once and kept. Only types of the base library pass between the copies.
/// </summary>
internal sealed class SecondCopy : AssemblyLoadContext
{
    private static readonly SecondCopy Only = new();

    private static readonly string?[] Doubled = ["Framework", "Game", "Jitter2", typeof(SecondCopy).Assembly.GetName().Name];

    /// <summary>Makes an object there that is used through an interface here. Both copies have the two types.</summary>
    public static TFace Create<TFace, TBody>(params object?[] arguments)
        where TFace : class
        where TBody : TFace
    {
        var body = Only.LoadFromAssemblyName(typeof(TBody).Assembly.GetName()).GetType(typeof(TBody).FullName!)!;
        var face = DispatchProxy.Create<TFace, Bridge>();
        ((Bridge)(object)face).Body = Activator.CreateInstance(body, arguments)!;
        return face;
    }

    protected override Assembly? Load(AssemblyName assemblyName) =>
        Doubled.Contains(assemblyName.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, assemblyName.Name + ".dll")) : null;

    // The runtime makes a class of it, in an assembly of its own.
    public class Bridge : DispatchProxy
    {
        public object Body { get; set; } = null!;

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            try
            {
                return Body.GetType().GetMethod(targetMethod!.Name, [.. targetMethod.GetParameters().Select(static parameter => parameter.ParameterType)])!.Invoke(Body, args);
            }
            catch (TargetInvocationException fault)
            {
                throw new InvalidOperationException($"The second game fails: {fault.InnerException}");
            }
        }
    }
}
