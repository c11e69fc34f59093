/*
 * Shows one of three states: offline, rewards to earn, or a countdown while they rest. Enabling
 * the tile loads the tables before Refresh reads them. The popup it opens calls Refresh again
 * through Climbed.
 */
using Game.App.Screens;

namespace Game.Home;

/// <summary>The home screen's tile that leads to the rewards for videos, and counts down while they rest.</summary>
public sealed class StoreHomeScreen : Component
{
    public SceneObject _WatchAdNoInternet = null!;
    public SceneObject adsAvailableAnim = null!;
    public Countdown timer = null!;

    private UiDialog? popup;

    public void OnClickProduct()
    {
        if (ProfileManager.Instance.isGameOffline)
            Notices.NoInternet();
        else if (popup is not { IsAlive: true })
        {
            popup = UiScreenManager.pInstance!.ShowPopup("HomeVideoRewardsPopup", null);
            ((UiHomeVideoRewardPopup)popup!).Climbed.Add(Refresh);
        }
    }

    protected override void Enabled() => StartTask(VideoLadder.Load(this, Refresh));

    private void Refresh()
    {
        // IsResting only asks whether an end of the rest is stored, so a rest that has run out
        // must be cleared before it is read.
        VideoLadder.EndRest();
        var isOnline = !ProfileManager.Instance.isGameOffline;
        _WatchAdNoInternet.IsActive = !isOnline;
        adsAvailableAnim.IsActive = isOnline && !VideoLadder.IsResting;
        timer.Object.IsActive = isOnline && VideoLadder.IsResting;
        if (timer.Object.IsActive)
            timer.Follow(static () => VideoLadder.RestLeft, Refresh);
    }
}
