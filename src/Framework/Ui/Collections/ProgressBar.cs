using Framework.Tweens;

namespace Framework.Ui;

/// <summary>A track that is filled from the left.</summary>
public sealed class ProgressBar : Component, IShowsSamples
{
    public Widget _ProgressFill = null!;

    /// <summary>0 to 1.</summary>
    public float Amount
    {
        get => _ProgressFill.Width.Value;
        set
        {
            Tween.Stop(Object, nameof(Amount));
            Fill(value);
        }
    }

    public Tween GlideTo(float amount, float seconds)
    {
        var from = Amount;
        return Tween.Start(Object, seconds, t => Fill(float.Lerp(from, amount, t)), Clocks.Screen).Replacing(nameof(Amount));
    }

    void IShowsSamples.ShowSamples(int count) => Amount = 0.65f;

    // Nothing out of nothing is an empty bar.
    private void Fill(float amount) => _ProgressFill.Width = new Length(LengthKind.Part, float.IsNaN(amount) ? 0 : Math.Clamp(amount, 0, 1));
}
