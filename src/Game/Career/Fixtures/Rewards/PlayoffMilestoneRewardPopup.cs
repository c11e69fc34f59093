/*
 * Fills the popup for a reached milestone and lets its reward icons pulse. SetData has to run
 * first: it draws the track, puts the steps that can be claimed into Blocks and reads the
 * tournament XP into RXpVal. Beat then works on those Blocks and returns a wait as long as its
 * tweens.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.Services;

namespace Game.Career;

/// <summary>A milestone is reached: how far the player's challenge points have come, and what that pays.</summary>
public sealed class PlayoffMilestoneRewardPopup : ClaimPopup
{
    private const float BeatSeconds = 0.35f;
    private const float BeatGrowth = 0.3f;

    public MilestoneTrack _Track = null!;
    public Label txtEarnedPts = null!;
    public SceneObject goRXP = null!;
    public Label txtRXP = null!;

    /// <summary>Tournament XP that comes with the collection.</summary>
    public int RXpVal { get; private set; }

    public void SetData(PlayoffMilestoneRewardUIData milestone)
    {
        var entries = milestone.lstMilestoneRewardUIData;
        _Track.Show(entries, milestone.userCPPoints, left: 0);
        // Has to follow Show, which sets the same fading by reach; here a step is dark when its
        // reward can't be claimed.
        foreach (var (step, entry) in _Track.Steps.Zip(entries))
            step._Faded.IsActive = !entry.canClaim;
        Blocks = [.. _Track.Steps.Where((_, index) => entries[index].canClaim).Select(static step => step.reward)];
        foreach (var block in Blocks)
            block.SetData(Gifts.Due(block.Reward));
        txtEarnedPts.Text = I2Utility.Format("KEY_MILESTONE_POINTS", milestone.userCPPoints);
        // A negative setting counts as 0, and 0 hides the XP display.
        RXpVal = Math.Max(0, RemoteConfigHandler.GetInt("KEY_TOURNAMENT_XP_DEFAULT"));
        (goRXP.IsActive, txtRXP.Text) = (RXpVal > 0, $"+{RXpVal}");
    }

    /// <summary>Lets the icons of those rewards swell and shrink.</summary>
    public Wait Beat(Func<PvpSingleReward, bool> which, float seconds)
    {
        // Rounds to whole swells: 1.2 s / 0.35 s is about 3.4 and gives 3, 2 s gives 6. The factor
        // 1 - part makes each smaller than the last and ends at scale 1.
        var beats = MathF.Round(seconds / BeatSeconds);
        foreach (var icon in Blocks.Where(block => which(block.Reward)).Select(static block => block._RewardImg))
            Tween.Start(icon.Object, seconds, part => icon.Scale = new(1 + BeatGrowth * (1 - part) * MathF.Abs(MathF.Sin(MathF.PI * beats * part))), Clocks.Screen).Ease(Ease.Linear);
        return Wait.Seconds(seconds, Clocks.Screen);
    }
}
