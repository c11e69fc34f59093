using Framework.Graphics;

namespace Game.Engine;

/// <summary>Colours the ball's trail: the harder it was hit, the hotter.</summary>
public sealed class BallTrailColor : Component
{
    private const float _MaxSpeed = 50;
    private const float _Alpha = 0.5f;
    private const float AlphaInReplay = 0.75f;
    private const float _BatHitTime = 0.5f;
    private const float _FielderThrowTime = 0.3f;
    private const float DeliveryTime = 0.12f;

    private static readonly Gradient _ColorGradient = new((0, Rgba.White), (0.5f, Rgba.Parse("#FF9E1B")), (1, Rgba.Parse("#E5484D")));

    private readonly Gradient fading = new((0, Rgba.White), (1, Rgba.White));

    private Trail Trail => field ??= GetComponent<Trail>()!;

    /// <summary>The ball is bowled.</summary>
    public void ResetColor()
    {
        Trail.Seconds = DeliveryTime;
        UpdateColor(0);
    }

    public void OnBatHit(float aSpeed)
    {
        // What it left on its way to the bat would take on the colour of the hit.
        Trail.Clear();
        Trail.Seconds = _BatHitTime;
        UpdateColor(aSpeed);
    }

    /// <param name="seconds">How long the throw takes.</param>
    public void OnFielderThrow(float seconds)
    {
        Trail.Seconds = _FielderThrowTime * seconds;
        UpdateColor(0);
    }

    private void UpdateColor(float aSpeed)
    {
        var colour = _ColorGradient.At(aSpeed / _MaxSpeed);
        fading.Stops[0].Colour = colour.WithAlpha(GetComponent<ballphysicsScript>()?.coreEngineInterfaceScriptRef.isReplayOn == true ? AlphaInReplay : _Alpha);
        fading.Stops[1].Colour = colour.WithAlpha(0);
        Trail.Colours = fading;
    }
}
