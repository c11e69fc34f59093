/*
 * Lists the achievements that can be earned and sums up how many are done, counted once when the
 * popup starts.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Services;

/// <summary>Every achievement that can be earned, those that the player has first.</summary>
public sealed class AchievementsPopup : UiDialog
{
    public Rows _Achievements = null!;
    public Label _Count = null!;
    public ProgressBar _Share = null!;

    protected override void Started()
    {
        base.Started();
        var all = StaticGameData.Instance.Achievements.Where(static achievement => achievement.CanBeEarned).ToList();
        var done = all.Where(static achievement => GPGSAdapter.IsUnlocked(achievement.Id)).ToList();
        _Count.Text = FormattableString.Invariant($"{done.Count} / {all.Count}");
        // Max keeps an empty list at 0 instead of 0 / 0.
        _Share.Amount = done.Count / (float)Math.Max(1, all.Count);
        // Union skips those already there: with B done of A, B, C the order is B, A, C.
        _Achievements.Show(done.Union(all).ToList(), static (AchievementRow row, Achievement achievement) => row.Show(achievement));
    }
}
