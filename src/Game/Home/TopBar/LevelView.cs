/*
 * Draws the level and the XP gained within it, which LevelProgress works out from the level table.
 * Refresh draws the amount that the XP counter displays, while CountUp settles that counter and
 * animates towards the balance. The label's AnimateScore tells whether a count is running.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The player's level and the way to the next one, in the top bar.</summary>
public sealed class LevelView : Component
{
    private const float FillSeconds = 0.5f;

    public Picture _LevelIcon = null!;
    public Label _TextLevelNo = null!;
    public Label _TextLevelName = null!;
    public SceneObject _LevelBar = null!;
    public ProgressBar _ImageLevelBar = null!;

    /// <summary>Lies behind the other and runs ahead of it.</summary>
    public ProgressBar _ImageLevelBarBg = null!;
    public Label _TextLevelXp = null!;
    public Label _TextLevelXpReq = null!;

    private static Counter Xp => Counter.Of(SetRewardType.XP)!;

    public void Refresh(bool leavesGain)
    {
        var level = ProfileManager.Instance.GetUserLevel();
        _TextLevelNo.Text = $"{level}";
        _TextLevelName.Text = LevelProgress.RowOf(level).mLevelName;
        _LevelIcon.Source = LevelProgress.IconOf(level);
        // A running count owns the label and the bars. Drawing now would cut it short.
        if (!AnimateScore.Of(_TextLevelXp).IsCounting)
            Draw(LevelProgress.Of(level, Xp.Refresh(leavesGain)));
    }

    public void CountUp(int added, float seconds)
    {
        Xp.Settle();
        var reached = LevelProgress.Of(ProfileManager.Instance.GetUserLevel(), Xp.Balance);
        // At the top level there is no next threshold to count towards, so the bar is hidden at
        // once.
        if (reached.IsTop)
        {
            Draw(reached);
            return;
        }
        // A gain that crossed into this level counts from its beginning: with 50 gained here and
        // 80 added, it runs from 0 to 50.
        AnimateScore.Of(_TextLevelXp).StartCount(Math.Max(0, reached.Gained - added), reached.Gained, seconds);
        _ImageLevelBarBg.Amount = reached.Fill;
        _ImageLevelBar.GlideTo(reached.Fill, FillSeconds);
    }

    public void ShowOffline()
    {
        (_TextLevelNo.Text, _TextLevelName.Text) = ("1", "");
        // The default progress needs 0 XP, which counts as the top level and so hides the bar.
        Draw(default);
    }

    private void Draw(LevelProgress progress)
    {
        _LevelBar.IsActive = !progress.IsTop;
        _ImageLevelBar.Amount = _ImageLevelBarBg.Amount = progress.Fill;
        _TextLevelXp.Text = progress.IsTop ? "" : Math.Max(0, progress.Gained).InFigures();
        _TextLevelXpReq.Text = progress.IsTop ? "" : $"/{progress.Needed.InFigures()}";
    }
}
