using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>Says for a moment why something can't be done. A new message takes the place of the last.</summary>
public sealed class MessageLine : Component
{
    private const float ShownSeconds = 3;
    private const float PopSeconds = 0.2f;
    private const float PopsFrom = 0.85f;

    public Label _discardText = null!;

    public void Show(string message)
    {
        _discardText.Text = message;
        Object.IsActive = true;
        Transform.LocalScale = new Vector3(PopsFrom);
        Transform.ScaleTo(Vector3.One, PopSeconds, Clocks.Screen).Ease(Ease.OutBack);
        Tween.Call(Object, ShownSeconds, this, static line => line.Hide(), Clocks.Screen).Replacing("message");
    }

    public void Hide() => Object.IsActive = false;
}
