using System.Numerics;
using Framework.Animation;
using Framework.Graphics;
using Framework.Timelines;
using Game.Engine;
using Game.Presentation.Characters;

namespace Game.Presentation.CutScenes;

/// <summary>
/// What is seen in place of the match while a cut-scene plays: a camera of its own, and doubles who wear the players'
/// looks. Nothing that the match reads is moved, so it goes on the same whether a scene is watched or skipped.
/// </summary>
internal sealed class Stage(SceneObject root)
{
    private const float EyeHeight = 2.25f;

    private static readonly Vector3 Wings = new(0, 1000, 0);

    private readonly Dictionary<Animator, Animator> doubles = [];
    private readonly List<Component> hidden = [];

    public Camera Camera => field ??= MakeCamera();

    public SceneObject Ball => field ??= Prop("ball", new CinematicsBall());

    public SceneObject Coin => field ??= Prop("coin", new Model { Mesh = "coin", LeastPixels = 10, Material = { Tint = Rgba.Parse("#FFD75E"), Gloss = 1 } });

    public bool IsSet { get; private set; }

    /// <summary>Everybody waits in the wings until a track brings him on.</summary>
    public void Set(CharacterLoader figures, ballphysicsScript matchBall)
    {
        IsSet = root.IsActive = true;
        foreach (var figure in figures.Object.GetComponentsInChildren<CricketCharacter>())
        {
            var understudy = DoubleOf(figure.Object)!;
            understudy.Transform.Place(Wings, Quaternion.Identity);
            (understudy.Watched, understudy.Speed) = (null, 0);
            figure.GetComponent<Animator>()!.Double = understudy;
            figure._BlobShadow?.GetComponent<UpdatePosition>()?.Attach(understudy.Transform);
        }
        Ball.Transform.Place(Wings, Quaternion.Identity);
        Coin.Transform.Place(Wings, Quaternion.Identity);
        Ball.GetComponent<CinematicsBall>()!.LookLike(matchBall.Object);
        HideDrawings(matchBall.Object);
        HideDrawings(matchBall.mBallPathController.Object);
        KeepPicture();
    }

    /// <summary>None for what is no figure.</summary>
    public Animator? DoubleOf(SceneObject figure)
    {
        if (figure.GetComponent<Animator>() is not { } own)
            return null;
        if (!doubles.TryGetValue(own, out var understudy))
            doubles[own] = understudy = MakeDouble();
        return understudy;
    }

    /// <summary>The match may switch on any of its cameras meanwhile, and each would draw the whole ground again.</summary>
    public void KeepPicture()
    {
        var cameras = World.Current.Drawn.Of<Camera>();
        for (var index = cameras.Count - 1; index >= 0; index--)
            if (cameras[index] != Camera && cameras[index].Target == null)
                Hide(cameras[index]);
        Camera.IsEnabled = true;
    }

    /// <summary>The match is seen again.</summary>
    public void Strike()
    {
        if (!IsSet)
            return;
        IsSet = root.IsActive = false;
        foreach (var (figure, _) in doubles)
        {
            figure.Double = null;
            figure.GetComponent<CricketCharacter>()?._BlobShadow?.GetComponent<UpdatePosition>()?.Attach(figure.Transform);
        }
        foreach (var part in hidden)
            part.IsEnabled = true;
        hidden.Clear();
    }

    /// <summary>The ball, and the marks on the pitch by which it is bowled.</summary>
    private void HideDrawings(SceneObject owner)
    {
        foreach (var part in owner.GetComponentsInChildren<Component>())
            if (part is Model or Decal or Label3D or Polyline)
                Hide(part);
    }

    private void Hide(Component part)
    {
        if (part.IsEnabled)
            hidden.Add(part);
        part.IsEnabled = false;
    }

    private Animator MakeDouble()
    {
        var figure = new SceneObject("double", root);
        var animator = new Animator { States = AnimationLibrary.StatesOf("double"), KeepsFooting = true, HasRootMotion = true, IgnoresPause = true };
        figure.AddComponent(animator);
        new SceneObject(TimelinePlayer.Eyes, figure).Transform.LocalPosition = new Vector3(0, EyeHeight, 0);
        animator.AddMarker(TimelinePlayer.RightHand, Bone.RightHand, FigureMarkers.PlaceOn(Bone.RightHand), Quaternion.Identity);
        animator.AddMarker(TimelinePlayer.LeftHand, Bone.LeftHand, FigureMarkers.PlaceOn(Bone.LeftHand), Quaternion.Identity);
        return animator;
    }

    private Camera MakeCamera() => new SceneObject("camera", root).AddComponent<Camera>();

    private SceneObject Prop(string name, Component look)
    {
        var prop = new SceneObject(name, root);
        prop.AddComponent(look);
        return prop;
    }
}
