/*
 * Supplies the profile button as target, the shrinking flight and the arrival for the runs that
 * FlyIn plays. RewardFlight sorts rewards with Takes, and sends here those whose kind the bar
 * doesn't show.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Home;

/// <summary>Flies tickets and boosters that have no counter in sight into the player's profile.</summary>
public sealed class BottomUIAnimation : FlyIn
{
    private const float StartScale = 2;

    protected override float FlightSeconds => 0.7f;

    /// <summary>
    /// Compares enum values, so the order of SetRewardType's members decides what flies here.
    /// </summary>
    public static bool Takes(SetRewardType kind) => kind is >= SetRewardType.INVENTORY_ITEM and <= SetRewardType.SOCIALCURRENCY;

    protected override bool Carries(Counter counter, bool isProfileAlreadyCredited) => Takes(counter.Kind);

    protected override SceneObject TargetOf(SetRewardType kind) => Bar.GetProfileBtnObj();

    protected override void Pose(Picture icon, Vector2 from, Vector2 to, float part)
    {
        icon.ScreenPosition = Vector2.Lerp(from, to, Ease.OutExpo(part));
        // Shrinks evenly from 2 through 1 at half time to nothing at the button.
        icon.Scale = new Vector2(StartScale * (1 - part));
    }

    protected override void Arrive(Counter counter, int amount, float countSeconds)
    {
        counter.Settle();
        Bar.OnUserProfileDataUpdate(true);
    }
}
