using System.Numerics;
using Framework.Animation;

namespace Desktop.Drawing.Figures;

/// <summary>One figure's face in this frame: its own shape, the mood that it goes over into, and its blinking.</summary>
internal sealed class DrawnFace
{
    private const float SecondsToChange = 0.12f;
    private const float SecondsABlink = 0.16f;

    private Vector4 expression;
    private float shut;
    private double? lastSeen;

    public FaceShape Shape { get; set; } = FaceShape.Plain;

    public void Follow(Animator animator, double seconds)
    {
        var share = lastSeen is { } before ? 1 - MathF.Exp((float)-Math.Abs(seconds - before) / SecondsToChange) : 1;
        // Who is held still for a photograph has his look at once, and keeps his eyes open.
        var isHeld = animator.Speed == 0;
        expression = Vector4.Lerp(expression, ExpressionOf(animator.Mood), isHeld ? 1 : share);
        lastSeen = seconds;
        var sinceBlink = (float)((seconds + 2 + Shape.Jaw) % (3.8f + Shape.NoseLength * 0.7f));
        shut = isHeld || sinceBlink > SecondsABlink ? 0 : MathF.Sin(sinceBlink / SecondsABlink * MathF.PI);
    }

    /// <param name="glance">How far his eyes turn to his right, as the sine of the angle.</param>
    public void SetOn(SceneShader shader, float glance)
    {
        shader.Set("faceBones", new Vector4(Shape.Jaw, Shape.Chin, Shape.Cheeks, Shape.EyesApart));
        shader.Set("faceFeatures", new Vector4(Shape.NoseWidth, Shape.NoseLength, Shape.MouthWidth, Shape.Lips));
        shader.Set("faceEyes", new Vector4(Shape.EyesOpen, Shape.EyeSlant, Shape.Iris, glance));
        shader.Set("faceSkin", new Vector3(Shape.BrowHeight, Shape.Age, shut));
        shader.Set("expression", expression);
    }

    // Smile, open mouth, inner ends of the brows (a frown below 0), lowered lids.
    private Vector4 ExpressionOf(Mood mood) => mood switch
    {
        Mood.Pleased => new(0.8f + 0.25f * Shape.Temper, MathF.Max(0, 0.14f + 0.3f * Shape.Temper), 0, 0),
        Mood.Joyful => new(1.15f, 0.66f, 0.05f, 0),
        Mood.Shouting => new(0.25f, 1, -0.9f, 0.05f),
        Mood.Dejected => new(-0.7f, 0, 1, 0.38f),
        _ => new(0.32f + 0.3f * Shape.Temper, 0, -0.2f + 0.35f * Shape.Temper, 0),
    };
}
