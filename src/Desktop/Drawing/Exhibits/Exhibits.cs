/*
 * Turns a text such as "portraits:31" into a running exhibit. Open looks up the word before the
 * colon in Kinds and hands the rest, unread, to that kind's action, which parses it and builds its
 * scene in the world. Refusals that the actions throw come back to the caller as
 * CannotStartException.
 */
using Desktop.Drawing.Figures;
using Desktop.Start;
using Framework;
using Framework.Ui;
using Game.Launch;

namespace Desktop.Drawing;

/// <summary>What "--show KIND:NAME" opens: one thing of the content alone, to be looked at.</summary>
internal static class Exhibits
{
    private static readonly Dictionary<string, Action<World, string>> Kinds = new()
    {
        ["stadium"] = StadiumExhibit.Open,
        ["ui"] = static (world, name) =>
        {
            // A template shown alone has no game start behind it, so the lasting objects and the
            // launch data are made before its sample.
            LastingObjects.Create();
            Game.Data.StaticGameData.Instance.FetchInitiaLaunchData();
            world.Ui.Templates.Get(name).CreateSample();
        },
        ["figure"] = FigureExhibit.ShowFigure,
        ["clip"] = FigureExhibit.ShowClip,
        ["sheet"] = FigureExhibit.ShowSheet,
        ["portraits"] = PortraitExhibit.Open,
        ["story"] = StoryExhibit.Open,
        ["scene"] = SceneExhibit.Open,
        ["cup"] = static (_, name) => GameScenes.Open(StagedCup.Parse(name)),
        ["season"] = static (_, name) => GameScenes.Open(StagedSeason.Parse(name)),
        ["hit"] = HitExhibit.Open,
        ["replay"] = ReplayExhibit.Open,
        ["wheel"] = ReplayExhibit.OpenWagonWheel,
        ["shot"] = ShotExhibit.Open,
        ["tracking"] = TrackingExhibit.Open,
    };

    public static IEnumerable<string> Names => Kinds.Keys;

    /// <exception cref="CannotStartException">There is no such thing.</exception>
    public static void Open(World world, string what)
    {
        var colon = what.IndexOf(':');
        if (!Kinds.TryGetValue(what[..colon], out var open))
            throw new CannotStartException($"{what} can't be shown: the kinds are {string.Join(", ", Names)}.");
        // An ArgumentException covers its subclasses too, so the exhibits can refuse a name with a
        // plain one and its message reaches the user. Other kinds of exception pass through
        // unchanged.
        try
        {
            // Only the first colon divides, so the name may hold more of them.
            open(world, what[(colon + 1)..]);
        }
        catch (Exception reason) when (reason is TemplateException or KeyNotFoundException or ArgumentException)
        {
            throw new CannotStartException($"{what} can't be shown: {reason.Message}");
        }
    }
}
