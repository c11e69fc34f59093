/*
 * Supplies the bar's own icons as targets, an arched flight and the counting for the runs that
 * FlyIn plays. Pose splits each flight into a way and a flash at the target.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Home;

/// <summary>Flies rewards to their counters, which count up as they arrive.</summary>
public sealed class UiAnimation : FlyIn
{
    private const float UnderWay = 0.8f;
    private const float StartScale = 1.8f;
    private const float Flash = 0.35f;

    protected override float FlightSeconds => 0.5f;

    /// <summary>
    /// Boosters in this range are left out. When the profile isn't credited yet, so is a counter on
    /// display that already shows its full balance.
    /// </summary>
    protected override bool Carries(Counter counter, bool isProfileAlreadyCredited) =>
        counter.Kind is not (>= SetRewardType.BOOSTER_EXTRA_BALL and <= SetRewardType.BOOSTER_DOUBLE_RUN)
        && (isProfileAlreadyCredited || counter.Displayed == null || counter.Shown != counter.Balance);

    protected override SceneObject TargetOf(SetRewardType kind) => Bar.IconOf(kind);

    protected override void Pose(Picture icon, Vector2 from, Vector2 to, float part)
    {
        // The icon travels for 0.4 of its 0.5 seconds and stands at the counter for the rest.
        var way = Math.Min(1, part / UnderWay);
        var flash = MathF.Sin(MathF.PI * Math.Max(0, part - UnderWay) / (1 - UnderWay));
        // Sideways early and upwards late, which bends the way into an arc.
        icon.ScreenPosition = new Vector2(float.Lerp(from.X, to.X, Ease.OutQuad(way)), float.Lerp(from.Y, to.Y, Ease.InOutQuad(way)));
        // Shrinks from 1.8 to 1 on the way, then swells to 1.35 at part 0.9 and is back at 1 when
        // the flight ends.
        icon.Scale = new Vector2(float.Lerp(StartScale, 1, way) + Flash * flash);
        icon.Angle = 360 * Ease.InOutQuad(way);
    }

    protected override void Arrive(Counter counter, int amount, float countSeconds)
    {
        Bar.SetRewardAnimation(counter.Kind, amount, countSeconds);
        counter.Settle();
    }
}
