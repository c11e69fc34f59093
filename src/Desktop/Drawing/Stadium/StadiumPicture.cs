/*
 * Puts a stadium model on the graphics card in small steps and draws it from there. The
 * constructor only queues the steps; the caller takes them with GoOn until IsReady, and each part
 * that gets built passes through Keep, which notes it for Dispose. Drawing belongs after the last
 * step, because the draw methods read fields that the steps fill. A studio plan has one step, the
 * light map, so both draw methods return at once for it.
 */
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>A stadium on the graphics card. It gets there in steps, so that the loading screen keeps moving.</summary>
internal sealed class StadiumPicture : IDisposable
{
    private readonly List<IDisposable> parts = [];
    private readonly Queue<Action> steps;
    private Sky? sky;
    private Ground? ground;
    private Markings? markings;
    private Buildings? field;
    private Buildings? surroundings;
    private Crowd? crowd;
    private Trees? trees;
    private LampGlow? glow;
    private Sparkle? sparkle;

    public StadiumPicture(StadiumModel model, IReadOnlyList<Netting> nets)
    {
        Plan = model.Plan;
        var light = new View { Light = Plan.Light };
        // The order counts: Ground takes the finished LightMap, so that step comes first. Sparkle
        // stays null without seats, and the glow without both night and floodlights.
        steps = new Queue<Action>(Plan.IsStudio ? [() => LightMap = Keep(new LightMap(model.LightMap))] :
        [
            () => LightMap = Keep(new LightMap(model.LightMap)),
            () => ground = Keep(new Ground(Plan.Ground, LightMap!, light, nets)),
            () => sky = Keep(new Sky(Plan.Sky, light)),
            () => trees = Keep(new Trees(model.Trees, Plan.Light)),
            () => field = Keep(new Buildings(model.Field, model.Plan.Title)),
            () => surroundings = Keep(new Buildings(model.Surroundings, model.Plan.Title)),
            () => crowd = Keep(new Crowd(model.People)),
            () => sparkle = model.Seats.Count > 0 ? Keep(new Sparkle(model.Seats)) : null,
            () => markings = Keep(new Markings(Plan.Ground.LaneWidth)),
            () => glow = Plan is { IsNight: true, HasFloodlights: true } ? Keep(new LampGlow()) : null,
        ]);
    }

    public StadiumPlan Plan { get; }

    /// <summary>Where the sun reaches the ground, for what moves on it.</summary>
    public LightMap? LightMap { get; private set; }

    public bool IsReady => steps.Count == 0;

    /// <summary>Takes the next step.</summary>
    public void GoOn() => steps.Dequeue()();

    public void DrawField(View view)
    {
        if (Plan.IsStudio)
            return;
        field!.Draw(view);
        ground!.Draw(view);
        markings!.Draw(view, LightMap!, ground.Detail);
    }

    /// <summary>Stands, people, trees, land and sky.</summary>
    /// <param name="view">Who looks.</param>
    /// <param name="mood">What the people do.</param>
    /// <param name="share">How many of them are drawn, 0 to 1.</param>
    public void DrawSurroundings(View view, CrowdState mood, float share)
    {
        if (Plan.IsStudio)
            return;
        surroundings!.Draw(view);
        if (view.SeesSky)
            sky!.Draw(view);
        // Trees and people blend with what is already drawn, so they come after the stands and the
        // sky.
        Rlgl.EnableColorBlend();
        trees!.Draw(view);
        crowd!.Draw(view, mood, share);
        sparkle?.Draw(view, mood);
        glow?.Draw(view);
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        // Steps not yet taken are dropped, so a stadium can go while half loaded: the list holds
        // just the parts that were built.
        steps.Clear();
        foreach (var part in parts)
            part.Dispose();
        parts.Clear();
    }

    private T Keep<T>(T part)
        where T : IDisposable
    {
        parts.Add(part);
        return part;
    }
}
