using Desktop.Drawing;
using Desktop.Drawing.Figures;
using Framework;
using Game.App.Launch;

namespace Desktop;

/// <summary>What "--show KIND:NAME" opens: one thing of the content alone, to be looked at.</summary>
internal static class Exhibits
{
    private static readonly Dictionary<string, Action<World, string>> Kinds = new()
    {
        ["stadium"] = StadiumExhibit.Open,
        ["ui"] = static (world, name) =>
        {
            LastingObjects.Create();
            world.Ui.Templates.Get(name).CreateSample();
        },
        ["figure"] = FigureExhibit.ShowFigure,
        ["clip"] = FigureExhibit.ShowClip,
        ["sheet"] = FigureExhibit.ShowSheet,
        ["portrait"] = PortraitExhibit.Open,
        ["shot"] = ShotExhibit.Open,
    };

    /// <summary>False when there is no such kind of thing.</summary>
    public static bool Open(World world, string what)
    {
        var colon = what.IndexOf(':');
        if (!Kinds.TryGetValue(what[..colon], out var open))
            return false;
        open(world, what[(colon + 1)..]);
        return true;
    }
}
