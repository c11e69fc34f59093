namespace Game.Economy;

/// <summary>The button that opens the player's membership. It invites him while he has none, and tells when a reward waits.</summary>
public sealed class SubscriptionTrigger : Component
{
    public SceneObject txtSubscribeNow = null!;
    public SceneObject _RewardWaits = null!;

    /// <summary>Seconds between two looks.</summary>
    public float statusCheckTime = 0.2f;

    private RunningTask? watch;

    private static ProfileManager Player => ProfileManager.Instance;

    public void OnSubscriptionTriggerd() => InGameStoreManager.pInstance.ShowMembership();

    public void ChangeStatus(bool isSubscribed)
    {
        txtSubscribeNow.IsActive = !isSubscribed;
        _RewardWaits.IsActive = isSubscribed && Player.GetRecurringRewards().Count > 0;
    }

    protected override void Enabled() => watch = StartTask(Watch());

    protected override void Disabled() => watch?.Stop();

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            if (Player is { IsAlive: true, mUserProfile: not null })
                ChangeStatus(Player.IsSubscribedUser());
            yield return Wait.Seconds(statusCheckTime, Clocks.Screen);
        }
    }
}
