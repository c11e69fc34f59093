using System.Numerics;
using Framework.Animation;
using Framework.Graphics;
using Framework.Tweens;
using Game.Presentation.Characters;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>Where a camera stands, what it looks at, and how wide.</summary>
internal readonly record struct Vantage(Vector3 From, Vector3 At, float FieldOfView)
{
    public static Vantage Lerp(in Vantage from, in Vantage to, float t) =>
        new(Vector3.Lerp(from.From, to.From, t), Vector3.Lerp(from.At, to.At, t), float.Lerp(from.FieldOfView, to.FieldOfView, t));
}

/// <summary>
/// The ground as the ball tracking shows it: nobody on it, a mat from wicket to wicket, and a camera of its own. It
/// goes by the screen's clock, since the pause leads here too.
/// </summary>
internal sealed class TrackingStage : Component
{
    /// <summary>Over the match's cameras, under their small pictures.</summary>
    private const int CameraOrder = 5;

    private readonly List<BallTrack> tracks = [];
    private readonly List<Component> hidden = [];
    private readonly Camera eye = new() { Order = CameraOrder };
    private Vantage vantage;
    private int tracksInUse;

    private BallPathController Path => Object.GetComponentInParents<BallPathController>()!;

    public static Rgba Colour(string name) => World.Current.Ui.Theme.Colour(name);

    public void Open(Vantage first)
    {
        hidden.AddRange(World.Current.Drawn.Of<SkinnedModel>());
        hidden.AddRange(Path.ballPhysics.Object.GetComponentsInChildren<Model>());
        hidden.AddRange([Path.ballPhysics.trail, Path.P3.Object.GetComponent<Decal>()!]);
        foreach (var shadow in World.Current.Scenes.FindFirst<CharacterLoader>()?.mList_Shadow ?? [])
            hidden.AddRange(shadow.GetComponentsInChildren<Decal>());
        hidden.RemoveAll(static thing => !thing.IsEnabled);
        hidden.ForEach(static thing => thing.IsEnabled = false);
        Object.IsActive = true;
        Cut(first);
    }

    /// <summary>Whatever was being shown ends here.</summary>
    public void Close()
    {
        StopAllTasks();
        Tween.Stop(eye.Object);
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

    public void Cut(Vantage to)
    {
        Tween.Stop(eye.Object);
        Look(to);
        eye.Transform.Place(eye.Transform.Position, eye.Transform.Rotation);
    }

    public void Glide(Vantage to, float seconds) =>
        Tween.Start(eye.Object, seconds, (stage: this, from: vantage, to), static (way, t) => way.stage.Look(Vantage.Lerp(way.from, way.to, t)), Clocks.Screen)
            .Ease(Ease.InOutSine).Replacing("vantage");

    /// <summary>Holds the last picture for so long, and then a wipe has covered it.</summary>
    public IEnumerator<Wait> SignOff(float seconds)
    {
        yield return Wait.Seconds(seconds - SceneGraphics.SweepCoversAfter, Clocks.Screen);
        Path.ballPhysics.coreEngineInterfaceScriptRef._TimeLineManager.Sweep();
        yield return Wait.Seconds(SceneGraphics.SweepCoversAfter, Clocks.Screen);
    }

    /// <summary>Lets a ball fly up to a line across the pitch.</summary>
    public static IEnumerator<Wait> Fly(BallTrack track, float untilZ, float secondsPerUnit)
    {
        while (!track.Fly(Clocks.Screen.Delta / secondsPerUnit, untilZ))
            yield return Wait.NextTick;
    }

    protected override void Created()
    {
        new SceneObject("camera", Object).AddComponent(eye);
        Lay("track-dusk", new Vector2(2 * Pitch.Boards), "marks/track_dusk");
        Lay("track-mat", new Vector2(2 * Dismissals.DrsPitchThrashHoldVal, 2 * Pitch.StumpsZ), "marks/track_mat");
    }

    private void Lay(string colour, Vector2 size, string picture) =>
        new SceneObject(colour, Object).AddComponent(new Decal { Size = size, Material = { Texture = picture, Tint = Colour(colour) } });

    private void Look(Vantage now)
    {
        vantage = now;
        (eye.Transform.Position, eye.FieldOfView) = (now.From, now.FieldOfView);
        eye.Transform.LookAt(now.At);
    }
}
