/*
 * Draws the reward at the end of a set and takes the presses on it. Fill builds the reward and its
 * claim, which share one SetReward; Refresh then reads that reward's state, and Show turns it into
 * button, lock, timer and badge. A fresh unlock is drawn as locked until the timeline's animation
 * calls Reveal. The end of the countdown comes back from StoryRewards through OnReady.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;

namespace Game.Career;

/// <summary>The reward that closes a set. When the set is won a countdown begins, and at its end the reward can be claimed.</summary>
public sealed class SetRewardCard : TimelineCard
{
    private const float RevealSwell = 0.3f;

    public SetRewardView _Reward = null!;
    public Label _TextRewardName = null!;
    public SceneObject _FanPointPanel = null!;
    public Label _FanPoints = null!;
    public Countdown _Timer = null!;
    public SceneObject _ClaimBadge = null!;
    public SceneObject _Claimed = null!;

    private SetReward reward = null!;
    private SetRewardClaim claim = null!;
    private TimedProperty? mTimerProperty;

    /// <summary>It has been unlocked, but the player is yet to see that.</summary>
    private bool isVeiled;

    private int Set => Details._SetIndex;

    public TimeSpan TimeLeft() => mTimerProperty?.GetTimeSpan() ?? TimeSpan.Zero;

    public override void Refresh()
    {
        // Asked only when the set is reached and the clock is ready. Reveal passes here again, so
        // a second true would veil the card anew.
        if (Details.IsReached && GlobalTimer.Instance.Ready && Player.UpdateTimerLegendaryModeSetReward(Set))
        {
            isVeiled = true;
            Timeline.CallAnimation(this);
        }
        if (reward.State == SetRewardState.CountingDown)
            mTimerProperty = StoryRewards.Instance.CountdownOf(Set);
        // The veil changes only the drawing: the countdown may already run beneath it.
        Show(isVeiled ? SetRewardState.Locked : reward.State);
    }

    public void Reveal(float seconds)
    {
        isVeiled = false;
        Refresh();
        // The sine goes 0, 1, 0, so the prize swells from 1 to 1.3 at half time and ends at 1.
        Tween.Start(Object, seconds, part => _Reward._Prize.Scale = new Vector2(1 + (RevealSwell * MathF.Sin(part * MathF.PI))), Clocks.Screen);
    }

    public void OnReward()
    {
        // A set that was finished without a connection is unlocked by the first press with one.
        Refresh();
        // Refresh may have just unlocked it; the animation comes first, and this press opens
        // nothing.
        if (isVeiled)
            return;
        // Still locked although the set is reached means that the unlocking did not go through.
        if (reward.State != SetRewardState.Locked)
            claim.ShowReward();
        else if (Details.IsReached)
            Notices.NoInternet();
        else
            Refuse(I2Utility.GetTermValue("KEY_MATCHLOCKED_POPUP_TITLE"), I2Utility.GetTermValue("KEY_STORY_REWARD_LOCKED"));
    }

    /// <summary>
    /// Does nothing before Refresh has found a countdown.
    /// </summary>
    public void FinishTimer() => mTimerProperty?.SetMax();

    public void ShowGoldPassFanPointPopup() => InGameStoreManager.pInstance.ShowGoldPassFanPointPopup(GoldPassVisit.Legend);

    protected override void Fill()
    {
        reward = new SetReward(Set);
        claim = new SetRewardClaim(Set, reward, this, Timeline);
        _Reward.Show(reward);
        _TextRewardName.Text = $"{I2Utility.GetTermValue("KEY_SET")} {Set + 1} · {I2Utility.GetTermValue("KEY_REWARD")}";
        (_FanPointPanel.IsActive, _FanPoints.Text) = (reward.FanPoints > 0, SetPremiumRewardPopup.FanPointText(reward.FanPoints));
        // Passed as a method, because the countdown is found only later, in Refresh.
        _Timer.Follow(TimeLeft);
    }

    protected override void Enabled()
    {
        base.Enabled();
        StoryRewards.Instance.BecameReady.Add(OnReady);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // The signal belongs to a singleton and would go on calling a disabled card.
        StoryRewards.Instance.BecameReady.Remove(OnReady);
        (isVeiled, _Reward._Prize.Scale) = (false, Vector2.One);
    }

    private void Show(SetRewardState state)
    {
        var (look, key) = state switch
        {
            SetRewardState.CountingDown => ("quiet", "KEY_STORY_SKIP_WAIT"),
            SetRewardState.Ready when reward.IsKept => ("quiet", "KEY_STORY_KEPT"),
            SetRewardState.Ready => ("buy", "KEY_TAP_TO_CLAIM"),
            SetRewardState.Claimed => ("story-locked", "KEY_CLAIMED"),
            _ => ("story-locked", "KEY_LOCKED"),
        };
        ShowButton(look, I2Utility.GetTermValue(key));
        (_Lock.IsActive, _Timer.Object.IsActive) = (state == SetRewardState.Locked, state == SetRewardState.CountingDown);
        (_ClaimBadge.IsActive, _Claimed.IsActive) = (state == SetRewardState.Ready && !reward.IsKept, state == SetRewardState.Claimed);
        _Reward._Rays.IsActive = state is SetRewardState.CountingDown or SetRewardState.Ready;
    }

    private void OnReady(int set)
    {
        // The signal is raised for whichever set is ready, so each card picks out its own.
        if (set != Set)
            return;
        Timeline.Refresh();
        claim.OnReady();
    }
}
