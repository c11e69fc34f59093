/*
 * Registers a handler under each of six names when enabled, and takes the same delegates out when
 * disabled. A press of X goes through Tick, which raises the names one after another with
 * arguments that fit their handlers, and each handler writes a line to the log.
 */
using Framework.Input;

namespace Game.App.Developer.Trials;

internal sealed record TestA(int aa, float bb);

/// <summary>The X key raises an event of every form.</summary>
internal sealed class EveTest : Trial
{
    /// <summary>
    /// One table serves both registering and unregistering, so the delegate removed equals the one
    /// added.
    /// </summary>
    private static readonly (string Name, Delegate Handler)[] Handlers =
    [
        ("AA", static () => Log.Info("AACall")),
        ("AA1", static (int whole, float number, string text) => Log.Info($"AA1Call {whole}{number}{text}")),
        ("AA2", static (float number) => Log.Info($"AA2Call {number}")),
        ("AA3", static (bool flag) => Log.Info($"AA3Call {flag}")),
        ("AA4", static (string text) => Log.Info($"AA4Call {text}")),
        ("gg", static (TestA record) => Log.Info($"{record.aa} {record.bb}")),
    ];

    private readonly EventManager events = EventManager.Instance;

    protected override void Enabled() => Array.ForEach(Handlers, row => events.RegisterEvent(row.Name, row.Handler));

    protected override void Disabled() => Array.ForEach(Handlers, row => events.UnregisterEvent(row.Name, row.Handler));

    protected override void Started() => Panel.AddLine("X raises six events.");

    protected override void Tick()
    {
        if (!World.Current.Input.WentDown(Key.X))
            return;
        events.ExecuteEvent("AA");
        // The argument types choose the cast in EventManager: 2.55 without the f would be a
        // double, and the handler wouldn't run.
        events.ExecuteEvent("AA1", 55, 2.55f, "xx");
        events.ExecuteEvent("AA2", 32.55f);
        events.ExecuteEvent("AA3", false);
        events.ExecuteEvent("AA4", "well played");
        events.ExecuteEvent("gg", new TestA(22, 2.66f));
    }
}
