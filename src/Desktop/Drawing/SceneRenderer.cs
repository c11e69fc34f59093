using Framework;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Draws what the scene's cameras see, layer by layer.</summary>
public sealed class SceneRenderer(World world) : IDisposable
{
    private static readonly Color NightBlue = new(11, 27, 51, 255);

    private readonly List<ISceneLayer> layers = [];

    public void Add(ISceneLayer layer) => layers.Add(layer);

    public void Draw(float blend)
    {
        Raylib.ClearBackground(NightBlue);
        foreach (var layer in layers)
            layer.Draw(world, blend);
    }

    public void Dispose()
    {
        foreach (var layer in layers)
            layer.Dispose();
    }
}
