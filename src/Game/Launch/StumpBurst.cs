using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Launch;

/// <summary>The wicket at the end of the splash's bar: three stumps, then two bails.</summary>
public sealed class StumpBurst : Component
{
    private const float Seconds = 0.3f;

    /// <summary>Where each piece ends, in heights of the wicket, and how far it has turned.</summary>
    private static readonly (Vector2 Way, float Angle)[] Flights =
        [(new(0, 0), 14), (new(0.04f, 0), -20), (new(0.12f, 0), -48), (new(-0.1f, 0.2f), 230), (new(0.7f, 0.15f), -320)];

    public bool IsBroken { get; private set; }

    public void Break()
    {
        if (IsBroken)
            return;
        IsBroken = true;
        var wicket = GetComponent<Widget>()!;
        foreach (var (piece, (way, angle)) in wicket.Children.Zip(Flights))
        {
            var from = piece.Offset;
            Tween.Start(piece.Object, Seconds, t => (piece.Offset, piece.Angle) = (from + t * wicket.Size.Y * way, t * angle), Clocks.Screen).Ease(Ease.OutExpo);
        }
    }
}
