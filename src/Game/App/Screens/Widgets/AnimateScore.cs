/*
 * Counts a label's number from one score to another by a tween on the label's own object. Of finds
 * or adds the component, StartCount starts a run, and Show ends it at a fixed number.
 */
using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets the number in its label run up or down.</summary>
public sealed class AnimateScore : Component
{
    public bool IsCounting { get; private set; }

    public static AnimateScore Of(Label label) => label.GetComponent<AnimateScore>() ?? label.Object.AddComponent<AnimateScore>();

    public void StartCount(int CurrScore, int finalScore, float duration)
    {
        Show(CurrScore);
        // Has to follow Show, which clears it.
        IsCounting = true;
        // From 100 to 200, a part of 0.25 writes 125.
        Tween.Start(Object, duration, part => Write((int)Math.Round(double.Lerp(CurrScore, finalScore, part))), Clocks.Screen)
            .Ease(Ease.Linear).Replacing(this).Then(() => IsCounting = false);
    }

    /// <summary>Ends a count that is running.</summary>
    public void Show(int score)
    {
        Tween.Stop(Object, this);
        IsCounting = false;
        Write(score);
    }

    private void Write(int score) => GetComponent<Label>()!.Text = score.InFigures();
}
