using System.Numerics;
using Framework.Animation;
using Framework.Graphics;
using Framework.Ui;
using Game.Presentation.Characters;

namespace Game.App.Screens;

/// <summary>Shows a living figure in a screen, also over a paused match. Dragging turns him.</summary>
public sealed class FigureView : Component, IPointerTarget, IShowsSamples
{
    private const float DegreesPerPoint = 0.6f;
    private const float LookDown = 4;

    public Picture _FigurePicture = null!;

    /// <summary>Height of the middle of the picture over his feet, and from its lower edge to the upper, in world units.</summary>
    public Vector2 _Cut = new(1.24f, 2.95f);

    /// <summary>Degrees; at 0 he faces the player.</summary>
    public float _Yaw;

    private SceneObject? stage;
    private Booth? booth;
    private float draggedAt;

    /// <summary>Who is shown: his animator plays what he shall do.</summary>
    public SceneObject? Figure { get; private set; }

    /// <summary>Shows a cricketer in a kit.</summary>
    /// <param name="template">One of <see cref="CharacterTemplates"/>.</param>
    public Animator Show(string template, string jerseyId, Cricketer cricketer, string numberColour)
    {
        var animator = Show(template);
        var tailor = Figure!.AddComponent<CharacterVariation>();
        StartTask(tailor.Apply(isToss: false, Figure, jerseyId, cricketer, numberColour));
        return animator;
    }

    /// <summary>Shows a figure in the place of the last one, for the caller to dress.</summary>
    public Animator Show(string template)
    {
        if (stage == null)
            BuildStage();
        Figure?.Destroy();
        Figure = CharacterTemplates.Create(template, stage);
        Figure.Transform.Place(stage!.Transform.Position, Transform.Turn(0, _Yaw, 0));
        var animator = Figure.GetComponent<Animator>()!;
        (animator.IgnoresPause, animator.HasRootMotion) = (true, false);
        animator.Play(Figure.GetComponent<CricketCharacter>()?.pCharacterType == CharacterVariation.CharacterType.BATSMAN ? "waitidle" : "idle");
        return animator;
    }

    void IShowsSamples.ShowSamples(int count) => Show(CharacterTemplates.SeniorHero);

    public void PointerDown(Vector2 point) => draggedAt = point.X;

    public void PointerMoved(Vector2 point)
    {
        Turn(_Yaw - (point.X - draggedAt) * DegreesPerPoint);
        draggedAt = point.X;
    }

    public void Turn(float yaw)
    {
        _Yaw = yaw;
        Figure?.Transform.LocalRotation = Transform.Turn(0, _Yaw, 0);
    }

    /// <summary>Where a point of the figure is seen: how far right of the middle of the widget and above it.</summary>
    public Vector3 PlaceOf(Vector3 point)
    {
        var eye = booth!.Transform;
        var seen = Vector3.Transform(point - eye.Position, Quaternion.Conjugate(eye.Rotation));
        var pointsAtOne = GetComponent<Widget>()!.Size.Y / 2 / MathF.Tan(booth.FieldOfView * MathF.PI / 360);
        return new Vector3(seen.X, seen.Y, 0) * pointsAtOne / seen.Z;
    }

    protected override void Enabled() => stage?.IsActive = true;

    protected override void Disabled()
    {
        if (stage is { IsAlive: true })
            stage.IsActive = false;
    }

    protected override void Destroyed()
    {
        booth?.Target.IsReleased = true;
        stage?.Destroy();
    }

    protected override void Tick()
    {
        var pixels = GetComponent<Widget>()!.Size * World.Current.Ui.PixelsPerPoint;
        var (width, height) = (Math.Max(1, (int)pixels.X), Math.Max(1, (int)pixels.Y));
        if (booth == null || (booth.Target.Width, booth.Target.Height) == (width, height))
            return;
        booth.Target.IsReleased = true;
        _FigurePicture.View = booth.Target = new RenderTexture(width, height);
    }

    /// <summary>Not below the screen's own object, which moves and grows with the screen.</summary>
    private void BuildStage()
    {
        stage = new SceneObject("Booth", scene: Object.Scene) { IsActive = IsActive };
        stage.Transform.Place(Booth.NextPlace(), Quaternion.Identity);
        booth = new SceneObject("Eye", stage).AddComponent<Booth>();
        var turn = Transform.Turn(LookDown, 180, 0);
        var distance = _Cut.Y / 2 / MathF.Tan(booth.FieldOfView * MathF.PI / 360);
        booth.Transform.Place(stage.Transform.Position + new Vector3(0, _Cut.X, 0) - Vector3.Transform(Vector3.UnitZ, turn) * distance, turn);
    }
}
