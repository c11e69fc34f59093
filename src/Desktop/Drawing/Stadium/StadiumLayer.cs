using System.Numerics;
using Framework;
using Framework.Graphics;
using Game.App.Scenes;
using Game.Data;

namespace Desktop.Drawing.Stadium;

/// <summary>Draws the scenery that the scene names, and lights everything else as it is lit there.</summary>
internal sealed class StadiumLayer : ISceneLayer
{
    private string name = "";
    private Task<StadiumModel>? building;
    private StadiumPicture? stadium;
    private CrowdState crowd;

    /// <summary>The light of the present scenery.</summary>
    public SceneLight Light => Shown?.Plan.Light ?? SceneLight.Plain;

    /// <summary>Where the sun reaches the ground, for what moves on it.</summary>
    public LightMap? LightMap => Shown?.LightMap;

    /// <summary>The scenery stands, with all its parts.</summary>
    public bool IsShown => Shown != null;

    private StadiumPicture? Shown => stadium is { IsReady: true } ? stadium : null;

    /// <summary>Gets the scenery of the present scene ready, step by step or, for a picture, at once.</summary>
    public void GetReady(World world, bool atOnce)
    {
        var sceneries = world.Drawn.Of<Scenery>();
        var scenery = sceneries.Count > 0 ? sceneries[^1] : null;
        var wanted = scenery?.Name ?? Expected(world);
        if (wanted != name)
            Begin(wanted);
        // What stands in the scene is painted onto the ground, so that has to wait for it.
        if (scenery == null)
            return;
        if (building is { } task && (atOnce || task.IsCompleted))
        {
            stadium = new StadiumPicture(task.Result, world.Drawn.Of<Netting>());
            building = null;
        }
        while (stadium is { IsReady: false })
        {
            stadium.GoOn();
            if (!atOnce)
                break;
        }
        if (building == null && scenery is { IsReady: false } && stadium is { IsReady: true })
            scenery.IsReady = true;
    }

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        var sceneries = world.Drawn.Of<Scenery>();
        crowd = new CrowdState(
            (float)(world.ScreenClock.Now % 1000),
            sceneries.Count > 0 ? sceneries[^1].Excitement : 0,
            CrowdPicture.Rows * new Vector2(world.Drawn.SharedMaterial("crowd1").TextureOffset.Y, world.Drawn.SharedMaterial("crowd2").TextureOffset.Y));
    }

    /// <summary>
    /// Whether everything off the field stands behind everything on it, as seen from there: then it may be drawn
    /// first, in a picture of its own.
    /// </summary>
    public bool IsSeenFromField(View view) =>
        Shown is { Plan.HasRope: true } && new Vector2(view.Position.X, view.Position.Z).Length() < FieldEdge.Boards;

    /// <summary>False while the picture shows nothing but the field.</summary>
    public bool SeesSurroundings(View view)
    {
        if (view.SeesSky || !IsSeenFromField(view))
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
    public void DrawSurroundings(View view, float share) => Shown?.DrawSurroundings(view, crowd, share);

    public void DrawSolid(View view) => Shown?.DrawField(view);

    public void Dispose()
    {
        stadium?.Dispose();
        stadium = null;
    }

    /// <summary>The ground of a match that is being loaded: it is built while its teams and screens are.</summary>
    private static string Expected(World world) =>
        world.Scenes.Find(SceneNames.Loading) != null && MainContoller.pInstance.pNextSceneName == SceneNames.Match
        && ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName is { } ground && world.Scenes.IsDefined(ground) ? ground : "";

    private void Begin(string wanted)
    {
        Dispose();
        name = wanted;
        building = wanted.Length > 0 ? Task.Run(() => new StadiumModel(wanted)) : null;
    }
}
