using Framework;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>Draws the scenery that the scene names, and lights everything else as it is lit there.</summary>
internal sealed class StadiumLayer : ISceneLayer
{
    private string name = "";
    private StadiumPlan plan = new();
    private Sky? sky;
    private Ground? ground;
    private LightMap? lightMap;

    /// <summary>The light of the present scenery.</summary>
    public SceneLight Light => plan.Light;

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        var sceneries = world.Drawn.Of<Scenery>();
        var wanted = sceneries.Count > 0 ? sceneries[^1].Name : "";
        if (wanted == name)
            return;
        Dispose();
        name = wanted;
        if (name != "")
            Build();
    }

    public void DrawSolid(View view)
    {
        ground?.Draw(view);
        sky?.Draw(view);
    }

    public void Dispose()
    {
        sky?.Dispose();
        ground?.Dispose();
        lightMap?.Dispose();
        (sky, ground, lightMap) = (null, null, null);
    }

    private void Build()
    {
        plan = StadiumPlan.Read(name);
        var light = new View { Light = plan.Light };
        lightMap = new LightMap();
        sky = new Sky(plan.Sky, light);
        ground = new Ground(plan.Ground, lightMap, light);
    }
}
