using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>Draws the scenery that the scene names, and lights everything else as it is lit there.</summary>
internal sealed class StadiumLayer : ISceneLayer
{
    private string name = "";
    private StadiumPlan plan = new();
    private Sky? sky;
    private Ground? ground;
    private Markings? markings;
    private LightMap? lightMap;
    private Buildings? edge;
    private Buildings? stands;
    private Crowd? crowd;
    private Trees? trees;
    private LampGlow? glow;
    private Framework.Graphics.Material? boards;
    private float seconds;
    private float excitement;
    private Vector2 crowdRows;

    /// <summary>The light of the present scenery.</summary>
    public SceneLight Light => plan.Light;

    /// <summary>Where the sun reaches the ground, for what moves on it.</summary>
    public LightMap? LightMap => lightMap;

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        boards = world.Drawn.SharedMaterial("boards");
        seconds = (float)(world.ScreenClock.Now % 1000);
        var sceneries = world.Drawn.Of<Scenery>();
        excitement = sceneries.Count > 0 ? sceneries[^1].Excitement : 0;
        crowdRows = CrowdPicture.Rows * new Vector2(world.Drawn.SharedMaterial("crowd1").TextureOffset.Y, world.Drawn.SharedMaterial("crowd2").TextureOffset.Y);
        var wanted = sceneries.Count > 0 ? sceneries[^1].Name : "";
        if (wanted == name)
            return;
        Dispose();
        name = wanted;
        if (name != "")
            Build(world);
    }

    /// <summary>
    /// Whether everything off the field stands behind everything on it, as seen from there: then it may be drawn
    /// first, in a picture of its own.
    /// </summary>
    public bool IsSeenFromField(View view) =>
        plan.HasRope && new Vector2(view.Position.X, view.Position.Z).Length() < FieldEdge.Boards;

    /// <summary>False while the picture shows nothing but the field.</summary>
    public bool SeesSurroundings(View view)
    {
        if (!plan.HasRope || view.SeesSky || !IsSeenFromField(view))
            return true;
        const int places = 48;
        for (var place = 0; place < places; place++)
            if (view.Sees(Structure.At(place * 360f / places, FieldEdge.Boards, 0), 6))
                return true;
        return false;
    }

    /// <summary>Stands, people, trees, land and sky.</summary>
    /// <param name="view">Who looks.</param>
    /// <param name="share">How many of the people are drawn, 0 to 1.</param>
    public void DrawSurroundings(View view, float share)
    {
        stands?.Draw(view, boards!);
        if (view.SeesSky)
            sky?.Draw(view);
        Rlgl.EnableColorBlend();
        trees?.Draw(view);
        crowd?.Draw(view, seconds, excitement, crowdRows, share);
        glow?.Draw(view);
        Rlgl.DisableColorBlend();
    }

    public void DrawSolid(View view)
    {
        edge?.Draw(view, boards!);
        ground?.Draw(view);
        markings?.Draw(view, lightMap!, ground!.Detail);
    }

    public void Dispose()
    {
        sky?.Dispose();
        ground?.Dispose();
        markings?.Dispose();
        lightMap?.Dispose();
        edge?.Dispose();
        stands?.Dispose();
        crowd?.Dispose();
        trees?.Dispose();
        glow?.Dispose();
        (sky, ground, markings, lightMap, edge, stands, crowd, trees, glow) = (null, null, null, null, null, null, null, null, null);
    }

    private void Build(World world)
    {
        plan = StadiumPlan.Read(name);
        var light = new View { Light = plan.Light };
        var (field, structure) = (new Structure(), new Structure());
        var seats = new List<Seat>();
        if (plan.HasRope)
            FieldEdge.Build(field, structure);
        foreach (var stand in plan.Stands)
        {
            if (stand.Grass)
                GrassBank.Build(stand, structure, seats);
            else
                new StandBuilder(stand, structure, seats).Build();
        }
        if (plan.Ground.LaneWidth > 0)
            PracticeKit.Build(structure);
        foreach (var pavilion in plan.Pavilions)
            new PavilionBuilder(pavilion, structure, seats).Build();
        if (plan.HasFloodlights)
            Towers.Build(structure);
        if (plan.BigScreen is { } screenYaw)
            BigScreen.Build(structure, screenYaw);
        var land = new Countryside(plan.Land);
        land.Build(structure, isPaved: plan.HasRope);
        new Town(plan.Land, land, structure, plan.IsNight).Build();
        var crowns = new MeshBuilder();
        var planted = Trees.Plant(plan.Trees, land, structure, crowns);
        var baker = new LightBaker(plan.Light, [.. field.Opaque, .. structure.Opaque, crowns]);
        trees = new Trees(planted, baker, plan.Light);
        edge = new Buildings(field, baker, plan.Light);
        stands = new Buildings(structure, baker, plan.Light);
        crowd = new Crowd(seats, baker);
        lightMap = new LightMap(baker);
        glow = plan is { IsNight: true, HasFloodlights: true } ? new LampGlow() : null;
        sky = new Sky(plan.Sky, light);
        ground = new Ground(plan.Ground, lightMap, light, world.Drawn.Of<Netting>());
        markings = new Markings(plan.Ground.LaneWidth);
    }
}
