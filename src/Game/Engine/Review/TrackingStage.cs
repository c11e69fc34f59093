using System.Numerics;
using Framework.Animation;
using Framework.Graphics;
using Framework.Timelines;
using Game.Presentation.Characters;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>
/// The ground as the ball tracking shows it: nobody on it, a mat from wicket to wicket, and a camera of its own, which
/// a scene moves. It goes by the screen's clock, since the pause leads here too.
/// </summary>
internal sealed class TrackingStage : Component
{
    /// <summary>Over the match's cameras, under their small pictures.</summary>
    private const int CameraOrder = 5;

    private readonly List<BallTrack> tracks = [];
    private readonly List<Component> hidden = [];
    private readonly Dictionary<string, SceneObject> marks = [];
    private readonly Camera eye = new() { Order = CameraOrder };
    private readonly TimelinePlayer film = new();
    private int tracksInUse;

    private BallPathController Path => Object.GetComponentInParents<BallPathController>()!;

    private TimeLineManager Scenes => Path.ballPhysics.coreEngineInterfaceScriptRef._TimeLineManager;

    public static Rgba Colour(string name) => World.Current.Ui.Theme.Colour(name);

    public void Open()
    {
        hidden.AddRange(World.Current.Drawn.Of<SkinnedModel>());
        hidden.AddRange(Path.ballPhysics.Object.GetComponentsInChildren<Model>());
        hidden.AddRange([Path.ballPhysics.trail, Path.P3.Object.GetComponent<Decal>()!]);
        foreach (var shadow in World.Current.Scenes.FindFirst<CharacterLoader>()?.mList_Shadow ?? [])
            hidden.AddRange(shadow.GetComponentsInChildren<Decal>());
        hidden.RemoveAll(static thing => !thing.IsEnabled);
        hidden.ForEach(static thing => thing.IsEnabled = false);
        Object.IsActive = true;
    }

    /// <summary>Whatever was being shown ends here.</summary>
    public void Close()
    {
        StopAllTasks();
        tracks.ForEach(static track => track.Hide());
        hidden.ForEach(static thing => thing.IsEnabled = true);
        hidden.Clear();
        (tracksInUse, Object.IsActive) = (0, false);
    }

    public BallTrack NewTrack()
    {
        if (tracksInUse == tracks.Count)
            tracks.Add(new BallTrack(Object));
        return tracks[tracksInUse++];
    }

    /// <summary>Without that scene the match's camera has to do.</summary>
    /// <returns>How long it lasts, in seconds.</returns>
    public float Play(TimelineType type, params ReadOnlySpan<(string Role, Vector3 Place)> spots)
    {
        film.Load(Scenes.SceneFor(type));
        foreach (var (role, place) in spots)
        {
            var spot = marks.TryGetValue(role, out var known) ? known : marks[role] = new SceneObject(role, Object);
            spot.Transform.Position = place;
            film.Bind(new Track(role, []), spot, isLeftHanded: false);
        }
        eye.IsEnabled = film.Timeline.Camera.Count > 0;
        film.Film(eye);
        return film.Timeline.Seconds;
    }

    /// <summary>The scene has waited for the ball.</summary>
    public void GoOn(bool isMirrored = false)
    {
        film.IsMirrored = isMirrored;
        film.GoOn();
    }

    /// <summary>Holds the last picture for so long, and then a wipe has covered it.</summary>
    public IEnumerator<Wait> SignOff(float seconds)
    {
        yield return Wait.Seconds(seconds - SceneGraphics.SweepCoversAfter, Clocks.Screen);
        Scenes.Sweep();
        yield return Wait.Seconds(SceneGraphics.SweepCoversAfter, Clocks.Screen);
    }

    /// <summary>Lets a ball fly up to a line across the pitch.</summary>
    public static IEnumerator<Wait> Fly(BallTrack track, float untilZ, float secondsPerUnit)
    {
        while (!track.Fly(Clocks.Screen.Delta / secondsPerUnit, untilZ))
            yield return Wait.NextTick;
    }

    protected override void AfterTick()
    {
        film.Advance(Clocks.Screen.Delta);
        film.Film(eye);
    }

    protected override void Created()
    {
        new SceneObject("camera", Object).AddComponent(eye);
        Lay("track-dusk", new Vector2(2 * Pitch.Boards), "marks/track_dusk");
        Lay("track-mat", new Vector2(2 * Dismissals.DrsPitchThrashHoldVal, 2 * Pitch.StumpsZ), "marks/track_mat");
    }

    private void Lay(string colour, Vector2 size, string picture) =>
        new SceneObject(colour, Object).AddComponent(new Decal { Size = size, Material = { Texture = picture, Tint = Colour(colour) } });
}
